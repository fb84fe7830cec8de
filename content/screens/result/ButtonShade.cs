namespace GameContent;

/// <summary>Comes with the buttons that it lies behind: before that the ground is as bright as ever.</summary>
internal sealed class ButtonShade : Component
{
    private const float Most = 0.16f;

    /// <summary>Of its way, each second in real time.</summary>
    private const float Rate = 3;

    public Image shade = null!;
    public ResultScreenManager page = null!;

    private float _part;

    private bool HasButtons =>
        page.videoButtonAnim.OrNone() is { show: true } || page.getButtonAnim.OrNone() is { show: true }
        || page.continueButtonAnim.OrNone() is { show: true } || page.nextLevel2Anim.OrNone() is { show: true };

    protected override void OnEnabled() => Show();

    protected override void FrameStep()
    {
        _part = Maths.MoveTowards(_part, HasButtons ? 1 : 0, Rate * Time.RealDelta);
        Show();
    }

    private void Show() => shade.Color = shade.Color.WithAlpha(Most * _part);
}

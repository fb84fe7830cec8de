namespace GameContent;

/// <summary>Darkens the background behind the buttons of the result screen as soon as they appear.</summary>
internal sealed class ButtonShade : Component
{
    private const float MaxAlpha = 0.16f;

    /// <summary>The shade fades in within 1 / <see cref="FadeRate"/> seconds of real time.</summary>
    private const float FadeRate = 3;

    public Image shade = null!;
    public ResultScreenManager page = null!;

    private float _blend;

    private bool HasButtons =>
        page.videoButtonAnim.OrNone() is { show: true } || page.getButtonAnim.OrNone() is { show: true }
        || page.continueButtonAnim.OrNone() is { show: true } || page.nextLevel2Anim.OrNone() is { show: true };

    protected override void OnEnabled() => Show();

    protected override void FrameStep()
    {
        _blend = Maths.MoveTowards(_blend, HasButtons ? 1 : 0, FadeRate * Time.RealDelta);
        Show();
    }

    private void Show() => shade.Color = shade.Color.WithAlpha(MaxAlpha * _blend);
}

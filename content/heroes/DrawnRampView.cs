namespace GameContent;

/// <summary>The eye of heroes on a drawn ramp: beside it while it is drawn, and behind him as he slides down and flies off it.</summary>
internal sealed class DrawnRampView : OwnView
{
    private static readonly Shot Drawing = new(new(17, 11, -17), new(6.7f, -6.6f, 5), 86);
    private static readonly Shot Sliding = new(new(0.9f, 4.6f, -6.6f), new(0, 0.6f, 6), 70);
    private static readonly Shot Flying = new(new(1, 1.8f, -4.8f), new(0, 0.5f, 7), 70);

    /// <summary>Of the way from one to the next, each second.</summary>
    private const float Rate = 1.5f;

    private float _slides, _flies;

    protected override bool IsNow => GameManager.liveOps;

    protected override bool IsCut => !GameManager.inGameplay;

    protected override Shot Seen => Drawing.Toward(Sliding, _slides).Toward(Flying, _flies);

    protected override void LateStep()
    {
        _slides = Maths.MoveTowards(_slides, GameManager.inGameplay ? 1 : 0, Rate * Time.RealDelta);
        _flies = Maths.MoveTowards(_flies, RagdollController.Ins is { ragdollEnabled: true } ? 1 : 0, Rate * Time.RealDelta);
        base.LateStep();
    }
}

namespace GameContent;

/// <summary>The camera behind a hero who slides down a drawn ramp and flies off it.</summary>
internal sealed class DrawnRampView : EditionView
{
    private static readonly Shot Sliding = new(new(0.9f, 4.6f, -6.6f), new(0, 0.6f, 6), 70);
    private static readonly Shot Flying = new(new(1, 1.8f, -4.8f), new(0, 0.5f, 7), 70);

    /// <summary>How fast the camera changes from its view of the slide to its view of the flight, in complete changes per second.</summary>
    private const float BlendRate = 1.5f;

    private float _flyingBlend;

    protected override bool IsNow => GameManager.liveOps;

    protected override bool IsCut => !GameManager.inGameplay;

    protected override Shot Seen => Sliding.Toward(Flying, _flyingBlend);

    public override CameraOrder Order => CameraOrder.DrawnRamp;

    public override void CameraStep()
    {
        _flyingBlend = Maths.MoveTowards(
            _flyingBlend,
            RagdollController.Ins is { ragdollEnabled: true } ? 1 : 0,
            BlendRate * Time.RealDelta
        );
        base.CameraStep();
    }
}

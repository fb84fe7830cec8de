namespace GameContent;

/// <summary>
/// The camera view after a locomotive has missed the terminus. It shows the terminus above the locomotive. While the result is shown, the
/// locomotive appears above the dial of the result screen.
/// </summary>
internal sealed class MissedTerminusView : EditionView
{
    private static readonly Shot OverTrain = new(new(3.2f, 6.4f, -14.5f), new(0.3f, 3.7f, 0), 62, 2);

    /// <summary>While the result is shown, the camera looks at a point this high above the rails, in metres.</summary>
    private const float ResultHeight = 2.1f;

    /// <summary>Factor for the camera's distance while the result is shown.</summary>
    private const float ResultDistance = 1.05f;

    private readonly PageFraming _page = new();

    protected override Shot Seen => _page.Of(OverTrain, ResultHeight, ResultDistance);

    protected override bool IsNow => rig.cameraState is CameraMove.State.landing or CameraMove.State.finish;

    public override void CameraStep()
    {
        _page.Follow();
        base.CameraStep();
    }
}

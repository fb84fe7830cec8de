namespace GameContent;

/// <summary>
/// Who has not arrived sees how far off the terminus still is, over the train that has stopped him. Beside the result he stands
/// above the dial.
/// </summary>
internal sealed class HowFar : OwnView
{
    private static readonly Shot OverTrain = new(new(3.2f, 6.4f, -14.5f), new(0.3f, 3.7f, 0), 62, 2);

    // Metres above the rails that the eye looks at beside the result, and how much farther away it is.
    private const float PageHeight = 1.7f;
    private const float PageReach = 0.85f;

    private readonly PageFraming _page = new();

    protected override Shot Seen => _page.Of(OverTrain, PageHeight, PageReach);

    protected override bool IsNow => rig.cameraState is CameraMove.State.landing or CameraMove.State.finish;

    protected override void LateStep()
    {
        _page.Follow();
        base.LateStep();
    }
}

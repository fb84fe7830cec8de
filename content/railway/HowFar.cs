namespace GameContent;

/// <summary>Who has not arrived sees how far off the terminus still is, over the train that has stopped him, until the result is shown.</summary>
internal sealed class HowFar : OwnView
{
    protected override Shot Seen { get; } = new(new(3.2f, 6.4f, -14.5f), new(0.3f, 3.7f, 0), 62, 2);

    protected override bool IsNow => rig.cameraState == CameraMove.State.finish && BoardManager.Instance?.CurrentBoardIs(Board.resultPage) != true;
}

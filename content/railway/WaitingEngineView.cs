namespace GameContent;

/// <summary>The view of a waiting locomotive: its front, with the clock of the terminus above its chimney.</summary>
internal sealed class WaitingEngineView : EditionView
{
    protected override Shot Seen { get; } = new(new(-0.5f, 4.6f, -14), new(-1, 1.7f, 0), 54, -4);

    protected override bool IsNow => rig.cameraState == CameraMove.State.start && !GameManager.liveOps && !GameManager.inGameplay;

    protected override bool IsCut => true;
}

namespace GameContent;

/// <summary>
/// The camera view of the locomotive before a run. It shows the front of the locomotive, and the clock of the terminus above the chimney.
/// </summary>
internal sealed class WaitingEngineView : EditionView
{
    protected override Shot Seen { get; } = new(new(-0.5f, 4.6f, -14), new(-1, 1.7f, 0), 54, -4);

    protected override bool IsNow => rig.cameraState == CameraMove.State.start && !GameManager.liveOps && !GameManager.inGameplay;

    protected override bool IsCut => true;
}

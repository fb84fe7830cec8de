namespace GameContent;

/// <summary>An engine that waits shows its face, and above its chimney is the clock that it is bound for.</summary>
internal sealed class BeforeEngine : OwnView
{
    protected override Shot Seen { get; } = new(new(-0.5f, 4.6f, -14), new(-1, 1.7f, 0), 54, -4);

    protected override bool IsNow => rig.cameraState == CameraMove.State.start && !GameManager.liveOps && !GameManager.inGameplay;

    protected override bool IsCut => true;
}

namespace GameContent;

/// <summary>An engine that waits is seen along its flank, with its tender, and the clock that it is bound for beside its chimney.</summary>
internal sealed class BeforeEngine : OwnView
{
    protected override Shot Seen { get; } = new(new(-1, 5.4f, -13.5f), new(0.6f, 2.4f, 0), 54, -4);

    protected override bool IsNow => rig.cameraState == CameraMove.State.start && !GameManager.liveOps && !GameManager.inGameplay;

    protected override bool IsCut => true;
}

namespace GameContent;

/// <summary>An engine that waits is seen along its flank, with its tender, and the clock that it is bound for beside its chimney.</summary>
internal sealed class BeforeEngine : OwnView
{
    protected override Shot Seen { get; } = new(new(-2.8f, 4.5f, -19.2f), new(0.45f, 1.3f, 3), 48, -3);

    protected override bool IsNow => rig.cameraState == CameraMove.State.start && !GameManager.liveOps && !GameManager.inGameplay;

    protected override bool IsCut => true;
}

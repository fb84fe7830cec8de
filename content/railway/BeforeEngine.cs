namespace GameContent;

/// <summary>An engine that waits is seen along its flank, with its tender, and the clock that it is bound for beside its chimney.</summary>
internal sealed class BeforeEngine : OwnView
{
    protected override Shot Seen { get; } = new(new(-2.8f, 4.6f, -12.6f), new(0.25f, 0.6f, 3), 51, -3);

    protected override bool IsNow => rig.cameraState == CameraMove.State.start && !GameManager.liveOps && !GameManager.inGameplay;

    protected override bool IsCut => true;
}

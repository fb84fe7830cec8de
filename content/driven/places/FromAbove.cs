namespace GameContent;

/// <summary>Over a long truck one sees what lies on the road before it, how that bends, and the target at its end.</summary>
internal sealed class FromAbove : OwnView
{
    protected override Shot Seen { get; } = new(new(0, 13, -14.5f), new(0, 0, 12), 64);

    protected override bool IsNow => GameManager.inGameplay && rig.cameraState != CameraMove.State.finish;
}

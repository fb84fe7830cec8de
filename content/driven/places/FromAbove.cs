namespace GameContent;

/// <summary>Over a long truck one sees what lies on the road before it, and how that bends.</summary>
internal sealed class FromAbove : OwnView
{
    protected override Shot Seen { get; } = new(new(0, 17, -13), new(0, 0, 6.5f), 62);

    protected override bool IsNow => GameManager.inGameplay && rig.cameraState != CameraMove.State.finish;
}

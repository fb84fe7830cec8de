namespace GameContent;

/// <summary>Who dives and rises is seen from the side, from the first moment on: one sees how deep he is, and what comes next.</summary>
internal sealed class Alongside : OwnView
{
    protected override Shot Seen { get; } = new(new(8.5f, 5, -12.5f), new(0, 1.4f, 6.4f), 64);

    protected override bool IsNow => rig.cameraState != CameraMove.State.finish;
}

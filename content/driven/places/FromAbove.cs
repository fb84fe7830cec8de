namespace GameContent;

/// <summary>Over a long truck one sees what lies on the road before it, how that bends, and the target at its end.</summary>
internal sealed class FromAbove : OwnView
{
    private static readonly Shot OnRoad = new(new(0, 13, -14.5f), new(0, 0, 12), 64);

    /// <summary>The target is higher than the picture before it.</summary>
    private static readonly Shot AtTarget = new(new(0, 9.5f, -19), new(0, 5.5f, 12), 68);

    // Metres before the target.
    private const float Begins = 290, Ends = 130;

    protected override Shot Seen => SceneTarget.Ins.OrNone() is { } target
        ? OnRoad.Toward(AtTarget, Maths.Clamp01((Begins - target.EndPos.Z + RearWheelDrive.WorldPos.Z) / (Begins - Ends)))
        : OnRoad;

    protected override bool IsNow => GameManager.inGameplay || rig.cameraState == CameraMove.State.finish;
}

namespace GameContent;

/// <summary>Over a long truck one sees what lies on the road before it, how that bends, and the target at its end.</summary>
internal sealed class FromAbove : OwnView
{
    private static readonly Shot OnRamp = new(new(1.8f, 10.6f, -9.8f), new(0.5f, -0.6f, 12), 68);
    private static readonly Shot OnRoad = new(new(2, 8.4f, -12), new(0.5f, -1.4f, 9), 64);

    /// <summary>The target is higher than the picture before it.</summary>
    private static readonly Shot AtTarget = new(new(2, 7.4f, -13), new(0.3f, 1.4f, 12), 67);

    // Metres before the target.
    private const float Begins = 290, Ends = 130;

    protected override Shot Seen => NewCarCounterManager.Instance?.CarScript is { afterJump: false } ? OnRamp
        : SceneTarget.Ins.OrNone() is { } target ? OnRoad.Toward(AtTarget, Maths.Clamp01((Begins - target.EndPos.Z + RearWheelDrive.WorldPos.Z) / (Begins - Ends)))
        : OnRoad;

    protected override bool IsNow => GameManager.inGameplay;

    protected override bool LeavesCloseups => true;
}

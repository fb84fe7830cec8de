namespace GameContent;

/// <summary>Over a long truck one sees what lies on the road before it, how that bends, and the target at its end.</summary>
internal sealed class FromAbove : OwnView
{
    private static readonly Shot OnRamp = new(new(1.8f, 10.6f, -9.8f), new(0.5f, -0.6f, 12), 68);
    private static readonly Shot OnRoad = new(new(3.3f, 6.8f, -13.5f), new(-0.1f, -0.7f, 10), 54);

    /// <summary>The target is higher than the picture before it.</summary>
    private static readonly Shot AtTarget = new(new(3.3f, 5.9f, -13), new(0, 1, 12), 58);

    /// <summary>Close to it one looks up at it.</summary>
    private static readonly Shot BelowTarget = new(new(4.2f, 3.2f, -12), new(0.4f, 6, 12), 74);

    // Metres before the target: of the way to each of them.
    private const float Begins = 290, Ends = 130;
    private const float ComesNear = 120, IsNear = 55;

    protected override Shot Seen
    {
        get
        {
            if (NewCarCounterManager.Instance?.CarScript is { afterJump: false })
                return OnRamp;
            if (SceneTarget.Ins.OrNone() is not { } target)
                return OnRoad;
            var left = target.EndPos.Z - RearWheelDrive.WorldPos.Z;
            return OnRoad.Toward(AtTarget, Maths.InverseLerp(Begins, Ends, left)).Toward(BelowTarget, Maths.InverseLerp(ComesNear, IsNear, left));
        }
    }

    protected override bool IsNow => GameManager.inGameplay;

    protected override bool LeavesCloseups => true;
}

namespace GameContent;

/// <summary>
/// Stops a vehicle on the ground that can't reach the target any more, because it has passed the target or is too slow. Otherwise players
/// would wait for seconds until it has rolled out.
/// </summary>
internal sealed class RoadBrake : Component
{
    /// <summary>Speed of a slow vehicle, in metres per second.</summary>
    private const float SlowSpeed = 5;

    /// <summary>From this distance, even a slow vehicle may still reach the target, in metres.</summary>
    private const float SlowReach = 40;

    /// <summary>
    /// A fast vehicle that has passed the target begins to stop this far behind it, in metres. Grandstands would hide it before.
    /// </summary>
    private const float BehindStands = 75;

    /// <summary>Drag that stops the vehicle even on the slope of a beach.</summary>
    private const float MaxDrag = 8;

    /// <summary>How fast the drag grows, per second.</summary>
    private const float DragGrowth = 4;

    protected override void FrameStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { braking: true, allWheelsInAir: false, boostTimeNormalized: <= 0 } vehicle
            || SceneTarget.Ins.OrNone() is not { } target
            || GameManager.win
        )
            return;
        var body = vehicle.Rigid;
        var left = target.Transform.Position.Z - body.Position.Z;
        if (left < -BehindStands || left is < 0 or > SlowReach && body.Velocity.Length() < SlowSpeed)
            body.Drag = Maths.MoveTowards(body.Drag, MaxDrag, DragGrowth * Time.Delta);
    }
}

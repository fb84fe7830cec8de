namespace GameContent;

/// <summary>
/// Ends the air boost as soon as the flight leads into the target, or every strong vehicle would fly over it. Whoever
/// wants to go farther presses again and has the rest.
/// </summary>
internal sealed class EnoughBoost : Component
{
    /// <summary>What the vehicle aims at, seen from this object.</summary>
    public Vector3 middle;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { addFlyingBoost: true } vehicle)
            return;
        var (from, way) = (vehicle.Rigid.Position, vehicle.Rigid.Velocity);
        var target = Transform.ToWorld(middle);
        var seconds = (target.Z - from.Z) / Math.Max(way.Z, 1);
        if (seconds > 0 && from.Y + (way.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds > target.Y)
            vehicle.DisableBoost();
    }
}

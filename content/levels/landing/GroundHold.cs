namespace GameContent;

/// <summary>
/// Keeps a vehicle that has landed behind the target on the ground, where it soon stops. Without this, a hard landing or the slope at the
/// end of the course would throw the vehicle up, and players would have to wait until it lands again far away.
/// </summary>
internal sealed class GroundHold : Component
{
    /// <summary>Vehicles are held on the ground from this far behind the target, in metres.</summary>
    private const float HeldFrom = 4;

    /// <summary>How fast a held vehicle can rise, in metres per second. Small bumps still make it hop.</summary>
    private const float MaxRise = 4;

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { braking: true, Rigid: var body })
            return;
        if (body.Position.Z > Transform.Position.Z + HeldFrom && body.Velocity.Y > MaxRise)
            body.Velocity = body.Velocity with { Y = MaxRise };
    }
}

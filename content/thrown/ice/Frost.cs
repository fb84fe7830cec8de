namespace GameContent;

/// <summary>Soon stops a character who slides too slowly to reach anything, so that players don't have to wait for him.</summary>
internal sealed class Frost : Component
{
    /// <summary>Only characters slower than this are stopped, in metres per second.</summary>
    private const float MaxSpeed = 5;

    /// <summary>The fraction of the speed that is lost per second.</summary>
    private const float Braking = 3;

    protected override void PhysicsStep()
    {
        if (Stuntman.Thrown is { ragdollMainRigid: { Velocity.Z: > 0 and < MaxSpeed } body })
            body.Velocity *= 1 - Braking * Time.Delta;
    }
}

namespace GameContent;

/// <summary>Who slides so slowly that he reaches nothing any more freezes to the ice: nobody waits for his last metres.</summary>
internal sealed class Frost : Component
{
    /// <summary>Metres a second.</summary>
    private const float Slow = 5;

    /// <summary>The share of his speed that it takes in a second.</summary>
    private const float Grip = 3;

    protected override void PhysicsStep()
    {
        if (Stuntman.Thrown is { ragdollMainRigid: { Velocity.Z: > 0 and < Slow } body })
            body.Velocity *= 1 - Grip * Time.Delta;
    }
}

namespace GameContent;

/// <summary>Grass: who comes down on it rolls a little way and soon lies still, and nobody has to watch his last metres.</summary>
internal sealed class Turf : Component
{
    // Metres a second: who is slower comes to nothing any more, and what he loses then in each second.
    private const float Slow = 13;
    private const float Grip = 9;

    /// <summary>Metres above the ground: who is higher is flying, or on something.</summary>
    private const float Lying = 0.9f;

    protected override void PhysicsStep()
    {
        if (GameManager.win || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character)
            return;
        var speed = body.Velocity.Length();
        if (speed is > 0 and < Slow && body.Position.Y < Lying)
            character.SetWholeRagdollVelocity(body.Velocity * Math.Max(1 - Grip * Time.Delta / speed, 0));
    }
}

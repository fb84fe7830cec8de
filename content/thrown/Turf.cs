namespace GameContent;

/// <summary>Grass that soon stops a character who rolls slowly, so that players don't have to wait for him.</summary>
internal sealed class Turf : Component
{
    /// <summary>Only characters slower than this are stopped, in metres per second.</summary>
    private const float MaxSpeed = 13;

    /// <summary>Deceleration in metres per second squared.</summary>
    private const float Braking = 9;

    /// <summary>A character whose middle is higher than this is flying or lying on something else, in metres.</summary>
    private const float LyingHeight = 0.9f;

    protected override void PhysicsStep()
    {
        if (GameManager.win || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character)
            return;
        var speed = body.Velocity.Length();
        if (speed is > 0 and < MaxSpeed && body.Position.Y < LyingHeight)
            character.SetWholeRagdollVelocity(body.Velocity * Math.Max(1 - Braking * Time.Delta / speed, 0));
    }
}

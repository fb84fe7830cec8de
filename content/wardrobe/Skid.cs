namespace GameContent;

/// <summary>The ground soon holds a driver who has come down: how far he gets is how far he flew.</summary>
internal sealed class Skid : Component
{
    /// <summary>Metres a second squared.</summary>
    private const float Grip = 26;

    /// <summary>Metres above the ground, of his hips.</summary>
    private const float Lying = 1.3f;

    private Body[] _limbs = [];

    protected override void PhysicsStep()
    {
        if (
            !GameManager.inGameplay
            || RagdollController.Ins is not { physicRagdollEnabled: true, isAloft: false, ragdollMainRigid: { } hips } driver
            || hips.Position.Y > Lying
        )
            return;
        if (_limbs.Length == 0)
            _limbs = [.. driver.ragdollObject!.AllBelow<Body>()];
        var speed = new Vector2(hips.Velocity.X, hips.Velocity.Z).Length();
        if (speed < 0.1f)
            return;
        var left = Math.Max(0, 1 - Grip * Time.Delta / speed);
        foreach (var limb in _limbs)
            limb.Velocity = new Vector3(limb.Velocity.X * left, limb.Velocity.Y, limb.Velocity.Z * left);
    }
}

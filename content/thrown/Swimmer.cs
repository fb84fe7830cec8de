namespace GameContent;

/// <summary>Keeps a character who was thrown into the water afloat.</summary>
internal sealed class Swimmer : Component
{
    /// <summary>Upward acceleration for each metre that a part of the body is under water.</summary>
    private const float Buoyancy = 50;

    /// <summary>How much the water slows parts of the body that move up or down.</summary>
    private const float Drag = 14;

    /// <summary>Depth below which the buoyancy no longer increases, in metres.</summary>
    private const float MaxDepth = 3;

    /// <summary>Height of the highest waves, in metres.</summary>
    private const float WaveHeight = 0.35f;

    private Body[] _parts = [];

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { isOnWaterHit: true, ragdollController: { physicRagdollEnabled: true, ragdollObject: { } ragdoll } }
        )
            return;
        if (_parts.Length == 0)
            _parts = [.. ragdoll.AllBelow<Body>()];
        foreach (var part in _parts)
        {
            var depth = Math.Clamp(Transform.Position.Y + WaveHeight - part.Position.Y, 0, MaxDepth);
            if (depth > 0)
                part.AddForce(-PhysicsWorld.Gravity + Vector3.UnitY * (depth * Buoyancy - part.Velocity.Y * Drag), ForceMode.Acceleration);
        }
    }
}

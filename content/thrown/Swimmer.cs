namespace GameContent;

/// <summary>Keeps the one who was thrown into the water afloat, on his back or as he fell.</summary>
internal sealed class Swimmer : Component
{
    // How strongly the water lifts each part of him for a metre below it, and slows him.
    private const float Lift = 50;
    private const float Calm = 14;

    /// <summary>From there on it lifts him no more strongly.</summary>
    private const float Deep = 3;

    /// <summary>Of the highest waves.</summary>
    private const float Crest = 0.35f;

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
            var depth = Math.Clamp(Transform.Position.Y + Crest - part.Position.Y, 0, Deep);
            if (depth > 0)
                part.AddForce(-PhysicsWorld.Gravity + Vector3.UnitY * (depth * Lift - part.Velocity.Y * Calm), ForceMode.Acceleration);
        }
    }
}

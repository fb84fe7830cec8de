namespace GameContent;

/// <summary>Keeps a character who has stopped on a slope from sliding back.</summary>
internal sealed class SlideStop : Component
{
    /// <summary>A character who moves back faster than this is still falling, in metres per second.</summary>
    private const float MaxSpeed = 5;

    public float start;
    public float end;

    private Body[] _parts = [];

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollObject: { } ragdoll })
            return;
        if (_parts.Length == 0)
            _parts = [.. ragdoll.AllBelow<Body>()];
        foreach (var part in _parts)
            if (part.Position.Z > start && part.Position.Z < end && part.Velocity.Z is < 0 and > -MaxSpeed)
                part.Velocity = part.Velocity with { Z = 0 };
    }
}

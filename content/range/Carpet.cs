namespace GameContent;

/// <summary>Lies on a slope: whoever comes to rest there does not slide back.</summary>
internal sealed class Carpet : Component
{
    /// <summary>Metres a second back from where he was thrown to. Who is faster is still falling.</summary>
    private const float Slow = 5;

    public float foot;
    public float head;

    private Body[] _parts = [];

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollObject: { } ragdoll })
            return;
        if (_parts.Length == 0)
            _parts = [.. ragdoll.AllBelow<Body>()];
        foreach (var part in _parts)
            if (part.Position.Z > foot && part.Position.Z < head && part.Velocity.Z is < 0 and > -Slow)
                part.Velocity = part.Velocity with { Z = 0 };
    }
}

namespace GameContent;

/// <summary>
/// A net beside a target that catches characters who miss it. The net swings back before it stops them. The faster a character is, the
/// farther the net swings.
/// </summary>
internal sealed class SwingingNet : Component
{
    /// <summary>Height of the bar from which the net beside the target hangs, in metres.</summary>
    public const float Height = 32;

    /// <summary>Shortest distance that the net swings back, in metres.</summary>
    private const float MinSwing = 0.5f;

    /// <summary>Longest distance that the net swings back, in metres.</summary>
    private const float MaxSwing = 10;

    /// <summary>How far the net swings back for each metre per second of the character's speed, in metres.</summary>
    private const float SwingPerSpeed = 0.4f;

    /// <summary>The object that rotates to make the net swing.</summary>
    public Transform top = null!;

    private Body? _caught;
    private Body[] _limbs = [];
    private float _end;
    private float _braking;

    public static void Put(SceneBuilder s, SceneObject goal, Vector3 at, float width, Mesh look)
    {
        var place = s.Object("SwingingNet", goal, at);
        place.AddZone(new Vector3(0, Height / 2, MaxSwing / 2), new Vector3(width, Height, MaxSwing));
        var net = place.Add<SwingingNet>();
        net.top = s.Object("Top", place, new Vector3(0, Height, 0)).Transform;
        s.Put("Net", look, Paints.Matte, net.top.Object, new Vector3(0, -Height, 0)).Add<VisibleNearby>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_caught != null || Stuntman.Of(other) is not { ragdollMainRigid: { } body } character)
            return;
        _caught = body;
        _limbs = [.. character.ragdollObject!.AllBelow<Body>()];
        _end = Transform.Position.Z + Maths.Clamp(SwingPerSpeed * body.Velocity.Z, MinSwing, MaxSwing);
        _braking = Math.Max(body.Velocity.Z, 1) / Math.Max(_end - body.Position.Z, MinSwing);
    }

    /// <summary>Stops the character in the net, even where the grass would let him slide.</summary>
    protected override void PhysicsStep()
    {
        foreach (var limb in _limbs)
            limb.Velocity = limb.Velocity with { Z = _braking * (_end - limb.Position.Z) };
    }

    protected override void FrameStep()
    {
        if (_caught.OrNone() is { } caught && Transform.ToLocal(caught.Position) is { Z: > 0 } at)
            top.LocalEuler = new Vector3(-Maths.ToDegrees * MathF.Atan2(at.Z, Height - at.Y), 0, 0);
    }
}

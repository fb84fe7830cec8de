namespace GameContent;

/// <summary>
/// A net that hangs beside a target. A character who has missed swings it back before it holds him, the farther the faster he is.
/// </summary>
internal sealed class SwingingNet : Component
{
    /// <summary>What carries it.</summary>
    public const float Height = 32;

    /// <summary>Metres that the net gives way, at least and at most.</summary>
    private const float Least = 0.5f;
    private const float Most = 10;

    /// <summary>Metres that the net gives way for each metre a second of speed.</summary>
    private const float GivenBySpeed = 0.4f;

    /// <summary>Hangs from this.</summary>
    public Transform top = null!;

    private Body? _guest;
    private Body[] _limbs = [];
    private float _end;
    private float _grip;

    public static void Put(SceneBuilder s, SceneObject goal, Vector3 at, float width, Mesh look)
    {
        var place = s.Object("SwingingNet", goal, at);
        place.AddZone(new Vector3(0, Height / 2, Most / 2), new Vector3(width, Height, Most));
        var net = place.Add<SwingingNet>();
        net.top = s.Object("Top", place, new Vector3(0, Height, 0)).Transform;
        s.Put("Net", look, Paints.Matte, net.top.Object, new Vector3(0, -Height, 0)).Add<SeenNear>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_guest != null || Stuntman.Of(other) is not { ragdollMainRigid: { } body } character)
            return;
        _guest = body;
        _limbs = [.. character.ragdollObject!.AllBelow<Body>()];
        _end = Transform.Position.Z + Maths.Clamp(GivenBySpeed * body.Velocity.Z, Least, Most);
        _grip = Math.Max(body.Velocity.Z, 1) / Math.Max(_end - body.Position.Z, Least);
    }

    /// <summary>In it the grass does not hold him.</summary>
    protected override void PhysicsStep()
    {
        foreach (var limb in _limbs)
            limb.Velocity = limb.Velocity with { Z = _grip * (_end - limb.Position.Z) };
    }

    protected override void FrameStep()
    {
        if (_guest.OrNone() is { } guest && Transform.ToLocal(guest.Position) is { Z: > 0 } at)
            top.LocalEuler = new Vector3(-Maths.ToDegrees * MathF.Atan2(at.Z, Height - at.Y), 0, 0);
    }
}

namespace GameContent;

/// <summary>
/// A net beside a target, for characters who miss the target. A caught character pushes the net away: the faster he is, the farther it
/// swings.
/// </summary>
internal sealed class SwingingNet : Component
{
    /// <summary>Height of the bar from which the net beside the target hangs, in metres.</summary>
    public const float Height = 32;

    /// <summary>Depth of the zone in which the net slows characters down, in metres.</summary>
    private const float Depth = 12;

    /// <summary>How fast a caught character loses forward speed, as a multiple of that speed per second.</summary>
    private const float Braking = 2.5f;

    /// <summary>The object that rotates to make the net swing.</summary>
    public Transform top = null!;

    private Body? _caught;

    public static void Put(SceneBuilder s, SceneObject goal, Vector3 at, float width, Mesh look)
    {
        var place = s.Object("SwingingNet", goal, at);
        place.AddZone(new Vector3(0, Height / 2, Depth / 2), new Vector3(width, Height, Depth));
        var hold = place.Add<TriggerChangeRigidbody>();
        hold.layerMask = Layers.Mask("Ragdoll0", "Ragdoll1");
        hold.clampVelocity = true;
        hold.clampedDirections = Vector3.UnitZ;
        hold.targetMgn = 0;
        hold.clampVelocitySpeed = Braking;
        var net = place.Add<SwingingNet>();
        net.top = s.Object("Top", place, new Vector3(0, Height, 0)).Transform;
        s.Put("Net", look, Paints.Matte, net.top.Object, new Vector3(0, -Height, 0)).Add<VisibleNearby>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_caught == null)
            _caught = Stuntman.Of(other)?.ragdollMainRigid;
    }

    protected override void FrameStep()
    {
        if (_caught.OrNone() is { } caught && Transform.ToLocal(caught.Position) is { Z: > 0 } at)
            top.LocalEuler = new Vector3(-Maths.ToDegrees * MathF.Atan2(at.Z, Height - at.Y), 0, 0);
    }
}

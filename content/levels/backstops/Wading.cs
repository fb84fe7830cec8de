namespace GameContent;

/// <summary>Whoever comes down in a shallow basin throws up its water, and stands in foam.</summary>
internal sealed class Wading : Component
{
    /// <summary>Metres above the water. Who is higher only flies over it.</summary>
    private const float Above = 0.6f;

    /// <summary>A share of what the sea throws up.</summary>
    private const float Height = 0.7f;

    /// <summary>Seconds until the eye stands before the vehicle.</summary>
    private const float Turning = 0.7f;

    // Metres of a vehicle that are under water, though it may have lost its wheels, and how soon it comes up.
    private const float Draught = 0.35f;
    private const float Lift = 7;

    private static readonly Vector3 Size = new(3.8f, 1, 6.4f);

    public MeshRenderer water = null!;
    public MeshRenderer foam = null!;
    public WaterCrown crown = null!;

    private Luggage _luggage = null!;
    private float _waited;
    private bool _isIn;

    public static void Put(SceneBuilder s, SceneObject basin, SceneObject water)
    {
        var wading = s.Object("Wading", basin).Add<Wading>();
        wading.water = water.Get<MeshRenderer>()!;
        var foam = s.Put(
                "Foam",
                SeaThings.FoamSheet,
                ContentStore.Shared("basin foam", static () => SeaThings.FoamPaint(FoamPictures.Skirt, waves: false)),
                wading.Object
            )
            .WithoutShadow();
        foam.Transform.LocalScale = Size;
        wading.foam = foam.Get<MeshRenderer>()!;
        wading.foam.Enabled = false;
        wading.crown = WaterCrown.Build(s, wading.Object);
        wading._luggage = Luggage.Build(s, Paints.Matte);
    }

    /// <returns>Metres above the ground, where the place is over the basin.</returns>
    public float SurfaceBelow(Vector3 place)
    {
        var basin = water.Bounds;
        return basin.Contains(place with { Y = basin.Center.Y }) ? basin.Max.Y : float.NegativeInfinity;
    }

    /// <summary>Only its water is thrown up there.</summary>
    public bool Holds(Vector3 place) => float.IsFinite(SurfaceBelow(place));

    /// <summary>Once more, by what jumps about on a vehicle that stands in it.</summary>
    public void Splash()
    {
        crown.Play(Height);
        _luggage.Throw();
    }

    protected override void PhysicsStep()
    {
        if (
            _isIn
            && NewCarCounterManager.Instance?.CarScript is { braking: true, Rigid: { Kinematic: false } body }
            && Holds(body.Position)
        )
            body.Velocity = body.Velocity with { Y = Math.Max(body.Velocity.Y, (water.Bounds.Max.Y - Draught - body.Position.Y) * Lift) };
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true } vehicle)
            return;
        var at = RearWheelDrive.WorldPos;
        var basin = water.Bounds;
        var off = Vector3.Abs(at - basin.Center);
        foam.Enabled = off.X < basin.Extents.X && off.Z < basin.Extents.Z && at.Y < basin.Max.Y + Above;
        if (!foam.Enabled)
            return;
        Transform.Position = at with { Y = basin.Max.Y + 0.04f };
        var ahead = vehicle.Transform.Forward with { Y = 0 };
        if (ahead.LengthSquared() > 0.1f)
            foam.Transform.Rotation = Maths.LookRotation(ahead);
        if (!_isIn)
            crown.Play(Height);
        _isIn = true;
        if ((_waited += Time.Delta) > Turning && !GameManager.win)
            _luggage.Rise(Transform.Position);
    }
}

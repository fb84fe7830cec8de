namespace GameContent;

/// <summary>
/// A soft dark spot below the vehicle. Where shadows are not drawn it shows how high that flies; where they are, it puts
/// the wheels on the ground, for the sun throws the shadow of the body ahead of it, out of sight of who follows.
/// </summary>
internal sealed class GroundShadow : Component
{
    private const float MostHeight = 40;
    private const float Darkness = 0.55f;

    // The same beside the sun's shadow, which tells of all that is higher.
    private const float MostContact = 2.5f;
    private const float ContactDarkness = 0.42f;

    /// <summary>Above the ground, so that it does not flicker.</summary>
    private const float Lift = 0.1f;

    /// <summary>Of what has no wheels, and of somebody on his feet.</summary>
    private static readonly Vector3 Plain = new(2.9f, 1, 5.4f);
    private static readonly Vector3 Person = new(1.3f, 1, 1.3f);

    private MeshRenderer _spot = null!;
    private Material _paint = null!;
    private RearWheelDrive? _vehicle;

    /// <summary>Of somebody on his feet, who may have stepped aside.</summary>
    private Transform? _hips;
    private Vector3 _size;

    public static void Build(SceneBuilder s)
    {
        var spot = s.Object("GroundShadow");
        spot.Add<MeshRenderer>().CastsShadow = false;
        spot.Add<GroundShadow>();
    }

    protected override void OnCreated()
    {
        _paint = ContentStore.Shared("ground shadow", static () => SoftShade.Make("ground shadow", Color.Black));
        _spot = Get<MeshRenderer>()!;
        _spot.Show(SoftShade.Spot, _paint);
        _spot.Enabled = false;
    }

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (!ReferenceEquals(vehicle, _vehicle))
        {
            (_vehicle, _size) = (vehicle, SizeOf(vehicle));
            _hips = _size == Person ? vehicle!.ragdollController!.anim.OrNone()?.Transform.Child(DriverBody.Hips) : null;
        }
        var (most, darkness) = Quality.DrawsShadows ? (MostContact, ContactDarkness) : (MostHeight, Darkness);
        var place = vehicle?.Transform.Position ?? default;
        if (_hips.OrNone() is { } hips)
            place = hips.Position with { Y = place.Y };
        _spot.Enabled =
            vehicle != null
            && Casts.Ray(
                place + Vector3.UnitY,
                -Vector3.UnitY,
                out var ground,
                most,
                RearWheelDrive.WaterAndDefaultLayerMask,
                triggers: false
            )
            && Lie(vehicle.Transform, ground, most, darkness);
    }

    /// <summary>
    /// It fades toward its edge, and from behind only what lies beyond the bumper is seen, so it is larger than the vehicle.
    /// What runs in one track has no bumpers.
    /// </summary>
    private static Vector3 SizeOf(RearWheelDrive? vehicle)
    {
        var aside = 0f;
        var along = 0f;
        foreach (var wheel in vehicle?.wheels ?? [])
        {
            var place = vehicle!.Transform.ToLocal(wheel.Transform.Position);
            aside = Math.Max(aside, Math.Abs(place.X));
            along = Math.Max(along, Math.Abs(place.Z));
        }
        return along > 0 ? new Vector3(1 + 3 * aside, 1, 4 * along + 2.6f * aside) : vehicle?.ragdollController != null ? Person : Plain;
    }

    /// <summary>Larger and paler the higher the vehicle is.</summary>
    private bool Lie(Transform vehicle, RayHit ground, float most, float darkness)
    {
        // The ray begins above the wheels, which may stand a little below the ground.
        var away = Math.Max(ground.Distance - 1, 0) / most;
        var along = vehicle.Forward - ground.Normal * Vector3.Dot(vehicle.Forward, ground.Normal);
        if (along.LengthSquared() < 1e-4f)
            along = vehicle.Up;
        Transform.Position = ground.Point + ground.Normal * Lift;
        Transform.Rotation = Maths.LookRotation(along, ground.Normal);
        Transform.LocalScale = _size * (1 + away);
        _paint.Color = Color.Black.WithAlpha(darkness * (1 - away));
        return true;
    }
}

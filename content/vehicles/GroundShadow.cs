namespace GameContent;

/// <summary>
/// A soft dark spot on the ground below the vehicle. Without real shadows, the spot shows how high the vehicle flies. With real shadows,
/// the spot only fills the gap below the wheels, because the sun throws the body's shadow forward, out of the camera's sight.
/// </summary>
internal sealed class GroundShadow : Component
{
    /// <summary>The spot gets paler as the vehicle rises. It disappears at this height, in metres.</summary>
    private const float MaxHeight = 40;

    /// <summary>Darkness of the spot below a vehicle on the ground, from 0 to 1.</summary>
    private const float Darkness = 0.55f;

    /// <summary>
    /// The value that replaces <see cref="MaxHeight"/> where real shadows are drawn. Those already show how high the vehicle is.
    /// </summary>
    private const float MaxContactHeight = 2.5f;

    /// <summary>The value that replaces <see cref="Darkness"/> where real shadows are drawn.</summary>
    private const float ContactDarkness = 0.42f;

    /// <summary>Height of the spot above the ground, in metres. Directly on the ground it would flicker.</summary>
    private const float Lift = 0.1f;

    /// <summary>Size of the spot for vehicles without wheels, in metres.</summary>
    private static readonly Vector3 WheellessSize = new(2.9f, 1, 5.4f);

    /// <summary>Size of the spot for a person, in metres.</summary>
    private static readonly Vector3 PersonSize = new(1.3f, 1, 1.3f);

    private MeshRenderer _spot = null!;
    private Material _material = null!;
    private RearWheelDrive? _vehicle;

    /// <summary>The hips of the person below whom the spot is drawn. They may be away from the vehicle's position.</summary>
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
        _material = ContentStore.Shared("ground shadow", static () => SoftShade.Make("ground shadow", Color.Black));
        _spot = Get<MeshRenderer>()!;
        _spot.Show(SoftShade.Spot, _material);
        _spot.Enabled = false;
    }

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (!ReferenceEquals(vehicle, _vehicle))
        {
            _vehicle = vehicle;
            _size = SizeOf(vehicle);
            _hips = _size == PersonSize ? vehicle!.ragdollController!.anim.OrNone()?.Transform.Child(DriverBody.Hips) : null;
        }
        var (max, darkness) = Quality.DrawsShadows ? (MaxContactHeight, ContactDarkness) : (MaxHeight, Darkness);
        var place = vehicle?.Transform.Position ?? default;
        if (_hips.OrNone() is { } hips)
            place = hips.Position with { Y = place.Y };
        _spot.Enabled =
            vehicle != null
            && Casts.Ray(
                place + Vector3.UnitY,
                -Vector3.UnitY,
                out var ground,
                max,
                RearWheelDrive.WaterAndDefaultLayerMask,
                triggers: false
            )
            && PlaceSpot(vehicle.Transform, ground, max, darkness);
    }

    /// <summary>
    /// Size of the spot for a vehicle. It is larger than the vehicle, which hides the middle of the spot. Motorbikes get a shorter spot,
    /// because they reach less far beyond their wheels.
    /// </summary>
    private static Vector3 SizeOf(RearWheelDrive? vehicle)
    {
        var sideways = 0f;
        var along = 0f;
        foreach (var wheel in vehicle?.wheels ?? [])
        {
            var place = vehicle!.Transform.ToLocal(wheel.Transform.Position);
            sideways = Math.Max(sideways, Math.Abs(place.X));
            along = Math.Max(along, Math.Abs(place.Z));
        }
        return along > 0 ? new Vector3(1 + 3 * sideways, 1, 4 * along + 2.6f * sideways)
            : vehicle?.ragdollController != null ? PersonSize
            : WheellessSize;
    }

    /// <summary>
    /// Places the dark spot on the ground below the vehicle. The higher the vehicle flies, the larger and paler the spot.
    /// </summary>
    private bool PlaceSpot(Transform vehicle, RayHit ground, float max, float darkness)
    {
        // The ray starts one metre above the vehicle, and the wheels may be slightly below the ground.
        var away = Math.Max(ground.Distance - 1, 0) / max;
        var along = vehicle.Forward - ground.Normal * Vector3.Dot(vehicle.Forward, ground.Normal);
        if (along.LengthSquared() < 1e-4f)
            along = vehicle.Up;
        Transform.Position = ground.Point + ground.Normal * Lift;
        Transform.Rotation = Maths.LookRotation(along, ground.Normal);
        Transform.LocalScale = _size * (1 + away);
        _material.Color = Color.Black.WithAlpha(darkness * (1 - away));
        return true;
    }
}

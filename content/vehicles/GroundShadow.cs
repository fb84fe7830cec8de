namespace GameContent;

/// <summary>
/// A soft dark spot below the vehicle where shadows are not drawn: without one nobody sees how high it flies.
/// </summary>
internal sealed class GroundShadow : Component
{
    private const float MostHeight = 40;
    private const float Darkness = 0.55f;

    /// <summary>Above the ground, so that it does not flicker.</summary>
    private const float Lift = 0.1f;

    private static readonly Vector3 Size = new(2.9f, 1, 5.4f);

    private MeshRenderer _spot = null!;
    private Material _paint = null!;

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
        _spot.Enabled = !Quality.DrawsShadows && vehicle != null
            && Casts.Ray(vehicle.Transform.Position + Vector3.UnitY, -Vector3.UnitY, out var ground, MostHeight, RearWheelDrive.WaterAndDefaultLayerMask, triggers: false)
            && Lie(vehicle.Transform, ground);
    }

    /// <summary>Larger and paler the higher the vehicle is.</summary>
    private bool Lie(Transform vehicle, RayHit ground)
    {
        // The ray begins above the wheels, which may stand a little below the ground.
        var away = (ground.Distance - 1) / MostHeight;
        var along = vehicle.Forward - ground.Normal * Vector3.Dot(vehicle.Forward, ground.Normal);
        if (along.LengthSquared() < 1e-4f)
            along = vehicle.Up;
        Transform.Position = ground.Point + ground.Normal * Lift;
        Transform.Rotation = Maths.LookRotation(along, ground.Normal);
        Transform.LocalScale = Size * (1 + away);
        _paint.Color = Color.Black.WithAlpha(Darkness * (1 - away));
        return true;
    }
}

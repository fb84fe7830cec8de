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
        _paint = ContentStore.Shared("ground shadow", static () => new Surface
        {
            Light = SurfaceLight.Unlit,
            Colors = SurfaceColor.Material,
            Blend = SurfaceBlend.Fade,
            Texture = Outline(),
        }.Make("ground shadow"));
        _spot = Get<MeshRenderer>()!;
        _spot.Show(ContentStore.Shared("ground shadow shape", static () => new Mesh("ground shadow")
        {
            Vertices = [new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(0.5f, 0, -0.5f)],
            Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY],
            TextureCoordinates = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        }), _paint);
        _spot.Enabled = false;
    }

    /// <summary>Between a circle and a square, dark in the middle.</summary>
    private static Texture Outline()
    {
        const int side = 32;
        var outline = new Texture(side, side) { Name = "ground shadow", Wrap = TextureWrap.Clamp };
        for (var i = 0; i < side * side; i++)
        {
            var (x, y) = ((i % side + 0.5f) / side * 2 - 1, (i / side + 0.5f) / side * 2 - 1);
            var edge = MathF.Sqrt(MathF.Sqrt(x * x * x * x + y * y * y * y));
            outline.SetPixel(i % side, i / side, Color.White.WithAlpha(Maths.Clamp01((1 - edge) * 2.5f)));
        }
        outline.Apply();
        return outline;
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

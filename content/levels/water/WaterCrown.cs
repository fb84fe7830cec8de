namespace GameContent;

/// <summary>Water that stands up around whoever fell into it, and falls back. It is open toward the eye.</summary>
internal sealed class WaterCrown : Component
{
    /// <summary>Seconds in the air: a little less than real water of that height, so that it is down when the run ends.</summary>
    private const float Life = 1.4f;

    // Its width at the beginning and at the end, in shares.
    private const float Narrow = 0.75f;
    private const float Wide = 1.45f;

    /// <summary>It shoots up sooner than it falls: at 1 both take as long.</summary>
    private const float Shooting = 0.62f;

    /// <summary>A factor for its height.</summary>
    public float stretch = 1;

    private MeshRenderer _water = null!;
    private float _age = Life;
    private float _size;

    public static WaterCrown Build(SceneBuilder s, SceneObject parent)
    {
        var water = s.Put("Crown", Sheets, Paint, parent).WithoutShadow();
        water.Get<MeshRenderer>()!.Enabled = false;
        return water.Add<WaterCrown>();
    }

    public void Play(float size) => (_age, _size) = (0, size);

    protected override void OnCreated() => _water = Get<MeshRenderer>()!;

    protected override void LateStep()
    {
        _water.Enabled = _age < Life;
        if (!_water.Enabled)
            return;
        _age += Time.Delta;
        var part = Math.Min(_age / Life, 1);
        var width = Maths.Lerp(Narrow, Wide, part);
        var way = MathF.Pow(part, Shooting);
        Transform.LocalScale = new Vector3(width, 4 * way * (1 - way) * stretch, width) * _size;
        if (Camera.Main is { } camera)
            Transform.Rotation = Maths.LookRotation((Transform.Position - camera.Transform.Position) with { Y = 0 });
    }

    private static Material Paint =>
        ContentStore.Shared(
            "water crown",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.VertexLit,
                    Colors = SurfaceColor.Material,
                    Blend = SurfaceBlend.Fade,
                    TwoSided = true,
                    Texture = SplashPictures.Crown,
                }.Make("water crown")
        );

    private const float Radius = 2.7f;

    /// <summary>Half of the circle that it covers.</summary>
    private const float Reach = 2.1f;

    private const float High = 3.6f;

    private const int Columns = 32;
    private const int Rows = 5;

    /// <summary>A cup that opens upward. Its picture gives it the form of water.</summary>
    private static Mesh Sheets => ContentStore.Shared("mesh water crown", static () =>
    {
        // Falling water has no shaded side.
        var mesh = new MeshBuilder
        {
            Variation = 0,
            Lit = Vector3.UnitY,
            TextureMap = static at => new Vector2(Math.Abs(MathF.Atan2(at.X, at.Z)) / Reach, at.Y / High),
        };
        for (var column = 0; column < Columns; column++)
            for (var row = 0; row < Rows; row++)
                mesh.Quad(At(column, row), At(column, row + 1), At(column + 1, row + 1), At(column + 1, row));
        return mesh.Build("water crown");

        static Vector3 At(int column, int row)
        {
            var (sin, cos) = MathF.SinCos((column * 2f / Columns - 1) * Reach);
            var up = High * row / Rows;
            // It leans out of the circle, more and more.
            return new Vector3(sin, 0, cos) * (Radius + 0.25f * up + 0.07f * up * up) + Vector3.UnitY * up;
        }
    });
}

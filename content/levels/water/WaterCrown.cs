namespace GameContent;

/// <summary>
/// The splash around a vehicle or person that falls into the sea: a ring of water that shoots up and falls back. It is open
/// toward the camera.
/// </summary>
internal sealed class WaterCrown : Component
{
    /// <summary>
    /// Time that the ring of water is in the air, in seconds. Real water would take a little longer, but the ring has to be gone
    /// when the run ends.
    /// </summary>
    private const float Life = 1.4f;

    /// <summary>Width of the splash when it appears, as a fraction of its normal width.</summary>
    private const float StartWidth = 0.75f;

    /// <summary>Width of the splash when it disappears, as a multiple of its normal width.</summary>
    private const float EndWidth = 1.45f;

    /// <summary>Exponent that shapes the movement of the ring of water. Below 1, the ring rises faster than it falls.</summary>
    private const float RiseExponent = 0.62f;

    /// <summary>Factor for the height of the ring of water.</summary>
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

    public void Play(float size)
    {
        _age = 0;
        _size = size;
    }

    protected override void OnCreated() => _water = Get<MeshRenderer>()!;

    protected override void LateStep()
    {
        _water.Enabled = _age < Life;
        if (!_water.Enabled)
            return;
        _age += Time.Delta;
        var part = Math.Min(_age / Life, 1);
        var width = Maths.Lerp(StartWidth, EndWidth, part);
        var rise = MathF.Pow(part, RiseExponent);
        Transform.LocalScale = new Vector3(width, 4 * rise * (1 - rise) * stretch, width) * _size;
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

    /// <summary>The ring of water reaches this far around the vehicle on each side, as an angle in radians.</summary>
    private const float HalfAngle = 2.1f;

    private const float Height = 3.6f;

    private const int Columns = 32;
    private const int Rows = 5;

    /// <summary>The mesh of the splash: a cup that widens upward. Its texture is transparent where there is no water.</summary>
    private static Mesh Sheets => ContentStore.Shared("mesh water crown", static () =>
    {
        // Lights all sides equally, because falling water has no shaded side.
        var mesh = new MeshBuilder
        {
            Variation = 0,
            Lit = Vector3.UnitY,
            TextureMap = static at => new Vector2(Math.Abs(MathF.Atan2(at.X, at.Z)) / HalfAngle, at.Y / Height),
        };
        for (var column = 0; column < Columns; column++)
            for (var row = 0; row < Rows; row++)
                mesh.Quad(At(column, row), At(column, row + 1), At(column + 1, row + 1), At(column + 1, row));
        return mesh.Build("water crown");

        static Vector3 At(int column, int row)
        {
            var (sin, cos) = MathF.SinCos((column * 2f / Columns - 1) * HalfAngle);
            var up = Height * row / Rows;
            // The ring of water leans outward, more and more toward its upper edge.
            return new Vector3(sin, 0, cos) * (Radius + 0.25f * up + 0.07f * up * up) + Vector3.UnitY * up;
        }
    });
}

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
        Transform.LocalScale = new Vector3(width, 4 * way * (1 - way), width) * _size;
        if (Camera.Main is { } camera)
            Transform.Rotation = Maths.LookRotation((Transform.Position - camera.Transform.Position) with { Y = 0 });
    }

    private static Material Paint => ContentStore.Shared("water crown", static () =>
        new Surface { Light = SurfaceLight.VertexLit, Blend = SurfaceBlend.Fade, TwoSided = true }.Make("water crown"));

    // One sees through it, and less so where it is foam.
    private static readonly Color Thick = Color.Hex("3FC0E8").WithAlpha(0.66f);
    private static readonly Color Thin = Color.Hex("93E2F6").WithAlpha(0.78f);
    private static readonly Color Foam = Color.White.WithAlpha(0.95f);

    private const float Radius = 2.7f;

    /// <summary>Half of the circle that it covers.</summary>
    private const float Reach = 2.1f;

    /// <summary>Of the rim, from one wave of it to the next: shares of the highest one.</summary>
    private static readonly float[] Wave = [0.5f, 0.72f, 0.93f, 1, 0.94f, 0.74f];

    private const int Waves = 9;
    private const int Corners = Waves * 6 + 1;

    private static Mesh Sheets => ContentStore.Shared("mesh water crown", static () =>
    {
        // Falling water has no shaded side.
        var mesh = new MeshBuilder(497) { Variation = 0.03f, Lit = Vector3.UnitY };
        var chance = new ChanceSource(496);
        var heights = new float[Corners];
        var high = 1f;
        for (var i = 0; i < Corners; i++)
        {
            if (i % Wave.Length == 0)
                high = chance.Range(0.75f, 1.2f);
            // Highest on both sides of what fell in: in the middle, behind it, the view is free.
            var side = MathF.Sin(TurnAt(i));
            heights[i] = Maths.Lerp(0.7f, 2.4f, side * side) * Wave[i % Wave.Length] * high;
        }
        for (var i = 0; i < Corners; i++)
        {
            if (i > 0)
            {
                AddStrip(Thick, i, 0, 0.4f);
                AddStrip(Thin, i, 0.4f, 0.86f);
                AddStrip(Foam, i, 0.86f, 1);
            }
            if (i % Wave.Length == 3)
                for (var drop = 0; drop < 3; drop++)
                    mesh.Paint(Foam).Blob(At(i, 1.15f + 0.22f * drop) + chance.InUnitSphere * 0.25f, chance.Range(0.07f, 0.17f), 0, 0);
        }
        return mesh.Build("water crown");

        void AddStrip(Color color, int corner, float low, float high) =>
            mesh.Paint(color).Quad(At(corner - 1, low), At(corner - 1, high), At(corner, high), At(corner, low));

        Vector3 At(int corner, float part)
        {
            var (sin, cos) = MathF.SinCos(TurnAt(corner));
            var up = heights[corner] * part;
            // It leans out of the circle, more and more.
            return new Vector3(sin, 0, cos) * (Radius + 0.25f * up + 0.07f * up * up) + Vector3.UnitY * up;
        }

        static float TurnAt(int corner) => (corner * 2f / (Corners - 1) - 1) * Reach;
    });
}

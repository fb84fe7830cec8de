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
        new Surface { Light = SurfaceLight.VertexLit, Colors = SurfaceColor.Material, Blend = SurfaceBlend.Fade, Texture = SplashPictures.Wall }.Make("water crown"));

    /// <summary>Two rows, the inner one higher.</summary>
    private static Mesh Sheets => ContentStore.Shared("mesh water crown", static () =>
    {
        // Falling water has no shaded side.
        var mesh = new MeshBuilder { Variation = 0, Lit = Vector3.UnitY };
        AddRow(mesh, 3, new Vector2(1.1f, 5.6f), isMirrored: false);
        AddRow(mesh, 3.3f, new Vector2(2.4f, 3), isMirrored: true);
        return mesh.Build("water crown");
    });

    /// <param name="top">How far out and up it goes.</param>
    private static void AddRow(MeshBuilder mesh, float radius, Vector2 top, bool isMirrored)
    {
        const int columns = 14, rows = 3;
        // Half of the circle that it covers.
        const float reach = 2.1f;
        for (var i = 0; i < columns; i++)
            for (var j = 0; j < rows; j++)
            {
                var (a, b, c, d) = (At(i, j), At(i, j + 1), At(i + 1, j + 1), At(i + 1, j));
                mesh.TextureMap = at => new Vector2(Along(at == a || at == b ? i : i + 1), (at == a || at == d ? j : j + 1f) / rows);
                mesh.Quad(a, b, c, d);
            }

        float Along(int column) => (float)(isMirrored ? columns - column : column) / columns;

        Vector3 At(int column, int row)
        {
            var (sin, cos) = MathF.SinCos((column * 2f / columns - 1) * reach);
            var up = (float)row / rows;
            var away = radius + top.X * up * up;
            return new Vector3(sin * away, top.Y * up, cos * away);
        }
    }
}

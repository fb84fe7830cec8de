namespace GameContent;

/// <summary>Water that stands up around whoever fell into it, and falls back. It is open toward the eye.</summary>
internal sealed class WaterCrown : Component
{
    /// <summary>Seconds in the air: a little less than real water of that height, so that it is down when the run ends.</summary>
    private const float Life = 1.15f;

    // Its width at the beginning and at the end, in shares.
    private const float Narrow = 0.75f;
    private const float Wide = 1.25f;

    /// <summary>It shoots up sooner than it falls: at 1 both take as long.</summary>
    private const float Shooting = 0.62f;

    private MeshRenderer _water = null!;
    private float _age = Life;
    private float _size;

    public static WaterCrown Build(SceneBuilder s, SceneObject parent)
    {
        var water = s.Put("Crown", Columns, Paints.Foam, parent).WithoutShadow();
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

    /// <summary>Thick columns that turn to foam, higher in the middle.</summary>
    private static Mesh Columns => ContentStore.Shared("mesh water crown", static () =>
    {
        const int columns = 8, rows = 5;
        // Half of the circle that it covers.
        const float reach = 1.9f;
        var (mesh, chance) = (new MeshBuilder(493) { Variation = 0.01f }, new ChanceSource(493));
        for (var i = 0; i < columns; i++)
        {
            var part = (i + 0.5f) / columns * 2 - 1;
            var (sin, cos) = MathF.SinCos(part * reach);
            var (height, thick) = ((2.5f - 0.8f * part * part) * chance.Range(0.6f, 1f), chance.Range(0.45f, 0.65f));
            for (var row = 0; row < rows; row++)
            {
                var up = row / (rows - 1f);
                var at = new Vector3(sin, 0, cos) * (2.9f + 0.8f * up * up) + new Vector3(chance.Range(-0.12f, 0.12f), height * up, 0);
                mesh.Paint(Color.Lerp(Color.Hex("9BE8F6"), Color.White, up * 1.5f)).Blob(at, new Vector3(1, 1.15f, 1) * (thick * (1.25f - 0.65f * up)), 0.04f);
            }
        }
        return mesh.Build("water crown");
    });
}

namespace GameContent;

/// <summary>A shallow pool with a tiled rim and moving foam along its edge.</summary>
internal static class Pool
{
    private const float RimWidth = 0.7f;

    /// <summary>
    /// Height of the lower edge of the pool's rim. It is below the ground, so that no gap shows where the pool borders on a shore.
    /// </summary>
    private const float RimBottom = -0.95f;

    private const float RimTop = 0.25f;

    /// <summary>Colours of the underwater steps, from the rim of the pool inward.</summary>
    private static readonly Color[] Steps = [Color.Hex("9FEAF6"), Color.Hex("3FB4EA")];

    private static readonly Color Deep = Color.Hex("1260CC");
    private static readonly Color Line = Color.Hex("CFF4FF");

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, Vector2 size)
    {
        var pool = s.Put("Pool", s.Shared($"mesh pool {size}", () => Tiles(size)), Paints.Matte, parent, at);
        var water = Lie("Water", size, 0.12f, WaterPaints.Ripples(0.9f, 1 / 9f));
        var drift = water.Add<Osrandi.Gaming.Engine.PoolWater>();
        drift.TextureLayers = [new() { layerName = "_MainTex", LeftRight = new Vector2(0, 0.09f), ForwardBack = new Vector2(0, 0.06f) }];
        var foam = Lie("Foam", size, 0.16f, WaterPaints.Foam).Add<WaterFoamAnim>();
        foam.speed = 0.12f;
        foam.useOffsetXAnim = true;
        foam.offsetXCurve = Curve.Flat((0, 0), (0.5f, 0.12f), (1, 0));
        foam.useTilingYAnim = true;
        foam.tilingYCurve = Curve.Flat((0, 1), (0.5f, 1.06f), (1, 1));

        SceneObject Lie(string name, Vector2 extent, float height, Material paint)
        {
            var mesh = s.Shared($"mesh pool {name} {extent}", () => name == "Foam" ? Edge(extent) : Surface(extent));
            var made = s.Put(name, mesh, paint, pool, new Vector3(0, height, 0));
            made.Get<MeshRenderer>()!.CastsShadow = false;
            return made;
        }
    }

    /// <summary>
    /// The water's surface. The steps and swimming lanes at the bottom of the pool are painted on it, so that the water looks deep.
    /// </summary>
    private static Mesh Surface(Vector2 size)
    {
        const float step = 1.3f;
        const float lane = 3.4f;
        var mesh = new MeshBuilder { Variation = 0, TextureMap = static at => new Vector2(at.X, at.Z) };
        var half = size / 2;
        foreach (var color in Steps)
        {
            AddFrame(mesh.Paint(color), half, step);
            half -= new Vector2(step);
        }
        var count = Math.Max(1, (int)(2 * half.X / lane));
        var wide = 2 * half.X / count;
        for (var i = 0; i < count; i++)
        {
            var left = i * wide - half.X;
            Add(mesh.Paint(Deep), left, -half.Y, left + wide * 0.86f, half.Y);
            Add(mesh.Paint(Line), left + wide * 0.86f, -half.Y, left + wide, half.Y);
        }
        return mesh.Build("pool water");
    }

    /// <summary>A band of foam along the rim. The second texture coordinate is 0 at its outer edge.</summary>
    private static Mesh Edge(Vector2 size)
    {
        const float width = 1.6f;
        var half = size / 2;
        var mesh = new MeshBuilder { Variation = 0 };
        mesh.TextureMap = at =>
        {
            var x = half.X - Math.Abs(at.X);
            var z = half.Y - Math.Abs(at.Z);
            return new Vector2((x < z ? at.Z : at.X) / 4, 0.03f + 0.9f * Math.Min(x, z) / width);
        };
        AddFrame(mesh, half, width);
        return mesh.Build("pool foam");
    }

    private static void AddFrame(MeshBuilder mesh, Vector2 half, float width)
    {
        var x = half.X;
        var z = half.Y;
        Vector3[] outer = [new(-x, 0, -z), new(-x, 0, z), new(x, 0, z), new(x, 0, -z)];
        for (var i = 0; i < 4; i++)
        {
            var a = outer[i];
            var b = outer[(i + 1) % 4];
            mesh.Quad(a, b, Inner(b), Inner(a));
        }

        Vector3 Inner(Vector3 at) => at - new Vector3(MathF.Sign(at.X), 0, MathF.Sign(at.Z)) * width;
    }

    private static void Add(MeshBuilder mesh, float left, float near, float right, float far) =>
        mesh.Quad(new(left, 0, near), new(left, 0, far), new(right, 0, far), new(right, 0, near));

    private static Mesh Tiles(Vector2 size)
    {
        var mesh = new MeshBuilder(462) { Variation = 0.03f };
        var x = size.X / 2 + RimWidth / 2;
        var z = size.Y / 2 + RimWidth / 2;
        var middle = (RimTop + RimBottom) / 2;
        var height = RimTop - RimBottom;
        var count = 0;
        for (var at = -z; at < z; at += 2, count++)
            foreach (var side in (ReadOnlySpan<float>)[-x, x])
                mesh.Paint(count % 2 == 0 ? Palette.White : Palette.ConeOrange)
                    .Box(new(side, middle, Math.Min(at + 1, z)), new(RimWidth, height, 2), 0.05f);
        for (var at = -x; at < x; at += 2, count++)
            foreach (var side in (ReadOnlySpan<float>)[-z, z])
                mesh.Paint(count % 2 == 0 ? Palette.White : Palette.ConeOrange)
                    .Box(new(Math.Min(at + 1, x), middle, side), new(2, height, RimWidth), 0.05f);
        return mesh.Build("pool rim");
    }
}

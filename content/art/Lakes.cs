namespace GameContent;

/// <summary>
/// Open water with beaches and small islands beside a course. Vehicles don't collide with any of this, because none gets that far to the
/// side.
/// </summary>
/// <param name="from">Start of the water along the course, in metres.</param>
/// <param name="to">End of the water along the course, in metres.</param>
/// <param name="near">
/// Distance from the middle of the course to the shore, for each position along the course.
/// </param>
internal sealed class Lakes(float from, float to, Func<float, float> near)
{
    /// <summary>Height of the water in metres, a little below the ground beside a course.</summary>
    private const float WaterLevel = -0.7f;

    private const float FarShore = 132;
    private const float CellSize = 10;

    /// <summary>Width of the beach in metres.</summary>
    private const float BeachWidth = 4.5f;

    /// <summary>Width of the strip in which the ground slopes down to the water, in metres.</summary>
    private const float BankWidth = 7;

    private const float Depth = 3;

    /// <summary>Distance between two islands along the course, in metres.</summary>
    private const float IslandSpacing = 92;

    /// <summary>
    /// Scales the distance from the shore that determines the colour of the water. Below 1, so that lakes are a
    /// little paler than the sea.
    /// </summary>
    private const float ColorDistanceScale = 0.85f;

    public bool IsFrozen { get; init; }

    /// <summary>A shore for courses past a town: open water at the start, then bays between the quarters of the town.</summary>
    public static float BeforeTown(float z) =>
        42 + (z < 150 ? 0 : 61 * Maths.Soften(Maths.Clamp01(1.4f * MathF.Cos((z - 215) * MathF.Tau / 175))));

    /// <summary>Distance to the nearest land in metres. Negative on land.</summary>
    public float ShoreAt(float x, float z)
    {
        var sideways = Math.Abs(x);
        var shore =
            Math.Min(Math.Min(sideways - near(z), FarShore - sideways), Math.Min(z - from, to - z))
            + 4 * (Relief.At(x * 0.045f, z * 0.045f, 61) - 1);
        var island = MathF.Round((z - from) / IslandSpacing);
        var (sin, cos) = MathF.SinCos(island * 2.4f + Math.Sign(x));
        var middle = new Vector2(92 + 14 * sin, from + island * IslandSpacing + 16 * cos);
        return Math.Min(shore, Vector2.Distance(middle, new Vector2(sideways, z)) - 9 - 3 * sin);
    }

    /// <summary>
    /// Height of the ground including the lake beds; <paramref name="height"/> is the height without lakes.
    /// </summary>
    public float Bed(float x, float z, float height)
    {
        var shore = ShoreAt(x, z);
        return shore < 0
            ? Maths.Lerp(height, WaterLevel, Maths.Soften(Maths.Clamp01(1 + shore / BankWidth)))
            : WaterLevel - Math.Min(shore * 0.4f, Depth);
    }

    public bool IsSand(Vector3 at) => ShoreAt(at.X, at.Z) > -BeachWidth;

    /// <summary>Whether trees can grow at a point.</summary>
    public bool IsDry(float x, float z) => ShoreAt(x, z) < -BeachWidth;

    /// <param name="name">Name of the place, under which the mesh is shared.</param>
    public void Build(SceneBuilder s, SceneObject scenery, string name) =>
        s.Put("Lakes", s.Shared($"mesh {name} lakes", Surface), IsFrozen ? Paints.Ice : Paints.Lake, scenery, new Vector3(0, WaterLevel, 0))
            .WithoutShadow();

    private Mesh Surface()
    {
        var mesh = new MeshBuilder(62) { Variation = 0.03f };
        for (var z = from; z < to; z += CellSize)
            for (var x = -FarShore; x < FarShore; x += CellSize)
            {
                var a = new Vector3(x, 0, z);
                var b = new Vector3(x, 0, z + CellSize);
                var c = new Vector3(x + CellSize, 0, z + CellSize);
                var d = new Vector3(x + CellSize, 0, z);
                if (Math.Max(Math.Max(Shore(a), Shore(b)), Math.Max(Shore(c), Shore(d))) < 0)
                    continue;
                Face(mesh, a, b, c);
                Face(mesh, a, c, d);
            }
        return mesh.Build("lakes");
    }

    private float Shore(Vector3 at) => ShoreAt(at.X, at.Z);

    private void Face(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        mesh.TextureMap = at => new Vector2(Maths.Clamp01(1 - Shore(at) / 6), 0);
        mesh.Paint(SeaSurface.ColorAt((a + b + c) / 3, ColorDistanceScale * (Shore(a) + Shore(b) + Shore(c)) / 3)).Triangle(a, b, c);
    }
}

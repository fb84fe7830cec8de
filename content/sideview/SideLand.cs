namespace GameContent;

/// <summary>
/// The land of a side view: the way along x, a meadow that falls from it toward the eye down to a lake, and hills and
/// mountains behind it.
/// </summary>
internal sealed class SideLand(string name, Func<float, float> way, float from, float to)
{
    private const float Step = 2.5f;
    private const float PieceLength = 60;
    private const float EndWall = 120;

    /// <summary>Metres before the land's end from which on nobody drives: a hill of grass.</summary>
    private const float EndSlope = 80;

    private const float Solid = 5;
    private const float Shore = -9;
    private const float FarStep = 28;
    private const float FarMargin = 320;

    // Ponds behind the way, one after the other.
    private const float PondInterval = 84;
    private const float PondDepth = 33;
    private const float PondRadius = 12;
    private const float PondLevel = 0.6f;
    private const float Bank = 13;
    private const int PondSides = 18;

    /// <summary>The way itself lies between two of the rows, level from side to side.</summary>
    public const float HalfWay = 2.6f;

    /// <summary>Metres behind the way to which its earth is bare.</summary>
    private const float TrackEnd = 4.5f;

    private static readonly Color Track = Color.Hex("E8843C"), TrackLight = Color.Hex("FBC35E");

    private static readonly float[] Rows =
    [
        -54,
        -46,
        -38,
        -32,
        -27,
        -23,
        -19,
        -16,
        -13,
        -11,
        -9.4f,
        -8,
        -6.8f,
        -5.8f,
        -4.9f,
        -4.1f,
        -3.4f,
        -2.85f,
        -HalfWay,
        HalfWay,
        4.5f,
        8,
        13,
        18,
        21.5f,
        25,
        29,
        33,
        37,
        41,
        44.5f,
        49,
        56,
        75,
        98,
        126,
    ];

    /// <summary>
    /// Grass in bands, and what lies below it where the land has broken off toward the eye, from its edge down to the shore.
    /// </summary>
    private static readonly Color[] Strata =
    [
        Color.Hex("86D24E"), Color.Hex("6FBF3F"), Color.Hex("E3A05A"), Color.Hex("B8705A"), Color.Hex("F2CD8C"),
        Color.Hex("D98B52"), Color.Hex("9C5F52"), Color.Hex("F2CD8C"), Color.Hex("BF7A4A"), Color.Hex("D9A56A"),
    ];

    private static readonly int Edge = Array.IndexOf(Rows, -HalfWay) - 1;

    private static readonly float[] FarRows = [112, 175, 250, 335, 425, 520, 640];

    /// <summary>What things are set upon.</summary>
    public float Height(float x, float z)
    {
        var line = way(x);
        if (z < -HalfWay)
        {
            var fall = Maths.Clamp01((-HalfWay - z) / 15);
            return Maths.Lerp(line, Shore - 5, fall * (2 - fall))
                + Relief.At(x * 0.09f, z * 0.09f, 31) * Math.Min(1.2f, (-HalfWay - z) * 0.12f);
        }
        if (z <= HalfWay)
            return line;
        var back = Maths.Clamp01((z - HalfWay) / 26);
        var hills = 3 + z * 0.09f + Relief.Rough(x * 0.011f, z * 0.014f, 32) * (5 + z * 0.09f);
        var height = Maths.Lerp(line, hills, Maths.Soften(back));
        var shore = ToPond(x, z);
        return shore > Bank ? height
            : shore > 0 ? Maths.Lerp(PondLevel + 0.7f, height, shore / Bank)
            : PondLevel + 0.7f + Math.Max(-3, shore * 0.9f);
    }

    /// <summary>Degrees by which the land falls toward the eye.</summary>
    public float Slope(float x, float z) => MathF.Atan(Height(x, z + 0.5f) - Height(x, z - 0.5f)) * Maths.ToDegrees;

    /// <summary>Negative in the water.</summary>
    private static float ToPond(float x, float z)
    {
        var along = x - PondInterval * MathF.Round(x / PondInterval);
        return new Vector2(along * 0.6f, z - PondDepth).Length() - PondRadius + Relief.At(x * 0.07f, z * 0.07f, 38) * 2.5f;
    }

    public bool IsDry(float x, float z) => z < 0 ? Height(x, z) > Shore + 0.6f : ToPond(x, z) > 1.5f;

    /// <returns>The line that wheels roll on: exactly the edge of what is drawn.</returns>
    public Collider2D Build(SceneBuilder s)
    {
        var land = s.Object("Land");
        foreach (var piece in s.Shared("mesh land " + name, () => Pieces().ToArray()))
            s.Put("Piece", piece, Paints.Matte, land);
        s.Put("Mountains", s.Shared("mesh mountains " + name, Mountains), Paints.Matte, land).WithoutShadow();
        s.Put("Lake", s.Shared("mesh lake " + name, Lake), Paints.Water, land).WithoutShadow();
        var ground = s.Object("Ground", land);
        ground.Layer = Layers.Index("ground2D");
        // Nobody drives off the world's ends.
        var points = new List<Vector2> { new(from, way(from) + EndWall) };
        for (var x = from; x <= to; x += Step)
            points.Add(new Vector2(x, way(x)));
        points.Add(points[^1] + new Vector2(0, EndWall));
        var line = ground.Add<EdgeCollider2D>();
        line.Points = [.. points];
        line.Depth = Solid;
        return line;
    }

    private IEnumerable<Mesh> Pieces()
    {
        for (var left = from; left < to - 1; left += PieceLength)
        {
            var mesh = new MeshBuilder(401) { Variation = 0.045f };
            for (var x = left; x < Math.Min(left + PieceLength, to) - 0.1f; x += Step)
                for (var row = 0; row + 1 < Rows.Length; row++)
                    Cell(mesh, x, row);
            yield return mesh.Build($"{name} {left:0}");
        }
    }

    private void Cell(MeshBuilder mesh, float x, int row)
    {
        var a = Corner(x, Rows[row]);
        var b = Corner(x, Rows[row + 1]);
        var c = Corner(x + Step, Rows[row + 1]);
        var d = Corner(x + Step, Rows[row]);
        var layer = Edge - row;
        if (layer >= 0 && layer < Strata.Length && !IsSand((a + b + c + d) / 4))
        {
            mesh.Paint(Strata[layer]).Triangle(a, b, c).Triangle(a, c, d);
            return;
        }
        var sand = IsSand((a + b + c + d) / 4);
        if (((int)MathF.Round(x / Step) + row) % 2 == 0)
        {
            Face(mesh, sand, a, b, c);
            Face(mesh, sand, a, c, d);
        }
        else
        {
            Face(mesh, sand, a, b, d);
            Face(mesh, sand, b, c, d);
        }
    }

    private static bool IsSand(Vector3 at) => at.Z < 0 ? at.Y < Shore + 1.3f : ToPond(at.X, at.Z) < 1.4f;

    // Off the way the corners leave their grid.
    private Vector3 Corner(float x, float z)
    {
        if (Math.Abs(z) > HalfWay + 0.1f && z < Rows[^1])
        {
            x += Relief.At(x * 0.91f, z * 0.77f, 33) * Step * 0.4f;
            z += Relief.At(x * 0.83f, z * 0.97f, 34) * Math.Min(2.5f, Math.Abs(z) * 0.12f);
        }
        return new Vector3(x, Height(x, z), z);
    }

    private void Face(MeshBuilder mesh, bool sand, Vector3 a, Vector3 b, Vector3 c) =>
        mesh.Paint(sand ? Palette.Sand : Shade((a + b + c) / 3)).Triangle(a, b, c);

    private Color Shade(Vector3 at) =>
        at.Z is > -HalfWay and < TrackEnd && at.X < to - EndSlope ? MathF.Floor(at.X / 7.5f) % 2 == 0 ? TrackLight : Track
        : Landscape.Meadow(at);

    private Mesh Mountains()
    {
        var mesh = new MeshBuilder(402) { Variation = 0.05f };
        for (var x = from - FarMargin; x < to + FarMargin; x += FarStep)
            for (var row = 0; row + 1 < FarRows.Length; row++)
            {
                var a = Peak(x, row);
                var b = Peak(x, row + 1);
                var c = Peak(x + FarStep, row + 1);
                var d = Peak(x + FarStep, row);
                Rock(mesh, a, b, c);
                Rock(mesh, a, c, d);
            }
        return mesh.Build("mountains " + name);
    }

    private Vector3 Peak(float x, int row)
    {
        var z = FarRows[row];
        var rise = row / (FarRows.Length - 1f);
        if (row > 0)
            x += Relief.At(x * 0.31f, z * 0.37f, 35) * FarStep * 0.35f;
        var rough = Relief.Rough(x * 0.0085f, z * 0.006f + 5, 36);
        // The first row lies hidden below the land.
        return new Vector3(x, row == 0 ? Height(x, z) - 3 : 16 + 105 * rise * rise * (0.85f + rough), z);
    }

    private static void Rock(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        var middle = (a + b + c) / 3;
        var height = middle.Y + Relief.At(middle.X * 0.05f, middle.Z * 0.05f, 37) * 9;
        mesh.Paint(
                height > 78 ? Palette.Snow
                : height > 52 ? Palette.Rock
                : height > 36 ? Color.Hex("9DB08A")
                : Landscape.Meadow(middle)
            )
            .Triangle(a, b, c);
    }

    // Reaches under the banks.
    private static Vector3 PondCorner(float x, int corner)
    {
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / PondSides);
        const float reach = PondRadius + 3;
        return new Vector3(x + cos * reach / 0.6f, PondLevel, PondDepth + sin * reach);
    }

    private Mesh Lake()
    {
        var mesh = new MeshBuilder(403) { Variation = 0.05f };
        const float cell = 12;
        for (var x = from - 60; x < to + 60; x += cell)
            for (var z = -148f; z < -8; z += cell)
                mesh.Paint(Palette.Water)
                    .Quad(new(x, Shore, z), new(x, Shore, z + cell), new(x + cell, Shore, z + cell), new(x + cell, Shore, z));
        for (var x = PondInterval * MathF.Round(from / PondInterval); x < to; x += PondInterval)
            for (var i = 0; i < PondSides; i++)
                mesh.Paint(Palette.Water).Triangle(new(x, PondLevel, PondDepth), PondCorner(x, i + 1), PondCorner(x, i));
        return mesh.Build("lake " + name);
    }
}

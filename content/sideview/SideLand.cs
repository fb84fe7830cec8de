namespace GameContent;

/// <summary>
/// The land of a side view. The road runs along x. In front of it a meadow falls down to a lake, behind it are hills and mountains.
/// </summary>
internal sealed class SideLand(string name, Func<float, float> roadHeight, float from, float to)
{
    private const float ColumnWidth = 2.5f;
    private const float PieceLength = 60;
    private const float EndWallHeight = 120;

    /// <summary>Length of the grass at the end of the land, where no road is drawn, in metres.</summary>
    private const float EndSlopeLength = 80;

    private const float GroundThickness = 5;
    private const float LakeLevel = -9;
    private const float MountainStep = 28;
    private const float MountainMargin = 320;

    /// <summary>Distance between two ponds in the row behind the road, in metres.</summary>
    private const float PondInterval = 84;

    private const float PondDepth = 33;
    private const float PondRadius = 12;
    private const float PondLevel = 0.6f;
    private const float BankWidth = 13;
    private const int PondSides = 18;

    /// <summary>Distance from the middle of the road to its edges, in metres. The road is level from side to side.</summary>
    public const float RoadHalfWidth = 2.6f;

    /// <summary>Distance from the middle of the road to the end of the bare earth behind the road, in metres.</summary>
    private const float BareEarthEnd = 4.5f;

    private static readonly Color Track = Color.Hex("E8843C");
    private static readonly Color TrackLight = Color.Hex("FBC35E");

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
        -RoadHalfWidth,
        RoadHalfWidth,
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
    /// Colours of the strips of land in front of the road, from its edge down to the shore: two of grass, then the layers of earth where
    /// the land has broken off.
    /// </summary>
    private static readonly Color[] Strata =
    [
        Color.Hex("86D24E"), Color.Hex("6FBF3F"), Color.Hex("E3A05A"), Color.Hex("B8705A"), Color.Hex("F2CD8C"),
        Color.Hex("D98B52"), Color.Hex("9C5F52"), Color.Hex("F2CD8C"), Color.Hex("BF7A4A"), Color.Hex("D9A56A"),
    ];

    private static readonly int FrontRow = Array.IndexOf(Rows, -RoadHalfWidth) - 1;

    private static readonly float[] MountainRows = [112, 175, 250, 335, 425, 520, 640];

    /// <summary>Height of the land at a point, to place things on it.</summary>
    public float Height(float x, float z)
    {
        var line = roadHeight(x);
        if (z < -RoadHalfWidth)
        {
            var fall = Maths.Clamp01((-RoadHalfWidth - z) / 15);
            return Maths.Lerp(line, LakeLevel - 5, fall * (2 - fall))
                + Relief.At(x * 0.09f, z * 0.09f, 31) * Math.Min(1.2f, (-RoadHalfWidth - z) * 0.12f);
        }
        if (z <= RoadHalfWidth)
            return line;
        var back = Maths.Clamp01((z - RoadHalfWidth) / 26);
        var hills = 3 + z * 0.09f + Relief.Rough(x * 0.011f, z * 0.014f, 32) * (5 + z * 0.09f);
        var height = Maths.Lerp(line, hills, Maths.Soften(back));
        var shore = DistanceToPond(x, z);
        return shore > BankWidth ? height
            : shore > 0 ? Maths.Lerp(PondLevel + 0.7f, height, shore / BankWidth)
            : PondLevel + 0.7f + Math.Max(-3, shore * 0.9f);
    }

    /// <summary>Slope of the land in degrees. Positive where the land rises away from the camera.</summary>
    public float Slope(float x, float z) => MathF.Atan(Height(x, z + 0.5f) - Height(x, z - 0.5f)) * Maths.ToDegrees;

    /// <summary>Distance to the shore of the nearest pond, in metres. Negative in the water.</summary>
    private static float DistanceToPond(float x, float z)
    {
        var along = x - PondInterval * MathF.Round(x / PondInterval);
        return new Vector2(along * 0.6f, z - PondDepth).Length() - PondRadius + Relief.At(x * 0.07f, z * 0.07f, 38) * 2.5f;
    }

    public bool IsDry(float x, float z) => z < 0 ? Height(x, z) > LakeLevel + 0.6f : DistanceToPond(x, z) > 1.5f;

    /// <returns>The line that wheels roll on. It matches the drawn road exactly.</returns>
    public Collider2D Build(SceneBuilder s)
    {
        var land = s.Object("Land");
        foreach (var piece in s.Shared("mesh land " + name, () => Pieces().ToArray()))
            s.Put("Piece", piece, Paints.Matte, land);
        s.Put("Mountains", s.Shared("mesh mountains " + name, Mountains), Paints.Matte, land).WithoutShadow();
        s.Put("Lake", s.Shared("mesh lake " + name, Lake), Paints.Water, land).WithoutShadow();
        var ground = s.Object("Ground", land);
        ground.Layer = Layers.Index("ground2D");
        // Walls at both ends keep cars on the land.
        var points = new List<Vector2> { new(from, roadHeight(from) + EndWallHeight) };
        for (var x = from; x <= to; x += ColumnWidth)
            points.Add(new Vector2(x, roadHeight(x)));
        points.Add(points[^1] + new Vector2(0, EndWallHeight));
        var line = ground.Add<EdgeCollider2D>();
        line.Points = [.. points];
        line.Depth = GroundThickness;
        return line;
    }

    private IEnumerable<Mesh> Pieces()
    {
        for (var left = from; left < to - 1; left += PieceLength)
        {
            var mesh = new MeshBuilder(401) { Variation = 0.045f };
            for (var x = left; x < Math.Min(left + PieceLength, to) - 0.1f; x += ColumnWidth)
                for (var row = 0; row + 1 < Rows.Length; row++)
                    Cell(mesh, x, row);
            yield return mesh.Build($"{name} {left:0}");
        }
    }

    private void Cell(MeshBuilder mesh, float x, int row)
    {
        var a = Corner(x, Rows[row]);
        var b = Corner(x, Rows[row + 1]);
        var c = Corner(x + ColumnWidth, Rows[row + 1]);
        var d = Corner(x + ColumnWidth, Rows[row]);
        var layer = FrontRow - row;
        if (layer >= 0 && layer < Strata.Length && !IsSand((a + b + c + d) / 4))
        {
            mesh.Paint(Strata[layer]).Triangle(a, b, c).Triangle(a, c, d);
            return;
        }
        var sand = IsSand((a + b + c + d) / 4);
        if (((int)MathF.Round(x / ColumnWidth) + row) % 2 == 0)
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

    private static bool IsSand(Vector3 at) => at.Z < 0 ? at.Y < LakeLevel + 1.3f : DistanceToPond(at.X, at.Z) < 1.4f;

    // Returns a corner of the land's mesh. Off the road, corners are shifted a little, so that no regular grid is visible.
    private Vector3 Corner(float x, float z)
    {
        if (Math.Abs(z) > RoadHalfWidth + 0.1f && z < Rows[^1])
        {
            x += Relief.At(x * 0.91f, z * 0.77f, 33) * ColumnWidth * 0.4f;
            z += Relief.At(x * 0.83f, z * 0.97f, 34) * Math.Min(2.5f, Math.Abs(z) * 0.12f);
        }
        return new Vector3(x, Height(x, z), z);
    }

    private void Face(MeshBuilder mesh, bool sand, Vector3 a, Vector3 b, Vector3 c) =>
        mesh.Paint(sand ? Palette.Sand : Shade((a + b + c) / 3)).Triangle(a, b, c);

    private Color Shade(Vector3 at) =>
        at.Z is > -RoadHalfWidth and < BareEarthEnd && at.X < to - EndSlopeLength ? MathF.Floor(at.X / 7.5f) % 2 == 0 ? TrackLight : Track
        : Landscape.Meadow(at);

    private Mesh Mountains()
    {
        var mesh = new MeshBuilder(402) { Variation = 0.05f };
        for (var x = from - MountainMargin; x < to + MountainMargin; x += MountainStep)
            for (var row = 0; row + 1 < MountainRows.Length; row++)
            {
                var a = Peak(x, row);
                var b = Peak(x, row + 1);
                var c = Peak(x + MountainStep, row + 1);
                var d = Peak(x + MountainStep, row);
                Rock(mesh, a, b, c);
                Rock(mesh, a, c, d);
            }
        return mesh.Build("mountains " + name);
    }

    private Vector3 Peak(float x, int row)
    {
        var z = MountainRows[row];
        var rise = row / (MountainRows.Length - 1f);
        if (row > 0)
            x += Relief.At(x * 0.31f, z * 0.37f, 35) * MountainStep * 0.35f;
        var rough = Relief.Rough(x * 0.0085f, z * 0.006f + 5, 36);
        // Hide the foot of the mountains below the land.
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

    // Returns a corner of the pond's surface. The surface extends a little under the banks, so that there is no gap.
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
                    .Quad(
                        new(x, LakeLevel, z),
                        new(x, LakeLevel, z + cell),
                        new(x + cell, LakeLevel, z + cell),
                        new(x + cell, LakeLevel, z)
                    );
        for (var x = PondInterval * MathF.Round(from / PondInterval); x < to; x += PondInterval)
            for (var i = 0; i < PondSides; i++)
                mesh.Paint(Palette.Water).Triangle(new(x, PondLevel, PondDepth), PondCorner(x, i + 1), PondCorner(x, i));
        return mesh.Build("lake " + name);
    }
}

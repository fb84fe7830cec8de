namespace GameContent;

/// <summary>
/// The ground around a course: detailed pieces near the course, which are drawn only when in view, and one ring of distant hills and
/// mountains.
/// </summary>
internal sealed class Landscape
{
    public const float UsualPeak = 190;

    private const float CellSize = 7.5f;

    /// <summary>Colour of rock on distant mountains, which look blue.</summary>
    private static readonly Color FarRock = Color.Hex("3F7FE8");

    /// <summary>Colour of snow on distant mountains, which look blue.</summary>
    private static readonly Color FarSnow = Color.Hex("8CC0FF");

    private const int CellsPerPiece = 10;

    /// <summary>Height of the ground at (x, z).</summary>
    public required Func<float, float, float> Height { get; init; }

    /// <summary>
    /// Part of the name under which the land's meshes are cached. Lands that differ only in their colours need different values.
    /// </summary>
    public string Season { get; init; } = "";

    /// <summary>Colour of the ground at a point of its surface.</summary>
    public Func<Vector3, Color> Paint { get; init; } = Meadow;

    /// <summary>Colour of the low hills around the land.</summary>
    public Func<Vector3, Color> Hills { get; init; } = Meadow;

    /// <summary>
    /// Colour of the mountains, given the middle of a face, its height as a fraction of the highest peak, and its
    /// steepness. By default the mountains are rock and snow.
    /// </summary>
    public Func<Vector3, float, float, Color>? Mountains { get; init; }

    public Lakes? Lakes { get; init; }

    /// <summary>Colour of the lakes' beaches.</summary>
    public Color Shore { get; init; } = Beach.Dry;

    /// <summary>
    /// Whether the given colours are already night colours. Otherwise the material darkens them at night.
    /// </summary>
    public bool IsDark { get; init; }

    public Material Surface => IsDark ? Paints.Matte : Paints.Land;

    public Vector2 From { get; init; } = new(-150, -187.5f);

    public Vector2 To { get; init; } = new(150, 487.5f);

    public static Color Meadow(Vector3 at)
    {
        var patch = Relief.At(at.X * 0.035f, at.Z * 0.035f, 7);
        return patch > 0.25f ? Palette.GrassLight : patch < -0.35f ? Palette.GrassDark : Palette.Grass;
    }

    /// <summary>Colours of a patchwork of fields, some ripe and some harvested.</summary>
    public static Color Fields(Vector3 at)
    {
        var column = (int)MathF.Floor((at.X + 400) / 34);
        var row = (int)MathF.Floor((at.Z + 400) / 52);
        return ((column * 7 + row * 5) % 6) switch
        {
            0 => Color.Hex("F0C94E"),
            1 => Color.Hex("C98F4F"),
            2 => Color.Hex("A5CC55"),
            3 => Palette.GrassDark,
            4 => Color.Hex("AC93DA"),
            _ => Color.Hex("E0B968"),
        };
    }

    /// <summary>The ground in square pieces, one mesh each.</summary>
    /// <param name="paved">
    /// Paved strips that cover the ground. Faces below them are left out, because drawing them would waste time.
    /// </param>
    public IEnumerable<Mesh> Pieces(string name, params PavedStrip[] paved)
    {
        var piece = CellSize * CellsPerPiece;
        for (var z = From.Y; z < To.Y - 1; z += piece)
            for (var x = From.X; x < To.X - 1; x += piece)
                yield return Piece($"{name} {x:0} {z:0}", x, z, paved);
    }

    /// <summary>The whole ground as one mesh for collisions. Vehicles would otherwise trip over seams between pieces.</summary>
    public Mesh Solid(string name)
    {
        var mesh = new MeshBuilder();
        AddCells(
            mesh,
            From.X,
            From.Y,
            (int)MathF.Ceiling((To.X - From.X - 1) / CellSize),
            (int)MathF.Ceiling((To.Y - From.Y - 1) / CellSize),
            [],
            isSeen: false
        );
        return mesh.Build(name);
    }

    private void AddCells(MeshBuilder mesh, float left, float near, int columns, int rows, PavedStrip[] paved, bool isSeen = true)
    {
        for (var i = 0; i < columns; i++)
            for (var j = 0; j < rows; j++)
            {
                var x = left + i * CellSize;
                var z = near + j * CellSize;
                var a = Corner(x, z, isSeen);
                var b = Corner(x, z + CellSize, isSeen);
                var c = Corner(x + CellSize, z + CellSize, isSeen);
                var d = Corner(x + CellSize, z, isSeen);
                // Splits the square cell into two triangles. The diagonal alternates from cell to cell, so that no direction stands out.
                if ((i + j) % 2 == 0)
                {
                    Face(mesh, a, b, c, paved);
                    Face(mesh, a, c, d, paved);
                }
                else
                {
                    Face(mesh, a, b, d, paved);
                    Face(mesh, b, c, d, paved);
                }
            }
    }

    private Mesh Piece(string name, float left, float near, PavedStrip[] paved)
    {
        var mesh = new MeshBuilder(41) { Variation = 0.05f };
        AddCells(mesh, left, near, CellsPerPiece, CellsPerPiece, paved);
        var piece = mesh.Build(name, FarPiece(left, near, paved));
        piece.FarFrom = 150;
        CloudShade.Cast(piece);
        return piece;
    }

    // The simplified mesh for distant ground: four cells become one. The edges keep all corners to avoid gaps between
    // neighbouring pieces.
    private MeshBuilder FarPiece(float left, float near, PavedStrip[] paved)
    {
        var mesh = new MeshBuilder(41) { Variation = 0.05f };
        const float wide = 2 * CellSize;
        const int last = CellsPerPiece / 2 - 1;
        var outline = new List<Vector3>(8);
        for (var i = 0; i <= last; i++)
            for (var j = 0; j <= last; j++)
            {
                var x = left + i * wide;
                var z = near + j * wide;
                outline.Clear();
                Add(x, z, x, z + wide, i == 0);
                Add(x, z + wide, x + wide, z + wide, j == last);
                Add(x + wide, z + wide, x + wide, z, i == last);
                Add(x + wide, z, x, z, j == 0);
                // Divides the cell into triangles that share one corner. If a side has an additional point in its middle, that point is the
                // shared corner. With an end of that side as shared corner, one triangle would have no area.
                var first = i == 0 ? 1 : j == last ? 2 : i == last ? 3 : j == 0 ? 4 : 0;
                for (var k = 1; k + 1 < outline.Count; k++)
                    Face(mesh, outline[first], outline[(first + k) % outline.Count], outline[(first + k + 1) % outline.Count], paved);
            }
        return mesh;

        void Add(float x, float z, float toX, float toZ, bool onRim)
        {
            outline.Add(Corner(x, z));
            if (onRim)
                outline.Add(Corner((x + toX) / 2, (z + toZ) / 2));
        }
    }

    private void Face(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, PavedStrip[] paved)
    {
        foreach (var strip in paved)
            if (strip.Hides(a) && strip.Hides(b) && strip.Hides(c))
                return;
        var middle = (a + b + c) / 3;
        mesh.Paint(Lakes?.IsSand(middle) == true ? Shore : Paint(middle)).Triangle(a, b, c);
    }

    // Moves corners slightly off the grid. Corners on the edge stay in place, so that there is no gap before the ring of hills.
    private Vector3 Corner(float x, float z, bool isSeen = true)
    {
        if (x > From.X + 1 && x < To.X - 1 && z > From.Y + 1 && z < To.Y - 1)
        {
            x += Relief.At(x * 0.91f, z * 0.77f, 3) * CellSize * 0.28f;
            z += Relief.At(x * 0.83f, z * 0.97f, 4) * CellSize * 0.28f;
        }
        return new Vector3(x, isSeen ? SeenHeight(x, z) : Height(x, z), z);
    }

    /// <summary>
    /// Height of the visible ground, including lake beds. Scenery that nothing touches is placed on it.
    /// </summary>
    public float SeenHeight(float x, float z) => Lakes?.Bed(x, z, Height(x, z)) ?? Height(x, z);

    /// <summary>The ring of hills and mountains around the land: from the inside out, low hills, then rock, then snow.</summary>
    public Mesh Ring(string name, float peak = UsualPeak)
    {
        var mesh = new MeshBuilder(42) { Variation = 0.05f };
        var center = (From + To) / 2;
        var half = (To - From) / 2;
        float[] reach = [1, 1.12f, 1.3f, 1.55f, 1.9f, 2.35f, 2.9f, 3.6f, 4.4f];
        float[] rise = [0, 0.01f, 0.04f, 0.09f, 0.2f, 0.42f, 0.75f, 1, 0.85f];
        const int sides = 84;
        var rings = new Vector3[reach.Length, sides + 1];
        for (var r = 0; r < reach.Length; r++)
            for (var s = 0; s <= sides; s++)
            {
                var edge = OnRim(s % sides / (float)sides * 4);
                // The innermost ring follows the edge of the rectangular land. The outer rings are almost round, so that the mountains have
                // no corners.
                var round = Maths.Normalise(edge) * 1.25f;
                var direction = Vector2.Lerp(edge, round, Maths.Clamp01((r - 1) / 4f));
                var size = Vector2.Lerp(half, new Vector2(Math.Max(half.X, half.Y) * 0.75f), Maths.Clamp01((r - 1) / 4f));
                var flat = center + direction * size * reach[r];
                if (r > 0)
                    flat += new Vector2(Relief.At(s * 0.7f, r * 3.1f, 5), Relief.At(s * 0.9f, r * 2.3f, 6)) * 9 * Math.Min(r, 3);
                var rough = 0.55f + 0.75f * Math.Abs(Relief.Rough(flat.X * 0.0043f + 9, flat.Y * 0.0043f, 8)) * 1.7f;
                var height =
                    r == 0
                        ? Height(flat.X, flat.Y)
                        : rise[r] * peak * rough + Relief.At(flat.X * 0.02f, flat.Y * 0.02f, 9) * 5 * Math.Min(1, r * 0.4f);
                rings[r, s] = new Vector3(flat.X, height, flat.Y);
            }
        for (var r = 0; r + 1 < reach.Length; r++)
            for (var s = 0; s < sides; s++)
            {
                var a = rings[r, s];
                var b = rings[r, s + 1];
                var c = rings[r + 1, s + 1];
                var d = rings[r + 1, s];
                FarFace(mesh, a, d, c, peak);
                FarFace(mesh, a, c, b, peak);
            }
        return mesh.Build(name);
    }

    // Returns a point on the edge of a square whose coordinates go from -1 to 1. Values from 0 to 4 go around the square once, clockwise as
    // seen from above.
    private static Vector2 OnRim(float at)
    {
        var side = (int)at;
        var t = (at - side) * 2 - 1;
        return side switch { 0 => new(t, 1), 1 => new(1, -t), 2 => new(-t, -1), _ => new(-1, t) };
    }

    private void FarFace(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, float peak)
    {
        var middle = (a + b + c) / 3;
        var steep = 1 - Math.Abs(Maths.Normalise(Vector3.Cross(b - a, c - a)).Y);
        var height = middle.Y / peak + Relief.At(middle.X * 0.01f, middle.Z * 0.01f, 10) * 0.08f;
        var color = Mountains is { } own ? own(middle, height, steep)
            : height > 0.52f ? FarSnow
            : height > 0.3f ? Color.Lerp(FarRock, FarSnow, steep < 0.35f ? 0.55f : 0.1f)
            : height > 0.17f ? Color.Lerp(Color.Hex("6CBE84"), FarRock, steep)
            : Hills(middle);
        mesh.Paint(color).Triangle(a, b, c);
    }
}

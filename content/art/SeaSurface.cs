namespace GameContent;

/// <summary>Open water around a course, at height 0: detailed where vehicles fly, pale near land.</summary>
/// <param name="shore">Distance from a point to the nearest land, in metres. Negative on land.</param>
internal sealed class SeaSurface(Func<Vector2, float> shore)
{
    private const float CellSize = 4.6f;
    private const int RowsPerPiece = 16;
    // In low graphics quality, this many cells in each direction are merged into one.
    private const int PlainCellStep = 2;

    /// <summary>Darkens the water in low graphics quality. Without shading, the water would otherwise look too bright.</summary>
    private const float PlainTone = 0.7f;

    /// <summary>Colours of the water by distance from land, in metres.</summary>
    private static readonly (float Out, Color Color)[] Depths =
        [(0, Color.Hex("74EEDC")), (4, Color.Hex("4BE2DE")), (9, Color.Hex("25CFDE")), (20, Color.Hex("1292D6"))];

    /// <summary>
    /// Nearer to land than this, in metres, the colour depends only on the distance. Farther out, sandbanks and deep water have other
    /// colours.
    /// </summary>
    private const float ShallowWidth = 8;

    private static readonly Color Bank = Color.Hex("3FDCD8");
    private static readonly Color Reef = Color.Hex("0C93BE");
    private static readonly Color Crest = Color.Hex("8BE6F2");
    private static readonly Color DefaultDeep = Color.Hex("0A5FB6");

    /// <summary>Colour far from land. Null uses the usual blue.</summary>
    public Color? Deep { get; init; }

    /// <summary>Builds the water in pieces, one behind the other along the course, so that few are in view at once.</summary>
    public Mesh[] Build(string name, float half, float near, float far)
    {
        var columns = Lines(-half, half);
        var rows = Lines(near, far);
        var corners = new (Vector3 At, float Shore)[columns.Length, rows.Length];
        for (var i = 0; i < columns.Length; i++)
            for (var j = 0; j < rows.Length; j++)
                corners[i, j] = Corner(columns, i, rows, j);
        var made = new List<Mesh>();
        for (var first = 0; first + 1 < rows.Length; first += RowsPerPiece)
        {
            var last = Math.Min(first + RowsPerPiece, rows.Length - 1);
            var piece = Net(corners, first, last, 1).Build($"{name} {made.Count}", Net(corners, first, last, PlainCellStep));
            // Uses the simple mesh only in low graphics quality, where the sea has no waves.
            piece.FarFrom = float.PositiveInfinity;
            piece.IsFarWhenPlain = true;
            made.Add(piece);
        }
        return [.. made];
    }

    /// <param name="step">
    /// How many cells in each direction are merged into one. Merged cells are for low graphics quality. The sea has no waves there, so wave
    /// crests are painted on it.
    /// </param>
    private MeshBuilder Net((Vector3 At, float Shore)[,] corners, int first, int last, int step)
    {
        var mesh = new MeshBuilder((ulong)(501 + first)) { Variation = step == 1 ? 0.035f : 0.13f };
        var end = corners.GetLength(0) - 1;
        var tone = step == 1 ? 1 : PlainTone;
        for (var j = first; j < last; j += step)
            for (var i = 0; i < end; i += step)
            {
                var right = Math.Min(i + step, end);
                var far = Math.Min(j + step, last);
                var a = corners[i, j];
                var b = corners[i, far];
                var c = corners[right, far];
                var d = corners[right, j];
                // Splits the square cell into two triangles. The diagonal alternates from cell to cell, so that no direction stands out.
                if ((i + j) / step % 2 == 0)
                {
                    Face(mesh, a, b, c, tone);
                    Face(mesh, a, c, d, tone);
                }
                else
                {
                    Face(mesh, a, b, d, tone);
                    Face(mesh, b, c, d, tone);
                }
                if (step > 1 && c.At.X - a.At.X < 3 * step * CellSize && Math.Min(a.Shore, c.Shore) > 4)
                {
                    AddCrest(mesh, Vector3.Lerp(a.At, c.At, 0.3f), i + j);
                    AddCrest(mesh, Vector3.Lerp(b.At, d.At, 0.35f), i * 3 - j);
                }
            }
        return mesh;
    }

    private static void AddCrest(MeshBuilder mesh, Vector3 at, int number)
    {
        var (sin, cos) = MathF.SinCos(number * 2.4f);
        var half = new Vector3(1.5f + 0.7f * cos, 0, 0.5f * sin);
        var side = new Vector3(0, 0, 0.16f);
        at += new Vector3(sin, 0.1f, cos);
        mesh.TextureMap = static _ => Vector2.Zero;
        mesh.Paint(Crest).Triangle(at - half, at + side, at + half).Triangle(at - half, at + half, at - side);
    }

    // Lines of the grid: evenly spaced in the middle, and farther and farther apart outside, where no vehicle gets.
    private static float[] Lines(float from, float to)
    {
        var lines = new List<float>();
        for (var at = from; at <= to; at += CellSize)
            lines.Add(at);
        for (var (step, at) = (CellSize, from); at > from - 1400;)
            lines.Insert(0, at -= step *= 1.45f);
        for (var (step, at) = (CellSize, lines[^1]); at < to + 1400;)
            lines.Add(at += step *= 1.45f);
        return [.. lines];
    }

    private (Vector3, float) Corner(float[] columns, int i, float[] rows, int j)
    {
        var x = columns[i];
        var z = rows[j];
        // Moves the corner off the grid by a fraction of the cell's size.
        x += Relief.At(x * 0.91f, z * 0.77f, 33) * 0.26f * (columns[Math.Min(i + 1, columns.Length - 1)] - columns[Math.Max(i - 1, 0)]) / 2;
        z += Relief.At(x * 0.83f, z * 0.97f, 34) * 0.26f * (rows[Math.Min(j + 1, rows.Length - 1)] - rows[Math.Max(j - 1, 0)]) / 2;
        return (new Vector3(x, 0, z), shore(new Vector2(x, z)));
    }

    private void Face(MeshBuilder mesh, (Vector3 At, float Shore) a, (Vector3 At, float Shore) b, (Vector3 At, float Shore) c, float tone)
    {
        mesh.TextureMap = at => SurfAndCalm(at, at == a.At ? a.Shore : at == b.At ? b.Shore : c.Shore);
        mesh.Paint(ColorAt((a.At + b.At + c.At) / 3, (a.Shore + b.Shore + c.Shore) / 3, Deep) * tone).Triangle(a.At, b.At, c.At);
    }

    /// <summary>
    /// Texture coordinates that the water shader reads: how close the shore is, for the surf, and how calm the water is. Wide cells stay
    /// calm, because waves would make wide cells swing like doors.
    /// </summary>
    private static Vector2 SurfAndCalm(Vector3 at, float shore) => new(
        Maths.Clamp01(1 - shore / 6),
        Math.Max(0.8f * Maths.Clamp01(1 - shore / 24), Maths.Clamp01((Math.Abs(at.X) - 70) / 90)));

    /// <param name="shore">Distance to the nearest land in metres.</param>
    public static Color ColorAt(Vector3 at, float shore, Color? deep = null)
    {
        if (shore <= 0)
            return Depths[0].Color;
        var near = Depths[^1].Color;
        for (var i = Depths.Length - 1; i > 0 && shore < Depths[i].Out; i--)
            near = Color.Lerp(Depths[i - 1].Color, Depths[i].Color, (shore - Depths[i - 1].Out) / (Depths[i].Out - Depths[i - 1].Out));
        var ground = Relief.Rough(at.X * 0.02f, at.Z * 0.02f, 35) * 3 - 0.7f;
        var open = Color.Lerp(
            near,
            ground > 0 ? Bank : deep ?? DefaultDeep,
            Maths.Clamp01(Math.Abs(ground)) * Maths.Clamp01((shore - ShallowWidth) / 9)
        );
        var reef =
            Maths.Clamp01(Relief.Rough(at.X * 0.07f, at.Z * 0.07f, 37) * 4 - 0.3f)
            * Maths.Clamp01((shore - 3) / 3)
            * Maths.Clamp01((34 - shore) / 12);
        return Color.Lerp(open, Reef, 0.75f * reef);
    }
}

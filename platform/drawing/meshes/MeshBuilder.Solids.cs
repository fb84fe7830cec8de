namespace Stage;

public sealed partial class MeshBuilder
{
    /// <summary>Adds a box. The bevel is the distance by which edges and corners are cut off.</summary>
    public MeshBuilder Box(Vector3 center, Vector3 size, float bevel = 0)
    {
        var half = size / 2;
        bevel = Coarse ? 0 : Math.Min(bevel, Math.Min(half.X, Math.Min(half.Y, half.Z)) * 0.98f);
        var face = Color;
        var edge = Color.Lerp(Color, Color.White, EdgeLight);
        for (var axis = 0; axis < 3; axis++)
        {
            var u = (axis + 1) % 3;
            var v = (axis + 2) % 3;
            for (var side = -1; side <= 1; side += 2)
            {
                Color = face;
                Outward(center, Corner(axis, side, -1, -1), Corner(axis, side, 1, -1), Corner(axis, side, 1, 1), Corner(axis, side, -1, 1));
                if (bevel <= 0)
                    continue;
                Color = edge;
                // Adds the slanted faces between this side of the box and its neighbours. Each is added only once, for one of the two sides
                // that it connects.
                for (var other = -1; other <= 1; other += 2)
                    Outward(
                        center,
                        Corner(axis, side, other, -1),
                        Corner(axis, side, other, 1),
                        Meet(axis, side, other, 1),
                        Meet(axis, side, other, -1)
                    );
            }

            Vector3 Corner(int k, int side, int a, int b)
            {
                Span<float> point = stackalloc float[3];
                point[k] = side * half[k];
                point[u] = a * (half[u] - bevel);
                point[v] = b * (half[v] - bevel);
                return center + new Vector3(point);
            }

            // A slanted face connects this side of the box with a neighbouring side. Returns one of its two corners on the neighbouring
            // side.
            Vector3 Meet(int k, int side, int a, int b)
            {
                Span<float> point = stackalloc float[3];
                point[k] = side * (half[k] - bevel);
                point[u] = a * half[u];
                point[v] = b * (half[v] - bevel);
                return center + new Vector3(point);
            }
        }
        if (bevel <= 0)
            return this;
        for (var i = 0; i < 8; i++)
        {
            var sign = new Vector3((i & 1) * 2 - 1, (i >> 1 & 1) * 2 - 1, (i >> 2) * 2 - 1);
            var inner = center + sign * (half - new Vector3(bevel));
            Outward(
                center,
                inner + new Vector3(sign.X * bevel, 0, 0),
                inner + new Vector3(0, sign.Y * bevel, 0),
                inner + new Vector3(0, 0, sign.Z * bevel)
            );
        }
        Color = face;
        return this;
    }

    /// <summary>Adds an upright cylinder. The foot is the centre of its lower end. With a different top radius it becomes a cone.</summary>
    public MeshBuilder Cylinder(Vector3 foot, float radius, float height, int sides = 8, float? topRadius = null, bool closed = true)
    {
        var top = topRadius ?? radius;
        var middle = foot + new Vector3(0, height / 2, 0);
        if (Coarse)
            sides = Math.Max(3, sides / 2 + 1);
        Span<Vector3> low = stackalloc Vector3[sides];
        Span<Vector3> high = stackalloc Vector3[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            low[i] = foot + new Vector3(cos * radius, 0, sin * radius);
            high[i] = foot + new Vector3(cos * top, height, sin * top);
        }
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            if (top <= 0)
                Outward(middle, low[i], low[next], high[i]);
            else if (radius <= 0)
                Outward(middle, low[i], high[next], high[i]);
            else
                Outward(middle, low[i], low[next], high[next], high[i]);
        }
        if (closed && radius > 0)
            Outward(middle, low);
        if (closed && top > 0)
            Outward(middle, high);
        return this;
    }

    public MeshBuilder Cone(Vector3 foot, float radius, float height, int sides = 8) => Cylinder(foot, radius, height, sides, 0);

    /// <summary>
    /// Adds an uneven ball, for leaves, rocks or clouds. With detail 0 it has 20 triangles, and each further step has four times as many.
    /// </summary>
    public MeshBuilder Blob(Vector3 center, Vector3 radius, float jitter = 0.12f, int detail = 1)
    {
        var (points, triangles) = Icosphere.Of(Coarse ? Math.Max(0, detail - 1) : detail);
        Span<Vector3> corners = points.Length <= 256 ? stackalloc Vector3[points.Length] : new Vector3[points.Length];
        for (var i = 0; i < points.Length; i++)
            corners[i] = center + points[i] * radius * (1 + _chance.Range(-jitter, jitter));
        for (var i = 0; i < triangles.Length; i += 3)
            Outward(center, corners[triangles[i]], corners[triangles[i + 1]], corners[triangles[i + 2]]);
        return this;
    }

    public MeshBuilder Blob(Vector3 center, float radius, float jitter = 0.12f, int detail = 1) =>
        Blob(center, new Vector3(radius), jitter, detail);

    /// <summary>Adds a bar with a rectangular cross-section between two points. Its height points upward where that is possible.</summary>
    public MeshBuilder Beam(Vector3 from, Vector3 to, float width, float? height = null, float bevel = 0)
    {
        var offset = to - from;
        Push();
        Place = Matrix4x4.CreateFromQuaternion(Maths.LookRotation(offset)) * Matrix4x4.CreateTranslation((from + to) / 2) * _place;
        Box(Vector3.Zero, new Vector3(width, height ?? width, offset.Length()), bevel);
        return Pop();
    }

    public MeshBuilder Rod(Vector3 from, Vector3 to, float radius, int sides = 6, float? endRadius = null)
    {
        var offset = to - from;
        Push();
        Place =
            Matrix4x4.CreateFromQuaternion(Maths.LookRotation(offset) * Maths.FromEuler(90, 0, 0))
            * Matrix4x4.CreateTranslation(from)
            * _place;
        Cylinder(Vector3.Zero, radius, offset.Length(), sides, endRadius);
        return Pop();
    }

    /// <summary>Adds a flat band along a line. <paramref name="colors"/> returns the colour for each section of the line.</summary>
    public MeshBuilder Ribbon(ReadOnlySpan<Vector3> line, float width, float thickness = 0, Func<int, Color>? colors = null)
    {
        var half = width / 2;
        return thickness <= 0
            ? Sweep(line, [new(half, 0), new(-half, 0)], closed: false, colors)
            : Sweep(line, [new(half, 0), new(-half, 0), new(-half, -thickness), new(half, -thickness)], closed: true, colors);
    }

    /// <summary>
    /// Adds a shape with the same cross-section along a whole line, such as a pipe. The points of the section are (right, up),
    /// counter-clockwise when seen along the line. A closed section gets end faces.
    /// </summary>
    public MeshBuilder Sweep(ReadOnlySpan<Vector3> line, ReadOnlySpan<Vector2> section, bool closed = true, Func<int, Color>? colors = null)
    {
        if (line.Length < 2 || section.Length < 2)
            return this;
        var before = Color;
        var map = TextureMap;
        var rings = new Vector3[line.Length][];
        var right = Vector3.Zero;
        for (var i = 0; i < line.Length; i++)
        {
            var forward = Maths.Normalise(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            var side = Maths.Normalise(Vector3.Cross(Vector3.UnitY, forward));
            // The direction to the right is undefined where the line is vertical, and flips in a loop. In both cases, the previous
            // direction is continued.
            if (side == Vector3.Zero || right != Vector3.Zero && Vector3.Dot(side, right) < 0)
                side = side == Vector3.Zero ? right == Vector3.Zero ? Vector3.UnitX : right : -side;
            right = side;
            var up = Vector3.Cross(forward, right);
            rings[i] = new Vector3[section.Length];
            for (var j = 0; j < section.Length; j++)
                rings[i][j] = line[i] + right * section[j].X + up * section[j].Y;
        }
        var edges = closed ? section.Length : section.Length - 1;
        var gone = 0f;
        for (var i = 0; i + 1 < rings.Length; i++)
        {
            if (colors is not null)
                Color = colors(i);
            var length = Vector3.Distance(line[i], line[i + 1]);
            for (var j = 0; j < edges; j++)
            {
                var next = (j + 1) % section.Length;
                var a = rings[i][j];
                var b = rings[i][next];
                var c = rings[i + 1][next];
                var d = rings[i + 1][j];
                if (map is null)
                {
                    var from = gone;
                    var across = 1f / edges;
                    var first = j;
                    TextureMap = point => new Vector2(
                        (point == a || point == d ? first : first + 1) * across,
                        point == a || point == b ? from : from + length);
                }
                Quad(a, b, c, d);
            }
            gone += length;
        }
        TextureMap = map;
        if (closed && section.Length > 2)
        {
            Fill(rings[^1], Shade());
            Array.Reverse(rings[0]);
            if (colors is not null)
                Color = colors(0);
            Fill(rings[0], Shade());
        }
        Color = before;
        return this;
    }

    /// <summary>
    /// Connects cross-sections with a surface. All must be closed rings with the same number of corners, either all clockwise or all
    /// anticlockwise.
    /// </summary>
    public MeshBuilder Loft(IReadOnlyList<Vector3[]> sections, bool closeEnds = true, Func<int, int, Color?>? colors = null)
    {
        var before = Color;
        var middle = Vector3.Zero;
        foreach (var ring in sections)
            foreach (var point in ring)
                middle += point / (ring.Length * sections.Count);
        var volume = 0f;
        for (var i = 0; i + 1 < sections.Count; i++)
            for (var j = 0; j < sections[i].Length; j++)
            {
                var (a, b, c, d) = Face(i, j);
                volume +=
                    Vector3.Dot(a - middle, Vector3.Cross(b - middle, c - middle))
                    + Vector3.Dot(a - middle, Vector3.Cross(c - middle, d - middle));
            }
        for (var i = 0; i + 1 < sections.Count; i++)
            for (var j = 0; j < sections[i].Length; j++)
            {
                Color = colors?.Invoke(i, j) ?? before;
                var (a, b, c, d) = Face(i, j);
                if (volume < 0)
                    Quad(a, d, c, b);
                else
                    Quad(a, b, c, d);
            }
        Color = before;
        if (closeEnds)
        {
            var first = sections[0].ToArray();
            var last = sections[^1].ToArray();
            Array.Reverse(volume < 0 ? last : first);
            Fill(first, Shade());
            Fill(last, Shade());
        }
        return this;

        (Vector3, Vector3, Vector3, Vector3) Face(int i, int j)
        {
            var next = (j + 1) % sections[i].Length;
            return (sections[i][j], sections[i][next], sections[i + 1][next], sections[i + 1][j]);
        }
    }

    /// <summary>Rotates a profile of (radius, height) about the y axis, for wheels, balloons and posts.</summary>
    public MeshBuilder Lathe(ReadOnlySpan<Vector2> profile, int sides = 12, Func<int, int, Color?>? colors = null)
    {
        var sections = new Vector3[profile.Length][];
        for (var i = 0; i < profile.Length; i++)
        {
            sections[i] = new Vector3[sides];
            for (var j = 0; j < sides; j++)
            {
                var (sin, cos) = MathF.SinCos(j * MathF.Tau / sides);
                sections[i][j] = new Vector3(cos * profile[i].X, profile[i].Y, sin * profile[i].X);
            }
        }
        return Loft(sections, true, colors);
    }

    /// <summary>
    /// Adds a plate with any outline in the xy plane. Half of its thickness lies in front of the plane and half behind it. The bevel slants
    /// its rim.
    /// </summary>
    public MeshBuilder Plate(ReadOnlySpan<Vector2> outline, float thickness, float bevel = 0)
    {
        var half = thickness / 2;
        bevel = Coarse ? 0 : bevel;
        var inner = bevel > 0 ? PolygonOutline.Shrink(outline, bevel) : outline.ToArray();
        var front = new Vector3[outline.Length];
        var back = new Vector3[outline.Length];
        var sections = new List<Vector3[]>();
        for (var i = 0; i < outline.Length; i++)
        {
            front[i] = new Vector3(inner[i], -half);
            back[i] = new Vector3(inner[i], half);
        }
        sections.Add(front);
        if (bevel > 0)
        {
            bevel = Math.Min(bevel, half * 0.98f);
            var low = new Vector3[outline.Length];
            var high = new Vector3[outline.Length];
            for (var i = 0; i < outline.Length; i++)
            {
                low[i] = new Vector3(outline[i], -half + bevel);
                high[i] = new Vector3(outline[i], half - bevel);
            }
            sections.Add(low);
            sections.Add(high);
        }
        sections.Add(back);
        return Loft(sections);
    }
}

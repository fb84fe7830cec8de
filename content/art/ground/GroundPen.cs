namespace GameContent;

/// <summary>
/// Draws things that lie on level ground or grow from it. Flat things are in thin layers, so that they don't flicker
/// through each other.
/// </summary>
internal sealed class GroundPen(MeshBuilder mesh, ulong seed)
{
    /// <summary>Height of the lowest layer above the ground, in metres.</summary>
    private const float LowestLayer = 0.012f;

    /// <summary>Height from one layer to the next, in metres.</summary>
    private const float LayerSpacing = 0.006f;

    /// <summary>
    /// Arrows leave this length free at the start of each piece of ground, in metres. The distance from the ramp is painted there.
    /// </summary>
    private const float DistanceNumberLength = 11;

    /// <summary>Number of slightly different heights within one layer, which scattered things use in turn.</summary>
    private const int HeightsPerLayer = 8;

    // Each group of scattered things has its own random numbers. This way the things are in the same places in the detailed mesh and in
    // the simple mesh for distant ground.
    private ulong _groupSeed = seed * 100;
    private ChanceSource _chance = new(seed);
    private float _layerPart;

    public MeshBuilder Mesh => mesh;

    /// <summary>Length of the piece of ground that is drawn, along z and in metres.</summary>
    public float Length { get; init; } = GroundCover.Length;

    /// <summary>Whether this is the simple form for distant ground, which has only large, flat things.</summary>
    public bool IsFar => mesh.Coarse;

    public float Chance(float from, float to) => _chance.Range(from, to);

    public T OneOf<T>(params ReadOnlySpan<T> of) => of[_chance.Range(0, of.Length)];

    /// <summary>Adds things at random places of a rectangle on the ground.</summary>
    public void Scatter(int count, float left, float right, Action<Vector2> add, float near = 0, float far = 0)
    {
        far = far == 0 ? Length : far;
        var places = new ChanceSource(++_groupSeed);
        for (var i = 0; i < count; i++)
        {
            _chance = new ChanceSource(_groupSeed * 1000 + (ulong)i);
            _layerPart = (i % HeightsPerLayer + 1f) / (HeightsPerLayer + 1);
            add(new Vector2(places.Range(left, right), places.Range(near, far)));
        }
        _layerPart = 0;
    }

    /// <summary>Adds things at random places on both sides of the course.</summary>
    public void ScatterBeside(int count, float inner, float outer, Action<Vector2> add)
    {
        Scatter(count / 2, -outer, -inner, add);
        Scatter(count - count / 2, inner, outer, add);
    }

    private float Above(float layer) => LowestLayer + (layer + _layerPart) * LayerSpacing;

    public void Field(Color color, float left, float near, float right, float far, float layer = 0)
    {
        var y = Above(layer);
        mesh.Paint(color).Quad(new(left, y, near), new(left, y, far), new(right, y, far), new(right, y, near));
    }

    /// <summary>Square tiles across the whole width, in two alternating colours.</summary>
    /// <param name="half">Half the width of the tiled ground, in metres.</param>
    /// <param name="covered">
    /// Range of distances from the middle, in metres. Strips on both sides hide the ground there, so tiles are left out.
    /// </param>
    public void Tiles(Color one, Color other, float half, int columns, int rows, int layer = 0, (float From, float To) covered = default)
    {
        var width = 2 * half / columns;
        var length = GroundCover.Length / rows;
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var left = column * width - half;
                var right = (column + 1) * width - half;
                if (Math.Min(Math.Abs(left), Math.Abs(right)) < covered.From || Math.Max(Math.Abs(left), Math.Abs(right)) > covered.To)
                    Field((row + column) % 2 == 0 ? one : other, left, row * length, right, (row + 1) * length, layer);
            }
    }

    /// <summary>
    /// Bands across the course, in two alternating colours. The bands look calm, but players can still see their speed by them.
    /// </summary>
    /// <param name="half">Half the width of the bands, in metres.</param>
    public void Bands(Color one, Color other, float half, int count, int layer = 0)
    {
        for (var i = 0; i < count; i++)
            Field(i % 2 == 0 ? one : other, -half, i * GroundCover.Length / count, half, (i + 1) * GroundCover.Length / count, layer);
    }

    /// <summary>Draws dashed lines along both sides of the course.</summary>
    public void Dashes(Color color, float x, float width, int count, int layer = 3)
    {
        var step = GroundCover.Length / count;
        for (var i = 0; i < count; i++)
            foreach (var side in (ReadOnlySpan<float>)[-x, x])
                Field(color, side - width / 2, (i + 0.25f) * step, side + width / 2, (i + 0.75f) * step, layer);
    }

    /// <summary>Draws striped lines along both sides of the course. For distant ground, two stripes become one.</summary>
    public void Kerb(Color one, Color other, float x, float width, int fields, int layer = 3)
    {
        var count = IsFar ? fields / 2 : fields;
        for (var i = 0; i < count; i++)
            foreach (var side in (ReadOnlySpan<float>)[-x, x])
                Field(
                    i % 2 == 0 ? one : other,
                    side - width / 2,
                    i * GroundCover.Length / count,
                    side + width / 2,
                    (i + 1) * GroundCover.Length / count,
                    layer
                );
    }

    /// <summary>Large arrows in the middle of the course. The arrows point ahead and help players to see their speed.</summary>
    /// <param name="half">Half the width of an arrow, in metres.</param>
    public void Arrows(Color color, float half, float thick, int count = 4, int layer = 2)
    {
        var step = (Length - DistanceNumberLength) / count;
        var y = Above(layer);
        for (var i = 0; i < count; i++)
        {
            var wing = DistanceNumberLength + (i + 0.5f) * step - half * 0.35f;
            var tip = wing + half * 0.7f;
            mesh.Paint(color)
                .Quad(new(0, y, tip), new(0, y, tip + thick), new(half, y, wing + thick), new(half, y, wing))
                .Quad(new(-half, y, wing), new(-half, y, wing + thick), new(0, y, tip + thick), new(0, y, tip));
        }
    }

    /// <summary>Draws a strip of one colour along both sides of the course.</summary>
    public void Beds(Color color, float from, float to, int layer = 1)
    {
        Field(color, -to, 0, -from, Length, layer);
        Field(color, from, 0, to, Length, layer);
    }

    /// <summary>Draws a flat rectangle, turned by the given angle in degrees.</summary>
    public void Bar(Color color, Vector2 at, Vector2 size, float turn, float layer)
    {
        var (sin, cos) = MathF.SinCos(turn * Maths.ToRadians);
        var height = Above(layer);
        mesh.Paint(color).Quad(On(-1, -1), On(-1, 1), On(1, 1), On(1, -1));

        Vector3 On(int x, int z)
        {
            var across = x * size.X / 2;
            var along = z * size.Y / 2;
            return new Vector3(at.X + across * cos + along * sin, height, at.Y - across * sin + along * cos);
        }
    }

    /// <summary>A round patch with an uneven edge.</summary>
    public void Patch(Color color, Vector2 at, float radius, float layer, float length = 1)
    {
        var corners = IsFar ? 5 : 8;
        Span<Vector3> rim = stackalloc Vector3[corners];
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos((i + Chance(-0.2f, 0.2f)) * MathF.Tau / corners);
            var reach = radius * Chance(0.85f, 1.1f);
            rim[i] = new Vector3(at.X + cos * reach, Above(layer), at.Y + sin * reach * length);
        }
        mesh.Paint(color).Face(new Vector3(at.X, -1, at.Y), rim);
    }

    /// <summary>A flat convex shape.</summary>
    public void Shape(Color color, ReadOnlySpan<Vector2> corners, float layer)
    {
        Span<Vector3> rim = stackalloc Vector3[corners.Length];
        for (var i = 0; i < corners.Length; i++)
            rim[i] = new Vector3(corners[i].X, Above(layer), corners[i].Y);
        mesh.Paint(color).Face(rim[0] with { Y = -1 }, rim);
    }

    /// <summary>A star with five points, one of which points ahead.</summary>
    public void Star(Color color, Vector2 at, float radius, float layer)
    {
        if (IsFar)
        {
            Patch(color, at, radius * 0.7f, layer);
            return;
        }
        var middle = new Vector3(at.X, Above(layer), at.Y);
        mesh.Paint(color);
        for (var i = 0; i < 10; i++)
            mesh.Triangle(middle, On(i), On(i + 1));

        Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 10);
            return middle + new Vector3(sin, 0, cos) * (step % 2 == 0 ? radius : radius * 0.45f);
        }
    }

    /// <summary>A parasol in two colours, with its shadow.</summary>
    public void Parasol(Vector2 at, Color color, Color shade)
    {
        Patch(IsFar ? color : shade, at + new Vector2(0.5f, -0.5f), 1.9f, 5);
        if (IsFar)
            return;
        mesh.Push().Move(at.X, 0, at.Y).Paint(Palette.White).Rod(Vector3.Zero, new Vector3(0, 4.3f, 0), 0.08f, 3);
        // The result screen's camera is up to 3 m above the ground and must see under the parasol's cloth.
        mesh.Lathe([new(2, 4.1f), new(0.01f, 5)], 8, (_, side) => side % 2 == 0 ? color : Palette.White).Pop();
    }

    /// <summary>Two wheel tracks that wind along the whole piece of ground and continue in the next one.</summary>
    public void Tracks(Color color, float x, float width, float wander, int layer)
    {
        foreach (var side in (ReadOnlySpan<float>)[-0.85f, 0.85f])
            Winding(color, x + side, width, wander, layer, IsFar ? 4 : 10);
    }

    /// <summary>A lane that winds along the whole piece of ground and continues in the next one.</summary>
    /// <param name="dashed">Draws only every other part of the lane.</param>
    public void Winding(Color color, float x, float width, float wander, int layer, int steps, bool dashed = false)
    {
        mesh.Paint(color);
        for (var i = 0; i < steps; i += dashed ? 2 : 1)
        {
            var a = At(i);
            var b = At(i + 1);
            mesh.Quad(a, b, b + new Vector3(width, 0, 0), a + new Vector3(width, 0, 0));
        }

        Vector3 At(int step) =>
            new(x - width / 2 + wander * MathF.Sin(step * MathF.Tau / steps), Above(layer), step * GroundCover.Length / steps);
    }

    /// <summary>A puddle that reflects the sky.</summary>
    public void Puddle(Vector2 at, float radius, Color rim)
    {
        Patch(rim, at, radius * 1.2f, 3, 1.5f);
        Patch(Color.Hex("8FD6F4"), at, radius, 4, 1.5f);
        if (!IsFar)
            Patch(Color.Hex("D8F3FF"), at + new Vector2(-radius * 0.25f, radius * 0.3f), radius * 0.4f, 5, 0.5f);
    }

    /// <summary>A few blades of grass.</summary>
    public void Tuft(Vector2 at, float height, Color color)
    {
        if (IsFar)
            return;
        mesh.Paint(color).Lit = Vector3.UnitY;
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.1f + at.X);
            var foot = new Vector3(at.X + cos * height * 0.2f, 0, at.Y + sin * height * 0.2f);
            var width = height * 0.16f;
            var tip = foot + new Vector3(cos * height * 0.4f, height * Chance(0.7f, 1.1f), sin * height * 0.4f);
            var side = new Vector3(-sin, 0, cos) * width;
            mesh.Triangle(foot - side, tip, foot + side).Triangle(foot + side, tip, foot - side);
        }
        mesh.Lit = null;
    }

    /// <summary>A bunch of flowers. They open toward the sky, so that they are visible from above.</summary>
    public void Flowers(Vector2 at, int count, float spread, Color petals, Color heart, Color leaves)
    {
        if (IsFar)
        {
            Patch(Color.Lerp(leaves, petals, 0.4f), at, spread * 0.8f, 2);
            return;
        }
        mesh.Lit = Vector3.UnitY;
        for (var i = 0; i < count; i++)
        {
            // The flowers stand closer together in the middle.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var reach = spread * MathF.Sqrt((i + 0.5f) / count) * Chance(0.8f, 1.2f);
            var head = new Vector3(at.X + cos * reach, Chance(0.1f, 0.26f), at.Y + sin * reach);
            var size = Chance(0.2f, 0.32f);
            var turn = Chance(0f, 2f);
            mesh.Paint(petals);
            Star(head, size, turn);
            Star(head + new Vector3(0, 0.012f, 0), size, turn + MathF.PI);
            mesh.Paint(heart);
            Star(head + new Vector3(0, 0.03f, 0), size * 0.42f, turn);
        }
        mesh.Lit = null;

        void Star(Vector3 middle, float size, float turn) =>
            mesh.Triangle(On(middle, size, turn + 4.19f), On(middle, size, turn + 2.09f), On(middle, size, turn));

        static Vector3 On(Vector3 middle, float size, float turn)
        {
            var (sin, cos) = MathF.SinCos(turn);
            return middle + new Vector3(cos * size, 0, sin * size);
        }
    }

    /// <summary>A low stone with a flat top.</summary>
    public void Stone(Vector2 at, float size, Color color)
    {
        if (!IsFar)
            mesh.Paint(color).Cylinder(new(at.X, 0, at.Y), size, size * Chance(0.5f, 0.9f), 5, size * 0.55f);
    }

    public void Shrub(Vector2 at, float size, Color color)
    {
        if (IsFar)
            Patch(color, at, size, 4);
        else
            mesh.Paint(color).Blob(new Vector3(at.X, size * 0.45f, at.Y), new Vector3(size, size * 0.75f, size), 0.16f, 0);
    }

    /// <summary>A box that lies at a random angle.</summary>
    public void Block(Vector2 at, Vector3 size, Color color)
    {
        if (IsFar)
            return;
        mesh.Push().Move(at.X, size.Y / 2 + 0.02f, at.Y).Turn(0, Chance(0f, 180f), 0);
        mesh.Paint(color).Box(Vector3.Zero, size).Pop();
    }

    /// <summary>Adds a mesh, with a round shadow below it.</summary>
    public void Put(Mesh thing, Vector2 at, float spot, Color shade, float turn = 0, float size = 1, float height = 0)
    {
        if (spot > 0)
            Patch(shade, at, spot, 5);
        mesh.Push().Move(at.X, height, at.Y).Turn(0, turn, 0).Scale(size).Add(thing).Pop();
    }
}

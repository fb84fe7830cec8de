namespace GameContent;

/// <summary>
/// Blades of grass, leaves, grit and other details that only a camera near the ground sees. They are low, thin and simple, because
/// hundreds are in view at once.
/// </summary>
internal static class Details
{
    /// <summary>
    /// Largest distance of the details from the middle of the course, in metres: as far as the camera sees when a
    /// vehicle is at the edge.
    /// </summary>
    public const float HalfWidth = 22;

    /// <summary>A layer above everything that is painted on the ground, so that nothing flickers through the details.</summary>
    private const int TopLayer = 6;

    /// <summary>A layer above the plain ground and below everything that is painted on it.</summary>
    private const float BottomLayer = 0.5f;

    private static readonly Color Young = Color.Hex("A9E05A");
    private static readonly Color Deep = Color.Hex("5DAE3C");
    private static readonly Color[] Green = [Color.Hex("4E9E35"), Deep, Young];

    /// <summary>Confetti on a strip of ground, after a win.</summary>
    public static Mesh Confetti => ContentStore.Shared("mesh fallen confetti", static () =>
    {
        var mesh = new MeshBuilder(841) { Variation = 0.05f };
        var pen = new GroundPen(mesh, 841) { Length = CloseGround.Length };
        pen.Scatter(
            240,
            -HalfWidth,
            HalfWidth,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.Pink, Palette.Cyan, Palette.Yellow, Palette.Green, Palette.White, Palette.ConeOrange),
                    at,
                    new Vector2(0.13f, 0.2f),
                    pen.Chance(0f, 180f),
                    TopLayer + 1
                )
        );
        return mesh.Build("fallen confetti");
    });

    public static void Grass(GroundPen pen) => Grass(pen, 0);

    /// <summary>Grass with additional large flowers near the middle of the course.</summary>
    public static void Daisies(GroundPen pen)
    {
        Grass(pen);
        pen.Scatter(56, -9, 9, at => Flower(pen, at, pen.OneOf(Palette.White, Palette.White, Palette.Pink), 1.6f));
    }

    /// <summary>Blades of grass in two greens, clover, and a flower here and there.</summary>
    /// <param name="from">Distance from the middle at which the grass begins on both sides.</param>
    /// <param name="colors">Colours of the blades.</param>
    public static void Grass(GroundPen pen, float from, params Color[] colors)
    {
        var share = 1 - from / HalfWidth;
        colors = colors.Length > 0 ? colors : Green;
        pen.ScatterBeside((int)(320 * share), from, HalfWidth, at => Blade(pen, at, pen.Chance(0.08f, 0.2f), pen.OneOf<Color>(colors)));
        pen.ScatterBeside(
            (int)(60 * share),
            from,
            HalfWidth,
            at =>
                pen.Bar(
                    pen.OneOf<Color>(colors),
                    at,
                    new Vector2(pen.Chance(0.1f, 0.2f), pen.Chance(0.1f, 0.2f)),
                    pen.Chance(0f, 90f),
                    TopLayer
                )
        );
        pen.ScatterBeside(
            (int)(20 * share),
            from,
            HalfWidth,
            at => Flower(pen, at, pen.OneOf(Palette.White, Palette.White, Palette.Yellow, Palette.Pink))
        );
    }

    /// <summary>Leaves, paper and grit on paving stones.</summary>
    public static void Litter(GroundPen pen, float half, Color grit, params Color[] leaves)
    {
        pen.Scatter(
            24,
            -half,
            half,
            at =>
                pen.Bar(
                    pen.OneOf<Color>(leaves),
                    at,
                    new Vector2(pen.Chance(0.1f, 0.2f), pen.Chance(0.14f, 0.26f)),
                    pen.Chance(0f, 180f),
                    TopLayer
                )
        );
        pen.Scatter(24, -half, half, at => Pebble(pen, at, pen.Chance(0.03f, 0.08f), grit));
        // Grass between the stones.
        pen.Scatter(24, -half, half, at => Blade(pen, at, pen.Chance(0.08f, 0.2f), Deep));
    }

    /// <summary>Joints between the plates of a pavement, and a few plates in other colours, as if laid later.</summary>
    public static void Plates(GroundPen pen, float half, Color joint, params Color[] later)
    {
        const int rows = 4;
        const float gap = 0.035f;
        var length = CloseGround.Length / rows;
        var width = half / 16;
        for (var row = 0; row < rows; row++)
            pen.Field(joint, -half, row * length - gap, half, row * length + gap, BottomLayer);
        for (var column = -16; column <= 16; column++)
            pen.Field(joint, column * width - gap, 0, column * width + gap, CloseGround.Length, BottomLayer);
        for (var i = 0; i < 32 * rows; i++)
        {
            var x = (i / rows - 16) * width;
            var z = i % rows * length;
            if (pen.Chance(0, 1) < 0.45f)
                pen.Field(pen.OneOf<Color>(later), x + gap, z + gap, x + width - gap, z + length - gap, BottomLayer);
        }
    }

    /// <summary>Scatters flat patches of other colours over the ground.</summary>
    /// <param name="count">Number of patches that the whole width of the ground would get. A narrower strip gets fewer.</param>
    public static void Spots(GroundPen pen, float from, float to, int count, float smallest, float largest, params Color[] colors) =>
        pen.ScatterBeside(
            (int)(count * (to - from) / HalfWidth),
            from,
            to,
            at => pen.Patch(pen.OneOf<Color>(colors), at, pen.Chance(smallest, largest), BottomLayer, 0.6f)
        );

    /// <summary>Ripples that the wind has drawn into sand.</summary>
    public static void Ripples(GroundPen pen, Color light, Color dark)
    {
        pen.Scatter(150, -HalfWidth, HalfWidth, at =>
        {
            var length = pen.Chance(0.7f, 1.9f);
            var turn = pen.Chance(-12f, 12f);
            pen.Bar(dark, at, new Vector2(length, 0.09f), turn, BottomLayer);
            pen.Bar(light, at + new Vector2(0.1f, 0.1f), new Vector2(length * 0.9f, 0.07f), turn, BottomLayer);
        });
    }

    /// <summary>Grit and chips on dry earth.</summary>
    public static void Grit(GroundPen pen, float from, float to, Color light, Color dark)
    {
        var share = (to - from) / HalfWidth;
        pen.ScatterBeside((int)(70 * share), from, to, at => Pebble(pen, at, pen.Chance(0.04f, 0.13f), pen.OneOf(light, dark)));
        pen.ScatterBeside(
            (int)(70 * share),
            from,
            to,
            at =>
                pen.Bar(
                    pen.OneOf(light, dark),
                    at,
                    new Vector2(pen.Chance(0.1f, 0.3f), pen.Chance(0.05f, 0.14f)),
                    pen.Chance(0f, 180f),
                    TopLayer
                )
        );
    }

    /// <summary>Two narrow leaves that lean apart, visible from all sides.</summary>
    private static void Blade(GroundPen pen, Vector2 at, float height, Color color)
    {
        var (sin, cos) = MathF.SinCos(at.X * 7 + at.Y * 3);
        var foot = new Vector3(at.X, 0, at.Y);
        var side = new Vector3(cos, 0, sin) * (height * 0.16f);
        var tip = new Vector3(-sin * 0.3f, 1, cos * 0.3f) * height;
        pen.Mesh.Paint(color).Lit = Vector3.UnitY;
        pen.Mesh.Triangle(foot - side, foot + tip + side * 2, foot + side).Triangle(foot + side, foot + tip - side * 2, foot - side);
        pen.Mesh.Lit = null;
    }

    private static void Flower(GroundPen pen, Vector2 at, Color petals, float scale = 1)
    {
        var size = pen.Chance(0.07f, 0.12f) * scale;
        var height = pen.Chance(0.1f, 0.22f);
        pen.Mesh.Lit = Vector3.UnitY;
        pen.Mesh.Paint(petals);
        Face(height, size, 0.5f);
        Face(height + 0.004f, size, 0.5f + MathF.PI);
        pen.Mesh.Paint(petals == Palette.Yellow ? Palette.ConeOrange : Palette.Yellow);
        Face(height + 0.01f, size * 0.45f, 0.5f);
        pen.Mesh.Lit = null;

        void Face(float y, float reach, float turn) =>
            pen.Mesh.Triangle(On(y, reach, turn + 4.19f), On(y, reach, turn + 2.09f), On(y, reach, turn));

        Vector3 On(float y, float reach, float turn)
        {
            var (sin, cos) = MathF.SinCos(turn + at.X);
            return new Vector3(at.X + cos * reach, y, at.Y + sin * reach);
        }
    }

    /// <summary>A flat stone. Taller ones would look like splinters of glass.</summary>
    private static void Pebble(GroundPen pen, Vector2 at, float size, Color color) =>
        pen.Mesh.Paint(color).Cone(new Vector3(at.X, 0.01f, at.Y), size, size * 0.3f, 4);
}

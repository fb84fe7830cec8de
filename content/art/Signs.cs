namespace GameContent;

/// <summary>Numbers, boards, banners and soft walls beside a course.</summary>
internal static class Signs
{
    public const float BoardLength = 7;

    // Each digit has 3 by 5 fields, row by row from the top.
    private static readonly string[] Digits =
    [
        "xxxx.xx.xx.xxxx", ".x.xx..x..x.xxx", "xxx..xxxxx..xxx", "xxx..xxxx..xxxx", "x.xx.xxxx..x..x",
        "xxxx..xxx..xxxx", "xxxx..xxxx.xxxx", "xxx..x..x..x..x", "xxxx.xxxxx.xxxx", "xxxx.xxxx..xxxx",
    ];

    /// <summary>Distances in metres, painted on the ground so that they can be read from behind and above.</summary>
    /// <param name="height">Thickness of the paint. With 0 it is flat, just above the ground.</param>
    /// <returns>The lines across the course, then one mesh for each number.</returns>
    public static Mesh[] Distances(string name, int from, int to, int step, float width, float height = 0, Color? paint = null) =>
        ContentStore.Shared(
            "mesh distances " + name,
            () =>
            {
                var lines = Painted();
                var numbers = new List<Mesh>();
                for (var metres = from; metres <= to; metres += step)
                {
                    Field(lines, new Vector3(0, height, metres), new Vector2(width, 0.7f), height);
                    var number = Painted();
                    AddNumber(number, metres, new Vector3(0, height, metres + 7), height);
                    numbers.Add(number.Build($"distance {metres} {name}"));
                }
                return (Mesh[])[lines.Build("distances " + name), .. numbers];

                MeshBuilder Painted() => new MeshBuilder(241) { Variation = 0.02f }.Paint(paint ?? Palette.White);
            }
        );

    /// <summary>Paints a number flat on the ground, with its top toward +z.</summary>
    public static void AddNumber(MeshBuilder mesh, int number, Vector3 at, float height)
    {
        var text = number.ToString(System.Globalization.CultureInfo.InvariantCulture);
        for (var i = 0; i < text.Length; i++)
            AddDigit(mesh, text[i] - '0', at + new Vector3((i - (text.Length - 1) / 2f) * 4.4f, 0, 0), height);
    }

    private static void AddDigit(MeshBuilder mesh, int digit, Vector3 at, float height)
    {
        for (var i = 0; i < 15; i++)
            if (Digits[digit][i] == 'x')
                Field(mesh, at + new Vector3(i % 3 - 1, 0, (2 - i / 3) * 1.7f), new Vector2(1.02f, 1.72f), height);
    }

    private static void Field(MeshBuilder mesh, Vector3 at, Vector2 size, float height)
    {
        if (height > 0)
        {
            mesh.Box(at, new Vector3(size.X, height, size.Y));
            return;
        }
        var x = size.X / 2;
        var z = size.Y / 2;
        at.Y = 0.05f;
        mesh.Quad(at + new Vector3(-x, 0, -z), at + new Vector3(-x, 0, z), at + new Vector3(x, 0, z), at + new Vector3(x, 0, -z));
    }

    /// <summary>A board with bold shapes instead of words. It runs along z and can be seen from both sides.</summary>
    public static Mesh Board(int kind) => ContentStore.Shared($"mesh board {kind}", () =>
    {
        (Color Ground, Color Shape) colors = (kind % 4) switch
        {
            0 => (Palette.SteelBlue, Palette.Yellow),
            1 => (Palette.RailRed, Palette.White),
            2 => (Palette.Yellow, Palette.Dark),
            _ => (Palette.White, Palette.RailRed),
        };
        return new MeshBuilder((ulong)(251 + kind)) { Variation = 0.03f, Unseen = -Vector3.UnitY }.Build($"board {kind}", mesh =>
        {
            mesh.Paint(colors.Ground).Box(new Vector3(0, 0.75f, 0), new Vector3(0.24f, 1.1f, BoardLength - 0.15f));
            mesh.Paint(Palette.Dark);
            foreach (var z in mesh.Coarse ? [] : (ReadOnlySpan<float>)[-BoardLength * 0.4f, BoardLength * 0.4f])
                mesh.Box(new Vector3(0, 0.15f, z), new Vector3(0.5f, 0.3f, 0.2f));
            mesh.Paint(colors.Shape);
            for (var i = -2; i <= 2; i++)
            {
                var z = i * 1.25f;
                foreach (var x in (ReadOnlySpan<float>)[-0.135f, 0.135f])
                {
                    // Paints diamonds on some boards and slanted bars on the others.
                    var (lean, half) = kind % 2 == 0 ? (0f, 0.34f) : (0.45f, 0.2f);
                    mesh.Face(
                        Vector3.UnitY,
                        new(x, 1.15f, z + lean),
                        new(x, 0.75f, z + half),
                        new(x, 0.35f, z - lean),
                        new(x, 0.75f, z - half)
                    );
                }
            }
        });
    });

    /// <summary>A tall cloth banner on a pole. Its free edge flutters toward +x.</summary>
    public static Mesh Banner(int kind) => ContentStore.Shared($"mesh banner {kind}", () =>
    {
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.Pink, Palette.Green];
        var mesh = new MeshBuilder((ulong)(261 + kind)) { Variation = 0.03f };
        mesh.Paint(Palette.White).Rod(Vector3.Zero, new Vector3(0, 6.4f, 0), 0.09f, 6);
        mesh.TextureMap = static at => new Vector2(Math.Max(0, at.X - 0.1f) * 0.13f, 0);
        var color = colors[kind % colors.Length];
        for (var i = 0; i < 5; i++)
        {
            var low = 1.6f + i * 0.94f;
            var high = 2.54f + i * 0.94f;
            var a = Bow(low);
            var b = Bow(high);
            mesh.Paint(i == 2 ? Palette.White : color);
            mesh.Quad(new(0.08f, low, 0), new(0.08f, high, 0), new(b, high, 0.06f), new(a, low, 0.06f));
            mesh.Quad(new(a, low, 0.06f), new(b, high, 0.06f), new(0.08f, high, 0), new(0.08f, low, 0));
        }
        return mesh.Build($"banner {kind}");

        static float Bow(float y) => 1.15f + 0.35f * MathF.Sin((y - 1.6f) / 4.7f * MathF.PI);
    });

    /// <summary>A row of soft pads with a chequered band on top, across the whole course.</summary>
    /// <param name="from">Index of the colour that comes first: 0 or 1.</param>
    public static Mesh PadWall(float width, float height, CourseLook? look = null, int from = 0) =>
        ContentStore.Shared(
            $"mesh pad wall {width} {height} {look?.Rail} {from}",
            () =>
            {
                look ??= CourseLook.Bright;
                var (one, other) = from == 0 ? (look.Rail, look.RailLight) : (look.RailLight, look.Rail);
                const float field = 0.4f;
                var pad = height - 2 * field;
                var mesh = new MeshBuilder(271) { Variation = 0.04f };
                var columns = (int)(width / pad);
                for (var column = 0; column < columns; column++)
                    mesh.Paint(column % 2 == 0 ? one : other)
                        .Box(new Vector3((column - (columns - 1) / 2f) * pad, pad / 2, 0), new Vector3(pad * 0.98f, pad * 0.98f, 2), 0.35f);
                // Arrows that point up to the target, for players who arrive too low.
                for (var i = 0; i < columns * 2; i++)
                    mesh.Paint(i / 2 % 2 == 0 ? Color.Lerp(one, other, 0.4f) : Color.Lerp(other, one, 0.4f))
                        .Push()
                        .Move((i / 2 - (columns - 1) / 2f) * pad, pad * (0.28f + i % 2 * 0.26f), -1.02f)
                        .Scale(pad, pad, 1)
                        .Plate([new(-0.3f, -0.1f), new(0, 0.12f), new(0, 0.27f), new(-0.3f, 0.05f)], 0.12f)
                        .Plate([new(0, 0.12f), new(0.3f, -0.1f), new(0.3f, 0.05f), new(0, 0.27f)], 0.12f)
                        .Pop();
                for (var i = 0; i < columns * 4; i++)
                    for (var row = 0; row < 2; row++)
                        mesh.Paint((i + row) % 2 == 0 ? Palette.Dark : Palette.White)
                            .Box(
                                new Vector3((i - columns * 2 + 0.5f) * pad / 4, pad + (row + 0.5f) * field, 0.2f),
                                new Vector3(pad / 4, field, 0.4f)
                            );
                // The simple mesh for distant walls has larger checks, because small ones would not be recognisable.
                var far = new MeshBuilder(271) { Variation = 0.04f };
                for (var column = 0; column < columns; column++)
                {
                    var x = (column - (columns - 1) / 2f) * pad;
                    far.Paint(column % 2 == 0 ? one : other).Box(new Vector3(x, pad / 2, 0), new Vector3(pad * 0.98f, pad * 0.98f, 1.8f));
                    foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        far.Paint(side < 0 ? Palette.Dark : Palette.White)
                            .Box(new Vector3(x + side * pad / 4, pad + field, 0.2f), new Vector3(pad / 2, 2 * field, 0.4f));
                }
                return mesh.Build("pad wall", far);
            }
        );
}

namespace GameContent;

/// <summary>A long board of lamps at the edge of the field, as in stadiums. It alternates between two pictures.</summary>
internal static class LightBoard
{
    private const float Length = 26;
    private const float Height = 1.7f;

    /// <summary>Number of lamps in a row of one picture. The texture contains both pictures, one above the other.</summary>
    private const int LampColumns = 104;

    /// <summary>Number of rows of lamps in one picture.</summary>
    private const int LampRows = 8;

    /// <summary>
    /// A pattern of lamps that is repeated along the board. Each string is a row, from top to bottom, and each x is a lit lamp.
    /// </summary>
    private static readonly string[] Arrows =
    [
        "x...x...",
        ".x...x..",
        "..x...x.",
        "...x...x",
        "...x...x",
        "..x...x.",
        ".x...x..",
        "x...x...",
    ];
    private static readonly string[] Stars =
    [
        "........",
        "...xx...",
        "...xx...",
        "xxxxxxxx",
        ".xxxxxx.",
        "..xxxx..",
        ".xx..xx.",
        "........",
    ];

    private static readonly (Color Ground, Color Shape)[] Colors =
        [(Palette.SteelBlue, Palette.Yellow), (Palette.RailRed, Palette.White), (Color.Hex("5B2FA8"), Palette.Cyan)];

    public static void Put(SceneBuilder s, SceneObject parent, int kind, Vector3 at, float turn)
    {
        var board = s.Put("LightBoard", s.Shared("mesh light board", Frame), Paints.Matte, parent, at, new Vector3(0, turn, 0));
        var face = s.Put("Lamps", s.Shared("mesh light board lamps", Face), Lamps(kind), board);
        var slide = face.Add<StadionBannerSwapUV>();
        slide.uv0 = Vector2.Zero;
        slide.uv1 = new Vector2(0, 0.5f);
        slide.animSpeed = 1.6f;
        slide.pauseDuration = 1.8f + kind * 0.3f;
        slide.wrapMode = StadionBannerSwapUV.WrapMode.pingpong;
    }

    private static Material Lamps(int kind) => ContentStore.Shared($"light board {kind}", () =>
        new Surface { Light = SurfaceLight.Unlit, Colors = SurfaceColor.Material, Texture = Picture(kind) }.Make("light board"));

    private static Texture Picture(int kind)
    {
        const int dots = 4;
        var picture = new Texture(LampColumns * dots, 2 * LampRows * dots) { Name = "light board" };
        var (ground, shape) = Colors[kind % Colors.Length];
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                var column = x / dots;
                var row = y / dots;
                var lit = (row < LampRows ? Arrows : Stars)[LampRows - 1 - row % LampRows][column % 8] == 'x';
                var color = (row < LampRows) == lit ? shape : ground;
                // Draw a dark grid between the lamps.
                picture.SetPixel(x, y, x % dots == 0 || y % dots == 0 ? Color.Lerp(color, Palette.Dark, 0.45f) : color);
            }
        }
        picture.Apply();
        return picture;
    }

    /// <summary>The mesh with the lamps. It faces -z.</summary>
    private static Mesh Face()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        mesh.TextureMap = static at => new Vector2(at.X / Length + 0.5f, (at.Y - 0.3f) / Height / 2);
        var x = Length / 2;
        var low = 0.3f;
        var high = 0.3f + Height;
        return mesh.Quad(new(-x, low, -0.2f), new(-x, high, -0.2f), new(x, high, -0.2f), new(x, low, -0.2f)).Build("light board lamps");
    }

    private static Mesh Frame()
    {
        var mesh = new MeshBuilder(403) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Box(new(0, 0.3f + Height / 2, 0), new(Length + 0.4f, Height + 0.4f, 0.36f), 0.08f);
        mesh.Paint(Palette.Steel);
        for (var i = -2; i <= 2; i++)
            mesh.Beam(new(i * Length / 5, Height, 0.2f), new(i * Length / 5, 0, 1.2f), 0.16f);
        return mesh.Build("light board");
    }
}

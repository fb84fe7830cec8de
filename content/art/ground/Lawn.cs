namespace GameContent;

/// <summary>The grass of a stunt yard: mown in squares, marked like a road, with cones, tyres and bales along the edges.</summary>
internal static class Lawn
{
    private const float HalfWidth = 17;

    private static readonly Color Light = Color.Hex("98D852");
    private static readonly Color Green = Color.Hex("7CC84A");
    private static readonly Color Mint = Color.Hex("6CCB6E");
    private static readonly Color Worn = Color.Hex("B9C866");
    public static readonly Color Earth = Color.Hex("C2A565");
    public static readonly Color Blades = Color.Hex("4E9E35");
    private static readonly Color Shade = Color.Hex("5C9A3A");

    public static readonly GroundCover Mown = new("lawn", static pen =>
    {
        pen.Tiles(Light, Green, HalfWidth, 8, 12);
        // Flower beds. Each has the shape of a flower when seen from the air.
        GroundPictures.Lay(
            pen,
            static (pen, at, i) =>
                GroundPictures.Flower(
                    pen,
                    at,
                    3.4f,
                    i % 2 == 0 ? Palette.White : Color.Hex("FF7DB4"),
                    i % 2 == 0 ? Palette.Yellow : Palette.White
                )
        );
        pen.Dashes(Palette.White, 8.4f, 0.32f, 8);
        pen.Kerb(Palette.RailRed, Palette.White, 13.8f, 0.8f, 24);
        // Flowers and high grass along the kerb, where nobody mows.
        pen.ScatterBeside(12, 11, 12.6f, at => AddFlowers(pen, at));
        pen.ScatterBeside(60, 14.6f, 16.8f, at => pen.Tuft(at, pen.Chance(0.25f, 0.6f), Blades));
        AddRim(pen);
        AddMeadow(pen, HalfWidth + 2);
    })
    { ClosedHalf = HalfWidth, Close = Details.Daisies };

    /// <summary>Long grass beside a ramp.</summary>
    public static readonly GroundCover Wild = new("wild lawn", static pen =>
    {
        AddMeadow(pen, 7);
        // The area below the ramp, which the camera sees during the jump.
        pen.Scatter(7, -7, 7, at => pen.Patch(pen.OneOf(Light, Worn, Palette.GrassDark), at, pen.Chance(0.7f, 1.9f), 1));
        pen.Scatter(9, -7, 7, at => AddFlowers(pen, at));
        pen.Scatter(50, -7, 7, at => pen.Tuft(at, pen.Chance(0.4f, 0.9f), Blades));
    })
    { Close = Details.Grass };

    /// <summary>A lawn mown in stripes. Round tent roofs are painted on the grass.</summary>
    public static readonly GroundCover Fairground = new("fairground", static pen =>
    {
        pen.Tiles(Light, Mint, HalfWidth, 10, 1);
        pen.Kerb(Palette.Pink, Palette.Yellow, 13.8f, 0.8f, 24);
        GroundPictures.Lay(pen, Plaza.AddTentTop);
        pen.ScatterBeside(60, 14.6f, 16.8f, at => pen.Tuft(at, pen.Chance(0.25f, 0.5f), Blades));
        AddRim(pen);
    })
    { ClosedHalf = HalfWidth, Close = Details.Grass };

    /// <summary>
    /// The lawn in front of a villain's castle, in his colours. Large arrows point to the castle and give a sense of
    /// speed.
    /// </summary>
    public static readonly GroundCover Castle = new("castle lawn", static pen =>
    {
        pen.Tiles(Light, Green, HalfWidth, 8, 12);
        pen.Arrows(Color.Hex("FFD23C"), 9, 2);
        pen.Kerb(Color.Hex("7A46C0"), Palette.Yellow, 13.8f, 0.8f, 24);
        pen.ScatterBeside(60, 14.6f, 16.8f, at => pen.Tuft(at, pen.Chance(0.25f, 0.6f), Blades));
        AddRim(pen);
        AddMeadow(pen, HalfWidth + 2);
    })
    { ClosedHalf = HalfWidth, Close = Details.Daisies };

    /// <summary>Meadows on both sides of a paved course.</summary>
    public static readonly GroundCover Rims = new("rims", static pen => AddMeadow(pen, HalfWidth + 2));

    public static void AddFlowers(GroundPen pen, Vector2 at)
    {
        var (petals, heart) = pen.OneOf(
            (Palette.White, Palette.Yellow),
            (Palette.Yellow, Palette.ConeOrange),
            (Color.Hex("FF5FA2"), Palette.White),
            (Color.Hex("B983F0"), Palette.Yellow)
        );
        pen.Flowers(at, 22, pen.Chance(1, 1.9f), petals, heart, Green);
    }

    private static void AddRim(GroundPen pen)
    {
        for (var i = 0; i < 4; i++)
        {
            var side = i % 2 * 2 - 1;
            pen.Put(Things.Cone, new Vector2(side * 12.6f, i * 12.5f + 3), 0.5f, Shade, i * 40);
            pen.Put(Things.Tyres(i), new Vector2(side * 15.6f, i * 12.5f + 7), 1.1f, Shade, i * 30);
        }
        pen.Put(Things.Bale, new Vector2(-15.6f, 14), 1.5f, Shade, 8);
        pen.Put(Things.Bale, new Vector2(15.7f, 42), 1.5f, Shade, -12);
    }

    /// <summary>Adds meadows on both sides, from the given distance outward.</summary>
    public static void AddMeadow(GroundPen pen, float from)
    {
        pen.ScatterBeside(10, from, 31, at => pen.Patch(pen.OneOf(Light, Palette.GrassDark, Worn), at, pen.Chance(1.2f, 3.4f), 1));
        pen.ScatterBeside(10, from, 30, at => AddFlowers(pen, at));
        pen.ScatterBeside(80, from, 31, at => pen.Tuft(at, pen.Chance(0.4f, 0.9f), Blades));
        pen.ScatterBeside(6, from, 31, at => pen.Stone(at, pen.Chance(0.2f, 0.5f), Palette.Rock));
    }
}

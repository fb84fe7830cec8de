namespace GameContent;

/// <summary>Snow on a building site, with a street that was cleared in a hurry.</summary>
internal static class Snowfall
{
    public static readonly Color Shade = Color.Hex("BCD2F4");

    private const float RoadHalfWidth = 8.2f;

    /// <summary>
    /// Distance of the snowmen from the middle of the road, in metres. Closer ones would hide crashed vehicles, which the camera shows from
    /// beside the road.
    /// </summary>
    private const float SnowmanDistance = 15.6f;

    private static readonly Color Tar = Color.Hex("2E63CC");
    private static readonly Color TarLight = Color.Hex("3A72DA");
    private static readonly Color Blue = Color.Hex("8CB0E6");

    public static readonly GroundCover Street = new("snowy street", static pen =>
    {
        pen.Field(Palette.Snow, -17, 0, 17, GroundCover.Length);
        pen.Bands(Tar, TarLight, RoadHalfWidth, 8, 1);
        GroundPictures.Lay(pen, static (pen, at, _) => GroundPictures.Snowflake(pen, at, 3, Palette.Snow));
        // Blue strips: the shadows of the snow beside them.
        pen.Beds(Color.Hex("9DC2F4"), 9.8f, 12.8f);
        pen.Kerb(Palette.RailRed, Palette.SteelBlue, 13.8f, 0.8f, 16);
        // Lumps of snow that the plough has pushed to the sides.
        for (var i = 0; i < 20; i++)
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                pen.Stone(
                    new Vector2(side * (RoadHalfWidth + 0.7f), (i + 0.5f) * GroundCover.Length / 20),
                    i % 2 == 0 ? 0.5f : 0.4f,
                    Palette.Snow
                );
        for (var i = 0; i < 4; i++)
            AddSnowman(pen, new Vector2((i % 2 * 2 - 1) * SnowmanDistance, i * 12.5f + 6), i);
    })
    { ClosedHalf = 17, Close = AddFlakes };

    public static readonly GroundCover Yard = new("snowy yard", static pen =>
    {
        AddYard(pen, 7);
        // Building material below the ramp, half covered with snow.
        pen.Scatter(12, -7, 7, at => pen.Patch(pen.OneOf(Shade, Blue), at, pen.Chance(0.8f, 2.2f), 1));
        pen.Scatter(16, -7, 7, at => pen.Stone(at, pen.Chance(0.25f, 0.7f), pen.OneOf(Shade, Palette.RockDark, Blue)));
        pen.Scatter(10, -7, 7, at => pen.Block(at, new Vector3(0.3f, 0.08f, pen.Chance(1.6f, 3)), Palette.WoodLight));
    })
    { Close = AddFlakes };

    /// <summary>A snowman that faces the coming vehicle.</summary>
    private static void AddSnowman(GroundPen pen, Vector2 at, int number)
    {
        var color = number % 3 == 0 ? Palette.RailRed : number % 3 == 1 ? Palette.Green : Palette.Pink;
        pen.Patch(pen.IsFar ? color : Blue, at, pen.IsFar ? 0.8f : 1.5f, 5);
        if (pen.IsFar)
            return;
        pen.Mesh.Push()
            .Move(at.X, 0, at.Y)
            .Paint(Palette.Snow)
            .Blob(new Vector3(0, 0.8f, 0), 1, 0.04f, 0)
            .Blob(new Vector3(0, 2, 0), 0.68f, 0.04f, 0);
        pen.Mesh.Paint(Palette.ConeOrange).Rod(new Vector3(0, 2.05f, -0.5f), new Vector3(0, 2, -1.2f), 0.13f, 4, 0.02f);
        pen.Mesh.Paint(color)
            .Cylinder(new Vector3(0, 1.42f, 0), 0.72f, 0.26f, 6)
            .Cylinder(new Vector3(0, 2.45f, 0), 0.5f, 0.6f, 6, 0.4f)
            .Pop();
    }

    /// <summary>Adds snow, stones, cones and tyres on both sides, from the given distance outward.</summary>
    private static void AddYard(GroundPen pen, float from)
    {
        pen.ScatterBeside(12, from, 30, at => pen.Patch(pen.OneOf(Shade, Blue), at, pen.Chance(1, 2.8f), 1));
        pen.ScatterBeside(12, from, 30, at => pen.Stone(at, pen.Chance(0.6f, 1.2f), pen.OneOf(Palette.Snow, Shade)));
        for (var i = 0; i < 8; i++)
        {
            var at = new Vector2((i % 2 * 2 - 1) * 13.4f, i * 6.25f + 2);
            pen.Put(Things.Cone, at, 0.5f, Blue, i * 40, 1.2f);
            if (i % 4 == 1)
                pen.Put(Things.Tyres(i), at + new Vector2(Math.Sign(at.X) * 1.6f, 2.5f), 1.1f, Blue, i * 30);
        }
    }

    /// <summary>Details for a camera near the ground.</summary>
    private static void AddFlakes(GroundPen pen) => Details.Grit(pen, 0, Details.HalfWidth, Palette.Snow, Blue);
}

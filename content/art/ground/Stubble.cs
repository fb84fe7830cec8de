namespace GameContent;

/// <summary>A field of lavender and corn with poppies. Vehicles fly over a strip on which the lavender has already been cut.</summary>
internal static class Stubble
{
    private const float HalfWidth = 17;
    private const float StripHalfWidth = 6.4f;

    private static readonly Color Straw = Color.Hex("E6BC55");
    private static readonly Color Ears = Color.Hex("D79A2B");
    private static readonly Color Lavender = Color.Hex("7B58C4");
    private static readonly Color Violet = Color.Hex("5F3FB0");
    private static readonly Color Mauve = Color.Hex("A07EE4");
    private static readonly Color Lilac = Color.Hex("BBA2F2");
    private static readonly Color Earth = Color.Hex("B9824A");

    public static readonly GroundCover Cut = new("stubble", static pen =>
    {
        // A light strip of cut lavender, between rows of plants that lead to the target.
        pen.Bands(Mauve, Lilac, StripHalfWidth, 10);
        pen.Beds(Lavender, StripHalfWidth, HalfWidth, 0);
        pen.Arrows(Color.Hex("FFD24A"), 5.2f, 2.2f, count: 3);
        foreach (var x in (ReadOnlySpan<float>)[StripHalfWidth, StripHalfWidth + 2.2f])
            pen.Beds(Violet, x, x + 1.1f);
        pen.Kerb(Palette.RailRed, Palette.White, 13.8f, 0.8f, 24);
        // Lavender that is still to be cut.
        for (var i = 0; i < 14; i++)
            foreach (var x in (ReadOnlySpan<float>)[-11, 11])
                AddLavender(pen, new Vector2(x, (i + 0.5f) * GroundCover.Length / 14));
        for (var i = 0; i < 8; i++)
            pen.Put(Things.Bale, new Vector2((i % 2 * 2 - 1) * (15.4f + i % 3 * 0.4f), i * 6.2f + 2), 1.5f, Earth, i * 37);
        AddCorn(pen, HalfWidth + 2);
    })
    { ClosedHalf = HalfWidth, Close = AddShoots };

    public static readonly GroundCover Uncut = new("corn", static pen =>
    {
        AddCorn(pen, 7);
        // The ramp is surrounded by lavender.
        pen.Scatter(9, -7, 7, at => pen.Flowers(at, 22, pen.Chance(1, 2), Lavender, Palette.White, Lavender));
        pen.Scatter(70, -7, 7, at => pen.Tuft(at, pen.Chance(0.4f, 0.9f), Lavender));
    })
    { Close = AddShoots };

    /// <summary>A lavender bush: flowers above leaves.</summary>
    private static void AddLavender(GroundPen pen, Vector2 at)
    {
        if (pen.IsFar)
        {
            pen.Patch(Mauve, at, 1.1f, 4);
            return;
        }
        pen.Mesh.Paint(Color.Hex("6FA04E")).Blob(new Vector3(at.X, 0.2f, at.Y), new Vector3(0.95f, 0.5f, 0.95f), 0.1f, 0);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            var reach = i == 5 ? 0 : 0.52f;
            pen.Mesh.Paint(i % 2 == 0 ? Mauve : Lilac)
                .Blob(new Vector3(at.X + cos * reach, i == 5 ? 1 : 0.75f, at.Y + sin * reach), new Vector3(0.3f, 0.5f, 0.3f), 0.05f, 0);
        }
    }

    private static void AddPoppies(GroundPen pen, Vector2 at) =>
        pen.Flowers(at, 18, pen.Chance(0.9f, 1.8f), pen.OneOf(Palette.RailRed, Palette.RailRed, Palette.SteelBlue), Palette.Dark, Straw);

    /// <summary>Adds corn with poppies on both sides, from the given distance outward.</summary>
    private static void AddCorn(GroundPen pen, float from)
    {
        pen.ScatterBeside(10, from, 30, at => AddPoppies(pen, at));
        pen.ScatterBeside(130, from, 31, at => pen.Tuft(at, pen.Chance(0.6f, 1.2f), pen.OneOf(Ears, Straw)));
    }

    /// <summary>Details for a camera near the ground.</summary>
    private static void AddShoots(GroundPen pen) => Details.Grass(pen, 0, Lavender, Mauve, Lilac);
}

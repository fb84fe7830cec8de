namespace GameContent;

/// <summary>
/// What lies on the decks of ramps. Each deck is one colour in two tones, whose broad bands show the speed; over them lie only
/// the marks of what it is made of, and a few light arrows.
/// </summary>
internal static class RampCovers
{
    /// <summary>Pieces from arrow to arrow.</summary>
    private const int Pitch = 6;

    /// <summary>Pieces from the back to the first one, right before the start.</summary>
    private const int First = 14;

    // From the middle to the tracks of wheels, and how wide they are.
    private const float Wheel = 0.8f;
    private const float Track = 0.36f;

    /// <summary>How dark the lines are between boards, plates and stones.</summary>
    private const float Joint = 0.14f;

    /// <summary>How much lighter or darker a row of boards is than the deck.</summary>
    private const float Lane = 0.08f;

    /// <summary>Painted boards.</summary>
    public static void Stunt(RampPen pen)
    {
        for (var i = First; i + 3 < pen.Pieces; i += Pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.OnArrow(Color.Lerp(pen.Mark, pen.Look.Deck, 0.3f), i, side * Wheel, Track);
        Tracks(pen);
        Arrows(pen);
        Skids(pen);
    }

    /// <summary>Some were not quite straight. Beside the vehicle there is something that flits past.</summary>
    private static void Skids(RampPen pen)
    {
        const int length = 9;
        for (var from = First - 4; from + length < pen.Pieces; from += length + 1)
        {
            var way = (from / (length + 1) % 2 * 2 - 1) * pen.Half;
            for (var i = 0; i < length; i++)
                foreach (var side in (ReadOnlySpan<float>)[-Wheel, Wheel])
                    pen.Track(pen.Worn(0.24f), from + i, At(i) + side, At(i + 1) + side, 0.28f, 0.04f);

            float At(int i) => way * (0.62f * MathF.Cos(i * MathF.PI / length));
        }
    }

    /// <summary>
    /// The deck itself, in fields that are each a little lighter or darker than those beside them: from low behind a vehicle, one
    /// tone is an empty picture. All along the way every other row is light: they lead to its end.
    /// </summary>
    public static void Deck(RampPen pen)
    {
        var source = new ChanceSource(32);
        var across = (int)(2 * pen.Half / 1.25f);
        var wide = 2 * pen.Half / across;
        for (var x = 0; x < across; x++)
        {
            // Both as for the next one, or light would come through.
            var left = x * wide - pen.Half;
            var right = (x + 1) * wide - pen.Half;
            var tone = 0f;
            for (var i = 0; i < pen.Pieces; i++)
            {
                if ((i + x * 2) % 5 == 0 || i == 0)
                    tone = source.Range(-0.04f, 0.04f) + (x % 2 == 0 ? Lane : -Lane);
                var color = pen.Band(i);
                pen.Field(
                    (tone < 0 ? color * (1 + tone) : Color.Lerp(color, Palette.White, tone)).WithAlpha(color.A),
                    left,
                    right,
                    i,
                    i + 1,
                    0
                );
            }
        }
    }

    /// <summary>Of all who drove here before.</summary>
    public static void Tracks(RampPen pen)
    {
        for (var i = 1; i < pen.Pieces; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Track(pen.Worn(0.24f), i, side * Wheel, side * Wheel, Track, 0.035f);
    }

    private static void Arrows(RampPen pen)
    {
        for (var i = First; i + 3 < pen.Pieces; i += Pitch)
            pen.Arrow(pen.Mark, i);
        pen.Dashes(pen.Look.Arrow, First);
        pen.Bars(pen.Mark, First);
    }

    /// <summary>Across the way.</summary>
    public static void Boards(RampPen pen)
    {
        for (var i = 1; i < pen.Pieces; i++)
            pen.Field(pen.Worn(Joint), -pen.Half, pen.Half, i, i + 0.05f);
        Stunt(pen);
    }

    /// <summary>Of steel, two side by side.</summary>
    public static void Plates(RampPen pen)
    {
        for (var i = 0; i < pen.Pieces; i += 3)
            pen.Field(pen.Worn(Joint), -pen.Half, pen.Half, i, i + 0.06f);
        pen.Lane(pen.Worn(Joint), -0.05f, 0.05f, 0, pen.Pieces);
        Stunt(pen);
    }

    /// <summary>Rolled out over boards, with stars on it.</summary>
    public static void Carpet(RampPen pen)
    {
        // Narrow: all of the picture before the start would be red.
        var look = pen.Look;
        var wide = Math.Min(pen.Half * 0.8f, 2.7f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lane(look.Brace, side * wide - 0.14f, side * wide + 0.14f, 0, pen.Pieces, 0.05f);
            pen.Lane(look.Post, side > 0 ? wide : -pen.Half, side > 0 ? pen.Half : -wide, 0, pen.Pieces);
        }
        for (var i = First + 1; i + 2 < pen.Pieces; i += Pitch)
            Star(pen, i, 1.1f);
    }

    private static void Star(RampPen pen, float at, float size)
    {
        const float pieceLength = 1.5f;
        pen.Mesh.Paint(pen.Look.Brace);
        for (var i = 0; i < 5; i++)
            pen.Mesh.Quad(Tip(0, 0), Tip(i * 2 - 1, 0.42f), Tip(i * 2, 1), Tip(i * 2 + 1, 0.42f));

        Vector3 Tip(int tenth, float reach)
        {
            var (sin, cos) = MathF.SinCos(tenth * MathF.Tau / 10);
            return pen.On(sin * size * reach, at + cos * size * reach / pieceLength, 0.08f);
        }
    }

    /// <summary>Of a castle or an old town: each row begins beside the one before it.</summary>
    public static void Slabs(RampPen pen)
    {
        const int across = 4;
        var wide = 2 * pen.Half / across;
        for (var i = 0; i < pen.Pieces; i++)
        {
            pen.Field(pen.Worn(Joint), -pen.Half, pen.Half, i, i + 0.05f);
            for (var x = 1; x < across + i % 2; x++)
            {
                var joint = (x - i % 2 * 0.5f) * wide - pen.Half;
                pen.Field(pen.Worn(Joint), joint - 0.04f, joint + 0.04f, i, i + 1);
            }
        }
        Tracks(pen);
        Arrows(pen);
    }

    /// <summary>Dark panes with light between them, which runs ahead to the end of the ramp.</summary>
    public static void Glass(RampPen pen)
    {
        for (var i = 2; i < pen.Pieces; i += Pitch)
            pen.Field(pen.Look.RailLight.WithAlpha(0), -pen.Half, pen.Half, i, i + 0.12f, 0.04f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Lane(pen.Look.Rail.WithAlpha(0), side * 3 - 0.2f, side * 3 + 0.2f, First, pen.Pieces, 0.08f);
    }

    /// <summary>Of a fair.</summary>
    public static void Checks(RampPen pen)
    {
        const int across = 6;
        var wide = 2 * pen.Half / across;
        for (var i = 0; i < pen.Pieces; i++)
            for (var x = 0; x < across; x++)
                pen.Field(
                    (x + i) % 2 == 0 ? pen.Look.Deck : pen.Look.DeckLight,
                    -pen.Half + x * wide, -pen.Half + (x + 1) * wide,
                    i, i + 1);
        Arrows(pen);
    }

    /// <summary>Long cushions full of air, side by side.</summary>
    public static void Cushions(RampPen pen)
    {
        const int across = 6;
        for (var x = 1; x < across; x++)
        {
            var seam = (2f * x / across - 1) * pen.Half;
            pen.Lane(pen.Worn(Joint), seam - 0.07f, seam + 0.07f, 0, pen.Pieces);
        }
        Arrows(pen);
    }
}

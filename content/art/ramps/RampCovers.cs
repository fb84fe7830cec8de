namespace GameContent;

/// <summary>
/// What lies on the decks of ramps. Each deck is one colour in two tones, whose broad bands show the speed; over them lie only
/// the marks of what it is made of, and a few white arrows.
/// </summary>
internal static class RampCovers
{
    /// <summary>Pieces from arrow to arrow.</summary>
    private const int Pitch = 6;

    /// <summary>Pieces from the back to the first one, right before the start.</summary>
    private const int First = 14;

    /// <summary>How dark the lines are between boards, plates and stones.</summary>
    private const float Joint = 0.14f;

    /// <summary>Painted boards.</summary>
    public static void Stunt(RampPen pen)
    {
        Tracks(pen);
        Arrows(pen);
    }

    /// <summary>Of all who drove here before.</summary>
    public static void Tracks(RampPen pen)
    {
        const float track = 0.8f;
        for (var i = 1; i < pen.Pieces; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Track(pen.Worn(0.24f), i, side * track, side * track, 0.36f, 0.035f);
    }

    private static void Arrows(RampPen pen)
    {
        for (var i = First; i + 3 < pen.Pieces; i += Pitch)
            pen.Arrow(pen.Look.Arrow, i);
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
        var (look, wide) = (pen.Look, pen.Half * 0.8f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lane(look.Brace, side * wide - 0.14f, side * wide + 0.14f, 0, pen.Pieces, 0.05f);
            pen.Lane(pen.Worn(0.5f), side > 0 ? wide : -pen.Half, side > 0 ? pen.Half : -wide, 0, pen.Pieces);
        }
        for (var i = First + 1; i + 2 < pen.Pieces; i += Pitch)
            Star(pen, i, 1.5f);
    }

    private static void Star(RampPen pen, float at, float size)
    {
        const float pieceLength = 1.5f;
        pen.Mesh.Paint(pen.Look.Arrow);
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
        Arrows(pen);
    }

    /// <summary>Dark panes with light between them, which runs ahead to the end of the ramp.</summary>
    public static void Glass(RampPen pen)
    {
        for (var i = 2; i < pen.Pieces; i += 3)
            pen.Field(pen.Look.RailLight.WithAlpha(0), -pen.Half, pen.Half, i, i + 0.12f, 0.04f);
        for (var i = First; i + 3 < pen.Pieces; i += Pitch)
            pen.Arrow(pen.Look.Arrow.WithAlpha(0), i);
    }

    /// <summary>Of a fair.</summary>
    public static void Checks(RampPen pen)
    {
        const int across = 4;
        var wide = 2 * pen.Half / across;
        for (var i = 0; i < pen.Pieces; i++)
            for (var x = 0; x < across; x++)
                pen.Field((x + i / 2) % 2 == 0 ? pen.Look.Deck : pen.Look.DeckLight, -pen.Half + x * wide, -pen.Half + (x + 1) * wide, i, i + 1);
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

namespace GameContent;

/// <summary>
/// Patterns on the decks of ramps. Each deck has one colour in two tones, in broad bands that give a sense of speed. On top are only the
/// joints or tracks that suit its material, and a few light arrows.
/// </summary>
internal static class RampCovers
{
    /// <summary>Distance between two arrows on the deck, in pieces of 1.5 m.</summary>
    private const int ArrowSpacing = 6;

    /// <summary>
    /// Distance from the back of the ramp to the first arrow, in pieces of 1.5 m. This arrow is directly in front of the start.
    /// </summary>
    private const int FirstArrow = 14;

    /// <summary>Distance of the tyre tracks from the middle, in metres.</summary>
    private const float WheelDistance = 0.8f;

    /// <summary>Width of a tyre track, in metres.</summary>
    private const float TrackWidth = 0.36f;

    /// <summary>How dark the joints between boards, plates and stones are.</summary>
    private const float JointShade = 0.14f;

    /// <summary>How much lighter or darker a row of boards is than the deck.</summary>
    private const float RowContrast = 0.08f;

    /// <summary>Covers the deck with painted boards.</summary>
    public static void Stunt(RampPen pen)
    {
        for (var i = FirstArrow; i + 3 < pen.Pieces; i += ArrowSpacing)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.OnArrow(Color.Lerp(pen.Mark, pen.Look.Deck, 0.3f), i, side * WheelDistance, TrackWidth);
        Tracks(pen);
        Arrows(pen);
        Skids(pen);
    }

    /// <summary>Curved skid marks beside the vehicle. They rush past the camera, which gives players a sense of speed.</summary>
    private static void Skids(RampPen pen)
    {
        const int length = 9;
        for (var from = FirstArrow - 4; from + length < pen.Pieces; from += length + 1)
        {
            var reach = (from / (length + 1) % 2 * 2 - 1) * pen.Half;
            for (var i = 0; i < length; i++)
                foreach (var side in (ReadOnlySpan<float>)[-WheelDistance, WheelDistance])
                    pen.Track(pen.Worn(0.24f), from + i, At(i) + side, At(i + 1) + side, 0.28f, 0.04f);

            float At(int i) => reach * (0.62f * MathF.Cos(i * MathF.PI / length));
        }
    }

    /// <summary>
    /// The deck itself. It consists of small fields that differ a little in brightness, because a single tone would look empty to a camera
    /// low behind a vehicle. The fields form rows that run along the ramp. Every other row is light.
    /// </summary>
    public static void Deck(RampPen pen)
    {
        var source = new ChanceSource(32);
        var across = (int)(2 * pen.Half / 1.25f);
        var wide = 2 * pen.Half / across;
        for (var x = 0; x < across; x++)
        {
            // The right edge is calculated exactly like the left edge of the next row. Otherwise light would shine through a gap.
            var left = x * wide - pen.Half;
            var right = (x + 1) * wide - pen.Half;
            var tone = 0f;
            for (var i = 0; i < pen.Pieces; i++)
            {
                if ((i + x * 2) % 5 == 0 || i == 0)
                    tone = source.Range(-0.04f, 0.04f) + (x % 2 == 0 ? RowContrast : -RowContrast);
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

    /// <summary>Tyre tracks of earlier runs.</summary>
    public static void Tracks(RampPen pen)
    {
        for (var i = 1; i < pen.Pieces; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Track(pen.Worn(0.24f), i, side * WheelDistance, side * WheelDistance, TrackWidth, 0.035f);
    }

    private static void Arrows(RampPen pen)
    {
        for (var i = FirstArrow; i + 3 < pen.Pieces; i += ArrowSpacing)
            pen.Arrow(pen.Mark, i);
        pen.Dashes(pen.Look.Arrow, FirstArrow);
        pen.Bars(pen.Mark, FirstArrow);
    }

    /// <summary>Covers the deck with boards that lie across it.</summary>
    public static void Boards(RampPen pen)
    {
        for (var i = 1; i < pen.Pieces; i++)
            pen.Field(pen.Worn(JointShade), -pen.Half, pen.Half, i, i + 0.05f);
        Stunt(pen);
    }

    /// <summary>Steel plates, two side by side.</summary>
    public static void Plates(RampPen pen)
    {
        for (var i = 0; i < pen.Pieces; i += 3)
            pen.Field(pen.Worn(JointShade), -pen.Half, pen.Half, i, i + 0.06f);
        pen.Lane(pen.Worn(JointShade), -0.05f, 0.05f, 0, pen.Pieces);
        Stunt(pen);
    }

    /// <summary>A carpet with stars, rolled out over boards.</summary>
    public static void Carpet(RampPen pen)
    {
        // The carpet is narrow, because a wide carpet would fill the whole screen with red before the start.
        var look = pen.Look;
        var wide = Math.Min(pen.Half * 0.8f, 2.7f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lane(look.Brace, side * wide - 0.14f, side * wide + 0.14f, 0, pen.Pieces, 0.05f);
            pen.Lane(look.Post, side > 0 ? wide : -pen.Half, side > 0 ? pen.Half : -wide, 0, pen.Pieces);
        }
        for (var i = FirstArrow + 1; i + 2 < pen.Pieces; i += ArrowSpacing)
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

    /// <summary>Stone slabs of a castle or an old town. Each row is offset by half a slab.</summary>
    public static void Slabs(RampPen pen)
    {
        const int across = 4;
        var wide = 2 * pen.Half / across;
        for (var i = 0; i < pen.Pieces; i++)
        {
            pen.Field(pen.Worn(JointShade), -pen.Half, pen.Half, i, i + 0.05f);
            for (var x = 1; x < across + i % 2; x++)
            {
                var joint = (x - i % 2 * 0.5f) * wide - pen.Half;
                pen.Field(pen.Worn(JointShade), joint - 0.04f, joint + 0.04f, i, i + 1);
            }
        }
        Tracks(pen);
        Arrows(pen);
    }

    /// <summary>Dark panes with glowing lines between them, which lead to the end of the ramp.</summary>
    public static void Glass(RampPen pen)
    {
        for (var i = 2; i < pen.Pieces; i += ArrowSpacing)
            pen.Field(pen.Look.RailLight.WithAlpha(0), -pen.Half, pen.Half, i, i + 0.12f, 0.04f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Lane(pen.Look.Rail.WithAlpha(0), side * 3 - 0.2f, side * 3 + 0.2f, FirstArrow, pen.Pieces, 0.08f);
    }

    /// <summary>Covers the deck with the chequered pattern of a fair.</summary>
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

    /// <summary>Long inflated cushions, side by side.</summary>
    public static void Cushions(RampPen pen)
    {
        const int across = 6;
        for (var x = 1; x < across; x++)
        {
            var seam = (2f * x / across - 1) * pen.Half;
            pen.Lane(pen.Worn(JointShade), seam - 0.07f, seam + 0.07f, 0, pen.Pieces);
        }
        Arrows(pen);
    }
}

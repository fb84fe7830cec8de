namespace GameContent;

/// <summary>What lies on the decks of ramps. Whatever runs across the way shows the speed.</summary>
internal static class RampCovers
{
    /// <summary>The one that children paint: arrows in pairs, and pennants along the edges.</summary>
    public static void Stunt(RampPen pen)
    {
        Tracks(pen);
        for (var i = 1; i < pen.Pieces; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // With their points to the middle.
                var (near, far) = (pen.On(side * (pen.Half - 0.15f), i), pen.On(side * (pen.Half - 0.15f), i + 1));
                var point = (near + far) / 2 - new Vector3(side * 0.95f, 0, 0);
                pen.Mesh.Paint(i % 2 == 0 ? pen.Look.Arrow : pen.Look.Rail).Triangle(near, side > 0 ? point : far, side > 0 ? far : point);
            }
        // The second one in the colour of the rails: close below the eye a single large one is only a white patch.
        for (var i = 12; i + 3 < pen.Pieces; i += 4)
        {
            pen.Arrow(pen.Look.Arrow, i, 0.6f);
            pen.Arrow(pen.Look.Rail, i + 0.85f, 0.3f);
        }
    }

    /// <summary>Of all who drove here before.</summary>
    public static void Tracks(RampPen pen) => Tracks(pen, 0.03f);

    private static void Tracks(RampPen pen, float lift)
    {
        const float track = 0.8f;
        for (var i = 1; i < pen.Pieces; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Track(pen.Worn(0.32f), i, side * track, side * track, 0.26f, lift);
                pen.Track(pen.Worn(0.2f), i, Beside(i) + side * track, Beside(i + 1) + side * track, 0.2f, lift);
            }

        // Of one who kept to the edge: marks that cross are a tangle.
        float Beside(int i) => pen.Half - track - 0.9f + 0.35f * MathF.Sin(i * 0.11f);
    }

    /// <summary>Of those who look on: it lies along both edges, and vehicles have blown it off their way.</summary>
    public static void Confetti(RampPen pen)
    {
        const int each = 7;
        var chance = new ChanceSource(915);
        for (var i = 12 * each; i < (pen.Pieces - 1) * each; i++)
        {
            var side = chance.Range(0, 2) * 2 - 1;
            var (size, turn, aside) = (chance.Range(0.11f, 0.22f), chance.Range(0, MathF.PI), chance.Range(0f, 1f));
            var (sin, cos) = MathF.SinCos(turn);
            // Two corners that face each other, and the two between.
            var (far, wide) = (new Vector3(sin, 0, cos) * size, new Vector3(cos, 0, -sin) * size * 0.6f);
            var middle = pen.On(side * (pen.Half - 0.2f - MathF.Pow(aside, 1.5f) * pen.Half * 0.9f), (float)i / each, 0.1f);
            var fall = Vector3.Normalize(pen.On(0, i / each + 1) - pen.On(0, i / each));
            pen.Mesh.Paint(PartyLooks.ConfettiColors[chance.Range(0, PartyLooks.ConfettiColors.Length)]).Quad(Lay(-far - wide), Lay(far - wide), Lay(far + wide), Lay(wide - far));

            Vector3 Lay(Vector3 corner) => middle + new Vector3(corner.X, 0, 0) + fall * corner.Z;
        }
    }

    /// <summary>One after the other, each followed by a thinner one.</summary>
    private static void Arrows(RampPen pen, Color large, Color small)
    {
        for (var i = 12; i + 3 < pen.Pieces; i += 4)
        {
            pen.Arrow(large, i, 0.75f);
            pen.Arrow(small, i + 1, 0.3f);
        }
    }

    /// <summary>Across the way, each in its own tone, with faded paint on some, and arrows over them.</summary>
    public static void Boards(RampPen pen)
    {
        const int each = 2;
        Arrows(pen, pen.Look.Rail, pen.Look.RailLight);
        Tracks(pen, 0.045f);
        var chance = new ChanceSource(911);
        for (var i = 0; i < pen.Pieces * each; i++)
        {
            var tone = Color.Lerp(pen.Look.Deck, pen.Look.DeckLight, chance.Range(0f, 1f));
            // Painted ones show the way.
            if (i % 14 == 6)
                tone = Color.Lerp(tone, pen.Look.Rail, 0.8f);
            else if (i % 14 == 7)
                tone = Color.Lerp(tone, pen.Look.Arrow, 0.8f);
            pen.Field(tone, -pen.Half + chance.Range(0, 0.16f), pen.Half - chance.Range(0, 0.16f), (i + 0.07f) / each, (i + 0.93f) / each);
        }
    }

    /// <summary>Boards that the wind has blown something over: strips of it reach in from both sides.</summary>
    public static void DriftedBoards(RampPen pen, Color drift)
    {
        const int strips = 5;
        Boards(pen);
        var chance = new ChanceSource(912);
        for (var i = 4f; i < pen.Pieces - 3; i += chance.Range(2.2f, 4.4f))
        {
            var side = chance.Range(0, 2) * 2 - 1;
            var longest = chance.Range(0.9f, 1.9f);
            for (var strip = 0; strip < strips; strip++)
            {
                // The longest in the middle.
                var (at, reach) = (i + strip * 0.22f, longest * (1 - Math.Abs(strip - 1.7f) * 0.26f));
                var (near, far, tip) = (pen.On(side * pen.Half, at, 0.06f), pen.On(side * pen.Half, at + 0.2f, 0.06f), pen.On(side * (pen.Half - reach), at + 0.3f, 0.06f));
                pen.Mesh.Paint(strip % 2 == 0 ? drift : Color.Lerp(drift, Palette.White, 0.35f)).Triangle(near, side > 0 ? tip : far, side > 0 ? far : tip);
            }
        }
    }

    /// <summary>Asphalt with everything that is painted on it.</summary>
    public static void Road(RampPen pen)
    {
        var (paint, half) = (pen.Look.Arrow, pen.Half);
        Tracks(pen);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lane(pen.Look.Rail, side * (half - 0.5f) - 0.11f, side * (half - 0.5f) + 0.11f, 0, pen.Pieces);
            for (var i = 1; i + 2 < pen.Pieces; i += 3)
                pen.Lane(paint, side * half * 0.36f - 0.12f, side * half * 0.36f + 0.12f, i, i + 1.5f, 0.045f);
        }
        // Crossings.
        const int bars = 9;
        for (var at = 18f; at + 3 < pen.Pieces; at += 15)
            for (var i = 0; i < bars; i++)
            {
                var x = (i - (bars - 1) / 2f) * (2 * half - 1.4f) / bars;
                pen.Lane(paint, x - 0.28f, x + 0.28f, at, at + 2, 0.06f);
            }
        for (var at = 25f; at + 3 < pen.Pieces; at += 15)
            pen.Arrow(paint, at, 0.7f, 0.3f);
    }

    /// <summary>Of steel, with warning stripes at the edges.</summary>
    public static void Plates(RampPen pen)
    {
        var (half, look) = (pen.Half, pen.Look);
        var dark = pen.Worn(0.55f);
        for (var i = 0; i < pen.Pieces; i++)
        {
            if (i % 2 == 0)
                pen.Field(dark, -half, half, i, i + 0.07f, 0.04f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Slanting to the middle.
                var (low, high) = (side * (half - 0.05f), side * (half - 0.95f));
                pen.Mesh.Paint(i % 2 == 0 ? look.Rail : Palette.Dark);
                var (a, b, c, d) = (pen.On(low, i, 0.05f), pen.On(low, i + 1, 0.05f), pen.On(high, Math.Min(i + 1.5f, pen.Pieces), 0.05f), pen.On(high, i + 0.5f, 0.05f));
                if (side < 0)
                    pen.Mesh.Quad(a, b, c, d);
                else
                    pen.Mesh.Quad(a, d, c, b);
            }
            // Plates of two pieces, side by side.
            for (var x = i / 2 % 2; x < 3; x += 2)
                pen.Field(look.DeckLight, (x - 1.5f) * half * 0.55f, (x - 0.5f) * half * 0.55f, i, i + 1);
        }
        Arrows(pen, look.Rail, look.Arrow);
        Tracks(pen, 0.045f);
    }

    /// <summary>Rolled out over boards, with stars on it.</summary>
    public static void Carpet(RampPen pen)
    {
        var (half, look) = (pen.Half, pen.Look);
        var wide = half * 0.66f;
        for (var i = 0; i < pen.Pieces; i++)
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Field(i % 2 == 0 ? look.Deck : look.DeckLight, side > 0 ? wide : -half, side > 0 ? half : -wide, i + 0.04f, i + 0.96f);
            pen.Field(i % 2 == 0 ? look.Rail : Color.Lerp(look.Rail, Palette.Dark, 0.13f), -wide, wide, i, i + 1, 0.05f);
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Lane(look.RailLight, side * wide - 0.14f, side * wide + 0.14f, 0, pen.Pieces, 0.07f);
        for (var i = 13f; i + 2 < pen.Pieces; i += 3.5f)
            Star(pen, i, 1.25f);
    }

    private static void Star(RampPen pen, float at, float size)
    {
        const float pieceLength = 1.5f;
        pen.Mesh.Paint(pen.Look.RailLight);
        for (var i = 0; i < 5; i++)
            pen.Mesh.Quad(Tip(0, 0), Tip(i * 2 - 1, 0.42f), Tip(i * 2, 1), Tip(i * 2 + 1, 0.42f));

        Vector3 Tip(int tenth, float reach)
        {
            var (sin, cos) = MathF.SinCos(tenth * MathF.Tau / 10);
            return pen.On(sin * size * reach, at + cos * size * reach / pieceLength, 0.08f);
        }
    }

    /// <summary>Trodden snow with ice below, and lines of dye as racers have them.</summary>
    public static void Snow(RampPen pen)
    {
        var (half, look) = (pen.Half, pen.Look);
        var chance = new ChanceSource(913);
        for (var i = 1; i < pen.Pieces; i++)
        {
            // As the machine has left it.
            if (i % 4 < 2)
                pen.Field(look.DeckLight, -half, half, i, i + 1, 0.015f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Track(pen.Worn(0.36f), i, side * 0.8f + MathF.Sin(i * 0.37f), side * 0.8f + MathF.Sin((i + 1) * 0.37f), 0.24f);
            if (i % 3 != 0)
                continue;
            var x = chance.Range(-half * 0.8f, half * 0.5f);
            pen.Lane(look.Post, x, x + chance.Range(0.7f, 2), i, i + chance.Range(0.7f, 1.9f), 0.045f);
        }
        for (var i = 12; i + 3 < pen.Pieces; i += 3)
            pen.Arrow(i % 2 == 0 ? look.Rail : look.Brace, i, 0.8f, 0.75f);
        // Where racers keep to.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Lane(look.Brace, side * half * 0.88f - 0.14f, side * half * 0.88f + 0.14f, 0, pen.Pieces, 0.05f);
    }

    /// <summary>Of a castle or an old town, with a long cloth in the middle.</summary>
    public static void Slabs(RampPen pen) => Slabs(pen, null);

    /// <param name="lamplight">Lies on them in pools.</param>
    public static void Slabs(RampPen pen, Color? lamplight)
    {
        const float pools = 6;
        var (half, look) = (pen.Half, pen.Look);
        const int across = 6;
        var wide = 2 * half / across;
        var chance = new ChanceSource(914);
        for (var i = 0; i < pen.Pieces; i++)
            for (var x = 0; x < across + i % 2; x++)
            {
                var left = -half + (x - i % 2 * 0.5f) * wide;
                var tone = Color.Lerp(look.Deck, look.DeckLight, chance.Range(0f, 1f));
                if (lamplight is { } light)
                    tone = Color.Lerp(tone, light, 0.75f * Maths.Clamp01(1.2f - Math.Abs((i + 1) % pools - pools / 2) / 2));
                pen.Field(tone, Math.Max(left, -half) + 0.04f, Math.Min(left + wide, half) - 0.04f, i + 0.04f, i + 0.96f);
            }
        for (var i = 12; i + 3 < pen.Pieces; i += 5)
        {
            pen.Arrow(look.Rail, i, 0.8f, 0.5f);
            pen.Arrow(look.RailLight, i + 1, 0.25f, 0.5f);
        }
    }

    /// <summary>Dark panes with light between them, which runs ahead to the end of the ramp.</summary>
    public static void Glass(RampPen pen)
    {
        var (half, look) = (pen.Half, pen.Look);
        for (var i = 0; i < pen.Pieces; i += 3)
            pen.Field((i % 2 == 0 ? look.Rail : look.RailLight).WithAlpha(0), -half, half, i, i + 0.16f, 0.04f);
        for (var i = 13; i + 3 < pen.Pieces; i += 6)
            pen.Arrow((i / 6 % 2 == 0 ? look.Rail : look.RailLight).WithAlpha(0), i, 0.7f, 0.7f);
    }

    /// <summary>Of a fair.</summary>
    public static void Checks(RampPen pen)
    {
        var (half, look) = (pen.Half, pen.Look);
        const int across = 6;
        var wide = 2 * half / across;
        for (var i = 0; i < pen.Pieces; i++)
            for (var x = 0; x < across; x++)
                pen.Field((x + i) % 2 == 0 ? look.Deck : look.DeckLight, -half + x * wide, -half + (x + 1) * wide, i, i + 1);
        for (var i = 12; i + 3 < pen.Pieces; i += 6)
        {
            pen.Arrow(look.Arrow, i, 0.8f);
            pen.Arrow(look.Rail, i + 1, 0.4f);
        }
    }

    /// <summary>Long cushions full of air, side by side.</summary>
    public static void Cushions(RampPen pen)
    {
        var half = pen.Half;
        Color[] colors = [pen.Look.Deck, pen.Look.DeckLight, pen.Look.Rail, pen.Look.DeckLight, pen.Look.Deck, pen.Look.DeckLight, pen.Look.Rail, pen.Look.DeckLight];
        var wide = 2 * half / colors.Length;
        for (var x = 0; x < colors.Length; x++)
            for (var i = 0; i < pen.Pieces; i++)
            {
                var left = -half + x * wide;
                // Their seams.
                pen.Field(i % 2 == 0 ? colors[x] : Color.Lerp(colors[x], Color.White, 0.22f), left + 0.05f, left + wide - 0.05f, i + 0.04f, i + 1);
            }
    }
}

namespace GameContent;

/// <summary>What lies on water around something that swims.</summary>
internal static class FoamPictures
{
    private const int Side = 256;

    /// <summary>Metres of a vehicle's: its bubbles are as long as wide there.</summary>
    private static readonly Vector2 Size = new(4.1f, 8);

    /// <summary>Metres from one bubble to the next.</summary>
    private const float Bubble = 0.42f;

    /// <summary>Foam, white and thick along the hull, which covers the middle. Farther out its bubbles are open, and their walls thin.</summary>
    public static Texture Skirt => ContentStore.Shared("picture foam skirt", static () =>
    {
        var (columns, rows) = ((int)(Size.X / Bubble) + 6, (int)(Size.Y / Bubble) + 6);
        var chance = new ChanceSource(498);
        var bubbles = new Vector2[columns * rows];
        for (var i = 0; i < bubbles.Length; i++)
            bubbles[i] = new Vector2(i % columns - 2 + chance.Range(0.12f, 0.88f), i / columns - 2 + chance.Range(0.12f, 0.88f));
        return Paint("foam skirt", at =>
        {
            var turn = MathF.Atan2(at.Y, at.X);
            // Nearer to a square than to a circle, and uneven.
            var away = MathF.Cbrt(MathF.Pow(Math.Abs(at.X), 3) + MathF.Pow(Math.Abs(at.Y), 3)) + 0.05f * MathF.Sin(turn * 3 + 1) + 0.04f * MathF.Sin(turn * 7);
            var thick = Maths.Clamp01((0.93f - away) / 0.42f);
            return Color.White.WithAlpha(thick <= 0 ? 0 : Maths.Clamp01((thick * 0.5f - FromWall((at + Vector2.One) / 2 * Size / Bubble)) / 0.2f) * (0.3f + 0.6f * thick));
        });

        // From where bubbles touch, in shares of one. Their corners are round.
        float FromWall(Vector2 at)
        {
            const float round = 5;
            at += new Vector2(0.17f * MathF.Sin(at.Y * 2.1f) + 0.1f * MathF.Sin(at.Y * 4.6f + 1), 0.17f * MathF.Sin(at.X * 2 + 2) + 0.1f * MathF.Sin(at.X * 5));
            var (near, all) = (float.MaxValue, 0f);
            var (x, y) = ((int)MathF.Floor(at.X) + 2, (int)MathF.Floor(at.Y) + 2);
            for (var row = y - 1; row <= y + 1; row++)
                for (var column = x - 1; column <= x + 1; column++)
                {
                    var off = Vector2.Distance(at, bubbles[row * columns + column]);
                    near = Math.Min(near, off);
                    all += MathF.Exp(-round * off);
                }
            return 0.1f - MathF.Log(Math.Max(all * MathF.Exp(round * near) - 1, 1e-6f)) / round;
        }
    });

    /// <summary>
    /// Light water full of air, and the waves that go out from there: each has a white crest, and it is darker behind that. They are
    /// open here and there.
    /// </summary>
    public static Texture Waves => ContentStore.Shared("picture waves around foam", static () => Paint("waves around foam", static at =>
    {
        var turn = MathF.Atan2(at.Y, at.X);
        var away = at.Length() + 0.012f * MathF.Sin(turn * 5) + 0.008f * MathF.Sin(turn * 11);
        var (crest, trough) = (0f, 0f);
        foreach (var (ring, half, strong) in (ReadOnlySpan<(float, float, float)>)[(0.5f, 0.03f, 1), (0.7f, 0.022f, 0.75f), (0.88f, 0.016f, 0.5f)])
        {
            var open = strong * Maths.Clamp01(0.55f + MathF.Sin(turn * 3 + ring * 23));
            crest = Math.Max(crest, open * Maths.Clamp01(1 - Math.Abs(away - ring) / half));
            trough = Math.Max(trough, open * Maths.Clamp01(1 - Math.Abs(away - ring + half * 1.7f) / half / 1.4f));
        }
        var air = Maths.Soften(Maths.Clamp01(1.35f - away * 2));
        return Color.Lerp(Color.Lerp(Color.Hex("8FEBFB"), Color.Hex("0A86C8"), trough * 2), Color.Hex("EAFCFF"), crest * 3).WithAlpha(Math.Max(air * 0.4f, Math.Max(crest * 0.45f, trough * 0.3f)));
    }));

    /// <param name="colorAt">From the middle to the edges.</param>
    private static Texture Paint(string name, Func<Vector2, Color> colorAt)
    {
        var picture = new Texture(Side, Side) { Name = name, Wrap = TextureWrap.Clamp };
        for (var i = 0; i < Side * Side; i++)
            picture.SetPixel(i % Side, i / Side, colorAt((new Vector2(i % Side, i / Side) + new Vector2(0.5f)) / Side * 2 - Vector2.One));
        picture.Apply();
        return picture;
    }
}

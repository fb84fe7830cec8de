namespace GameContent;

/// <summary>What lies on water around something that swims.</summary>
internal static class FoamPictures
{
    private const int Side = 256;

    /// <summary>Metres of a vehicle's: its clouds are as long as wide there.</summary>
    private static readonly Vector2 Size = new(4.1f, 8);

    /// <summary>Where the water shows through.</summary>
    private static readonly Color Thin = Color.Hex("A5E6F8");

    /// <summary>Churned water, white and thick along the hull, which covers the middle. Farther out it is torn into soft clouds, and some are open.</summary>
    public static Texture Skirt => ContentStore.Shared("picture foam skirt", static () =>
    {
        var chance = new ChanceSource(498);
        var holes = new Vector3[26];
        for (var i = 0; i < holes.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var away = chance.Range(0.62f, 0.9f);
            holes[i] = new Vector3(cos * away * Size.X / 2, sin * away * Size.Y / 2, chance.Range(0.12f, 0.3f));
        }
        return Paint("foam skirt", at =>
        {
            var turn = MathF.Atan2(at.Y, at.X);
            // Nearer to a square than to a circle, and uneven.
            var away = MathF.Cbrt(MathF.Pow(Math.Abs(at.X), 3) + MathF.Pow(Math.Abs(at.Y), 3)) + 0.05f * MathF.Sin(turn * 3 + 1) + 0.04f * MathF.Sin(turn * 7);
            var place = at * Size / 2;
            var cloud = 0.5f + 0.5f * Relief.Rough(place.X * 0.9f, place.Y * 0.9f, 36);
            var thick = Maths.Clamp01((0.96f - away) / 0.5f) * 1.5f - (1 - cloud) * 0.9f;
            foreach (var hole in holes)
                thick -= 0.8f * Maths.Soften(Maths.Clamp01(1.5f - Vector2.Distance(place, new(hole.X, hole.Y)) / hole.Z));
            var white = Maths.Soften(Maths.Clamp01(thick / 0.55f));
            // It is stirred, or it would be snow.
            var stirred = 0.5f + 0.5f * Relief.Rough(place.X * 2.2f + cloud * 2, place.Y * 1.3f, 39);
            return Color.Lerp(Thin, Color.White, white * Maths.Clamp01(stirred * 2.6f - 0.6f)).WithAlpha(0.92f * white * Maths.Clamp01((1 - away) / 0.1f));
        });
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

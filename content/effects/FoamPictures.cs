namespace GameContent;

/// <summary>Textures of foam and waves on the water around something that floats.</summary>
internal static class FoamPictures
{
    /// <summary>Width and height of a texture in pixels.</summary>
    private const int TextureSide = 256;

    /// <summary>
    /// Width and height of a wave's texture in pixels. It has more pixels than the foam, because waves cover more of the screen.
    /// </summary>
    private const int WaveTextureSide = 512;

    /// <summary>Size of the foam around a vehicle, in metres. Its bubbles are round at this size.</summary>
    private static readonly Vector2 Size = new(4.1f, 8);

    /// <summary>Width of the foam's soft edges in metres. It equals one pixel of the texture.</summary>
    private const float Edge = 0.035f;

    /// <summary>Colour of the low parts of the foam, on the side away from the sun.</summary>
    private static readonly Color Shade = Color.Hex("5CC8EE");

    /// <summary>
    /// Foam as in a cartoon: white heaps side by side around a boat's hull, which covers the middle of the texture, and single bubbles
    /// farther out.
    /// </summary>
    public static Texture Skirt => ContentStore.Shared("picture foam skirt", static () =>
    {
        var chance = new ChanceSource(498);
        var heaps = new Vector3[58];
        for (var i = 0; i < heaps.Length; i++)
        {
            var isSingle = i >= 34;
            var (sin, cos) = MathF.SinCos(isSingle ? i * 2.4f : i * MathF.Tau / 34);
            // Distance of this heap from the middle of the foam. The heaps lie along a rounded square, not along a circle.
            var away =
                (isSingle ? chance.Range(0.84f, 0.95f) : chance.Range(0.5f, 0.62f))
                / MathF.Cbrt(MathF.Pow(Math.Abs(sin), 3) + MathF.Pow(Math.Abs(cos), 3));
            heaps[i] = new Vector3(
                cos * Math.Min(away, 0.92f) * Size.X / 2,
                sin * Math.Min(away, 0.92f) * Size.Y / 2,
                isSingle ? chance.Range(0.05f, 0.13f) : chance.Range(0.28f, 0.48f)
            );
        }
        var hollows = new Vector3[24];
        for (var i = 0; i < hollows.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i + chance.Range(-0.3f, 0.3f)) * MathF.Tau / hollows.Length);
            var away = chance.Range(0.54f, 0.68f);
            hollows[i] = new Vector3(cos * away * Size.X / 2, sin * away * Size.Y / 2, chance.Range(0.08f, 0.24f));
        }
        return Paint("foam skirt", TextureSide, at =>
        {
            var place = at * Size / 2;
            var inside = Inside(place);
            var lit = Inside(place + new Vector2(0.1f, 0.13f));
            foreach (var hollow in hollows)
                lit = Math.Min(lit, Vector2.Distance(place, new(hollow.X, hollow.Y)) - hollow.Z);
            return Color.Lerp(Shade, Color.White, Maths.Clamp01(lit / Edge)).WithAlpha(Maths.Clamp01(inside / Edge));
        });

        float Inside(Vector2 place)
        {
            var inside = 0.6f - (place / Size * 2).Length();
            foreach (var heap in heaps)
                inside = Math.Max(inside, heap.Z - Vector2.Distance(place, new(heap.X, heap.Y)));
            return inside;
        }
    });

    /// <summary>
    /// Bubbly water around something that floats, and waves that spread from it. Each wave is a white ring with gaps. The farther out a
    /// ring is, the thinner it is.
    /// </summary>
    public static Texture Waves =>
        ContentStore.Shared(
            "picture waves around foam",
            static () =>
                Paint(
                    "waves around foam",
                    WaveTextureSide,
                    static at =>
                    {
                        const float edge = 0.014f;
                        var turn = MathF.Atan2(at.Y, at.X);
                        var away = at.Length() + 0.014f * MathF.Sin(turn * 5) + 0.008f * MathF.Sin(turn * 11);
                        var crest = 0f;
                        foreach (var (ring, half) in (ReadOnlySpan<(float, float)>)[(0.56f, 0.03f), (0.73f, 0.022f), (0.88f, 0.016f)])
                            crest = Math.Max(
                                crest,
                                Maths.Clamp01((half * Math.Min(0.75f + MathF.Sin(turn * 3 + ring * 23), 1) - Math.Abs(away - ring)) / edge)
                            );
                        var air = Maths.Soften(Maths.Clamp01((0.95f - away) * 2));
                        return Color.Lerp(Color.Hex("2BC3EC"), Color.White, crest).WithAlpha(Math.Max(air * 0.4f, crest * 0.95f));
                    }
                )
        );

    /// <param name="colorAt">Gives the colour of a point, from -1 to 1 in both directions.</param>
    private static Texture Paint(string name, int side, Func<Vector2, Color> colorAt)
    {
        var picture = new Texture(side, side) { Name = name, Wrap = TextureWrap.Clamp };
        for (var i = 0; i < side * side; i++)
            picture.SetPixel(i % side, i / side, colorAt((new Vector2(i % side, i / side) + new Vector2(0.5f)) / side * 2 - Vector2.One));
        picture.Apply();
        return picture;
    }
}

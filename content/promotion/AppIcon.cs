namespace GameContent;

/// <summary>The pictures by which games are known in a store: a thing before a burst of light, on a rounded plate.</summary>
internal static class AppIcon
{
    public const int Size = 160;

    private const int Corner = 36;
    private const int Rim = 6;
    private const int Rays = 9;

    /// <param name="fill">Part of the plate that the thing takes.</param>
    public static Sprite Of(string name, Color color, Sprite thing, float fill = 0.84f) => ContentStore.Shared("app icon " + name, () =>
    {
        var picture = new Texture(Size, Size) { Name = "app icon " + name };
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
                picture.SetPixel(x, y, At(new Vector2(x + 0.5f, y + 0.5f), color, thing.Texture, fill));
        picture.Apply();
        return new Sprite(picture);
    });

    private static Color At(Vector2 point, Color color, Texture thing, float fill)
    {
        // How far inside the rounded edge.
        var half = new Vector2(Size / 2f);
        var aside = Vector2.Max(Vector2.Abs(point - half) - half + new Vector2(Corner), Vector2.Zero);
        var depth = Corner - aside.Length();
        var ground = depth < Rim ? Palette.White : Burst((point - half) / Size, color);
        var at = (point - half) / (fill * Size) + new Vector2(0.5f);
        if (depth > Rim && at is { X: > 0 and < 1, Y: > 0 and < 1 })
        {
            // The portrait's own outline parts it from the plate.
            var over = thing.SampleBilinear(at.X, at.Y);
            ground = Color.Lerp(ground, over.WithAlpha(1), over.A);
        }
        return ground.WithAlpha(Maths.Clamp01(depth));
    }

    private static Color Burst(Vector2 at, Color color)
    {
        var turn = MathF.Atan2(at.Y, at.X) / MathF.Tau * Rays;
        var ray = Maths.Clamp01((Math.Abs(turn - MathF.Floor(turn) - 0.5f) - 0.25f) * 40 * at.Length() + 0.5f);
        return Color.Lerp(color, Palette.White, 0.34f * ray * (1 - at.Length()) + 0.3f * Maths.Clamp01(0.5f - at.Length()));
    }
}

using System.Runtime.CompilerServices;

namespace GameContent;

/// <summary>Icons for games in app stores: an object in front of a burst of light, on a square with rounded corners.</summary>
internal static class AppIcon
{
    public const int Size = 160;

    private const int Corner = 36;
    private const int Rim = 6;
    private const int Rays = 9;

    /// <param name="fill">Width of the object, as a fraction of the icon's width.</param>
    public static Sprite Of(string name, Color color, Sprite thing, float fill = 0.84f) => ContentStore.Shared(
        "app icon " + name,
        () => new Sprite(new Texture(Size, Size, () => Paint(color, thing.Texture, fill)) { Name = "app icon " + name }));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static Color[] Paint(Color color, Texture thing, float fill)
    {
        var picture = new Color[Size * Size];
        for (var i = 0; i < picture.Length; i++)
            picture[i] = At(new Vector2(i % Size + 0.5f, i / Size + 0.5f), color, thing, fill);
        return picture;
    }

    private static Color At(Vector2 point, Color color, Texture thing, float fill)
    {
        // Distance of the pixel from the rounded edge of the icon. It is positive inside the icon.
        var half = new Vector2(Size / 2f);
        var fromCorner = Vector2.Max(Vector2.Abs(point - half) - half + new Vector2(Corner), Vector2.Zero);
        var depth = Corner - fromCorner.Length();
        var ground = depth < Rim ? Palette.White : Burst((point - half) / Size, color);
        var at = (point - half) / (fill * Size) + new Vector2(0.5f);
        if (depth > Rim && at is { X: > 0 and < 1, Y: > 0 and < 1 })
        {
            // Draw the object on the background. It needs no extra rim, because its picture already has an outline.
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

namespace GameContent;

/// <summary>Large pictures on the way below a flight: a place is known by them, and they show how fast one passes.</summary>
internal static class GroundPictures
{
    /// <summary>Of the lowest; what belongs to one picture lies above that.</summary>
    private const int Layer = 3;

    private const float Aside = 4.3f;

    private const int Each = 6;

    /// <summary>Left and right in turns, behind the number that tells how far out a piece begins.</summary>
    /// <param name="aside">Metres from the middle of the way to that of a picture.</param>
    public static void Lay(GroundPen pen, Action<GroundPen, Vector2, int> draw, float aside = Aside)
    {
        const float from = 12, step = (GroundCover.Length - from) / Each;
        for (var i = 0; i < Each; i++)
            draw(pen, new Vector2((i % 2 * 2 - 1) * aside, from + (i + 0.5f) * step), i);
    }

    public static void Flower(GroundPen pen, Vector2 at, float radius, Color petals, Color heart)
    {
        const int count = 8;
        for (var i = 0; i < count; i++)
        {
            var turn = (i + 0.5f) / count;
            pen.Shape(
                petals,
                [
                    On(at, radius * 0.2f, turn),
                    On(at, radius * 0.72f, turn - 0.05f),
                    On(at, radius * 0.96f, turn - 0.027f),
                    On(at, radius * 0.96f, turn + 0.027f),
                    On(at, radius * 0.72f, turn + 0.05f),
                ],
                Layer
            );
        }
        Disc(pen, heart, at, radius * 0.3f, Layer + 1);
    }

    /// <summary>Fields of two colours that meet in the middle, within a rim, as on the top of a tent.</summary>
    public static void Wheel(GroundPen pen, Vector2 at, float radius, Color one, Color other, Color rim)
    {
        const int fields = 12;
        Disc(pen, rim, at, radius, Layer);
        for (var i = 0; i < fields; i++)
            pen.Shape(
                i % 2 == 0 ? one : other,
                [at, On(at, radius * 0.86f, (float)i / fields), On(at, radius * 0.86f, (i + 1f) / fields)],
                Layer + 1
            );
        Disc(pen, rim, at, radius * 0.2f, Layer + 2);
    }

    /// <summary>With rays around it.</summary>
    public static void Sun(GroundPen pen, Vector2 at, float radius, Color light, Color deep)
    {
        const int rays = 12;
        for (var i = 0; i < rays; i++)
            pen.Shape(
                i % 2 == 0 ? light : deep,
                [
                    On(at, radius * 0.5f, (i - 0.55f) / rays),
                    On(at, radius * (i % 2 == 0 ? 1 : 0.84f), (float)i / rays),
                    On(at, radius * 0.5f, (i + 0.55f) / rays),
                ],
                Layer
            );
        Disc(pen, deep, at, radius * 0.56f, Layer + 1);
        Disc(pen, light, at, radius * 0.46f, Layer + 2);
    }

    /// <summary>Rings around a point, on ice.</summary>
    public static void House(GroundPen pen, Vector2 at, float radius, Color rim, Color gap)
    {
        for (var i = 0; i < 4; i++)
            Disc(pen, i % 2 == 0 ? rim : gap, at, radius * (1 - i * 0.26f), Layer + i);
    }

    public static void Snowflake(GroundPen pen, Vector2 at, float radius, Color color)
    {
        const int arms = 6;
        for (var i = 0; i < arms; i++)
        {
            var turn = i * 360f / arms;
            if (i < arms / 2)
                pen.Bar(color, at, new Vector2(radius * 0.16f, radius * 2), turn, Layer + i * 0.2f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Bar(
                    color,
                    On(at, radius * 0.74f, (float)i / arms + side * 0.035f),
                    new Vector2(radius * 0.13f, radius * 0.5f),
                    turn + side * 48,
                    Layer + 1
                );
        }
    }

    /// <summary>Round, with water in it that is deeper in the middle.</summary>
    public static void Basin(GroundPen pen, Vector2 at, float radius, Color rim)
    {
        Disc(pen, rim, at, radius, Layer);
        Disc(pen, Color.Hex("7FE3F4"), at, radius * 0.84f, Layer + 1);
        Disc(pen, Color.Hex("2FB2EA"), at, radius * 0.6f, Layer + 2);
    }

    private static void Disc(GroundPen pen, Color color, Vector2 at, float radius, float layer)
    {
        Span<Vector2> rim = stackalloc Vector2[16];
        for (var i = 0; i < rim.Length; i++)
            rim[i] = On(at, radius, (float)i / rim.Length);
        pen.Shape(color, rim, layer);
    }

    /// <param name="turn">1: all around.</param>
    private static Vector2 On(Vector2 middle, float radius, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return middle + new Vector2(sin, cos) * radius;
    }
}

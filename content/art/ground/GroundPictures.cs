namespace GameContent;

/// <summary>
/// Large pictures on the ground below a flight. Players recognise a place by them, and see how fast they fly.
/// </summary>
internal static class GroundPictures
{
    /// <summary>The lowest layer of a picture. The other parts of the picture lie above it.</summary>
    private const int LowestLayer = 3;

    private const float SideDistance = 4.3f;

    private const int PicturesPerPiece = 6;

    /// <summary>
    /// Draws pictures on one piece of the ground, on the left and right in turn. The piece begins with a number that shows the distance.
    /// The pictures follow after this number.
    /// </summary>
    /// <param name="sideDistance">
    /// Distance from the middle of the course to the middle of a picture, in metres.
    /// </param>
    public static void Lay(GroundPen pen, Action<GroundPen, Vector2, int> draw, float sideDistance = SideDistance)
    {
        const float from = 12;
        const float step = (GroundCover.Length - from) / PicturesPerPiece;
        for (var i = 0; i < PicturesPerPiece; i++)
            draw(pen, new Vector2((i % 2 * 2 - 1) * sideDistance, from + (i + 0.5f) * step), i);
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
                LowestLayer
            );
        }
        Disc(pen, heart, at, radius * 0.3f, LowestLayer + 1);
    }

    /// <summary>A disc of sectors in two alternating colours, within a rim, like the top of a tent.</summary>
    public static void Wheel(GroundPen pen, Vector2 at, float radius, Color one, Color other, Color rim)
    {
        const int fields = 12;
        Disc(pen, rim, at, radius, LowestLayer);
        for (var i = 0; i < fields; i++)
            pen.Shape(
                i % 2 == 0 ? one : other,
                [at, On(at, radius * 0.86f, (float)i / fields), On(at, radius * 0.86f, (i + 1f) / fields)],
                LowestLayer + 1
            );
        Disc(pen, rim, at, radius * 0.2f, LowestLayer + 2);
    }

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
                LowestLayer
            );
        Disc(pen, deep, at, radius * 0.56f, LowestLayer + 1);
        Disc(pen, light, at, radius * 0.46f, LowestLayer + 2);
    }

    /// <summary>Rings around a point, like the target on a curling sheet.</summary>
    public static void House(GroundPen pen, Vector2 at, float radius, Color rim, Color gap)
    {
        for (var i = 0; i < 4; i++)
            Disc(pen, i % 2 == 0 ? rim : gap, at, radius * (1 - i * 0.26f), LowestLayer + i);
    }

    public static void Snowflake(GroundPen pen, Vector2 at, float radius, Color color)
    {
        const int arms = 6;
        for (var i = 0; i < arms; i++)
        {
            var turn = i * 360f / arms;
            if (i < arms / 2)
                pen.Bar(color, at, new Vector2(radius * 0.16f, radius * 2), turn, LowestLayer + i * 0.2f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pen.Bar(
                    color,
                    On(at, radius * 0.74f, (float)i / arms + side * 0.035f),
                    new Vector2(radius * 0.13f, radius * 0.5f),
                    turn + side * 48,
                    LowestLayer + 1
                );
        }
    }

    /// <summary>A round pool that is deeper in the middle.</summary>
    public static void Basin(GroundPen pen, Vector2 at, float radius, Color rim)
    {
        Disc(pen, rim, at, radius, LowestLayer);
        Disc(pen, Color.Hex("7FE3F4"), at, radius * 0.84f, LowestLayer + 1);
        Disc(pen, Color.Hex("2FB2EA"), at, radius * 0.6f, LowestLayer + 2);
    }

    private static void Disc(GroundPen pen, Color color, Vector2 at, float radius, float layer)
    {
        Span<Vector2> rim = stackalloc Vector2[16];
        for (var i = 0; i < rim.Length; i++)
            rim[i] = On(at, radius, (float)i / rim.Length);
        pen.Shape(color, rim, layer);
    }

    /// <param name="turn">Angle in full turns.</param>
    private static Vector2 On(Vector2 middle, float radius, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return middle + new Vector2(sin, cos) * radius;
    }
}

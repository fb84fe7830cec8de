/*
 * Draws eight crayon pictures with a GroundPen, chosen by number through Draw. Each picture is
 * laid out around its own middle in units of half its size, with y pointing up, so (0, 1) is the
 * top edge. The helpers Line and Fill, and the direct calls to Patch, turn these units into ground
 * positions by multiplying with size and adding the place. Lines and Arc break their paths into
 * calls to Line. Angles start at the top and grow clockwise.
 */
namespace GameContent;

/// <summary>A child's crayon drawings on the ground, as large as houses, so that players recognize them in flight.</summary>
internal static class Doodles
{
    private static readonly Color Red = Color.Hex("F0443C");
    private static readonly Color Orange = Color.Hex("FF8A1E");
    private static readonly Color Yellow = Color.Hex("FFC81F");
    private static readonly Color Green = Color.Hex("35B84A");
    private static readonly Color Blue = Color.Hex("2F86EA");
    private static readonly Color Violet = Color.Hex("9459E0");
    private static readonly Color Pink = Color.Hex("FF6FAE");

    /// <summary>
    /// The position in this list is the kind that Draw takes, so reordering it changes which
    /// picture a number gives.
    /// </summary>
    private static readonly Action<GroundPen, Vector2, float>[] All = [Sun, House, Flower, Rainbow, Heart, Star, Fish, Tree];

    /// <summary>
    /// Has to equal the length of All. If it were larger, Draw could index past the end, and if it
    /// were smaller, the last pictures would not be reached.
    /// </summary>
    public const int Kinds = 8;

    /// <param name="size">Half the drawing's size, in metres.</param>
    public static void Draw(GroundPen pen, int kind, Vector2 at, float size) => All[kind % Kinds](pen, at, size);

    private static void Sun(GroundPen pen, Vector2 at, float size)
    {
        // Ten rays, 36 degrees apart, start at 0.68. That leaves a small gap to the orange rim,
        // whose outer edge is at about 0.6.
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            Line(pen, i % 2 == 0 ? Orange : Yellow, at, size, new(sin * 0.68f, cos * 0.68f), new(sin, cos));
        }
        pen.Patch(Yellow, at, size * 0.55f, 3);
        Arc(pen, Orange, at, size, default, 0.56f, 0, 360);
        foreach (var side in (ReadOnlySpan<float>)[-0.2f, 0.2f])
            pen.Patch(Red, at + new Vector2(side, 0.12f) * size, size * 0.07f, 5);
        // 180 degrees points straight down, so the arc from 110 to 250 is the lower part of a
        // circle and reads as a smile.
        Arc(pen, Red, at, size, new(0, 0.02f), 0.28f, 110, 250);
    }

    private static void House(GroundPen pen, Vector2 at, float size)
    {
        Fill(
            pen,
            Color.Lerp(Yellow, Color.White, 0.35f),
            at,
            size,
            new(-0.7f, -0.9f),
            new(-0.7f, 0.15f),
            new(0.7f, 0.15f),
            new(0.7f, -0.9f)
        );
        Fill(pen, Red, at, size, new(-0.95f, 0.15f), new(0, 1), new(0.95f, 0.15f));
        Fill(pen, Blue, at, size, new(-0.16f, -0.9f), new(-0.16f, -0.3f), new(0.2f, -0.3f), new(0.2f, -0.9f));
        foreach (var side in (ReadOnlySpan<float>)[-0.46f, 0.46f])
            pen.Patch(Blue, at + new Vector2(side, -0.2f) * size, size * 0.15f, 4);
        // The outline leaves out the top of the wall, where the roof's lower edge already lies.
        Lines(pen, Orange, at, size, new(-0.7f, 0.15f), new(-0.7f, -0.9f), new(0.7f, -0.9f), new(0.7f, 0.15f));
    }

    private static void Flower(GroundPen pen, Vector2 at, float size)
    {
        Lines(pen, Green, at, size, new(0.1f, -1), new(0, -0.5f), new(0, 0.2f));
        Lines(pen, Green, at, size, new(0.04f, -0.7f), new(0.4f, -0.4f));
        // Neighbouring petals overlap, as their middles are 0.36 apart and their radius is 0.25.
        // They therefore alternate in colour and in the pen's last argument, and an even number of
        // petals keeps this going all the way round.
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            pen.Patch(i % 2 == 0 ? Pink : Violet, at + new Vector2(sin * 0.36f, 0.42f + cos * 0.36f) * size, size * 0.25f, 3 + i % 2);
        }
        pen.Patch(Yellow, at + new Vector2(0, 0.42f) * size, size * 0.22f, 5);
    }

    private static void Rainbow(GroundPen pen, Vector2 at, float size)
    {
        Color[] bands = [Red, Orange, Yellow, Green, Blue];
        // Radii fall by 0.13 from 1.1 to 0.58, while each band is 0.14 wide, so neighbours overlap
        // slightly and no ground shows between them. The outermost band reaches 1.17 to each side,
        // a bit beyond the nominal size.
        for (var i = 0; i < bands.Length; i++)
            Arc(pen, bands[i], at, size, new(0, -0.5f), 1.1f - i * 0.13f, -90, 90, 0.14f);
    }

    private static void Heart(GroundPen pen, Vector2 at, float size)
    {
        // The heart is filled in two halves that meet at x = 0. The notch at the top makes the
        // whole outline concave, but each half is convex.
        Fill(pen, Pink, at, size, new(-0.86f, 0.3f), new(-0.7f, 0.68f), new(-0.36f, 0.76f), new(0, 0.46f), new(0, -0.9f));
        Fill(pen, Pink, at, size, new(0, -0.9f), new(0, 0.46f), new(0.36f, 0.76f), new(0.7f, 0.68f), new(0.86f, 0.3f));
        Lines(
            pen,
            Red,
            at,
            size,
            new(0, -0.9f),
            new(-0.86f, 0.3f),
            new(-0.7f, 0.68f),
            new(-0.36f, 0.76f),
            new(0, 0.46f),
            new(0.36f, 0.76f),
            new(0.7f, 0.68f),
            new(0.86f, 0.3f),
            new(0, -0.9f)
        );
    }

    private static void Star(GroundPen pen, Vector2 at, float size)
    {
        // Ten corners alternate between radius 1 and 0.45, 36 degrees apart. The eleventh repeats
        // the first, so that Lines closes the outline.
        Span<Vector2> points = stackalloc Vector2[11];
        for (var i = 0; i <= 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            points[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 1 : 0.45f);
        }
        // Fills one kite per tip, from the middle over the inner corner before it, the tip and the
        // inner corner after it. For the first tip, (0 + 9) % 10 wraps to corner 9.
        for (var i = 0; i < 10; i += 2)
            Fill(pen, Yellow, at, size, default, points[(i + 9) % 10], points[i], points[i + 1]);
        Lines(pen, Orange, at, size, points);
    }

    private static void Fish(GroundPen pen, Vector2 at, float size)
    {
        Fill(
            pen,
            Color.Hex("5FD3E8"),
            at,
            size,
            new(-0.5f, 0),
            new(-0.2f, 0.42f),
            new(0.4f, 0.46f),
            new(0.9f, 0),
            new(0.4f, -0.46f),
            new(-0.2f, -0.42f)
        );
        // The tail's point at -0.46 lies a little inside the body, which starts at -0.5, so the
        // two join without a gap.
        Fill(pen, Orange, at, size, new(-1, 0.5f), new(-0.46f, 0), new(-1, -0.5f));
        Lines(
            pen,
            Blue,
            at,
            size,
            new(-0.5f, 0),
            new(-0.2f, 0.42f),
            new(0.4f, 0.46f),
            new(0.9f, 0),
            new(0.4f, -0.46f),
            new(-0.2f, -0.42f),
            new(-0.5f, 0)
        );
        pen.Patch(Red, at + new Vector2(0.52f, 0.12f) * size, size * 0.09f, 5);
    }

    private static void Tree(GroundPen pen, Vector2 at, float size)
    {
        // The trunk ends at height 0, within the area of the two lower crowns, so its top edge
        // does not stand free.
        Fill(pen, Color.Hex("B8743C"), at, size, new(-0.15f, -1), new(-0.12f, 0), new(0.12f, 0), new(0.15f, -1));
        pen.Patch(Green, at + new Vector2(-0.35f, 0.16f) * size, size * 0.42f, 3);
        pen.Patch(Green, at + new Vector2(0.36f, 0.16f) * size, size * 0.42f, 3);
        pen.Patch(Color.Hex("5ACB5E"), at + new Vector2(0, 0.5f) * size, size * 0.48f, 4);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.4f, 0.1f), (0.1f, 0.62f), (0.44f, 0.2f), (-0.1f, 0.3f)])
            pen.Patch(Red, at + new Vector2(x, y) * size, size * 0.09f, 6);
    }

    /// <summary>
    /// Joins each point to the next and does not close the path. A closed outline has to repeat its
    /// first point at the end, and fewer than two points draw nothing.
    /// </summary>
    private static void Lines(GroundPen pen, Color color, Vector2 at, float size, params ReadOnlySpan<Vector2> points)
    {
        for (var i = 1; i < points.Length; i++)
            Line(pen, color, at, size, points[i - 1], points[i]);
    }

    private static void Arc(
        GroundPen pen,
        Color color,
        Vector2 at,
        float size,
        Vector2 middle,
        float radius,
        float from,
        float to,
        float width = 0.09f
    )
    {
        // The number of pieces is fixed, so a full circle has bends of 45 degrees and a half
        // circle bends of 22.5. Wide angles look more angular.
        const int pieces = 8;
        for (var i = 0; i < pieces; i++)
            Line(pen, color, at, size, On(i), On(i + 1), width);

        Vector2 On(int step)
        {
            // The cast matters, because whole-number division would give 0 for every step but the
            // last. For the outer rainbow band, step 4 of 8 is 0 degrees, which is the point (0,
            // 0.6) at the top.
            var (sin, cos) = MathF.SinCos(Maths.Lerp(from, to, step / (float)pieces) * Maths.ToRadians);
            return middle + new Vector2(sin, cos) * radius;
        }
    }

    /// <summary>Draws a line. It is a little longer than needed, so that bends have no gaps.</summary>
    private static void Line(GroundPen pen, Color color, Vector2 at, float size, Vector2 from, Vector2 to, float width = 0.09f)
    {
        // The bar is centred between both ends and extended by 0.35 of its width at each. With
        // size 10 and the usual width it is 0.9 wide and 0.63 longer than the stroke. Passing X
        // before Y to Atan2 measures the angle from the y axis, so a stroke to the right gives 90
        // degrees.
        var stroke = (to - from) * size;
        pen.Bar(
            color,
            at + (from + to) / 2 * size,
            new Vector2(width * size, stroke.Length() + width * size * 0.7f),
            MathF.Atan2(stroke.X, stroke.Y) * Maths.ToDegrees,
            4.5f
        );
    }

    /// <summary>Fills a shape whose corners are given clockwise.</summary>
    private static void Fill(GroundPen pen, Color color, Vector2 at, float size, params ReadOnlySpan<Vector2> corners)
    {
        // The placed corners live on the stack, which suits the short lists used here. Their order
        // is kept, so the clockwise rule carries over to the pen.
        Span<Vector2> placed = stackalloc Vector2[corners.Length];
        for (var i = 0; i < corners.Length; i++)
            placed[i] = at + corners[i] * size;
        pen.Shape(color, placed, 3);
    }
}

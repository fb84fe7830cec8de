/*
 * Paints small flag sprites from a pattern and a few colours instead of loading pictures. Of looks
 * up a country in All, asks At for the colour of each pixel's centre and shares the finished
 * sprite by country. At works in fractions of the flag, with y running down, and passes stars and
 * crosses to the helpers below it. A new country needs an entry with as many colours as its
 * pattern reads.
 */
namespace GameContent;

/// <summary>Flags of countries, simple enough to be told apart when they are small.</summary>
internal static class Flags
{
    /// <summary>
    /// The flag is 1.5 times as wide as high. The patterns multiply sideways distances by 1.5 to
    /// measure them in flag heights, so discs stay round; a new size must keep this ratio.
    /// </summary>
    private const int Width = 96;
    private const int Height = 64;

    private enum Pattern
    {
        /// <summary>
        /// One colour per stripe of equal height, from the top. Repeating a colour widens its
        /// stripe: red, yellow, yellow, red gives 1:2:1.
        /// </summary>
        Rows,
        /// <summary>
        /// Like Rows, but from left to right.
        /// </summary>
        Columns,
        /// <summary>
        /// Field, border and cross. A cross without a border repeats its colour.
        /// </summary>
        Cross,
        /// <summary>
        /// Field and disc. An optional third colour fills the disc's lower half.
        /// </summary>
        Disc,
        Star,
        CornerStar,
        /// <summary>
        /// Two colours for nine alternating stripes, then the upper left field, then an optional
        /// disc on that field.
        /// </summary>
        Canton,
        /// <summary>
        /// Field, border and crosses. This is the default case of At, so a pattern without a case
        /// of its own would be drawn like this.
        /// </summary>
        Union,
    }

    private static readonly Color White = Color.Hex("FAFAFA");
    private static readonly Color Red = Color.Hex("E0283A");
    private static readonly Color Blue = Color.Hex("2350B5");
    private static readonly Color Yellow = Color.Hex("FFD21F");
    private static readonly Color Green = Color.Hex("1E9E52");

    private static readonly Dictionary<string, (Pattern Pattern, Color[] Colors)> All = new()
    {
        ["Default"] = (Pattern.Disc, [Color.Hex("3FA9E5"), White]),
        ["United States"] = (Pattern.Canton, [Red, White, Blue]),
        ["United Kingdom"] = (Pattern.Union, [Blue, White, Red]),
        ["China"] = (Pattern.CornerStar, [Red, Yellow]),
        ["Denmark"] = (Pattern.Cross, [Red, White, White]),
        ["Netherlands"] = (Pattern.Rows, [Red, White, Blue]),
        ["Finland"] = (Pattern.Cross, [White, Blue, Blue]),
        ["France"] = (Pattern.Columns, [Blue, White, Red]),
        ["Germany"] = (Pattern.Rows, [Color.Hex("22222A"), Red, Yellow]),
        ["India"] = (Pattern.Rows, [Color.Hex("FF9A33"), White, Green]),
        ["Indonesia"] = (Pattern.Rows, [Red, White]),
        ["Italy"] = (Pattern.Columns, [Green, White, Red]),
        ["Japan"] = (Pattern.Disc, [White, Red]),
        ["Korea"] = (Pattern.Disc, [White, Red, Blue]),
        ["Malaysia"] = (Pattern.Canton, [Red, White, Blue, Yellow]),
        ["Norway"] = (Pattern.Cross, [Red, White, Blue]),
        ["Poland"] = (Pattern.Rows, [White, Red]),
        ["Portugal"] = (Pattern.Columns, [Green, Red, Red]),
        ["Russia"] = (Pattern.Rows, [White, Blue, Red]),
        ["Spain"] = (Pattern.Rows, [Red, Yellow, Yellow, Red]),
        ["Sweden"] = (Pattern.Cross, [Blue, Yellow, Yellow]),
        ["Turkey"] = (Pattern.Disc, [Red, White]),
        ["Ukraine"] = (Pattern.Rows, [Blue, Yellow]),
        ["Vietnam"] = (Pattern.Star, [Red, Yellow]),
    };

    public static Sprite Of(string country) => ContentStore.Shared("flag " + country, () =>
    {
        // A country without an entry throws here, so callers must use the exact names in All.
        var (pattern, colors) = All[country];
        var picture = new Texture(Width, Height) { Name = "flag " + country };
        // Texture row 0 is the bottom of the flag, hence the flipped y. Sampling at pixel centres
        // keeps x and y below 1, so the stripe index never runs past the last colour.
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                picture.SetPixel(x, y, At(pattern, colors, (x + 0.5f) / Width, 1 - (y + 0.5f) / Height));
        picture.Apply();
        return new Sprite(picture);
    });

    // Returns the colour of a flag at a point. X and Y run from 0 to 1, starting in the upper left corner.
    private static Color At(Pattern pattern, Color[] colors, float x, float y) => pattern switch
    {
        Pattern.Rows => colors[(int)(y * colors.Length)],
        Pattern.Columns => colors[(int)(x * colors.Length)],
        Pattern.Cross => Cross(colors, Math.Min(Math.Abs(x - 0.38f) * 1.5f, Math.Abs(y - 0.5f))),
        Pattern.Disc => (new Vector2((x - 0.5f) * 1.5f, y - 0.5f).Length() < 0.29f)
            ? colors[colors.Length > 2 && y > 0.5f ? 2 : 1]
            : colors[0],
        Pattern.Star => colors[IsInStar(new Vector2((x - 0.5f) * 1.5f, y - 0.53f) / 0.4f) ? 1 : 0],
        Pattern.CornerStar => colors[IsInStar(new Vector2((x - 0.25f) * 1.5f, y - 0.34f) / 0.26f) ? 1 : 0],
        Pattern.Canton when x < 0.45f && y < 0.55f => colors.Length > 3 && new Vector2((x - 0.22f) * 1.5f, y - 0.27f).Length() < 0.16f
            ? colors[3]
            : colors[2],
        Pattern.Canton => colors[(int)(y * 9) % 2],
        _ => Union(colors, x - 0.5f, y - 0.5f),
    };

    /// <summary>Whether a point is inside a star with five points. The star's top point is at distance 1 from its middle.</summary>
    private static bool IsInStar(Vector2 at)
    {
        // Half the angle of a star's tip, 18 degrees. Four times this is 72 degrees, the angle
        // from one tip to the next.
        const float halfPoint = MathF.PI / 10;
        var fifths = MathF.Atan2(at.X, -at.Y) / (4 * halfPoint);
        // Angle to the nearest tip, from 0 to 36 degrees, which folds the star into a single half
        // point.
        var angle = Math.Abs(fifths - MathF.Round(fifths)) * 4 * halfPoint;
        // The law of sines gives the edge's distance in that direction: 1 at a tip, and sin 18° /
        // sin 54°, about 0.38, in a notch.
        return at.Length() < MathF.Sin(halfPoint) / MathF.Sin(halfPoint + angle);
    }

    private static Color Cross(Color[] colors, float distance) => distance < 0.07f ? colors[2] : distance < 0.13f ? colors[1] : colors[0];

    private static Color Union(Color[] colors, float x, float y)
    {
        var straight = Math.Min(Math.Abs(x) * 1.5f, Math.Abs(y));
        var slanting = Math.Abs(Math.Abs(x) - Math.Abs(y));
        // The slanting cross stops at the border of the straight one. At (0.12, 0.12), straight is
        // 0.12, so the border wins although the point is on the diagonal; at (0.3, 0.3), the
        // slanting cross shows.
        return straight < 0.09f || slanting < 0.03f && straight > 0.15f ? colors[2]
            : straight < 0.15f || slanting < 0.09f ? colors[1]
            : colors[0];
    }
}

/*
 * Draws a heath with a cart road down its middle as one ground cover. CartRoad holds the drawing
 * code: AddFields first lays crops and grass on layer -1, then flower pictures, road segments,
 * ruts and scattered plants and stones follow. Crop columns, grass beds and road fit together
 * across the course, so moving one edge means checking its neighbour. A far pen gets crops in one
 * shade and no mushrooms.
 */
namespace GameContent;

/// <summary>The land in front of a castle: a cart road through flowers, mushrooms and ripe grass.</summary>
internal static class Heath
{
    private const float HalfWidth = 29;

    /// <summary>Distance from the middle at which the fields begin, in metres.</summary>
    private const float RoadEdge = 5;

    private static readonly Color Road = Color.Hex("EFCF8E");
    private static readonly Color Rut = Color.Hex("D2A76A");
    private static readonly Color Ripe = Color.Hex("E3C04C");
    private static readonly Color Young = Color.Hex("93CC48");
    private static readonly Color Lavender = Color.Hex("BFA2EC");
    private static readonly Color Violet = Color.Hex("A86BE0");

    /// <summary>
    /// Static fields are initialised in the order of the text, so the colours above are set before
    /// this cover is built.
    /// </summary>
    public static readonly GroundCover CartRoad = new("cart road", static pen =>
    {
        AddFields(pen);
        // 10.8 is the middle of the lavender column, which runs from 5 to 16.6, so a flower of
        // radius 4 stays within the crop.
        GroundPictures.Lay(pen, static (pen, at, _) => GroundPictures.Flower(pen, at, 4, Palette.Yellow, Palette.ConeOrange), 10.8f);
        const int steps = 10;
        const float length = GroundCover.Length / steps;
        // Edges that shift by 0.2 make the road uneven. The left ones repeat 3.4, 3.6, 3.8 and the
        // right ones 3.6, 3.8, 3.4, which gives widths of 7, 7.4 and 7.2. The narrowest still
        // covers the start of the grass bed at 3.2.
        for (var i = 0; i < steps; i++)
            pen.Field(
                i % 2 == 0 ? Road : Color.Lerp(Road, Rut, 0.18f),
                -3.4f - i % 3 * 0.2f,
                i * length,
                3.4f + (i + 1) % 3 * 0.2f,
                (i + 1) * length
            );
        pen.Tracks(Rut, -1.2f, 0.5f, 0.4f, 1);
        pen.Tracks(Rut, 1.3f, 0.45f, -0.3f, 2);
        pen.ScatterBeside(70, 3, 4.4f, at => pen.Stone(at, pen.Chance(0.18f, 0.42f), pen.OneOf(Palette.Rock, Palette.RockDark)));
        pen.ScatterBeside(3, 0.5f, 3, at => pen.Puddle(at, pen.Chance(0.5f, 1), Rut));
        pen.ScatterBeside(8, 5, 30, at => pen.Flowers(at, 22, pen.Chance(1.2f, 2.4f), Violet, Palette.White, Palette.Grass));
        pen.ScatterBeside(8, 5, 30, at => Lawn.AddFlowers(pen, at));
        pen.ScatterBeside(90, 4.5f, 30, at => pen.Tuft(at, pen.Chance(0.4f, 0.9f), Lawn.Blades));
        pen.ScatterBeside(70, 6, 30, at => pen.Tuft(at, pen.Chance(0.6f, 1.1f), Ripe));
        pen.ScatterBeside(22, 5, 28, at => AddMushroom(pen, at));
    })
    {
        ClosedHalf = HalfWidth,
        Close = static pen =>
        {
            Details.Grit(pen, 0, 3.4f, Road * 1.1f, Rut);
            Details.Grass(pen, 3.6f);
        },
    };

    /// <summary>
    /// Long fields, each with one crop, in strips across the course. From high up, anything smaller would give no
    /// sense of speed.
    /// </summary>
    private static void AddFields(GroundPen pen)
    {
        const int fields = 5;
        const float length = GroundCover.Length / fields;
        const float ripe = 0.925f * length;
        // Grass between the fields. Grass and fields don't overlap, so that no ground is drawn twice.
        pen.Beds(Palette.Grass, 3.2f, RoadEdge, -1);
        // Fills the gap between the two crop columns of a side, so its limits must match the 16.6
        // and 17.4 in the list below.
        pen.Beds(Palette.Grass, 16.6f, 17.4f, -1);
        var strips = pen.IsFar ? 1 : 4;
        for (var i = 0; i < fields; i++)
            foreach (
                var (left, right, crop) in (ReadOnlySpan<(float, float, Color)>)
                    [(-HalfWidth, -17.4f, Young), (-16.6f, -RoadEdge, Lavender), (RoadEdge, 16.6f, Lavender), (17.4f, HalfWidth, Young)]
            )
            {
                var near = i * length;
                // The strips divide the ripe part in two alternating shades. Near, each takes
                // 0.925 / 4, about 0.23 of the field's length; far, a single strip takes it all in
                // the plain crop colour.
                for (var strip = 0; strip < strips; strip++)
                    pen.Field(
                        strip % 2 == 0 ? crop : crop * 0.94f,
                        left,
                        near + strip * ripe / strips,
                        right,
                        near + (strip + 1) * ripe / strips,
                        -1
                    );
                // Grass closes the last 7.5 percent, from the end of the strips to the start of
                // the next field.
                pen.Field(Palette.Grass, left, near + ripe, right, near + length, -1);
            }
    }

    private static void AddMushroom(GroundPen pen, Vector2 at)
    {
        if (pen.IsFar)
            return;
        var size = pen.Chance(0.25f, 0.5f);
        pen.Mesh.Paint(Palette.White).Cylinder(new Vector3(at.X, 0, at.Y), size * 0.3f, size, 4, closed: false);
        // The cap starts at 0.85 of the size, below the top of the stem, so no gap shows between
        // them.
        pen.Mesh.Paint(pen.OneOf(Palette.RailRed, Palette.ConeOrange))
            .Cylinder(new Vector3(at.X, size * 0.85f, at.Y), size, size * 0.6f, 7, size * 0.25f);
    }
}

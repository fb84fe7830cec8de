/*
 * Builds a kiln as a landmark made of separate pieces on a fixed foot. Tower hands AddPieces to
 * the Landmark, and AddPieces goes through Profile row by row, placing wall sides for the wide
 * rows and whole rings for the slim ones, then a circle of arch stones in front. Side and Ring
 * read the same Profile rows as AddPieces, so meshes and positions fit only while they agree. The
 * kiln's axis is at z = 6, a number that the foot, the walls and the rings share.
 */
namespace GameContent;

/// <summary>A tall brick kiln. Its walled-up door is where vehicles break in.</summary>
internal static class BottleKiln
{
    /// <summary>
    /// Radius of the door inside its stone arch, in metres. Door and arch together are as large as the area that counts as a hit, so that
    /// near misses look like misses.
    /// </summary>
    public const float DoorRadius = 5.8f;

    /// <summary>
    /// The wall loop in AddPieces runs from -3 to 2 and relies on this being 12: six sides of 30
    /// degrees make the front half.
    /// </summary>
    private const int Sides = 12;
    private const int Arch = 12;

    private static readonly Color Burnt = Color.Hex("E8BE84");
    private static readonly Color BurntLight = Color.Hex("F6DCAA");
    private static readonly Color Soot = Color.Hex("B07A4C");

    // The kiln's outline from the bottom up: half its width, and the height above the target's middle.
    private static readonly Vector2[] Profile =
    [
        new(7.4f, -7.4f),
        new(7.4f, -3),
        new(6.9f, 1.4f),
        new(5.2f, 5.8f),
        new(3.1f, 10),
        new(2.3f, 15),
        new(2, 20),
    ];

    /// <summary>
    /// The foot's heights count from the ground, while those in Profile count from the target's
    /// middle.
    /// </summary>
    public static Landmark Tower =>
        new(AddPieces)
        {
            Stand = ContentStore.Shared(
                "mesh bottle kiln foot",
                static () =>
                    new MeshBuilder(1421) { Variation = 0.05f }
                        .Paint(Palette.Sand)
                        .Cylinder(new(0, -0.4f, 6), 8.6f, 2.5f, 16)
                        .Paint(Burnt)
                        .Cylinder(new(0, 2, 6), 7.9f, 2.5f, 16)
                        .Build("bottle kiln foot")
            ),
            Shout = "crash",
            Sound = ClipType.wallBricks2,
            TrueWithin = 70,
            Inside = static place => EffectLooks.Dust(place, 60),
        };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        // Each row lies between two neighbouring points, so seven points give six rows, and
        // neighbouring rows meet at the same width.
        for (var row = 0; row + 1 < Profile.Length; row++)
        {
            var low = Profile[row];
            var high = Profile[row + 1];
            // The upper width decides. Row 3 goes from 5.2 to 3.1 and is already a ring, so rows 0
            // to 2 become sides and rows 3 to 5 rings.
            var isSlim = high.X < 3.5f;
            if (isSlim)
            {
                Landmark.Put(s, pieces, Ring(row), new Vector3(0, (low.Y + high.Y) / 2, 6));
                continue;
            }
            // Build only the visible half of the wall.
            for (var i = -3; i < 3; i++)
            {
                // The half step puts the sides at -75, -45, -15, 15, 45 and 75 degrees, evenly
                // about the front, which faces -z.
                var turn = (i + 0.5f) * 360 / Sides;
                // Distance from the axis to the middle of a flat side, which is less than to a
                // corner: 7.4 * cos 15° = about 7.15 in row 0.
                var away = (low.X + high.X) / 2 * MathF.Cos(MathF.PI / Sides);
                Landmark.Put(
                    s,
                    pieces,
                    Side(row, (i & 1) == 0),
                    new Vector3(0, (low.Y + high.Y) / 2, 6) + Vector3.Transform(new Vector3(0, 0, -away), Maths.FromEuler(0, turn, 0)),
                    new Vector3(0, turn, 0)
                );
            }
        }
        // The stones turn about the target's middle, not the kiln's axis, and stay at z = -1.9, in
        // front of the wall.
        for (var i = 0; i < Arch; i++)
        {
            var turn = i * 360f / Arch;
            Landmark.Put(
                s,
                pieces,
                ArchStone,
                Vector3.Transform(new Vector3(0, 6.45f, -1.9f), Maths.FromEuler(0, 0, turn)),
                new Vector3(0, 0, turn)
            );
        }
    }

    /// <summary>
    /// The wedge fits 12 stones at radius 6.45: its inner edge is at 5.55, where half of 30 degrees
    /// is 5.55 * tan 15° = about 1.49 wide, and its outer edge at 7.35, where it is about 1.97. A
    /// different Arch count needs new widths here.
    /// </summary>
    private static Mesh ArchStone =>
        ContentStore.Shared(
            "mesh bottle kiln arch",
            static () =>
                new MeshBuilder(1422) { Variation = 0.04f }
                    .Paint(Palette.White)
                    .Plate([new(-1.48f, -0.9f), new(1.48f, -0.9f), new(1.96f, 0.9f), new(-1.96f, 0.9f)], 1.5f, 0.12f)
                    .Build("bottle kiln arch")
        );

    private static Mesh Side(int row, bool isLight) => ContentStore.Shared($"mesh bottle kiln side {row} {isLight}", () =>
    {
        var low = Profile[row];
        var high = Profile[row + 1];
        var half = (high.Y - low.Y) / 2;
        // Half a side's width for each metre of radius. The tangent makes sides slightly wider
        // than the exact fit, 1.98 instead of 1.92 in row 0, so neighbours overlap at the corners.
        var wide = MathF.Tan(MathF.PI / Sides);
        var mesh = new MeshBuilder((ulong)(1423 + row)) { Variation = 0.04f };
        // Leans the side inwards to follow the outline: 0 degrees in row 0, about 21 in row 2.
        // Plate and lines are both added before Pop, so they lean together.
        mesh.Push()
            .Turn(MathF.Atan2(low.X - high.X, 2 * half) / Maths.ToRadians, 0, 0)
            .Paint(isLight == (row % 2 == 0) ? BurntLight : Burnt);
        mesh.Plate([new(-low.X * wide, -half), new(low.X * wide, -half), new(high.X * wide, half), new(-high.X * wide, half)], 0.9f, 0.1f);
        // Add dark lines between the rows of bricks.
        mesh.Paint(Soot);
        // Each line takes the wall's width at its own height, and 1.9 instead of 2 keeps it short
        // of the side's edges. At z = -0.42 it stands only 0.03 out of the plate.
        for (var i = -1; i <= 1; i++)
            mesh.Box(new(0, i * half * 0.62f, -0.42f), new(1.9f * Maths.Lerp(low.X, high.X, (i * 0.62f + 1) / 2) * wide, 0.14f, 0.12f));
        return mesh.Pop().Build("bottle kiln side");
    });

    private static Mesh Ring(int row) => ContentStore.Shared($"mesh bottle kiln ring {row}", () =>
    {
        var low = Profile[row];
        var high = Profile[row + 1];
        var half = (high.Y - low.Y) / 2;
        var mesh = new MeshBuilder((ulong)(1430 + row)) { Variation = 0.04f }
            .Paint(row % 2 == 0 ? BurntLight : Burnt)
            .Lathe([new(low.X, -half), new(high.X, half)], Sides);
        // A white band around the ring's upper 1.1 metres, standing 0.4 out from the wall at the
        // top edge.
        mesh.Paint(Palette.White).Lathe([new(high.X + 0.45f, half - 1.1f), new(high.X + 0.4f, half)], Sides);
        return mesh.Build("bottle kiln ring");
    });
}

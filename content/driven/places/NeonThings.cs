/*
 * Builds the meshes of the night town in code, from boxes, rods, cylinders and lathed profiles.
 * They are requested through ContentStore.Shared, with the kind as part of the key where there are
 * variants, so that these are kept apart. One maps a kind to one of five glowing colours and
 * starts again after the fifth. Seeds are fixed for each mesh, and the details of a tower depend
 * on its kind alone. Glow is marked by alpha 0 in the mesh colours, and the night course draws
 * most of these meshes with Paints.Shining.
 */
namespace GameContent;

/// <summary>Buildings and things of a town at night. Colours with alpha 0 shine.</summary>
internal static class NeonThings
{
    /// <summary>
    /// Number of tower kinds that the course chooses from. It also scales the wall colour in Tower,
    /// so raising it shifts the colours of the existing towers.
    /// </summary>
    public const int Towers = 6;

    public static readonly Color Cyan = Color.Hex("38E8FF").WithAlpha(0);
    public static readonly Color Pink = Color.Hex("FF3FA8").WithAlpha(0);
    public static readonly Color Yellow = Color.Hex("FFE14A").WithAlpha(0);
    private static readonly Color Violet = Color.Hex("9A5CFF").WithAlpha(0);
    private static readonly Color Green = Color.Hex("4CFFA0").WithAlpha(0);
    private static readonly Color Glass = Color.Hex("232A5C");

    public static PropKit Props =>
        new(Cube, [Drum(0), Drum(1), Drum(2)], Things.Cone) { Paint = Paints.Shining, Pieces = [Cyan, Pink, Yellow, Glass] };

    /// <summary>
    /// The remainder keeps any kind from zero up in range: kind 5 is cyan again, like kind 0.
    /// Callers add an offset to get a second colour that differs from the first.
    /// </summary>
    private static Color One(int kind) => (kind % 5) switch { 0 => Cyan, 1 => Pink, 2 => Yellow, 3 => Violet, _ => Green };

    /// <summary>A dark cube with glowing edges.</summary>
    private static Mesh Cube => ContentStore.Shared("mesh neon cube", static () =>
    {
        var mesh = new MeshBuilder(1132) { Variation = 0 };
        // The body reaches 0.44 from the centre. The bars are centred at 0.45 and 0.08 thick, so
        // they reach 0.49 and stand out by 0.05. Their length of 0.98 is twice 0.49, which closes
        // the corners.
        mesh.Paint(Glass).Box(Vector3.Zero, new Vector3(0.88f)).Paint(Cyan);
        // Four combinations of a and b, with one bar along each axis, make the twelve edges.
        foreach (var a in (ReadOnlySpan<float>)[-0.45f, 0.45f])
            foreach (var b in (ReadOnlySpan<float>)[-0.45f, 0.45f])
                mesh.Box(new(0, a, b), new(0.98f, 0.08f, 0.08f))
                    .Box(new(a, 0, b), new(0.08f, 0.98f, 0.08f))
                    .Box(new(a, b, 0), new(0.08f, 0.08f, 0.98f));
        return mesh.Build("neon cube");
    });

    private static Mesh Drum(int kind) => ContentStore.Shared($"mesh neon drum {kind}", () =>
    {
        // Points with the same radius don't change the outline. They split the wall into bands
        // that can have colours of their own.
        Vector2[] profile =
        [
            new(0.36f, -0.55f),
            new(0.4f, -0.5f),
            new(0.4f, -0.24f),
            new(0.4f, -0.1f),
            new(0.4f, 0.1f),
            new(0.4f, 0.24f),
            new(0.4f, 0.5f),
            new(0.36f, 0.55f),
        ];
        // Eight points make seven bands, 0 to 6. The even ones glow: both slanted rims and two
        // stripes on the wall. For the others, null keeps the colour painted before.
        return new MeshBuilder(1133) { Variation = 0 }
            .Paint(Color.Hex("6C78DC"))
            .Lathe(profile, 12, (ring, _) => ring is 0 or 2 or 4 or 6 ? One(kind + 1) : null)
            .Build($"neon drum {kind}");
    });

    /// <summary>A tower with windows on all sides and a glowing rim on the roof.</summary>
    public static Mesh Tower(int kind) =>
        ContentStore.Shared(
            $"mesh neon tower {kind}",
            () =>
                new MeshBuilder((ulong)(1134 + kind)) { Variation = 0.02f }.Build(
                    $"neon tower {kind}",
                    mesh =>
                    {
                        // Created inside the callback, so each run of it starts with the same
                        // sequence and the coarse mesh lights the same windows as the detailed
                        // one.
                        var source = new ChanceSource((ulong)(1141 + kind));
                        var wide = 15 + kind % 3 * 3f;
                        // Multiplying by 11 and taking the remainder of 7 mixes up the heights:
                        // kinds 0 to 5 are 30, 66, 39, 75, 48 and 84 metres high. The width is 15,
                        // 18 or 21.
                        var high = 30 + kind * 11 % 7 * 9f;
                        var light = One(kind);
                        mesh.Paint(Color.Lerp(Glass, Color.Hex("4B3F8C"), kind / (float)Towers))
                            .Box(new(0, high / 2, 0), new(wide, high, wide));
                        // The glowing slab sticks out by 0.4 on each side. The dark one on top is
                        // as wide as the tower and higher, so only a rim of light remains visible.
                        mesh.Paint(light)
                            .Box(new(0, high + 0.2f, 0), new(wide + 0.8f, 0.5f, wide + 0.8f))
                            .Paint(Glass)
                            .Box(new(0, high + 0.4f, 0), new(wide, 0.6f, wide));
                        if (kind % 2 == 0)
                            mesh.Paint(Palette.Steel)
                                .Rod(new(0, high, 0), new(0, high + 14, 0), 0.3f, 5)
                                .Paint(Color.Hex("FF3030").WithAlpha(0))
                                .Blob(new(0, high + 14, 0), 0.8f, 0, 0);
                        else
                            mesh.Paint(light)
                                .Cylinder(new(0, high + 0.7f, 0), wide * 0.3f, 0.15f, 16)
                                .Paint(Glass)
                                .Cylinder(new(0, high + 0.75f, 0), wide * 0.25f, 0.15f, 16);
                        // Rounding down keeps the windows below the roof. A height of 39 gives 8
                        // rows; the top one is centred at 33.4 and ends at 34.5.
                        var rows = (int)(high / 4.4f);
                        var columns = 4;
                        for (var face = 0; face < 4; face++)
                        {
                            mesh.Push().Turn(0, face * 90, 0);
                            for (var row = 0; row < rows; row++)
                                for (var column = 0; column < columns; column++)
                                {
                                    // About three in five windows are lit. This draw has to come
                                    // before the check for the coarse mesh. Dark windows make no
                                    // second draw, so skipping them leaves the sequence unchanged.
                                    var isLit = source.Range(0, 5) < 3;
                                    // From far away, dark windows look like the wall, so leave them out.
                                    if (mesh.Coarse && !isLit)
                                        continue;
                                    mesh.Paint(
                                        !isLit ? Color.Hex("3A4484")
                                        : source.Range(0, 6) == 0 ? light
                                        : Color.Hex("FFCF7A").WithAlpha(0)
                                    );
                                    // Centres the four columns on the face. At a width of 15 they
                                    // are at -5.175, -1.725, 1.725 and 5.175, and the outer panes
                                    // end at 6.275, inside the wall's edge at 7.5.
                                    var x = (column - 1.5f) * wide * 0.23f;
                                    var y = 2.6f + row * 4.4f;
                                    // Slightly in front of the wall, since panes in the same plane
                                    // would flicker. The first point given to Face is not a
                                    // corner; it lies behind the pane, inside the tower.
                                    var z = -wide / 2 - 0.05f;
                                    mesh.Face(
                                        new(x, y, 0),
                                        new(x - 1.1f, y - 1.1f, z),
                                        new(x + 1.1f, y - 1.1f, z),
                                        new(x + 1.1f, y + 1.1f, z),
                                        new(x - 1.1f, y + 1.1f, z)
                                    );
                                }
                            mesh.Pop();
                        }
                    }
                )
        );

    /// <summary>A tall board with neon tubes in simple shapes. Its front faces -z.</summary>
    public static Mesh Sign(int kind) => ContentStore.Shared($"mesh neon sign {kind % 5}", () =>
    {
        // Seed and key use the remainder of 5, and so do the colours and shapes below, so signs 1,
        // 6 and 11 are one mesh.
        var mesh = new MeshBuilder((ulong)(1151 + kind % 5)) { Variation = 0 };
        mesh.Paint(Palette.Dark).Beam(new(0, 0, 0), new(0, 5, 0), 0.5f).Box(new(0, 9, 0), new(6.6f, 9, 0.5f), 0.2f);
        mesh.Paint(One(kind));
        // Four corners turned by 45 degrees make an upright frame. The factor of root 2 puts its
        // sides at x = 2.9, and 2.9 * 1.38 makes it 4 high from the middle, just inside the board
        // of 6.6 by 9.
        Loop(mesh, 4, 0, 2.9f * MathF.Sqrt(2), 45, 1, 1.38f);
        mesh.Paint(One(kind + 2));
        // Shapes only, no text: rings, a star, a bolt.
        if (kind % 5 is 0 or 3)
            for (var i = 1; i <= 3; i++)
                Loop(mesh, 16, 0, i * 0.75f, 0, 1, 1);
        else if (kind % 5 is 1 or 4)
            Loop(mesh, 10, 0.45f, 2.4f, 90, 1, 1);
        else
            foreach (
                var (a, b) in (ReadOnlySpan<(Vector3, Vector3)>)
                    [
                        (new(0.9f, 12.2f, -0.35f), new(-1.2f, 8.8f, -0.35f)),
                        (new(-1.2f, 8.8f, -0.35f), new(1.2f, 9.2f, -0.35f)),
                        (new(1.2f, 9.2f, -0.35f), new(-0.9f, 5.8f, -0.35f)),
                    ]
            )
                mesh.Rod(a, b, 0.2f, 5);
        return mesh.Build($"neon sign {kind % 5}");
    });

    /// <summary>
    /// Draws a closed outline of rods around the middle of the board, at height 9. Odd corners are
    /// pulled in by dent: 0.45 turns a radius of 2.4 into 1.32, which makes a star. With a dent,
    /// the number of corners must be even, or the last rod misses the first corner.
    /// </summary>
    private static void Loop(MeshBuilder mesh, int corners, float dent, float radius, float turn, float wide, float high)
    {
        for (var i = 0; i < corners; i++)
            mesh.Rod(On(i), On(i + 1), 0.16f, 5);

        Vector3 On(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners + turn * Maths.ToRadians);
            var reach = radius * (i % 2 == 0 ? 1 : 1 - dent);
            return new Vector3(cos * reach * wide, 9 + sin * reach * high, -0.35f);
        }
    }

    /// <summary>A floor of glowing cushions below a target. It extends toward -z.</summary>
    public static Mesh DanceFloor(float width, float depth) => ContentStore.Shared($"mesh dance floor {depth}", () =>
    {
        const int across = 12;
        var mesh = new MeshBuilder(1139) { Variation = 0 };
        var size = width / across;
        // Whole rows of nearly square cushions, at least one even if the depth is less than a
        // cushion. The depth is then divided evenly: with a width of 12 and a depth of 5.5, five
        // rows are 1.1 deep each. Adding row * 2 to the colour index puts pink next to cyan from
        // row to row.
        var rows = Math.Max((int)(depth / (width / across)), 1);
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < across; i++)
                mesh.Paint(
                        ((i + row * 2) % 4) switch
                        {
                            0 => Pink,
                            1 => Color.Hex("3C4488"),
                            2 => Cyan,
                            _ => Color.Hex("2A2F5E"),
                        }
                    )
                    .Box(
                        new((i - (across - 1) / 2f) * size, 0.35f, -(row + 0.5f) * depth / rows),
                        new(size * 0.94f, 0.7f, depth / rows * 0.94f),
                        0.25f
                    );
        return mesh.Build("dance floor");
    });

    /// <summary>Lines along 100 metres of a street that lead to the target.</summary>
    public static Mesh Lines => ContentStore.Shared("mesh neon lines", static () =>
    {
        var mesh = new MeshBuilder(1157) { Variation = 0 };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Pink).Box(new(side * 14.2f, 0.1f, 50), new(0.35f, 0.1f, 100));
            mesh.Paint(Cyan).Box(new(side * 18.4f, 0.35f, 50), new(0.5f, 0.5f, 100));
            // Eight posts at 12.5 metres fill the 100 metres. The last is at 93.5, and the first
            // of the next copy at 106, so the spacing continues across the joint.
            for (var i = 0; i < 8; i++)
                mesh.Paint(Violet)
                    .Box(new(side * 23, 3.5f, i * 12.5f + 6), new(0.3f, 7, 0.3f))
                    .Box(new(side * 21.6f, 7, i * 12.5f + 6), new(3, 0.3f, 0.3f));
        }
        return mesh.Build("neon lines");
    });

    /// <summary>A drone with four rotors. Its load hangs below it.</summary>
    public static Mesh Drone(int kind) => ContentStore.Shared($"mesh large drone {kind}", () =>
    {
        var mesh = new MeshBuilder(1158) { Variation = 0.02f };
        mesh.Paint(Color.Hex("3C4488"))
            .Blob(new(0, -5, 0), new Vector3(3, 1.6f, 3), 0, 2)
            .Paint(One(kind))
            .Cylinder(new(0, -5.3f, 0), 3.2f, 0.5f, 18);
        foreach (var turn in (ReadOnlySpan<float>)[45, 135, 225, 315])
        {
            // Push and the Pop after the rotor enclose each arm, so that the turns don't add up.
            // The arm is built along x and turned into place, which gives an X shape.
            mesh.Push().Move(0, -4.4f, 0).Turn(0, turn, 0).Paint(Color.Hex("5A62A8")).Beam(new(1.5f, 0, 0), new(6.4f, 0.8f, 0), 0.6f);
            // The dark disc is smaller and slightly higher than the glowing one, so from above
            // only a ring of light 0.3 wide remains.
            mesh.Paint(One(kind))
                .Cylinder(new(6.4f, 0.9f, 0), 2.3f, 0.12f, 14)
                .Paint(Palette.Dark)
                .Cylinder(new(6.4f, 0.95f, 0), 2, 0.14f, 14)
                .Pop();
        }
        return mesh.Build($"large drone {kind}");
    });
}

/*
 * Builds the meshes of crates, cabins, tins, castle parts, house fronts and similar props out of
 * simple solids. Each member passes a key and a build function to ContentStore.Shared, and the key
 * contains whatever changes the shape or colour: the reduced kind, the size or the part. Inside, a
 * callback paints and adds solids in order, where a colour stays in force until the next Paint
 * call, and it adds less when mesh.Coarse is set. Kinds are reduced with %, so callers may count
 * upwards without limit, but they must not pass negative numbers. Fronts face -z, and
 * GateHalfWidth and GateHeight tie the house front to the paper that closes it.
 */
namespace GameContent;

/// <summary>Meshes of things that are piled up below targets, and of walls to crash through.</summary>
internal static class PileThings
{
    /// <summary>
    /// These colours are used only by the meshes in this class, so they can change without
    /// affecting the shared palette.
    /// </summary>
    private static readonly Color Cardboard = Color.Hex("D9A566");
    private static readonly Color CardboardDark = Color.Hex("B57F45");
    private static readonly Color CabinBlue = Color.Hex("2F8FE0");
    private static readonly Color WetSand = Color.Hex("FFDC8E");
    private static readonly Color Cement = Color.Hex("E9E4DA");

    /// <summary>Number of parts of a bouncy castle.</summary>
    public const int CastleParts = 15;

    /// <summary>Half the width of a gate, in metres.</summary>
    public const float GateHalfWidth = 1.7f;

    /// <summary>Height of a gate, in metres. Even a car that stands on its nose fits through.</summary>
    public const float GateHeight = 5.8f;

    /// <summary>A parcel with its bottom at the origin.</summary>
    public static Mesh Parcel(int kind) =>
        ContentStore.Shared(
            $"mesh parcel {kind % 3}",
            () =>
                new MeshBuilder((ulong)(710 + kind % 3)) { Variation = 0.05f }.Build(
                    $"parcel {kind % 3}",
                    mesh =>
                    {
                        // Parcels have different colours. Otherwise whole walls of them would be brown.
                        var (box, tape) = (kind % 3) switch
                        {
                            0 => (Cardboard, Palette.White),
                            1 => (Color.Hex("F6E9CF"), Palette.SteelBlue),
                            _ => (Color.Hex("F7B32B"), Palette.RailRed),
                        };
                        // Box takes a centre and full sizes. The height of 1.26 around 0.65 spans
                        // 0.02 to 1.28, so the parcel stands just above its origin.
                        mesh.Paint(box).Box(new(0, 0.65f, 0), new(1.56f, 1.26f, 1.26f));
                        if (mesh.Coarse)
                            return;
                        // The tape and the labels.
                        mesh.Paint(tape).Box(new(0, 0.65f, 0), new(0.26f, 1.28f, 1.28f));
                        // This dark seam runs along the top and ends at 1.285, between the
                        // cardboard at 1.28 and the tape at 1.29. The tape therefore covers it in
                        // the middle.
                        mesh.Paint(CardboardDark).Box(new(0, 1.27f, 0), new(1.5f, 0.03f, 0.05f));
                        // The labels are 1.29 deep against 1.26 for the box, so one solid shows on
                        // both the front and the back. The small excess keeps their faces from
                        // lying in the same plane as the cardboard and flickering.
                        mesh.Paint(
                            kind % 3 == 0 ? Palette.RailRed
                            : kind % 3 == 1 ? Palette.SteelBlue
                            : Palette.Green
                        );
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Box(new(side * 0.45f, 0.6f, 0), new(0.34f, 0.42f, 1.29f));
                    }
                )
        );

    /// <summary>A portable toilet, as on building sites. Its door faces -z.</summary>
    public static Mesh Cabin(int kind) =>
        ContentStore.Shared(
            $"mesh cabin {kind % 2}",
            () =>
                new MeshBuilder(713) { Variation = 0.03f }.Build(
                    $"cabin {kind % 2}",
                    mesh =>
                    {
                        // Only this colour depends on the kind. Both cabins use the same number
                        // for the builder and the same solids.
                        mesh.Paint(kind % 2 == 0 ? CabinBlue : Palette.Green).Box(new(0, 1.1f, 0), new(1.2f, 2.1f, 1.2f), 0.06f);
                        // The roof starts at 2.12, a little below the top of the body at 2.15, so
                        // no gap opens. The door reaches z = -0.62 and so stands 0.02 in front of
                        // the body.
                        mesh.Paint(Palette.White)
                            .Box(new(0, 2.22f, 0), new(1.28f, 0.2f, 1.28f), 0.06f)
                            .Box(new(0, 1.05f, -0.59f), new(0.86f, 1.8f, 0.06f));
                        if (mesh.Coarse)
                            return;
                        // The sign and the handle reach -0.65 and -0.67, in front of the door at
                        // -0.62. The vents below keep this paint; they are 0.02 wider than the
                        // body, so they show on its left and right sides only.
                        mesh.Paint(Palette.Navy)
                            .Box(new(0, 1.6f, -0.63f), new(0.3f, 0.36f, 0.04f))
                            .Box(new(0.32f, 1, -0.64f), new(0.08f, 0.2f, 0.06f));
                        // Air vents.
                        for (var i = 0; i < 3; i++)
                            mesh.Box(new(0, 1.7f + i * 0.12f, 0), new(1.22f, 0.05f, 0.6f));
                    }
                )
        );

    /// <summary>A sand tower from a bucket, with a ribbon around it.</summary>
    public static Mesh SandTower(int kind) =>
        ContentStore.Shared(
            $"mesh sand tower {kind % 3}",
            () =>
                new MeshBuilder((ulong)(715 + kind % 3)) { Variation = 0.05f }.Build(
                    $"sand tower {kind % 3}",
                    mesh =>
                    {
                        // The tower and its ribbon must use the same number of sides. Otherwise
                        // the corners of the tower would poke through the flat faces of the
                        // ribbon.
                        var sides = mesh.Coarse ? 6 : 8;
                        // The arguments are the foot, the lower radius, the height, the sides and
                        // the upper radius, so the tower narrows from 0.94 to 0.78 over 1.25.
                        mesh.Paint(WetSand).Cylinder(Vector3.Zero, 0.94f, 1.25f, sides, 0.78f);
                        // The ribbon follows the slope of the tower. At its lower edge, 0.72 up,
                        // the tower's radius is about 0.85 against 0.87, and at 1.02 it is about
                        // 0.81 against 0.84. If the tower's radii change, these have to change
                        // too. The last Paint restores the sand colour for the battlements.
                        mesh.Paint(
                                (kind % 3) switch
                                {
                                    0 => Palette.RailRed,
                                    1 => Palette.White,
                                    _ => Palette.Cyan,
                                }
                            )
                            .Cylinder(new(0, 0.72f, 0), 0.87f, 0.3f, sides, 0.84f)
                            .Paint(WetSand);
                        for (var i = 0; i < (mesh.Coarse ? 0 : 4); i++)
                        {
                            // The half step puts the four battlements at 45, 135, 225 and 315
                            // degrees. Their lower edge at 1.23 sinks 0.02 into the tower, whose
                            // top is at 1.25.
                            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.PI / 2);
                            mesh.Box(new(sin * 0.56f, 1.38f, cos * 0.56f), new(0.4f, 0.3f, 0.4f));
                        }
                        // The door reaches z = -0.92, beyond both the sloping wall and the ribbon,
                        // so its upper end covers the ribbon where they overlap between 0.72 and
                        // 0.8.
                        if (!mesh.Coarse)
                            mesh.Paint(Palette.Wood).Box(new(0, 0.55f, -0.86f), new(0.3f, 0.5f, 0.12f));
                    }
                )
        );

    /// <summary>A sack of cement that lies flat.</summary>
    public static Mesh Sack(int kind) =>
        ContentStore.Shared(
            $"mesh sack {kind % 2}",
            () =>
                new MeshBuilder((ulong)(716 + kind % 2)) { Variation = 0.04f }.Build(
                    $"sack {kind % 2}",
                    mesh =>
                    {
                        // The sack spans 0.01 to 0.71 in height, so it lies on its origin like the
                        // other things of a pile.
                        mesh.Paint(Cement).Box(new(0, 0.36f, 0), new(1.84f, 0.7f, 1.1f), 0.22f);
                        // The printed band is a second box around the middle, larger than the sack
                        // by only 0.005 on each face. It needs the same edge value of 0.22 as the
                        // sack in the detailed mesh, or the two outlines would differ at the
                        // edges.
                        mesh.Paint(kind % 2 == 0 ? Palette.SteelBlue : Palette.ConeOrange)
                            .Box(new(0, 0.36f, 0), new(0.7f, 0.71f, 1.11f), mesh.Coarse ? 0 : 0.22f);
                    }
                )
        );

    /// <summary>
    /// The tin is turned from a profile of points, each a radius and a height. The kind chooses one
    /// of four label colours and leaves the shape alone.
    /// </summary>
    public static Mesh Tin(int kind) => ContentStore.Shared($"mesh tin {kind % 4}", () =>
    {
        // The length of this array must match the 4 in the key and in the index. With kind 6, the
        // key ends in 2 and the label is green.
        Color[] labels = [Palette.RailRed, Palette.Yellow, Palette.Green, Palette.Pink];
        return new MeshBuilder(718) { Variation = 0.03f }.Build($"tin {kind % 4}", mesh =>
        {
            // The colour function gets the index of a band, which lies between that profile point
            // and the next. In the coarse profile, band 1 runs from 0.26 to 1.5 and is the label.
            // In the detailed one, band 4 (0.26 to 0.9) has the label colour and band 5 (0.9 to
            // 1.5) is white. Adding a point below them shifts these indices. The detailed profile
            // runs in to a radius of 0.01 at both ends, which forms the bottom and a lid sunk from
            // 1.74 to 1.68.
            if (mesh.Coarse)
                mesh.Lathe(
                    [new(0.7f, 0), new(0.7f, 0.26f), new(0.7f, 1.5f), new(0.7f, 1.74f)],
                    6,
                    (ring, _) => ring == 1 ? labels[kind % 4] : Palette.Steel
                );
            else
                mesh.Lathe(
                    [
                        new(0.01f, 0),
                        new(0.66f, 0),
                        new(0.72f, 0.06f),
                        new(0.68f, 0.24f),
                        new(0.69f, 0.26f),
                        new(0.69f, 0.9f),
                        new(0.69f, 1.5f),
                        new(0.68f, 1.52f),
                        new(0.72f, 1.7f),
                        new(0.62f, 1.74f),
                        new(0.01f, 1.68f),
                    ],
                    14,
                    (ring, _) =>
                        ring == 4 ? labels[kind % 4]
                        : ring == 5 ? Palette.White
                        : Palette.Steel
                );
        });
    });

    /// <summary>A treasure chest full of gold.</summary>
    public static Mesh Chest =>
        ContentStore.Shared(
            "mesh treasure chest",
            static () =>
                new MeshBuilder(719) { Variation = 0.05f }.Build(
                    "treasure chest",
                    static mesh =>
                    {
                        // The chest is a closed box up to 0.72. It only looks open because the
                        // gold covers its top.
                        mesh.Paint(Color.Hex("C97A3A")).Box(new(0, 0.36f, 0), new(1.7f, 0.72f, 1.1f), 0.05f);
                        // The heap is centred on the top of the box, so its lower half is hidden
                        // inside and its upper half rises to about 1.34. Its radii slightly exceed
                        // half the box's width and depth, so no bare wood shows at the middle of
                        // the edges.
                        mesh.Paint(Palette.Yellow).Blob(new(0, 0.72f, 0), new Vector3(0.88f, 0.62f, 0.6f), 0.2f);
                        if (mesh.Coarse)
                            return;
                        mesh.Paint(Palette.GoldDark);
                        // The two metal bands are 0.04 larger than the box in height and depth, so
                        // they wrap around it visibly.
                        foreach (var x in (ReadOnlySpan<float>)[-0.62f, 0.62f])
                            mesh.Box(new(x, 0.37f, 0), new(0.16f, 0.76f, 1.14f));
                        // The lock reaches z = -0.6, in front of the bands at -0.57, and marks -z
                        // as the front of the chest.
                        mesh.Box(new(0, 0.5f, -0.56f), new(0.3f, 0.34f, 0.08f));
                    }
                )
        );

    /// <summary>A box of fireworks rockets.</summary>
    public static Mesh RocketBox(int kind) => ContentStore.Shared($"mesh rocket box {kind % 3}", () =>
    {
        // One colour for each value of kind % 3. The array and the divisor have to change
        // together.
        Color[] colors = [Palette.RailRed, Palette.SteelBlue, Palette.Pink];
        return new MeshBuilder(720) { Variation = 0.03f }.Build($"rocket box {kind % 3}", mesh =>
        {
            // The box stands exactly on the origin and is 1 high, which is where the rockets
            // start.
            mesh.Paint(colors[kind % 3]).Box(new(0, 0.5f, 0), new(1.5f, 1, 1.2f), 0.04f);
            // Each yellow solid goes through the whole box and sticks out slightly, so one call
            // marks opposite sides. The upper one also rises to 1.01 and so colours the lid.
            mesh.Paint(Palette.Yellow).Box(new(0, 0.5f, 0), new(0.5f, 0.5f, 1.24f)).Box(new(0, 0.95f, 0), new(1.53f, 0.12f, 1.23f));
            // The four tips stand at x = -0.54, -0.18, 0.18 and 0.54, centred on the lid, and
            // reach 1.4. The coarse box has none.
            for (var i = 0; i < (mesh.Coarse ? 0 : 4); i++)
                mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Cyan).Cone(new(i * 0.36f - 0.54f, 1, 0), 0.15f, 0.4f, 5);
        });
    });

    /// <summary>A swimming ring that lies flat.</summary>
    public static Mesh Ring(int kind) => ContentStore.Shared($"mesh rubber ring {kind % 3}", () =>
    {
        // The second colour of the stripes is white for each kind, so only the first is chosen
        // here.
        Color[] colors = [Palette.Pink, Palette.Yellow, Palette.SteelBlue];
        return new MeshBuilder(721) { Variation = 0.02f }.Build($"rubber ring {kind % 3}", mesh =>
        {
            // The number of steps must stay even. With an odd number, the last and the first
            // segment would have the same colour where the ring closes.
            var steps = mesh.Coarse ? 6 : 12;
            // Straight rods between neighbouring points approximate the ring. The last one ends at
            // On(steps, steps), a full turn, which meets the start.
            for (var i = 0; i < steps; i++)
                mesh.Paint(i % 2 == 0 ? colors[kind % 3] : Palette.White).Rod(On(i, steps), On(i + 1, steps), 0.29f, mesh.Coarse ? 4 : 7);
        });

        static Vector3 On(int step, int steps)
        {
            // The centre line is a circle of radius 0.64, raised by the rod's own radius of 0.29
            // so that the ring rests on the ground. It reaches about 0.93 outwards and leaves a
            // hole of about 0.35.
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / steps);
            return new Vector3(cos * 0.64f, 0.29f, sin * 0.64f);
        }
    });

    /// <summary>
    /// A heap of foam: one large blob as the core, with bubbles on its surface. The ChanceSource is
    /// created inside the callback from the kind, so each run of the callback starts with the same
    /// sequence of bubble sizes.
    /// </summary>
    public static Mesh Suds(int kind) =>
        ContentStore.Shared(
            $"mesh suds {kind % 3}",
            () =>
                new MeshBuilder((ulong)(722 + kind % 3)) { Variation = 0.02f }.Build(
                    $"suds {kind % 3}",
                    mesh =>
                    {
                        // Adds many small bubbles: a few large ones would look like boulders.
                        var chance = new ChanceSource((ulong)(722 + kind % 3));
                        // The core fills the space behind the bubbles, and it is all that the
                        // coarse mesh has.
                        mesh.Paint(Color.Hex("F4FCFF")).Blob(new(0, 0.6f, 0), new Vector3(0.95f, 0.7f, 0.85f), 0.12f, 0);
                        for (var i = 0; i < 14 && !mesh.Coarse; i++)
                        {
                            // A turn of 2.4 radians, about 137.5 degrees, is close to the golden
                            // angle. Successive bubbles therefore spread around the heap without
                            // lining up in columns.
                            var (sin, cos) = MathF.SinCos(i * 2.4f);
                            // The height rises evenly from 0.04 to 0.96, and the distance from the
                            // axis follows the unit sphere. The first bubble has away near 1 and
                            // sits low at the rim; the last has about 0.27 and sits near the top.
                            // The factors below then stretch this half sphere to the shape of the
                            // core.
                            var up = (i + 0.5f) / 14;
                            var away = MathF.Sqrt(1 - up * up);
                            mesh.Paint(i % 3 == 0 ? Color.Hex("D6F3FF") : Color.Hex("F4FCFF"))
                                .Blob(new(sin * away * 0.85f, 0.2f + up * 1.05f, cos * away * 0.75f), chance.Range(0.24f, 0.36f), 0.05f, 0);
                        }
                    }
                )
        );

    /// <summary>An orange safety net of the given size. The origin is the middle of its lower edge.</summary>
    public static Mesh Net(float width, float height) =>
        ContentStore.Shared(
            $"mesh safety net {width} {height}",
            () =>
                new MeshBuilder(725) { Variation = 0.02f }.Build(
                    "safety net",
                    mesh =>
                    {
                        // The detailed net has one row per whole metre: a height of 3.7 gives 3
                        // rows, each about 1.23 high. The height must be at least 1, because rows
                        // would be 0 below that and the division by rows would give no valid
                        // position.
                        var (across, rows) = mesh.Coarse ? (1, 4) : (3, (int)height);
                        // The coarse net has fewer ropes, so they are thicker and the net does not
                        // vanish from afar.
                        var thick = mesh.Coarse ? 0.1f : 0.055f;
                        // Each upright rope stands in the middle of an equal strip. With a width
                        // of 6 and three ropes, they are at x = -2, 0 and 2.
                        for (var i = 0; i < across; i++)
                            mesh.Paint(Palette.ConeOrange)
                                .Rod(
                                    new((i + 0.5f) * width / across - width / 2, 0, 0),
                                    new((i + 0.5f) * width / across - width / 2, height, 0),
                                    thick,
                                    4
                                );
                        // The loop includes rows itself, because n rows need n + 1 ropes. The
                        // first and the last form the thick white borders.
                        for (var i = 0; i <= rows; i++)
                            mesh.Paint(i == rows || i == 0 ? Palette.White : Palette.ConeOrange)
                                .Rod(
                                    new(-width / 2, i * height / rows, 0),
                                    new(width / 2, i * height / rows, 0),
                                    i == rows || i == 0 ? 0.14f : thick,
                                    4
                                );
                    }
                )
        );

    /// <summary>A part of a bouncy castle, which is open toward -z.</summary>
    /// <param name="part">0 is the floor, a cushion. 1 and 2 are the sides. The other parts are the tubes of the back wall.</param>
    public static Mesh BouncyCastle(float width, float depth, int part) =>
        ContentStore.Shared(
            $"mesh bouncy castle {width} {depth} {part}",
            () =>
                new MeshBuilder(726) { Variation = 0.02f }.Build(
                    "bouncy castle",
                    mesh =>
                    {
                        Color[] colors = [Palette.Yellow, Palette.RailRed, Palette.Cyan, Palette.Pink];
                        // Parts 0 to 2 are the floor and the sides, which leaves 12 tubes as parts
                        // 3 to 14. A part outside 0 to 14 matches no branch and gives an empty
                        // mesh.
                        const int tubes = CastleParts - 3;
                        const float height = 6.5f;
                        // The tubes share the width evenly. At a width of 12, each is 1 wide and
                        // their centres run from -5.5 to 5.5.
                        var tubeWidth = width / tubes;
                        for (var i = 0; i < tubes; i++)
                        {
                            var x = (i + 0.5f) * tubeWidth - width / 2;
                            // Every other tube is higher, as on real bouncy castles.
                            var top = height * (i % 2 == 0 ? 0.92f : 0.74f);
                            // All parts use the same origin, the middle of the back edge, so they
                            // fit together without offsets. A tube stands at z from -tubeWidth to
                            // 0, and the factor 1.02 lets neighbours overlap so that no gap shows.
                            if (part == i + 3)
                                mesh.Paint(colors[i % 4])
                                    .Box(new(x, top / 2, -tubeWidth / 2), new(tubeWidth * 1.02f, top, tubeWidth), mesh.Coarse ? 0 : 0.7f);
                            if (part != 0)
                                continue;
                            // The floor is made of one strip per tube, all in part 0. The index i
                            // % 2 * 2 is 0 or 2, so yellow and cyan alternate. The top of the
                            // cushion is at 0.55, and its lower 0.35 lies below the origin.
                            mesh.Paint(colors[i % 2 * 2]).Box(new(x, 0.1f, -depth / 2), new(tubeWidth * 1.02f, 0.9f, depth), 0.3f);
                            // Quilting, so that the floor does not look empty from close by.
                            mesh.Paint(Color.Lerp(colors[i % 2 * 2], Palette.Navy, 0.22f));
                            // Seams follow every 1.6 from z = 1, with a small patch halfway to the
                            // next. They rise only 0.01 above the cushion.
                            for (var z = 1f; z < depth && !mesh.Coarse; z += 1.6f)
                                mesh.Box(new(x, 0.55f, -z), new(tubeWidth * 0.8f, 0.02f, 0.12f))
                                    .Box(new(x, 0.55f, -z - 0.8f), new(0.3f, 0.02f, 0.3f));
                        }
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            // The side at -x is part 1 and the side at +x is part 2.
                            if (part != (side < 0 ? 1 : 2))
                                continue;
                            // The three tubes lie 1.1 apart and have a radius of 0.62, so they
                            // overlap by 0.14 and form a closed wall.
                            for (var i = 0; i < 3; i++)
                                mesh.Paint(colors[(i + 1) % 4])
                                    .Rod(
                                        new(side * width / 2, 0.9f + i * 1.1f, -depth),
                                        new(side * width / 2, 0.9f + i * 1.1f, 0),
                                        0.62f,
                                        mesh.Coarse ? 5 : 8
                                    );
                            // A tower stands at the front and at the back end of each side. The
                            // roof begins where the cylinder ends, at 5.2, and its tip is at 8.2.
                            // Its radius of 2.1 overhangs the tower's upper radius of 1.5.
                            foreach (var z in (ReadOnlySpan<float>)[-depth, -tubeWidth / 2])
                                mesh.Paint(Palette.Yellow)
                                    .Cylinder(new(side * width / 2, 0, z), 1.7f, height * 0.8f, mesh.Coarse ? 6 : 12, 1.5f)
                                    .Paint(Palette.RailRed)
                                    .Cone(new(side * width / 2, height * 0.8f, z), 2.1f, 3, mesh.Coarse ? 6 : 12);
                        }
                    }
                )
        );

    /// <summary>
    /// A free-standing house front, as built for films. It faces -z and has a gate as large as a car.
    /// </summary>
    public static Mesh HouseFront(int kind, float width, float height) =>
        ContentStore.Shared(
            $"mesh house front {kind % 3} {width} {height}",
            () =>
                new MeshBuilder((ulong)(740 + kind % 3)) { Variation = 0.02f }.Build(
                    $"house front {kind % 3}",
                    mesh =>
                    {
                        var half = width / 2;
                        // This is the width of the wall on each side of the gate. The width must
                        // exceed 3.4 and the height 5.8, or the pieces would have no positive
                        // size.
                        var side = half - GateHalfWidth;
                        mesh.Paint(
                            (kind % 3) switch
                            {
                                0 => Palette.Yellow,
                                1 => Color.Hex("FF9FB8"),
                                _ => Color.Hex("7FD0F0"),
                            }
                        );
                        // With a width of 10, side is 3.3 and the centre is at 3.35, so the wall
                        // spans 1.7 to 5 and leaves the gate open.
                        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
                            mesh.Box(new(x * (half - side / 2), height / 2, 0), new(side, height, 0.3f));
                        // This piece closes the wall above the gate. With a height of 8, it spans
                        // 5.8 to 8.
                        mesh.Box(new(0, (height + GateHeight) / 2, 0), new(2 * GateHalfWidth, height - GateHeight, 0.3f));
                        mesh.Paint(Palette.White).Box(new(0, height - 0.25f, -0.1f), new(width, 0.5f, 0.6f), mesh.Coarse ? 0 : 0.08f);
                        if (mesh.Coarse)
                            return;
                        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
                        {
                            // The door posts start exactly at GateHalfWidth and extend outwards to
                            // 1.94, so they do not narrow the opening.
                            mesh.Paint(Palette.White)
                                .Box(new(x * (GateHalfWidth + 0.12f), GateHeight / 2, -0.06f), new(0.24f, GateHeight, 0.4f));
                            // A height of 8 gives windows at 1.6, 3.9 and 6.2. The limit keeps
                            // them below the cornice. The navy pane is smaller than its frame and
                            // 0.04 further forward, so a white rim of 0.12 remains around it.
                            for (var y = 1.6f; y < height - 1.5f; y += 2.3f)
                                mesh.Paint(Palette.White)
                                    .Box(new(x * (half - side / 2), y, -0.08f), new(0.9f, 1.3f, 0.3f))
                                    .Paint(Palette.Navy)
                                    .Box(new(x * (half - side / 2), y, -0.12f), new(0.66f, 1.06f, 0.3f));
                        }
                        // The extra 0.48 is the width of both posts, so this bar ends flush with
                        // their outer edges.
                        mesh.Paint(Palette.White).Box(new(0, GateHeight + 0.12f, -0.06f), new(2 * GateHalfWidth + 0.48f, 0.24f, 0.4f));
                        // Beams that hold up the house front from behind.
                        mesh.Paint(Palette.WoodLight);
                        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
                            mesh.Beam(new(x * (half - 0.4f), 0, 0.25f), new(x * (half - 0.4f), height, 0.25f), 0.25f);
                        // The cross beam has to stay above the opening. With a height of 8 it lies
                        // at 6.4, but at heights below about 7.4 it would reach into the gate.
                        mesh.Beam(new(-half, height * 0.8f, 0.25f), new(half, height * 0.8f, 0.25f), 0.25f);
                    }
                )
        );

    /// <summary>Paper that is painted like a wooden gate. It closes the opening in a house front.</summary>
    public static Mesh GatePaper =>
        ContentStore.Shared(
            "mesh gate paper",
            static () =>
                new MeshBuilder(743) { Variation = 0.02f }.Build(
                    "gate paper",
                    static mesh =>
                    {
                        // The sheet takes its size from the gate constants, so it keeps filling
                        // the opening when they change.
                        mesh.Paint(Palette.Wood).Box(new(0, GateHeight / 2, 0), new(2 * GateHalfWidth, GateHeight, 0.06f));
                        mesh.Paint(Palette.WoodLight);
                        // The four planks are centred at -1.2, -0.4, 0.4 and 1.2, with gaps of
                        // 0.2. They stand out toward -z only, so the back stays plain.
                        for (var i = 0; i < (mesh.Coarse ? 0 : 4); i++)
                            mesh.Box(new((i - 1.5f) * 0.8f, GateHeight / 2, -0.03f), new(0.6f, GateHeight - 0.6f, 0.06f));
                    }
                )
        );
}

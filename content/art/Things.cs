/*
 * Makes the meshes of small props and houses from painted primitive shapes. Members hand
 * ContentStore.Shared a text key and a function that builds the mesh, so whatever changes the look
 * of a mesh has to be reflected in its key. Inside that function a MeshBuilder collects shapes,
 * each in the colour painted last. Many props also have a simpler shape for long distances, made
 * either by a second builder that is passed to Build or by a function that checks mesh.Coarse.
 * Crates share CrateOf, coins share MakeCoin, and PutHouse alone places its mesh in a scene.
 */
namespace GameContent;

/// <summary>Meshes of small objects: cones, crates, barrels, flags, coins, houses.</summary>
internal static class Things
{
    public static Mesh Cone => ContentStore.Shared("mesh cone", static () =>
    {
        var mesh = new MeshBuilder(3) { Variation = 0.03f, Unseen = -Vector3.UnitY };
        mesh.Paint(Palette.ConeOrange).Box(new Vector3(0, 0.04f, 0), new Vector3(0.62f, 0.08f, 0.62f), 0.03f);
        Vector2[] profile = [new(0.23f, 0.08f), new(0.17f, 0.3f), new(0.125f, 0.47f), new(0.08f, 0.63f), new(0.04f, 0.8f)];
        // Ring n is the strip between profile points n and n + 1. Rings 1 and 3 are white, so the
        // white bands lie at heights 0.3 to 0.47 and 0.63 to 0.8.
        mesh.Lathe(profile, 10, static (ring, _) => ring % 2 == 1 ? Palette.White : Palette.ConeOrange);
        var far = new MeshBuilder(3) { Unseen = -Vector3.UnitY };
        // The far cone has no bands. Its single colour, orange mixed with 35 % white, stands in
        // for them.
        far.Paint(Color.Lerp(Palette.ConeOrange, Palette.White, 0.35f)).Cone(Vector3.Zero, 0.24f, 0.82f, 5);
        return mesh.Build("cone", far);
    });

    /// <summary>A stack of tyres at the edge of a track.</summary>
    public static Mesh Tyres(int kind) => ContentStore.Shared($"mesh tyres {kind % 3}", () =>
    {
        // One colour per tyre, from the bottom up. Only the top tyre depends on the kind, which is
        // why the remainder by 3 is enough for the key.
        Color[] colors = [Palette.Tyre, Palette.White, kind % 3 == 0 ? Palette.Tyre : kind % 3 == 1 ? Palette.RailRed : Palette.SteelBlue];
        return new MeshBuilder(8) { Variation = 0.03f }.Build($"tyres {kind % 3}", mesh =>
        {
            // Each tyre is 0.34 high and starts 0.36 above the one below, and the stack shifts by
            // 0.05 along x per tyre. The middle tyre goes without end faces because its neighbours
            // hide them.
            for (var i = 0; i < 3; i++)
                mesh.Paint(colors[i]).Cylinder(new Vector3(i * 0.05f, i * 0.36f, 0), 0.62f, 0.34f, 8, 0.58f, closed: i != 1);
            // The dark disc looks like the hole of the top tyre. Its place follows from the loop:
            // x is 2 * 0.05, and y is 2 * 0.36 + 0.34 = 1.06. Change them together.
            if (!mesh.Coarse)
                mesh.Paint(Palette.Dark).Cylinder(new Vector3(0.1f, 1.06f, 0), 0.3f, 0.02f, 6);
        });
    });

    /// <summary>A bale of straw, tied twice. It lies along x.</summary>
    public static Mesh Bale =>
        ContentStore.Shared(
            "mesh bale",
            static () =>
                new MeshBuilder(9) { Variation = 0.05f }.Build(
                    "bale",
                    static mesh =>
                    {
                        mesh.Paint(Palette.Straw);
                        // The coarse bale is a plain box with the same outer size as the detailed
                        // one, 2 by 1 by 1.1, so the outline keeps its size when the two are
                        // exchanged. It returns before the Push below, so there is nothing to pop.
                        if (mesh.Coarse)
                        {
                            mesh.Box(new Vector3(0, 0.5f, 0), new Vector3(2, 1, 1.1f));
                            return;
                        }
                        mesh.Push().Move(0, 0.5f, 0);
                        // The section lists z and then y around the bale's middle, with the
                        // corners cut off by 0.1. The move by 0.5 puts the underside on the
                        // ground.
                        mesh.Sweep(
                            [new(-1, 0, 0), new(1, 0, 0)],
                            [
                                new(0.55f, -0.4f),
                                new(0.55f, 0.4f),
                                new(0.45f, 0.5f),
                                new(-0.45f, 0.5f),
                                new(-0.55f, 0.4f),
                                new(-0.55f, -0.4f),
                                new(-0.45f, -0.5f),
                                new(0.45f, -0.5f),
                            ]
                        );
                        // Adds the strings around the bale, without end faces, which would flicker through the straw.
                        mesh.Paint(Palette.Wood);
                        // Each string is 0.08 wide and lies 0.02 outside the straw. The first
                        // point of the section is repeated at the end so that the open sweep still
                        // goes all the way round.
                        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
                            mesh.Sweep(
                                [new(x - 0.04f, 0, 0), new(x + 0.04f, 0, 0)],
                                [new(0.57f, -0.52f), new(0.57f, 0.52f), new(-0.57f, 0.52f), new(-0.57f, -0.52f), new(0.57f, -0.52f)],
                                closed: false
                            );
                        // Loose stalks on each long side of the bale: where a stalk starts along the bale and across it, and how far it
                        // leans.
                        ReadOnlySpan<Vector3> stalks =
                        [
                            new(-0.95f, 0.3f, -0.08f),
                            new(-0.9f, -0.22f, 0.1f),
                            new(-0.4f, 0.12f, 0.12f),
                            new(-0.35f, -0.3f, -0.05f),
                            new(-0.1f, 0.34f, -0.14f),
                            new(0.3f, -0.12f, 0.1f),
                            new(0.35f, 0.2f, 0.06f),
                        ];
                        // Repeats the same stalks on the four long sides by turning about x in
                        // steps of 90 degrees.
                        for (var side = 0; side < 4; side++)
                        {
                            // Even sides are the top and bottom, 0.5 from the middle, and odd
                            // sides are 0.55 from it. The stalks float 0.01 above the straw, since
                            // in the same plane they would flicker.
                            var height = side % 2 == 0 ? 0.51f : 0.56f;
                            mesh.Push().Turn(side * 90, 0, 0);
                            for (var i = 0; i < stalks.Length; i++)
                            {
                                var x = stalks[i].X;
                                var z = stalks[i].Y;
                                var lean = stalks[i].Z;
                                // Adding the side to the index swaps light and dark from one side
                                // to the next, which makes the repeated pattern harder to notice.
                                // A stalk reaches 0.6 along x, so a start above 0.4 would stick
                                // out beyond the end of the bale.
                                mesh.Paint((i + side) % 2 == 0 ? Palette.StrawLight : Palette.StrawDark)
                                    .Face(default, new(x, height, z), new(x, height, z + 0.08f), new(x + 0.6f, height, z + lean));
                            }
                            mesh.Pop();
                        }
                        mesh.Pop();
                    }
                )
        );

    /// <summary>A bale for the edge of a track. Every third bale has a painted cover.</summary>
    public static Mesh TrackBale(int number) =>
        number % 3 != 1
            ? Bale
            : ContentStore.Shared(
                "mesh track bale",
                static () =>
                    new MeshBuilder(10) { Variation = 0.03f }
                        .Add(Bale)
                        .Paint(Palette.SteelBlue)
                        .Box(new Vector3(0, 0.5f, 0), new Vector3(1.5f, 1.06f, 1.16f), 0.06f)
                        .Paint(Palette.White)
                        .Box(new Vector3(0, 0.5f, 0), new Vector3(0.5f, 1.08f, 1.18f), 0.06f)
                        .Build("track bale")
            );

    /// <summary>A wooden crate, one metre wide, with the origin in its middle.</summary>
    public static Mesh Crate => CrateOf("crate", Color.Hex("E3AC6A"), Color.Hex("9A6638"), Color.Hex("B97A45"));

    /// <summary>
    /// The name must differ from that of the other crate, because CrateOf builds the key from the
    /// name alone.
    /// </summary>
    public static Mesh BlueCrate => CrateOf("blue crate", Palette.SteelBlue, Color.Hex("2A4FA8"), Palette.White);

    /// <summary>One side of a burst crate, with broken boards.</summary>
    public static Mesh CrateSide => ContentStore.Shared("mesh crate side", static () =>
    {
        var mesh = new MeshBuilder(4) { Variation = 0.05f };
        // For each board: X is its middle, Y the height of its top at the +x edge, Z the height of
        // its top at the -x edge, and W its lower end. The first board thus slopes from 0.5 down
        // to -0.2. Boards are 0.28 wide and 0.31 apart, which leaves gaps of 0.03.
        ReadOnlySpan<Vector4> boards = [new(-0.31f, 0.5f, -0.2f, -0.44f), new(0, 0.24f, 0.42f, -0.5f), new(0.31f, 0.5f, 0.3f, -0.12f)];
        mesh.Paint("C98747");
        foreach (var board in boards)
            mesh.Push()
                .Move(board.X, 0, 0)
                .Plate(
                    [
                        new(-0.14f, board.W),
                        new(0.02f, board.W + 0.1f),
                        new(0.14f, board.W - 0.05f),
                        new(0.14f, board.Y),
                        new(0.03f, board.Y - 0.12f),
                        new(-0.14f, board.Z),
                    ],
                    0.06f
                )
                .Pop();
        mesh.Paint("9A6638");
        // The battens are 0.96 wide and so reach just past the boards, which end at -0.45 and
        // 0.45. Their heights are chosen so that both cross all three boards, including the short
        // one that ends near -0.12.
        foreach (var y in new[] { -0.06f, 0.16f })
            mesh.Box(new Vector3(0, y, 0.05f), new Vector3(0.96f, 0.11f, 0.07f));
        return mesh.Build("crate side");
    });

    /// <summary>
    /// The colours are not part of the key, so each set of colours needs a name of its own.
    /// </summary>
    private static Mesh CrateOf(string name, Color boards, Color gaps, Color battens) => ContentStore.Shared("mesh " + name, () =>
    {
        var mesh = new MeshBuilder(4) { Variation = 0.05f };
        mesh.Paint(boards).Box(Vector3.Zero, new Vector3(0.92f));
        // Gaps between the boards.
        mesh.Paint(gaps);
        // The gaps are not cut out: they are thin dark slabs that stand 0.003 out of the 0.92
        // cube. The first slab shows on the top, the bottom and both z sides. The second is only
        // 0.91 high, so it shows on the x sides alone and draws no crossing lines on the top.
        foreach (var x in new[] { -0.15f, 0.15f })
            mesh.Box(new Vector3(x, 0, 0), new Vector3(0.026f, 0.926f, 0.926f))
                .Box(new Vector3(0, 0, x), new Vector3(0.926f, 0.91f, 0.026f));
        mesh.Paint(battens);
        // Battens without end faces, which would overlap each other.
        ReadOnlySpan<Vector2> around = [new(0.06f, 0.06f), new(-0.06f, 0.06f), new(-0.06f, -0.06f), new(0.06f, -0.06f), new(0.06f, 0.06f)];
        // The four pairs of a and b give one batten along each axis, 12 in all, one per edge of
        // the cube. A batten's middle is at 0.44 and it reaches 0.06 further, which makes the
        // crate exactly one metre wide.
        foreach (var a in new[] { -0.44f, 0.44f })
            foreach (var b in new[] { -0.44f, 0.44f })
            {
                mesh.Sweep([new(-0.5f, a, b), new(0.5f, a, b)], around, closed: false);
                mesh.Sweep([new(a, -0.5f, b), new(a, 0.5f, b)], around, closed: false);
                mesh.Sweep([new(a, b, -0.5f), new(a, b, 0.5f)], around, closed: false);
            }
        // The simple crate is drawn from far away and also casts the shadow. The simple crate is no larger than the detailed one.
        // Otherwise the detailed crate would be in its own shadow.
        return mesh.Build(name, new MeshBuilder(4).Paint("D0954F").Box(Vector3.Zero, new Vector3(0.92f)));
    });

    /// <summary>
    /// The origin is in the middle of the barrel, so a barrel that stands on the ground must be
    /// placed 0.55 above it.
    /// </summary>
    public static Mesh Barrel(int kind) => ContentStore.Shared($"mesh barrel {kind}", () =>
    {
        var color = kind switch { 0 => Palette.RailRed, 1 => Palette.SteelBlue, _ => Palette.Yellow };
        var mesh = new MeshBuilder(5) { Variation = 0.04f };
        Vector2[] profile =
        [
            new(0.36f, -0.55f), new(0.4f, -0.5f), new(0.4f, -0.2f), new(0.43f, -0.17f), new(0.4f, -0.14f),
            new(0.4f, 0.14f), new(0.43f, 0.17f), new(0.4f, 0.2f), new(0.4f, 0.5f), new(0.36f, 0.55f),
        ];
        // Ring 4 lies between the two ribs, from -0.14 to 0.14. Adding a point earlier in the
        // profile would move the white band.
        mesh.Lathe(profile, 12, (ring, _) => ring == 4 ? Palette.White : color);
        var far = new MeshBuilder(5) { Variation = 0.04f };
        // Without the ribs, the same white band is ring 1 here. Keep its heights equal to those of
        // the detailed barrel, or the band will jump when the meshes are exchanged.
        far.Lathe(
            [new(0.4f, -0.55f), new(0.4f, -0.14f), new(0.4f, 0.14f), new(0.4f, 0.55f)],
            7,
            (ring, _) => ring == 1 ? Palette.White : color
        );
        return mesh.Build($"barrel {kind}", far);
    });

    /// <summary>A pole with a pennant that points to +x.</summary>
    public static Mesh Flag(int kind) => ContentStore.Shared($"mesh flag {kind}", () =>
    {
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.Green];
        var mesh = new MeshBuilder(6) { Variation = 0.03f };
        mesh.Paint(Palette.White).Cylinder(Vector3.Zero, 0.05f, 2.6f, 6);
        // The colours repeat after four kinds: kind 5 gives 5 % 4 = 1, yellow. The kind must not
        // be negative, because the remainder would then be an invalid index.
        mesh.Paint(colors[kind % colors.Length]);
        // The texture coordinate tells how far the wind moves a point, in metres. The pennant's tip moves most.
        mesh.TextureMap = static at => new Vector2(at.X * at.X * 0.17f, 0);
        // Points c and d lie halfway along the straight edges from the pole to the tip. They let
        // the pennant bend in the wind: it moves by 0 at the pole, about 0.06 at x = 0.6 and about
        // 0.24 at the tip.
        var a = new Vector3(0, 2.55f, 0);
        var b = new Vector3(0, 1.85f, 0);
        var c = new Vector3(0.6f, 2.025f, 0.04f);
        var d = new Vector3(0.6f, 2.375f, 0.04f);
        var tip = new Vector3(1.2f, 2.2f, 0.08f);
        // Each face is added twice, with its corners in opposite order, so that the pennant is
        // visible from both sides.
        mesh.Quad(a, b, c, d).Triangle(d, c, tip).Quad(d, c, b, a).Triangle(d, tip, c);
        return mesh.Build($"flag {kind}");
    });

    /// <summary>A coin that stands upright and faces -z.</summary>
    public static Mesh Coin => ContentStore.Shared("mesh coin", static () => MakeCoin("coin"));

    /// <summary>
    /// A coin that keeps its details at any distance, for coins that look large even from far away.
    /// </summary>
    public static Mesh ClearCoin => ContentStore.Shared("mesh clear coin", static () =>
    {
        // Makes a mesh of its own instead of taking Coin, because setting FarFrom on the shared
        // mesh would affect every ordinary coin too.
        var coin = MakeCoin("clear coin");
        coin.FarFrom = float.PositiveInfinity;
        return coin;
    });

    private static Mesh MakeCoin(string name)
    {
        var mesh = new MeshBuilder(7) { Variation = 0.02f };
        // The lathe turns its profile around y. This quarter turn lays that axis along z, so that
        // the coin stands upright.
        mesh.Push().Turn(90, 0, 0);
        Vector2[] profile =
        [
            new(0.01f, -0.06f),
            new(0.44f, -0.06f),
            new(0.46f, -0.12f),
            new(0.6f, -0.12f),
            new(0.64f, -0.07f),
            new(0.64f, 0.07f),
            new(0.6f, 0.12f),
            new(0.46f, 0.12f),
            new(0.44f, 0.06f),
            new(0.01f, 0.06f),
        ];
        // Rings 0 and 8 are the two flat faces, and rings 1 and 7 the steps up to the raised rim.
        // The profile is symmetrical, so both sides look alike.
        mesh.Lathe(
            profile,
            16,
            static (ring, _) =>
                ring is 0 or 8 ? Color.Hex("FFE27A")
                : ring is 1 or 7 ? Palette.GoldDark
                : Palette.Gold
        );
        mesh.Pop();
        // Added after the Pop, so its measurements are those of the upright coin. The mark reaches
        // 0.1 to each side, above the face at 0.06 but below the rim at 0.12, and it covers the
        // small hole that the profile leaves at radius 0.01.
        mesh.Paint(Palette.GoldDark).Box(Vector3.Zero, new Vector3(0.13f, 0.44f, 0.2f), 0.03f);
        var far = new MeshBuilder(7).Push().Turn(90, 0, 0);
        far.Paint(Palette.Gold).Lathe([new(0.6f, -0.05f), new(0.6f, 0.05f)], 10);
        return mesh.Build(name, far);
    }

    /// <summary>A house. Its windows are lit at night.</summary>
    public static SceneObject PutHouse(SceneBuilder s, SceneObject parent, int kind, Vector3 at, float turn, float size = 1) =>
        s.Put(
            "House",
            House(kind, Daylight.IsNight),
            Daylight.IsNight ? Paints.Shining : Paints.Matte,
            parent,
            at,
            new Vector3(0, turn, 0),
            size
        );

    /// <summary>
    /// The origin is on the ground in the middle of the house. A higher kind is wider and taller:
    /// kind 0 is 6 by 3.4, kind 1 is 7 by 4. The depth stays 7.
    /// </summary>
    public static Mesh House(int kind, bool isLit = false) => ContentStore.Shared($"mesh house {kind} {isLit}", () =>
    {
        var mesh = new MeshBuilder((ulong)(8 + kind)) { Variation = 0.04f };
        var width = 6f + kind;
        var depth = 7f;
        var height = 3.4f + kind * 0.6f;
        // Darkens the walls at night: otherwise white walls would outshine the lit windows.
        var dark = isLit ? Color.Hex("A09CDC") : Color.White;
        mesh.Paint((kind == 1 ? Palette.Sand : Palette.White) * dark).Box(new Vector3(0, height / 2, 0), new Vector3(width, height, depth));
        mesh.Paint((kind == 0 ? Palette.RailRed : kind == 1 ? Palette.SteelBlue : Palette.ConeOrange) * dark);
        // The roof extends 0.6 beyond the walls on all sides, and its ridge runs along z from a to
        // b. The eaves are 0.3 below the top of the walls, yet the slope still passes above the
        // wall's edge: about 0.18 above it for kind 0.
        var w = width / 2 + 0.6f;
        var d = depth / 2 + 0.6f;
        var top = height + 2.6f;
        var a = new Vector3(0, top, -d);
        var b = new Vector3(0, top, d);
        mesh.Quad(new Vector3(-w, height - 0.3f, -d), a, b, new Vector3(-w, height - 0.3f, d))
            .Quad(a, new Vector3(w, height - 0.3f, -d), new Vector3(w, height - 0.3f, d), b);
        // The same two slopes with their corners in reverse order, so that the roof is also
        // visible from below, where it overhangs.
        mesh.Quad(new Vector3(-w, height - 0.3f, d), b, a, new Vector3(-w, height - 0.3f, -d))
            .Quad(b, new Vector3(w, height - 0.3f, d), new Vector3(w, height - 0.3f, -d), a);
        mesh.Paint(Palette.White * dark);
        // The gables close the triangle between the walls and the roof. Their tips stay 0.25 below
        // the ridge so that they do not pierce the roof.
        foreach (var z in new[] { -depth / 2, depth / 2 })
            mesh.Triangle(new Vector3(-width / 2, height, z), new Vector3(0, top - 0.25f, z), new Vector3(width / 2, height, z))
                .Triangle(new Vector3(-width / 2, height, z), new Vector3(width / 2, height, z), new Vector3(0, top - 0.25f, z));
        mesh.Paint(Palette.Wood).Box(new Vector3(0, 1.1f, -depth / 2), new Vector3(1.2f, 2.2f, 0.16f), 0.04f);
        // Lit windows are larger, so that they are seen from afar.
        var half = isLit ? 1.1f : 0.6f;
        // Unlike the walls and the roof, the windows are not multiplied by dark, so they keep
        // their full brightness at night.
        mesh.Paint(isLit ? Color.Hex("FFC95C").WithAlpha(0) : Color.Hex("8FD3F2"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The front windows have the same size by day and by night. For kind 0 they start 1.25
            // from the middle, clear of the door, which ends at 0.6.
            mesh.Box(new Vector3(side * width * 0.3f, 1.9f, -depth / 2), new Vector3(1.1f, 1.1f, 0.16f), 0.04f);
            foreach (var z in (ReadOnlySpan<float>)[-1.7f, 1.7f])
            {
                // Lies 0.02 outside the wall, because a face in the same plane would flicker. Lit
                // windows grow only along z: from 0.6 to 2.8 instead of 1.1 to 2.3, still within
                // the wall, which ends at 3.5.
                var x = side * (width / 2 + 0.02f);
                var near = z - half;
                var far = z + half;
                mesh.Face(Vector3.Zero, new(x, 1.3f, near), new(x, 2.6f, near), new(x, 2.6f, far), new(x, 1.3f, far));
            }
        }
        return mesh.Build($"house {kind}");
    });
}

/*
 * Builds the sea scenery in code: props, plants, animals, a wreck, mines and a shaft of light.
 * Members pass ContentStore.Shared a text key and a factory, and the factory fills a MeshBuilder
 * with simple solids and calls Build. Where Build takes a callback, the shape often reads
 * mesh.Coarse to make a version with fewer parts; kelp instead hands over a second, simpler
 * builder. Paint sets the colour for the shapes that follow it, and Push and Pop bracket a local
 * position and turn, so the order of calls inside a chain matters. Fixed seeds and plain formulas
 * shape the models.
 */
namespace GameContent;

/// <summary>Plants, animals and wrecks below the sea.</summary>
internal static class ReefThings
{
    private static readonly Color Kelp = Color.Hex("3FA86A");
    private static readonly Color KelpLight = Color.Hex("9ACB4E");
    private static readonly Color Plank = Color.Hex("9C6B4A");
    /// <summary>
    /// The order and the count both matter. Plant splits its number into a shape, kind % 8, and a
    /// colour, kind / 8 % 5: kind 17 gives shape 1, tubes, in colour 2. Anemone uses entries 2 and
    /// 4 directly, and brain corals and fish step through the list from their own index, so moving
    /// or adding a colour repaints them too.
    /// </summary>
    private static readonly Color[] Corals =
    [
        Color.Hex("FF6F7D"),
        Color.Hex("FF9A3D"),
        Color.Hex("B45CE0"),
        Color.Hex("FFD04F"),
        Color.Hex("F45FB0"),
    ];

    /// <summary>
    /// Each read makes a new PropKit, while the meshes inside it are asked for through
    /// ContentStore.Shared. The three amphora numbers match the three band colours that Amphora
    /// chooses between.
    /// </summary>
    public static PropKit Props =>
        new(Chest, [Amphora(0), Amphora(1), Amphora(2)], Anemone)
        {
            HasSteel = false,
            Pieces = [Palette.Gold, Palette.Yellow, Plank, Color.Hex("E07A4A")],
        };

    /// <summary>A full treasure chest.</summary>
    private static Mesh Chest =>
        ContentStore.Shared(
            "mesh treasure chest",
            static () =>
                new MeshBuilder(1501) { Variation = 0.04f }.Build(
                    "treasure chest",
                    static mesh =>
                    {
                        // The gold layer is narrower than the box, 0.84 against 0.92, and its top
                        // is at 0.33 while the wood ends at 0.23, so it shows as a heap inside a
                        // wooden rim.
                        mesh.Paint(Plank)
                            .Box(new(0, -0.12f, 0), new(0.92f, 0.7f, 0.92f), 0.04f)
                            .Paint(Palette.Gold)
                            .Box(new(0, 0.25f, 0), new(0.84f, 0.16f, 0.84f), 0.07f);
                        // The straps keep the gold paint set above. They are 0.97 deep on a body
                        // 0.92 deep, so they stand out 0.025 at the front and back instead of
                        // sharing a surface with the wood.
                        foreach (var x in (ReadOnlySpan<float>)[-0.32f, 0.32f])
                            mesh.Box(new(x, -0.1f, 0), new(0.12f, 0.72f, 0.97f));
                        // The lock sits on the -z side, opposite the lid's hinge at z = 0.42.
                        // Treasure is the other way round, with its lock on +z.
                        mesh.Box(new(0, 0, -0.47f), new(0.2f, 0.24f, 0.06f), 0.02f);
                        // The open lid.
                        mesh.Paint(Color.Hex("B9805A"))
                            .Push()
                            .Move(0, 0.3f, 0.42f)
                            .Turn(-62, 0, 0)
                            .Box(new(0, 0.06f, -0.34f), new(0.96f, 0.14f, 0.7f), 0.05f)
                            .Pop();
                    }
                )
        );

    /// <summary>An open treasure chest. Gold spills over its rim on the +z side.</summary>
    public static Mesh Treasure =>
        ContentStore.Shared(
            "mesh found treasure",
            static () =>
                new MeshBuilder(1503) { Variation = 0.03f }.Build(
                    "found treasure",
                    static mesh =>
                    {
                        var wood = Color.Hex("A8562C");
                        var gold = Palette.Yellow.WithAlpha(0.4f);
                        // The rim and the straps are a little larger than the wooden body, so
                        // their faces lie outside it and don't flicker against it.
                        mesh.Paint(wood)
                            .Box(default, new(1.3f, 0.6f, 0.8f), 0.04f)
                            .Paint(gold)
                            .Box(new(0, 0.28f, 0), new(1.38f, 0.12f, 0.88f), 0.03f)
                            .Box(new(0, 0.12f, 0.42f), new(0.26f, 0.3f, 0.08f), 0.03f);
                        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
                            mesh.Box(new(x, 0, 0), new(0.14f, 0.66f, 0.86f), 0.02f);
                        // The open lid, shaped like half a barrel and red inside.
                        mesh.Push().Move(0, 0.34f, -0.4f).Turn(-104, 0, 0);
                        // The lid is drawn in the space set by the Push above, where z = 0 is the
                        // hinge. The outline runs from 0 to 0.8, the depth of the chest, and rises
                        // to 0.4.
                        mesh.Paint(gold)
                            .Side(
                                1.38f,
                                0.03f,
                                new(0, 0),
                                new(0.04f, 0.24f),
                                new(0.24f, 0.4f),
                                new(0.56f, 0.4f),
                                new(0.76f, 0.24f),
                                new(0.8f, 0)
                            );
                        // The red lining has to come before the Pop, because it tilts together
                        // with the lid. After the Pop, positions are relative to the chest again.
                        mesh.Paint(Palette.RailRed).Box(new(0, -0.02f, 0.42f), new(1.14f, 0.06f, 0.58f), 0.02f).Pop();
                        mesh.Paint(gold).Blob(new(0, 0.3f, 0), new Vector3(0.6f, 0.34f, 0.36f), 0.06f, 1);
                        // A step of 2.4 radians is close to the golden angle, so the 11 coins
                        // spread around the heap without forming rows.
                        for (var i = 0; i < 11; i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * 2.4f);
                            // Coins lie at 0.5 in the middle and sink to 0.4 towards the ends,
                            // following the rounded heap. Their centre is shifted by 0.1, so z
                            // runs from about -0.2 to 0.4 and the coins reach the +z rim.
                            mesh.Push()
                                .Move(cos * 0.46f, 0.5f - Math.Abs(cos) * 0.1f, 0.1f + sin * 0.3f)
                                .Turn(50 + sin * 40, i * 50, 0)
                                .Cylinder(default, 0.15f, 0.05f, 10)
                                .Pop();
                        }
                        // The heap's top is near 0.64, so these two gems, centred at about 0.6,
                        // are half sunk in the gold.
                        mesh.Paint(Palette.RailRed.WithAlpha(0.3f))
                            .Blob(new(0.2f, 0.62f, 0.2f), 0.13f, 0, 0)
                            .Paint(Palette.Cyan.WithAlpha(0.3f))
                            .Blob(new(-0.24f, 0.6f, 0.24f), 0.12f, 0, 0);
                    }
                )
        );

    private static Mesh Amphora(int kind) => ContentStore.Shared($"mesh amphora {kind}", () =>
    {
        // Pairs of radius and height from the foot at -0.55 to the lip at 0.55. The painted band
        // goes by position in this list: ring 2 is by the widest point, radius 0.4, so a point
        // added before it would move the band.
        Vector2[] profile =
        [
            new(0.14f, -0.55f),
            new(0.34f, -0.2f),
            new(0.4f, 0.06f),
            new(0.3f, 0.28f),
            new(0.14f, 0.38f),
            new(0.14f, 0.48f),
            new(0.22f, 0.55f),
        ];
        // Kind 0 is navy, 1 is white, and any other number is cyan.
        var band = kind == 0 ? Palette.Navy : kind == 1 ? Palette.White : Palette.Cyan;
        // The colour callback returns null for the other rings, which leaves them in the clay
        // colour painted before.
        return new MeshBuilder((ulong)(1502 + kind)) { Variation = 0.04f }
            .Paint(Color.Hex("E07A4A"))
            .Lathe(profile, 12, (ring, _) => ring == 2 ? band : null)
            .Build($"amphora {kind}");
    });

    public static Mesh Anemone => ContentStore.Shared("mesh anemone", static () =>
    {
        var mesh = new MeshBuilder(1506) { Variation = 0.04f };
        // The last Paint draws nothing here; it sets the colour of the arms made in the loop.
        mesh.Paint(Corals[2]).Cylinder(default, 0.26f, 0.4f, 8, 0.2f).Paint(Corals[4]);
        // Seven arms at steps of 0.9 radians end at 5.4, which leaves a gap of 0.88 back to the
        // first, so the ring looks even.
        for (var i = 0; i < 7; i++)
            mesh.Rod(new(0, 0.36f, 0), new(MathF.Cos(i * 0.9f) * 0.34f, 0.78f, MathF.Sin(i * 0.9f) * 0.34f), 0.07f, 4, 0.03f);
        return mesh.Build("anemone");
    });

    /// <summary>A plant for the reef, by number: a coral in one of several colours, or kelp.</summary>
    public static Mesh Plant(int kind, bool far) => (kind % 8) switch
    {
        0 or 4 => Fan(kind / 8 % Corals.Length),
        1 or 6 => Tubes(kind / 8 % Corals.Length),
        2 or 5 => Brain(kind / 8 % Corals.Length),
        _ => Weed(kind % 3, far),
    };

    /// <summary>Kelp that sways in the water, most of all at its top.</summary>
    private static Mesh Weed(int kind, bool far) => ContentStore.Shared($"mesh kelp {kind} {far}", () =>
    {
        // The seed depends on kind but not on far, so the near and far plants of one kind start
        // from the same seed.
        var mesh = new MeshBuilder((ulong)(1510 + kind)) { Variation = 0.06f };
        var simple = new MeshBuilder { Variation = 0.06f };
        // Strands 0 and 1 go into both builders with the same foot and height, so the simple
        // version stands where the full one does. Near kelp has 4 strands of 5 leaves, far kelp 2
        // of 5, and the simple one 2 of 2.
        for (var strand = 0; strand < (far ? 2 : 4); strand++)
        {
            AddStrand(mesh, strand, 5);
            if (strand < 2)
                AddStrand(simple, strand, 2);
        }
        return mesh.Build($"kelp {kind}", simple);

        // Uses kind from the enclosing method. The leaf count only divides the strand's height, so
        // 2 leaves reach about as high as 5.
        void AddStrand(MeshBuilder made, int strand, int leaves)
        {
            var (sin, cos) = MathF.SinCos(strand * 1.9f + kind);
            var foot = new Vector3(cos, 0, sin) * 0.9f;
            // Gives 9, 12 or 15: strand 2 of kind 2 has 4 % 3 = 1, so 12. Neighbouring strands
            // differ in height.
            var height = 9 + (strand + kind) % 3 * 3;
            // Puts a value that grows with the square of the height into the texture coordinate: 0
            // at the foot, 0.081 at 9 and 0.225 at 15. It is set before the leaves are added and
            // matches a sway that is strongest at the top.
            made.TextureMap = at => new Vector2(at.Y * at.Y * 0.001f, 0);
            for (var i = 0; i < leaves; i++)
            {
                // Height and leaf count are whole numbers, so the division rounds down: with
                // height 9 and 5 leaves, the leaves start at 0, 1, 3, 5 and 7.
                var low = foot + new Vector3(0.4f * MathF.Sin(i * 1.4f), i * height / leaves, 0);
                // The extra 0.25 makes a leaf end above the start of the next one, so the strand
                // has no gaps. The sideways offset is the one the next leaf starts with, because i
                // * 1.4 + 1.4 equals (i + 1) * 1.4.
                var high = foot + new Vector3(0.4f * MathF.Sin(i * 1.4f + 1.4f), (i + 1.25f) * height / leaves, 0);
                // Leaves get narrower upwards: the factor is 0.85 for the first and 0.53 for the
                // last of five.
                var side = new Vector3(cos, 0.25f, -sin) * (0.85f - 0.4f * i / leaves);
                // Each leaf is a diamond, widest 40% of the way up. The second quad has the same
                // corners in the opposite order, which gives the leaf a face on its other side.
                made.Paint((i + strand) % 2 == 0 ? Kelp : KelpLight)
                    .Quad(low, low + side + (high - low) * 0.4f, high, low - side + (high - low) * 0.4f)
                    .Quad(low, low - side + (high - low) * 0.4f, high, low + side + (high - low) * 0.4f);
            }
        }
    });

    /// <summary>A flat coral in the shape of a fan.</summary>
    private static Mesh Fan(int color) =>
        ContentStore.Shared(
            $"mesh fan coral {color}",
            () =>
                new MeshBuilder((ulong)(1520 + color)) { Variation = 0.05f }.Build(
                    $"fan coral {color}",
                    mesh =>
                    {
                        var tips = mesh.Coarse ? 5 : 9;
                        // An odd number of rim points, 19 or 11, lets the rim both start and end
                        // on a long tip, since even points are tips and odd ones are notches.
                        var rim = new Vector2[tips * 2 + 1];
                        for (var i = 0; i < rim.Length; i++)
                        {
                            // Spreads the points from 8 to 172 degrees. The f on 164 keeps the
                            // division from rounding down.
                            var (sin, cos) = MathF.SinCos((8 + i * 164f / (rim.Length - 1)) * Maths.ToRadians);
                            var reach = i % 2 == 0 ? 3.1f : 2.45f;
                            rim[i] = new Vector2(cos * reach, 0.7f + sin * reach * 1.15f);
                        }
                        // The rim ends on the left, so the stem's left corner must come first and
                        // the right one second. Swapped, the outline would cross itself.
                        mesh.Paint(Corals[color]).Plate([.. rim, new(-0.25f, 0), new(0.25f, 0)], 0.22f);
                        if (mesh.Coarse)
                            return;
                        mesh.Paint(Color.Lerp(Corals[color], Palette.White, 0.45f));
                        // Five pale ribs at 26, 58, 90, 122 and 154 degrees, even about the
                        // middle. Their reach of 2.4 stays just inside the notches at 2.45.
                        for (var i = 0; i < 5; i++)
                        {
                            var (sin, cos) = MathF.SinCos((26 + i * 32) * Maths.ToRadians);
                            mesh.Rod(new(0, 0.4f, 0), new(cos * 2.4f, 0.7f + sin * 2.8f, 0), 0.17f, 4, 0.13f);
                        }
                    }
                )
        );

    private static Mesh Tubes(int color) =>
        ContentStore.Shared(
            $"mesh tube sponge {color}",
            () =>
                new MeshBuilder((ulong)(1530 + color)) { Variation = 0.05f }.Build(
                    $"tube sponge {color}",
                    mesh =>
                    {
                        for (var i = 0; i < (mesh.Coarse ? 3 : 5); i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * 1.7f + color);
                            var foot = new Vector3(cos, 0, sin) * 0.7f;
                            // Heights repeat as 2.6, 3.9 and 5.2, so even the coarse version with
                            // three tubes has one of each.
                            var height = 2.6f + i % 3 * 1.3f;
                            // The lean uses the same sin and cos as the foot, so each tube tilts
                            // along its own direction from the middle, by 9 degrees in all.
                            mesh.Push()
                                .Move(foot)
                                .Turn(sin * 9, 0, -cos * 9)
                                .Paint(Corals[color])
                                .Cylinder(default, 0.42f, height, 8, 0.68f);
                            // A thin dark disc on the tube's end looks like an opening. It must be
                            // drawn before the Pop to lean with the tube.
                            mesh.Paint(Color.Lerp(Corals[color], Palette.Navy, 0.6f)).Cylinder(new(0, height, 0), 0.5f, 0.03f, 8).Pop();
                        }
                    }
                )
        );

    /// <summary>
    /// A large lump with a smaller one beside it, coloured two entries further on in Corals; the
    /// remainder wraps the index, so colour 4 pairs with colour 1.
    /// </summary>
    private static Mesh Brain(int color) =>
        ContentStore.Shared(
            $"mesh brain coral {color}",
            () =>
                new MeshBuilder((ulong)(1540 + color)) { Variation = 0.13f }.Build(
                    $"brain coral {color}",
                    mesh =>
                        mesh.Paint(Corals[color])
                            .Blob(new(0, 0.5f, 0), new Vector3(2.3f, 1.7f, 2.1f), 0.07f, 1)
                            .Paint(Corals[(color + 2) % Corals.Length])
                            .Blob(new(2.1f, 0.2f, 0.7f), 1.1f, 0.08f, 0)
                )
        );

    /// <summary>A school of fish that swim toward +z.</summary>
    public static Mesh School(int kind) =>
        ContentStore.Shared(
            $"mesh school {kind}",
            () =>
                new MeshBuilder((ulong)(1550 + kind)) { Variation = 0.04f }.Build(
                    $"school {kind}",
                    mesh =>
                    {
                        // Made inside the callback, so each build starts the same sequence again.
                        // The coarse school's 9 fish therefore have the places of the first 9 in
                        // the full school.
                        var source = new ChanceSource((ulong)(1551 + kind));
                        for (var i = 0; i < (mesh.Coarse ? 9 : 18); i++)
                        {
                            // Every fish takes five numbers in a fixed order: three for place, one
                            // for turn, one for size. Another draw in between would rearrange the
                            // whole school.
                            mesh.Push()
                                .Move(source.Range(-6f, 6f), source.Range(-3f, 3f), source.Range(-9f, 9f))
                                .Turn(0, source.Range(-12f, 12f), 0)
                                .Scale(source.Range(0.8f, 1.3f));
                            AddFish(mesh, Corals[(kind + 1) % Corals.Length], kind % 2 == 0 ? Palette.White : Palette.Navy);
                            mesh.Pop();
                        }
                    }
                )
        );

    private static void AddFish(MeshBuilder mesh, Color coat, Color band)
    {
        (float Z, float High)[] rings = [(1, 0.08f), (0.5f, 0.5f), (0.1f, 0.62f), (-0.5f, 0.36f), (-0.9f, 0.1f)];
        // The body joins diamond-shaped sections from the nose at z = 1 to the tail at -0.9, each
        // only 34% as wide as it is high. Ring 1 takes the band colour.
        mesh.Paint(coat)
            .Loft(
                [
                    .. rings.Select(static ring =>
                        new Vector3[]
                        {
                            new(0, ring.High, ring.Z),
                            new(ring.High * 0.34f, 0, ring.Z),
                            new(0, -ring.High, ring.Z),
                            new(-ring.High * 0.34f, 0, ring.Z),
                        }
                    ),
                ],
                true,
                (ring, _) => ring == 1 ? band : null
            );
        // The tail starts at -0.8, slightly inside the body's end at -0.9, so no gap shows.
        var root = new Vector3(0, 0, -0.8f);
        var up = new Vector3(0, 0.55f, -1.5f);
        var down = new Vector3(0, -0.55f, -1.5f);
        // The same triangle in both directions, so the flat tail has a face on each side.
        mesh.Triangle(root, up, down).Triangle(root, down, up);
    }

    /// <summary>A whale that faces +z, 26 metres long.</summary>
    public static Mesh Whale => ContentStore.Shared("mesh whale", static () =>
    {
        // The belly colouring below depends on this count. With 14 sides, sides 8 to 12 span
        // roughly 206 to 334 degrees, the underside; another count needs another range.
        const int sides = 14;
        var mesh = new MeshBuilder(1560) { Variation = 0.03f };
        (float Z, float Size, float Rise)[] rings =
        [
            (12, 0.8f, -0.6f),
            (10.5f, 2.6f, -0.2f),
            (6, 4, 0),
            (0, 4.1f, 0),
            (-5, 2.8f, 0.4f),
            (-9, 1.2f, 1),
            (-12, 0.45f, 1.5f),
        ];
        // Sections are ellipses, 0.85 as high as they are wide, and Rise lifts the tail end. The
        // pale belly stops before ring 5, so the last stretch to the tail stays blue.
        mesh.Paint(Color.Hex("3E6FB4"))
            .Loft(
                [
                    .. rings.Select(static ring =>
                        Enumerable
                            .Range(0, sides)
                            .Select(i => new Vector3(
                                MathF.Cos(i * MathF.Tau / sides) * ring.Size,
                                ring.Rise + MathF.Sin(i * MathF.Tau / sides) * ring.Size * 0.85f,
                                ring.Z
                            ))
                            .ToArray()
                    ),
                ],
                true,
                static (ring, side) => ring < 5 && side is >= 8 and <= 12 ? Color.Hex("DCEBF2") : null
            );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3[] fluke = [new(0, 1.5f, -11), new(side * 4.6f, 1.9f, -14.6f), new(side * 1.2f, 1.6f, -13.2f), new(0, 1.5f, -13)];
            Vector3[] fin = [new(side * 3.2f, -1.4f, 5), new(side * 8, -3.4f, 1), new(side * 3.6f, -1.6f, 2)];
            // Tail fins and side fins are flat, so each is added twice with the same corners. Only
            // the first point changes, from below to above, to get one face each way.
            mesh.Face(new(0, -9, -11), fluke).Face(new(0, 9, -11), fluke).Face(new(0, -9, 3), fin).Face(new(0, 9, 3), fin);
            // The pupil reaches x = 4.07 and the white only 3.95, so the pupil shows in front. The
            // last Paint restores the blue, or the second side's fins would come out dark.
            mesh.Paint(Palette.White)
                .Blob(new(side * 3.45f, 0.1f, 8.4f), 0.5f, 0, 1)
                .Paint(Palette.Dark)
                .Blob(new(side * 3.75f, 0.1f, 8.6f), 0.32f, 0, 1)
                .Paint(Color.Hex("3E6FB4"));
        }
        return mesh.Build("whale");
    });

    /// <summary>A glowing jellyfish, about 12 metres wide. Its bell is above the origin, its arms hang far below.</summary>
    public static Mesh Jellyfish(int kind) =>
        ContentStore.Shared(
            $"mesh jellyfish {kind % 2}",
            () =>
                new MeshBuilder((ulong)(1570 + kind % 2)) { Variation = 0.03f }.Build(
                    $"jellyfish {kind % 2}",
                    mesh =>
                    {
                        var (bell, light) =
                            kind % 2 == 0
                                ? (Color.Hex("FF8FC8"), Color.Hex("FFD6EC").WithAlpha(0))
                                : (Color.Hex("B58CFF"), Color.Hex("E2D2FF").WithAlpha(0));
                        // Radius and height from the bell's lower edge to its top. The final
                        // radius is 0.01, which all but closes the crown.
                        Vector2[] profile = [new(5.2f, -0.6f), new(6.2f, 0.4f), new(5.7f, 2.8f), new(4, 4.8f), new(2, 5.7f), new(0.01f, 6)];
                        // Ring 0 is light all the way round. Above it, every fourth side is light
                        // up to ring 3, giving 4 stripes with 16 sides and 2 with 8.
                        mesh.Paint(bell)
                            .Lathe(profile, mesh.Coarse ? 8 : 16, (ring, side) => ring == 0 || side % 4 == 0 && ring < 4 ? light : null);
                        for (var i = 0; i < (mesh.Coarse ? 4 : 8); i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / (mesh.Coarse ? 4 : 8));
                            // Each arm is three rods that get thinner from 0.34 to 0.1. A rod ends
                            // with the thickness the next one starts with, so the joints match.
                            for (var j = 0; j < 3; j++)
                                mesh.Paint(j % 2 == 0 ? light : bell).Rod(Arm(j), Arm(j + 1), 0.34f - j * 0.08f, 4, 0.26f - j * 0.08f);

                            // Both neighbouring rods ask for the same joint, so they meet exactly.
                            // Joints alternate between 4.1 and 3.1 from the axis for a wavy look,
                            // and arms end in turn at -11.3 and -8.9.
                            Vector3 Arm(int joint) =>
                                new(
                                    cos * (3.6f + (joint % 2 == 0 ? 0.5f : -0.5f)),
                                    -0.5f - joint * (i % 2 == 0 ? 3.6f : 2.8f),
                                    sin * (3.6f + (joint % 2 == 0 ? 0.5f : -0.5f))
                                );
                        }
                    }
                )
        );

    /// <summary>An old shipwreck with a hole in its side.</summary>
    public static Mesh Wreck => ContentStore.Shared("mesh wreck", static () =>
    {
        var mesh = new MeshBuilder(1580) { Variation = 0.09f };
        (float Z, float Half, float Keel, float Deck)[] ribs =
        [
            (-13, 3.4f, 1.5f, 9),
            (-8, 4.6f, 0, 7.5f),
            (0, 4.8f, -0.4f, 6),
            (7, 3.8f, 0.3f, 6.6f),
            (13, 0.3f, 3, 8.6f),
        ];
        // Each rib has five points, from the left deck edge down to the keel and up to the right.
        // Edge 4 closes the loop across the top and so becomes the paler deck; edges 0 and 3 are
        // the upper planks, darker in section 1.
        mesh.Paint(Plank)
            .Loft(
                [
                    .. ribs.Select(static rib =>
                        new Vector3[]
                        {
                            new(-rib.Half, rib.Deck, rib.Z),
                            new(-rib.Half * 0.9f, (rib.Deck + rib.Keel) / 2, rib.Z),
                            new(0, rib.Keel, rib.Z),
                            new(rib.Half * 0.9f, (rib.Deck + rib.Keel) / 2, rib.Z),
                            new(rib.Half, rib.Deck, rib.Z),
                        }
                    ),
                ],
                true,
                static (rib, edge) =>
                    edge == 4 ? Color.Hex("C39468")
                    : rib == 1 && edge is 0 or 3 ? Color.Hex("6E4A3A")
                    : null
            );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The hole is a flat dark blob set into the hull on each side; the hull itself isn't
            // cut open.
            mesh.Paint(Palette.Dark).Blob(new(side * 4.5f, 3.6f, 3), new Vector3(0.5f, 1.5f, 2), 0.16f, 1);
            // The dark pane stands 0.08 further out than the gold box and is 0.4 smaller, which
            // leaves a gold frame 0.2 wide around it.
            foreach (var z in (ReadOnlySpan<float>)[-9, -5.5f, -2])
                mesh.Paint(Palette.Gold)
                    .Box(new(side * 4.72f, 5.2f, z), new(0.3f, 1.2f, 1.2f))
                    .Paint(Palette.Dark)
                    .Box(new(side * 4.8f, 5.2f, z), new(0.3f, 0.8f, 0.8f));
        }
        // The main mast leans towards +z. At height 16 its z is about -1.6, which is where the
        // crossbar is placed, so the bar touches the mast.
        mesh.Paint(Color.Hex("C39468"))
            .Rod(new(0, 5, -3), new(0, 21, -1), 0.5f, 7, 0.32f)
            .Rod(new(-6, 15.5f, -1.6f), new(6, 16.5f, -1.6f), 0.28f, 6)
            .Rod(new(0, 6, 6), new(0, 12, 6.6f), 0.45f, 7);
        // The sail is one set of corners used twice, with the first point at z = 0 and then at -4,
        // on either side of the cloth, so that it faces both ways.
        mesh.Paint(Color.Hex("DDE7DC"))
            .Face(new(0, 13, 0), new(-5.6f, 15.4f, -1.7f), new(-1, 15.9f, -1.7f), new(-1.8f, 8.6f, -1.9f), new(-4.9f, 10.4f, -1.9f))
            .Face(
                new(0, 13, -4),
                new(-5.6f, 15.4f, -1.7f),
                new(-1, 15.9f, -1.7f),
                new(-1.8f, 8.6f, -1.9f),
                new(-4.9f, 10.4f, -1.9f)
            );
        return mesh.Build("wreck");
    });

    /// <summary>A sea mine with a radius of one metre.</summary>
    public static Mesh Mine(bool isNear) =>
        ContentStore.Shared(
            $"mesh sea mine {isNear}",
            () =>
                new MeshBuilder(1148) { Variation = 0.03f }.Build(
                    "sea mine",
                    mesh =>
                    {
                        // A near mine is dark with red tips; otherwise hull and tips are two close
                        // blues.
                        var (hull, tip) = isNear ? (Color.Hex("3A3F52"), Palette.RailRed) : (Color.Hex("3572C4"), Color.Hex("4F8FDC"));
                        mesh.Paint(hull)
                            .Blob(default, 0.84f, 0, mesh.Coarse ? 1 : 2)
                            .Paint(tip)
                            .Cylinder(new(0, -0.12f, 0), 0.87f, 0.24f, mesh.Coarse ? 8 : 16);
                        for (var i = 0; i < 14; i++)
                        {
                            // Spread the mine's horns evenly over its surface.
                            var y = 1 - (i + 0.5f) / 7;
                            var (sin, cos) = MathF.SinCos(i * 2.4f);
                            // The square root makes the direction one unit long. Heights fall in
                            // equal steps of 1/7 from 0.93 to -0.93, which gives each horn an
                            // equal share of the sphere, and 2.4 radians a step keeps them out of
                            // line.
                            var direction = new Vector3(cos * MathF.Sqrt(1 - y * y), y, sin * MathF.Sqrt(1 - y * y));
                            // Horns start at 0.75, inside the hull's radius of 0.84, so their
                            // lower ends are hidden.
                            mesh.Paint(isNear ? Color.Hex("565D78") : hull)
                                .Rod(direction * 0.75f, direction, 0.1f, 5)
                                .Paint(tip)
                                .Blob(direction, 0.13f, 0, 0);
                        }
                    }
                )
        );

    /// <summary>A chain that sea mines are fixed to. Its lower end is at the origin.</summary>
    public static Mesh Chain(float height) =>
        ContentStore.Shared(
            $"mesh mine chain {height}",
            () =>
                new MeshBuilder(1150) { Variation = 0.03f }.Build(
                    "mine chain",
                    mesh =>
                    {
                        mesh.Paint(Color.Hex("3572C4"));
                        if (mesh.Coarse)
                        {
                            // The coarse chain is one thin rod of the full height.
                            mesh.Rod(default, new(0, height, 0), 0.14f, 4);
                            return;
                        }
                        const float link = 0.9f;
                        // Links are 0.9 long but set 0.72 apart, so they overlap by 0.18, and
                        // every second one is turned by 90 degrees. A height of 2 gives three
                        // links, the last ending at 2.34, above the given height.
                        for (var (y, i) = (0f, 0); y < height; y += link * 0.8f, i++)
                            mesh.Push().Move(0, y + link / 2, 0).Turn(0, i % 2 * 90, 0).Box(default, new(0.4f, link, 0.13f), 0.06f).Pop();
                    }
                )
        );

    /// <summary>A soft bed of anemones below a target. It extends toward -z.</summary>
    public static Mesh Anemones(float width, float depth) =>
        ContentStore.Shared(
            $"mesh anemones {depth}",
            () =>
                new MeshBuilder(1149) { Variation = 0.05f }.Build(
                    "anemones",
                    mesh =>
                    {
                        const float pitch = 2.1f;
                        // Rows start half a pitch in from z = 0 and go on while their centre is
                        // within the depth: depth 5 gives rows at -1.05 and -3.15. Width 6 gives
                        // columns at -1.95, 0.15 and 2.25.
                        for (var (z, row) = (-pitch / 2, 0); z > -depth; z -= pitch, row++)
                            for (var (x, i) = (-width / 2 + pitch / 2, row); x < width / 2; x += pitch, i++)
                            {
                                // The colour index moves by 3 along a row and by 4 from row to
                                // row, so direct neighbours differ. Each blob's half width of 1.15
                                // is more than half the pitch, which closes the gaps between them.
                                mesh.Paint(Corals[(i * 3 + row) % Corals.Length])
                                    .Blob(new(x, 0.25f, z), new Vector3(1.15f, 0.5f, 1.15f), 0.05f, mesh.Coarse ? 0 : 1);
                                for (var arm = 0; arm < (mesh.Coarse ? 0 : 5); arm++)
                                {
                                    // Adding i turns each ring of arms differently, so the bed
                                    // doesn't look like a repeated stamp.
                                    var (sin, cos) = MathF.SinCos(arm * MathF.Tau / 5 + i);
                                    mesh.Rod(
                                        new(x + cos * 0.5f, 0.4f, z + sin * 0.5f),
                                        new(x + cos * 0.85f, 1.1f, z + sin * 0.85f),
                                        0.16f,
                                        4,
                                        0.07f
                                    );
                                }
                            }
                    }
                )
        );

    /// <summary>A shaft of sunlight that falls through the water to the sea floor.</summary>
    public static Mesh Shaft => ContentStore.Shared("mesh sun shaft", static () =>
    {
        var mesh = new MeshBuilder { Variation = 0 };
        const int steps = 5;
        // Opacity rises strip by strip from 0 at the floor to 0.8 at the top, so the light fades
        // out as it goes down. Without the cast to float the division would give 0 for each strip.
        for (var i = 0; i < steps; i++)
            mesh.Paint(Color.White.WithAlpha(i / (float)steps)).Quad(At(-1, i), At(-1, i + 1), At(1, i + 1), At(1, i));
        return mesh.Build("sun shaft");

        // Each step goes up 20, shifts 7 sideways and narrows the half width by 0.5. The shaft is
        // 12 wide at the floor and 7 wide at height 100, where it is shifted by 35.
        static Vector3 At(int side, int step) => new(side * (6 - step * 0.5f) + step * 7, step * 20, 0);
    });

    /// <summary>
    /// Goes with Shaft, whose strips are single quads; TwoSided lets them be seen from behind as
    /// well.
    /// </summary>
    public static Material ShaftPaint => ContentStore.Shared("sun shaft", static () => new Surface
    {
        Light = SurfaceLight.Unlit,
        Blend = SurfaceBlend.Fade,
        TwoSided = true,
        Color = Color.Hex("EAFFF2").WithAlpha(0.2f),
    }.Make("sun shaft"));
}

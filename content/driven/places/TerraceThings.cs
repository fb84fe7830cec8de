/*
 * Builds the scenery meshes of the rice terraces in code from boxes, rods, lathes, cones and
 * blobs. Each mesh is requested from ContentStore.Shared under a text key along with the function
 * that builds it, so whatever changes the shape, such as a kind or a number of storeys, must also
 * be part of the key. Some functions finish their shapes before calling Build. Others hand Build a
 * callback, which can read mesh.Coarse to draw fewer parts. Paint sets the colour for the shapes
 * that follow, and Push and Pop enclose a temporary move, turn or scale, so the order of calls
 * matters throughout.
 */
namespace GameContent;

/// <summary>Things among rice fields: pagodas, lanterns, people, and rocks that rise like pillars.</summary>
internal static class TerraceThings
{
    /// <summary>
    /// These four colours are shared between unrelated things: Gilt is also the farmer's hat and
    /// the mat of the lookout, and Porcelain is also the buffalo's horns. A change here recolours
    /// all of them.
    /// </summary>
    private static readonly Color Lacquer = Color.Hex("C93A2E");
    private static readonly Color Tile = Color.Hex("1F6B6E");
    private static readonly Color Gilt = Color.Hex("F2B83A");
    private static readonly Color Porcelain = Color.Hex("F4F2EA");

    /// <summary>Colour of a flame. Alpha 0 makes it shine.</summary>
    private static readonly Color Flame = Color.Hex("FF9A3C").WithAlpha(0);

    /// <summary>Colour of the light around a flame. Alpha 0 makes it shine.</summary>
    private static readonly Color Glow = Color.Hex("FFD873").WithAlpha(0);

    /// <summary>
    /// Each read makes a new PropKit, while its meshes come from the store. The three vase numbers
    /// match the three band colours chosen in Vase.
    /// </summary>
    public static PropKit Props =>
        new(Chest, [Vase(0), Vase(1), Vase(2)], Lamp) { HasSteel = false, Pieces = [Lacquer, Gilt, Color.Hex("8E2A22"), Porcelain] };

    private static Mesh Chest => ContentStore.Shared("mesh tea chest", static () =>
    {
        var mesh = new MeshBuilder(1201) { Variation = 0.04f };
        // The last Paint draws nothing itself. It sets the colour for the bands and straps added
        // below.
        mesh.Paint(Lacquer).Box(Vector3.Zero, new Vector3(0.94f), 0.05f).Paint(Gilt);
        // The bands are 0.97 wide around a body of 0.94, so they stand out by 0.015 on each side
        // instead of lying in the same plane as the wood.
        foreach (var y in (ReadOnlySpan<float>)[-0.36f, 0.36f])
            mesh.Box(new(0, y, 0), new(0.97f, 0.09f, 0.97f));
        // Each bar runs right through the chest and shows on two opposite sides, so two bars mark
        // all four.
        mesh.Box(Vector3.Zero, new(0.98f, 0.26f, 0.26f)).Box(Vector3.Zero, new(0.26f, 0.26f, 0.98f));
        // The second builder holds only the plain body. Its size repeats the 0.94 from above, so
        // change both together.
        return mesh.Build("tea chest", new MeshBuilder(1201).Paint(Lacquer).Box(Vector3.Zero, new Vector3(0.94f)));
    });

    private static Mesh Vase(int kind) => ContentStore.Shared($"mesh vase {kind}", () =>
    {
        // X is the radius and Y the height, from bottom to top. The last point goes back down from
        // 0.55 to 0.5 and almost to the axis, which closes the mouth with a shallow dish.
        Vector2[] profile =
        [
            new(0.22f, -0.55f),
            new(0.3f, -0.4f),
            new(0.44f, -0.02f),
            new(0.36f, 0.26f),
            new(0.16f, 0.4f),
            new(0.24f, 0.55f),
            new(0.01f, 0.5f),
        ];
        var band = kind switch { 0 => Color.Hex("2F5FC8"), 1 => Lacquer, _ => Tile };
        // Where the callback returns null, the porcelain stays. Ring 2 is coloured all round, ring
        // 1 only on even sides, which gives six patches on 12 sides. An odd number of sides would
        // put two patches next to each other.
        return new MeshBuilder((ulong)(1202 + kind)) { Variation = 0.02f }
            .Paint(Porcelain)
            .Lathe(profile, 12, (ring, side) => ring == 2 || (ring == 1 && side % 2 == 0) ? band : null)
            .Build($"vase {kind}");
    });

    /// <summary>A paper lantern on the ground.</summary>
    private static Mesh Lamp => ContentStore.Shared("mesh paper lamp", static () =>
        AddLantern(new MeshBuilder(1205) { Variation = 0.03f }, new(0, 0.42f, 0), 0.3f).Build("paper lamp"));

    /// <summary>Flying paper lanterns with a flame inside.</summary>
    public static Mesh FlyingLanterns(int kind) =>
        ContentStore.Shared(
            $"mesh flying lanterns {kind}",
            () =>
                new MeshBuilder((ulong)(1240 + kind)) { Variation = 0.05f }.Build(
                    $"flying lanterns {kind}",
                    mesh =>
                    {
                        // Created inside the callback, so each run starts the same sequence again
                        // and gives the same lanterns for a kind.
                        var source = new ChanceSource((ulong)(1244 + kind));
                        Vector2[] paper = [new(0.62f, -0.8f), new(0.85f, 0.3f), new(0.7f, 0.85f), new(0.01f, 1)];
                        for (var i = 0; i < 7; i++)
                        {
                            // The order of the draws, x, y, z and then scale, is part of the look:
                            // one more draw in between would shift all later lanterns.
                            mesh.Push()
                                .Move(source.Range(-9f, 9f), source.Range(-8f, 8f), source.Range(-14f, 14f))
                                .Scale(source.Range(1.2f, 2f));
                            // Only the lowest ring gets the lighter glow. Pop must come before the
                            // next round, or the moves and scales would pile up.
                            mesh.Paint(Flame).Lathe(paper, 8, static (ring, _) => ring == 0 ? Glow : null).Pop();
                        }
                    }
                )
        );

    /// <summary>
    /// Adds a lantern to a mesh under construction and returns that mesh for chaining. Before
    /// scaling, it reaches from -1.6 at the tassel to 0.98 at the upper cap, with its origin in the
    /// middle of the belly. At size 0.62 and height 4.1, that is from about 3.11 to 4.71.
    /// </summary>
    private static MeshBuilder AddLantern(MeshBuilder mesh, Vector3 at, float size)
    {
        Vector2[] belly = [new(0.45f, -0.8f), new(0.9f, -0.45f), new(1, 0), new(0.9f, 0.45f), new(0.45f, 0.8f)];
        mesh.Push()
            .Move(at)
            .Scale(size)
            .Paint(Palette.RailRed.WithAlpha(0))
            .Lathe(belly, 10, static (ring, _) => ring % 2 == 0 ? Lacquer.WithAlpha(0) : null);
        // The caps and the tassel overlap their neighbours by 0.02 to 0.03, so no gap shows. The
        // upper cap starts at 0.78, while the belly ends at 0.8.
        mesh.Paint(Gilt)
            .Cylinder(new(0, 0.78f, 0), 0.48f, 0.2f, 8)
            .Cylinder(new(0, -0.98f, 0), 0.48f, 0.2f, 8)
            .Cylinder(new(0, -1.6f, 0), 0.08f, 0.65f, 5);
        return mesh.Pop();
    }

    /// <summary>Two lanterns on a post of bamboo.</summary>
    public static Mesh Post =>
        ContentStore.Shared(
            "mesh lantern post",
            static () =>
                new MeshBuilder(1206) { Variation = 0.03f }.Build(
                    "lantern post",
                    static mesh =>
                    {
                        mesh.Paint(Color.Hex("8FB04A"))
                            .Rod(default, new(0, 6, 0), 0.16f, 6, 0.11f)
                            .Rod(new(-1.5f, 5.2f, 0), new(1.5f, 5.7f, 0), 0.08f, 5);
                        // The crossbar rises from 5.2 to 5.7, so the second lantern is placed 0.4
                        // higher to hang about as far below it as the first.
                        AddLantern(mesh, new(-1.3f, 4.1f, 0), 0.62f);
                        AddLantern(mesh, new(1.3f, 4.5f, 0), 0.62f);
                    }
                )
        );

    /// <summary>A farmer who bends over the rice, in a wide straw hat.</summary>
    public static Mesh Farmer(int number) =>
        ContentStore.Shared(
            $"mesh rice farmer {number % 3}",
            () =>
                new MeshBuilder(1250) { Variation = 0.03f }
                    .Paint(Color.Hex("3C4668"))
                    .Rod(new(-0.16f, 0, 0), new(-0.12f, 0.8f, 0), 0.11f, 5)
                    .Rod(new(0.16f, 0, 0), new(0.12f, 0.8f, 0), 0.11f, 5)
                    .Paint(
                        (number % 3) switch
                        {
                            0 => Palette.RailRed,
                            1 => Palette.SteelBlue,
                            _ => Palette.Pink,
                        }
                    )
                    .Rod(new(0, 0.75f, 0), new(0, 1.25f, 0.42f), 0.25f, 6)
                    .Rod(new(-0.2f, 1.15f, 0.4f), new(-0.22f, 0.5f, 0.66f), 0.07f, 4)
                    .Rod(new(0.2f, 1.15f, 0.4f), new(0.22f, 0.5f, 0.66f), 0.07f, 4)
                    .Paint(Gilt)
                    .Cone(new(0, 1.3f, 0.56f), 0.6f, 0.42f, 8)
                    .Build($"rice farmer {number % 3}")
        );

    /// <summary>A buffalo that stands knee-deep in water.</summary>
    public static Mesh Buffalo => ContentStore.Shared("mesh buffalo", static () =>
    {
        var mesh = new MeshBuilder(1251) { Variation = 0.03f };
        mesh.Paint(Color.Hex("8C7C88"))
            .Box(new(0, 0.85f, 0), new(0.85f, 0.8f, 1.7f), 0.2f)
            .Box(new(0, 1.05f, 1.15f), new(0.42f, 0.44f, 0.7f), 0.1f);
        // The hide colour must be set again in each round, because the horns leave Porcelain as
        // the current paint and the second pair of legs would take it.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Color.Hex("8C7C88"))
                .Box(new(side * 0.28f, 0.25f, 0.55f), new(0.2f, 0.5f, 0.2f))
                .Box(new(side * 0.28f, 0.25f, -0.55f), new(0.2f, 0.5f, 0.2f))
                .Paint(Porcelain)
                .Rod(new(side * 0.16f, 1.25f, 1.05f), new(side * 0.62f, 1.5f, 0.8f), 0.08f, 5, 0.02f);
        return mesh.Build("buffalo");
    });

    /// <summary>
    /// Radius of the platform's upper rim. The lower rim, the deck and the lanterns have their own
    /// numbers and don't follow a change here.
    /// </summary>
    public const float LookoutRadius = 2.7f;

    /// <summary>A platform on long bamboo poles that reach the ground from any height. Parcels land on its mat.</summary>
    public static Mesh Lookout =>
        ContentStore.Shared(
            "mesh lookout",
            static () =>
                new MeshBuilder(1209) { Variation = 0.03f }.Build(
                    "lookout",
                    static mesh =>
                    {
                        // Three discs stacked without gaps: lacquer from -0.5 to -0.1, white up to
                        // -0.04, and the mat up to 0.01. The origin of the mesh is thus almost
                        // exactly at the landing surface.
                        mesh.Paint(Lacquer)
                            .Cylinder(new(0, -0.5f, 0), 2.4f, 0.4f, 12, LookoutRadius)
                            .Paint(Palette.White)
                            .Cylinder(new(0, -0.1f, 0), 2.3f, 0.06f, 12)
                            .Paint(Gilt)
                            .Cylinder(new(0, -0.04f, 0), 1.3f, 0.05f, 12);
                        for (var i = 0; i < 3; i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
                            // The poles spread from 2 to 4 metres off the axis and end 50 below
                            // the origin, which limits how high above the ground the platform can
                            // stand.
                            mesh.Paint(Color.Hex("8FB04A")).Rod(new(sin * 2, -0.4f, cos * 2), new(sin * 4, -50, cos * 4), 0.16f, 5);
                        }
                        // Hang lanterns below the platform. Above the platform, they would be too close to the passing camera.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            AddLantern(mesh, new(side * 2.4f, -1.4f, 0), 0.6f);
                    }
                )
        );

    /// <summary>Bamboo whose top bends under its own weight.</summary>
    public static Mesh Bamboo(int kind) =>
        ContentStore.Shared(
            $"mesh bamboo {kind}",
            () =>
                new MeshBuilder((ulong)(1210 + kind)) { Variation = 0.08f }.Build(
                    $"bamboo {kind}",
                    mesh =>
                    {
                        var source = new ChanceSource((ulong)(1214 + kind));
                        // The coarse version draws the first three of the seven stems. They match
                        // the detailed ones because the source restarts with each run and each
                        // stem takes exactly two draws.
                        for (var i = 0; i < (mesh.Coarse ? 3 : 7); i++)
                        {
                            // 2.4 radians are about 137.5 degrees, the golden angle, which spreads
                            // any number of stems without lining them up.
                            var (sin, cos) = MathF.SinCos(i * 2.4f);
                            var foot = new Vector3(cos, 0, sin) * source.Range(0.2f, 1.1f);
                            var high = source.Range(5f, 8.5f);
                            // The top is 2.1 times as far from the middle as the foot, so stems
                            // lean outwards: a foot at 1.0 has its top at 2.1.
                            var top = foot * 2.1f + new Vector3(0, high, 0);
                            mesh.Paint(Color.Hex("7FA83C")).Rod(foot, top, 0.11f, 4, 0.05f);
                            mesh.Paint(i % 2 == 0 ? Palette.Leaf : Palette.LeafLight)
                                .Blob(top, new Vector3(0.85f, 1.3f, 0.85f), 0.2f, 0)
                                .Blob(Vector3.Lerp(foot, top, 0.72f), new Vector3(0.7f, 0.8f, 0.7f), 0.2f, 0);
                        }
                    }
                )
        );

    /// <summary>A cherry tree in blossom.</summary>
    public static Mesh Cherry(int kind) =>
        ContentStore.Shared(
            $"mesh cherry {kind}",
            () =>
                new MeshBuilder((ulong)(1254 + kind)) { Variation = 0.06f }.Build(
                    $"cherry {kind}",
                    mesh =>
                    {
                        mesh.Paint(Color.Hex("6E4A44")).Rod(default, new(0.3f, 2.6f, 0), 0.28f, 5, 0.18f);
                        for (var i = 0; i < (mesh.Coarse ? 2 : 5); i++)
                        {
                            // The kind turns the whole crown by one radian per step, as no chance
                            // is involved in placing the blossom.
                            var (sin, cos) = MathF.SinCos(i * 2.4f + kind);
                            mesh.Paint(i % 2 == 0 ? Color.Hex("FF9CC4") : Color.Hex("FFC4DC"))
                                .Blob(
                                    new(cos * 1.2f, 3.3f + i % 3 * 0.7f, sin * 1.2f),
                                    new Vector3(1.5f, 1.1f, 1.5f),
                                    0.18f,
                                    mesh.Coarse ? 0 : 1
                                );
                        }
                    }
                )
        );

    /// <param name="storeys">Number of storeys. Each has its own roof and is smaller than the one below.</param>
    public static Mesh Pagoda(int storeys) =>
        ContentStore.Shared(
            $"mesh pagoda {storeys}",
            () =>
                new MeshBuilder((ulong)(1220 + storeys)) { Variation = 0.03f }.Build(
                    $"pagoda {storeys}",
                    mesh =>
                    {
                        mesh.Paint(Palette.Rock).Box(new(0, 0.4f, 0), new(10, 1.2f, 10), 0.1f);
                        // Running height of the next part. It starts at 1 because the base is 1.2
                        // high around 0.4 and so ends there.
                        var y = 1f;
                        var half = 3.4f;
                        // Each storey adds 3.7 to y and shrinks half to 82 percent. With three
                        // storeys, they start at 1, 4.7 and 8.4, and the spire at 12.1.
                        for (var i = 0; i < storeys; i++, half *= 0.82f)
                        {
                            mesh.Paint(Lacquer).Box(new(0, y + 1.3f, 0), new(half * 1.6f, 2.6f, half * 1.6f));
                            // Each box is slightly deeper than the walls, 1.62 against 1.6 times
                            // half, so its ends show as panels on two opposite sides.
                            mesh.Paint(Porcelain)
                                .Box(new(0, y + 1.4f, 0), new(half * 1.1f, 1.5f, half * 1.62f))
                                .Box(new(0, y + 1.4f, 0), new(half * 1.62f, 1.5f, half * 1.1f));
                            // The walls are 2.6 high, so the roof starts 0.1 below their top and
                            // covers the edge.
                            y += 2.5f;
                            // Roof corners that point up.
                            mesh.Push()
                                .Move(0, y, 0)
                                .Turn(0, 45, 0)
                                .Paint(Tile)
                                .Cylinder(default, half * 1.75f, 0.3f, 4, half * 1.6f)
                                .Cylinder(new(0, 0.3f, 0), half * 1.6f, 1.1f, 4, half * 0.8f)
                                .Paint(Gilt);
                            // The roof is a cylinder with four sides, turned by 45 degrees to
                            // match the square walls. Within that turned frame its corners lie at
                            // quarter turns, so the rods must be added before Pop.
                            for (var corner = 0; corner < 4 && !mesh.Coarse; corner++)
                            {
                                var (sin, cos) = MathF.SinCos(corner * MathF.PI / 2);
                                mesh.Rod(
                                    new Vector3(cos, 0, sin) * half * 1.6f + new Vector3(0, 0.2f, 0),
                                    new Vector3(cos, 0, sin) * half * 2 + new Vector3(0, 0.95f, 0),
                                    0.13f,
                                    5,
                                    0.05f
                                );
                            }
                            mesh.Pop();
                            // The roof is 1.4 high, so the next storey or the spire sinks 0.2 into
                            // it.
                            y += 1.2f;
                        }
                        mesh.Paint(Gilt).Cone(new(0, y, 0), 0.5f, 3, 8).Blob(new(0, y + 0.7f, 0), 0.6f, 0);
                    }
                )
        );

    /// <summary>A limestone pillar with plants on its ledges.</summary>
    public static Mesh Needle(int kind) => ContentStore.Shared($"mesh karst {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(1230 + kind)) { Variation = 0.08f };
        var source = new ChanceSource((ulong)(1234 + kind));
        var rock = Color.Hex("8FA79A");
        var green = Color.Hex("5E9A62");
        for (var i = 0; i < 4; i++)
        {
            var x = source.Range(-7f, 7f);
            var z = source.Range(-7f, 7f);
            // Later pillars are lower and thinner: the fourth has 55 percent of the drawn height,
            // about 18.7 to 34.1.
            var high = source.Range(34f, 62f) * (1 - i * 0.15f);
            // The cylinder starts at -4 and is as long as the drawn height, so its top is at high
            // - 4, where the rounded cap sits. The foot below zero leaves room for uneven ground.
            mesh.Paint(rock)
                .Cylinder(new(x, -4, z), 8.5f - i, high, 8, 5 - i * 0.5f)
                .Blob(new(x, high - 4, z), new Vector3(5.4f - i * 0.5f, 6, 5.4f - i * 0.5f), 0.16f);
            mesh.Paint(green)
                .Blob(new(x + 0.5f, high - 0.5f, z), new Vector3(5 - i * 0.4f, 4, 5 - i * 0.4f), 0.2f)
                .Blob(new(x - 4, high * 0.5f, z - 4.5f), new Vector3(3.4f, 5, 3.4f), 0.2f, 0);
        }
        return mesh.Build($"karst {kind}");
    });
}

/*
 * Builds the castle level's towers, walls, animals, mill and props from simple solids in code.
 * Each mesh member hands ContentStore.Shared a text key and a build function, so a parameter that
 * changes the shape must also change the key. Parts that move on their own are separate meshes
 * whose origin is the joint: GiantApe hangs two ApeArm meshes on Ape and turns them there, so
 * shifting geometry against the origin moves the pivot. Shapes that read Coarse do so inside a
 * callback given to Build; the others add their solids first and then call Build with just a name.
 */
namespace GameContent;

/// <summary>Meshes of a castle and its inhabitants.</summary>
internal static class CastleThings
{
    private static readonly Color Stone = Color.Hex("C9C0D6");
    private static readonly Color StoneDark = Color.Hex("A79DBA");
    private static readonly Color Roof = Color.Hex("6A4BC4");
    /// <summary>
    /// Used by both the dragon's body and its wings, which are separate meshes and must match in
    /// colour.
    /// </summary>
    private static readonly Color Scales = Color.Hex("3FBF6B");
    /// <summary>
    /// Ape and ApeArm both use this, so the arms match the body they are hung on.
    /// </summary>
    private static readonly Color Fur = Color.Hex("5A4038");

    /// <summary>
    /// Everything above the shaft is placed relative to the height, so a taller tower keeps the
    /// same top. The height is part of the key because each height is a different mesh.
    /// </summary>
    public static Mesh Tower(float height) =>
        ContentStore.Shared(
            $"mesh castle tower {height}",
            () =>
                new MeshBuilder(681) { Variation = 0.04f }.Build(
                    $"castle tower {height}",
                    mesh =>
                    {
                        // The shaft narrows from radius 4.2 to 3.8, and the rim of 4.7 overhangs
                        // it and ends at height + 1.5, where the roof begins.
                        mesh.Paint(Stone)
                            .Cylinder(Vector3.Zero, 4.2f, height, 14, 3.8f)
                            .Paint(StoneDark)
                            .Cylinder(new(0, height, 0), 4.7f, 1.5f, 14);
                        // Seven battlements at steps of 51.4 degrees go round almost exactly once
                        // (359.8). Push and Pop keep the turns from adding up. Each block starts
                        // at height + 1.45, so it sinks 0.05 into the rim and leaves no gap.
                        for (var i = 0; i < 7; i++)
                            mesh.Push().Turn(0, i * 51.4f, 0).Paint(Stone).Box(new(4.1f, height + 2, 0), new(1, 1.1f, 1.5f), 0.1f).Pop();
                        // The roof's tip is at height + 8, and the pole starts at height + 7.6,
                        // inside the cone, so that the two join.
                        mesh.Paint(Roof)
                            .Cone(new(0, height + 1.5f, 0), 3.7f, 6.5f, 14)
                            .Paint(Palette.Yellow)
                            .Rod(new(0, height + 7.6f, 0), new(0, height + 10.2f, 0), 0.12f, 5);
                        // The second triangle has the same corners in reverse order, which gives
                        // the thin flag a face on both sides.
                        mesh.Paint(Palette.RailRed)
                            .Triangle(new(0, height + 10, 0), new(0, height + 8.8f, 0), new(2.4f, height + 9.4f, 0))
                            .Triangle(new(0, height + 10, 0), new(2.4f, height + 9.4f, 0), new(0, height + 8.8f, 0));
                        // Two rows of four windows. The first four go in the lower row and the
                        // rest in the upper one.
                        for (var i = 0; i < 8; i++)
                        {
                            // The division i / 4 is on integers, so it is 0 for the lower row and
                            // 1 for the upper. Window 1 is at 90 degrees and window 5 at 450 + 45,
                            // which is 135, so the upper row sits between the lower windows.
                            mesh.Push().Turn(0, i * 90 + i / 4 * 45, 0).Paint(Palette.Navy);
                            // The shaft's radius is 4.04 at 0.4 of the height and about 3.91 at
                            // 0.72. A box centred 4 out and 0.5 deep therefore breaks the surface
                            // in both rows.
                            var window = new Vector3(0, height * (i < 4 ? 0.4f : 0.72f), -4);
                            // The coarse mesh gets a flat piece in place of the box, moved out by
                            // half of the depth 0.5 to where the box's outer face would be.
                            if (mesh.Coarse)
                                mesh.Front(window - new Vector3(0, 0, 0.25f), 0.8f, 1.8f);
                            else
                                mesh.Box(window, new(0.8f, 1.8f, 0.5f), 0.15f);
                            mesh.Pop();
                        }
                    }
                )
        );

    /// <summary>A piece of wall, 12 metres long in x.</summary>
    public static Mesh Wall =>
        ContentStore.Shared(
            "mesh castle wall",
            static () =>
                new MeshBuilder(682) { Variation = 0.04f }.Build(
                    "castle wall",
                    mesh =>
                    {
                        // The wall ends at height 8 and the cap starts at 7.85, so they overlap.
                        // The cap also stands out 0.3 on both long sides.
                        mesh.Paint(Stone)
                            .Box(new(0, 4, 0), new(12, 8, 2.4f), 0.08f)
                            .Paint(StoneDark)
                            .Box(new(0, 8.1f, 0), new(12, 0.5f, 3));
                        // Five battlements 2.4 apart fill exactly 12 metres, so the spacing
                        // carries on across the joint when pieces stand end to end. They line the
                        // -z edge, which is the outer side.
                        for (var i = 0; i < 5; i++)
                            mesh.Paint(Stone).Box(new((i - 2) * 2.4f, 8.9f, -1.1f), new(1.3f, 1.2f, 0.7f), 0.08f);
                        mesh.Paint(StoneDark);
                        for (var i = 0; i < 9; i++)
                        {
                            // Scatters the stones in a fixed pattern. The remainders by 11 differ
                            // for all nine stones, so no two share an x. For i = 3, 21 % 11 is 10
                            // and 15 % 7 is 1, which gives x = 5.25 and y = 2. The extremes, x =
                            // ±5.25 and y = 7, still keep a stone inside the wall's ends and below
                            // the cap.
                            var stone = new Vector3((i * 7 % 11 - 5) * 1.05f, 1 + i * 5 % 7, -1.22f);
                            if (mesh.Coarse)
                                mesh.Front(stone - new Vector3(0, 0, 0.05f), 1.3f, 0.6f);
                            else
                                mesh.Box(stone, new(1.3f, 0.6f, 0.1f), 0.04f);
                        }
                    }
                )
        );

    /// <summary>A dragon that faces +z, without its wings and lower jaw.</summary>
    public static Mesh Dragon => ContentStore.Shared("mesh dragon body", static () =>
    {
        var mesh = new MeshBuilder(683) { Variation = 0.03f };
        mesh.Paint(Scales)
            .Blob(Vector3.Zero, new Vector3(1.9f, 1.8f, 2.9f), 0.02f, 2)
            .Paint(Palette.Yellow)
            .Blob(new(0, -0.5f, 0.3f), new Vector3(1.5f, 1.5f, 2.5f), 0.02f, 2);
        // The first point lies inside the body and the last inside the head, which hides the ends
        // of the neck.
        Vector3[] neck = [new(0, 0.7f, 2), new(0, 1.9f, 3.2f), new(0, 2.9f, 4), new(0, 3.4f, 4.9f)];
        // Each rod joins two neighbouring points, so four points give three rods, with radii 1,
        // 0.88 and 0.76. The middle one is lighter and makes a stripe.
        for (var i = 0; i + 1 < neck.Length; i++)
            mesh.Paint(i % 2 == 0 ? Scales : Color.Lerp(Scales, Palette.White, 0.15f)).Rod(neck[i], neck[i + 1], 1 - i * 0.12f, 9);
        mesh.Paint(Scales).Box(new(0, 3.7f, 5.9f), new(1.7f, 1.1f, 2.6f), 0.35f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The pupil is smaller but sits further forward: it reaches z = 6.05 and the white
            // only 5.92, so it stays visible.
            mesh.Paint(Palette.White)
                .Blob(new(side * 0.62f, 4.3f, 5.5f), 0.42f, 0)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.68f, 4.35f, 5.85f), 0.2f, 0);
            mesh.Paint(Palette.Yellow).Rod(new(side * 0.6f, 4.1f, 4.9f), new(side * 1, 5.6f, 4.2f), 0.24f, 5, 0.03f);
            mesh.Paint(Palette.Dark).Blob(new(side * 0.4f, 4, 7.15f), 0.13f, 0);
            mesh.Paint(Scales)
                .Blob(new(side * 1.5f, -1.6f, -0.8f), new Vector3(0.6f, 1.1f, 0.8f), 0.03f)
                .Paint(Palette.Yellow)
                .Box(new(side * 1.5f, -2.6f, -0.3f), new(0.9f, 0.4f, 1.2f), 0.12f);
        }
        Vector3[] tail = [new(0, -0.1f, -2.4f), new(0, -0.7f, -4.4f), new(0, -0.6f, -6.4f), new(0, 0.3f, -8.2f)];
        // Each rod starts slightly thinner than the last one ended: 1.1 to 0.8, 0.75 to 0.48, then
        // 0.4 to 0.16.
        for (var i = 0; i + 1 < tail.Length; i++)
            mesh.Paint(Scales).Rod(tail[i], tail[i + 1], 1.1f - i * 0.35f, 8, 0.8f - i * 0.32f);
        mesh.Paint(Palette.RailRed).Cone(new(0, 0.1f, -8.4f), 0.8f, 1.7f, 4);
        // The spikes follow the arch of the back. The fourth, at z = -0.85, is highest with its
        // base at 1.6, and each step away from it lowers the base by 0.3.
        for (var i = 0; i < 8; i++)
            mesh.Paint(Palette.RailRed).Cone(new(0, 1.6f - Math.Abs(i - 3) * 0.3f, 2 - i * 0.95f), 0.35f, 1, 4);
        return mesh.Build("dragon body");
    });

    /// <summary>The dragon's lower jaw. It hangs from the origin, below the head.</summary>
    public static Mesh Jaw => ContentStore.Shared("mesh dragon jaw", static () =>
    {
        var mesh = new MeshBuilder(684) { Variation = 0.03f };
        // The box runs from z = 0 to 2.2, so its back edge is at the origin and a turn about x
        // opens the mouth.
        mesh.Paint(Palette.Yellow).Box(new(0, -0.15f, 1.1f), new(1.4f, 0.35f, 2.2f), 0.14f);
        for (var i = 0; i < 5; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.White).Cone(new(side * 0.58f, 0, 0.4f + i * 0.4f), 0.13f, 0.4f, 4);
        return mesh.Build("dragon jaw");
    });

    /// <summary>A dragon's wing, which points toward +x.</summary>
    public static Mesh Wing => ContentStore.Shared("mesh dragon wing", static () =>
    {
        var mesh = new MeshBuilder(685) { Variation = 0.03f };
        // The tips run from the front of the wing to the back. The loop below depends on this
        // order, because it stretches skin between neighbours.
        Vector3[] tips = [new(7.2f, 0.6f, 1.6f), new(7.6f, 0, -1), new(6, -0.2f, -3.2f), new(3.4f, -0.2f, -4), new(0.3f, 0, -2.6f)];
        Vector3 root = new(0, 0, 0.8f);
        Vector3 elbow = new(3.2f, 1.2f, 1.8f);
        mesh.Paint(Scales).Rod(root, elbow, 0.35f, 6).Rod(elbow, tips[0], 0.25f, 6, 0.08f);
        // Adds a skin panel from the elbow to each pair of neighbouring tips, with both windings
        // so that it shows from above and below. The rod goes to the second tip of the pair, as
        // the arm already reaches the first.
        for (var i = 0; i + 1 < tips.Length; i++)
        {
            mesh.Paint(i % 2 == 0 ? Palette.ConeOrange : Palette.Yellow)
                .Triangle(elbow, tips[i], tips[i + 1])
                .Triangle(elbow, tips[i + 1], tips[i]);
            mesh.Paint(Scales).Rod(elbow, tips[i + 1], 0.13f, 5, 0.05f);
        }
        // Closes the gap between the last tip and the root, again with a face on both sides.
        mesh.Paint(Palette.ConeOrange).Triangle(elbow, tips[^1], root).Triangle(elbow, root, tips[^1]);
        return mesh.Build("dragon wing");
    });

    /// <summary>The body of a sheep. Its head is a separate mesh.</summary>
    public static Mesh Sheep =>
        ContentStore.Shared(
            "mesh sheep",
            static () =>
                new MeshBuilder(686) { Variation = 0.03f }.Build(
                    "sheep",
                    mesh =>
                    {
                        mesh.Paint(Palette.White).Blob(new(0, 1.05f, -0.1f), new Vector3(0.75f, 0.68f, 1.05f), 0.1f, 2);
                        // Integer arithmetic picks the corners: i % 2 chooses the side and i / 2
                        // the back or front pair. For i = 3 the leg is at x = 0.38 and z = 0.5.
                        // The coarse mesh leaves the cylinders' ends open.
                        for (var i = 0; i < 4; i++)
                            mesh.Paint(Palette.Dark)
                                .Cylinder(new((i % 2 * 2 - 1) * 0.38f, 0, i / 2 * 1.1f - 0.6f), 0.13f, 0.6f, 6, closed: !mesh.Coarse);
                    }
                )
        );

    public static Mesh SheepHead =>
        ContentStore.Shared(
            "mesh sheep head",
            static () =>
                new MeshBuilder(687) { Variation = 0.03f }.Build(
                    "sheep head",
                    mesh =>
                    {
                        mesh.Paint(Palette.Dark)
                            .Blob(new(0, 0.05f, 0.35f), new Vector3(0.3f, 0.34f, 0.46f), 0.02f, mesh.Coarse ? 1 : 2)
                            .Paint(Palette.White)
                            .Blob(new(0, 0.36f, 0.1f), 0.3f, 0.1f);
                        // In the coarse mesh the list is empty, so the eyes and ears are left out.
                        foreach (var side in mesh.Coarse ? [] : (ReadOnlySpan<int>)[-1, 1])
                            mesh.Paint(Palette.White)
                                .Blob(new(side * 0.17f, 0.18f, 0.68f), 0.1f, 0)
                                .Paint(Palette.Dark)
                                .Blob(new(side * 0.4f, 0.16f, 0.1f), new Vector3(0.22f, 0.08f, 0.12f), 0);
                    }
                )
        );

    /// <summary>
    /// The Move stands between the two Add calls so that it shifts only the head to the front of
    /// the body. Reading Sheep and SheepHead calls ContentStore.Shared again while this build
    /// function is running.
    /// </summary>
    public static Mesh WholeSheep =>
        ContentStore.Shared(
            "mesh whole sheep",
            static () => new MeshBuilder(699).Add(Sheep).Move(0, 1.3f, 0.85f).Add(SheepHead).Build("whole sheep")
        );

    public static Mesh Mill => ContentStore.Shared("mesh castle mill", static () =>
    {
        var mesh = new MeshBuilder(688) { Variation = 0.03f };
        // The roof's radius of 3 overhangs the top of the body, which is 2.4.
        mesh.Paint(Palette.White).Cylinder(Vector3.Zero, 3.4f, 10, 10, 2.4f).Paint(Palette.RailRed).Cone(new(0, 10, 0), 3, 3, 10);
        return mesh.Paint(Palette.Wood).Box(new(0, 1.4f, -3.1f), new(1.6f, 2.8f, 0.8f), 0.08f).Build("castle mill");
    });

    /// <summary>
    /// The hub is at the origin and the sails lie in the xy plane, so a turn about z spins them.
    /// </summary>
    public static Mesh Sails => ContentStore.Shared("mesh mill sails", static () =>
    {
        var mesh = new MeshBuilder(689) { Variation = 0.03f };
        for (var i = 0; i < 4; i++)
        {
            // Each cloth lies on the +x side of its own spar before the turn, so all four trail
            // the same way round.
            mesh.Push().Turn(0, 0, i * 90);
            mesh.Paint(Palette.Wood)
                .Box(new(0, 3.4f, 0), new(0.25f, 6.8f, 0.25f))
                .Paint(i % 2 == 0 ? Palette.Yellow : Palette.Sand)
                .Box(new(0.85f, 4, 0), new(1.5f, 5, 0.1f))
                .Pop();
        }
        return mesh.Build("mill sails");
    });

    /// <summary>A drawbridge. It stands upright on the origin and falls toward -z.</summary>
    public static Mesh Drawbridge => ContentStore.Shared("mesh drawbridge", static () =>
    {
        var mesh = new MeshBuilder(690) { Variation = 0.04f };
        // The planks stand from y = 0 to 10 with their lower edge at the origin, the hinge. They
        // are 1.35 apart but 1.3 wide, which leaves thin gaps.
        for (var i = 0; i < 7; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Wood : Palette.WoodLight).Box(new((i - 3) * 1.35f, 5, 0), new(1.3f, 10, 0.5f), 0.05f);
        // The beams are 0.7 thick against 0.5 for the planks, so they show on both faces.
        foreach (var y in (ReadOnlySpan<float>)[1.5f, 8.5f])
            mesh.Paint(Palette.Dark).Box(new(0, y, 0), new(9.6f, 0.5f, 0.7f), 0.06f);
        return mesh.Build("drawbridge");
    });

    /// <summary>
    /// The bale lies along x with its centre at the origin, so it must be raised by its radius of 1
    /// to rest on the ground. The band's radius is 0.04 larger to stay visible.
    /// </summary>
    public static Mesh Bale =>
        ContentStore.Shared(
            "mesh hay bale",
            static () =>
                new MeshBuilder(691) { Variation = 0.05f }
                    .Paint(Palette.Straw)
                    .Rod(new(-0.9f, 0, 0), new(0.9f, 0, 0), 1, 12)
                    .Paint(Palette.Wood)
                    .Rod(new(-0.35f, 0, 0), new(0.35f, 0, 0), 1.04f, 12)
                    .Build("hay bale")
        );

    /// <summary>
    /// Only kind % 3 reaches the key, colour and name, so kinds 1 and 4 share one mesh. A negative
    /// remainder, such as -1, gets its own key and the green of the default case.
    /// </summary>
    public static Mesh Dummy(int kind) => ContentStore.Shared($"mesh straw dummy {kind % 3}", () =>
    {
        var mesh = new MeshBuilder(697) { Variation = 0.05f };
        mesh.Paint(Palette.Wood).Cylinder(Vector3.Zero, 0.14f, 1.2f, 6).Rod(new(-1, 2.2f, 0), new(1, 2.2f, 0), 0.12f, 6);
        mesh.Paint(Palette.Yellow).Blob(new(0, 1.9f, 0), new Vector3(0.55f, 0.8f, 0.42f), 0.06f).Blob(new(0, 3, 0), 0.42f, 0.05f);
        mesh.Paint(
                (kind % 3) switch
                {
                    0 => Palette.RailRed,
                    1 => Palette.SteelBlue,
                    _ => Palette.Green,
                }
            )
            .Box(new(0, 1.9f, -0.36f), new(0.8f, 0.9f, 0.16f), 0.06f)
            .Cone(new(0, 3.25f, 0), 0.5f, 0.6f, 8);
        return mesh.Build($"straw dummy {kind % 3}");
    });

    /// <summary>
    /// The key holds the whole kind, although the colour depends only on whether it is even, so
    /// kinds 0 and 2 have separate keys. The stake reaches 2 metres below the origin and 2.4 above
    /// it, so it can be placed at ground level.
    /// </summary>
    public static Mesh Stake(int kind) =>
        ContentStore.Shared(
            $"mesh palisade stake {kind}",
            () =>
                new MeshBuilder(692) { Variation = 0.05f }
                    .Paint(kind % 2 == 0 ? Palette.Wood : Palette.WoodLight)
                    .Cylinder(new(0, -2, 0), 0.55f, 3.4f, 7)
                    .Cone(new(0, 1.4f, 0), 0.55f, 1, 7)
                    .Build($"palisade stake {kind}")
        );

    /// <summary>A giant ape without its arms, 14 metres high, that faces -z.</summary>
    public static Mesh Ape => ContentStore.Shared("mesh giant ape", static () =>
    {
        var mesh = new MeshBuilder(693) { Variation = 0.03f };
        mesh.Paint(Fur)
            .Blob(new(0, 5.6f, 0), new Vector3(3.9f, 4.4f, 3), 0.04f, 2)
            .Blob(new(0, 11.4f, -0.4f), new Vector3(2.4f, 2.5f, 2.3f), 0.03f, 2);
        // The chest and face are smaller than the fur behind them but sit further toward -z, so
        // they come through only at the front.
        mesh.Paint(Color.Hex("C08A68"))
            .Blob(new(0, 6, -1.4f), new Vector3(2.6f, 3, 1.9f), 0.03f, 2)
            .Blob(new(0, 10.7f, -1.9f), new Vector3(1.7f, 1.4f, 1.2f), 0.02f, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Fur).Blob(new(side * 2, 1.4f, -0.4f), new Vector3(1.6f, 1.9f, 2), 0.04f);
            mesh.Paint(Palette.White)
                .Blob(new(side * 0.85f, 12, -2.3f), 0.5f, 0)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.8f, 12, -2.72f), 0.24f, 0);
            // The teeth rise to y = 10.5, above the mouth's upper edge at 10.15, so their points
            // show against the face.
            mesh.Paint(Palette.White).Cone(new(side * 0.6f, 9.9f, -2.9f), 0.2f, 0.6f, 4);
        }
        mesh.Paint(Palette.Dark).Box(new(0, 9.9f, -2.85f), new(1.9f, 0.5f, 0.4f), 0.15f);
        return mesh.Build("giant ape");
    });

    /// <summary>An ape's arm. It hangs from the shoulder at the origin.</summary>
    public static Mesh ApeArm =>
        ContentStore.Shared(
            "mesh ape arm",
            static () =>
                new MeshBuilder(694) { Variation = 0.03f }
                    .Paint(Fur)
                    .Rod(Vector3.Zero, new(0, -4, -0.4f), 1.35f, 9, 1.1f)
                    .Rod(new(0, -4, -0.4f), new(0, -7, -1.6f), 1.2f, 9, 1)
                    .Paint(Color.Hex("C08A68"))
                    .Blob(new(0, -7.6f, -1.8f), 1.3f, 0.04f)
                    .Build("ape arm")
        );
}

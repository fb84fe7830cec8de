/*
 * Builds the toys and holds the floor colours that the playroom course uses. Each mesh is
 * requested from ContentStore under a text key, together with a function that builds it, so a key
 * has to name everything that makes one variant differ from another. Bright is the common set of
 * colours, and the meshes pick from it by index. Some toys are made from others: Tower stacks
 * scaled blocks, and Cup draws its pencils with the same helper as Pencil. Where a mesh has its
 * origin matters to callers: blocks and spools are centred on it, while the other toys stand on
 * it.
 */
namespace GameContent;

/// <summary>Meshes of toys, enlarged as if the player sat in a toy car.</summary>
internal static class PlayroomThings
{
    public static readonly Color Floor = Color.Hex("E8B06C");
    public static readonly Color FloorDark = Color.Hex("DDA05A");
    public static readonly Color Gap = Color.Hex("A86E3C");
    public static readonly Color Carpet = Color.Hex("E58F7E");
    private static readonly Color Fur = Color.Hex("B97A4B");
    private static readonly Color FurLight = Color.Hex("E9C08E");

    /// <summary>
    /// The order counts, because the meshes choose colours by index. Spool and Cup don't wrap their
    /// index and need at least five entries.
    /// </summary>
    private static readonly Color[] Bright =
    [
        Palette.RailRed,
        Palette.Yellow,
        Color.Hex("2F9BE8"),
        Color.Hex("2FA866"),
        Color.Hex("7B4FD0"),
        Palette.ConeOrange,
    ];

    public static PropKit Props => new(Block(0), [Spool(0), Spool(1), Spool(2)], Crayon) { Pieces = Bright, HasSteel = false };

    /// <summary>A toy block, 1 metre wide, with a different colour on each side.</summary>
    public static Mesh Block(int kind) =>
        ContentStore.Shared(
            $"mesh toy block {kind % 3}",
            () =>
                new MeshBuilder((ulong)(2720 + kind % 3)) { Variation = 0.02f }.Build(
                    "toy block",
                    mesh =>
                    {
                        mesh.Paint(Color.Hex("F7DFB4")).Box(default, new(1, 1, 1), 0.06f);
                        // Each turn of 90 degrees puts a panel on the next side. Kind 0 takes
                        // colours 0 to 3, kind 1 takes 2 to 5, and kind 2 wraps around to 4, 5, 0
                        // and 1. The panel reaches from 0.46 to 0.52 and the white bar from 0.51
                        // to 0.55, so each layer sits in the one below and no two faces share a
                        // plane.
                        for (var i = 0; i < 4; i++)
                            mesh.Paint(Bright[(i + kind * 2) % Bright.Length])
                                .Push()
                                .Turn(0, i * 90, 0)
                                .Box(new(0, 0, 0.49f), new(0.74f, 0.74f, 0.06f), 0.02f)
                                .Paint(Palette.White)
                                .Box(new(0, 0, 0.53f), i % 2 == 0 ? new(0.18f, 0.5f, 0.04f) : new(0.5f, 0.18f, 0.04f))
                                .Pop();
                        // The top has a panel but no white bar, and the bottom stays plain.
                        mesh.Paint(Bright[(kind + 4) % Bright.Length]).Box(new(0, 0.49f, 0), new(0.74f, 0.06f, 0.74f), 0.02f);
                    }
                )
        );

    /// <summary>
    /// The thread reaches from -0.4 to 0.4 and overlaps each wooden end by 0.01, so no gap shows.
    /// The colour index isn't wrapped: kinds 0 to 2 use colours 1 to 3, and a kind above 4 would be
    /// outside the array.
    /// </summary>
    private static Mesh Spool(int kind) =>
        ContentStore.Shared(
            $"mesh thread spool {kind}",
            () =>
                new MeshBuilder((ulong)(2724 + kind)) { Variation = 0.02f }
                    .Paint(Palette.WoodLight)
                    .Cylinder(new(0, -0.55f, 0), 0.42f, 0.16f, 10)
                    .Cylinder(new(0, 0.39f, 0), 0.42f, 0.16f, 10)
                    .Paint(Bright[kind + 1])
                    .Cylinder(new(0, -0.4f, 0), 0.34f, 0.8f, 10)
                    .Build("thread spool")
        );

    /// <summary>
    /// The dark band is only 0.01 wider than the crayon, just enough to show in front of it.
    /// </summary>
    private static Mesh Crayon =>
        ContentStore.Shared(
            "mesh wax crayon",
            static () =>
                new MeshBuilder(2727) { Variation = 0.02f }
                    .Paint(Palette.RailRed)
                    .Cylinder(default, 0.17f, 0.55f, 8)
                    .Cone(new(0, 0.55f, 0), 0.14f, 0.28f, 8)
                    .Paint(Palette.Dark)
                    .Cylinder(new(0, 0.12f, 0), 0.18f, 0.05f, 8)
                    .Build("wax crayon")
        );

    /// <summary>A sharpened pencil, 24 metres high.</summary>
    public static Mesh Pencil(int kind) => ContentStore.Shared($"mesh pencil {kind}", () =>
    {
        // The colour wraps after six kinds, but the key and the seed use the kind as it is, so
        // kinds 0 and 6 are separate meshes of the same colour. A negative kind would give an
        // index outside the array.
        var mesh = new MeshBuilder((ulong)(2730 + kind)) { Variation = 0.02f };
        AddPencil(mesh, Bright[kind % Bright.Length]);
        return mesh.Build("pencil");
    });

    /// <summary>
    /// Draws at the builder's current position without saving it, so a caller that moves or tilts
    /// the pencil has to push and pop around the call. The parts stand on each other at 19 and 22.2
    /// metres, and the wood narrows to 0.45, the radius of the tip.
    /// </summary>
    private static void AddPencil(MeshBuilder mesh, Color color) =>
        mesh.Paint(color)
            .Cylinder(default, 1.3f, 19, 6)
            .Paint(FurLight)
            .Cylinder(new(0, 19, 0), 1.3f, 3.2f, 6, 0.45f)
            .Paint(color)
            .Cone(new(0, 22.2f, 0), 0.45f, 1.6f, 6);

    public static Mesh Cup =>
        ContentStore.Shared(
            "mesh pencil cup",
            static () =>
                new MeshBuilder(2736) { Variation = 0.02f }.Build(
                    "pencil cup",
                    static mesh =>
                    {
                        // The outline runs up the outside, over the rim at height 12 and down the
                        // inside to height 1, which leaves the cup open for the pencils.
                        mesh.Lathe(
                            [new(5.6f, 0), new(6, 4), new(6, 8), new(6.4f, 12), new(5.6f, 12), new(5.2f, 1)],
                            mesh.Coarse ? 8 : 16,
                            static (ring, _) => ring == 1 ? Palette.White : Color.Hex("2F9BE8")
                        );
                        for (var i = 0; i < 5; i++)
                        {
                            // Spreads five pencils evenly on a circle and leans each outward by 11
                            // degrees. The first stands at x = 2.6 and tilts only around z, toward
                            // +x. The move comes before the turn, so that a pencil tilts around
                            // its own foot.
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
                            mesh.Push().Move(cos * 2.6f, 1, sin * 2.6f).Turn(sin * 11, 0, cos * -11).Scale(1.05f);
                            AddPencil(mesh, Bright[i]);
                            mesh.Pop();
                        }
                    }
                )
        );

    /// <summary>A pile of books, 20 metres wide.</summary>
    public static Mesh Books =>
        ContentStore.Shared(
            "mesh pile of books",
            static () =>
                new MeshBuilder(2737) { Variation = 0.02f }.Build(
                    "pile of books",
                    static mesh =>
                    {
                        var y = 0f;
                        for (var i = 0; i < 5; i++)
                        {
                            // The remainder is taken before the factor 0.7, so the books are 3,
                            // 5.1, 4.4, 3.7 and 3 metres thick, 19.2 in all. The same trick gives
                            // angles between -12 and 12 degrees, and colours 2, 4, 0, 2, 4, so
                            // books that touch never share a colour.
                            var high = 3 + i * 3 % 4 * 0.7f;
                            var color = Bright[(i * 2 + 2) % Bright.Length];
                            mesh.Push()
                                .Move(0, y, 0)
                                .Turn(0, i * 37 % 25 - 12, 0)
                                .Paint(color)
                                .Box(new(0, 0.25f, 0), new(14, 0.5f, 19), 0.1f)
                                .Box(new(0, high - 0.25f, 0), new(14, 0.5f, 19), 0.1f)
                                .Box(new(-6.8f, high / 2, 0), new(0.6f, high, 19), 0.1f);
                            // The pages reach 0.05 into both covers but end half a metre before
                            // them at the front and back. The pop here ends the push above, so the
                            // next book starts without this one's turn.
                            mesh.Paint(Color.Hex("FFF6E2")).Box(new(0.1f, high / 2, 0), new(13, high - 0.9f, 18)).Pop();
                            // Has to follow the drawing, because y is the lower side of the
                            // current book.
                            y += high;
                        }
                    }
                )
        );

    /// <summary>A tower of blocks, 27 metres high.</summary>
    public static Mesh Tower =>
        ContentStore.Shared(
            "mesh tower of blocks",
            static () =>
                new MeshBuilder(2738) { Variation = 0.01f }.Build(
                    "tower of blocks",
                    static mesh =>
                    {
                        // The second number is the layer: four blocks, then two, then one. A block
                        // is centred on its origin and scaled to 8 metres, so its middle lies at
                        // 4, 12 or 20. Kind and layer together turn the blocks by -8 to 16
                        // degrees, so that the pile looks stacked by hand.
                        foreach (
                            var (x, y, z, kind) in (ReadOnlySpan<(float, float, float, int)>)
                                [
                                    (-4.2f, 0, -4, 0),
                                    (4.4f, 0, -4.2f, 1),
                                    (-4, 0, 4.6f, 2),
                                    (4.1f, 0, 4.3f, 0),
                                    (-0.4f, 1, -3.5f, 2),
                                    (0.5f, 1, 4.4f, 1),
                                    (0, 2, 0.4f, 0),
                                ]
                        )
                            mesh.Push().Move(x, 4 + y * 8, z).Turn(0, kind * 9 - 8 + y * 6, 0).Scale(8).Add(Block(kind)).Pop();
                        // The roof stands on the third layer, which ends at 24, and shares that
                        // block's z of 0.4.
                        mesh.Paint(Palette.RailRed).Cone(new(0, 24, 0.4f), 4.6f, 7, mesh.Coarse ? 8 : 16);
                    }
                )
        );

    /// <summary>A sitting teddy bear, 25 metres high, that faces +z.</summary>
    public static Mesh Bear =>
        ContentStore.Shared(
            "mesh toy bear",
            static () =>
                new MeshBuilder(2739) { Variation = 0.02f }.Build(
                    "toy bear",
                    static mesh =>
                    {
                        // Detail of the large shapes. Small parts use 1 or 0 directly, and the
                        // muzzle is limited to 1.
                        var fine = mesh.Coarse ? 0 : 2;
                        mesh.Paint(Fur)
                            .Blob(new(0, 7.4f, 0), new Vector3(6.4f, 7.6f, 5.6f), 0, fine)
                            .Blob(new(0, 18, 0.6f), new Vector3(5.9f, 5.3f, 5.2f), 0, fine);
                        // The belly reaches to z = 6.2 and the fur behind it only to 5.6, so the
                        // light patch shows. Keep the face on +z, because the course turns the
                        // bear on that assumption.
                        mesh.Paint(FurLight)
                            .Blob(new(0, 7.2f, 2.2f), new Vector3(4.4f, 5.4f, 4), 0, fine)
                            .Blob(new(0, 16.6f, 4.6f), new Vector3(2.6f, 2, 2.1f), 0, Math.Min(fine, 1));
                        mesh.Paint(Palette.Dark).Blob(new(0, 17.5f, 6.5f), new Vector3(0.95f, 0.7f, 0.6f), 0, 1);
                        // Only x changes sign, so both halves are mirrored. The two red shapes
                        // meet at x = 0 and form one bow below the head.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            mesh.Paint(Fur)
                                .Blob(new(side * 4.6f, 22.4f, 0.2f), new Vector3(2, 2, 1.2f), 0, 1)
                                .Blob(new(side * 6.6f, 10, 2.4f), new Vector3(2.1f, 4.6f, 2.3f), 0, 1)
                                .Blob(new(side * 4.2f, 2.2f, 6.2f), new Vector3(2.5f, 2.4f, 5), 0, 1);
                            mesh.Paint(FurLight)
                                .Blob(new(side * 4.6f, 22.3f, 0.9f), new Vector3(1.2f, 1.2f, 0.9f), 0, 0)
                                .Blob(new(side * 4.2f, 2.3f, 10.6f), new Vector3(1.7f, 1.7f, 0.8f), 0, 0);
                            mesh.Paint(Palette.Dark).Blob(new(side * 2.2f, 19.4f, 5.1f), new Vector3(0.7f, 0.85f, 0.5f), 0, 1);
                            mesh.Paint(Palette.RailRed).Blob(new(side * 1.9f, 13.1f, 4.9f), new Vector3(1.9f, 1.3f, 0.8f), 0, 0);
                        }
                    }
                )
        );
}

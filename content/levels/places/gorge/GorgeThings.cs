namespace GameContent;

/// <summary>Meshes of a lost city in the jungle, whose builders loved gold and large noses.</summary>
internal static class GorgeThings
{
    public static readonly Color Moss = Color.Hex("5FB04A");
    public static readonly Color Rock = Color.Hex("B98560");
    public static readonly Color RockLight = Color.Hex("D3A376");
    public static readonly Color Stone = Color.Hex("C9C2A4");
    public static readonly Color StoneDark = Color.Hex("B5AD90");
    private static readonly Color Jade = Color.Hex("17A398");

    public static PropKit Props =>
        new(Cube, [Jar(0), Jar(1), Jar(2)], Coconut) { Pieces = [Stone, Palette.Gold, Jade, RockLight], HasSteel = false };

    /// <summary>A stone block with a golden carving of a face.</summary>
    private static Mesh Cube =>
        ContentStore.Shared(
            "mesh carved stone",
            static () =>
                new MeshBuilder(2811) { Variation = 0.04f }
                    .Paint(Stone)
                    .Box(default, new(1, 1, 1), 0.08f)
                    .Paint(Palette.Gold)
                    .Box(new(0, -0.05f, -0.49f), new(0.66f, 0.6f, 0.08f), 0.03f)
                    .Paint(Jade)
                    .Box(new(-0.16f, 0.08f, -0.54f), new(0.14f, 0.14f, 0.06f))
                    .Box(new(0.16f, 0.08f, -0.54f), new(0.14f, 0.14f, 0.06f))
                    .Box(new(0, -0.2f, -0.54f), new(0.36f, 0.08f, 0.06f))
                    .Build("carved stone")
        );

    private static Mesh Jar(int kind) =>
        ContentStore.Shared(
            $"mesh clay jar {kind}",
            () =>
                new MeshBuilder((ulong)(2812 + kind)) { Variation = 0.03f }.Build(
                    "clay jar",
                    mesh =>
                        mesh.Lathe(
                            [
                                new(0.2f, -0.55f),
                                new(0.4f, -0.15f),
                                new(0.38f, 0.18f),
                                new(0.2f, 0.38f),
                                new(0.27f, 0.55f),
                                new(0.05f, 0.5f),
                            ],
                            10,
                            (ring, _) =>
                                ring == 1
                                    ? kind == 1
                                        ? Palette.Gold
                                        : Jade
                                    : Color.Hex("C8643C")
                        )
                )
        );

    private static Mesh Coconut =>
        ContentStore.Shared(
            "mesh coconut",
            static () =>
                new MeshBuilder(2815) { Variation = 0.05f }
                    .Paint(Color.Hex("7A4A2C"))
                    .Blob(new(0, 0.3f, 0), 0.32f, 0.06f, 1)
                    .Build("coconut")
        );

    /// <summary>A step pyramid, 26 metres wide, with stairs toward the ramp.</summary>
    public static Mesh Temple =>
        ContentStore.Shared(
            "mesh step temple",
            static () =>
                new MeshBuilder(2816) { Variation = 0.04f }.Build(
                    "step temple",
                    static mesh =>
                    {
                        for (var i = 0; i < 5; i++)
                        {
                            var width = 26 - i * 4.4f;
                            mesh.Paint(i % 2 == 0 ? Stone : StoneDark)
                                .Box(new(0, i * 4 + 2, 0), new(width, 4, width), 0.3f)
                                .Paint(Moss)
                                .Box(new(i * 2 - 4, i * 4 + 4, -width / 2 + 1), new(width * 0.3f, 0.5f, 2.2f), 0.1f);
                        }
                        mesh.Paint(RockLight).Beam(new(0, 0.5f, -15), new(0, 20.5f, -4), 4.4f, 1);
                        mesh.Paint(Stone)
                            .Box(new(0, 23, 0), new(7, 6, 7), 0.3f)
                            .Paint(Palette.Dark)
                            .Box(new(0, 22.4f, -3.45f), new(2.4f, 4, 0.2f))
                            .Paint(Jade)
                            .Box(new(0, 26.6f, 0), new(9, 1.4f, 9), 0.2f)
                            .Paint(Palette.Gold)
                            .Blob(new(0, 28.6f, 0), 1.7f, 0, 1);
                    }
                )
        );

    /// <summary>A stone head, 11 metres high, that faces +z.</summary>
    public static Mesh Idol =>
        ContentStore.Shared(
            "mesh stone idol",
            static () =>
                new MeshBuilder(2817) { Variation = 0.04f }.Build(
                    "stone idol",
                    static mesh =>
                    {
                        mesh.Paint(StoneDark)
                            .Box(new(0, 0.8f, 0), new(8, 1.6f, 7), 0.2f)
                            .Paint(Stone)
                            .Box(new(0, 5.6f, 0), new(6.4f, 8.4f, 5.4f), 0.7f);
                        mesh.Paint(StoneDark)
                            .Box(new(0, 7.9f, 2.6f), new(5.6f, 0.9f, 1.2f), 0.2f)
                            .Box(new(0, 5.5f, 3), new(1.4f, 3.6f, 1.8f), 0.3f)
                            .Paint(Palette.Dark)
                            .Box(new(0, 2.9f, 2.65f), new(3.4f, 1, 0.3f), 0.1f);
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Paint(Palette.Gold)
                                .Box(new(side * 1.7f, 6.6f, 2.7f), new(1.2f, 1, 0.3f), 0.1f)
                                .Paint(Stone)
                                .Box(new(side * 3.6f, 5.6f, 0), new(0.9f, 3, 2), 0.2f)
                                .Paint(Jade)
                                .Blob(new(side * 3.8f, 3.6f, 0), 0.6f, 0, 0);
                        mesh.Paint(Jade)
                            .Box(new(0, 10.3f, 0), new(7, 1.2f, 6), 0.2f)
                            .Paint(Palette.Gold)
                            .Box(new(0, 11.4f, 0.4f), new(3, 1.4f, 3), 0.2f)
                            .Paint(Moss)
                            .Blob(new(-2.4f, 10.9f, -1), new Vector3(1.8f, 0.7f, 1.8f), 0.1f, 0);
                    }
                )
        );

    /// <summary>A pier of the bridge, 38 metres high.</summary>
    public static Mesh Pier =>
        ContentStore.Shared(
            "mesh bridge pier",
            static () =>
                new MeshBuilder(2818) { Variation = 0.04f }.Build(
                    "bridge pier",
                    static mesh =>
                    {
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Paint(Stone)
                                .Box(new(side * 12.5f, 21, 0), new(3, 42, 4), 0.3f)
                                .Paint(Jade)
                                .Box(new(side * 12.5f, 42.6f, 0), new(3.8f, 1.2f, 4.8f), 0.2f)
                                .Paint(Palette.Gold)
                                .Blob(new(side * 12.5f, 44.3f, 0), 1.3f, 0, 1)
                                .Paint(Moss)
                                .Box(new(side * 12.5f, 34, -1.9f), new(3.1f, 5, 0.4f), 0.1f);
                        mesh.Paint(StoneDark).Box(new(0, 30, 0), new(23, 2.4f, 3));
                    }
                )
        );
}

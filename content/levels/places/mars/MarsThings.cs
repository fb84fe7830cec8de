namespace GameContent;

/// <summary>Meshes of the first town on Mars.</summary>
internal static class MarsThings
{
    public static readonly Color Rust = Color.Hex("C9583A");
    public static readonly Color Dust = Color.Hex("E08A5E");
    public static readonly Color Shade = Color.Hex("9A3F36");
    private static readonly Color Shell = Color.Hex("F2F4F8");
    private static readonly Color Teal = Color.Hex("1FB5A8");

    public static PropKit Props => new(Sample, [Bottle, Bottle, Bottle], Beacon) { Pieces = [Shell, Teal, Palette.ConeOrange] };

    /// <summary>A box with rock samples.</summary>
    private static Mesh Sample =>
        ContentStore.Shared(
            "mesh sample box",
            static () =>
                new MeshBuilder(2601) { Variation = 0.02f }
                    .Paint(Shell)
                    .Box(default, new(0.94f), 0.1f)
                    .Paint(Teal)
                    .Box(default, new(0.97f, 0.22f, 0.97f), 0.03f)
                    .Paint(Palette.ConeOrange)
                    .Box(new(0, 0.49f, 0), new(0.4f, 0.06f, 0.4f), 0.02f)
                    .Build("sample box")
        );

    private static Mesh Bottle =>
        ContentStore.Shared(
            "mesh air bottle",
            static () =>
                new MeshBuilder(2602) { Variation = 0.02f }
                    .Lathe(
                        [new(0.38f, -0.55f), new(0.4f, -0.1f), new(0.4f, 0.2f), new(0.26f, 0.38f), new(0.12f, 0.42f), new(0.12f, 0.55f)],
                        12,
                        static (ring, _) => ring == 1 ? Shell : Teal
                    )
                    .Build("air bottle")
        );

    private static Mesh Beacon => ContentStore.Shared("mesh beacon", static () => new MeshBuilder(2603) { Variation = 0.02f }
        .Paint(Shell).Cone(default, 0.3f, 0.6f, 6).Paint(Palette.ConeOrange).Blob(new(0, 0.66f, 0), 0.15f, 0, 1).Build("beacon"));

    /// <summary>A garden under a glass dome, 20 metres wide.</summary>
    public static Mesh Garden =>
        ContentStore.Shared(
            "mesh garden dome",
            static () =>
                new MeshBuilder(2604) { Variation = 0.03f }.Build(
                    "garden dome",
                    static mesh =>
                    {
                        var sides = mesh.Coarse ? 10 : 16;
                        mesh.Paint(Shell)
                            .Cylinder(new(0, -1, 0), 10.4f, 2.4f, sides)
                            .Lathe(
                                [new(9.8f, 1.4f), new(9, 4.6f), new(6.6f, 7.6f), new(3.2f, 9.3f), new(0.1f, 9.8f)],
                                sides,
                                static (ring, side) =>
                                    (ring + side) % 4 == 0 ? Color.Hex("BFF5EA")
                                    : side % 4 == 1 ? Color.Hex("66D98A")
                                    : Color.Hex("8BE8D4")
                            );
                        mesh.Paint(Palette.ConeOrange)
                            .Cylinder(new(0, 9.6f, 0), 1.1f, 1, 8)
                            .Paint(Shell)
                            .Box(new(0, 1.6f, 10.6f), new(4, 4.2f, 3), 0.5f)
                            .Paint(Teal)
                            .Box(new(0, 1.3f, 12.2f), new(2, 2.8f, 0.2f), 0.2f);
                    }
                )
        );

    public static Mesh Panel =>
        ContentStore.Shared(
            "mesh sun panel",
            static () =>
                new MeshBuilder(2605) { Variation = 0.03f }
                    .Paint(Shell)
                    .Rod(default, new(0, 2.6f, 0), 0.2f, 6)
                    .Push()
                    .Move(0, 3, 0)
                    .Turn(-35, 0, 0)
                    .Paint(Color.Hex("2C4FA8"))
                    .Box(default, new(6, 0.2f, 3.4f), 0.05f)
                    .Paint(Shell)
                    .Box(new(0, 0.06f, 0), new(0.15f, 0.2f, 3.5f))
                    .Box(new(0, 0.06f, 0), new(6.1f, 0.2f, 0.15f))
                    .Pop()
                    .Build("sun panel")
        );

    /// <summary>A rocket for the flight home, 26 metres high.</summary>
    public static Mesh Lander =>
        ContentStore.Shared(
            "mesh mars lander",
            static () =>
                new MeshBuilder(2606) { Variation = 0.02f }.Build(
                    "mars lander",
                    static mesh =>
                    {
                        mesh.Lathe(
                            [new(2.2f, 3), new(3.2f, 7), new(3.2f, 16), new(2, 22), new(0.1f, 26)],
                            mesh.Coarse ? 8 : 14,
                            static (ring, _) =>
                                ring == 3 ? Palette.ConeOrange
                                : ring == 0 ? Palette.Dark
                                : Shell
                        );
                        mesh.Paint(Teal);
                        for (var i = 0; i < 4; i++)
                            mesh.Push().Turn(0, i * 90 + 45, 0).Beam(new(2.6f, 9, 0), new(6, 0, 0), 0.7f, 0.5f).Pop();
                    }
                )
        );
}

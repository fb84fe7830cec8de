namespace GameContent;

/// <summary>Meshes of the windy tulip fields.</summary>
internal static class GaleThings
{
    public static readonly Color Delft = Color.Hex("2F62C8");
    public static readonly Color Orange = Color.Hex("FF7A1C");
    private static readonly Color Wax = Color.Hex("E5383B");
    private static readonly Color Cheese = Color.Hex("FFC93C");

    /// <summary>Cheeses, milk churns and tulip pots.</summary>
    public static PropKit Props => new(Loaf, [Churn, Churn, Churn], Pot) { Pieces = [Cheese, Wax, Palette.White] };

    /// <summary>A cheese in red wax, with a slice cut out.</summary>
    private static Mesh Loaf =>
        ContentStore.Shared(
            "mesh cheese",
            static () =>
                new MeshBuilder(2301) { Variation = 0.03f }
                    .Paint(Wax)
                    .Cylinder(new(0, -0.5f, 0), 0.5f, 1, 12)
                    .Paint(Cheese)
                    .Box(new(0, 0.02f, -0.36f), new(0.62f, 0.8f, 0.34f), 0.05f)
                    .Cylinder(new(0, 0.46f, 0), 0.36f, 0.06f, 12)
                    .Build("cheese")
        );

    private static Mesh Churn =>
        ContentStore.Shared(
            "mesh milk churn",
            static () =>
                new MeshBuilder(2302) { Variation = 0.02f }
                    .Paint(Palette.Steel)
                    .Lathe([new(0.38f, -0.55f), new(0.4f, 0.1f), new(0.22f, 0.32f), new(0.26f, 0.46f), new(0.01f, 0.55f)], 12)
                    .Paint(Delft)
                    .Cylinder(new(0, -0.3f, 0), 0.41f, 0.2f, 12)
                    .Build("milk churn")
        );

    private static Mesh Pot => ContentStore.Shared("mesh tulip pot", static () =>
    {
        var mesh = new MeshBuilder(2303) { Variation = 0.03f }.Paint(Color.Hex("C8643C")).Cylinder(default, 0.2f, 0.35f, 8, 0.28f);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
            mesh.Paint(Palette.Leaf)
                .Rod(new(0, 0.3f, 0), new(cos * 0.14f, 0.75f, sin * 0.14f), 0.03f, 4)
                .Paint(
                    i == 0 ? Palette.Pink
                    : i == 1 ? Cheese
                    : Wax
                )
                .Blob(new(cos * 0.15f, 0.84f, sin * 0.15f), new Vector3(0.1f, 0.14f, 0.1f), 0, 0);
        }
        return mesh.Build("tulip pot");
    });

    /// <summary>A tower of a wind farm. Its blades turn around (0, 24, -1.4).</summary>
    public static Mesh Turbine =>
        ContentStore.Shared(
            "mesh wind turbine",
            static () =>
                new MeshBuilder(2304) { Variation = 0.02f }
                    .Paint(Palette.White)
                    .Cylinder(new(0, -1, 0), 0.9f, 25, 8, 0.5f)
                    .Box(new(0, 24, 0), new(1.3f, 1.3f, 2.8f), 0.2f)
                    .Build("wind turbine")
        );

    public static Mesh Blades => ContentStore.Shared("mesh turbine blades", static () =>
    {
        var mesh = new MeshBuilder(2305) { Variation = 0.02f }.Paint(Wax).Blob(default, 0.75f, 0, 1);
        for (var i = 0; i < 3; i++)
            mesh.Push()
                .Turn(0, 0, i * 120)
                .Paint(Palette.White)
                .Beam(new(0, 0.4f, 0), new(0, 9, 0), 0.9f, 0.2f)
                .Paint(Wax)
                .Beam(new(0, 9, 0), new(0, 11.5f, 0), 0.6f, 0.16f)
                .Pop();
        return mesh.Build("turbine blades");
    });

    /// <summary>
    /// A wind machine that blows toward +x. It is placed at the height of the flying vehicle, so its foot is long enough to reach the
    /// ground.
    /// </summary>
    public static Mesh Blower =>
        ContentStore.Shared(
            "mesh wind machine",
            static () =>
                new MeshBuilder(2306) { Variation = 0.02f }.Build(
                    "wind machine",
                    static mesh =>
                    {
                        const int sides = 20;
                        for (var i = 0; i < sides; i++)
                            mesh.Paint(i % 4 < 2 ? Orange : Palette.White).Beam(At(i), At(i + 1), 3.4f, 0.8f);
                        mesh.Paint(Delft).Rod(new(0, -7, 0), new(0, -80, 0), 1.1f, 8).Paint(Palette.Dark);
                        for (var i = 0; i < 4; i++)
                            mesh.Push().Turn(i * 45, 0, 0).Rod(new(1.5f, -7, 0), new(1.5f, 7, 0), 0.12f, 4).Pop();

                        static Vector3 At(int i)
                        {
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
                            return new(0, cos * 7, sin * 7);
                        }
                    }
                )
        );

    /// <summary>The propeller of a wind machine. It turns around the x axis.</summary>
    public static Mesh Propeller => ContentStore.Shared("mesh wind propeller", static () =>
    {
        var mesh = new MeshBuilder(2307) { Variation = 0.02f }.Paint(Cheese).Blob(default, new Vector3(1.4f, 1.2f, 1.2f), 0, 1);
        for (var i = 0; i < 5; i++)
            mesh.Push().Turn(i * 72, 0, 0).Turn(0, 24, 0).Paint(Delft).Box(new(0, 3.6f, 0), new(0.3f, 5.6f, 2.3f), 0.1f).Pop();
        return mesh.Build("wind propeller");
    });

    /// <summary>A wind sock that is blown toward +x. Its mast is long enough to reach the ground from the height of a flight.</summary>
    public static Mesh Sock => ContentStore.Shared("mesh wind sock", static () =>
    {
        const int rings = 5;
        var mesh = new MeshBuilder(2311) { Variation = 0.02f }.Paint(Palette.White).Rod(new(0, 1.8f, 0), new(0, -80, 0), 0.22f, 6);
        for (var i = 0; i < rings; i++)
            mesh.Paint(i % 2 == 0 ? Orange : Palette.White).Rod(At(i), At(i + 1), 1 - i * 0.12f, 10, 0.88f - i * 0.12f);
        return mesh.Build("wind sock");

        static Vector3 At(int i) => new(0.3f + i * 1.2f, -0.05f * i * i, 0);
    });

    /// <summary>The spars of the great windmill. They are 14 metres long.</summary>
    public static Mesh Spars => ContentStore.Shared("mesh wheel spars", static () =>
    {
        var mesh = new MeshBuilder(2308) { Variation = 0.02f }.Paint(Cheese).Blob(new(0, 0, -0.4f), 1.5f, 0, 2);
        for (var i = 0; i < 4; i++)
            mesh.Push().Turn(0, 0, i * 90).Paint(Palette.Wood).Box(new(0, 7, 0), new(0.45f, 14, 0.4f)).Pop();
        return mesh.Build("wheel spars");
    });

    public static Mesh Mast => ContentStore.Shared("mesh wheel mast", static () =>
        new MeshBuilder(2309) { Variation = 0.02f }.Paint(Delft).Rod(new(0, 0, 1.2f), new(0, -80, 1.2f), 1.2f, 8).Build("wheel mast"));

    /// <summary>One piece of a windmill's canvas sail, 3 by 3.4 metres.</summary>
    public static Mesh Canvas(int kind) =>
        ContentStore.Shared(
            $"mesh sail canvas {kind % 2}",
            () =>
                new MeshBuilder(2310) { Variation = 0.03f }
                    .Paint(kind % 2 == 0 ? Orange : Palette.White)
                    .Box(default, new(3, 3.4f, 0.12f))
                    .Paint(Palette.WoodLight)
                    .Box(new(0, 1.6f, 0), new(3.1f, 0.2f, 0.2f))
                    .Box(new(0, -1.6f, 0), new(3.1f, 0.2f, 0.2f))
                    .Build("sail canvas")
        );
}

namespace GameContent;

/// <summary>The things on which heroes stand before they jump off a high place. A hero's feet are at the origin.</summary>
internal static class HeroStands
{
    public static Mesh Plate =>
        ContentStore.Shared(
            "mesh hero plate",
            static () =>
                new MeshBuilder(313) { Variation = 0.02f }
                    .Paint(Palette.SteelBlue)
                    .Cylinder(default, 0.8f, 0.1f, 20)
                    .Paint(Palette.Yellow)
                    .Cylinder(new(0, 0.1f, 0), 0.55f, 0.02f, 20)
                    .Build("hero plate")
        );

    /// <summary>A round plate with a star, on which the hero stands.</summary>
    public static Mesh Star => ContentStore.Shared("mesh hero star", static () =>
    {
        var mesh = new MeshBuilder(314) { Variation = 0.02f }.Paint(Palette.Navy).Cylinder(default, 1.5f, 0.08f, 24);
        mesh.Paint(Palette.Yellow).Cylinder(default, 0.6f, 0.11f, 10);
        for (var i = 0; i < 5; i++)
            mesh.Push().Turn(0, i * 72, 0).Move(0, 0.05f, 0.42f).Scale(1, 0.3f, 1).Turn(90, 0, 0).Cone(default, 0.42f, 0.95f, 4).Pop();
        return mesh.Build("hero star");
    });

    /// <summary>The stand of a wingsuit pilot: two low poles, like the start gate of a ski race.</summary>
    public static Mesh Gate => ContentStore.Shared("mesh hero gate", static () =>
    {
        var mesh = new MeshBuilder(315) { Variation = 0.02f }
            .Paint(Palette.Yellow)
            .Cylinder(default, 1.15f, 0.07f, 24)
            .Paint(Palette.White)
            .Cylinder(default, 1, 0.09f, 24)
            .Paint(Color.Hex("1D4FC8"))
            .Cylinder(default, 0.92f, 0.11f, 24);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 3; i++)
                mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                    .Rod(new(side * 1.35f, i * 0.45f, 1), new(side * 1.35f, (i + 1) * 0.45f, 1), 0.08f, 8);
        }
        return mesh.Build("hero gate");
    });

    /// <summary>Dark wood, so that bright wings stand out in front of it.</summary>
    private static readonly Color NestWood = Color.Hex("6B3F2A");

    /// <summary>A nest of twigs with one egg.</summary>
    public static Mesh Nest => ContentStore.Shared("mesh hero nest", static () =>
    {
        var mesh = new MeshBuilder(316) { Variation = 0.08f };
        for (var i = 0; i < 54; i++)
        {
            var round = i * 41f;
            var high = i / 54f;
            mesh.Paint(i % 3 == 0 ? NestWood : i % 3 == 1 ? Palette.Wood : Palette.WoodLight);
            mesh.Push()
                .Turn(0, round, 0)
                .Move(1.15f + high * 0.25f, 0.06f + high * 0.4f, 0)
                .Turn(i * 17 % 24 - 12, i * 29 % 40 - 20, 0)
                .Box(default, new(0.12f, 0.12f, 1.5f))
                .Pop();
        }
        mesh.Paint(NestWood).Cylinder(default, 1.2f, 0.08f, 14);
        return mesh.Paint(Palette.White).Blob(new(0.62f, 0.3f, -0.3f), new Vector3(0.2f, 0.27f, 0.2f), 0, 2).Build("hero nest");
    });
}

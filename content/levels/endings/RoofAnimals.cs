namespace GameContent;

/// <summary>Animals that land on a vehicle's roof, in colours that are recognised at once. Each stands on its origin.</summary>
internal static class RoofAnimals
{
    private static readonly Color Earthy = Color.Hex("8A5A3C");
    private static readonly Color Grey = Color.Hex("7F7A78");
    private static readonly Color Slate = Color.Hex("4F6C9A");
    private static readonly Color Coat = Color.Hex("E9A24C");
    private static readonly Color Feather = Color.Hex("27406E");
    private static readonly Color Down = Color.Hex("F6F2FF");

    /// <summary>A sitting raccoon that holds the steering wheel. The tail is a separate mesh.</summary>
    public static Mesh Raccoon => ContentStore.Shared("mesh raccoon", static () =>
    {
        var mesh = new MeshBuilder(875) { Variation = 0.01f };
        mesh.Paint(Grey)
            .Blob(new(0, 0.54f, -0.08f), new Vector3(0.48f, 0.56f, 0.46f), 0, 2)
            .Blob(new(0, 1.28f, 0.1f), new Vector3(0.54f, 0.4f, 0.38f), 0, 2);
        mesh.Paint(Palette.White)
            .Blob(new(0, 1.1f, 0.42f), new Vector3(0.25f, 0.17f, 0.24f), 0, 1)
            .Blob(new(-0.24f, 1.5f, 0.35f), new Vector3(0.2f, 0.07f, 0.1f), 0, 1)
            .Blob(new(0.24f, 1.5f, 0.35f), new Vector3(0.2f, 0.07f, 0.1f), 0, 1);
        mesh.Paint(Palette.Dark).Blob(new(0, 1.2f, 0.66f), new Vector3(0.1f, 0.08f, 0.08f), 0, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Dark).Blob(new(side * 0.25f, 1.31f, 0.37f), new Vector3(0.25f, 0.16f, 0.14f), 0, 1);
            Eye(mesh, new(side * 0.2f, 1.33f, 0.48f), 0.1f, Palette.White);
            mesh.Paint(Grey)
                .Blob(new(side * 0.38f, 1.64f, 0.04f), new Vector3(0.17f, 0.19f, 0.1f), 0, 1)
                .Paint(Palette.White)
                .Blob(new(side * 0.38f, 1.63f, 0.11f), new Vector3(0.1f, 0.12f, 0.06f), 0, 1);
            mesh.Paint(Grey)
                .Rod(new(side * 0.38f, 0.84f, 0.1f), new(side * 0.36f, 0.66f, 0.55f), 0.1f)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.35f, 0.66f, 0.6f), 0.13f, 0, 1)
                .Blob(new(side * 0.26f, 0.07f, 0.38f), new Vector3(0.16f, 0.08f, 0.24f), 0, 1);
        }
        const int corners = 12;
        mesh.Paint(Palette.RailRed).Push().Move(0, 0.66f, 0.6f).Turn(-12, 0, 0);
        for (var i = 0; i < corners; i++)
            mesh.Rod(OnRim(i), OnRim(i + 1), 0.06f);
        mesh.Paint(Palette.White).Rod(OnRim(0), OnRim(corners / 2), 0.045f).Blob(default, 0.11f, 0, 1).Pop();
        return mesh.Build("raccoon");

        static Vector3 OnRim(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / corners);
            return new Vector3(cos * 0.36f, sin * 0.36f, 0);
        }
    });

    public static Mesh RaccoonTail => ContentStore.Shared("mesh raccoon tail", static () =>
    {
        var mesh = new MeshBuilder(880) { Variation = 0.01f };
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Grey : Palette.Dark).Rod(new(0.15f * i, 0.2f * i, 0), new(0.15f * (i + 1), 0.2f * (i + 1), 0), 0.19f);
        return mesh.Build("raccoon tail");
    });

    /// <summary>A sitting seal. The ball on its nose is a separate mesh.</summary>
    public static Mesh Seal => ContentStore.Shared("mesh seal", static () =>
    {
        var mesh = new MeshBuilder(881) { Variation = 0.01f };
        mesh.Paint(Slate)
            .Blob(new(0, 0.42f, -0.12f), new Vector3(0.5f, 0.44f, 0.66f), 0, 2)
            .Blob(new(0, 0.82f, 0.14f), new Vector3(0.36f, 0.5f, 0.34f), 0, 2)
            .Blob(new(0, 1.2f, 0.28f), new Vector3(0.33f, 0.3f, 0.34f), 0, 2);
        mesh.Paint(Palette.White)
            .Blob(new(0, 0.64f, 0.3f), new Vector3(0.27f, 0.42f, 0.25f), 0, 1)
            .Blob(new(0, 1.25f, 0.55f), new Vector3(0.2f, 0.14f, 0.16f), 0, 1)
            .Paint(Palette.Dark)
            .Blob(new(0, 1.36f, 0.64f), 0.08f, 0, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Eye(mesh, new(side * 0.19f, 1.32f, 0.48f), 0.09f, Palette.White);
            mesh.Paint(Slate)
                .Rod(new(side * 0.36f, 0.62f, 0.1f), new(side * 0.86f, 0.2f, 0.26f), 0.13f, 6, 0.2f)
                .Rod(new(0, 0.3f, -0.6f), new(side * 0.4f, 0.5f, -1), 0.12f, 6, 0.2f);
        }
        return mesh.Build("seal");
    });

    public static Mesh SealBall =>
        ContentStore.Shared(
            "mesh seal ball",
            static () =>
                new MeshBuilder(882) { Variation = 0 }
                    .Scale(0.44f)
                    .Add(SplashThings.Ball(3))
                    .Build("seal ball")
        );

    public static Mesh Penguin => ContentStore.Shared("mesh penguin", static () =>
    {
        var mesh = new MeshBuilder(876) { Variation = 0.01f };
        mesh.Paint(Feather).Blob(new(0, 0.68f, 0), new Vector3(0.52f, 0.68f, 0.46f), 0, 2).Blob(new(0, 1.4f, 0), 0.38f, 0, 2);
        mesh.Paint(Palette.White)
            .Blob(new(0, 0.62f, 0.12f), new Vector3(0.42f, 0.56f, 0.39f), 0, 2)
            .Blob(new(0, 1.35f, 0.12f), new Vector3(0.3f, 0.26f, 0.29f), 0, 2);
        mesh.Paint(Palette.RailRed)
            .Cylinder(new(0, 1.02f, 0.02f), 0.42f, 0.16f, 14)
            .Box(new(0.24f, 0.84f, 0.45f), new(0.18f, 0.46f, 0.07f));
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 1.33f, 0.36f).Turn(90, 0, 0).Cone(default, 0.12f, 0.3f, 6).Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Eye(mesh, new(side * 0.15f, 1.47f, 0.36f), 0.08f, Palette.White);
            mesh.Paint(Feather).Rod(new(side * 0.44f, 0.98f, 0), new(side * 0.8f, 0.62f, 0.06f), 0.13f, 6, 0.05f);
            mesh.Paint(Palette.ConeOrange).Blob(new(side * 0.22f, 0.06f, 0.3f), new Vector3(0.18f, 0.07f, 0.28f), 0, 1);
        }
        return mesh.Build("penguin");
    });

    /// <summary>A sitting dog. The tail is a separate mesh.</summary>
    public static Mesh Dog => ContentStore.Shared("mesh dog", static () =>
    {
        var mesh = new MeshBuilder(877) { Variation = 0.01f };
        mesh.Paint(Coat)
            .Blob(new(0, 0.52f, -0.1f), new Vector3(0.42f, 0.56f, 0.46f), 0, 2)
            .Blob(new(0, 1.24f, 0.14f), new Vector3(0.42f, 0.37f, 0.37f), 0, 2);
        mesh.Paint(Palette.White)
            .Blob(new(0, 0.6f, 0.14f), new Vector3(0.28f, 0.38f, 0.3f), 0, 1)
            .Blob(new(0, 1.13f, 0.46f), new Vector3(0.25f, 0.18f, 0.24f), 0, 2);
        mesh.Paint(Palette.SteelBlue).Cylinder(new(0, 0.88f, 0.08f), 0.35f, 0.11f, 12);
        mesh.Paint(Palette.Pink)
            .Box(new(0.05f, 0.94f, 0.6f), new(0.15f, 0.2f, 0.07f), 0.03f)
            .Paint(Palette.Dark)
            .Blob(new(0, 1.24f, 0.68f), new Vector3(0.11f, 0.08f, 0.08f), 0, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Eye(mesh, new(side * 0.17f, 1.36f, 0.45f), 0.09f, Palette.White);
            mesh.Paint(Earthy).Blob(new(side * 0.44f, 1.18f, 0.1f), new Vector3(0.11f, 0.34f, 0.19f), 0, 1);
            mesh.Paint(Coat)
                .Rod(new(side * 0.18f, 0.62f, 0.24f), new(side * 0.19f, 0.08f, 0.36f), 0.11f)
                .Paint(Palette.White)
                .Blob(new(side * 0.19f, 0.08f, 0.42f), new Vector3(0.14f, 0.08f, 0.18f), 0, 1);
        }
        return mesh.Build("dog");
    });

    public static Mesh DogTail =>
        ContentStore.Shared(
            "mesh dog tail",
            static () =>
                new MeshBuilder(878) { Variation = 0.01f }
                    .Paint(Coat)
                    .Rod(default, new(0, 0.75f, -0.3f), 0.1f)
                    .Paint(Palette.White)
                    .Blob(new(0, 0.8f, -0.31f), 0.13f, 0, 1)
                    .Build("dog tail")
        );

    /// <summary>An owl. It is white, so that players can see it at night.</summary>
    public static Mesh Owl => ContentStore.Shared("mesh owl", static () =>
    {
        var mesh = new MeshBuilder(879) { Variation = 0.01f };
        mesh.Paint(Down)
            .Blob(new(0, 0.66f, 0), new Vector3(0.52f, 0.66f, 0.46f), 0, 2)
            .Blob(new(0, 1.36f, 0.04f), new Vector3(0.54f, 0.44f, 0.42f), 0, 2);
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 1.26f, 0.42f).Turn(125, 0, 0).Cone(default, 0.1f, 0.28f, 6).Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Down).Push().Move(side * 0.34f, 1.62f, 0.02f).Turn(0, 0, side * -22).Cone(default, 0.15f, 0.34f, 6).Pop();
            Eye(mesh, new(side * 0.22f, 1.4f, 0.36f), 0.2f, Palette.Yellow);
            mesh.Paint(Palette.Cyan).Blob(new(side * 0.5f, 0.72f, -0.04f), new Vector3(0.13f, 0.46f, 0.36f), 0, 1);
            mesh.Paint(Palette.ConeOrange).Blob(new(side * 0.2f, 0.06f, 0.36f), new Vector3(0.14f, 0.07f, 0.2f), 0, 1);
        }
        return mesh.Build("owl");
    });

    private static void Eye(MeshBuilder mesh, Vector3 at, float size, Color color) =>
        mesh.Paint(color)
            .Blob(at, new Vector3(size, size, size * 0.7f), 0, 1)
            .Paint(Palette.Dark)
            .Blob(at + new Vector3(0, 0, size * 0.55f), new Vector3(size * 0.5f, size * 0.6f, size * 0.3f), 0, 1);
}

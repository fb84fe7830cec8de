namespace GameContent;

/// <summary>Animals that sit down on a roof, bright enough to be known at once. Each stands on its origin.</summary>
internal static class RoofAnimals
{
    private static readonly Color Earthy = Color.Hex("8A5A3C");
    private static readonly Color Coat = Color.Hex("E9A24C");
    private static readonly Color Feather = Color.Hex("27406E");
    private static readonly Color Down = Color.Hex("F6F2FF");

    /// <summary>Lives below a building site, and wears a helmet there.</summary>
    public static Mesh Mole => ContentStore.Shared("mesh mole", static () =>
    {
        var mesh = new MeshBuilder(875) { Variation = 0.01f };
        mesh.Paint(Earthy).Blob(new(0, 0.68f, 0), new Vector3(0.54f, 0.7f, 0.48f), 0, 2);
        mesh.Blob(new(0, 1.24f, 0.02f), new Vector3(0.42f, 0.38f, 0.4f), 0, 2).Blob(new(0, 1.08f, 0.42f), new Vector3(0.27f, 0.21f, 0.3f), 0, 1).Paint(Palette.Pink).Blob(new(0, 1.12f, 0.74f), 0.13f, 0, 1);
        mesh.Paint(Palette.Yellow).Blob(new(0, 1.54f, -0.04f), new Vector3(0.44f, 0.34f, 0.44f), 0, 2).Cylinder(new(0, 1.5f, -0.02f), 0.54f, 0.07f, 16).Box(new(0, 1.8f, -0.04f), new(0.14f, 0.18f, 0.64f), 0.04f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Eye(mesh, new(side * 0.19f, 1.32f, 0.36f), 0.12f, Palette.White);
            mesh.Paint(Palette.Pink).Blob(new(side * 0.5f, 0.62f, 0.34f), new Vector3(0.2f, 0.24f, 0.1f), 0, 1).Blob(new(side * 0.26f, 0.07f, 0.36f), new Vector3(0.18f, 0.08f, 0.26f), 0, 1);
        }
        return mesh.Build("mole");
    });

    /// <summary>Has come with the snow.</summary>
    public static Mesh Penguin => ContentStore.Shared("mesh penguin", static () =>
    {
        var mesh = new MeshBuilder(876) { Variation = 0.01f };
        mesh.Paint(Feather).Blob(new(0, 0.68f, 0), new Vector3(0.52f, 0.68f, 0.46f), 0, 2).Blob(new(0, 1.4f, 0), 0.38f, 0, 2);
        mesh.Paint(Palette.White).Blob(new(0, 0.62f, 0.12f), new Vector3(0.42f, 0.56f, 0.39f), 0, 2).Blob(new(0, 1.35f, 0.12f), new Vector3(0.3f, 0.26f, 0.29f), 0, 2);
        mesh.Paint(Palette.RailRed).Cylinder(new(0, 1.02f, 0.02f), 0.42f, 0.16f, 14).Box(new(0.24f, 0.84f, 0.45f), new(0.18f, 0.46f, 0.07f));
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 1.33f, 0.36f).Turn(90, 0, 0).Cone(default, 0.12f, 0.3f, 6).Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Eye(mesh, new(side * 0.15f, 1.47f, 0.36f), 0.08f, Palette.White);
            mesh.Paint(Feather).Rod(new(side * 0.44f, 0.98f, 0), new(side * 0.8f, 0.62f, 0.06f), 0.13f, 6, 0.05f);
            mesh.Paint(Palette.ConeOrange).Blob(new(side * 0.22f, 0.06f, 0.3f), new Vector3(0.18f, 0.07f, 0.28f), 0, 1);
        }
        return mesh.Build("penguin");
    });

    /// <summary>Sits; its tail is by itself.</summary>
    public static Mesh Dog => ContentStore.Shared("mesh dog", static () =>
    {
        var mesh = new MeshBuilder(877) { Variation = 0.01f };
        mesh.Paint(Coat).Blob(new(0, 0.52f, -0.1f), new Vector3(0.42f, 0.56f, 0.46f), 0, 2).Blob(new(0, 1.24f, 0.14f), new Vector3(0.42f, 0.37f, 0.37f), 0, 2);
        mesh.Paint(Palette.White).Blob(new(0, 0.6f, 0.14f), new Vector3(0.28f, 0.38f, 0.3f), 0, 1).Blob(new(0, 1.13f, 0.46f), new Vector3(0.25f, 0.18f, 0.24f), 0, 2);
        mesh.Paint(Palette.SteelBlue).Cylinder(new(0, 0.88f, 0.08f), 0.35f, 0.11f, 12);
        mesh.Paint(Palette.Pink).Box(new(0.05f, 0.94f, 0.6f), new(0.15f, 0.2f, 0.07f), 0.03f).Paint(Palette.Dark).Blob(new(0, 1.24f, 0.68f), new Vector3(0.11f, 0.08f, 0.08f), 0, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Eye(mesh, new(side * 0.17f, 1.36f, 0.45f), 0.09f, Palette.White);
            mesh.Paint(Earthy).Blob(new(side * 0.44f, 1.18f, 0.1f), new Vector3(0.11f, 0.34f, 0.19f), 0, 1);
            mesh.Paint(Coat).Rod(new(side * 0.18f, 0.62f, 0.24f), new(side * 0.19f, 0.08f, 0.36f), 0.11f).Paint(Palette.White).Blob(new(side * 0.19f, 0.08f, 0.42f), new Vector3(0.14f, 0.08f, 0.18f), 0, 1);
        }
        return mesh.Build("dog");
    });

    public static Mesh DogTail => ContentStore.Shared("mesh dog tail", static () => new MeshBuilder(878) { Variation = 0.01f }
        .Paint(Coat).Rod(default, new(0, 0.75f, -0.3f), 0.1f).Paint(Palette.White).Blob(new(0, 0.8f, -0.31f), 0.13f, 0, 1).Build("dog tail"));

    /// <summary>White, to be seen by night.</summary>
    public static Mesh Owl => ContentStore.Shared("mesh owl", static () =>
    {
        var mesh = new MeshBuilder(879) { Variation = 0.01f };
        mesh.Paint(Down).Blob(new(0, 0.66f, 0), new Vector3(0.52f, 0.66f, 0.46f), 0, 2).Blob(new(0, 1.36f, 0.04f), new Vector3(0.54f, 0.44f, 0.42f), 0, 2);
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
        mesh.Paint(color).Blob(at, new Vector3(size, size, size * 0.7f), 0, 1).Paint(Palette.Dark).Blob(at + new Vector3(0, 0, size * 0.55f), new Vector3(size * 0.5f, size * 0.6f, size * 0.3f), 0, 1);
}

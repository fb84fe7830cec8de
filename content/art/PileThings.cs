namespace GameContent;

/// <summary>What stands piled up below targets.</summary>
internal static class PileThings
{
    private static readonly Color Cardboard = Color.Hex("D9A566");
    private static readonly Color CardboardDark = Color.Hex("B57F45");
    private static readonly Color CabinBlue = Color.Hex("2F8FE0");
    private static readonly Color WetSand = Color.Hex("EFD39A");
    private static readonly Color Cement = Color.Hex("E9E4DA");

    /// <summary>A parcel, its foot at the origin.</summary>
    public static Mesh Parcel(int kind) => ContentStore.Shared($"mesh parcel {kind % 3}", () => new MeshBuilder((ulong)(710 + kind % 3)) { Variation = 0.05f }.Build($"parcel {kind % 3}", mesh =>
    {
        mesh.Paint(Cardboard).Box(new(0, 0.65f, 0), new(1.56f, 1.26f, 1.26f));
        if (mesh.Coarse)
            return;
        // The tape, and what must not be tipped over.
        mesh.Paint(Palette.White).Box(new(0, 0.65f, 0), new(0.26f, 1.28f, 1.28f));
        mesh.Paint(CardboardDark).Box(new(0, 1.27f, 0), new(1.5f, 0.03f, 0.05f));
        mesh.Paint(kind % 3 == 0 ? Palette.RailRed : kind % 3 == 1 ? Palette.SteelBlue : Palette.Green);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * 0.45f, 0.6f, 0), new(0.34f, 0.42f, 1.29f));
    }));

    /// <summary>A cabin for one, as it stands on building sites. Its door looks toward -z.</summary>
    public static Mesh Cabin(int kind) => ContentStore.Shared($"mesh cabin {kind % 2}", () => new MeshBuilder(713) { Variation = 0.03f }.Build($"cabin {kind % 2}", mesh =>
    {
        mesh.Paint(kind % 2 == 0 ? CabinBlue : Palette.Green).Box(new(0, 1.1f, 0), new(1.2f, 2.1f, 1.2f), 0.06f);
        mesh.Paint(Palette.White).Box(new(0, 2.22f, 0), new(1.28f, 0.2f, 1.28f), 0.06f).Box(new(0, 1.05f, -0.59f), new(0.86f, 1.8f, 0.06f));
        if (mesh.Coarse)
            return;
        mesh.Paint(Palette.Navy).Box(new(0, 1.6f, -0.63f), new(0.3f, 0.36f, 0.04f)).Box(new(0.32f, 1, -0.64f), new(0.08f, 0.2f, 0.06f));
        // Air holes.
        for (var i = 0; i < 3; i++)
            mesh.Box(new(0, 1.7f + i * 0.12f, 0), new(1.22f, 0.05f, 0.6f));
    }));

    /// <summary>Sand as it comes out of a bucket.</summary>
    public static Mesh SandTower => ContentStore.Shared("mesh sand tower", static () => new MeshBuilder(715) { Variation = 0.05f }.Build("sand tower", static mesh =>
    {
        mesh.Paint(WetSand).Cylinder(Vector3.Zero, 0.94f, 1.25f, mesh.Coarse ? 6 : 10, 0.78f);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.PI / 2);
            mesh.Box(new(sin * 0.56f, 1.38f, cos * 0.56f), new(0.4f, 0.3f, 0.4f));
        }
        if (!mesh.Coarse)
            mesh.Paint(Palette.Wood).Box(new(0, 0.55f, -0.86f), new(0.3f, 0.5f, 0.12f));
    }));

    /// <summary>A paper sack that lies flat.</summary>
    public static Mesh Sack(int kind) => ContentStore.Shared($"mesh sack {kind % 2}", () => new MeshBuilder((ulong)(716 + kind % 2)) { Variation = 0.04f }.Build($"sack {kind % 2}", mesh =>
    {
        mesh.Paint(Cement).Box(new(0, 0.36f, 0), new(1.84f, 0.7f, 1.1f), 0.22f);
        mesh.Paint(kind % 2 == 0 ? Palette.SteelBlue : Palette.ConeOrange).Box(new(0, 0.36f, 0), new(0.7f, 0.71f, 1.11f), mesh.Coarse ? 0 : 0.22f);
    }));

    /// <summary>A tin with a label.</summary>
    public static Mesh Tin(int kind) => ContentStore.Shared($"mesh tin {kind % 4}", () =>
    {
        Color[] labels = [Palette.RailRed, Palette.Yellow, Palette.Green, Palette.Pink];
        return new MeshBuilder(718) { Variation = 0.03f }.Build($"tin {kind % 4}", mesh => mesh.Lathe(
            [new(0.01f, 0), new(0.66f, 0), new(0.72f, 0.06f), new(0.68f, 0.24f), new(0.69f, 0.26f), new(0.69f, 0.9f), new(0.69f, 1.5f), new(0.68f, 1.52f), new(0.72f, 1.7f), new(0.62f, 1.74f), new(0.01f, 1.68f)],
            mesh.Coarse ? 7 : 14,
            (ring, _) => ring is 4 or 5 ? ring == 4 ? labels[kind % 4] : Palette.White : Palette.Steel));
    });

    /// <summary>Full of gold.</summary>
    public static Mesh Chest => ContentStore.Shared("mesh treasure chest", static () => new MeshBuilder(719) { Variation = 0.05f }.Build("treasure chest", static mesh =>
    {
        mesh.Paint(Color.Hex("A85B2A")).Box(new(0, 0.45f, 0), new(1.7f, 0.9f, 1.1f), 0.05f);
        mesh.Paint(Palette.Gold).Blob(new(0, 0.9f, 0), new Vector3(0.76f, 0.42f, 0.48f), 0.2f);
        if (mesh.Coarse)
            return;
        mesh.Paint(Palette.GoldDark);
        foreach (var x in (ReadOnlySpan<float>)[-0.62f, 0.62f])
            mesh.Box(new(x, 0.45f, 0), new(0.16f, 0.94f, 1.14f));
        mesh.Box(new(0, 0.62f, -0.56f), new(0.3f, 0.34f, 0.08f));
    }));

    /// <summary>Rockets for a whole night.</summary>
    public static Mesh RocketBox(int kind) => ContentStore.Shared($"mesh rocket box {kind % 3}", () =>
    {
        Color[] colors = [Palette.RailRed, Palette.SteelBlue, Palette.Pink];
        return new MeshBuilder(720) { Variation = 0.03f }.Build($"rocket box {kind % 3}", mesh =>
        {
            mesh.Paint(colors[kind % 3]).Box(new(0, 0.5f, 0), new(1.5f, 1, 1.2f), 0.04f);
            mesh.Paint(Palette.Yellow).Box(new(0, 0.5f, 0), new(0.5f, 0.5f, 1.24f)).Box(new(0, 0.94f, 0), new(1.53f, 0.12f, 1.23f));
            for (var i = 0; i < (mesh.Coarse ? 0 : 4); i++)
                mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Cyan).Cone(new(i * 0.36f - 0.54f, 1, 0), 0.15f, 0.4f, 5);
        });
    });
}

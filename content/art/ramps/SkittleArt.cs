namespace GameContent;

/// <summary>What stands on ramps alone. There are many at once: all are of few triangles.</summary>
internal static class SkittleArt
{
    public static Mesh Pin => Make("pin", 941, static mesh => mesh.Lathe(
        [new(0.01f, 0), new(0.22f, 0), new(0.36f, 0.45f), new(0.36f, 0.7f), new(0.17f, 1.12f), new(0.15f, 1.24f), new(0.24f, 1.48f), new(0.16f, 1.66f), new(0.01f, 1.7f)],
        mesh.Coarse ? 6 : 10,
        static (ring, _) => ring is 4 or 2 ? Palette.RailRed : Palette.White));

    public static Mesh Privy => Make("small privy", 943, static mesh =>
    {
        mesh.Paint(Palette.SteelBlue).Box(new(0, 1.1f, 0), new(1.3f, 2.2f, 1.3f));
        mesh.Paint(Palette.White).Box(new(0, 2.28f, 0), new(1.5f, 0.24f, 1.5f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(0, 1.05f, side * 0.66f), new(0.9f, 1.8f, 0.06f));
        if (mesh.Coarse)
            return;
        // A heart is cut out of its door.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.RailRed).Push().Move(0, 1.5f, side * 0.7f).Turn(0, 0, 45).Box(default, new(0.3f, 0.3f, 0.04f)).Box(new(0.14f, 0, 0), new(0.24f, 0.28f, 0.04f)).Box(new(0, 0.14f, 0), new(0.28f, 0.24f, 0.04f)).Pop();
    });

    public static Mesh Tree(int kind) => Make($"potted tree {kind}", 944, mesh =>
    {
        mesh.Paint(Palette.White).Cylinder(default, 0.34f, 0.6f, mesh.Coarse ? 5 : 8, 0.48f).Paint(Palette.Wood).Cylinder(new(0, 0.6f, 0), 0.08f, 0.5f, 4);
        mesh.Paint(kind == 0 ? Palette.Leaf : Palette.Green);
        if (kind == 0)
            mesh.Blob(new(0, 1.5f, 0), 0.62f, 0.05f, mesh.Coarse ? 0 : 1);
        else
            mesh.Cone(new(0, 0.85f, 0), 0.6f, 0.8f, 7).Cone(new(0, 1.3f, 0), 0.48f, 0.8f, 7);
    });

    public static Mesh Hen => Make("small hen", 945, static mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.White).Blob(new(0, 0.62f, -0.05f), new Vector3(0.46f, 0.42f, 0.64f), 0, fine).Blob(new(0, 1.2f, 0.4f), 0.29f, 0, fine).Cylinder(new(0, 0.75f, 0.32f), 0.25f, 0.4f, 6, 0.2f);
        mesh.Paint(Palette.Yellow).Push().Move(0, 1.16f, 0.62f).Turn(90, 0, 0).Cone(default, 0.12f, 0.34f, 4).Pop();
        mesh.Paint(Palette.StrawLight).Push().Move(0, 0.74f, -0.5f).Turn(-115, 0, 0).Cone(default, 0.28f, 0.66f, 5).Pop();
        mesh.Paint(Palette.RailRed).Box(new(0, 1.53f, 0.42f), new(0.1f, 0.22f, 0.34f)).Box(new(0, 0.96f, 0.68f), new(0.1f, 0.18f, 0.1f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Its wings are spread: it was startled.
            mesh.Paint(Palette.StrawLight).Push().Move(side * 0.4f, 0.8f, -0.1f).Turn(0, 0, side * 28).Box(new(side * 0.32f, 0, 0), new(0.7f, 0.08f, 0.6f)).Pop();
            mesh.Paint(Palette.Dark).Box(new(side * 0.24f, 1.27f, 0.54f), new(0.08f, 0.1f, 0.1f));
            mesh.Paint(Palette.ConeOrange).Beam(new(side * 0.16f, 0.3f, 0), new(side * 0.16f, 0, 0.05f), 0.08f);
        }
    });

    public static Mesh Snowman => Make("small snowman", 946, static mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.White).Blob(new(0, 0.55f, 0), 0.64f, 0, fine).Blob(new(0, 1.42f, 0), 0.46f, 0, fine);
        mesh.Paint(Palette.RailRed).Cylinder(new(0, 1, 0), 0.42f, 0.18f, 7);
        mesh.Paint(Palette.Dark).Cylinder(new(0, 1.76f, 0), 0.48f, 0.07f, 8).Cylinder(new(0, 1.8f, 0), 0.3f, 0.42f, 7);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // They have a face on both sides: who comes sees it, and who has passed.
            mesh.Paint(Palette.ConeOrange).Push().Move(0, 1.42f, side * 0.4f).Turn(side * 90, 0, 0).Cone(default, 0.1f, 0.42f, 4).Pop();
            mesh.Paint(Palette.Dark).Box(new(-0.15f, 1.56f, side * 0.4f), new(0.1f, 0.1f, 0.1f)).Box(new(0.15f, 1.56f, side * 0.4f), new(0.1f, 0.1f, 0.1f));
        }
    });

    public static Mesh Duck(int kind) => Make($"small duck {kind}", 947, mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        // Yellow ones would not be seen on the yellow deck.
        mesh.Paint(kind == 0 ? Palette.White : Palette.Cyan).Blob(new(0, 0.5f, -0.05f), new Vector3(0.62f, 0.5f, 0.8f), 0, fine).Blob(new(0, 1.18f, 0.32f), 0.42f, 0, fine).Cone(new(0, 0.6f, -0.78f), 0.3f, 0.55f, 5);
        mesh.Paint(Palette.RailRed).Box(new(0, 1.12f, 0.78f), new(0.36f, 0.13f, 0.34f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark).Box(new(side * 0.22f, 1.3f, 0.64f), new(0.12f, 0.14f, 0.1f)).Paint(kind == 0 ? Palette.Pink : Palette.SteelBlue).Blob(new(side * 0.56f, 0.58f, -0.15f), new Vector3(0.16f, 0.26f, 0.44f), 0, 0);
    });

    public static Mesh Star => Make("standing star", 942, static mesh =>
    {
        Span<Vector2> outline = stackalloc Vector2[10];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 0.9f : 0.42f);
        }
        mesh.Paint(Palette.Gold).Push().Move(0, 0.95f, 0).Plate(outline, 0.4f).Pop();
        mesh.Paint(Palette.White).Box(new(0, 0.12f, 0), new(1, 0.24f, 0.7f));
    });

    public static Mesh Chest => Make("sailor's chest", 952, static mesh =>
    {
        var wood = Color.Hex("8A46C8");
        mesh.Paint(wood).Box(new(0, 0.35f, 0), new(1.5f, 0.7f, 1)).Paint(Palette.Yellow).Blob(new(0, 0.72f, 0), new Vector3(0.78f, 0.56f, 0.54f), 0.12f, mesh.Coarse ? 0 : 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(0, 0.42f, side * 0.5f), new(0.36f, 0.36f, 0.1f));
        // Its lid is open.
        mesh.Paint(wood).Push().Move(0, 0.7f, 0.52f).Turn(24, 0, 0).Box(new(0, 0.4f, 0), new(1.5f, 0.8f, 0.14f)).Pop();
    });

    public static Mesh Sheep => Make("small sheep", 948, static mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.White).Blob(new(0, 0.85f, 0), new Vector3(0.56f, 0.5f, 0.78f), 0.09f, fine);
        mesh.Paint(Palette.Dark).Blob(new(0, 1.12f, 0.85f), new Vector3(0.24f, 0.28f, 0.34f), 0, 0);
        mesh.Paint(Palette.White).Blob(new(0, 1.38f, 0.74f), 0.22f, 0.05f, 0);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Dark).Box(new(side * 0.34f, 1.2f, 0.74f), new(0.3f, 0.1f, 0.16f)).Beam(new(side * 0.28f, 0.5f, 0.42f), new(side * 0.34f, 0, 0.5f), 0.15f).Beam(new(side * 0.28f, 0.5f, -0.42f), new(side * 0.34f, 0, -0.5f), 0.15f);
            mesh.Paint(Palette.White).Box(new(side * 0.14f, 1.2f, 1.13f), new(0.12f, 0.14f, 0.06f));
        }
    });

    public static Mesh Lantern(int kind) => Make($"paper lantern {kind}", 949, mesh =>
    {
        var paper = (kind == 0 ? Color.Hex("FFDF4A") : Color.Hex("FF4F8E")).WithAlpha(0);
        mesh.Lathe([new(0.2f, 0.08f), new(0.44f, 0.34f), new(0.5f, 0.66f), new(0.44f, 0.98f), new(0.2f, 1.24f)], mesh.Coarse ? 5 : 8, (_, _) => paper);
        mesh.Paint(Palette.Navy).Cylinder(default, 0.26f, 0.1f, 6).Cylinder(new(0, 1.22f, 0), 0.26f, 0.12f, 6);
    });

    public static Mesh Light(int kind) => Make($"cone of light {kind}", 950, mesh =>
    {
        var (light, other) = kind == 0 ? (Palette.Cyan, Color.White) : (Palette.Yellow, Palette.Pink);
        mesh.Paint(other.WithAlpha(0)).Box(new(0, 0.06f, 0), new(0.96f, 0.12f, 0.96f));
        mesh.Lathe([new(0.4f, 0.12f), new(0.32f, 0.42f), new(0.24f, 0.7f), new(0.16f, 0.98f), new(0.08f, 1.26f), new(0.01f, 1.28f)], mesh.Coarse ? 5 : 8, (ring, _) => (ring % 2 == 0 ? light : other).WithAlpha(0));
    });

    private static Mesh Make(string name, ulong seed, Action<MeshBuilder> add) => ContentStore.Shared($"mesh {name}", () => new MeshBuilder(seed) { Variation = 0.02f }.Build(name, add));
}

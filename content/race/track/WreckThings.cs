namespace GameContent;

/// <summary>What monster trucks drive over.</summary>
internal static class WreckThings
{
    private static readonly Color[] Paint = [Color.Hex("C2503C"), Color.Hex("4E7FA8"), Color.Hex("D3A23A"), Color.Hex("6E9A5A")];

    /// <summary>A flattened car across the track.</summary>
    public static Mesh Flat(int kind) => ContentStore.Shared($"mesh wreck {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(691 + kind)) { Variation = 0.07f };
        mesh.Paint(Paint[kind]).Box(new(0, 0.35f, 0), new(1.9f, 0.42f, 3.1f), 0.14f).Box(new(0.05f, 0.62f, -0.1f), new(1.5f, 0.2f, 1.5f), 0.08f);
        mesh.Paint(Palette.Navy).Box(new(0.05f, 0.6f, -0.1f), new(1.54f, 0.1f, 1.3f), 0.03f);
        mesh.Paint(Palette.Tyre);
        foreach (var x in (ReadOnlySpan<float>)[-0.85f, 0.85f])
            foreach (var z in (ReadOnlySpan<float>)[-1, 1])
                mesh.Push().Move(x, 0.24f, z).Turn(0, 0, 74).Cylinder(new(0, -0.12f, 0), 0.34f, 0.24f, 10).Pop();
        return mesh.Build("wreck");
    });

    public static Mesh Pile(int kind) => ContentStore.Shared($"mesh wreck pile {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(695 + kind)) { Variation = 0.04f };
        for (var i = 0; i < 4; i++)
            mesh.Push().Move(i % 2 * 0.2f, i * 0.72f, 0).Turn(0, 90 + i * 11 - 15, i * 2).Add(Flat((i + kind) % 4)).Pop();
        return mesh.Build("wreck pile");
    });
}

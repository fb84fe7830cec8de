namespace GameContent;

/// <summary>What hangs in the air: clouds and balloons.</summary>
internal static class SkyThings
{
    public const int CloudKinds = 3;

    public static Mesh Cloud(int kind) => ContentStore.Shared($"mesh cloud {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(91 + kind)) { Variation = 0.035f };
        var source = new ChanceSource((ulong)(5 + kind * 7));
        mesh.Paint(Palette.Cloud);
        var puffs = 6 + kind * 2;
        for (var i = 0; i < puffs; i++)
        {
            var t = i / (puffs - 1f) * 2 - 1;
            var size = (1 - t * t * 0.72f) * source.Range(6.5f, 8.5f);
            mesh.Blob(
                new Vector3(t * (16 + kind * 4), size * 0.22f + source.Range(-1f, 1f), source.Range(-4f, 4f)),
                new Vector3(size * 1.15f, size * 0.72f, size),
                0.07f,
                2);
        }
        return mesh.Build($"cloud {kind}");
    });

    /// <summary>Striped, with a white band and a basket on ropes.</summary>
    public static Mesh Balloon(int kind) => ContentStore.Shared($"mesh balloon {kind}", () =>
    {
        (Color A, Color B) colors = kind switch
        {
            0 => (Palette.Yellow, Palette.Pink),
            1 => (Palette.Green, Color.Hex("C9F0C0")),
            _ => (Palette.Cyan, Palette.RailRed),
        };
        var mesh = new MeshBuilder((ulong)(131 + kind)) { Variation = 0.03f };
        Vector2[] profile =
        [
            new(1.1f, -7.4f), new(2.9f, -5), new(4.9f, -2), new(5.9f, 0.4f), new(6, 1.6f), new(5.3f, 4.2f), new(3.4f, 6.3f), new(0.01f, 7.2f),
        ];
        mesh.Lathe(profile, 16, (ring, side) => ring == 3 ? Palette.White : side / 2 % 2 == 0 ? colors.A : colors.B);
        mesh.Paint(Palette.Wood);
        for (var i = 0; i < 4; i++)
        {
            var (x, z) = (i % 2 * 2 - 1, i / 2 * 2 - 1);
            mesh.Rod(new Vector3(x * 0.95f, -7.3f, z * 0.95f), new Vector3(x * 0.6f, -10, z * 0.6f), 0.06f, 4);
        }
        mesh.Paint(Palette.WoodLight).Box(new Vector3(0, -10.6f, 0), new Vector3(1.7f, 1.3f, 1.7f), 0.12f);
        mesh.Paint(Palette.Wood).Box(new Vector3(0, -9.95f, 0), new Vector3(1.9f, 0.2f, 1.9f), 0.06f);
        return mesh.Build($"balloon {kind}");
    });
}

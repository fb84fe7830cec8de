/*
 * Builds the meshes of a cactus and a layered rock from simple shapes. Each property asks
 * ContentStore for its mesh under a fixed key and passes the function that builds it, so keys must
 * differ between meshes.
 */
namespace GameContent;

internal static class DesertThings
{
    public static Mesh Cactus => ContentStore.Shared("mesh cactus", static () =>
    {
        var mesh = new MeshBuilder(681) { Variation = 0.05f };
        mesh.Paint(Color.Hex("3FA35B")).Rod(Vector3.Zero, new(0, 3.2f, 0), 0.34f, 8).Blob(new(0, 3.2f, 0), 0.34f, 0);
        // Side 1 gives an arm that leaves the trunk at 1.4, bends at x = 0.9 and ends at 2.4. The
        // upright rod starts 0.1 below the bend, so the two rods overlap there.
        foreach (var (side, height) in (ReadOnlySpan<(int, float)>)[(1, 1.4f), (-1, 1.9f)])
            mesh.Rod(new(0, height, 0), new(side * 0.9f, height, 0), 0.2f, 7)
                .Rod(new(side * 0.9f, height - 0.1f, 0), new(side * 0.9f, height + 1, 0), 0.22f, 7)
                .Blob(new(side * 0.9f, height + 1, 0), 0.22f, 0);
        mesh.Paint(Palette.Pink).Blob(new(0, 3.6f, 0), 0.18f, 0.1f);
        return mesh.Build("cactus");
    });

    /// <summary>A pillar of rock in coloured layers.</summary>
    public static Mesh Rock => ContentStore.Shared("mesh desert rock", static () =>
    {
        var mesh = new MeshBuilder(682) { Variation = 0.05f };
        Vector2[] profile =
        [
            new(1.7f, 0),
            new(1.4f, 1.2f),
            new(1.1f, 2),
            new(1.25f, 3),
            new(1, 3.9f),
            new(1.15f, 4.8f),
            new(0.7f, 5.3f),
            new(0.01f, 5.4f),
        ];
        mesh.Lathe(profile, 9, static (ring, _) => ring % 2 == 0 ? Color.Hex("C96D3F") : Color.Hex("E59A5E"));
        return mesh.Build("desert rock");
    });
}

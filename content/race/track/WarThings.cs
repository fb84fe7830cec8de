/*
 * Builds two obstacles, a tank trap and a wall of sandbags, each from a few boxes or beams in a
 * MeshBuilder. Both properties hand their factory to ContentStore.Shared under a text key, so the
 * two keys must stay different.
 */
namespace GameContent;

/// <summary>Meshes for track sections with barricades.</summary>
internal static class WarThings
{
    /// <summary>A tank trap of crossed beams.</summary>
    public static Mesh Hedgehog => ContentStore.Shared("mesh hedgehog", static () =>
    {
        var mesh = new MeshBuilder(671) { Variation = 0.05f };
        mesh.Paint(Color.Hex("A4543C"));
        // All three beams have their middle at (0, 0.75, 0), so they cross in one point; moving
        // one end alone would pull the trap apart.
        foreach (
            var (from, to) in (ReadOnlySpan<(Vector3, Vector3)>)
                [
                    (new(-0.9f, 0, -0.5f), new(0.9f, 1.5f, 0.5f)),
                    (new(0.9f, 0, -0.5f), new(-0.9f, 1.5f, 0.5f)),
                    (new(0, 0, 1), new(0, 1.5f, -1)),
                ]
        )
            mesh.Beam(from, to, 0.22f, 0.22f, 0.03f);
        return mesh.Build("hedgehog");
    });

    public static Mesh Sandbags => ContentStore.Shared("mesh sandbags", static () =>
    {
        var mesh = new MeshBuilder(672) { Variation = 0.06f };
        mesh.Paint(Color.Hex("B59E6A"));
        // Rows of 4, 3 and 2 bags, each centred on x 0. The lowest has bags at -1.425, -0.475,
        // 0.475 and 1.425, the next at -0.95, 0 and 0.95, so every bag lies over a joint.
        for (var level = 0; level < 3; level++)
            for (var i = 0; i < 4 - level; i++)
                mesh.Box(new((i - (3 - level) / 2f) * 0.95f, 0.2f + level * 0.34f, 0), new(0.92f, 0.36f, 0.6f), 0.13f);
        return mesh.Build("sandbags");
    });
}

/*
 * Builds a pine, a snowman and an igloo from simple solids, each fetched through
 * ContentStore.Shared under its own key and standing on y = 0.
 */
namespace GameContent;

/// <summary>Meshes for snowy ground.</summary>
internal static class SnowThings
{
    /// <summary>
    /// The kind must be part of the key, because it changes the height: 5 metres for kind 0, 6.3
    /// for kind 1. Widths stay the same, so taller pines look slimmer.
    /// </summary>
    public static Mesh Pine(int kind) => ContentStore.Shared($"mesh snow pine {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(651 + kind)) { Variation = 0.05f };
        var height = 5 + kind * 1.3f;
        mesh.Paint(Palette.Wood).Cylinder(Vector3.Zero, 0.26f, height * 0.3f, 6, 0.2f);
        // Tiers start at 18, 42 and 66 % of the height and are 36 % high, so each one overlaps the
        // next.
        for (var i = 0; i < 3; i++)
        {
            mesh.Push().Move(0, height * (0.18f + 0.24f * i), 0).Turn(0, i * 37, 0);
            mesh.Paint(Color.Hex("3C8F78")).Cone(Vector3.Zero, 1.8f - 0.45f * i, height * 0.36f, 7);
            // The snow must be wider than the green cone at its height, or it would be hidden: in
            // the lowest tier 1.4 against 1.3.
            mesh.Paint(Palette.Snow).Cone(new(0, height * 0.1f, 0), 1.4f - 0.35f * i, height * 0.28f, 7).Pop();
        }
        return mesh.Build("snow pine");
    });

    public static Mesh Snowman => ContentStore.Shared("mesh snowman", static () =>
    {
        var mesh = new MeshBuilder(654) { Variation = 0.02f };
        mesh.Paint(Palette.Snow)
            .Blob(new(0, 0.8f, 0), 0.95f, 0.02f, 2)
            .Blob(new(0, 2, 0), 0.68f, 0.02f, 2)
            .Blob(new(0, 2.95f, 0), 0.48f, 0.02f, 2);
        // The cone is tipped forward to become the nose, on the same side as the eyes.
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 2.95f, 0.42f).Turn(90, 0, 0).Cone(Vector3.Zero, 0.11f, 0.6f, 7).Pop();
        mesh.Paint(Palette.Dark)
            .Blob(new(-0.17f, 3.1f, 0.4f), 0.07f, 0, 0)
            .Blob(new(0.17f, 3.1f, 0.4f), 0.07f, 0, 0)
            .Cylinder(new(0, 3.32f, 0), 0.6f, 0.08f, 12)
            .Cylinder(new(0, 3.35f, 0), 0.38f, 0.55f, 12);
        // The scarf hides the joint between body and head; the hat band is slightly wider than the
        // hat.
        mesh.Paint(Palette.RailRed).Cylinder(new(0, 2.48f, 0), 0.5f, 0.2f, 12).Cylinder(new(0, 3.42f, 0), 0.4f, 0.14f, 12);
        mesh.Paint(Palette.Wood)
            .Rod(new(0.6f, 2.1f, 0), new(1.5f, 2.7f, 0.1f), 0.06f)
            .Rod(new(-0.6f, 2.1f, 0), new(-1.5f, 2.5f, 0.1f), 0.06f);
        return mesh.Build("snowman");
    });

    public static Mesh Igloo => ContentStore.Shared("mesh igloo", static () =>
    {
        var mesh = new MeshBuilder(655) { Variation = 0.04f };
        Vector2[] dome = [new(2.3f, 0), new(2.2f, 0.8f), new(1.8f, 1.5f), new(1.05f, 2.05f), new(0.01f, 2.25f)];
        // An even number of sides keeps the checkered pattern intact where the last side meets the
        // first.
        mesh.Lathe(dome, 14, static (ring, side) => (ring + side) % 2 == 0 ? Color.Hex("E6F2FC") : Color.Hex("C9DFF2"));
        mesh.Paint(Color.Hex("D6E8F7"))
            .Box(new(0, 0.7f, -2.3f), new(1.7f, 1.5f, 1.1f), 0.25f)
            .Paint(Palette.Navy)
            .Box(new(0, 0.55f, -2.84f), new(1, 1.1f, 0.08f), 0.03f);
        return mesh.Build("igloo");
    });
}

/*
 * Builds a crater, a lander, a dome and a flag for the moon, each fetched through
 * ContentStore.Shared under its own key.
 */
namespace GameContent;

/// <summary>Meshes for the moon.</summary>
internal static class SpaceThings
{
    /// <summary>A crater with a rim, about one metre in radius.</summary>
    public static Mesh Crater => ContentStore.Shared("mesh crater", static () =>
    {
        var mesh = new MeshBuilder(661) { Variation = 0.04f };
        // Each point is a radius and a height, from the outer edge to the centre. The floor stays
        // at 0.08 or higher, so level ground at y = 0 doesn't cover it.
        Vector2[] profile = [new(1.2f, 0), new(0.95f, 0.26f), new(0.78f, 0.22f), new(0.5f, 0.1f), new(0.01f, 0.08f)];
        mesh.Lathe(
            profile,
            14,
            static (ring, _) =>
                ring == 0 ? Color.Hex("B4ACCB")
                : ring == 1 ? Color.Hex("CFC8E0")
                : Color.Hex("7C7499")
        );
        return mesh.Build("crater");
    });

    /// <summary>
    /// The hull begins 1.1 metres above the ground, and the legs bridge that distance.
    /// </summary>
    public static Mesh Lander => ContentStore.Shared("mesh lander", static () =>
    {
        var mesh = new MeshBuilder(662) { Variation = 0.04f };
        mesh.Paint(Palette.Gold).Cylinder(new(0, 1.1f, 0), 1.5f, 1, 8);
        mesh.Paint(Palette.White)
            .Cylinder(new(0, 2.1f, 0), 1.2f, 1.5f, 8, 0.8f)
            .Paint(Palette.Navy)
            .Box(new(0, 2.8f, -0.95f), new(0.7f, 0.5f, 0.3f), 0.08f);
        mesh.Paint(Palette.Steel).Rod(new(0, 3.6f, 0), new(0, 4.6f, 0), 0.05f).Blob(new(0, 4.6f, 0), 0.16f, 0);
        for (var i = 0; i < 4; i++)
        {
            // The legs point to 45, 135, 225 and 315 degrees, so the window on the negative z side
            // lies between two of them. Each strut runs from 1.3 metres out at height 1.7 to 2.4
            // metres out at 0.1, where it ends inside its foot.
            var direction = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(0, 45 + i * 90, 0));
            mesh.Paint(Palette.Steel)
                .Rod(direction * 1.3f + Vector3.UnitY * 1.7f, direction * 2.4f + Vector3.UnitY * 0.1f, 0.09f)
                .Paint(Palette.Gold)
                .Cylinder(direction * 2.4f, 0.42f, 0.12f, 8);
        }
        return mesh.Build("lander");
    });

    public static Mesh Dome => ContentStore.Shared("mesh moon dome", static () =>
    {
        var mesh = new MeshBuilder(663) { Variation = 0.04f };
        Vector2[] profile = [new(2.5f, 0), new(2.5f, 0.6f), new(2.2f, 1.5f), new(1.3f, 2.2f), new(0.01f, 2.5f)];
        // Ring 0 is the upright base. In the ring above, every third side is a window, which gives
        // four evenly spaced windows with 12 sides. A number of sides that isn't divisible by 3
        // would space them unevenly.
        mesh.Lathe(
            profile,
            12,
            static (ring, side) =>
                ring == 0 ? Palette.ConeOrange
                : side % 3 == 0 && ring == 1 ? Color.Hex("8FD3F2")
                : Palette.White
        );
        return mesh.Build("moon dome");
    });

    public static Mesh Flag => ContentStore.Shared("mesh moon flag", static () =>
    {
        var mesh = new MeshBuilder(664) { Variation = 0.03f };
        mesh.Paint(Palette.White).Rod(Vector3.Zero, new(0, 3.2f, 0), 0.06f);
        // The stripes are as high as the step between them, 0.28, so they touch and form one cloth
        // from 3.14 down to 2.02. They begin at x = 0.05, inside the pole's radius of 0.06, so no
        // gap shows.
        for (var i = 0; i < 4; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.Yellow).Box(new(0.9f, 3 - i * 0.28f, 0), new(1.7f, 0.28f, 0.06f));
        return mesh.Build("moon flag");
    });
}

/*
 * Builds the meshes and colours of the western course from simple shapes such as boxes, rods and
 * cylinders. Each mesh member asks ContentStore.Shared for a mesh under a key and hands over the
 * function that builds it, so different things need different keys. Small meshes serve in larger
 * ones: Store piles up PowderBox and Cask, which Props also puts into the prop kit. Saloon,
 * WaterTower and Rails read the builder's Coarse flag and then leave out details or use fewer
 * sides.
 */
namespace GameContent;

/// <summary>Meshes of a town in the Wild West.</summary>
internal static class WestThings
{
    /// <summary>
    /// Prairie, Dry and Mesa also colour the ground, trail and mountains in WestCourse, so a change
    /// here reaches far beyond the meshes.
    /// </summary>
    public static readonly Color Prairie = Color.Hex("E3B878");
    public static readonly Color Dry = Color.Hex("CF9A5C");
    public static readonly Color Mesa = Color.Hex("B65A6A");
    private static readonly Color Powder = Color.Hex("D8322E");
    private static readonly Color Planks = Color.Hex("A8683F");

    public static PropKit Props =>
        new(PowderBox, [Cask, Cask, Cask], Horseshoe) { Pieces = [Powder, Color.Hex("F3D9A0"), Planks], HasSteel = false };

    /// <summary>
    /// Each layer is slightly wider than the one before, 0.94, 0.97 and then 0.99, so the band and
    /// the dark bars stand out of the faces instead of lying in the same plane and flickering.
    /// </summary>
    private static Mesh PowderBox =>
        ContentStore.Shared(
            "mesh powder box",
            static () =>
                new MeshBuilder(2501) { Variation = 0.04f }
                    .Paint(Powder)
                    .Box(default, new(0.94f, 0.94f, 0.94f), 0.04f)
                    .Paint(Color.Hex("FFE9C0"))
                    .Box(default, new(0.97f, 0.34f, 0.97f), 0.02f)
                    .Paint(Palette.Dark)
                    .Box(default, new(0.6f, 0.16f, 0.99f))
                    .Box(default, new(0.99f, 0.16f, 0.6f))
                    .Build("powder box")
        );

    /// <summary>
    /// The profile runs from -0.55 to 0.55, so the cask is centred on its origin like the powder
    /// box, and Store can place both in the same way.
    /// </summary>
    private static Mesh Cask =>
        ContentStore.Shared(
            "mesh whisky cask",
            static () =>
                new MeshBuilder(2502) { Variation = 0.04f }
                    .Lathe(
                        [new(0.3f, -0.55f), new(0.4f, -0.2f), new(0.41f, 0), new(0.4f, 0.2f), new(0.3f, 0.55f)],
                        12,
                        static (ring, _) => ring is 1 or 3 ? Color.Hex("5C6474") : Color.Hex("C08A50")
                    )
                    .Build("whisky cask")
        );

    /// <summary>A horseshoe on a stake.</summary>
    private static Mesh Horseshoe =>
        ContentStore.Shared(
            "mesh horseshoe",
            static () =>
                new MeshBuilder(2503) { Variation = 0.03f }
                    .Paint(Planks)
                    .Rod(default, new(0, 0.8f, 0), 0.06f, 5)
                    .Paint(Palette.Steel)
                    .Box(new(0, 0.78f, 0), new(0.42f, 0.1f, 0.1f), 0.02f)
                    .Build("horseshoe")
        );

    /// <summary>A pile of powder boxes and casks, 8 metres wide.</summary>
    public static Mesh Store =>
        ContentStore.Shared(
            "mesh powder store",
            static () =>
                new MeshBuilder(2504) { Variation = 0.04f }.Build(
                    "powder store",
                    static mesh =>
                    {
                        // The levels hold 9, 6 and 3 things in rows of three. Each level shifts
                        // its rows by half a step, so the rows at -1.1 and 1.1 lie over the gaps
                        // between those at -2.2, 0 and 2.2, and the top row is at 0. The sum i +
                        // level moves the casks to another column on each level, so they don't
                        // stand on top of each other.
                        for (var level = 0; level < 3; level++)
                            for (var i = 0; i < 9 - level * 3; i++)
                                mesh.Push()
                                    .Move((i % 3 - 1) * 2.4f * (1 - level * 0.25f), 0.9f + level * 1.75f, (i / 3 - 1 + level * 0.5f) * 2.2f)
                                    .Turn(0, i * 23 + level * 40, 0)
                                    .Scale(1.8f)
                                    .Add((i + level) % 3 == 2 ? Cask : PowderBox)
                                    .Pop();
                    }
                )
        );

    /// <summary>A house of the main street, which faces +z. Its height and colours depend on the given kind.</summary>
    public static Mesh Saloon(int kind) =>
        ContentStore.Shared(
            $"mesh saloon {kind % 4}",
            () =>
                new MeshBuilder((ulong)(2505 + kind % 4)) { Variation = 0.03f }.Build(
                    "saloon",
                    mesh =>
                    {
                        var (wall, trim) = (kind % 4) switch
                        {
                            0 => (Color.Hex("C9604A"), Color.Hex("F5E3C0")),
                            1 => (Color.Hex("5FA39A"), Color.Hex("FFF0D0")),
                            2 => (Color.Hex("E3B65C"), Color.Hex("8E4B36")),
                            _ => (Color.Hex("8C6BB0"), Color.Hex("F5E3C0")),
                        };
                        var height = 8.5f + kind % 3 * 1.4f;
                        // The house behind is 6.4 metres high and the front wall at least 8.5, so
                        // the wall rises above the roof and has room for the sign, which hangs
                        // from its upper edge.
                        mesh.Paint(wall)
                            .Box(new(0, 3.2f, -4), new(11, 6.4f, 8))
                            .Box(new(0, height / 2, 0.1f), new(11.6f, height, 0.5f), 0.05f);
                        mesh.Paint(trim)
                            .Box(new(0, height, 0.15f), new(12.2f, 0.6f, 0.9f), 0.08f)
                            .Box(new(0, height - 2, 0.45f), new(8.4f, 1.7f, 0.25f), 0.08f)
                            .Paint(Planks)
                            .Box(new(0, 3.5f, 1.8f), new(12, 0.3f, 3.6f), 0.05f)
                            .Box(new(0, 0.2f, 1.8f), new(12, 0.4f, 3.6f), 0.05f);
                        foreach (var x in (ReadOnlySpan<float>)[-5.4f, -1.9f, 1.9f, 5.4f])
                            mesh.Box(new(x, 1.8f, 3.3f), new(0.3f, 3.4f, 0.3f));
                        // A coarse mesh ends here. Whatever shapes the outline, such as the porch
                        // and its posts, must therefore come before this line.
                        if (mesh.Coarse)
                            return;
                        mesh.Paint(wall).Box(new(0, height - 2, 0.62f), new(6.6f, 0.5f, 0.1f)).Paint(trim);
                        // Each pass ends by going back to the trim colour, or the second window
                        // would be painted like the door. The door leaves reach from 0.07 to 1.17
                        // on their side, which leaves a narrow gap in the middle.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Box(new(side * 3.6f, 1.9f, 0.4f), new(1.6f, 1.9f, 0.2f), 0.05f)
                                .Paint(Planks)
                                .Box(new(side * 0.62f, 1.5f, 0.5f), new(1.1f, 1.5f, 0.15f), 0.05f)
                                .Paint(trim);
                    }
                )
        );

    /// <summary>A water tower for steam engines.</summary>
    public static Mesh WaterTower =>
        ContentStore.Shared(
            "mesh water tower",
            static () =>
                new MeshBuilder(2510) { Variation = 0.04f }.Build(
                    "water tower",
                    static mesh =>
                    {
                        mesh.Paint(Planks);
                        // The legs lean inwards from 3 to 2.2, so that their upper ends, about 3.1
                        // metres from the axis, stay under the tank with its radius of 3.6.
                        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (-1, 1), (1, 1)])
                            mesh.Rod(new(x * 3, 0, z * 3), new(x * 2.2f, 9, z * 2.2f), 0.3f, 5);
                        // Tank, hoops and roof share this number so that their corners line up.
                        // The hoops are only 0.1 metres wider, and the corners of a tank with
                        // other sides could poke through.
                        var sides = mesh.Coarse ? 8 : 14;
                        mesh.Paint(Color.Hex("C08A50"))
                            .Cylinder(new(0, 9, 0), 3.6f, 5.4f, sides)
                            .Paint(Color.Hex("5C6474"))
                            .Cylinder(new(0, 10, 0), 3.7f, 0.3f, sides)
                            .Cylinder(new(0, 13, 0), 3.7f, 0.3f, sides)
                            .Paint(Powder)
                            .Cone(new(0, 14.4f, 0), 4.2f, 2.8f, sides);
                    }
                )
        );

    /// <summary>A straight railway track across the course, 160 metres long.</summary>
    public static Mesh Rails =>
        ContentStore.Shared(
            "mesh west rails",
            static () =>
                new MeshBuilder(2511) { Variation = 0.04f }.Build(
                    "west rails",
                    static mesh =>
                    {
                        const float half = 80;
                        // Keep the ballast flat, because the camera behind a sliding vehicle is close to the ground.
                        mesh.Paint(Color.Hex("B7A07A")).Box(new(0, 0, 0), new(2 * half, 0.2f, 7), 0.08f).Paint(Planks);
                        // The condition fails at once for a coarse mesh, which gets no sleepers.
                        // Otherwise 80 of them lie from -79 to 79, each end one metre inside the
                        // ballast.
                        for (var x = -half + 1; x < half && !mesh.Coarse; x += 2)
                            mesh.Box(new(x, 0.12f, 0), new(0.7f, 0.14f, 5.6f));
                        mesh.Paint(Palette.Steel);
                        foreach (var z in (ReadOnlySpan<float>)[-1.8f, 1.8f])
                            mesh.Box(new(0, 0.26f, z), new(2 * half, 0.16f, 0.25f));
                    }
                )
        );
}

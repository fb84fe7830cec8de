/*
 * Builds the meshes of a stunt show from boxes, cylinders, rods and plates, with y up and the
 * ground at y = 0. Each member hands ContentStore.Shared a key and a function that builds the
 * mesh, so whatever varies the result has to be part of the key, as the colour index is for buses.
 * Some sizes depend on each other across members: the planks end at 3.16, just above the bus roof
 * at 3.15, and the lamps repeat the placement of the mast's panel.
 */
namespace GameContent;

/// <summary>Things of a stunt show: buses to jump over, masts with floodlights, planks.</summary>
internal static class ShowThings
{
    /// <summary>
    /// Along z, in metres. The widest part of the mesh, the hubs, measures 2.72, so buses set side
    /// by side at this spacing stay 0.18 apart.
    /// </summary>
    public const float BusWidth = 2.9f;

    private static readonly Color[] Paint = [Palette.Yellow, Palette.RailRed, Palette.Cyan, Palette.White, Palette.Pink];

    /// <summary>A bus that stands along x.</summary>
    public static Mesh Bus(int kind) =>
        ContentStore.Shared(
            $"mesh show bus {kind % Paint.Length}",
            () =>
                new MeshBuilder(1301) { Variation = 0.03f, Unseen = -Vector3.UnitY }.Build(
                    "show bus",
                    mesh =>
                    {
                        // The key uses the same remainder, so kinds 2 and 7 both mean the cyan
                        // bus. A negative kind would give a negative index and throw.
                        var color = Paint[kind % Paint.Length];
                        mesh.Paint(color)
                            .Box(new(0, 1.75f, 0), new(12, 2.6f, 2.6f), 0.2f)
                            .Paint(Palette.White)
                            .Box(new(0, 3.08f, 0), new(11.5f, 0.14f, 2.2f), 0.05f);
                        // Only 0.02 longer than the body at each end but narrower than it, so this
                        // band shows at the front and back alone. The boxes in the loop make the
                        // side windows.
                        mesh.Paint(Color.Hex("1E3A5F")).Box(new(0, 2.25f, 0), new(12.04f, 0.8f, 2.3f));
                        for (var i = 0; i < 7; i++)
                            mesh.Box(new(i * 1.55f - 4.65f, 2.25f, 0), new(1.25f, 0.85f, 2.64f));
                        mesh.Paint(Palette.Dark).Box(new(0, 1.2f, 0), new(11.9f, 0.16f, 2.64f));
                        // One cylinder across the whole bus serves as the wheels of both sides.
                        // The axle height equals the radius, 0.52, so the tyres touch the ground.
                        foreach (var x in (ReadOnlySpan<float>)[-3.8f, 3.9f])
                            mesh.Push()
                                .Move(x, 0.52f, 0)
                                .Turn(90, 0, 0)
                                .Paint(Palette.Tyre)
                                .Cylinder(new(0, -1.34f, 0), 0.52f, 2.68f, 12)
                                .Paint(Palette.Steel)
                                .Cylinder(new(0, -1.36f, 0), 0.25f, 2.72f, 8)
                                .Pop();
                    }
                )
        );

    /// <summary>A ramp of planks that leads up to the roofs of the buses. The first bus stands at the ramp's origin.</summary>
    public static Mesh Planks =>
        ContentStore.Shared(
            "mesh show planks",
            static () =>
                new MeshBuilder(1303) { Variation = 0.04f }.Build(
                    "show planks",
                    static mesh =>
                    {
                        const int count = 6;
                        // Centres run from -5 to 5 in steps of 2, and a width of 1.96 leaves
                        // narrow gaps. The turn lays the triangle's x along z, so planks rise from
                        // z = -15 to z = 0.
                        for (var i = 0; i < count; i++)
                            mesh.Push()
                                .Move(i * 2 - count + 1, 0, 0)
                                .Turn(0, -90, 0)
                                .Paint(i % 2 == 0 ? Palette.WoodLight : Palette.Wood)
                                .Plate([new(-15, 0), new(0, 3.16f), new(0, 0)], 1.96f, 0)
                                .Pop();
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Paint(Palette.Yellow).Beam(new(side * 6, 0.1f, -15), new(side * 6, 3.3f, 0), 0.3f);
                    }
                )
        );

    /// <summary>A floodlight mast that faces -x.</summary>
    public static Mesh Mast =>
        ContentStore.Shared(
            "mesh floodlight mast",
            static () =>
                new MeshBuilder(1302) { Variation = 0.02f }.Build(
                    "floodlight mast",
                    static mesh =>
                    {
                        mesh.Paint(Palette.Steel)
                            .Rod(new(-0.9f, 0, 0), new(0, 24, 0), 0.2f, 5)
                            .Rod(new(0.9f, 0, 0.9f), new(0, 24, 0), 0.2f, 5)
                            .Rod(new(0.9f, 0, -0.9f), new(0, 24, 0), 0.2f, 5);
                        // Tilts the panel so that its -x side looks down. Floodlights must use the
                        // same move and turn.
                        mesh.Push().Move(-0.3f, 25, 0).Turn(0, 0, 24).Paint(Palette.Dark).Box(default, new(0.5f, 3.4f, 7), 0.1f).Pop();
                    }
                )
        );

    /// <summary>The lamps of a mast.</summary>
    public static Mesh Floodlights => ContentStore.Shared("mesh floodlights", static () =>
    {
        var mesh = new MeshBuilder { Variation = 0 };
        mesh.Push().Move(-0.3f, 25, 0).Turn(0, 0, 24);
        // Integer division picks the row and the remainder the column: lamp 6 gets y = 0.8 and z =
        // 0.8.
        for (var i = 0; i < 8; i++)
            mesh.Box(new(-0.3f, i / 4 * 1.6f - 0.8f, i % 4 * 1.65f - 2.5f), new(0.12f, 1.2f, 1.3f), 0.04f);
        return mesh.Pop().Build("floodlights");
    });
}

/*
 * Supplies the five things that BellyCase lets the player pull out of a dummy. All gathers them,
 * and each property gives ContentStore.Shared its own key and a factory. Wheel and Cone reuse
 * meshes from elsewhere under a new transform, while the others are put together from simple
 * shapes. Transforms are set before the shapes are added and nest, so a later one works inside the
 * earlier ones.
 */
namespace GameContent;

/// <summary>Meshes of car parts that a dummy has swallowed. They lie flat and are about two units long.</summary>
internal static class SwallowedArt
{
    /// <summary>
    /// BellyCase pairs this list by index with its own list of five places, so a further mesh needs
    /// a further place. Reading the property makes a new array.
    /// </summary>
    public static Mesh[] All => [Wheel, Spanner, Cone, Spring, Plug];

    private static Mesh Wheel => ContentStore.Shared("mesh swallowed wheel", static () =>
        new MeshBuilder(751).Turn(0, 90, 0).Scale(2.6f).Add(CarShapes.Rally.Art.Wheel).Build("swallowed wheel"));

    /// <summary>
    /// The move comes after the scale and is therefore enlarged by it: -0.4 shifts the cone by 0.92
    /// along its own tilted axis.
    /// </summary>
    private static Mesh Cone => ContentStore.Shared("mesh swallowed cone", static () =>
        new MeshBuilder(752).Turn(0, 0, 35).Turn(14, 0, 0).Scale(2.3f).Move(0, -0.4f, 0).Add(Things.Cone).Build("swallowed cone"));

    private static Mesh Spanner => ContentStore.Shared("mesh swallowed spanner", static () =>
    {
        var mesh = new MeshBuilder(753) { Variation = 0.02f };
        mesh.Turn(0, 0, -32).Paint(Palette.Steel).Beam(new(0, -0.9f, 0), new(0, 0.9f, 0), 0.42f, 0.3f, 0.08f);
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            // The outline is concave: the slot between x = -0.22 and 0.22 is open toward +y.
            Vector2[] jaw =
            [
                new(-0.3f, -0.45f),
                new(0.3f, -0.45f),
                new(0.58f, 0),
                new(0.5f, 0.55f),
                new(0.22f, 0.5f),
                new(0.22f, 0.06f),
                new(-0.22f, 0.06f),
                new(-0.22f, 0.5f),
                new(-0.5f, 0.55f),
                new(-0.58f, 0),
            ];
            // The lower jaw is turned by 180 degrees so that both slots open outward. A jaw
            // reaches 0.45 back from y = 1.15, to 0.7, and so overlaps the shaft, which ends at
            // 0.9.
            mesh.Push().Move(0, end * 1.15f, 0).Turn(0, 0, end > 0 ? 0 : 180).Plate(jaw, 0.36f).Pop();
        }
        return mesh.Build("swallowed spanner");
    });

    private static Mesh Spring => ContentStore.Shared("mesh swallowed spring", static () =>
    {
        var mesh = new MeshBuilder(754) { Variation = 0.02f };
        mesh.Turn(0, 0, 24).Paint(Palette.RailRed);
        var before = Turn(0);
        // Ten steps make one coil, so 50 steps make five coils and climb from y = -1.1 to 1.1.
        // Consecutive rods share an end point, which keeps the wire closed.
        for (var i = 1; i <= 50; i++)
        {
            var at = Turn(i);
            mesh.Rod(before, at, 0.13f, 6);
            before = at;
        }
        // The plates cover y from 1.1 to 1.3 at both ends, starting exactly where the wire stops.
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Steel).Cylinder(new(0, end * 1.2f - 0.1f, 0), 0.66f, 0.2f, 14);
        return mesh.Build("swallowed spring");

        static Vector3 Turn(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 10);
            return new(cos * 0.5f, -1.1f + step * 0.044f, sin * 0.5f);
        }
    });

    private static Mesh Plug => ContentStore.Shared("mesh swallowed plug", static () =>
    {
        var mesh = new MeshBuilder(755) { Variation = 0.02f };
        mesh.Turn(0, 0, 60);
        // The parts are stacked along y, from the gold tip at -1.2 to the steel top at 1.44.
        // Neighbours touch or overlap, so moving one can open a gap.
        mesh.Paint(Palette.White).Cylinder(new(0, 0.1f, 0), 0.34f, 1, 12, 0.24f);
        mesh.Paint(Palette.SteelBlue).Cylinder(new(0, 0.3f, 0), 0.36f, 0.16f, 12);
        mesh.Paint(Palette.Steel)
            .Cylinder(new(0, 1.1f, 0), 0.13f, 0.34f, 10)
            .Cylinder(new(0, -0.3f, 0), 0.52f, 0.42f, 6)
            .Cylinder(new(0, -1, 0), 0.3f, 0.75f, 12);
        mesh.Paint(Palette.Gold).Cylinder(new(0, -1.2f, 0), 0.09f, 0.25f, 8);
        return mesh.Build("swallowed plug");
    });
}

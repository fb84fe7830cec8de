/*
 * Builds a flattened car and a pile of four such cars. Pile adds the mesh that Flat returns, so
 * both share shape and colours. Each mesh is kept through ContentStore.Shared under a key that
 * contains kind, because the factory's result depends on it.
 */
namespace GameContent;

/// <summary>Wrecked cars for monster trucks to drive over.</summary>
internal static class WreckThings
{
    /// <summary>
    /// Flat indexes this array with its kind, so kind has to be from 0 to 3; anything else throws.
    /// </summary>
    private static readonly Color[] Paint = [Color.Hex("C2503C"), Color.Hex("4E7FA8"), Color.Hex("D3A23A"), Color.Hex("6E9A5A")];

    /// <summary>A flattened car across the track.</summary>
    public static Mesh Flat(int kind) => ContentStore.Shared($"mesh wreck {kind}", () =>
    {
        // The seeds run from 691 to 694 here and start at 695 in Pile, so the four cars and the
        // piles don't share one. The car's length lies along z with the front at negative z, where
        // the lamps are white.
        var mesh = new MeshBuilder((ulong)(691 + kind)) { Variation = 0.07f };
        // Front and rear still look like a car's; the roof lies on the doors.
        mesh.Paint(Paint[kind])
            .Box(new(0, 0.42f, 0), new(1.9f, 0.4f, 3.3f), 0.12f)
            .Push()
            .Move(0, 0.64f, -1.08f)
            .Turn(-13, 4, 3)
            .Box(default, new(1.7f, 0.09f, 1), 0.03f)
            .Pop();
        mesh.Paint(RaceBodies.Glass).Box(new(0.04f, 0.68f, 0.16f), new(1.64f, 0.26f, 1.5f), 0.06f);
        mesh.Paint(Paint[kind]).Push().Move(0.05f, 0.84f, 0.18f).Turn(4, 0, -6).Box(default, new(1.66f, 0.12f, 1.28f), 0.05f).Pop();
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            // Multiplying by end tilts the two bumpers in opposite directions, 5 degrees each.
            mesh.Paint(Palette.Steel)
                .Push()
                .Move(0, 0.26f, end * 1.7f)
                .Turn(0, 0, end * 5)
                .Box(default, new(1.96f, 0.16f, 0.16f), 0.04f)
                .Pop();
            mesh.Paint(Palette.Dark).Box(new(0, 0.46f, end * 1.64f), new(0.8f, 0.16f, 0.06f));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(end < 0 ? Palette.White : Palette.RailRed).Box(new(side * 0.68f, 0.47f, end * 1.65f), new(0.3f, 0.2f, 0.08f));
        }
        // The wheels have given way and lie on their sides.
        foreach (var x in (ReadOnlySpan<float>)[-0.98f, 0.98f])
            foreach (var z in (ReadOnlySpan<float>)[-1, 1])
                mesh.Push()
                    .Move(x, 0.26f, z)
                    .Turn(0, 0, x < 0 ? 58 : -58)
                    .Paint(Palette.Tyre)
                    .Cylinder(new(0, -0.13f, 0), 0.4f, 0.26f, 9)
                    .Paint(Palette.Steel)
                    .Cylinder(new(0, 0.12f, 0), 0.2f, 0.03f, 5)
                    .Pop();
        return mesh.Build("wreck");
    });

    public static Mesh Pile(int kind) => ContentStore.Shared($"mesh wreck pile {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(695 + kind)) { Variation = 0.04f };
        // Levels are 0.72 apart although a car's roof reaches about 0.9, so the cars press into
        // each other. The turns are 75, 86, 97 and 108 degrees, and the lean grows from 0 to 6.
        // Because i + kind is taken by 4, each pile shows all four colours and kind only changes
        // which is at the bottom. Flat enters ContentStore.Shared again while this factory is
        // still running.
        for (var i = 0; i < 4; i++)
            mesh.Push().Move(i % 2 * 0.2f, i * 0.72f, 0).Turn(0, 90 + i * 11 - 15, i * 2).Add(Flat((i + kind) % 4)).Pop();
        return mesh.Build("wreck pile");
    });
}

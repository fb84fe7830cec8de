namespace GameContent;

/// <summary>The superheroes' target: a huge drone with the face of a clown.</summary>
internal static class VillainClown
{
    /// <summary>Distance from the front, where the clown is hit, to its middle, in metres.</summary>
    private const float MiddleOffset = 5;

    private static readonly Color Coat = Color.Hex("A35CF5").WithAlpha(0.5f);
    private static readonly Color DeepCoat = Color.Hex("7A3CD0").WithAlpha(0.5f);
    private static readonly Color Pale = Palette.White.WithAlpha(0.35f);
    private static readonly Color Red = Palette.RailRed.WithAlpha(0.3f);
    private static readonly Color Hair = Palette.Yellow.WithAlpha(0.4f);

    // The rows of pieces that form the clown's round head, from the bottom up.
    private static readonly Staves[] Rows =
    [
        new(new(-6.2f, 1.6f), new(-3.6f, 5), DeepCoat),
        new(new(-3.6f, 5), new(0, 6.2f), Coat),
        new(new(0, 6.2f), new(3.6f, 5), Coat),
        new(new(3.6f, 5), new(6.2f, 1.6f), DeepCoat),
    ];

    public static Landmark Head => new(AddPieces)
    {
        Sound = ClipType.hitmetal,
        Inside = static place => FireLooks.Blast(place),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        foreach (var row in Rows)
            row.Put(s, pieces, "villain clown", new Vector3(0, 0, MiddleOffset), Paints.Shining);
        Put(new(0, -0.2f, -2.2f), "nose", static mesh => mesh.Paint(Red).Blob(default, 1.7f, 0, 2));
        // A grin full of teeth.
        for (var i = -3; i <= 3; i++)
            Put(
                new(i * 1.15f, -3.9f + i * i * 0.24f, -0.6f + i * i * 0.12f),
                "tooth",
                static mesh => mesh.Paint(Pale).Box(default, new(1.08f, 1.7f, 0.8f), 0.12f)
            );
        // Add a ruffled collar below the face. Heroes who arrive only just high enough hit the collar.
        for (var i = -2; i <= 2; i++)
            Put(
                new(i * 1.8f, -6.2f + i * i * 0.25f, 0),
                $"ruff {Math.Abs(i) % 2}",
                mesh => mesh.Paint(i % 2 == 0 ? Hair : Red).Blob(default, new Vector3(1.2f, 1.4f, 1), 0.04f)
            );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Put(new(side * 3.2f, 7, MiddleOffset), "rotor", static mesh => mesh.Paint(Palette.Steel).Box(default, new(6.2f, 0.25f, 1.1f)));
            Put(new(side * 2.4f, 2.4f, -0.7f), $"eye {side}", mesh => mesh
                .Paint(Pale).Blob(default, new Vector3(1.7f, 2, 0.8f), 0, 2)
                .Paint(Palette.Dark).Blob(new(-side * 0.4f, -0.2f, -0.7f), new Vector3(0.7f, 0.9f, 0.4f), 0, 2)
                .Beam(new(side * 1.9f, 2.9f, -0.4f), new(-side * 1.5f, 1.5f, -0.7f), 0.7f));
            Put(new(side * 7, 1, MiddleOffset - 1.5f), "hair", static mesh => mesh
                .Paint(Hair).Blob(new(0, 1.8f, 0), 2.1f, 0.06f).Blob(new(0, -1, 0), 2.3f, 0.06f));
        }

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh villain clown " + name,
                    () => new MeshBuilder(1641) { Variation = 0.02f }.Build("villain clown " + name, make)
                ),
                at,
                default,
                Paints.Shining
            );
    }
}

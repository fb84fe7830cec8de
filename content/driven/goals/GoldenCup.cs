namespace GameContent;

/// <summary>A winner's cup as high as a house, on a podium.</summary>
internal static class GoldenCup
{
    /// <summary>How far the cup's middle is behind the point where it is hit, in metres.</summary>
    private const float MiddleBehind = 4.4f;

    /// <summary>Main colour of the cup. It glows a little, so that the back of the cup shines, too.</summary>
    private static readonly Color Gold = Palette.Gold.WithAlpha(0.5f);

    private static readonly Color Shade = Palette.GoldDark.WithAlpha(0.5f);
    private static readonly Color Rim = Palette.Yellow.WithAlpha(0.5f);

    // The parts of the cup from the bottom up: stem, bowl and rim.
    private static readonly Staves[] Rows =
    [
        new(new(-5.4f, 3), new(-3.2f, 1.4f), Gold),
        new(new(-3.2f, 1.8f), new(0.2f, 5), Gold, Shade),
        new(new(0.2f, 5), new(5.4f, 6), Gold, Shade),
        new(new(5.4f, 6.6f), new(6.6f, 6.6f), Rim),
    ];

    public static Landmark OnPodium => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh podium", Podium),
        TrueWithin = 80,
        Shout = "champion",
        Sound = ClipType.crashCoins,
        Inside = static place => PartyLooks.Starburst(place, Palette.Gold),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        foreach (var row in Rows)
            row.Put(s, pieces, "golden cup", new Vector3(0, 0, MiddleBehind), Paints.Shining);
        // Build the foot from several blocks. When the cup is hit, a single large piece would fly in front of the bike and hide it.
        for (var x = -3; x <= 3; x += 2)
            foreach (var z in (ReadOnlySpan<float>)[-1.5f, 1.5f])
                Put(new(x * 1.05f, -6.4f, z), "foot", static mesh => mesh.Paint(Palette.WoodLight).Box(default, new(2.1f, 2, 3), 0.1f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Put(new(side * 7.4f, 2.4f, 0), $"handle {side}", mesh =>
            {
                ReadOnlySpan<Vector3> line =
                [
                    new(-side * 1.6f, 2, 0),
                    new(side * 0.8f, 2.3f, 0),
                    new(side * 1.6f, 0.8f, 0),
                    new(side * 0.9f, -1.6f, 0),
                    new(-side * 2.2f, -3, 0),
                ];
                mesh.Paint(Rim);
                for (var i = 1; i < line.Length; i++)
                    mesh.Rod(line[i - 1], line[i], 0.6f, 8).Blob(line[i], 0.6f, 0, 1);
            });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Put(new(0, 2.2f, side * 6.2f), "star", AddStar);

        static void AddStar(MeshBuilder mesh)
        {
            var star = new Vector2[10];
            for (var i = 0; i < star.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
                star[i] = new Vector2(-sin, cos) * (i % 2 == 0 ? 2.9f : 1.3f);
            }
            mesh.Paint(Palette.RailRed.WithAlpha(0.5f)).Plate(star, 0.7f);
        }

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh golden cup " + name,
                    () => new MeshBuilder(1623) { Variation = 0.02f }.Build("golden cup " + name, make)
                ),
                at + new Vector3(0, 0, MiddleBehind),
                default,
                Paints.Shining
            );
    }

    private static Mesh Podium() => new MeshBuilder(1624) { Variation = 0.02f }
        .Paint(Palette.SteelBlue).Box(new(0, 2.1f, MiddleBehind), new(9.6f, 4.6f, 7), 0.1f)
        .Paint(Palette.RailRed).Box(new(-8, 1.3f, MiddleBehind), new(6.4f, 3, 6.6f), 0.1f)
        .Paint(Palette.Green).Box(new(8, 0.9f, MiddleBehind), new(6.4f, 2.2f, 6.6f), 0.1f)
        // Decorate the front of the podium with a white rim and a number one. Riders who arrive too low see it from close up.
        .Paint(Palette.White).Box(new(0, 4.2f, MiddleBehind), new(9.8f, 0.5f, 7.2f), 0.1f)
        .Box(new(0.15f, 2, MiddleBehind - 3.5f), new(0.9f, 3, 0.2f))
        .Box(new(-0.55f, 2.95f, MiddleBehind - 3.5f), new(0.8f, 0.6f, 0.2f))
        .Box(new(0.15f, 0.7f, MiddleBehind - 3.5f), new(2.2f, 0.6f, 0.2f))
        .Build("podium");
}

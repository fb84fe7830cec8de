namespace GameContent;

/// <summary>The birds' target: three hungry chicks, each as large as a house, in a nest.</summary>
internal static class EagleNest
{
    /// <summary>Distance from the front, where the nest is hit, to its middle, in metres.</summary>
    private const float MiddleOffset = 4.6f;

    private static readonly Color Twig = Color.Hex("7A4A2C");
    private static readonly Color DryTwig = Color.Hex("A86E3E");

    // The nest's rows of twigs, from the bottom up.
    private static readonly Staves[] Rows =
    [
        new(new(-7.2f, 5.4f), new(-5, 7), Twig, DryTwig),
        new(new(-5, 7), new(-2.6f, 7.8f), DryTwig, Twig),
    ];

    private static readonly Staves[] Chick =
    [
        new(new(-3.4f, 2.2f), new(-0.6f, 3), Palette.White),
        new(new(-0.6f, 3), new(2, 2.6f), Palette.White),
        new(new(2, 2.6f), new(3.5f, 0.6f), Palette.White),
    ];

    public static Landmark WithChicks => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh eagle's rock", Rock),
        TrueWithin = 55,
        Sound = ClipType.woodBreak1,
        Inside = static place => DebrisLooks.Debris(place, Palette.White, 60),
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        foreach (var row in Rows)
            row.Put(s, pieces, "eagle's nest", new Vector3(0, 0, MiddleOffset));
        AddChick(s, pieces, new Vector3(0, 1.4f, 3), 1.25f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddChick(s, pieces, new Vector3(side * 5, -0.6f, 2.4f), 0.85f);
    }

    private static void AddChick(SceneBuilder s, SceneObject pieces, Vector3 middle, float size)
    {
        foreach (var row in Chick)
            (row with { Low = row.Low * size, High = row.High * size }).Put(s, pieces, $"eagle's chick {size}", middle);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Put(
                new(side * 1.5f, 1.2f, -2.5f),
                "eye",
                static mesh => mesh.Paint(Palette.Dark).Blob(default, new Vector3(0.5f, 0.7f, 0.4f), 0)
            );
            // Upper and lower half of an open beak.
            Put(
                new(0, -0.5f + side * 0.8f, -3.2f),
                $"beak {side}",
                mesh =>
                    mesh.Paint(Palette.ConeOrange)
                        .Plate(
                            side > 0
                                ? [new(-1.9f, -0.8f), new(1.9f, -0.8f), new(0, 0.9f)]
                                : [new(-1.9f, 0.8f), new(0, -1.2f), new(1.9f, 0.8f)],
                            0.9f
                        )
                        .Paint(Palette.CarRed)
                        .Plate(
                            side > 0
                                ? [new(-1.2f, -0.8f), new(1.2f, -0.8f), new(0, 0.3f)]
                                : [new(-1.2f, 0.8f), new(0, -0.5f), new(1.2f, 0.8f)],
                            1.3f
                        )
            );
        }
        for (var i = -1; i <= 1; i++)
            Put(
                new(i * 0.7f, 3.4f - Math.Abs(i) * 0.2f, 0),
                "feather",
                static mesh => mesh.Paint(Palette.Cyan).Cone(default, 0.45f, 1.5f, 6)
            );

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    $"mesh eagle's chick {name} {size}",
                    () =>
                        new MeshBuilder(1644) { Variation = 0.02f }
                            .Scale(size)
                            .Build("eagle's chick " + name, make)
                ),
                middle + at * size
            );
    }

    /// <summary>A young bird that can fly already.</summary>
    public static SceneObject PutFledgling(SceneBuilder s, SceneObject parent, Vector3 at, float size) =>
        s.Put("Fledgling", ContentStore.Shared("mesh fledgling", Fledgling), Paints.Matte, parent, at, default, size * 0.75f);

    private static Mesh Fledgling()
    {
        var mesh = new MeshBuilder(1646) { Variation = 0.02f };
        mesh.Paint(Palette.White)
            .Blob(default, new Vector3(2, 2.1f, 1.8f), 0, 2)
            .Paint(Palette.CarRed)
            .Blob(new(0, -0.2f, -1.55f), new Vector3(0.7f, 0.6f, 0.4f), 0);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Dark).Blob(new(side * 0.85f, 0.85f, -1.5f), new Vector3(0.4f, 0.55f, 0.3f), 0);
            mesh.Paint(Palette.White)
                .Push()
                .Move(side * 1.7f, 0.3f, 0.2f)
                .Turn(0, 0, side * 32)
                .Blob(new(side * 1.2f, 0, 0), new Vector3(1.7f, 0.8f, 0.3f), 0)
                .Paint(Palette.Cyan)
                .Blob(new(side * 2.3f, -0.1f, 0), new Vector3(0.8f, 0.7f, 0.25f), 0)
                .Pop();
            // Upper and lower half of an open beak.
            mesh.Paint(Palette.ConeOrange)
                .Push()
                .Move(0, -0.3f + side * 0.35f, -1.6f)
                .Turn(-90 + side * 22, 0, 0)
                .Cone(default, 0.6f, 1.2f, 6)
                .Pop();
        }
        for (var i = -1; i <= 1; i++)
            mesh.Paint(Palette.Cyan).Cone(new(i * 0.6f, 1.9f - Math.Abs(i) * 0.15f, 0), 0.35f, 1.1f, 6);
        return mesh.Build("fledgling");
    }

    private static Mesh Rock() => new MeshBuilder(1645) { Variation = 0.05f }
        .Paint(Color.Hex("B8492F")).Cylinder(new(0, -1, MiddleOffset), 5, 3.4f, 9, 4.4f)
        .Paint(Color.Hex("E58B4E")).Cylinder(new(0, 2.4f, MiddleOffset), 4.4f, 2.2f, 9, 5.4f)
        .Build("eagle's rock");
}

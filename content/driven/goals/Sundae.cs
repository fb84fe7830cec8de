namespace GameContent;

/// <summary>A sundae as large as a hotel, in a wafer bowl.</summary>
internal static class Sundae
{
    private static readonly Color Wafer = Color.Hex("E8A95A");
    private static readonly Color WaferDark = Color.Hex("C98438");
    private static readonly Color Sauce = Color.Hex("7A3B22");
    private static readonly Color[] Kinds =
    [
        Color.Hex("FF8FB6"),
        Color.Hex("FFF1C9"),
        Color.Hex("86E3C8"),
        Color.Hex("C9A5F0"),
        Color.Hex("FFC06E"),
    ];
    private static readonly Color[] Sprinkles = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.White];

    // The scoops' positions and radius. Those in front are lower.
    private static readonly (Vector3 At, float Radius)[] Scoops =
    [
        (new(-4.7f, -1.7f, 0.4f), 2.6f), (new(-1.6f, -1.9f, -1.6f), 2.7f), (new(1.7f, -1.8f, -1.5f), 2.7f), (new(4.7f, -1.6f, 0.5f), 2.6f),
        (new(-3, 1.7f, 0.2f), 2.6f), (new(0.1f, 1.5f, -1.3f), 2.7f), (new(3.1f, 1.8f, 0.2f), 2.6f), (new(0, 4.5f, 0), 2.5f),
    ];

    public static Landmark OnBeach => new(AddPieces)
    {
        // The bowl, at the height of a car.
        BeyondDisc = Bounds.Between(new(-4.5f, -7.4f, -3.6f), new(4.5f, -6.2f, 2.5f)),
        Shout = "yummy",
        Sound = ClipType.waterSplash,
        Inside = WaterLooks.Splash,
    };

    /// <summary>Particles: a burst of sugar sprinkles.</summary>
    public static ParticleSystem Sprinkled(SceneObject place) =>
        EffectLooks.WithBurst(50, DebrisLooks.Splinters(place, [.. Kinds, .. Sprinkles]));

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        const int sides = 10;
        for (var i = 0; i < sides; i++)
        {
            var turn = i * 360f / sides;
            var mesh = ContentStore.Shared($"mesh wafer bowl {i % 2}", () => Bowl(i % 2, sides));
            Landmark.Put(
                s,
                pieces,
                mesh,
                Vector3.Transform(new Vector3(0, -5.4f, -5.1f), Maths.FromEuler(0, turn, 0)),
                new Vector3(0, turn, 0)
            );
        }
        for (var i = 0; i < Scoops.Length; i++)
            Landmark.Put(s, pieces, Scoop(i, Scoops[i].Radius), Scoops[i].At, new Vector3(0, i * 67, 0));
        Landmark.Put(
            s,
            pieces,
            ContentStore.Shared(
                "mesh sundae cherry",
                static () =>
                    new MeshBuilder(1632) { Variation = 0.02f }
                        .Paint(Palette.CarRed)
                        .Blob(default, 1, 0.02f, 2)
                        .Paint(Palette.Green)
                        .Rod(new(0, 0.8f, 0), new(0.7f, 2, 0), 0.12f, 6)
                        .Build("sundae cherry")
            ),
            new Vector3(0, 7.5f, 0)
        );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh wafer roll",
                    static () =>
                        new MeshBuilder(1633) { Variation = 0.02f }
                            .Paint(Wafer)
                            .Cylinder(new(0, -3.4f, 0), 0.62f, 6.8f, 10)
                            .Paint(Sauce)
                            .Cylinder(new(0, 2.6f, 0), 0.66f, 0.5f, 10)
                            .Cylinder(new(0, 1.2f, 0), 0.66f, 0.5f, 10)
                            .Build("wafer roll")
                ),
                new Vector3(side * 4.4f, 4.4f, 1.6f),
                new Vector3(0, 0, side * -24)
            );
    }

    /// <summary>
    /// An ice cream cone as high as a tower, standing on its tip. It is visible from the ramp and shows where the target is.
    /// </summary>
    public static Mesh Cone => ContentStore.Shared("mesh giant cone", static () =>
    {
        var mesh = new MeshBuilder(1634) { Variation = 0.02f };
        mesh.Paint(Wafer).Cylinder(default, 1.2f, 26, 14, 8.5f).Paint(WaferDark).Cylinder(new(0, 24, 0), 8.9f, 2.6f, 14, 9.2f);
        for (var i = 0; i < 3; i++)
            mesh.Paint(Kinds[i]).Blob(new(0, 31 + i * 9.5f, 0), 9 - i * 1.7f, 0.03f, 2);
        return mesh.Paint(Palette.CarRed).Blob(new(0, 58, 0), 2.4f, 0.02f, 2).Build("giant cone");
    });

    /// <summary>A side of the bowl, wider at the top.</summary>
    private static Mesh Bowl(int kind, int sides)
    {
        var mesh = new MeshBuilder((ulong)(1630 + kind)) { Variation = 0.02f };
        var low = 3.6f * MathF.Tan(MathF.PI / sides);
        var high = 6.4f * MathF.Tan(MathF.PI / sides);
        mesh.Paint(kind == 0 ? Wafer : Color.Lerp(Wafer, WaferDark, 0.35f));
        mesh.Push().Turn(-34, 0, 0).Plate([new(-low, -2.5f), new(low, -2.5f), new(high, 2.2f), new(-high, 2.2f)], 0.7f, 0.1f);
        mesh.Paint(WaferDark);
        for (var i = -1; i <= 1; i++)
            mesh.Box(new(0, i * 1.4f - 0.1f, -0.4f), new(2 * Maths.Lerp(low, high, (i + 2) / 4f), 0.22f, 0.2f));
        return mesh.Pop().Build($"wafer bowl {kind}");
    }

    private static Mesh Scoop(int number, float radius) =>
        ContentStore.Shared(
            $"mesh scoop {number}",
            () =>
                new MeshBuilder((ulong)(1640 + number)) { Variation = 0.02f }.Build(
                    $"scoop {number}",
                    mesh =>
                    {
                        var ice = Kinds[number % Kinds.Length];
                        mesh.Paint(ice).Blob(default, radius, 0.035f, 2);
                        if (number >= 4)
                            // Sauce on the upper scoops.
                            mesh.Paint(number == 7 ? Sauce : Color.Lerp(ice, Color.White, 0.5f))
                                .Blob(new(0, radius * 0.34f, 0), new Vector3(radius * 0.9f, radius * 0.74f, radius * 0.9f), 0.06f, 2);
                        if (mesh.Coarse)
                            return;
                        var source = new ChanceSource((ulong)(1650 + number));
                        for (var i = 0; i < 16; i++)
                        {
                            var turn = source.Range(0, 360);
                            var up = source.Range(10, 70);
                            mesh.Push()
                                .Turn(0, turn, 0)
                                .Turn(-up, 0, 0)
                                .Move(0, 0, radius * 1.03f)
                                .Turn(0, 0, source.Range(0, 180))
                                .Paint(Sprinkles[i % Sprinkles.Length])
                                .Box(default, new(0.62f, 0.2f, 0.24f))
                                .Pop();
                        }
                    }
                )
        );
}

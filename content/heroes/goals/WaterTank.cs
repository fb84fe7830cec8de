namespace GameContent;

/// <summary>The runners' target: a rooftop water tank as high as a house, full of water.</summary>
internal static class WaterTank
{
    /// <summary>Distance from the front, where the tank is hit, to its middle, in metres.</summary>
    private const float MiddleOffset = 4.6f;

    private static readonly Color Blue = Color.Hex("19B5D6");
    private static readonly Color DeepBlue = Color.Hex("1496BC");

    // The rows of the tank from the bottom up: two rows of boards with a hoop around each, and the roof.
    private static readonly Staves[] Rows =
    [
        new(new(-6, 6), new(-5.2f, 6), Palette.Steel),
        new(new(-5.2f, 5.8f), new(-0.6f, 5.8f), Blue, DeepBlue),
        new(new(-0.6f, 6), new(0.2f, 6), Palette.White),
        new(new(0.2f, 5.8f), new(4.6f, 5.8f), Blue, DeepBlue),
        new(new(4.6f, 6.9f), new(8.4f, 0.7f), Palette.Yellow, Palette.ConeOrange),
    ];

    public static Landmark OnLegs => new(AddPieces)
    {
        Stand = ContentStore.Shared("mesh water tank legs", Legs),
        Shout = "splash",
        Sound = ClipType.waterSplash,
        Inside = WaterLooks.Deluge,
    };

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        foreach (var row in Rows)
            row.Put(s, pieces, "water tank", new Vector3(0, 0, MiddleOffset));
        Landmark.Put(
            s,
            pieces,
            ContentStore.Shared(
                "mesh water tank drop",
                static () =>
                    new MeshBuilder(1621) { Variation = 0 }.Build(
                        "water tank drop",
                        static mesh => mesh.Paint(Palette.White.WithAlpha(0.5f)).Scale(2.7f, 2.7f, 1).Plate(GiantPump.Drop, 0.5f)
                    )
            ),
            new Vector3(0, -0.7f, MiddleOffset - 6.4f),
            default,
            Paints.Shining
        );
    }

    /// <summary>Adds the burst tank behind a winner, with water pouring out of the hole that he has made.</summary>
    public static void PutBurst(SceneBuilder s, SceneObject party)
    {
        // Make the tank small enough to fit into the frame behind the winner.
        var stage = s.Object("BurstTank", party, new Vector3(-0.7f, 0, -1.8f), scale: new Vector3(0.7f));
        s.Put("Tank", s.Shared("mesh burst water tank", Burst), Paints.Matte, stage, new Vector3(0, 0, -7.4f));
        // Add two meshes that go up and down in turn, which looks like running water.
        for (var i = 0; i < 2; i++)
        {
            var first = i;
            Move(
                s.Put("Water", s.Shared($"mesh water out of tank {i}", () => Fall(first)), Paints.Shining, stage, new Vector3(0, 0, -4.5f)),
                0.16f,
                i
            );
            Move(
                s.Put("Foam", s.Shared($"mesh foam below tank {i}", () => Foam(first)), Paints.Shining, stage, new Vector3(0.6f, 1, -2)),
                0.3f,
                i
            );
        }
        foreach (
            var (x, y, z, turn) in (ReadOnlySpan<(float, float, float, float)>)
                [(-1.7f, 1.2f, -1.9f, 30), (1.5f, 1.2f, -2, -25), (-0.68f, 1.35f, 0.75f, 20), (0.72f, 1.35f, 0.6f, -35)]
        )
            Move(
                s.Put("Duck", SplashThings.Duck, Paints.Matte, party, new Vector3(x, y, z), new Vector3(0, turn, 0), z < 0 ? 0.34f : 0.13f),
                z < 0 ? 0.08f : 0.02f,
                x
            );
        WaterLooks.JetDrops(s.Object("Drops", stage, new Vector3(0, 4, -3.4f))).Emission = true;

        static void Move(SceneObject thing, float high, float phase)
        {
            var wave = thing.Add<Swaying>();
            wave.reach = new Vector3(0, high, 0);
            wave.period = 0.5f;
            wave.phase = phase / 2;
        }
    }

    private static Mesh Burst()
    {
        var mesh = new MeshBuilder(1623) { Variation = 0.02f };
        foreach (var x in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.ConeOrange).Beam(new(x * 3, 0, 1), new(x * 2.4f, 4.2f, 0.8f), 0.4f);
        for (var i = 0; i < 16; i++)
            mesh.Push().Turn(0, i * 22.5f, 0).Paint(i % 2 == 0 ? Blue : DeepBlue).Box(new(0, 6.3f, 3), new(1.25f, 4, 0.3f)).Pop();
        mesh.Paint(Palette.White)
            .Cylinder(new(0, 7.7f, 0), 3.3f, 0.4f, 16)
            .Paint(Palette.ConeOrange)
            .Cylinder(new(0, 4, 0), 3.4f, 0.4f, 16)
            .Paint(Palette.Yellow)
            .Cone(new(0, 8.2f, 0), 3.8f, 1.8f, 16);
        // Torn boards around the hole.
        for (var i = 0; i < 9; i++)
            mesh.Push()
                .Move(0, 5.9f, 3.1f)
                .Turn(0, 0, i * 40)
                .Paint(i % 2 == 0 ? Palette.White : Blue)
                .Plate([new(-0.5f, 1.2f), new(0.5f, 1.2f), new(0.1f, 2.3f)], 0.3f)
                .Pop();
        return mesh.Paint(Palette.Navy)
            .Push()
            .Move(0, 5.9f, 3.1f)
            .Turn(90, 0, 0)
            .Cylinder(default, 1.5f, 0.15f, 12)
            .Pop()
            .Build("burst water tank");
    }

    /// <summary>Every second strip of the water that pours out of the burst tank.</summary>
    private static Mesh Fall(int first)
    {
        const int strips = 11;
        const int steps = 6;
        Color[] colors = [Color.Hex("E8FBFF"), Color.Hex("5FD4F2"), Color.Hex("A9ECFB"), Color.Hex("2FB4E4")];
        var mesh = new MeshBuilder(1624) { Variation = 0.02f };
        for (var i = first; i < strips; i += 2)
            for (var step = 0; step < steps; step++)
                mesh.Paint(colors[i % colors.Length])
                    .Face(new(0, 0, -6), At(i, step), At(i + 1.15f, step), At(i + 1.15f, step + 1), At(i, step + 1));
        return mesh.Build("water out of tank");

        static Vector3 At(float strip, int step)
        {
            var part = step / (float)steps;
            var across = 2 * strip / strips - 1;
            return new(
                across * Maths.Lerp(1.3f, 3, part),
                6.8f - 6.6f * part * part - 0.6f * across * across * (1 - part),
                0.3f + 2.4f * part - 0.5f * across * across
            );
        }
    }

    private static Mesh Foam(int first)
    {
        var mesh = new MeshBuilder(1625u + (ulong)first) { Variation = 0.02f };
        for (var i = first; i < 11; i += 2)
            mesh.Paint(i % 3 == 0 ? Color.Hex("A9ECFB") : Palette.White)
                .Blob(new(i - 5, 0, i * 7 % 5 * 0.15f), new Vector3(0.85f, 0.6f + i * 5 % 4 * 0.16f, 0.7f), 0.06f);
        return mesh.Build("foam below tank");
    }

    private static Mesh Legs()
    {
        const float top = Bullseye.Middle - 6;
        var mesh = new MeshBuilder(1622) { Variation = 0.02f }.Paint(Palette.ConeOrange);
        mesh.Cylinder(new(0, top - 0.5f, MiddleOffset), 6.4f, 0.5f, 16);
        foreach (var x in (ReadOnlySpan<int>)[-1, 1])
            foreach (var z in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(x * 5.4f, -0.5f, MiddleOffset + z * 4), new(x * 4.2f, top - 0.4f, MiddleOffset + z * 3.4f), 0.6f)
                    .Beam(new(x * 5.2f, 0.6f, MiddleOffset + z * 4), new(-x * 4.2f, top - 0.8f, MiddleOffset + z * 3.4f), 0.25f);
        return mesh.Build("water tank legs");
    }
}

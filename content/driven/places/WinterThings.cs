namespace GameContent;

/// <summary>Things that stand in the snow or are made of snow.</summary>
internal static class WinterThings
{
    public static readonly Color Shade = Color.Hex("D3E3F6");
    public static readonly Color Ice = Color.Hex("8FD4F2");

    public static PropKit Props => new(Block, [Snowman, Snowman, Ball], Ball) { Pieces = [Palette.Snow, Shade, Ice], HasSteel = false };

    private static Mesh Block => ContentStore.Shared("mesh ice block", static () =>
    {
        var mesh = new MeshBuilder(1101) { Variation = 0.04f };
        mesh.Paint(Ice)
            .Box(Vector3.Zero, new(0.92f, 0.92f, 0.92f), 0.08f)
            .Paint(Palette.Snow)
            .Box(new(0, 0.42f, 0), new(0.98f, 0.16f, 0.98f), 0.05f);
        mesh.Paint(Color.Hex("C9EEFC"))
            .Box(new(-0.2f, 0, -0.462f), new(0.1f, 0.6f, 0.02f))
            .Box(new(0.02f, 0.05f, -0.462f), new(0.05f, 0.4f, 0.02f));
        return mesh.Build("ice block");
    });

    private static Mesh Ball =>
        ContentStore.Shared(
            "mesh snowball",
            static () =>
                new MeshBuilder(1102) { Variation = 0.02f }
                    .Paint(Palette.Snow)
                    .Blob(Vector3.Zero, new Vector3(0.52f, 0.56f, 0.52f), 0.03f, 2)
                    .Build("snowball")
        );

    /// <summary>The upper part of a snowman.</summary>
    public static Mesh Snowman => ContentStore.Shared("mesh snowman", static () =>
    {
        var mesh = new MeshBuilder(1103) { Variation = 0.02f };
        mesh.Paint(Palette.Snow).Blob(new(0, -0.15f, 0), 0.44f, 0.02f, 2).Blob(new(0, 0.42f, 0), 0.32f, 0.02f, 2);
        mesh.Paint(Palette.RailRed).Cylinder(new(0, 0.1f, 0), 0.32f, 0.12f, 12);
        mesh.Paint(Palette.Dark).Cylinder(new(0, 0.68f, 0), 0.4f, 0.05f, 12).Cylinder(new(0, 0.7f, 0), 0.26f, 0.34f, 12);
        foreach (var x in (ReadOnlySpan<float>)[-0.12f, 0.12f])
            mesh.Box(new(x, 0.52f, -0.29f), new(0.07f, 0.07f, 0.05f));
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 0.42f, -0.28f).Turn(-90, 0, 0).Cone(Vector3.Zero, 0.07f, 0.4f, 6).Pop();
        return mesh.Build("snowman");
    });

    /// <summary>A pillar of rock with snow on its ledges, 10 metres high.</summary>
    public static Mesh Needle(int kind) => ContentStore.Shared($"mesh snowy needle {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(1121 + kind)) { Variation = 0.06f };
        Color[] layers = [Color.Hex("7C6FA6"), Color.Hex("9A86B4"), Color.Hex("6A5F98"), Color.Hex("8B7CB0")];
        var foot = new Vector3(0, -0.4f, 0);
        var radius = 4.6f;
        for (var i = 0; i < 4; i++)
        {
            var high = 2.2f + (i + kind) % 3 * 0.5f;
            mesh.Paint(layers[i]).Cylinder(foot, radius, high, 7, radius * 0.8f);
            foot += new Vector3((i + kind) % 2 * 0.5f - 0.25f, high, 0);
            mesh.Paint(Palette.Snow).Cylinder(foot, radius * 0.86f, 0.22f, 7, radius * 0.7f);
            radius *= 0.72f;
        }
        return mesh.Paint(Palette.Snow).Cone(foot, radius * 1.15f, 0.9f, 7).Build("snowy needle");
    });

    /// <summary>An ice floe with room for a group of snowmen that stand like bowling pins.</summary>
    public static Mesh Floe =>
        ContentStore.Shared(
            "mesh floe",
            static () =>
                new MeshBuilder(1111) { Variation = 0.03f }
                    .Paint(Ice)
                    .Cylinder(new(0, -0.9f, 0), 3.4f, 0.7f, 7, 4.7f)
                    .Paint(Palette.Snow)
                    .Cylinder(new(0, -0.2f, 0), 4.7f, 0.2f, 7)
                    .Build("floe")
        );

    /// <summary>Skis for a group of snowmen that stand like bowling pins and ski together.</summary>
    public static Mesh Skis => ContentStore.Shared("mesh snowmen's skis", static () =>
    {
        const float pitch = PinRack.RowSpacing;
        var mesh = new MeshBuilder(1114) { Variation = 0.02f };
        for (var row = 0; row < PinRack.Rows; row++)
            foreach (var z in (ReadOnlySpan<float>)[-0.45f, 0.45f])
            {
                var half = row + 1.9f;
                mesh.Paint(row == 1 ? Palette.Yellow : Palette.RailRed)
                    .Box(new(0, 0.1f, row * pitch + z), new(2 * half, 0.14f, 0.4f), 0.04f);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Beam(new(side * half, 0.1f, row * pitch + z), new(side * (half + 0.7f), 0.55f, row * pitch + z), 0.4f, 0.14f);
            }
        return mesh.Build("snowmen's skis");
    });

    /// <summary>Three giant bowling balls on rails.</summary>
    public static Mesh BallReturn => ContentStore.Shared("mesh ball return", static () =>
    {
        var mesh = new MeshBuilder(1113) { Variation = 0.02f };
        foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            mesh.Paint(Palette.Wood)
                .Beam(new(x, 0.45f, -3.3f), new(x, 0.45f, 3.3f), 0.3f)
                .Paint(Palette.SteelBlue)
                .Box(new(x, 0.2f, -2.6f), new(0.4f, 0.4f, 0.4f))
                .Box(new(x, 0.2f, 2.6f), new(0.4f, 0.4f, 0.4f));
        foreach (var (z, color) in (ReadOnlySpan<(float, Color)>)[(-2.1f, Palette.RailRed), (0, Palette.Yellow), (2.1f, Palette.Cyan)])
        {
            mesh.Paint(color).Blob(new(0, 1.5f, z), 1, 0, 2).Paint(Palette.Dark);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0.1f, 2.36f), (0.42f, 2.3f), (0.3f, 2.08f)])
                mesh.Blob(new(x, y, z - 0.38f), 0.13f, 0, 0);
        }
        return mesh.Build("ball return");
    });

    public static Mesh Pole => ContentStore.Shared("mesh slalom pole", static () =>
    {
        var mesh = new MeshBuilder(1104) { Variation = 0.02f };
        mesh.Paint(Palette.RailRed).Rod(Vector3.Zero, new(0, 1.7f, 0), 0.05f, 6);
        return mesh.Box(new(0.3f, 1.35f, 0), new(0.6f, 0.45f, 0.04f)).Build("slalom pole");
    });

    /// <summary>An orange net between two posts, 10 metres long, along z.</summary>
    public static Mesh Net =>
        ContentStore.Shared(
            "mesh piste net",
            static () =>
                new MeshBuilder(1113) { Variation = 0.02f }.Build(
                    "piste net",
                    static mesh =>
                    {
                        mesh.Paint(Palette.ConeOrange);
                        if (mesh.Coarse)
                        {
                            mesh.Box(new(0, 1.1f, 0), new(0.08f, 1.7f, 10));
                            return;
                        }
                        for (var i = 0; i < 4; i++)
                            mesh.Box(new(0, 0.4f + i * 0.5f, 0), new(0.08f, 0.26f, 10));
                        for (var i = 0; i < 5; i++)
                            mesh.Box(new(0, 1.15f, i * 2 - 4), new(0.06f, 1.7f, 0.22f));
                        mesh.Paint(Palette.SteelBlue).Cylinder(new(0, -0.5f, -5), 0.12f, 2.9f, 6);
                    }
                )
        );

    /// <summary>A pine with snow on its branches.</summary>
    public static Mesh Pine(int kind, bool far) => ContentStore.Shared($"mesh snow pine {kind % 3} {far}", () =>
    {
        var height = 6.5f + kind % 3 * 1.6f;
        var mesh = new MeshBuilder((ulong)(1105 + kind % 3)) { Variation = 0.06f };
        mesh.Paint(Palette.Wood).Cylinder(Vector3.Zero, 0.28f, height * 0.3f, far ? 3 : 6, 0.2f, closed: false);
        for (var i = 0; i < 4; i++)
        {
            var foot = height * (0.18f + 0.2f * i);
            var wide = 1.9f - 0.42f * i;
            var tall = height * (0.36f - 0.03f * i);
            mesh.Push().Turn(0, i * 37, 0).Paint(Color.Hex("1F8A5C")).Cone(new(0, foot, 0), wide, tall, far ? 5 : 7);
            mesh.Paint(Palette.Snow).Cone(new(0, foot + tall * 0.5f, 0), wide * 0.56f, tall * 0.54f, far ? 5 : 7).Pop();
        }
        var simple = new MeshBuilder { Variation = 0.06f };
        simple
            .Paint(Color.Hex("2E9468"))
            .Cone(new(0, height * 0.17f, 0), 1.75f, height * 0.55f, 5)
            .Paint(Color.Hex("74BFA4"))
            .Cone(new(0, height * 0.5f, 0), 1.2f, height * 0.54f, 5);
        return mesh.Build($"snow pine {kind % 3}", simple);
    });

    public static Mesh Chalet =>
        ContentStore.Shared(
            "mesh chalet",
            static () =>
                new MeshBuilder(1108) { Variation = 0.04f }.Build(
                    "chalet",
                    static mesh =>
                    {
                        mesh.Paint(Palette.Steel)
                            .Box(new(0, 1, 0), new(8, 2, 7))
                            .Paint(Palette.WoodLight)
                            .Box(new(0, 3.4f, 0), new(8.2f, 2.8f, 7.2f))
                            .Paint(Palette.Wood)
                            .Box(new(0, 2.3f, -4.2f), new(8.6f, 0.3f, 1.6f));
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            // Put snow only along the ridge of the roof. From above, a white roof would merge with the ground or look like
                            // a blank sign.
                            mesh.Push()
                                .Move(side * 2.7f, 6, 0)
                                .Turn(0, 0, -side * 32)
                                .Paint(Palette.RailRed)
                                .Box(new(0, -0.2f, 0), new(7.8f, 0.4f, 10.8f));
                            mesh.Paint(Color.Hex("A81E2E"));
                            for (var i = 0; i < 3; i++)
                                mesh.Box(new(side * (i * 1.7f - 0.3f), 0.05f, 0), new(0.5f, 0.16f, 10.8f));
                            mesh.Paint(Palette.Snow).Box(new(side * -2.6f, 0, 0), new(2.4f, 0.8f, 9.8f), 0.3f).Pop();
                        }
                        foreach (var z in (ReadOnlySpan<float>)[-3.6f, 3.6f])
                            mesh.Paint(Palette.Wood).Face(Vector3.Zero, new(-4.1f, 4.8f, z), new(4.1f, 4.8f, z), new(0, 7.4f, z));
                        if (mesh.Coarse)
                            return;
                        mesh.Paint(Color.Hex("FFD98A"));
                        foreach (
                            var (x, y) in (ReadOnlySpan<(float, float)>)
                                [(-2.4f, 3.5f), (0, 3.5f), (2.4f, 3.5f), (-2.4f, 1.1f), (2.4f, 1.1f)]
                        )
                            mesh.Box(new(x, y, -3.64f), new(1.2f, 1.1f, 0.1f), 0.03f);
                        mesh.Paint(Palette.RailRed)
                            .Box(new(0, 2.75f, -4.9f), new(8, 0.5f, 0.4f), 0.1f)
                            .Paint(Color.Hex("A9694C"))
                            .Box(new(2.6f, 7.2f, 1.5f), new(1, 2.4f, 1));
                    }
                )
        );

    /// <summary>A post of a chairlift. Its arms are 14 metres above the ground.</summary>
    public static Mesh LiftPost =>
        ContentStore.Shared(
            "mesh lift post",
            static () =>
                new MeshBuilder(1109) { Variation = 0.02f }.Build(
                    "lift post",
                    static mesh =>
                        mesh.Paint(Palette.SteelBlue)
                            .Rod(new(0, -3, 0), new(0, 14, 0), 0.35f, mesh.Coarse ? 4 : 8)
                            .Box(new(0, 14, 0), new(5, 0.4f, 0.5f), 0.1f)
                )
        );

    /// <summary>A lift chair with two skiers.</summary>
    public static Mesh Chair => ContentStore.Shared("mesh lift chair", static () =>
    {
        var mesh = new MeshBuilder(1110) { Variation = 0.02f };
        mesh.Paint(Palette.Dark)
            .Rod(Vector3.Zero, new(0, -2.4f, 0), 0.06f, 5)
            .Box(new(0, -3, 0), new(1.9f, 0.12f, 0.7f))
            .Box(new(0, -2.6f, -0.35f), new(1.9f, 0.7f, 0.1f));
        foreach (var x in (ReadOnlySpan<float>)[-0.45f, 0.45f])
        {
            mesh.Paint(x < 0 ? Palette.Pink : Palette.Yellow)
                .Box(new(x, -2.5f, 0), new(0.5f, 0.8f, 0.4f), 0.1f)
                .Paint(x < 0 ? Palette.Cyan : Palette.RailRed)
                .Blob(new(x, -1.9f, 0), 0.22f, 0);
            mesh.Paint(Palette.Navy)
                .Box(new(x, -3.3f, 0.45f), new(0.4f, 0.8f, 0.2f))
                .Paint(Palette.ConeOrange)
                .Box(new(x, -3.75f, 0.6f), new(0.3f, 0.05f, 1.8f));
        }
        return mesh.Build("lift chair");
    });
}

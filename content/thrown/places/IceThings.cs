namespace GameContent;

/// <summary>Meshes of an ice rink on a frozen lake.</summary>
internal static class IceThings
{
    public static readonly Color Ice = Color.Hex("8FD3F5");
    public static readonly Color IceLight = Color.Hex("B9E5FA");

    private const float BoardWidth = 2;

    private static readonly (Color Ground, Color Shape)[] Sponsors =
    [
        (Palette.SteelBlue, Palette.White),
        (Palette.White, Palette.CarRed),
        (Palette.Yellow, Palette.Dark),
        (Palette.CarRed, Palette.White),
    ];
    private static readonly Color[] Scarves = [Palette.CarRed, Palette.SteelBlue, Palette.Green];

    /// <summary>The low wall around an ice rink, with advertisements, along the x axis.</summary>
    public static Mesh Boards(int count) => ContentStore.Shared($"mesh rink boards {count}", () =>
    {
        var mesh = new MeshBuilder(953) { Variation = 0.02f };
        var width = count * BoardWidth;
        mesh.Paint(Palette.Yellow)
            .Box(new(0, 0.1f, 0), new(width, 0.2f, 0.5f))
            .Paint(Palette.CarRed)
            .Box(new(0, 1.14f, 0), new(width, 0.12f, 0.5f), 0.03f);
        for (var i = 0; i < count; i++)
        {
            var (x, (ground, shape)) = ((i + 0.5f) * BoardWidth - width / 2, Sponsors[i % Sponsors.Length]);
            mesh.Paint(ground).Box(new(x, 0.64f, 0), new(BoardWidth - 0.06f, 0.88f, 0.4f)).Paint(shape);
            foreach (var bar in (ReadOnlySpan<float>)[x - 0.5f, x, x + 0.5f])
                mesh.Face(
                    new(x, 0.64f, 0),
                    new(bar + 0.26f, 0.92f, -0.21f),
                    new(bar + 0.06f, 0.92f, -0.21f),
                    new(bar - 0.26f, 0.36f, -0.21f),
                    new(bar - 0.06f, 0.36f, -0.21f)
                );
        }
        return mesh.Build("rink boards");
    });

    /// <summary>Painted lines and circles, and scratches in the ice.</summary>
    public static Mesh Paint(float goal)
    {
        var mesh = new MeshBuilder(951) { Variation = 0 };
        foreach (
            var (z, color) in (ReadOnlySpan<(float, Color)>)
                [(goal - 1, Palette.CarRed), (goal - 24, Palette.SteelBlue), (goal - 48, Palette.CarRed)]
        )
            mesh.Paint(color).Box(new(0, 0.02f, z), new(48, 0.05f, 0.7f));
        foreach (var x in (ReadOnlySpan<float>)[-13, 13])
            AddCircle(mesh, new(x, 0, goal - 14), 6, Palette.CarRed);
        AddCircle(mesh, default, 4.5f, Palette.SteelBlue);
        AddScratches(mesh, goal);
        return mesh.Build("rink paint");
    }

    private static void AddCircle(MeshBuilder mesh, Vector3 middle, float radius, Color color)
    {
        mesh.Paint(color);
        for (var i = 0; i < 32; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / 32), MathF.SinCos((i + 1) * MathF.Tau / 32));
            mesh.Beam(
                middle + new Vector3(sin * radius, 0.02f, cos * radius),
                middle + new Vector3(next * radius, 0.02f, ahead * radius),
                0.3f,
                0.05f
            );
        }
    }

    /// <summary>Scratches left by skates. They make the speed visible.</summary>
    private static void AddScratches(MeshBuilder mesh, float goal)
    {
        var source = new ChanceSource(956);
        mesh.Paint("E4F6FF");
        for (var z = 4f; z < goal; z += 1.4f)
        {
            Vector3 at = new(source.Range(-12f, 12f), 0.03f, z);
            var heading = source.Range(-50f, 50f);
            var bend = source.Range(-24f, 24f);
            for (var i = 0; i < 4; i++, heading += bend)
            {
                var (sin, cos) = MathF.SinCos(heading * Maths.ToRadians);
                var next = at + new Vector3(sin, 0, cos) * 1.1f;
                mesh.Beam(at, next, 0.05f, 0.03f);
                at = next;
            }
        }
    }

    /// <summary>The puck that the character slides on.</summary>
    public static Mesh Puck =>
        ContentStore.Shared(
            "mesh puck",
            static () =>
                new MeshBuilder(955) { Variation = 0 }
                    .Paint(Palette.Dark)
                    .Cylinder(default, 0.88f, 0.26f, 24)
                    .Paint(Palette.Yellow)
                    .Cylinder(new(0, 0.08f, 0), 0.94f, 0.09f, 24)
                    .Paint(Palette.White)
                    .Cylinder(default, 0.72f, 0.27f, 24)
                    .Move(0, 0.275f, 0)
                    .Add(Star(0.6f))
                    .Build("puck")
        );

    /// <summary>Adds the flames that burn behind a fast puck.</summary>
    public static ParticleSystem[] PuckFires(SceneBuilder s, SceneObject puck)
    {
        return [.. AddFire(-0.45f), .. AddFire(0.45f)];

        ParticleSystem[] AddFire(float side) =>
            PipeLooks.AddJet(
                s.Object("Fire", puck, new Vector3(side, 0.2f, -0.78f), new Vector3(0, 180, 0)),
                new(0.45f, 0.8f),
                new(5, 9),
                new(0.12f, 0.26f)
            );
    }

    /// <summary>A flat star, the sign of the ice hockey team, with one point forward.</summary>
    public static Mesh Star(float radius)
    {
        const int points = 5;
        var mesh = new MeshBuilder { Variation = 0 }.Paint(Palette.SteelBlue);
        for (var i = 0; i < points; i++)
            mesh.Face(-Vector3.UnitY, default, On(i - 0.5f, 0.42f), On(i, 1), On(i + 0.5f, 0.42f));
        return mesh.Build("star");

        Vector3 On(float point, float share)
        {
            var (sin, cos) = MathF.SinCos(point * MathF.Tau / points);
            return new Vector3(sin, 0, cos) * (radius * share);
        }
    }

    /// <summary>The hat and the nose of a snowman, which fly off when it bursts.</summary>
    public static Mesh Hat => ContentStore.Shared("mesh snowman hat", static () =>
    {
        var mesh = new MeshBuilder(954) { Variation = 0 };
        mesh.Paint(Palette.Dark).Cylinder(default, 0.42f, 0.06f, 12).Cylinder(new(0, 0.06f, 0), 0.27f, 0.4f, 12);
        mesh.Paint(Palette.ConeOrange).Push().Move(0.5f, -0.6f, 0.2f).Turn(60, 0, 30).Cone(default, 0.11f, 0.5f, 6).Pop();
        return mesh.Build("snowman hat");
    });

    public static Mesh Snowman(int kind) => ContentStore.Shared($"mesh snowman {kind}", () =>
    {
        var mesh = new MeshBuilder(952) { Variation = 0.01f };
        mesh.Paint(Palette.White)
            .Blob(new(0, 0.6f, 0), 0.7f, 0.02f, 2)
            .Blob(new(0, 1.45f, 0), 0.5f, 0.02f, 2)
            .Blob(new(0, 2.1f, 0), 0.36f, 0.02f, 2);
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 2.1f, 0.32f).Turn(90, 0, 0).Cone(default, 0.08f, 0.4f, 6).Pop();
        mesh.Paint(Palette.Dark).Cylinder(new(0, 2.36f, 0), 0.42f, 0.06f, 12).Cylinder(new(0, 2.42f, 0), 0.27f, 0.4f, 12);
        foreach (var x in (ReadOnlySpan<float>)[-0.13f, 0.13f])
            mesh.Blob(new(x, 2.2f, 0.32f), 0.05f, 0, 0);
        mesh.Paint(Scarves[kind]).Cylinder(new(0, 1.7f, 0), 0.42f, 0.2f, 12).Box(new(0.22f, 1.45f, 0.44f), new(0.2f, 0.6f, 0.08f));
        return mesh.Build($"snowman {kind}");
    });
}

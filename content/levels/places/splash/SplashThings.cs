namespace GameContent;

/// <summary>Meshes of a water park.</summary>
internal static class SplashThings
{
    private static readonly Color Foam = Color.Hex("EAFBFF");
    private static readonly Color Wet = Color.Hex("3FD0EA");

    /// <summary>A rubber duck that floats at height 0 and faces +z.</summary>
    public static Mesh Duck => ContentStore.Shared("mesh rubber duck", static () =>
    {
        var mesh = new MeshBuilder(601) { Variation = 0.02f };
        mesh.Paint(Palette.Yellow).Blob(new(0, 0.35f, -0.1f), new Vector3(0.95f, 0.75f, 1.25f), 0.01f, 2);
        mesh.Blob(new(0, 1.4f, 0.55f), 0.62f, 0.01f, 2).Cone(new(0, 0.55f, -1.25f), 0.45f, 0.85f, 6);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.GoldDark).Blob(new(side * 0.85f, 0.5f, -0.25f), new Vector3(0.25f, 0.42f, 0.75f), 0.01f);
            mesh.Paint(Palette.White).Blob(new(side * 0.25f, 1.64f, 1.02f), new Vector3(0.19f, 0.23f, 0.12f), 0);
            mesh.Paint(Palette.Dark).Blob(new(side * 0.22f, 1.63f, 1.12f), new Vector3(0.1f, 0.14f, 0.06f), 0);
        }
        mesh.Paint(Palette.ConeOrange)
            .Box(new(0, 1.36f, 1.28f), new(0.52f, 0.13f, 0.52f), 0.06f)
            .Box(new(0, 1.15f, 1.18f), new(0.4f, 0.11f, 0.4f), 0.05f);
        return mesh.Build("rubber duck");
    });

    public static Mesh Ball(int kind) => ContentStore.Shared($"mesh beach ball {kind}", () =>
    {
        var (color, other) = (kind % 4) switch
        {
            0 => (Palette.RailRed, Palette.White),
            1 => (Palette.SteelBlue, Palette.White),
            2 => (Palette.Green, Palette.White),
            _ => (Palette.SteelBlue, Palette.Yellow),
        };
        return new MeshBuilder(602) { Variation = 0.02f }.Build($"beach ball {kind}", mesh =>
        {
            // From a distance, each coloured section of the ball is one mesh segment wide. Near the camera, it is two.
            var perField = mesh.Coarse ? 1 : 2;
            var profile = new Vector2[4 * perField + 1];
            for (var i = 0; i < profile.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / (profile.Length - 1));
                profile[i] = new Vector2(Math.Max(sin, 0.02f), -cos);
            }
            mesh.Lathe(profile, 6 * perField, (_, side) => side / perField % 2 == 0 ? color : other);
        });
    });

    private static readonly Color Surf = Color.Hex("A6E4FF");
    private static readonly Color Spill = Color.Hex("5CC4F0");

    /// <summary>Half the width of the wave's foot, in metres.</summary>
    private const float WaveHalf = 2.7f;

    /// <summary>The wave is a channel between two crests. This is the distance from its middle to each crest, in metres.</summary>
    private const float WaveCrest = WaveHalf + 1.1f;

    /// <summary>A wave to ride on, along the given line.</summary>
    public static Mesh Wave(Vector3[] line) => ContentStore.Shared("mesh riding wave", () =>
    {
        // The water material draws surf where the first texture coordinate is high, near the wave's crests.
        var mesh = new MeshBuilder(603)
        {
            Variation = 0.03f,
            TextureMap = static at => new Vector2(0.8f * Maths.Clamp01((Math.Abs(at.X) - WaveHalf + 1.4f) / 2), 0),
        };
        return mesh.Sweep(
                line,
                [
                    new(WaveCrest, 1),
                    new(WaveHalf + 0.5f, 0.45f),
                    new(WaveHalf - 0.6f, 0.06f),
                    new(0.6f - WaveHalf, 0.06f),
                    new(-WaveHalf - 0.5f, 0.45f),
                    new(-WaveCrest, 1),
                    new(-WaveHalf, -0.8f),
                    new(WaveHalf, -0.8f),
                ],
                colors: static i => Color.Lerp(Wet, Palette.SteelBlue, 0.12f * (i % 4))
            )
            .Build("riding wave");
    });

    // Cross-section of the breaking wave beside the vehicle, sideways and up, in metres. It leads from the water near the vehicle up to
    // the curling crest and down again behind it.
    private static readonly Vector2[] Curl =
    [
        new(-2.9f, -0.2f), new(-4.4f, 0.7f), new(-5.4f, 2), new(-5.7f, 3.3f), new(-5.2f, 4.4f), new(-4.1f, 4.5f),
        new(-4.3f, 5.3f), new(-5.9f, 5.5f), new(-7.4f, 4.2f), new(-8.6f, 1.8f), new(-9.6f, -0.8f),
    ];

    /// <summary>The breaking side of the wave. It rises on the left, where it doesn't hide the target.</summary>
    public static Mesh Breaker(Vector3[] line) => ContentStore.Shared("mesh breaker", () =>
    {
        const int risen = 12;
        // Paint the water white only where the wave breaks. More white would not stand out from the bright sky.
        Color[] colors =
        [
            Wet,
            Color.Hex("1FA6E4"),
            Color.Hex("1284D6"),
            Color.Hex("0C6CC4"),
            Color.Hex("1284D6"),
            Foam,
            Surf,
            Wet,
            Wet,
            Wet,
        ];
        // Light the wave from above. If the wave had a dark side, it would look like a rock.
        var mesh = new MeshBuilder(607) { Variation = 0.05f, Lit = Vector3.UnitY };
        for (var i = 0; i + 1 < line.Length; i++)
            for (var j = 0; j + 1 < Curl.Length; j++)
                mesh.Paint(colors[j]).Quad(At(i, j), At(i, j + 1), At(i + 1, j + 1), At(i + 1, j));
        return mesh.Build("breaker");

        Vector3 At(int i, int j)
        {
            var high = Maths.Soften(Math.Min((float)i / risen, 1)) * (1 + 0.12f * MathF.Sin(i * 1.9f));
            return line[i] + new Vector3(Curl[j].X, Curl[j].Y * high, 0);
        }
    });

    /// <summary>Foam that runs down both sides of the wave's crests.</summary>
    public static Mesh WaveFoam(Vector3[] line) => ContentStore.Shared("mesh wave foam", () =>
    {
        var mesh = new MeshBuilder { Variation = 0, Lit = Vector3.UnitY };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var foot in (ReadOnlySpan<Vector2>)[new(WaveHalf - 0.7f, 0.2f), new(WaveCrest + 0.9f, 0.1f)])
                for (var i = 0; i + 1 < line.Length; i++)
                {
                    var top = new Vector3(side * WaveCrest, 1.15f, 0);
                    var low = new Vector3(side * foot.X, foot.Y, 0);
                    var a = line[i] + low;
                    var b = line[i + 1] + low;
                    var c = line[i + 1] + top;
                    var d = line[i] + top;
                    mesh.TextureMap = at => new Vector2((at == a || at == d ? i : i + 1) * 0.5f, at == a || at == b ? 0.95f : 0.04f);
                    // Paint the foam in shades of blue, so that the vehicle's flames stand out in front of it.
                    mesh.Paint(Color.Lerp(Surf, Spill, i * 2 % 3 * 0.5f)).Quad(a, b, c, d);
                }
        return mesh.Build("wave foam");
    });

    /// <summary>The gate of a car wash. The brushes beside the course are separate meshes.</summary>
    public static Mesh WashGate => ContentStore.Shared("mesh wash gate", static () =>
    {
        var mesh = new MeshBuilder(604) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.SteelBlue).Box(new(side * 9.4f, 3.2f, 0), new(1.2f, 8.4f, 5), 0.2f);
        mesh.Paint(Palette.Cyan).Box(new(0, 7.3f, 0), new(20.4f, 1, 5.4f), 0.25f);
        // Put no foam in the middle, where it would hide the target before the run.
        for (var i = 0; i < 8; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Pink)
                .Blob(new((i % 2 * 2 - 1) * (9.8f - i / 2 * 1.5f), 8.3f, -1.6f + i % 3), 0.9f + i % 2 * 0.35f, 0.03f, 2);
        return mesh.Build("wash gate");
    });

    public static Mesh Brush(int kind) => ContentStore.Shared($"mesh wash brush {kind}", () =>
    {
        var mesh = new MeshBuilder(605) { Variation = 0.02f };
        mesh.Paint(Palette.Steel).Cylinder(Vector3.Zero, 0.25f, 6.6f, 8);
        for (var ring = 0; ring < 8; ring++)
            for (var i = 0; i < 10; i++)
            {
                mesh.Push().Move(0, 0.7f + ring * 0.75f, 0).Turn(0, i * 36 + ring * 18, 0);
                mesh.Paint((i + ring + kind) % 2 == 0 ? Palette.Pink : Palette.Yellow)
                    .Box(new(0.95f, 0, 0), new(1.5f, 0.42f, 0.28f), 0.08f)
                    .Pop();
            }
        return mesh.Build($"wash brush {kind}");
    });

    /// <summary>A smiling sun on a disc that faces +z.</summary>
    public static Mesh SunFace => ContentStore.Shared("mesh sun face", static () =>
    {
        var mesh = new MeshBuilder(606) { Variation = 0.02f };
        mesh.Push().Turn(90, 0, 0).Paint(Palette.Yellow).Cylinder(new(0, -0.4f, 0), 4, 0.8f, 24);
        for (var i = 0; i < 12; i++)
            mesh.Push()
                .Turn(0, i * 30, 0)
                .Move(0, 0, 4.4f)
                .Turn(90, 0, 0)
                .Paint(i % 2 == 0 ? Palette.ConeOrange : Palette.GoldDark)
                .Cone(Vector3.Zero, 0.85f, 1.8f, 4)
                .Pop();
        mesh.Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark).Box(new(side * 1.4f, 0.8f, 0.5f), new(1.7f, 1, 0.3f), 0.14f);
        mesh.Box(new(0, 1.1f, 0.5f), new(1.6f, 0.25f, 0.25f), 0.1f);
        for (var i = -3; i <= 3; i++)
            mesh.Paint(Palette.RailRed).Blob(new(i * 0.5f, -1.7f + i * i * 0.08f, 0.45f), 0.32f, 0);
        return mesh.Build("sun face");
    });

    /// <summary>A raft with three barrels that shoot balls.</summary>
    public static Mesh Raft => ContentStore.Shared("mesh ball raft", static () =>
    {
        var mesh = new MeshBuilder(607) { Variation = 0.03f };
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.WoodLight : Palette.Wood)
                .Rod(new(-4, 0, (i - 2.5f) * 0.95f), new(4, 0, (i - 2.5f) * 0.95f), 0.5f, 8);
        for (var i = -1; i <= 1; i++)
            mesh.Paint(Palette.RailRed)
                .Cylinder(new(i * 2.6f, 0.3f, 0), 0.85f, 1.3f, 12, 1.15f, closed: false)
                .Paint(Palette.White)
                .Cylinder(new(i * 2.6f, 1, 0), 1.2f, 0.35f, 12);
        return mesh.Build("ball raft");
    });

    /// <summary>A round rubber island. The flower that opens on it after a win has its own meshes.</summary>
    public static Mesh Island => ContentStore.Shared("mesh rubber island", static () =>
    {
        var mesh = new MeshBuilder(608) { Variation = 0.02f };
        mesh.Paint(Palette.Green).Cylinder(new(0, -0.6f, 0), 14, 1, 28);
        for (var i = 0; i < 28; i++)
        {
            var a = On(i);
            var b = On(i + 1);
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.White).Rod(a, b, 0.7f, 8);
        }
        return mesh.Build("rubber island");

        static Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 28);
            return new Vector3(cos * 14.4f, -0.1f, sin * 14.4f);
        }
    });

    /// <summary>The collision mesh of the island. It has a slope all around, so that vehicles can roll up.</summary>
    public static Mesh IslandSolid => ContentStore.Shared("mesh rubber island solid", static () =>
        new MeshBuilder().Cylinder(new(0, -0.6f, 0), 19, 1.05f, 20, 13).Build("rubber island solid"));

    public static Mesh Petal(int kind) => ContentStore.Shared($"mesh petal {kind}", () =>
    {
        var mesh = new MeshBuilder(609) { Variation = 0.02f };
        mesh.Paint(kind % 2 == 0 ? Palette.Pink : Palette.ConeOrange).Blob(new(0, 0.25f, 2.6f), new Vector3(1.35f, 0.28f, 2.6f), 0.01f, 2);
        return mesh.Build($"petal {kind}");
    });

    /// <summary>A ring on the water that shows where to land.</summary>
    public static Mesh LandingRing => ContentStore.Shared("mesh landing ring", static () =>
    {
        var mesh = new MeshBuilder(610) { Variation = 0 };
        for (var i = 0; i < 24; i++)
        {
            var ((s0, c0), (s1, c1)) = (MathF.SinCos(i * MathF.Tau / 24), MathF.SinCos((i + 1) * MathF.Tau / 24));
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                .Quad(new(c0 * 6, 0, s0 * 6), new(c1 * 6, 0, s1 * 6), new(c1 * 7.6f, 0, s1 * 7.6f), new(c0 * 7.6f, 0, s0 * 7.6f));
            mesh.Quad(new(c0 * 7.6f, 0, s0 * 7.6f), new(c1 * 7.6f, 0, s1 * 7.6f), new(c1 * 6, 0, s1 * 6), new(c0 * 6, 0, s0 * 6));
        }
        return mesh.Build("landing ring");
    });

    /// <summary>An arrow that points down, with its tip at the origin.</summary>
    public static Mesh Arrow => ContentStore.Shared("mesh finish arrow", static () =>
    {
        var mesh = new MeshBuilder(611) { Variation = 0.02f };
        mesh.Push().Turn(180, 0, 0).Move(0, -0.75f, 0).Paint(Palette.Yellow).Cone(Vector3.Zero, 0.42f, 0.75f, 4);
        mesh.Paint(Palette.ConeOrange).Box(new(0, -0.3f, 0), new(0.3f, 0.6f, 0.3f), 0.05f).Pop();
        return mesh.Build("finish arrow");
    });
}

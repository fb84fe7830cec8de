namespace GameContent;

/// <summary>A small island as the picture of each level: its ramp, its target and its plants.</summary>
internal static class LevelPictures
{
    public static readonly Vector3 View = new(-26, 32, 0);

    /// <summary>Scale of pictures that fill a screen.</summary>
    public const int Large = 4;

    public static Sprite Of(Course course, int version) =>
        Portrait.Of($"level {course.Name} {version}", View, mesh => Add(mesh, course, version));

    /// <summary>A large picture of a place, with a vehicle in the air.</summary>
    public static Sprite Flight(Course place, CarShape vehicle) =>
        Flight(place, mesh => Icons.AddCar(mesh, vehicle), new Vector3(0, 90, 14), 0.6f / vehicle.Length);

    /// <summary>A large picture of a place, with a character in the air.</summary>
    public static Sprite Flight(Course place, Suit suit) =>
        Flight(place, mesh => mesh.Add(DriverArt.Flying(suit)), new Vector3(-10, 150, 24), 0.5f);

    private static Sprite Flight(Course place, Action<MeshBuilder> add, Vector3 turn, float size) =>
        Portrait.Of(
            "flight " + place.Name,
            View,
            mesh =>
            {
                Add(mesh, place, 0);
                mesh.Push().Move(0.42f, 0.72f, -0.12f).Turn(turn.X, turn.Y, turn.Z).Scale(size);
                add(mesh);
                mesh.Pop();
                foreach (var (kind, at) in (ReadOnlySpan<(int, Vector3)>)[(0, new(0.1f, 1.3f, 0.4f)), (2, new(0.86f, 1.02f, 0.5f))])
                    mesh.Push().Move(at).Scale(0.024f).Add(SkyThings.Balloon(kind)).Pop();
            },
            Large
        );

    private static void Add(MeshBuilder mesh, Course course, int version)
    {
        var islet = course.IsletOf(version);
        if (course.OtherSeason?.Grass is { } grass)
            islet = islet with { Ground = grass.On(islet.Ground), Rim = grass.On(islet.Rim) };
        AddIsland(mesh, islet);
        AddRamp(mesh, islet.RampHeight, course.Look);
        AddTarget(mesh, version == 0 ? 0.62f : 0.78f, course.Look);
        foreach (var (thing, at, size) in islet.Things)
            mesh.Push().Move(at).Scale(size).Add(course.OtherSeason?.Leaves?.On(thing) ?? thing).Pop();
        // Balloons distinguish the later levels in the same place from the first one.
        if (version > 0)
            mesh.Push().Move(0.35f, 0.95f, 0.4f).Scale(0.075f).Add(SkyThings.Balloon(version)).Pop();
    }

    /// <summary>The picture for levels that will be added in a later version of the game.</summary>
    public static Sprite Unknown => Portrait.Of("level unknown", View, static mesh =>
    {
        mesh.Paint(Color.Hex("6C7896"));
        Vector2[] profile = [new(0.35f, -0.55f), new(0.95f, -0.2f), new(1, 0), new(0.01f, 0)];
        mesh.Lathe(profile, 18);
        mesh.Paint(Palette.White);
        for (var i = 0; i < 4; i++)
            mesh.Blob(new(-0.55f + i * 0.36f, 0.32f + i % 2 * 0.16f, i % 2 * 0.3f - 0.1f), 0.38f, 0.1f);
    });

    private static void AddIsland(MeshBuilder mesh, Islet islet)
    {
        Vector2[] profile = [new(0.3f, -0.5f), new(0.86f, -0.22f), new(1, -0.1f), new(1, 0), new(0.01f, 0)];
        mesh.Lathe(profile, 18, (ring, _) => ring < 2 ? Palette.Wood : ring == 2 ? islet.Rim : islet.Ground);
    }

    private static void AddRamp(MeshBuilder mesh, float height, CourseLook look)
    {
        const int pieces = 12;
        var line = new Vector3[pieces + 1];
        for (var i = 0; i < line.Length; i++)
        {
            var t = i / (float)pieces;
            // The ramp starts level, then falls, and rises again at its end.
            var fall = Maths.Clamp01((t - 0.12f) / 0.68f);
            var lift = Math.Max(0, t - 0.8f) * 0.7f;
            line[i] = new Vector3(-0.86f + t * 1.08f, 0.1f + height * (1 - Maths.Soften(fall)) + lift, 0.05f);
        }
        mesh.Paint(Palette.White);
        for (var i = 0; i < line.Length; i += 3)
            foreach (var side in new[] { -0.14f, 0.14f })
                mesh.Beam(line[i] with { Y = 0, Z = side + 0.05f }, line[i] with { Z = side + 0.05f }, 0.035f);
        mesh.Ribbon(line, 0.4f, 0.06f, i => i % 2 == 0 ? look.Deck : look.DeckLight);
        foreach (var side in new[] { -0.22f, 0.22f })
        {
            var rail = Array.ConvertAll(line, point => point + new Vector3(0, 0.05f, side));
            mesh.Ribbon(rail, 0.06f, 0.08f, i => i % 2 == 0 ? look.Rail : look.RailLight);
        }
    }

    private static void AddTarget(MeshBuilder mesh, float x, CourseLook look)
    {
        mesh.Push().Move(x, 0.34f, 0).Turn(0, -58, 0);
        mesh.Paint(Palette.Wood).Box(new(0, -0.2f, 0.04f), new(0.06f, 0.4f, 0.06f));
        var radius = 0.3f;
        foreach (var color in new[] { look.Rail, look.RailLight, look.Rail, look.Heart })
        {
            mesh.Push().Turn(-90, 0, 0).Paint(color).Cylinder(Vector3.Zero, radius, 0.04f + (0.3f - radius) * 0.2f, 18).Pop();
            radius -= 0.075f;
        }
        mesh.Pop();
    }
}

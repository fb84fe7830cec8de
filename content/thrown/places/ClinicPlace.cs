namespace GameContent;

/// <summary>The yard of a clinic, where patients arrive through the air.</summary>
internal sealed class ClinicPlace() : ThrowPlace("ClinicYard")
{
    private static readonly Color Wall = Color.Hex("F2F6F8");
    private static readonly Color Teal = Color.Hex("3CB9B2");
    private static readonly Color Asphalt = Color.Hex("6F7B8C");
    private static readonly Color AsphaltLight = Color.Hex("8490A0");
    private static readonly Color Paving = Color.Hex("D8DCE4");

    public override (float Distance, Daylight Light)[] Levels => [(72, Daylight.Morning), (94, Daylight.Noon), (118, Daylight.Evening)];

    protected override float UpgradesPerLevel => 4;

    /// <summary>
    /// The weakest throw is so slow that the patient reaches the clinic's door only if paramedics catch him in a blanket and throw
    /// him on.
    /// </summary>
    protected override float WeakestShare => 0.42f;

    /// <summary>
    /// Patients fly to the right on one level and to the left on the next, so that players have to steer the rescue blanket to
    /// them.
    /// </summary>
    protected override float SideSpeed => GameContent.Levels.Index % 2 == 0 ? 2 : -2;

    protected override Mesh Stand => ThrowStands.Stretcher;

    protected override PlacePicture Islet =>
        new(Palette.GrassLight, Teal, (PusherArt.Ambulance, new(-0.1f, 0, -0.5f), 0.13f), (House, new(0.05f, 0, 0.7f), 0.02f))
        {
            Target = (PanelWall.Small("door", Door, Paint), 0.06f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f, 43) * 6 * Maths.Clamp01((Math.Abs(x) - 46) / 40),
            Paint = static at => Math.Abs(at.X) < StuntGrounds.DriveHalfWidth && at.Z > 0 ? Paving : Landscape.Meadow(at),
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        Dressing.Balloons(s, scenery, (26, 30, 60, 0.8f), (-34, 38, 110, 1));
        LayGround(s, scenery, StuntGrounds.Drive, 0, 200);
        Onlookers.Line(s, scenery, 8.4f, distance * 0.5f, distance - 6);
        StuntPlatform.Put(s, scenery, StartHeight, 20);
        for (var i = 0; i < 14; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 10 + i / 2 * 17f;
            s.Put("House", Things.House(i % 3), Paints.Matte, scenery, new Vector3(side * 38, 0, z), new Vector3(0, side * -90, 0), 1.3f);
            s.Put(
                "Tree",
                Plants.Round(i % Plants.Kinds),
                Paints.Matte,
                scenery,
                new Vector3(side * 14, 0, z + 5),
                new Vector3(0, i * 40, 0),
                1.1f
            );
        }
        s.Put("Helipad", Helipad, Paints.Matte, scenery, new Vector3(0, 0, distance - 14.5f));
        RescueBlanket.Put(s, scenery, distance * 0.45f, distance);
        for (var i = 0; i < 3; i++)
            s.Put(
                "Ambulance",
                PusherArt.Ambulance,
                Paints.Gloss,
                scenery,
                new Vector3(19, 0, distance - 22 + i * 8),
                new Vector3(0, -90, 0),
                1.1f
            );
    }

    /// <summary>A landing place in front of the door, with a white cross and an H.</summary>
    private static Mesh Helipad => ContentStore.Shared("mesh clinic helipad", static () =>
    {
        const int corners = 28;
        const float high = 0.04f;
        const float plate = 1.3f;
        var mesh = new MeshBuilder(944) { Variation = 0 }.Paint(Asphalt).Cylinder(default, 8, high / 2, corners);
        for (var x = -4; x <= 4; x++)
            for (var z = -4; z <= 4; z++)
                if ((x + z) % 2 == 0 && x * x + z * z < 20)
                    mesh.Paint(AsphaltLight).Box(new(x * plate, 0, z * plate), new(plate, high * 1.2f, plate));
        for (var i = 0; i < corners; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Wall).Beam(At(i), At(i + 1), 0.7f, high * 1.5f);
        mesh.Paint(Wall).Box(default, new(3.9f, 2 * high, 9.1f)).Box(default, new(9.1f, 2 * high, 3.9f)).Paint(Palette.CarRed);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * 1.2f, 0, 0), new(0.7f, 3 * high, 3.6f));
        return mesh.Box(default, new(2.4f, 3 * high, 0.7f)).Build("clinic helipad");

        static Vector3 At(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / corners);
            return new Vector3(sin * 7.2f, high / 2, cos * 7.2f);
        }
    });

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        PanelWall.Put(s, goal, size, Door, Paint);
        Stands.Frame(s, goal, 9 * size, 13, 1, hasFaces: true);
        // The building stands far behind the target, so that a patient who flies through the target has room to roll. Enlarge it, because
        // it would look small from afar.
        const float larger = 1.7f;
        s.Put("Clinic", House, Paints.Matte, goal, new Vector3(0, 0, 76), default, larger);
        s.Object("Wall", goal, new Vector3(0, 13, 76)).Add<BoxCollider>().Size = new Vector3(52, 26, 12) * larger;
    }

    private static readonly string[] Door =
    [
        "ttttttttttt",
        "twwrrwrrwwt",
        "twrrrrrrrwt",
        "twrrrrrrrwt",
        "twrrrrrrrwt",
        "twwrrrrrwwt",
        "twwwrrrwwwt",
        "twwwwrwwwwt",
        "ttttttttttt",
    ];

    private static Color Paint(char letter) => letter switch { 'r' => Palette.CarRed, 't' => Teal, _ => Wall };

    protected override void AddOpening(SceneBuilder s, Vector3 back) => Pusher.Put(s, new Vector3(0, StartHeight, 0), PusherArt.Ambulance);

    /// <summary>The clinic's building, with its front toward -z.</summary>
    private static Mesh House => ContentStore.Shared("mesh clinic house", static () =>
    {
        var mesh = new MeshBuilder(941) { Variation = 0.015f };
        mesh.Paint(Wall).Box(new(0, 12, 0), new(30, 24, 12), 0.2f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Wall)
                .Box(new(side * 20.5f, 8, 0.5f), new(11, 16, 11), 0.2f)
                .Paint(Teal)
                .Box(new(side * 20.5f, 16.3f, 0.5f), new(11.6f, 0.8f, 11.6f), 0.1f);
        mesh.Paint(Teal).Box(new(0, 24.4f, 0), new(30.8f, 1, 12.8f), 0.1f).Box(new(0, 4.2f, -7.4f), new(12, 0.6f, 4), 0.12f);
        mesh.Paint(Palette.Navy).Box(new(0, 2, -6.06f), new(7, 4, 0.1f));
        for (var x = -25; x <= 25; x += 5)
            for (var y = 7; y < 23; y += 4)
                if (Math.Abs(x) > 15 ? y < 15 : Math.Abs(x) > 6 || y < 10)
                    AddWindow(mesh.Push().Move(x, y, Math.Abs(x) > 15 ? -5.05f : -6.05f), x / 5 + y);
        PusherArt.AddHeart(mesh, new(0, 17.5f, -6.2f), 0, 12);
        return mesh.Build("clinic house");
    });

    private static readonly Color[] Curtains = [Palette.ConeOrange, Palette.Pink, Palette.Yellow, Palette.Green];

    /// <summary>
    /// Adds a window with curtains at the mesh's current transform, and then removes this transform from the stack. A patient looks out of
    /// every third window.
    /// </summary>
    private static void AddWindow(MeshBuilder mesh, int number)
    {
        mesh.Paint("4FB4DC").Box(default, new(3.2f, 2.6f, 0.12f)).Paint(Teal).Box(new(0, -1.5f, -0.3f), new(3.8f, 0.4f, 0.7f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Curtains[(number & 0xFF) % Curtains.Length]).Box(new(side * 1.25f, 0, -0.1f), new(0.75f, 2.6f, 0.12f));
        if (number % 3 == 0)
            mesh.Paint(Palette.Yellow)
                .Box(new(0, -0.5f, -0.25f), new(1.3f, 1.6f, 0.4f), 0.2f)
                .Paint(Palette.Dark)
                .Box(new(-0.3f, -0.2f, -0.47f), new(0.25f, 0.4f, 0.06f))
                .Box(new(0.3f, -0.2f, -0.47f), new(0.25f, 0.4f, 0.06f));
        mesh.Pop();
    }
}

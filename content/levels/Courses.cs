namespace GameContent;

/// <summary>Plain courses: a ramp, ground to land on and a target to hit.</summary>
internal static class Courses
{
    public const string Meadow = "Meadow";
    public const string Valley = "Valley";
    public const string Hills = "Hills";

    private const float ClearWay = 22;

    public static void Register(ContentRegistry c)
    {
        c.Scene(Meadow, static s => Build(s, Meadow, new RampLine(), 0, [150, 190]));
        c.Scene(Valley, static s => Build(s, Valley, new RampLine { Drop = 30, KickerAngle = 16 }, 11, [190]));
        c.Scene(Hills, static s => Build(s, Hills, new RampLine { Length = 110, Drop = 34 }, 19, [240]));
    }

    /// <param name="relief">Each number gives other hills.</param>
    /// <param name="targets">The target's distance in each version of the level.</param>
    private static void Build(SceneBuilder s, string name, RampLine line, uint relief, float[] targets)
    {
        var land = new Landscape { Height = (x, z) => HeightAt(x, z, relief) };
        var ramp = new RampArt(line, land.Height);
        var ground = s.Object("Ground");
        foreach (var piece in s.Shared(name + " ground", () => land.Pieces(name).ToArray()))
            s.Put("Piece", piece, Paints.Matte, ground);
        s.Put("Ring", s.Shared(name + " ring", () => land.Ring(name + " ring")), Paints.Matte, ground);
        Dressing.Wood(s, name, land, ground, 900, ClearWay);
        Dressing.Clouds(s, ground, Vector3.Zero);
        AddFloor(s);

        var track = s.Put("Ramp", s.Shared(name + " deck", () => ramp.Deck(name)), Paints.Matte);
        s.Put("Legs", s.Shared(name + " legs", () => ramp.Legs(name)), Paints.Matte, track);
        s.Put("Gate", s.Shared(name + " gate", () => ramp.Gate(name)), Paints.Matte, track);
        track.Add<MeshCollider>().Mesh = s.Shared(name + " solid", () => ramp.Solid(name));
        var flag = 0;
        foreach (var place in ramp.FlagPlaces())
            s.Put("Flag", Things.Flag(flag), Paints.Matte, track, place, new Vector3(0, flag++ * 40, 0));

        s.Object("Start", at: ramp.Start + new Vector3(0, 0.02f, 0)).Add<StartingPlayerLocation>();
        var points = line.Points();
        AddVolume<SetParametersTrigger>(s, points[(int)(line.Pad / 1.5f) + 1]);
        AddVolume<ShowParticleTrigger>(s, points[^14]);
        AddVolume<JumpTrigger>(s, points[^1]);
        SceneEffects.AddRampConfetti(s, points[^1], line.Width);
        // Waits out of sight until a run has ended.
        s.Put("FlagMarker", Things.Flag(0), Paints.Matte, null, new Vector3(0, -20, 0)).Add<FlagMarker>();
        AddTarget(s, targets);
    }

    /// <summary>The course itself is level; beside it the ground rises.</summary>
    private static float HeightAt(float x, float z, uint relief) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, relief) * 5 + 2) * Maths.Clamp01((Math.Abs(x) - ClearWay) / 40);

    // Vehicles that leave the course drive through the hills rather than over them.
    private static void AddFloor(SceneBuilder s)
    {
        var floor = s.Object("Floor").Add<BoxCollider>();
        floor.Center = new Vector3(0, -5, 400);
        floor.Size = new Vector3(400, 10, 1400);
    }

    private static void AddVolume<T>(SceneBuilder s, Vector3 at) where T : Component
    {
        var volume = s.Object(typeof(T).Name, at: at);
        var box = volume.Add<BoxCollider>();
        box.Size = new Vector3(14, 16, 3);
        box.IsTrigger = true;
        volume.Add<T>();
    }

    private static void AddTarget(SceneBuilder s, float[] distances)
    {
        var target = Bullseye.Build(s);
        var versions = s.Object("Versions").Add<LevelVersionController>();
        versions.levelVersionObjects =
        [
            new()
            {
                gObject = target,
                versionPositions = [.. distances.Select(static z => new Vector3(0, 0, z))],
                versionLocalScale = [.. distances.Select(static _ => Vector3.One)],
                versionEulerRotation = [.. distances.Select(static _ => Vector3.Zero)],
                versionActiveSelf = [.. distances.Select(static _ => true)],
            },
        ];
    }
}

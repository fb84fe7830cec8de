namespace GameContent;

/// <summary>Plain courses: a ramp, ground to land on and a target to hit.</summary>
internal static class Courses
{
    public const string Meadow = "Meadow";
    public const string Valley = "Valley";
    public const string Hills = "Hills";

    private const float ClearWay = 22;

    private static readonly Vector3 AirView = new(-57, 34, 0);

    // Each relief gives other hills; the target has a distance for each version of the level.
    private static readonly (string Name, RampLine Line, uint Relief, float[] Targets, Action<SceneBuilder>? InTheWay)[] All =
    [
        (Meadow, new(), 0, [165, 245, 400], static s => PropField.Build(s, new Vector3(0, 0, 122), 5)),
        (Valley, new() { Drop = 30, KickerAngle = 16 }, 11, [252, 370], static s => Tower.Build(s, new Vector3(0, 0, 150))),
        (Hills, new() { Length = 110, Drop = 34 }, 19, [345, 480], null),
    ];

    public static void Register(ContentRegistry c)
    {
        foreach (var (name, line, relief, targets, inTheWay) in All)
        {
            c.Scene(name, s =>
            {
                Build(s, name, line, relief, targets);
                inTheWay?.Invoke(s);
            });
        }
    }

    /// <summary>How far from the ramp's end the target stands.</summary>
    public static float TargetDistance(string name, int version) => Array.Find(All, course => course.Name == name).Targets[version];

    private static void Build(SceneBuilder s, string name, RampLine line, uint relief, float[] targets)
    {
        var land = new Landscape { Height = (x, z) => HeightAt(x, z, relief) };
        var ramp = new RampArt(line, land.Height);
        var ground = s.Object("Ground");
        foreach (var piece in s.Shared(name + " ground", () => land.Pieces(name).ToArray()))
            s.Put("Piece", piece, Paints.Matte, ground).Add<MeshCollider>().Mesh = piece;
        s.Put("Ring", s.Shared(name + " ring", () => land.Ring(name + " ring")), Paints.Matte, ground);
        Dressing.Wood(s, name, land, ground, 900, ClearWay);
        Dressing.Clouds(s, ground, Vector3.Zero);
        AddFloor(s);
        AddWorldEnd(s);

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
        var jump = AddVolume<JumpTrigger>(s, points[^1]);
        jump.forcePlayerAngularVelocity = name == Hills;
        jump.playerAngularVelocity = new Vector3(0, 0, 5);
        SceneEffects.AddRampConfetti(s, points[^1], line.Width);
        var leap = AddSlowMotion(s, null, points[^1] + new Vector3(0, 4, 8), new Vector3(20, 20, 2));
        leap.useSlowMotionWithDuration = true;
        leap.initMinTimeScale = 0.4f;
        leap.slowMotionDuration = 0.4f;
        // Waits out of sight until a run has ended.
        s.Put("FlagMarker", Things.Flag(0), Paints.Matte, null, new Vector3(0, -20, 0)).Add<FlagMarker>();
        AddTarget(s, targets);
        // From behind and a little aside: the target stays in the picture.
        s.Object("View").Add<SetMoveCameraParametersPerLevel>().flyingAndLandingTargetRotationEuler = AirView;
    }

    /// <summary>The course itself is level; beside it the ground rises.</summary>
    private static float HeightAt(float x, float z, uint relief) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, relief) * 5 + 2) * Maths.Clamp01((Math.Abs(x) - ClearWay) / 40);

    // Below the deepest hollow; the ground itself ends before the world does.
    private static void AddFloor(SceneBuilder s)
    {
        var floor = s.Object("Floor").Add<BoxCollider>();
        floor.Center = new Vector3(0, -9, 400);
        floor.Size = new Vector3(400, 10, 1400);
    }

    /// <summary>Whoever flies or rolls past the floor falls into it, and the run ends there.</summary>
    private static void AddWorldEnd(SceneBuilder s)
    {
        var end = s.Object("WorldEnd").Add<BoxCollider>();
        end.Center = new Vector3(0, -50, 400);
        end.Size = new Vector3(8000, 40, 8000);
        end.IsTrigger = true;
        end.Object.Add<TriggerReset>();
    }

    private static T AddVolume<T>(SceneBuilder s, Vector3 at) where T : Component
    {
        var volume = s.Object(typeof(T).Name, at: at);
        var box = volume.Add<BoxCollider>();
        box.Size = new Vector3(14, 16, 3);
        box.IsTrigger = true;
        return volume.Add<T>();
    }

    private static SlowMotionTrigger AddSlowMotion(SceneBuilder s, SceneObject? parent, Vector3 at, Vector3 size)
    {
        var volume = s.Object("SlowMotion", parent, at);
        var box = volume.Add<BoxCollider>();
        box.Size = size;
        box.IsTrigger = true;
        return volume.Add<SlowMotionTrigger>();
    }

    /// <summary>Long jumps differ more: their targets are larger.</summary>
    private static float TargetScale(float distance) => Maths.Clamp(distance / 165, 1, 1.7f);

    private static void AddTarget(SceneBuilder s, float[] distances)
    {
        var target = Bullseye.Build(s);
        AddSlowMotion(s, target, new Vector3(0, Bullseye.Middle, -4), new Vector3(16, 16, 14)).initMinTimeScale = 0.3f;
        var versions = s.Object("Versions").Add<LevelVersionController>();
        versions.levelVersionObjects =
        [
            new()
            {
                gObject = target,
                versionPositions = [.. distances.Select(static z => new Vector3(0, 0, z))],
                versionLocalScale = [.. distances.Select(static z => new Vector3(TargetScale(z)))],
                versionEulerRotation = [.. distances.Select(static _ => Vector3.Zero)],
                versionActiveSelf = [.. distances.Select(static _ => true)],
            },
        ];
    }
}

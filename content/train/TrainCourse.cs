using static Game.TrainGameManager;

namespace GameContent;

/// <summary>A level of the train game: a closed track through a small world of its own.</summary>
internal sealed partial record TrainCourse(string Name)
{
    /// <summary>Half the width and half the length of the level's world, in metres.</summary>
    private const float HalfSize = 112.5f;

    private const float WaterHeight = -1.3f;
    private const float BedHeight = -5;

    /// <summary>Nothing may hide the view within this distance to the left of the rails, in metres, because the camera is there.</summary>
    private const float CameraSide = 22;

    private TrackLine? _line;
    private TrackLine? _villageLine;

    public required (float X, float Z)[] Corners { get; init; }

    public required TrainStop[] Stops { get; init; }

    /// <summary>Middle of the village, which has a small round track with a train of its own.</summary>
    public required (float X, float Z) Village { get; init; }

    public Daylight Light { get; init; } = Daylight.Noon;

    public Func<Vector3, Color> Ground { get; init; } = Landscape.Meadow;

    /// <summary>Middle of each lake, and its half size along X and Z.</summary>
    public (Vector2 Middle, Vector2 Half)[] Lakes { get; init; } = [];

    public (float X, float Z, float Turn)[] Houses { get; init; } = [];

    /// <summary>Positions of the fields: distance along the track, and distance to its right, in metres.</summary>
    public (float At, float Side)[] Fields { get; init; } = [];

    public (float X, float Z)[] Windmills { get; init; } = [];

    /// <summary>Distances along the track, in metres, at which a road crosses it.</summary>
    public float[] Crossings { get; init; } = [];

    public float Hills { get; init; } = 7;

    public int Trees { get; init; } = 900;

    /// <summary>Distance along the track, in metres, at which the locomotive starts.</summary>
    public float Start { get; init; }

    private TrackLine Track => _line ??= new TrackLine(Corners);

    private TrackLine VillageTrack => _villageLine ??= new TrackLine(CirclePoints(Village, 14));

    private static (float X, float Z)[] CirclePoints((float X, float Z) middle, float radius)
    {
        const int corners = 8;
        var line = new (float, float)[corners];
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            line[i] = (middle.X + cos * radius, middle.Z + sin * radius);
        }
        return line;
    }

    private float HeightAt(float x, float z)
    {
        var rails = Math.Min(Math.Abs(Track.SideOf(x, z)), Math.Abs(VillageTrack.SideOf(x, z)));
        var away = Maths.Clamp01((rails - 13) / 24);
        var height = (Relief.Rough(x * 0.02f, z * 0.02f, (uint)Name.Length) + 0.35f) * Hills * away * away;
        foreach (var (middle, half) in Lakes)
        {
            var inside = Maths.Clamp01((1.25f - ((new Vector2(x, z) - middle) / half).Length()) / 0.4f);
            height = Maths.Lerp(height, BedHeight, Maths.Soften(inside));
        }
        return height;
    }

    public (SceneObject Root, List<TrainStopTrigger> Stations) Build(SceneBuilder s)
    {
        var root = s.Object("Level " + Name);
        AddHelicopters(s, root, AddOpening(s, root));
        AddWorld(s, root);
        foreach (
            var piece in s.Shared(
                $"meshes track {Name}",
                () => (Mesh[])[.. TrackArt.Pieces(Track, HeightAt), .. TrackArt.Pieces(VillageTrack, HeightAt)]
            )
        )
            s.Put("Track", piece, Paints.Matte, root);
        var stations = new List<TrainStopTrigger>();
        var places = s.Object("Stations", root);
        foreach (var stop in Stops)
        {
            var station = stop.Build(s, Track, places);
            stations.Add(station);
            if (!stop.Loads)
                AddGreeting(s, root, stop, station);
        }
        AddTrackside(s, root);
        AddTrains(s, root);
        root.SetActive(false);
        return (root, stations);
    }

    private LevelOpening AddOpening(SceneBuilder s, SceneObject root)
    {
        var opening = root.Add<LevelOpening>();
        opening.daylight = Light;
        // The first view shows the locomotive's face from close by, between the texts and the buttons.
        opening.viewEuler = new Vector3(13, Track.TurnAt(Start) + 152, 0);
        opening.viewPosition = Track.At(Start) + Vector3.Transform(new Vector3(0, 0.5f, 7), Maths.FromEuler(opening.viewEuler));
        var sun = Light.AddSun(s);
        sun.Transform.SetParent(root.Transform);
        sun.SetActive(true);
        return opening;
    }

    private void AddWorld(SceneBuilder s, SceneObject root)
    {
        var land = new Landscape { Height = HeightAt, Paint = PaintAt, From = new Vector2(-HalfSize), To = new Vector2(HalfSize) };
        var world = s.Object("World", root);
        Dressing.Ground(s, $"{Name} {Light.Name}", land, world, 58);
        foreach (var (middle, half) in Lakes)
        {
            s.Put(
                "Lake",
                s.Shared($"mesh lake {half}", () => MakeLake(half * 1.3f)),
                Paints.Water,
                world,
                new Vector3(middle.X, WaterHeight, middle.Y)
            );
            var boat = s.Put(
                    "Boat",
                    SeaThings.SailBoat((int)half.X),
                    Paints.Matte,
                    world,
                    PlaceOnLake(middle, half.X),
                    new Vector3(0, 60, 0),
                    0.8f
                )
                .Add<Swaying>();
            boat.reach = new Vector3(1.5f, 0.1f, 0);
            boat.turn = new Vector3(0, 10, 4);
            boat.period = 7;
        }
        Dressing.Wood(s, "train " + Name, land, world, Trees, -26, IsFree, side: 37.5f);
        Dressing.Clouds(s, world, Vector3.Zero, 26);
        Dressing.Balloons(s, world, (-60, 38, 66, 0.8f), (74, 46, -30, 0.9f));
        for (var i = 0; i < Houses.Length; i++)
        {
            var (x, z, turn) = Houses[i];
            s.Put("House", Things.House(i % 3), Paints.Matte, world, new Vector3(x, HeightAt(x, z) - 0.2f, z), new Vector3(0, turn, 0));
        }
    }

    /// <summary>
    /// Chooses a place for an object on a lake, halfway between the lake's middle and its shore. If the camera follows the train there, a
    /// place nearer to the middle is used if possible.
    /// </summary>
    private Vector3 PlaceOnLake(Vector2 middle, float half)
    {
        var place = new Vector3(middle.X + half / 2, WaterHeight, middle.Y + 2);
        for (var x = place.X; x > middle.X; x--)
            if (Track.SideOf(x, place.Z) is < -CameraSide or > 0)
                return place with { X = x };
        return place;
    }

    /// <summary>Colour of the ground at a point. Low ground is sand, so that all water has a beach.</summary>
    private Color PaintAt(Vector3 at) => at.Y < -0.35f ? Palette.Sand : Ground(at);

    private static Mesh MakeLake(Vector2 half)
    {
        const int sides = 28;
        var mesh = new MeshBuilder(631) { Variation = 0.04f };
        mesh.Paint(Palette.Water);
        for (var ring = 0; ring < 4; ring++)
            for (var i = 0; i < sides; i++)
                mesh.Quad(At(ring, i), At(ring, i + 1), At(ring + 1, i + 1), At(ring + 1, i));
        return mesh.Build("lake");

        Vector3 At(int ring, int side)
        {
            var (sin, cos) = MathF.SinCos((side + ring * 0.5f) * MathF.Tau / sides);
            return new Vector3(cos * half.X, 0, sin * half.Y) * (ring / 4f);
        }
    }

    /// <summary>
    /// True if a tree can stand at this point. It needs some distance from tracks, water, stations, fields, roads and buildings, and must
    /// not block the camera's view of a station.
    /// </summary>
    private bool IsFree(float x, float z)
    {
        var at = new Vector3(x, 0, z);
        // Leave more space on the left of the track, because the camera is there.
        if (Track.SideOf(x, z) is > -17 and < 6 || Math.Abs(VillageTrack.SideOf(x, z)) < 4 || HeightAt(x, z) < -0.3f)
            return false;
        foreach (var stop in Stops)
            if (Vector3.Distance(Track.Beside(stop.At, stop.Side * 9), at) < 13)
                return false;
        foreach (var (side, away) in Fields)
            if (Vector3.Distance(Track.Beside(side, away), at) < 9.5f)
                return false;
        foreach (var crossing in Crossings)
            for (var i = -4; i <= 4; i++)
                if (Vector3.Distance(Track.Beside(crossing, i * 7), at) < 5.5f)
                    return false;
        foreach (var house in Houses)
            if (Vector3.Distance(new Vector3(house.X, 0, house.Z), at) < 7)
                return false;
        foreach (var mill in Windmills)
            if (Vector3.Distance(new Vector3(mill.X, 0, mill.Z), at) < 8)
                return false;
        return true;
    }

    private void AddTrains(SceneBuilder s, SceneObject root)
    {
        var train = AddTrain(s, root, "Train", Track, [RailcarType.locomotive]);
        train.MAIN_TRAIN = true;
        train.initAnimationNormalizedTime = Start / Track.Length;
        // Trains are still quite fast when they approach a station, because players don't want to wait.
        train.slowSpeedFactor = 0.5f;
        train.stopFactor = 4;
        var local = AddTrain(s, root, "Local train", VillageTrack, [RailcarType.locomotive, RailcarType.passenger, RailcarType.passenger]);
        local.useRaycast = false;
        local.maxSpeedFactor = 0.45f;
        // Make the sound of the village's own train quiet, because that train is far away.
        local.Below<AudioSource>()!.Volume = 0.04f;
    }

    private TrainContainer AddTrain(SceneBuilder s, SceneObject root, string called, TrackLine track, RailcarType[] railcars)
    {
        var point = s.Object("Point", s.Object(called + " rails", root));
        var ride = point.Add<ClipPlayer>();
        ride.PlayAutomatically = false;
        ride.AddClip(s.Shared($"clip {called} {Name}", () => track.Ride(Railcars.Speed)));
        var train = s.Object(called, root).Add<TrainContainer>();
        train.railcarAnimationTemplate = point;
        foreach (var type in railcars)
            s.Place(Railcars.PathOf(type), parent: train.Object);
        return train;
    }
}

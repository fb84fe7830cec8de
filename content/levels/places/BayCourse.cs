namespace GameContent;

/// <summary>A jump over the sea, from a headland to an island, on a clear morning. Coins reward the flight.</summary>
internal sealed class BayCourse() : Course("Bay")
{
    public const float Sea = -0.9f;

    /// <summary>Depth at which the run ends, in metres. Floating vehicles never sink that deep.</summary>
    private const float Depth = 5;

    private static readonly Landscape Coast = new() { Height = static (_, _) => -9, From = new(-420, -420), To = new(420, 980) };

    private const float GoalRadius = 66;

    /// <summary>How far each side wind carries a vehicle sideways if the player doesn't steer against it, in metres.</summary>
    private const float WindDrift = 8;

    /// <summary>How far the last wind before the target carries a vehicle sideways, in metres.</summary>
    private const float LastWindDrift = 3;

    /// <summary>
    /// Number of petals per second that fly out of each wind machine. They show where the wind blows. More petals would hide the sea.
    /// </summary>
    private const float PetalRate = 12;

    /// <summary>
    /// Colour of the deep sea in the second version of this level. It is as light as shallow water, so that blue vehicles stand out.
    /// </summary>
    private static readonly Color LagoonColor = Color.Hex("2CCFD0");

    /// <summary>
    /// The vehicle reaches the wind at the cliff this many seconds after take-off. The wind makes it roll over once. The roll ends soon
    /// after the camera has moved behind the vehicle.
    /// </summary>
    private const float CliffWindTime = 0.255f;

    /// <summary>
    /// Flight time from the ramp to the place above the dinghy, in seconds. The dinghy is visible right after take-off, where the water
    /// would otherwise be empty.
    /// </summary>
    private const float DinghyTime = 0.78f;

    /// <summary>
    /// Distance from the middle of the course to each wind machine, in metres. At this distance, the first ring and the coins don't hide
    /// the machines.
    /// </summary>
    private const float MachineDistance = 54;

    /// <summary>
    /// The middle of the target's island is this far behind the target, in metres. Enough beach is left in front of the target for vehicles
    /// that fall a little short.
    /// </summary>
    private const float GoalBeach = GoalRadius - 42;

    /// <summary>Length of the grass in front of the target, in metres. The rest of the island's front is sand.</summary>
    private const float GrassLength = 20;

    private static readonly (int Kind, float X, float Z, float Radius)[] Islands =
    [
        (2, 38, 128, 15), (3, -72, 210, 18), (5, -84, 380, 20), (6, 88, 440, 22), (7, -95, 90, 24), (8, 100, 180, 26), (9, -130, 290, 22),
    ];

    public override float[] Targets { get; init; } = [228, 446, 505, 490, 571, 554];

    public override Islet Islet => new(
        Palette.Water,
        Palette.Sand,
        (SeaThings.Palm(0), new(-0.62f, 0, 0.5f), 0.09f),
        (SeaThings.Palm(1), new(0.5f, 0, 0.56f), 0.09f),
        (SeaThings.SailBoat(0), new(0.02f, 0, 0.62f), 0.06f),
        (SeaThings.Buoy, new(0.25f, 0, -0.55f), 0.09f));

    public override Daylight Light => Daylight.Morning;

    /// <summary>The second version of this level keeps a blue sky, which suits its turquoise water.</summary>
    protected override Daylight SecondLight => Daylight.Summer;

    protected override float JumpRise => 40;

    protected override RampLine Line => new() { Length = 92, Drop = 30, Kick = 16 };

    protected override CourseLook RampLook => LevelVersion % 2 == 0 ? RampLooks.Pier : RampLooks.Galleon;

    protected override Landscape Land { get; } = new() { Height = HeightAt, Paint = Ground, From = new(-75, -225), To = new(75, 75) };

    protected override Vector3[] Billboards => [new(-80, 0.6f, 82), new(86, 0.6f, 176)];

    /// <summary>Height of the ground on the island with the ramp.</summary>
    private static float HeightAt(float x, float z) =>
        Maths.Clamp((1 - Reach(x, z)) * 22, -9, 1.4f + 1.5f * Maths.Clamp01((Math.Abs(x) - 12) / 20));

    // 0 in the middle of the island, 1 where the ground is at height 0, and more than 1 beyond that.
    private static float Reach(float x, float z) =>
        MathF.Sqrt(x * x / (50 * 50) + (z + 68) * (z + 68) / (80 * 80)) + 0.06f * Relief.At(x * 0.05f, z * 0.05f, 31);

    private float ShoreAt(Vector2 at, float target)
    {
        var nearest = Math.Min(
            (Reach(at.X, at.Y) - 1 + Sea / 22) * 58,
            SeaThings.ShoreOf(0, GoalRadius, at - new Vector2(0, target + GoalBeach))
        );
        foreach (var (kind, x, z, radius) in Islands)
            nearest = Math.Min(nearest, SeaThings.ShoreOf(kind, radius, at - new Vector2(x, z)));
        return nearest;
    }

    private static Color Ground(Vector3 at) => at.Y < 0.9f ? Beach.Dry : Landscape.Meadow(at);

    protected override int RampCoins => 6;

    protected override string Aim => LevelVersion == 0 ? "aim_row" : "aim_wind";

    private const int CoinsOfLine = 140;

    /// <summary>How strongly a ring pushes the vehicle in this level, as a fraction of the usual strength.</summary>
    private const float RingStrength = 0.75f;

    /// <summary>
    /// A row of rings that leads from one side of the course to the other. Players who start to steer across at once can catch all of them.
    /// The last ring helps as much as the other two together.
    /// </summary>
    private static readonly Gift Chain = new()
    {
        Rings = [new(5.5f, 0, 0.45f), new(5, 0.4f, 0.45f), new(-5, 1.7f, 0.9f)],
        Line = CoinsOfLine,
    };

    /// <summary>Rings on the side from which the wind comes. Players who let the wind carry them miss the rings.</summary>
    private static readonly Gift Upwind = new()
    {
        Rings = [new(Gift.RingDistance, 0, RingStrength), new(5, 1.15f, RingStrength), new(-5, 2.95f, RingStrength)],
        Line = CoinsOfLine,
    };

    protected override Gift[] Gifts => LevelVersion == 0 ? [Chain] : [Upwind];

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Surf(s, scenery);

    protected override Heap[] HeapsBehind =>
        LevelVersion % 2 == 0 ? [Heap.SandTowers, Heap.Chests, Heap.SandTowers] : [Heap.Ducks, Heap.Rings, Heap.Chests];

    protected override Color[] Awnings { get; } = [Palette.Cyan, Palette.ConeOrange];

    protected override Backstop Backstop => LevelVersion % 2 == 0 ? Backstop.SandCastle : Backstop.Ducks;

    protected override Punchline Punchline => Punchline.Parrot;

    protected override RampFoot BelowRamp => RampFoot.Baths with { HasFlowers = true };

    protected override Mesh[] BesideStart => [SeaThings.Buoy, PileThings.Ring(2), SplashThings.Ball(0)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        if (Levels.IsProduct)
            RollingWind.Put(
                s,
                s.Object("Cliff", scenery, new Vector3(0, Line.Lip, CliffWindTime * FlightStops.SpeedTo(Targets[LevelVersion]))),
                new Vector3(40, 60, 3)
            );
        var marks = s.Object("Marks", scenery);
        PutDistances(s, marks, Signs.Distances("bay", 50, 250, 50, 22, 0.3f), new Vector3(0, Sea + 0.15f, 0), Paints.Floating);
        var target = Targets[LevelVersion];
        AddSea(s, scenery, "bay", target, at => ShoreAt(at, target), LevelVersion == 1 ? LagoonColor : null).marks = marks;
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 250), 40);
        Dressing.Balloons(s, scenery, (50, 46, 230, 1), (-90, 40, 420, 1.2f));
        // The birds stay low over the water, because higher ones would fly right in front of the camera.
        Dressing.Birds(s, scenery, (0, 7, 96, 34), (-20, 6, 200, 26), (26, 8, 300, 38));
        for (var i = 0; i < 26; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var x = cos * (30 + i % 4 * 3.5f);
            var z = -68 + sin * (52 + i % 3 * 5);
            if (Math.Abs(x) > 9)
                s.Put(
                    "Plant",
                    i % 4 == 3 ? Plants.Bush(i % 3) : SeaThings.Palm(i % 3),
                    Paints.Airy,
                    scenery,
                    new Vector3(x, HeightAt(x, z) - 0.15f, z),
                    new Vector3(0, i * 77, 0),
                    1.1f + i % 3 * 0.15f
                );
        }
        foreach (var (kind, x, z, radius) in Islands)
            AddIsland(s, scenery, kind, new Vector3(x, Sea, z), radius);
        for (var i = 0; i < 5; i++)
        {
            var side = i % 2 * 2 - 1;
            var boat = s.Put(
                "Boat",
                SeaThings.SailBoat(i),
                Paints.Floating,
                scenery,
                new Vector3(side * (26 + i * 5 % 17), Sea, 70 + i * 84),
                new Vector3(0, i * 71, 0),
                1.5f
            );
            Float(boat, i);
        }
        var dinghy = new Vector3(7.5f, Sea, DinghyTime * FlightStops.SpeedTo(target));
        Float(s.Put("Dinghy", SeaThings.SailBoat(LevelVersion), Paints.Floating, scenery, dinghy, new Vector3(0, 55, 0), 0.8f), 0);
        if (LevelVersion % 2 == 1)
            AddVisitors(s, scenery);
        WaveCrests.Cover.Lay(s, marks, 25, 250, Sea);
        for (var z = 50; z <= 250; z += 50)
            foreach (var x in (ReadOnlySpan<float>)[-13, 13])
                Float(s.Put("Buoy", SeaThings.Buoy, Paints.Floating, scenery, new Vector3(x, Sea, z)), z);
    }

    /// <summary>
    /// Adds what only the second version of the level has: anchored galleons, whales that come up to breathe, and a smoking volcano.
    /// </summary>
    private static void AddVisitors(SceneBuilder s, SceneObject scenery)
    {
        var number = 0;
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(46, 92), (-66, 330)])
            Float(
                s.Put("Galleon", SeaThings.Galleon, Paints.Matte, scenery, new Vector3(x, Sea, z), new Vector3(0, x * 0.4f, 0)),
                number++
            );
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-25, 132), (27, 262)])
        {
            var dive = s.Put(
                    "Whale",
                    ReefThings.Whale,
                    Paints.Gloss,
                    scenery,
                    new Vector3(x, Sea - 2.5f, z),
                    new Vector3(-12, x > 0 ? -24 : 24, 0),
                    0.8f
                )
                .Add<Swaying>();
            dive.reach = new Vector3(0, 3, 0);
            dive.turn = new Vector3(-14, 0, 0);
            dive.period = 5;
            dive.phase = number++ * 0.3f;
        }
        var mountain = new Vector3(-330, -30, 1050);
        s.Put("Volcano", LavaThings.Volcano, Paints.Shining, scenery, mountain).WithoutShadow();
        for (var i = 0; i < 3; i++)
            s.Put(
                    "Smoke",
                    LavaThings.Smoke,
                    Paints.Matte,
                    scenery,
                    mountain + new Vector3(i * 22 - 10, 215 + i * 38, 0),
                    new Vector3(0, i * 70, 0),
                    1 + i * 0.35f
                )
                .WithoutShadow();
    }

    public static void Float(SceneObject thing, int number)
    {
        var waves = thing.Add<Swaying>();
        waves.reach = Vector3.Zero;
        waves.turn = new Vector3(2, 0, 5);
        waves.period = 3 + number % 3 * 0.4f;
        waves.phase = number * 0.29f;
    }

    /// <summary>Adds the sea. A vehicle that lands in it splashes, and the run ends.</summary>
    /// <param name="target">
    /// Distance to the target, in metres. Beyond it, the mesh of the sea is less detailed, because no vehicle lands there.
    /// </param>
    /// <param name="shore">Returns the distance from a point to the nearest land.</param>
    /// <param name="depths">Colour of the deep sea. Null gives the usual one.</param>
    public static Flotsam AddSea(
        SceneBuilder s,
        SceneObject scenery,
        string name,
        float target,
        Func<Vector2, float> shore,
        Color? depths = null
    )
    {
        s.Put("Coast", s.Shared("bay coast", static () => Coast.Ring("bay coast", 230)), Paints.Matte, scenery).WithoutShadow();
        foreach (
            var piece in s.Shared($"mesh {name} sea {target}", () => new SeaSurface(shore) { Deep = depths }.Build("sea", 66, -50, target))
        )
            s.Put("Water", piece, Paints.Sea, scenery, new Vector3(0, Sea, 0)).WithoutShadow();
        var sea = s.Object("Sea", scenery, new Vector3(0, Sea, 280));
        sea.Layer = Layers.Index("Water");
        sea.AddZone(new Vector3(0, -10.1f, 0), new Vector3(3000, 20, 3000));
        sea.Add<TriggerParticle>().waterParticle = true;
        var deep = s.Object("Deep", sea);
        deep.AddZone(new Vector3(0, -Depth - 10, 0), new Vector3(3000, 20, 3000));
        sea.Add<Swimmer>();
        sea.Add<Splashdown>().end = deep.Add<TriggerReset>();
        var flotsam = AddFlotsam(s, sea);
        flotsam.luggage = Luggage.Build(s, Paints.Floating);
        return flotsam;
    }

    internal static Flotsam AddFlotsam(SceneBuilder s, SceneObject sea)
    {
        var things = s.Object("Flotsam");
        foreach (
            var (mesh, x, z, tilt) in (ReadOnlySpan<(Mesh, float, float, float)>)
                [(SeaThings.Lifebuoy, -3.1f, 1.1f, 8), (Things.Crate, 3.4f, -1.7f, 24), (Things.Barrel(0), -3.4f, -0.6f, 78)]
        )
            Float(s.Put("Thing", mesh, Paints.Floating, things, new Vector3(x, 0.15f, z), new Vector3(tilt, x * 90, 0)), (int)(z * 10));
        things.SetActive(false);
        var flotsam = sea.Add<Flotsam>();
        flotsam.things = things;
        FoamSkirt.Build(s, sea);
        flotsam.plunge = Plunge.Build(s, sea);
        return flotsam;
    }

    public static void AddIsland(SceneBuilder s, SceneObject parent, int kind, Vector3 at, float radius)
    {
        var island = s.Put("Island", SeaThings.Island(kind, radius, radius * 0.2f), Paints.Matte, parent, at).WithoutShadow();
        if (kind == 2)
            s.Put("Lighthouse", SeaThings.Lighthouse, Paints.Matte, island, new Vector3(0, radius * 0.16f, 0));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.26f + kind);
            var out1 = radius * (0.3f + 0.1f * (i % 3));
            s.Put(
                "Palm",
                SeaThings.Palm((i + kind) % 3),
                Paints.Airy,
                island,
                new Vector3(cos * out1, radius * 0.11f, sin * out1),
                new Vector3(0, i * 73, 0),
                1.15f
            );
        }
    }

    /// <summary>
    /// Adds two wind machines in the water, which blow across the course from either side, and a last wind before the target.
    /// </summary>
    private void AddWind(SceneBuilder s)
    {
        var flight = FlightStops.Begin(s, Targets[LevelVersion]);
        var side = GiftSide;
        foreach (var share in (ReadOnlySpan<float>)[0.24f, 0.47f])
        {
            var stop = flight.AddStop(s, new Vector3(0, Line.Lip, share * Targets[LevelVersion]));
            Gust.PutMachine(s, stop, side, PetalRate, MachineDistance);
            Crosswind.Put(s, stop, side, WindDrift);
            side = -side;
        }
        // The last wind blows sideways, away from the target. Vehicles that aren't steered against it can only hit the target's edge.
        Gust.Put(
            s,
            flight.AddStop(s, new Vector3(0, Line.Lip, Targets[LevelVersion] - Gust.Length - 10)),
            Math.Sign(TargetX),
            LastWindDrift,
            PetalRate
        );
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        if (Levels.IsProduct && LevelVersion == 1)
            AddWind(s);
        var beach = new Vector3(0, Sea, GoalBeach);
        var island = s.Put("Island", SeaThings.Island(0, GoalRadius, 0.9f), Paints.Matte, goal, beach).WithoutShadow();
        island.Add<MeshCollider>().Mesh = SeaThings.Island(0, GoalRadius, 0.9f, steep: true);
        var target = Targets[LevelVersion];
        CloseGround.Build(
            s,
            goal,
            [(Beach.Sand, target - GoalRadius, target - GrassLength), (Lawn.Wild, target - GrassLength, target + GoalBeach + GoalRadius)],
            isDark: false,
            SeasonNow?.Grass
        );
        Ambience.Crowd(s, goal, new Vector3(0, 3, 35));
        SeatOnlookers(s, goal, target - 36);
        LayHeaps(s, s.Object("Beach", goal, new Vector3(0, 0.3f, 0)), Targets[LevelVersion] - 35);
        PropField.Lay(s, s.Object("Behind", goal, new Vector3(0, 0.1f, 0)), 18, 74, HeapsBehind);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 2; i++)
                Stands.Put(
                    s,
                    goal,
                    new Vector3(side * (CourseHalfWidth + 3), -0.2f, 26 + i * (Stands.Length + 3)),
                    side * 90,
                    i + side + 1,
                    cloths: Awnings
                );
            for (var i = 0; i < 8; i++)
            {
                s.Put(
                    "Palm",
                    SeaThings.Palm(i % 3),
                    Paints.Airy,
                    goal,
                    new Vector3(side * (36 + i % 3 * 5), -0.2f, 18 + i * 9),
                    new Vector3(0, i * 63, 0),
                    1.2f
                );
                s.Put(
                    "Umbrella",
                    SeaThings.Umbrella(i),
                    Paints.Matte,
                    goal,
                    new Vector3(side * (12 + i % 3 * 5), 0, 4 + i % 2 * 5),
                    new Vector3(0, i * 50, 0)
                );
            }
        }
    }
}

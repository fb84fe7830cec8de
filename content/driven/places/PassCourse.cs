namespace GameContent;

/// <summary>A road that winds through heather. Whoever lands on it is led along it.</summary>
internal sealed class PassCourse() : MegaRampCourse("Pass")
{
    private static readonly Color Heather = Color.Hex("D070C8");
    private static readonly Color Moss = Color.Hex("4FA08A");

    /// <summary>The last of the sun behind the mountains, and a moon that shows what lies beside the road.</summary>
    private static readonly Daylight AfterSunset = Daylight.Night with
    {
        Name = "nightfall",
        Horizon = Color.Hex("FF7EB0"),
        Middle = Color.Hex("9A3CD0"),
        Top = Color.Hex("1B2280"),
        SunColor = Color.Hex("E6C4FF"),
        SunIntensity = 1.7f,
        Ambient = Color.Hex("CCA8E4"),
        HazeStart = 180,
        HazeEnd = 1500,
    };

    protected override Daylight[] Lights => [AfterSunset, Daylight.Evening, Daylight.Winter];

    public override CourseLook Look { get; } =
        new()
        {
            Deck = Color.Hex("E88A1E"),
            DeckLight = Color.Hex("F7A534"),
            Arrow = Palette.White,
            Rail = Palette.Yellow,
            RailLight = Palette.Dark,
            Post = Palette.Steel,
            Brace = Palette.Yellow,
            Heart = Palette.RailRed,
            Dress = RampDress.Stunt with { Skittle = Skittle.Cone },
        };

    public override Islet Islet =>
        new(
            Heather,
            Moss,
            (Plants.Pine(0), new(-0.4f, 0, 0.6f), 0.08f),
            (Plants.Pine(1), new(0.3f, 0, 0.62f), 0.08f),
            (Plants.Rock(1), new(0.15f, 0, -0.6f), 0.14f)
        );

    protected override string Aim => "aim_lanes";

    public override float[] Targets => [426, 526, 626, 626, 626, 626];

    protected override float Bends => 7.5f;

    protected override float BendsFrom => 20;

    /// <summary>Nobody has to leap: the road only breaks off there.</summary>
    protected override float Begin => 8;

    /// <summary>Wide enough to be steered past what has fallen on it.</summary>
    protected override RampLine Line => base.Line with { Length = 128, Width = 17, Reach = 5.5f };

    /// <summary>His flag is not before the lights.</summary>
    protected override Vector3 StarterAside => new(-1.1f, 0.55f, -4);

    protected override int RampCoins => 0;

    protected override Color Asphalt => Color.Hex("4C40B4");

    protected override float Bands => 0.1f;

    protected override Color Covered => Color.Hex("5C3FB4");

    protected override Func<Vector3, Color> Ground =>
        static at =>
            Relief.At(at.X * 0.04f, at.Z * 0.04f, 123) switch
            {
                > 0.2f => Color.Hex("E08CD4"),
                < -0.3f => Moss,
                _ => Heather,
            };

    protected override float SkittlesFrom => 90;

    protected override float SkittlePitch => RockPitch / 3;

    protected override Landmark Landmark => GiantPump.AtRoad;

    protected override PropKit Props => RoadThings.Rockfall;

    protected override float Gravel => LevelVersion switch { 0 => 9, 1 => 5, _ => 3.5f };

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        Encore.Put(s, target, FireLooks.Blast, 2.2f);
        BurstBehind.Put(s, target, 0.45f);
        if (!Daylight.IsNight)
            return;
        GiantPump.Frame(s, target);
        FlightSalute.Build(s, target);
    }

    // Metres before the end of the ramp: the first rocks on it, from one row to the next, and to the side of a lane.
    private const float SlopeFrom = 80;
    private const float SlopePitch = 42;
    private const float SlopeLane = 4.7f;

    /// <summary>
    /// Metres before the end of the ramp: lights so near that a tanker that waits does not hide them, and where they count.
    /// </summary>
    private const float AtStart = 117, Counts = 110;

    // Metres: where the first rocks lie, before the target, from one row to the next, and to the side of a lane.
    private const float RocksFrom = 170;
    private const float RocksEnd = 45;
    private const float RockPitch = 58;
    private const float Lane = 3.7f;

    /// <summary>Every third row has no gap on the second level, every other row on those after it.</summary>
    private static int ClosedEvery => LevelVersion == 1 ? 3 : 2;

    /// <summary>From a ramp to the rocks that one hops over there.</summary>
    private const float RunUp = 17;

    /// <summary>Metres a second.</summary>
    private const float Hop = 6.5f;

    /// <summary>
    /// Rows of rocks, and coins that lead through the gap of each: never in the middle, where nobody has to steer. Farther on
    /// some have none: there is a ramp before them.
    /// </summary>
    protected override void LayProps(SceneBuilder s, SceneObject goal)
    {
        var target = Targets[LevelVersion];
        var coins = CoinsOf(s, goal);
        FinishField.Strew(s, goal);
        var lane = Chance.Range(0, 2) * 2 - 1;
        var first = OnSlope(AtStart);
        LaneLights.PutFirst(s, goal, first, lane, OnSlope(Counts) - first);
        for (var row = 0; row < 2; row++, lane = -lane)
        {
            var place = AddRampRow(s, goal, row * SlopePitch - SlopeFrom, lane * SlopeLane);
            PropField.Bar(s, place, default, lane, Props);
            LaneLights.Put(s, place, default, lane);
        }
        for (var (z, row) = (RocksFrom, 0); z < target - RocksEnd; z += RockPitch, row++)
        {
            var isClosed = LevelVersion > 0 && row % ClosedEvery == 1;
            PropField.Bar(s, goal, On(0, z), isClosed ? 2 : lane, Props);
            LaneLights.Put(s, goal, On(0, z), lane);
            if (isClosed)
                RoadThrow.PutRamp(s, goal, On(lane * Lane, z - RunUp), SlopeAt(z - RunUp), Hop);
            for (var i = -2; i <= 2; i++)
                AirCoins.Add(s, coins, On(lane * Lane, z + i * 7) + new Vector3(0, isClosed && i > -2 ? 3 : 1.2f, 0), 2, 6, i + 2);
            // Not after each: there is time to see it and to steer.
            if (row % 2 == 1)
                lane = -lane;
        }

        Vector3 OnSlope(float before) => new(0, SlopeAbove(-before), -before - target);

        Vector3 On(float x, float z) => new(MiddleAt(z) + x, RoadAt(z), z - target);
    }

    protected override void DressLand(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Wood(
            s,
            Name,
            Land,
            scenery,
            440,
            34,
            plant: static (i, far) => i % 5 == 0 ? Plants.Rock(i % 3, far) : Plants.Pine(i % 3, far)
        );
        if (Daylight.IsNight)
            AddTown(s, scenery);
        // Down the slope they tell how fast he flies.
        for (var i = 0; i < 16; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 64 + i / 2 * 20f;
            var x = MiddleAt(z) + side * 14;
            s.Put(
                "Banner",
                Signs.Banner(i),
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.2f, z),
                new Vector3(0, side < 0 ? 0 : 180, 0),
                1.4f
            );
        }
        for (var i = 0; i < 14; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 46 + i * 33f;
            var x = MiddleAt(z) + side * (23 + i * 5 % 13);
            s.Put(
                "Cottage",
                RoadThings.Cottage(i),
                Paints.Shining,
                scenery,
                new Vector3(x, HeightAt(x, z), z),
                new Vector3(0, side * -62 + i * 17 % 30, 0),
                1.15f
            );
        }
        RoadBurst.Put(
            s,
            scenery,
            Color.Hex("8A78E0"),
            new Vector3(MiddleAt(Barrier), RoadAt(Barrier) + Rise(Barrier), Barrier),
            SlopeAt(Barrier)
        );
        // Where vehicles come down on the road they are awaited.
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var z = Awaited + i * (Stands.Length + 3);
                Stands.Put(
                    s,
                    scenery,
                    new Vector3(MiddleAt(z) + side * 12.5f, RoadAt(z) + Rise(z) - 1, z),
                    side * 90,
                    i,
                    solid: false,
                    hasFaces: true
                );
            }
        s.Put("Chevrons", s.Shared("mesh pass chevrons", Chevrons), Paints.Matte, scenery).WithoutShadow();
        AddLights(s, scenery);
        Dressing.Birds(s, scenery, (0, 40, 150, 40), (14, 34, 340, 36));
    }

    /// <summary>Its windows and signs shine on both sides of the road, whose edges are lit down to the target.</summary>
    private void AddTown(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 20; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 70 + i / 2 * 52f;
            var x = MiddleAt(z) + side * (62 + i * 7 % 4 * 9);
            s.Put(
                    "Tower",
                    NeonThings.Tower(i * 5 % NeonThings.Towers),
                    Paints.Shining,
                    scenery,
                    new Vector3(x, HeightAt(x, z) - 3, z),
                    new Vector3(0, side * 90, 0),
                    0.8f
                )
                .WithoutShadow();
        }
        for (var i = 0; i < 10; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 90 + i * 44f;
            var x = MiddleAt(z) + side * 21;
            s.Put(
                    "Sign",
                    NeonThings.Sign(i),
                    Paints.Shining,
                    scenery,
                    new Vector3(x, HeightAt(x, z) - 0.5f, z),
                    new Vector3(0, side * 24, 0)
                )
                .WithoutShadow();
        }
        Nightfall.AddSalute(s, s.Object("Sky", scenery, new Vector3(0, Line.Lip - 6, 0)), 1);
        foreach (var (side, color) in (ReadOnlySpan<(int, Color)>)[(-1, Palette.Cyan), (1, NightThings.Magenta)])
            s.Put("Edge", s.Shared($"mesh pass edge {side}", () => Edge(side)), NightThings.Neon(color), scenery).WithoutShadow();
    }

    private Mesh Edge(int side)
    {
        const float aside = 7.9f, wide = 0.5f;
        var line = new List<Vector3>();
        for (var z = Begin; z < FarEnd - 30; z += 5)
            line.Add(new Vector3(MiddleAt(z) + side * aside, RoadAt(z) + Rise(z) + 0.25f, z));
        return new MeshBuilder { Variation = 0 }.Ribbon([.. line], wide).Build($"pass edge {side}");
    }

    /// <summary>On the road, from edge to edge: by them one sees how fast it passes.</summary>
    private Mesh Chevrons()
    {
        const float half = 6.4f, ahead = 4.5f, wide = 2.2f, pitch = 15;
        var mesh = new MeshBuilder(1204) { Variation = 0.02f }.Paint(Color.Hex("FFB21E"));
        for (var z = Begin + 1; z < FarEnd - 40; z += pitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Face(
                    On(0, z) - new Vector3(0, 9, 0),
                    On(0, z + ahead),
                    On(0, z + ahead + wide),
                    On(side * half, z + wide),
                    On(side * half, z)
                );
        return mesh.Build("pass chevrons");

        Vector3 On(float x, float z) => new(MiddleAt(z) + x, RoadAt(z) + Rise(z) + 0.09f, z);
    }

    // Metres from the ramp: before people beside the road stands something that one smashes, with time to steer after it.
    private const float Awaited = 108;
    private const float Barrier = 100;

    /// <summary>Metres behind a target where winners roll, and nothing shines right before the eye.</summary>
    private const float Outroll = 95;

    /// <summary>Metres before a target in which no lamp stands between it and the eye.</summary>
    private const float Approach = 50;

    /// <summary>They tell from far off how the road bends.</summary>
    private void AddLights(SceneBuilder s, SceneObject scenery)
    {
        for (var (z, side) = (26f, 1); z < FarEnd - 30; z += 44, side = -side)
            if (!Array.Exists(Targets, target => z - target is > -Approach and < Outroll))
                RoadThings.PutLamp(s, scenery, new Vector3(MiddleAt(z) + side * 8.9f, RoadAt(z) + Rise(z), z), side, SlopeAt(z));
        s.Put("Lights", s.Shared("mesh pass lights", () =>
        {
            var mesh = new MeshBuilder(1203) { Variation = 0 };
            for (var z = 60f; z < FarEnd - 30; z += 9)
            {
                // Those who have hit a target are seen from behind it.
                if (Array.Exists(Targets, target => z - target is > -12 and < Outroll))
                    continue;
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var at = new Vector3(MiddleAt(z) + side * 8.2f, RoadAt(z) + Rise(z), z);
                    mesh.Paint(Palette.White.WithAlpha(0)).Rod(at - new Vector3(0, 0.6f, 0), at + new Vector3(0, 0.9f, 0), 0.12f, 6);
                    mesh.Paint((side < 0 ? Palette.Yellow : Palette.ConeOrange).WithAlpha(0.9f))
                        .Blob(at + new Vector3(0, 1.15f, 0), 0.32f, 0, 1);
                }
            }
            return mesh.Build("pass lights");
        }), Paints.Shining, scenery).WithoutShadow();
    }
}

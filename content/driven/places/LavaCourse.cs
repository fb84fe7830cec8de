namespace GameContent;

/// <summary>Rivers of lava below a volcano that is about to erupt. The target is a fire idol.</summary>
internal sealed class LavaCourse() : EditionCourse("Lava")
{
    private static readonly Color Basalt = Color.Hex("6C5A9A");
    private static readonly Color Ash = Color.Hex("8A74B4");
    private static readonly Color Soot = Color.Hex("50447E");

    private static readonly Daylight Embers = new("embers")
    {
        Horizon = Color.Hex("FFC08A"),
        Middle = Color.Hex("F2687E"),
        Top = Color.Hex("4636A8"),
        SunColor = Color.Hex("FFDCB0"),
        SunIntensity = 2.3f,
        SunDirection = new Vector3(-0.55f, -0.6f, 0.5f),
        Ambient = Color.Hex("A690B0"),
        HazeStart = 200,
        HazeEnd = 1500,
    };

    private static readonly Daylight AshRain = Embers with
    {
        Name = "ash rain",
        Horizon = Color.Hex("FFC2B0"),
        Middle = Color.Hex("D08AB8"),
        Top = Color.Hex("6A5CC0"),
        HazeStart = 90,
        HazeEnd = 800,
    };

    private static readonly Daylight Outbreak = Embers with
    {
        Name = "outbreak",
        IsDark = true,
        Horizon = Color.Hex("FF8A4A"),
        Middle = Color.Hex("A83A9C"),
        Top = Color.Hex("1E1668"),
        SunIntensity = 1.6f,
        Ambient = Color.Hex("947EC0"),
    };

    protected override string Aim => "spray_the_fire";

    public override float[] Targets => [243, 310, 327, 306, 355, 368];

    /// <summary>The end of the ramp is as steep as a crater, so that vehicles fly high and stay in the air for long.</summary>
    protected override RampLine Line => new() { Length = 92, Drop = 25, Kick = 16, Kicker = 52, KickerAngle = 36, Lip = 17 };

    protected override float JumpRise => 4;

    /// <summary>
    /// In the air, the camera is not as far to the side as usual. Otherwise the falling fire engine would hide the target.
    /// </summary>
    protected override Vector3 AirView => CameraRig.FlightEuler with { Y = 8 };

    protected override Daylight[] Lights => [Embers, AshRain, Outbreak];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("159DB4"),
        DeckLight = Color.Hex("2FBCCB"),
        Arrow = Palette.Yellow,
        Rail = Palette.RailRed,
        RailLight = Palette.White,
        Post = Color.Hex("5E6472"),
        Brace = Color.Hex("C8452A"),
        Heart = Palette.RailRed,
    };

    protected override CourseLook[] LaterRamps => [RampLooks.OldWall, RampLooks.Galleon];

    public override Islet Islet =>
        new(
            Soot,
            LavaThings.Glow,
            (LavaThings.Needle, new(-0.35f, 0, 0.6f), 0.07f),
            (LavaThings.Needle, new(0.1f, 0, 0.66f), 0.05f),
            (LavaThings.Block, new(0.2f, 0.1f, -0.55f), 0.2f)
        );

    protected override Landscape Land { get; } = new()
    {
        IsDark = true,
        Height = HeightAt,
        Paint = Ground,
        Hills = Ground,
        Mountains = static (at, height, _) => height > 0.75f ? Color.Hex("B06A8C") : Ground(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Crust, 0, 500)];

    protected override Landmark Landmark => FireIdol.Face;

    protected override PropKit Props => LavaThings.Props;

    /// <summary>Burning rocks from the volcano replace the usual things that help vehicles in the air.</summary>
    protected override Gift[] Gifts => [];

    protected override Backstop Backstop =>
        Pile(Props.HeapOfCrates, Lake) with
        {
            Sound = ClipType.wallBricks1,
            Burst = FireLooks.FireFountain,
        };

    private static SoftLayer Lake => new("lava", Color.Hex("FF5A14"), Color.Hex("FFD24A")) { Paint = static () => Paints.Shining };

    private static readonly GroundCover Crust = new("lava crust", static pen =>
    {
        pen.Tiles(Color.Hex("7464A0"), Color.Hex("685896"), 17, 5, 7);
        pen.ScatterBeside(14, 2, 16, at => pen.Patch(pen.OneOf(Ash, Soot), at, pen.Chance(1, 2.8f), 1));
        // Add glowing cracks in the ground.
        pen.ScatterBeside(12, 3, 16, at =>
        {
            var turn = pen.Chance(0, 180);
            for (var i = 0; i < 3; i++)
                pen.Bar(
                    i == 1 ? Color.Hex("FFD24A") : Color.Hex("FF7A1E"),
                    at + new Vector2(i * 0.9f, i % 2 * 0.8f),
                    new(0.22f, pen.Chance(1.6f, 3)),
                    turn + i * 40,
                    3
                );
        });
        pen.Kerb(Palette.Yellow, Palette.Dark, 14, 0.7f, 20);
        pen.ScatterBeside(40, 3, 17, at => pen.Stone(at, pen.Chance(0.15f, 0.36f), pen.OneOf(Soot, Ash)));
    });

    private static float HeightAt(float x, float z)
    {
        var side = Beside(x, 36 + 6 * Relief.At(0, z * 0.02f, 91), 80);
        // The rivers of lava on both sides are a little lower than the course.
        var bed = Beside(x, CourseHalfWidth, 3) * -1.6f;
        return bed + side * (20 + 22 * Relief.Rough(x * 0.03f, z * 0.03f, 92)) + Beside(x, 33, 6) * 3 + Rise(z);
    }

    private static Color Ground(Vector3 at) =>
        Relief.At(at.X * 0.06f, at.Z * 0.06f, 93) switch
        {
            > 0.25f => Ash,
            < -0.3f => Soot,
            _ => Basalt,
        };

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("lava ring", 150));
        PutDistances(s, scenery, Signs.Distances("lava", 50, 500, 50, 2 * CourseHalfWidth - 2, paint: Palette.Yellow));
        for (var z = -100f; z < 600; z += 100)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put("River", LavaThings.River, Paints.Shining, scenery, new Vector3(side * 25.5f, -0.75f, z)).WithoutShadow();
        s.Put("Volcano", LavaThings.Volcano, Paints.Shining, scenery, new Vector3(0, -6, FarEnd + 190), size: 1.5f).WithoutShadow();
        for (var i = 0; i < 5; i++)
            s.Put(
                    "Smoke",
                    LavaThings.Smoke,
                    Paints.Matte,
                    scenery,
                    new Vector3(i * 22 - 10, 325 + i * 42, FarEnd + 190 + i * 12),
                    new Vector3(0, i * 70, 0),
                    1 + i * 0.35f
                )
                .WithoutShadow();
        var source = new ChanceSource(94);
        for (var i = 0; i < 40; i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(34f, 62f);
            var z = source.Range(-70f, 540f);
            s.Put(
                "Needle",
                LavaThings.Needle,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.8f, z),
                new Vector3(0, i * 61, 0),
                source.Range(0.7f, 1.9f)
            );
        }
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-25, 44), (25, 96), (-25, 170), (25, 236), (-25, 318)])
        {
            var fire = FireLooks.FireFountain(s.Object("Fire", scenery, new Vector3(x, -0.6f, z), new Vector3(-90, 0, 0)));
            fire.Rate = 60;
            fire.Loop = true;
        }
    }

    /// <summary>Distance from the first rock on the ramp to the end of the ramp, in metres.</summary>
    private const float RampRocksFrom = 80;

    /// <summary>Distance between two rocks on the ramp, in metres.</summary>
    private const float RampRockSpacing = 17;

    /// <summary>Distance of the rocks from the middle of the ramp, in metres.</summary>
    private const float RampRockOffset = 3.5f;

    /// <summary>Rocks in the air, spaced so that players have time to aim.</summary>
    private static readonly Spacing RocksInAir = new(74, 46, 31, 7);

    /// <summary>Distance between rocks of one group, in metres.</summary>
    private const float RockGap = 6.4f;

    /// <summary>Strength of the steam from all rocks together. Each rock has an equal share of it.</summary>
    private const float SteamStrength = 12;

    /// <summary>Number of rocks per group: three in every third level, otherwise one.</summary>
    private static int RocksPerGroup => LevelVersion % 3 == 2 ? 3 : 1;

    /// <summary>Whether the level has giant rocks. Players have to spray giant rocks for longer, so there are fewer of them.</summary>
    private static bool HasGiants => LevelVersion % 3 == 1;

    /// <summary>Extra distance between two groups of rocks, in metres.</summary>
    private static int ExtraSpacing => HasGiants ? 15 : (RocksPerGroup - 1) * 9;

    protected override void DressTarget(SceneBuilder s, SceneObject target) => BurstBehind.Put(s, target);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        FinishField.Put(s, goal, Color.Hex("E8DCFF"), Color.Hex("9A82D0"), low: 0.8f);
        var hose = FireHose.Build(s);
        LayOnSlope(s, hose);
        var target = Targets[LevelVersion];
        KeepHorizontalInAir(s, target);
        var flight = FlightStops.Begin(s, target);
        var lane = Chance.Range(0, 2) * 2 - 1;
        var inAir = new List<LavaBomb>();
        for (var (z, i) = (RocksInAir.From, 0); z < target - RocksInAir.End; z += RocksInAir.Pitch + ExtraSpacing, i++)
        {
            // The groups alternate: one is beside the course, the next is straight ahead of the vehicle.
            for (var j = 0; j < RocksPerGroup; j++)
                inAir.Add(
                    LavaBomb.Put(
                        s,
                        flight.AddStop(
                            s,
                            new Vector3(
                                (i % 2 == 0 ? lane * RocksInAir.Sideways : 0) + (j - (RocksPerGroup - 1) / 2f) * RockGap,
                                Line.Lip,
                                z + j
                            )
                        ),
                        i + j,
                        HasGiants
                    )
                );
            lane = i % 2 == 0 && Chance.Value < FlightStops.SideChangeChance ? -lane : lane;
        }
        foreach (var bomb in inAir)
        {
            bomb.blow!.strength = SteamStrength / inAir.Count;
            bomb.kept = RocksPerGroup > 1 ? 0.92f : bomb.kept;
        }
        hose.fires.AddRange(inAir);
    }

    /// <summary>Adds a zone that keeps flying fire engines horizontal, so that players can aim.</summary>
    private static void KeepHorizontalInAir(SceneBuilder s, float target)
    {
        const float low = 8;
        const float high = 100;
        var air = s.Object("Air");
        air.AddZone(new Vector3(0, (low + high) / 2, target / 2), new Vector3(60, high - low, target));
        air.Add<TriggerVehicleRotation>();
    }

    /// <summary>
    /// Puts rocks on the ramp, alternately on the left and on the right. In the last level, they are on both sides at once.
    /// </summary>
    private void LayOnSlope(SceneBuilder s, FireHose hose)
    {
        var slope = s.Object("Slope");
        slope.Add<ClearView>().near = 6;
        for (var (z, i) = (-RampRocksFrom, 0); z < -RampRockSpacing; z += RampRockSpacing, i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                if (RocksPerGroup > 1 || side == i % 2 * 2 - 1)
                    hose.fires.Add(LavaBomb.Lay(s, slope, new Vector3(side * RampRockOffset, SlopeAbove(z) + 0.9f, z), i));
    }
}

namespace GameContent;

/// <summary>
/// A mountain road through heather, past fallen rocks, to a giant fuel pump. The first level takes place just after sunset.
/// </summary>
internal sealed class PassCourse() : MegaRampCourse("Pass")
{
    private static readonly Color Heather = Color.Hex("D070C8");
    private static readonly Color Moss = Color.Hex("4FA08A");

    /// <summary>Just after sunset, with a moon bright enough to show what lies beside the road.</summary>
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

    protected override float BendWidth => 2;

    protected override float BendsFrom => 20;

    /// <summary>The slope begins right after the ramp: there is only a small gap, so no jump is needed.</summary>
    protected override float SlopeStart => 8;

    /// <summary>The ramp is wide enough to steer past the fallen rocks.</summary>
    protected override RampLine Line =>
        base.Line with
        {
            Length = 128,
            Width = 17,
            Reach = 5.5f,
            KickerAngle = 0,
            Lip = SlopeHeight + 1.3f,
        };

    /// <summary>The starter stands where his flag doesn't hide the lane lights.</summary>
    protected override Vector3 StarterOffset => new(-1.1f, 0.55f, -4);

    protected override int RampCoins => 0;

    protected override Color Asphalt => Color.Hex("4C40B4");

    protected override float StripeContrast => 0.1f;

    protected override Color LowerAsphalt => Color.Hex("5C3FB4");

    protected override Func<Vector3, Color> Ground =>
        static at =>
            Relief.At(at.X * 0.04f, at.Z * 0.04f, 123) switch
            {
                > 0.2f => Color.Hex("E08CD4"),
                < -0.3f => Moss,
                _ => Heather,
            };

    protected override float SkittlesFrom => 90;

    protected override float SkittleSpacing => 19;

    protected override Landmark Landmark => GiantPump.AtRoad;

    protected override PropKit Props => RoadThings.Rockfall;

    protected override float GroundDragGrowth => LevelVersion switch
    {
        0 => 0.042f,
        1 => 0.033f,
        2 => 0.022f,
        3 => 0.0245f,
        4 => 0.0265f,
        _ => 0.028f,
    };

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        VictoryBursts.Put(s, target, FireLooks.Blast, 2.2f);
        BurstBehind.Put(s, target, 0.45f);
        if (!Daylight.IsNight)
            return;
        GiantPump.Frame(s, target);
        FlightSalute.Build(s, target);
    }

    /// <summary>Distance from the first row of rocks on the ramp to the end of the ramp, in metres.</summary>
    private const float RampRocksFrom = 80;

    /// <summary>Distance between two rows of rocks on the ramp, in metres.</summary>
    private const float RampRockSpacing = 42;

    /// <summary>Distance of a lane from the middle of the ramp, in metres.</summary>
    private const float RampLaneOffset = 4.7f;

    /// <summary>
    /// Distance from the first lane lights to the end of the ramp, in metres. While the player's tanker waits at the start, it doesn't hide
    /// lights at this distance.
    /// </summary>
    private const float FirstLights = 117;

    /// <summary>
    /// The first lane lights show which lane is free. Vehicles in that lane gain speed this far before the end of the ramp, in metres.
    /// </summary>
    private const float FirstLightsCount = 110;

    /// <summary>Distance from the end of the ramp to the first row of rocks on the road, in metres.</summary>
    private const float RocksFrom = 170;

    /// <summary>Distance from the last row of rocks to the target, in metres.</summary>
    private const float RocksEnd = 45;

    /// <summary>Distance between two rows of rocks on the road, in metres.</summary>
    private const float RockSpacing = 150;

    /// <summary>Distance of a lane from the middle of the road, in metres.</summary>
    private const float LaneOffset = 3.7f;

    /// <summary>
    /// Puts rows of rocks on the road, with coins that lead through their gaps. A gap is never in the middle, where players wouldn't have
    /// to steer.
    /// </summary>
    protected override void LayProps(SceneBuilder s, SceneObject goal)
    {
        var target = Targets[LevelVersion];
        var coins = CoinParent(s, goal);
        FinishField.Strew(s, goal);
        var lane = Chance.Range(0, 2) * 2 - 1;
        var first = OnSlope(FirstLights);
        LaneLights.PutFirst(s, goal, first, lane, OnSlope(FirstLightsCount) - first);
        for (var row = 0; row < 2; row++, lane = -lane)
        {
            var place = AddRampRow(s, goal, row * RampRockSpacing - RampRocksFrom, lane * RampLaneOffset);
            PropField.Bar(s, place, default, lane, Props);
            LaneLights.Put(s, place, default, lane);
        }
        for (var z = RocksFrom; z < target - RocksEnd; z += RockSpacing, lane = -lane)
        {
            PropField.Bar(s, goal, On(0, z), lane, Props);
            LaneLights.Put(s, goal, On(0, z), lane);
            for (var i = -2; i <= 2; i++)
                AirCoins.Add(s, coins, On(lane * LaneOffset, z + i * 7) + new Vector3(0, 1.2f, 0), 2, 6, i + 2);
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
        // Put banners on both sides of the flight path. The vehicle rushes past them, so that players notice its speed.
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
        BarrierBurst.Put(
            s,
            scenery,
            Color.Hex("8A78E0"),
            new Vector3(MiddleAt(BarrierAt), RoadAt(BarrierAt) + Rise(BarrierAt), BarrierAt),
            SlopeAt(BarrierAt)
        );
        // Spectators where vehicles land on the road.
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var z = SpectatorsFrom + i * (Stands.Length + 3);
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

    /// <summary>A town with lit windows and signs on both sides of the road, and lit road edges up to the target.</summary>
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
        NightDecoration.AddSalute(s, s.Object("Sky", scenery, new Vector3(0, Line.Lip - 6, 0)), 1);
        foreach (var (side, color) in (ReadOnlySpan<(int, Color)>)[(-1, Palette.Cyan), (1, NightThings.Magenta)])
            s.Put("Edge", s.Shared($"mesh pass edge {side}", () => Edge(side)), NightThings.Neon(color), scenery).WithoutShadow();
    }

    private Mesh Edge(int side)
    {
        const float offset = 7.9f;
        const float wide = 0.5f;
        var line = new List<Vector3>();
        for (var z = SlopeStart; z < FarEnd - 30; z += 5)
            line.Add(new Vector3(MiddleAt(z) + side * offset, RoadAt(z) + Rise(z) + 0.25f, z));
        return new MeshBuilder { Variation = 0 }.Ribbon([.. line], wide).Build($"pass edge {side}");
    }

    /// <summary>Chevrons across the whole road. They help players to judge their speed.</summary>
    private Mesh Chevrons()
    {
        const float half = 6.4f;
        const float ahead = 4.5f;
        const float wide = 2.2f;
        const float pitch = 15;
        var mesh = new MeshBuilder(1204) { Variation = 0.02f }.Paint(Color.Hex("FFB21E"));
        for (var z = SlopeStart + 1; z < FarEnd - 40; z += pitch)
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

    /// <summary>Distance from the end of the ramp to the spectators, in metres.</summary>
    private const float SpectatorsFrom = 108;

    /// <summary>
    /// Distance from the end of the ramp to a barrier that vehicles smash, in metres. After the barrier, players still have time to steer
    /// before they reach the first rocks.
    /// </summary>
    private const float BarrierAt = 100;

    /// <summary>
    /// Length of the road without lamps behind a target, in metres. Winners roll there, and lamps would shine into the camera.
    /// </summary>
    private const float DarkBehindTarget = 95;

    /// <summary>Length of the road without lamps before a target, in metres. Lamps would hide the target.</summary>
    private const float DarkBeforeTarget = 50;

    /// <summary>Adds lamps and reflectors that show from far away how the road bends.</summary>
    private void AddLights(SceneBuilder s, SceneObject scenery)
    {
        for (var (z, side) = (26f, 1); z < FarEnd - 30; z += 44, side = -side)
            if (!Array.Exists(Targets, target => z - target is > -DarkBeforeTarget and < DarkBehindTarget))
                RoadThings.PutLamp(s, scenery, new Vector3(MiddleAt(z) + side * 8.9f, RoadAt(z) + Rise(z), z), side, SlopeAt(z));
        for (var z = 60f; z < FarEnd - 30; z += 9)
        {
            // Put nothing right behind a target, because the camera films winners from there.
            if (Array.Exists(Targets, target => z - target is > -12 and < DarkBehindTarget))
                continue;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                        "Reflector",
                        s.Shared($"mesh pass reflector {side}", () => Reflector(side < 0 ? Palette.Yellow : Palette.ConeOrange)),
                        Paints.Shining,
                        scenery,
                        new Vector3(MiddleAt(z) + side * 8.2f, RoadAt(z) + Rise(z), z)
                    )
                    .WithoutShadow();
        }
    }

    private static Mesh Reflector(Color color) =>
        new MeshBuilder(1203) { Variation = 0 }
            .Paint(Palette.White.WithAlpha(0))
            .Rod(new(0, -0.6f, 0), new(0, 0.9f, 0), 0.12f, 6)
            .Paint(color.WithAlpha(0.9f))
            .Blob(new(0, 1.15f, 0), 0.32f, 0, 1)
            .Build("pass reflector");
}

namespace GameContent;

/// <summary>Down a ski slope as wide as a lane, through snowmen that stand there as pins, and off its end.</summary>
internal sealed class PisteCourse() : OwnPlace("Piste")
{
    private const float LiftAside = 34;

    // Metres: above the first snowmen, from there to the next, before the slope's end, and to each side.
    private const float SnowmenFrom = 24;
    private const float SnowmenPitch = 25;
    private const float SnowmenEnd = 30;
    private const float SnowmenAside = 5.4f;

    private static readonly RampLine Slope = new()
    {
        Length = 205,
        Drop = 34,
        Kick = 12,
        Kicker = 44,
        KickerAngle = 13,
        Width = 21,
        Reach = 7.5f,
    };

    private static readonly Vector3[] Way = Slope.Points();

    private static readonly Daylight PolarNight = Daylight.Night with
    {
        Name = "polar night",
        Horizon = Color.Hex("5FE0B4"),
        Middle = Color.Hex("2F5FA8"),
        Top = Color.Hex("161B52"),
        Ambient = Color.Hex("6A7DB4"),
    };

    /// <summary>
    /// What a level asks for, and on which side the snowmen of its slope stand, in turn: whoever has learned one by heart misses
    /// those of the next.
    /// </summary>
    private static readonly (string Aim, int[] Sides)[] Games =
    [
        (Bowling, [0, 1, -1, -1, 1, 1, -1]),
        (Skiing, [1, -1, 1, -1, -1, 1, -1]),
        (Gaps, [0, -1, -1, 1, 1, -1, -1]),
        (Wind, [-1, 1, 1, -1, -1, 1, 1]),
        (Moving, [1, -1, -1, 1, -1, 1, -1]),
    ];

    private const string Bowling = "aim_pins", Skiing = "aim_skiers", Gaps = "aim_ice_gaps", Wind = "aim_wind", Moving = "aim_moving";

    /// <summary>Metres to each side that the giants go on the fifth level: farther than they are wide.</summary>
    private const float Swing = 14;

    /// <summary>Metres a second each second, of the wind across the flight.</summary>
    private const float Blow = 170;

    // Machines beside the slope: metres before its end and to each side, and petals a second.
    private static readonly float[] BlowersAt = [-170, -105];
    private const float BlowersAside = 17, BlownPetals = 40;

    /// <summary>Metres from a wall of ice to the snowmen behind its gap.</summary>
    private const float BehindGap = 9;

    // Metres to each side of the gap's middle, the size of a flag there, and the height of the arrow that is seen above one's own roof.
    private const float GapHalf = 3.1f, FlagSize = 2.6f, ArrowHeight = 9;

    /// <summary>Metres to each side of the middle, of those who ski.</summary>
    private const float SkiersAside = 6.3f;

    /// <summary>Metres before the target where the last gust ends: there is time to come back.</summary>
    private const float Calm = 44;

    protected override string Aim => Games[LevelVersion % Games.Length].Aim;

    protected override float TargetSwing => Aim == Moving ? Swing : 0;

    public override float[] Targets => [255, 415, 430, 520, 540, 550];

    protected override RampLine Line => Slope;

    protected override Daylight[] Lights => [Daylight.Winter, Daylight.Dusk, PolarNight];

    public override CourseLook Look { get; } =
        new()
        {
            // Of polished boards, as where one bowls: warm between so much snow.
            Dress = RampDress.Planks with
            {
                Beside = RampSides.SlalomPole,
                BesideSpacing = 8,
                Spray = [Palette.White, Palette.Snow],
                Glows = false,
                HasFans = true,
            },
            Deck = Color.Hex("E86A16"),
            DeckLight = Color.Hex("FA8A2C"),
            Rail = Color.Hex("2450C8"),
            Post = Palette.WoodLight,
            Brace = Palette.Wood,
            Heart = Palette.RailRed,
        };

    public override Islet Islet => new(
        Palette.Snow,
        WinterThings.Shade,
        (WinterThings.Pine(0, true), new(-0.4f, 0, 0.6f), 0.08f),
        (WinterThings.Pine(1, true), new(0.05f, 0, 0.68f), 0.07f),
        (WinterThings.Chalet, new(0.42f, 0, 0.5f), 0.04f),
        (WinterThings.Pine(2, true), new(0.1f, 0, -0.6f), 0.07f));

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Hills = Ground,
            Mountains = Peaks,
            From = new Vector2(-150, -337.5f),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Piste, 0, 600)];

    protected override PropKit Props => WinterThings.Props;

    /// <summary>More snowmen, on floes.</summary>
    protected override Gift[] Gifts => [];

    protected override Landmark Landmark => GiantPins.Rack;

    protected override RampFoot? BelowRamp => new() { Plant = static i => WinterThings.Pine(i, true) };

    protected override Backstop Backstop => Pile(Props.HeapOfCrates, DeepSnow, 1) with { Sound = ClipType.bush1, Dust = 60 };

    private static Mire DeepSnow => new("deep snow", WinterThings.Shade, Palette.Snow) { Rough = 0.3f };

    private static readonly Color Ice = Color.Hex("4FA4F2");
    private static readonly Color DeepIce = Color.Hex("3C8FE6");

    private static readonly GroundCover Piste = new("piste", static pen =>
    {
        pen.Field(Palette.Snow, -17, 0, 17, GroundCover.Length);
        // A lane of ice, as a snowcat leaves it, and on it what stones slide to.
        for (var i = 0; i < 8; i++)
            pen.Field(i % 2 == 0 ? Ice : DeepIce, (i - 4) * 2.2f, 0, (i - 3) * 2.2f, GroundCover.Length, 1);
        GroundPictures.Lay(
            pen,
            static (pen, at, i) => GroundPictures.House(pen, at, 3.1f, i % 3 == 1 ? Palette.Yellow : Palette.RailRed, Palette.White),
            4.6f
        );
        pen.Kerb(Palette.RailRed, Palette.White, 9.2f, 0.8f, 16);
        pen.Beds(Color.Hex("A9CBF8"), 11.4f, 13.4f);
        pen.Kerb(Color.Hex("2450C8"), Palette.Snow, 14, 0.7f, 16);
        pen.ScatterBeside(10, 17, 31, at => pen.Patch(WinterThings.Shade, at, pen.Chance(1.5f, 4), 0));
        pen.ScatterBeside(24, 15, 31, at => pen.Stone(at, pen.Chance(0.4f, 1.1f), pen.OneOf(Palette.Snow, WinterThings.Shade)));
        for (var i = 0; i < 4; i++)
            pen.Put(WinterThings.Pole, new(i % 2 * 35 - 17.5f, i * 12.5f + 5), 0.4f, WinterThings.Shade, i * 60);
    });

    private static float HeightAt(float x, float z)
    {
        var side = Beside(x, ClearWay + 10, 110);
        return side * side * 60 + (Relief.Rough(x * 0.02f, z * 0.02f, 71) * 6 + 3) * Beside(x, ClearWay + 4, 20) + Rise(z) + MountainAt(z);
    }

    /// <summary>The slope lies on it; only its end stands free.</summary>
    private static float MountainAt(float z)
    {
        const float below = 1.6f;
        var i = Math.Max((z - Way[0].Z) / (Way[1].Z - Way[0].Z), 0);
        if (i >= Way.Length - 1)
            return 0;
        var height = Maths.Lerp(Way[(int)i].Y, Way[(int)i + 1].Y, i % 1);
        return Math.Max(height - below - (Slope.Lip - below) * Maths.Clamp01(1 + z / 50), 0);
    }

    private static Color Ground(Vector3 at) => Relief.At(at.X * 0.05f, at.Z * 0.05f, 72) > 0 ? Color.Hex("A6CAF8") : Palette.Snow;

    private static Color Peaks(Vector3 middle, float height, float steep) => steep > 0.5f ? Color.Hex("8496C4") : Ground(middle);

    /// <summary>As where one bowls: a line, arrows that lead to the pins, and balls that have come back.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        s.Put("Lane", s.Shared(look + " lane", () =>
        {
            var mesh = new MeshBuilder(1112) { Variation = 0 }
                .Paint(Palette.RailRed)
                .Quad(
                    ramp.OnDeck(-10, -3.2f, 0.04f),
                    ramp.OnDeck(-10, -2.7f, 0.04f),
                    ramp.OnDeck(10, -2.7f, 0.04f),
                    ramp.OnDeck(10, -3.2f, 0.04f)
                );
            mesh.Paint(Color.Hex("2450C8"));
            for (var i = -3; i <= 3; i++)
                mesh.Triangle(
                    ramp.OnDeck(i * 2.4f - 0.6f, 10 - Math.Abs(i) * 1.5f, 0.06f),
                    ramp.OnDeck(i * 2.4f, 13 - Math.Abs(i) * 1.5f, 0.06f),
                    ramp.OnDeck(i * 2.4f + 0.6f, 10 - Math.Abs(i) * 1.5f, 0.06f)
                );
            return mesh.Build("lane");
        }), Paints.Matte, track).WithoutShadow();
        s.Put("Balls", WinterThings.BallReturn, Paints.Gloss, track, ramp.OnDeck(-6.6f, 13, 0));
        s.Put("Snowman", WinterThings.Snowman, Paints.Matte, track, ramp.OnDeck(-5.6f, 8.5f, 1.4f), new Vector3(0, 205, 0), 2.4f);
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("piste ring", 300));
        Dressing.Wood(
            s,
            Name,
            Land,
            scenery,
            520,
            ClearWay + 20,
            static (x, _) => Math.Abs(Math.Abs(x) - LiftAside) > 6,
            plant: WinterThings.Pine,
            size: 1.9f
        );
        Dressing.Clouds(s, scenery, new Vector3(0, 30, 200), 20);
        PutDistances(s, scenery, Signs.Distances("piste", 50, 600, 50, 2 * ClearWay - 2, paint: Color.Hex("2450C8")));
        foreach (
            var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)
                [
                    (30, 40, 70),
                    (-29, 58, -60),
                    (-31, 130, -100),
                    (30, 205, 80),
                    (-30, 262, -75),
                    (31, 330, 95),
                    (-33, 14, -70),
                    (32, 92, 80),
                    (33, 165, 100),
                    (-31, 200, -80),
                    (32, 268, 85),
                    (-32, 332, -90),
                    (33, 390, 80),
                    (-31, 420, -70),
                ]
        )
            s.Put("Chalet", WinterThings.Chalet, Paints.Matte, scenery, new Vector3(x, HeightAt(x, z) - 0.4f, z), new Vector3(0, turn, 0));
        Dressing.Fence(s, Name, scenery, ClearWay + 3, 10, FarEnd - 60, 10, static _ => WinterThings.Net);
        AddLift(s, scenery);
        AddSnowmen(s, scenery);
        if (Aim == Wind)
            AddBlowers(s, scenery);
    }

    /// <summary>Beside the slope, too: what will push him in the air is seen before he leaps.</summary>
    private static void AddBlowers(SceneBuilder s, SceneObject scenery)
    {
        var side = 1;
        foreach (var z in BlowersAt)
            Gust.PutMachine(
                s,
                s.Object("Blower", scenery, new Vector3(0, Maths.OnLine(Way, z).Y, z)),
                side = -side,
                BlownPetals,
                BlowersAside
            );
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target) => BurstBehind.Put(s, target, 0.43f);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        FinishField.Put(s, goal, Color.Hex("7CC0F2"), Palette.Snow);
        HangAlong(s, new(82, 52, 50, Aim == Skiing ? SkiersAside : 6), HangSnowmen);
        if (Aim == Wind)
            AddWind(s);
    }

    private void HangSnowmen(SceneBuilder s, SceneObject stop, int number)
    {
        var rack = PinRack.Hang(s, stop);
        if (Aim == Skiing)
            rack.Ski(s, number);
    }

    /// <summary>From one side and then from the other, the last time just before the giants: it carries off who does not steer.</summary>
    private void AddWind(SceneBuilder s)
    {
        var target = Targets[LevelVersion];
        var side = -1;
        var way = FlightWay.Begin(s, target);
        foreach (var z in (ReadOnlySpan<float>)[0.3f * target, 0.6f * target, target - Calm - Gust.Length])
            Gust.Put(s, way.AddStop(s, new Vector3(0, Line.Lip, z)), side = -side, Blow);
    }

    /// <summary>Now on one side and now on the other.</summary>
    private void AddSnowmen(SceneBuilder s, SceneObject scenery)
    {
        var sides = Games[LevelVersion % Games.Length].Sides;
        var number = 0;
        for (var z = Way[0].Z + Slope.Pad + SnowmenFrom; z < -SnowmenEnd; z += SnowmenPitch, number++)
        {
            var side = sides[number % sides.Length];
            var at = Array.FindIndex(Way, point => point.Z > z);
            var way = Way[at] - Way[at - 1];
            var slope = -MathF.Atan2(way.Y, way.Z) / Maths.ToRadians;
            var rack = PinRack.Put(s, scenery, Way[at] + new Vector3(side * (Aim == Skiing ? SkiersAside : SnowmenAside), 0, 0), slope);
            if (Aim == Skiing)
                rack.Ski(s, number);
            // Few enough that a player has time to steer from one gap to the next.
            if (Aim == Gaps && number > 0 && number % 3 == 0)
                AddIce(s, s.Object("Ice", scenery, Way[at] - Maths.Normalise(way) * BehindGap, new Vector3(slope, 0, 0)), side);
        }
    }

    /// <summary>Blocks across the slope, and flags on both sides of the gap, which is seen from afar by them.</summary>
    private void AddIce(SceneBuilder s, SceneObject row, int side)
    {
        PropField.Bar(s, row, default, side, Props);
        foreach (var post in (ReadOnlySpan<float>)[-GapHalf, GapHalf])
            s.Put("Flag", WinterThings.Pole, Paints.Matte, row, new Vector3(side * SnowmenAside + post, 0, -1), default, FlagSize);
        RoadThrow.PutSign(s, row, new Vector3(side * SnowmenAside, ArrowHeight, 0));
        row.Add<Toll>();
    }

    /// <summary>Chairs go up the valley on one side.</summary>
    private static void AddLift(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 9; i++)
        {
            var foot = new Vector3(-LiftAside, HeightAt(LiftAside, i * 45), i * 45);
            s.Put("Post", WinterThings.LiftPost, Paints.Matte, scenery, foot);
            for (var j = 0; j < 3; j++)
            {
                var next = HeightAt(LiftAside, (i + 1) * 45);
                var chair = s.Put(
                        "Chair",
                        WinterThings.Chair,
                        Paints.Matte,
                        scenery,
                        foot + new Vector3(j % 2 * 4.4f - 2.2f, 14 + (next - foot.Y) * j / 3, j * 15),
                        new Vector3(0, j % 2 * 180, 0)
                    )
                    .WithoutShadow();
                var wind = chair.Add<Swaying>();
                wind.reach = Vector3.Zero;
                wind.turn = new Vector3(7, 0, 3);
                wind.period = 3.4f;
                wind.phase = i * 0.3f + j * 0.17f;
            }
        }
    }
}

namespace GameContent;

/// <summary>
/// A ski slope that looks like a giant bowling lane. Vehicles knock over snowmen that stand like pins. The target is a rack of giant pins.
/// </summary>
internal sealed class PisteCourse() : EditionCourse("Piste")
{
    private const float LiftOffset = 34;

    /// <summary>Distance from the start to the first group of snowmen on the slope, in metres.</summary>
    private const float SnowmenFrom = 24;

    /// <summary>Distance between two groups of snowmen on the slope, in metres.</summary>
    private const float SnowmenSpacing = 25;

    /// <summary>Distance from the last group of snowmen to the end of the slope, in metres.</summary>
    private const float SnowmenEnd = 30;

    /// <summary>Distance of the groups of snowmen from the middle of the slope, in metres.</summary>
    private const float SnowmenOffset = 5.4f;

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

    private static readonly Vector3[] SlopePoints = Slope.Points();

    private static readonly Daylight PolarNight = Daylight.Night with
    {
        Name = "polar night",
        Horizon = Color.Hex("5FE0B4"),
        Middle = Color.Hex("2F5FA8"),
        Top = Color.Hex("161B52"),
        Ambient = Color.Hex("6A7DB4"),
    };

    /// <summary>
    /// What players have to do in each level, and on which side of its slope the snowmen stand. The order differs, so that learning one
    /// level by heart doesn't help in the next.
    /// </summary>
    private static readonly (string Aim, int[] Sides)[] Games =
    [
        (Bowling, [0, 1, -1, -1, 1, 1, -1]),
        (Skiing, [1, -1, 1, -1, -1, 1, -1]),
        (Gaps, [0, -1, -1, 0, -1, 0, 1]),
        (Wind, [-1, 1, 1, -1, -1, 1, 1]),
        (Moving, [1, -1, -1, 1, -1, 1, -1]),
    ];

    private const string Bowling = "aim_pins";
    private const string Skiing = "aim_skiers";
    private const string Gaps = "aim_ice_gaps";
    private const string Wind = "aim_wind";
    private const string Moving = "aim_moving";

    /// <summary>
    /// How far the giant pins move to each side in the fifth level, in metres. A vehicle that flies straight on hits their edge at worst.
    /// </summary>
    private const float GiantsSwing = 10;

    /// <summary>How far each gust of wind carries vehicles to the side, in metres.</summary>
    private const float WindDrift = 6;

    /// <summary>
    /// Places of the wind machines beside the slope, in metres from the end of the ramp. Negative values are before the end.
    /// </summary>
    private static readonly float[] BlowersAt = [-170, -105];

    /// <summary>Distance of the wind machines from the middle of the slope, in metres.</summary>
    private const float BlowersOffset = 17;

    /// <summary>Number of flower petals per second that make the wind from a wind machine visible.</summary>
    private const float BlownPetals = 40;

    /// <summary>
    /// Indices of the groups of snowmen that stand behind a wall of ice. Each wall has a gap in the middle of the slope, in front of its
    /// snowmen. Most other groups stand to one side, so players steer out to them and back to the next gap.
    /// </summary>
    private static readonly int[] IcyRacks = [3, 5];

    /// <summary>Distance from a wall of ice to the snowmen behind its gap, in metres.</summary>
    private const float GapToSnowmen = 9;

    /// <summary>Half the width of the gap in the ice, in metres.</summary>
    private const float GapHalfWidth = 3.1f;

    /// <summary>Size of the flags beside the gap in the ice.</summary>
    private const float FlagSize = 2.6f;

    /// <summary>Height of the arrow above the gap in the ice, in metres. Players see it above the roof of their vehicle.</summary>
    private const float ArrowHeight = 9;

    /// <summary>How far skiing snowmen are from the middle of the slope, in metres.</summary>
    private const float SkiersOffset = 6.3f;

    /// <summary>Distance from the last gust of wind to the target, in metres. Players need time to get back on course.</summary>
    private const float CalmBeforeTarget = 44;

    protected override string Aim => Games[LevelVersion % Games.Length].Aim;

    protected override float TargetSwing => Aim == Moving ? GiantsSwing : 0;

    public override float[] Targets => [255, 402, 468, 472, 455, 515];

    protected override RampLine Line => Slope;

    protected override Daylight[] Lights => [Daylight.Winter, Daylight.Dusk, PolarNight];

    public override CourseLook Look { get; } =
        new()
        {
            // Polished boards, like a bowling lane. Their warm colour stands out against the snow.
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

    /// <summary>Snowmen on ice floes replace the usual things that help vehicles in the air.</summary>
    protected override Gift[] Gifts => [];

    protected override Landmark Landmark => GiantPins.Rack;

    protected override RampFoot? BelowRamp => new() { Plant = static i => WinterThings.Pine(i, true) };

    protected override Backstop Backstop => Pile(Props.HeapOfCrates, DeepSnow, 1) with { Sound = ClipType.bush1, Dust = 60 };

    private static SoftLayer DeepSnow => new("deep snow", WinterThings.Shade, Palette.Snow) { Rough = 0.3f };

    private static readonly Color Ice = Color.Hex("4FA4F2");
    private static readonly Color DeepIce = Color.Hex("3C8FE6");

    private static readonly GroundCover Piste = new("piste", static pen =>
    {
        pen.Field(Palette.Snow, -17, 0, 17, GroundCover.Length);
        // A lane of ice, with curling targets on it.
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
        var side = Beside(x, CourseHalfWidth + 10, 110);
        return side * side * 60
            + (Relief.Rough(x * 0.02f, z * 0.02f, 71) * 6 + 3) * Beside(x, CourseHalfWidth + 4, 20)
            + Rise(z)
            + MountainAt(z);
    }

    /// <summary>Height of the mountain under the slope. Only the end of the slope juts out beyond the mountain.</summary>
    private static float MountainAt(float z)
    {
        const float below = 1.6f;
        var i = Math.Max((z - SlopePoints[0].Z) / (SlopePoints[1].Z - SlopePoints[0].Z), 0);
        if (i >= SlopePoints.Length - 1)
            return 0;
        var height = Maths.Lerp(SlopePoints[(int)i].Y, SlopePoints[(int)i + 1].Y, i % 1);
        return Math.Max(height - below - (Slope.Lip - below) * Maths.Clamp01(1 + z / 50), 0);
    }

    private static Color Ground(Vector3 at) => Relief.At(at.X * 0.05f, at.Z * 0.05f, 72) > 0 ? Color.Hex("A6CAF8") : Palette.Snow;

    private static Color Peaks(Vector3 middle, float height, float steep) => steep > 0.5f ? Color.Hex("8496C4") : Ground(middle);

    /// <summary>The start looks like a bowling lane: a line, arrows that lead to the pins, and a ball return.</summary>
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

    protected override float GroundDrag => 1.5f;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("piste ring", 300));
        Dressing.Wood(
            s,
            Name,
            Land,
            scenery,
            520,
            CourseHalfWidth + 20,
            static (x, _) => Math.Abs(Math.Abs(x) - LiftOffset) > 6,
            plant: WinterThings.Pine,
            size: 1.9f
        );
        Dressing.Clouds(s, scenery, new Vector3(0, 30, 200), 20);
        PutDistances(s, scenery, Signs.Distances("piste", 50, 600, 50, 2 * CourseHalfWidth - 2, paint: Color.Hex("2450C8")));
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
        Dressing.Fence(s, Name, scenery, CourseHalfWidth + 3, 10, FarEnd - 150, 10, static _ => WinterThings.Net, perPiece: 2);
        AddLift(s, scenery);
        AddSnowmen(s, scenery);
        if (Aim == Wind)
            AddBlowers(s, scenery);
    }

    /// <summary>
    /// Puts wind machines beside the slope. They warn players before take-off that wind will push the vehicle in the air.
    /// </summary>
    private static void AddBlowers(SceneBuilder s, SceneObject scenery)
    {
        var side = 1;
        foreach (var z in BlowersAt)
            Gust.PutMachine(
                s,
                s.Object("Blower", scenery, new Vector3(0, Maths.OnLine(SlopePoints, z).Y, z)),
                side = -side,
                BlownPetals,
                BlowersOffset
            );
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target) => BurstBehind.Put(s, target, 0.43f);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        FinishField.Put(s, goal, Color.Hex("7CC0F2"), Palette.Snow);
        HangAlong(s, new(82, 52, 50, Aim == Skiing ? SkiersOffset : 6), HangSnowmen);
        if (Aim == Wind)
            AddWind(s);
    }

    private void HangSnowmen(SceneBuilder s, SceneObject stop, int number)
    {
        var rack = PinRack.Hang(s, stop);
        if (Aim == Skiing)
            rack.Ski(s, number);
    }

    /// <summary>
    /// Puts gusts from alternating sides. The last gust comes just before the target and blows away vehicles that don't steer.
    /// </summary>
    private void AddWind(SceneBuilder s)
    {
        var target = Targets[LevelVersion];
        var side = -1;
        var flight = FlightStops.Begin(s, target);
        foreach (var z in (ReadOnlySpan<float>)[0.3f * target, 0.6f * target, target - CalmBeforeTarget - Gust.Length])
            Gust.Put(s, flight.AddStop(s, new Vector3(0, Line.Lip, z)), side = -side, WindDrift);
    }

    /// <summary>
    /// Puts groups of snowmen on the slope: on the left, on the right or in the middle. The snowmen in a group stand like bowling pins.
    /// </summary>
    private void AddSnowmen(SceneBuilder s, SceneObject scenery)
    {
        var sides = Games[LevelVersion % Games.Length].Sides;
        var number = 0;
        for (var z = SlopePoints[0].Z + Slope.Pad + SnowmenFrom; z < -SnowmenEnd; z += SnowmenSpacing, number++)
        {
            var side = sides[number % sides.Length];
            var at = Array.FindIndex(SlopePoints, point => point.Z > z);
            var direction = SlopePoints[at] - SlopePoints[at - 1];
            var slope = -MathF.Atan2(direction.Y, direction.Z) / Maths.ToRadians;
            var offset = side * (Aim == Skiing ? SkiersOffset : SnowmenOffset);
            var rack = PinRack.Put(s, scenery, SlopePoints[at] + new Vector3(offset, 0, 0), slope);
            if (Aim == Skiing)
                rack.Ski(s, number);
            if (Aim == Gaps && IcyRacks.Contains(number))
            {
                var place = SlopePoints[at] - Maths.Normalise(direction) * GapToSnowmen;
                AddIce(s, s.Object("Ice", scenery, place, new Vector3(slope, 0, 0)), side);
            }
        }
    }

    /// <summary>Puts a wall of ice blocks with a gap across the slope, and flags that make the gap visible from afar.</summary>
    private void AddIce(SceneBuilder s, SceneObject row, int side)
    {
        PropField.Bar(s, row, default, side, Props);
        foreach (var post in (ReadOnlySpan<float>)[-GapHalfWidth, GapHalfWidth])
            s.Put("Flag", WinterThings.Pole, Paints.Matte, row, new Vector3(side * SnowmenOffset + post, 0, -1), default, FlagSize);
        RoadBooster.PutSign(s, row, new Vector3(side * SnowmenOffset, ArrowHeight, 0));
        row.Add<SpeedLossNotice>();
    }

    /// <summary>A chairlift on one side of the valley.</summary>
    private static void AddLift(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 9; i++)
        {
            var foot = new Vector3(-LiftOffset, HeightAt(LiftOffset, i * 45), i * 45);
            s.Put("Post", WinterThings.LiftPost, Paints.Matte, scenery, foot);
            for (var j = 0; j < 3; j++)
            {
                var next = HeightAt(LiftOffset, (i + 1) * 45);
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

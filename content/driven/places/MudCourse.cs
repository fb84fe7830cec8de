namespace GameContent;

/// <summary>A motocross track in the woods after rain, with other riders. The target is a golden cup.</summary>
internal sealed class MudCourse() : EditionCourse("Mud")
{
    private static readonly Color Earth = Color.Hex("9A6440");
    private static readonly Color Wet = Color.Hex("7A4A30");
    private static readonly Color Dry = Color.Hex("B98052");
    private static readonly Color Moss = Color.Hex("6E9A3C");
    private static readonly Color Meadow = Color.Hex("86BC4C");
    private static readonly Color Mown = Color.Hex("74AB44");

    /// <summary>Half width of the detailed ground, in metres.</summary>
    private const float GroundHalfWidth = 17;

    /// <summary>How far the track on the ground winds to each side, in metres.</summary>
    private const float TrackSwing = 6;

    protected override Daylight[] Lights => [Daylight.Noon, Daylight.Afternoon, Daylight.Evening];

    public override float[] Targets => [280, 384, 427, 469, 517, 543];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("B8703C"),
        DeckLight = Color.Hex("CC864C"),
        Arrow = Palette.White,
        Rail = Palette.SteelBlue,
        RailLight = Palette.Yellow,
        Post = Palette.WoodLight,
        Brace = Palette.Wood,
        Heart = Palette.Green,
        Dress = RampDress.Stunt with { Cover = PaintRamp, HasFans = true, Spray = [Wet, Dry], Glows = false },
    };

    public override Islet Islet => new(
        Moss,
        Earth,
        (Plants.Pine(0), new(-0.45f, 0, 0.6f), 0.08f),
        (Plants.Pine(1), new(0, 0, 0.68f), 0.075f),
        (Things.Tyres(1), new(0.3f, 0, -0.55f), 0.13f),
        (Things.Tyres(0), new(0.06f, 0, -0.64f), 0.13f));

    protected override Landscape Land { get; } = new() { Height = HeightAt, Paint = Ground, To = new Vector2(150, FarEnd) };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Ruts, 0, 600)];

    /// <summary>The ramp is wide enough to steer, and its steep end keeps the rider in the air long enough for stunts.</summary>
    protected override RampLine Line => new() { Length = 125, Drop = 30, Kicker = 30, KickerAngle = 30, Lip = 9, Width = 17, Reach = 5.5f };

    /// <summary>Half the width of the track on the ramp, in metres. Riders who don't steer stay on the track.</summary>
    private const float RampTrackHalfWidth = 4.2f;

    /// <summary>How far the track on the ramp winds to each side, in metres.</summary>
    private const float RampTrackSwing = 2;

    private static readonly Suit[] Rivals =
    [
        new("rival red", Palette.White, Palette.RailRed, Palette.RailRed, Palette.White),
        new("rival blue", Palette.Yellow, Palette.SteelBlue, Palette.SteelBlue, Palette.Yellow),
        new("rival pink", Palette.Dark, Palette.Pink, Palette.Pink, Palette.White),
        new("rival green", Palette.Yellow, Palette.Green, Palette.Green, Palette.Dark),
    ];

    /// <summary>Distance from the start at which players catch up with the first rival, in metres.</summary>
    private const float FirstRival = 34;

    /// <summary>Distance between two rivals, in metres.</summary>
    private const float RivalSpacing = 24;

    /// <summary>Distance of flying rivals from the middle of the course, in metres.</summary>
    private const float AirRivalOffset = 3.8f;

    // For each level: how far the other riders are from the middle of the ramp, and how far they weave to each side, in metres. They never
    // get in the way of players who don't steer.
    private static readonly (float Lane, float Sway)[] RivalLanes = [(3.6f, 0.8f), (4.8f, 1.7f), (5.4f, 2.4f)];

    /// <summary>
    /// On which side of the course each of the other riders is, by level. The order differs, so that players can't just steer as they did
    /// in the previous level.
    /// </summary>
    private static readonly int[][] RivalSides = [[1, -1, 1, -1], [1, 1, -1, -1], [1, -1, -1, 1]];

    /// <summary>Other riders replace the usual things that help vehicles in the air.</summary>
    protected override Gift[] Gifts => [];

    protected override Landmark Landmark => GoldenCup.OnPodium;

    /// <summary>The camera films from straight behind, so that players see on which side another rider is.</summary>
    protected override Vector3 AirView => CameraRig.FlightEuler with { Y = 0 };

    protected override Backstop Backstop => Pile(Props.HeapOfBarrels, Bog) with { Sound = ClipType.waterSplash, Dust = 10 };

    private static SoftLayer Bog =>
        new("bog", Color.Hex("4A2E1C"), Color.Hex("7A5234"))
        {
            Paint = static () => Paints.Gloss,
            Depth = 0.15f,
            Rough = 0.06f,
        };

    protected override Heap[] Thrown { get; } = [Heap.Bales, Heap.Crates];

    protected override PropKit Props =>
        new(Things.Crate, [Things.Tyres(0), Things.Tyres(1), Things.Tyres(2)], Things.Cone) { HasSteel = false };

    private static readonly GroundCover Ruts = new("ruts", static pen =>
    {
        pen.Tiles(Meadow, Mown, GroundHalfWidth, 8, 10);
        // The track winds from side to side between kerbs.
        const float width = 9;
        var steps = pen.IsFar ? 8 : 20;
        pen.Winding(Earth, 0, width, TrackSwing, 1, steps);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Winding(Palette.White, side * width / 2, 0.8f, TrackSwing, 2, steps);
            pen.Winding(Palette.RailRed, side * width / 2, 0.8f, TrackSwing, 3, steps, dashed: true);
        }
        foreach (var x in (ReadOnlySpan<float>)[-2.4f, 0.3f, 2.2f])
            pen.Tracks(Wet, x, 0.35f, TrackSwing + x * 0.2f, 2);
        pen.ScatterBeside(8, 9, 15, at => pen.Patch(Dry, at, pen.Chance(0.7f, 1.8f), 1));
        pen.ScatterBeside(5, 1, 3, at => pen.Puddle(at, pen.Chance(0.6f, 1.3f), Wet));
        pen.ScatterBeside(50, 1, 17, at => pen.Stone(at, pen.Chance(0.12f, 0.4f), pen.OneOf(Wet, Dry, Palette.Rock)));
        pen.ScatterBeside(110, 8, 31, at => pen.Tuft(at, pen.Chance(0.4f, 1), pen.OneOf(Moss, Palette.GrassDark)));
        pen.ScatterBeside(16, 9, 30, at => Lawn.AddFlowers(pen, at));
        // Bales in the bends catch riders who don't turn.
        for (var i = 0; i < 6; i++)
            pen.Put(
                Things.Bale,
                new Vector2(i < 3 ? TrackSwing + 6.4f : -TrackSwing - 6.4f, 12.5f + i / 3 * 25 + (i % 3 - 1) * 2.4f),
                1.4f,
                Moss,
                90 + (i % 3 - 1) * 14
            );
    })
    {
        ClosedHalf = GroundHalfWidth,
        Close = static pen =>
        {
            Details.Grit(pen, 0, 6, Dry, Wet);
            Details.Grass(pen, 6);
        },
    };

    /// <summary>Paints the ramp: the track winds down between lawns, with kerbs.</summary>
    private static void PaintRamp(RampPen pen)
    {
        for (var i = 0; i < pen.Pieces; i++)
        {
            var near = Middle(i);
            var far = Middle(i + 1);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var edge = side * pen.Half;
                var kerb = side * RampTrackHalfWidth;
                (float Near, float Far) lawn = (edge, edge), lane = (near + kerb, far + kerb);
                var (left, right) = side < 0 ? (lawn, lane) : (lane, lawn);
                pen.Mesh.Paint(i / 4 % 2 == 0 ? Meadow : Mown)
                    .Quad(pen.On(left.Near, i), pen.On(left.Far, i + 1), pen.On(right.Far, i + 1), pen.On(right.Near, i));
                pen.Track(i / 2 % 2 == 0 ? Palette.White : Palette.RailRed, i, near + kerb, far + kerb, 0.7f, 0.06f);
            }
            foreach (var x in (ReadOnlySpan<float>)[-2.3f, -0.8f, 0.8f, 2.1f])
                pen.Track(Wet, i, near + x, far + x, 0.34f, 0.04f);
        }
        for (var i = 14; i + 3 < pen.Pieces; i += 8)
            pen.Arrow(Color.Lerp(pen.Look.Arrow, pen.Look.DeckLight, 0.2f), i);

        static float Middle(float piece) => RampTrackSwing * MathF.Sin(piece * MathF.Tau / 36);
    }

    /// <summary>Mounds beside the track, and hills behind them.</summary>
    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.03f, z * 0.03f, 91) * 5 + 3) * Beside(x, CourseHalfWidth + 5, 22) + 18 * Beside(x, 60, 90) + Rise(z);

    private static Color Ground(Vector3 at)
    {
        var patch = Relief.At(at.X * 0.05f, at.Z * 0.05f, 92);
        return Math.Abs(at.X) > 18 + patch * 6
            ? patch > 0.2f
                ? Palette.GrassDark
                : Moss
            : patch > 0.25f
                ? Dry
                : patch < -0.3f
                    ? Wet
                    : Earth;
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("mud ring", 110));
        Dressing.Wood(s, Name, Land, scenery, 1000, CourseHalfWidth + 14);
        Dressing.Clouds(s, scenery, new Vector3(0, 10, 200), 24);
        Dressing.Birds(s, scenery, (0, 30, 120, 40));
        PutDistances(s, scenery, Signs.Distances("mud", 50, 600, 50, 2 * CourseHalfWidth - 2));
        AddRivals(s, scenery);
        Dressing.Fence(s, Name, scenery, CourseHalfWidth + 1, 14, FarEnd - 200, 1.3f, static i => i % 8 == 7 ? null : Things.Tyres(i / 4));
    }

    private void AddRivals(SceneBuilder s, SceneObject scenery)
    {
        var slope = Line.Points();
        var first = Chance.Range(0, 2) * 2 - 1;
        var (lane, sway) = RivalLanes[LevelVersion % RivalLanes.Length];
        var sides = RivalSides[LevelVersion % RivalSides.Length];
        for (var i = 0; i < Rivals.Length; i++)
            SlopeRival.Put(s, scenery, slope, BikeOf(i), first * sides[i] * lane, 5 + i * 3.5f, FirstRival + i * RivalSpacing, sway);
    }

    private static CarShape BikeOf(int number) => Bikes.Hornet(Rivals[number % Rivals.Length]).Shape;

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        HangAlong(s, new(76, 40, 36, AirRivalOffset), static (s, stop, number) => AirRival.Put(s, stop, BikeOf(number)));
        Stands.Frame(s, goal, CourseHalfWidth + 3, -30, 3);
        Ambience.Crowd(s, goal, new Vector3(0, 3, -20));
    }
}

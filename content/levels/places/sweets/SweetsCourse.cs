namespace GameContent;

/// <summary>A land of sweets. Vehicles that reach the jellies bounce from them to the target.</summary>
internal sealed class SweetsCourse() : FarCourse("Sweets")
{
    /// <summary>Z coordinate of the first jelly. Vehicles that don't jump this far crash into the heaps before it.</summary>
    private const float FirstJelly = 300;

    /// <summary>Distance from one jelly to the next, in metres.</summary>
    private const float JellySpacing = 12;

    /// <summary>
    /// The row of jellies winds from side to side. This is its largest distance from the middle of the course, in metres.
    /// </summary>
    private const float SwingDistance = 4.5f;

    /// <summary>Forward speed at which a bounce carries a vehicle to the lower edge of the target, in metres per second.</summary>
    private const float SpeedForTarget = 80;

    /// <summary>Minimum upward speed of a bounce, in metres per second. With less, vehicles would hit the wall below the target.</summary>
    private const float MinHop = 12;

    /// <summary>Length of the free space between the last jelly and the wall below the target, in metres.</summary>
    private const float FreeDistance = 20;

    /// <summary>Z coordinate of the first of the two rings before the jellies.</summary>
    private const float FirstRing = 105;

    /// <summary>Z coordinate of the second ring before the jellies.</summary>
    private const float SecondRing = 200;

    /// <summary>Distance of the rings from the middle of the course, in metres.</summary>
    private const float RingDistance = 5;

    /// <summary>Z coordinate at which the heaps before the jellies begin.</summary>
    private const float HeapsStart = 90;

    /// <summary>Length of the free space between the heaps and the first jelly, in metres.</summary>
    private const float HeapsGap = 16;

    private static readonly Color Icing = Color.Hex("FFC3DA");

    private static readonly Daylight Sugar = new("sugar")
    {
        Horizon = Color.Hex("FFF0E2"),
        Middle = Color.Hex("9DE3F2"),
        Top = Color.Hex("4FA4F0"),
        SunColor = Color.Hex("FFF1D8"),
        SunIntensity = 2.3f,
        SunDirection = new Vector3(0.55f, -0.62f, 0.42f),
        Ambient = Color.Hex("BFAEC0"),
        HazeEnd = 1900,
    };

    public override float[] Targets => [540, 560, 590];

    protected override Punchline Punchline => Punchline.Cherry;

    public override Daylight Light => Sugar;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Fair,
        Deck = SweetThings.Cocoa,
        DeckLight = Color.Hex("8E5640"),
        Rail = SweetThings.Berry,
        RailLight = SweetThings.Cream,
        Post = SweetThings.Cream,
        Brace = SweetThings.Mint,
        Heart = SweetThings.Lemon,
    };

    public override Islet Islet => new(
        Icing,
        SweetThings.Cocoa,
        (SweetThings.Tree(0, false), new(-0.4f, 0, 0.6f), 0.1f),
        (SweetThings.Cane, new(0.42f, 0, 0.6f), 0.07f),
        (SweetThings.Jelly(0), new(-0.15f, 0, -0.58f), 0.035f),
        (SweetThings.Jelly(1), new(0.35f, 0, -0.55f), 0.035f));

    protected override RampFoot BelowRamp =>
        new() { Large = [SweetThings.Cake, SweetThings.Gingerbread], Plant = static i => SweetThings.Tree(i, far: true) };

    /// <summary>A low jump, because vehicles cover most of the distance by bouncing from jelly to jelly.</summary>
    protected override RampLine Line => base.Line with { KickerAngle = 5, Lip = 5 };

    protected override float JumpRise => 1;

    /// <summary>High gravity, so that vehicles come down sooner and bounce more often.</summary>
    public override float Gravity => -14;

    protected override Landscape Land { get; } = new()
    {
        Height = HeightAt,
        Paint = Ground,
        Hills = Ground,
        Mountains = static (at, height, _) => height > 0.42f ? SweetThings.Cream : height > 0.12f ? SweetThings.Rose : Ground(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Biscuit, 0, 600)];

    protected override PropKit Props => SweetThings.Props;

    protected override float HeapsFrom => Targets[LevelVersion] - WallDepth - FreeDistance + 8;

    private static readonly GroundCover Biscuit = new("biscuit", static pen =>
    {
        pen.Tiles(SweetThings.Wafer, Color.Hex("DDA35A"), 17, 8, 12);
        pen.Kerb(SweetThings.Berry, SweetThings.Cream, 14, 0.8f, 20);
        // Scatter sugar sprinkles on the ground beside the course.
        pen.ScatterBeside(
            90,
            1.5f,
            31,
            at =>
                pen.Bar(
                    pen.OneOf(SweetThings.Berry, SweetThings.Mint, SweetThings.Lemon, SweetThings.Violet, SweetThings.Cream),
                    at,
                    new(0.24f, 0.9f),
                    pen.Chance(0, 180),
                    4
                )
        );
        pen.ScatterBeside(10, 17, 31, at => pen.Patch(pen.OneOf(SweetThings.Cream, SweetThings.Rose), at, pen.Chance(1.2f, 3), 1));
        for (var i = 0; i < 6; i++)
            pen.Put(
                SweetThings.Props.Barrels[i % 3],
                new((i % 2 * 2 - 1) * (15.8f + i % 3), i * 8.3f + 3),
                0.9f,
                SweetThings.Rose,
                i * 60,
                1.7f,
                0.9f
            );
    })
    { ClosedHalf = 17 };

    private static float HeightAt(float x, float z) =>
        (5 + 7 * Relief.Rough(x * 0.012f, z * 0.012f, 211)) * Beside(x, CourseHalfWidth + 14, 50) + Rise(z);

    private static Color Ground(Vector3 at) =>
        Relief.At(at.X * 0.04f, at.Z * 0.04f, 212) switch
        {
            > 0.3f => SweetThings.Cream,
            < -0.35f => SweetThings.Rose,
            _ => Icing,
        };

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("sweets ring", 130));
        Dressing.Wood(s, Name, Land, scenery, 520, CourseHalfWidth + 20, plant: SweetThings.Tree);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        Dressing.Balloons(s, scenery, (30, 34, 120, 0.8f), (-34, 44, 240, 1), (32, 40, 380, 0.9f));
        PutDistances(s, scenery, Signs.Distances("sweets", 50, 500, 50, 2 * CourseHalfWidth - 2, paint: SweetThings.Cream));
        foreach (var (i, side, z) in SidesOfCourse(24, 44))
        {
            var (x, mesh) = (i % 4) switch
            {
                0 => (35, SweetThings.Cake),
                1 => (30, SweetThings.Ice),
                2 => (31, SweetThings.Gingerbread),
                _ => (34, SweetThings.Cake),
            };
            s.Put(
                "Sweet",
                mesh,
                Paints.Matte,
                scenery,
                new Vector3(side * x, HeightAt(x, z) - 0.3f, z),
                new Vector3(0, side * -90, 0),
                i % 4 == 2 ? 1.5f : 1
            );
            s.Put(
                "Cane",
                SweetThings.Cane,
                Paints.Gloss,
                scenery,
                new Vector3(side * (CourseHalfWidth + 3), 0, z + 20),
                new Vector3(0, side > 0 ? 180 : 0, 0)
            );
        }
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        var target = Targets[LevelVersion];
        var end = target - WallDepth - FreeDistance;
        PropField.Lay(s, goal, HeapsStart - target, FirstJelly - HeapsGap - target, Heaps, Props);
        var side = Chance.Range(0, 2) * 2 - 1;
        var flight = FlightStops.Begin(s, target);
        AirRing.Build(s, flight.AddStop(s, new Vector3(side * RingDistance, Line.Lip, FirstRing)), new AirPlace(0));
        AirRing.Build(s, flight.AddStop(s, new Vector3(-side * RingDistance, Line.Lip, SecondRing)), new AirPlace(0));
        var number = 0;
        for (var z = FirstJelly; z < end; z += JellySpacing, number++)
        {
            var swing = (z - FirstJelly) / (end - FirstJelly);
            var at = new Vector3(side * SwingDistance * MathF.Sin(swing * 1.5f * MathF.Tau), 0, z - target);
            var hop = Math.Max(-Gravity / 2 * (target - z) / SpeedForTarget, MinHop);
            new Cushion(SweetThings.Jelly) { Hop = hop, Bounce = 0, Toll = 0 }.Put(s, goal, at, number);
            AirCoins.Add(s, goal, at + new Vector3(0, 7.5f, 0), AirCoins.Reach, 12, number);
        }
        base.BuildGoal(s, goal);
    }
}

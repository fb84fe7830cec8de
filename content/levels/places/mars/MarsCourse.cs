namespace GameContent;

/// <summary>A red planet with low gravity: jumps are high and long and can be steered far to each side.</summary>
internal sealed class MarsCourse() : FarCourse("Mars")
{
    /// <summary>The daylight on Mars, with a sky that is blue around the sun.</summary>
    private static readonly Daylight Sol = new("sol")
    {
        Horizon = Color.Hex("BFE0F5"),
        Middle = Color.Hex("F0A274"),
        Top = Color.Hex("A4505A"),
        SunColor = Color.Hex("FFEAD6"),
        SunIntensity = 2.3f,
        SunDirection = new Vector3(0.55f, -0.5f, 0.5f),
        Ambient = Color.Hex("B698A4"),
        HazeStart = 240,
        HazeEnd = 1700,
    };

    public override float[] Targets => [668, 673, 678];

    public override Daylight Light => Sol;

    public override float Gravity => -7;

    protected override RampLine Line => base.Line with { KickerAngle = 6 };

    protected override float JumpRise => 2;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Steel,
        Deck = Color.Hex("E9EDF4"),
        DeckLight = Palette.White,
        Arrow = Palette.ConeOrange,
        Rail = Color.Hex("1FB5A8"),
        Post = Color.Hex("C8CEDC"),
        Brace = Palette.ConeOrange,
        Heart = Palette.ConeOrange,
    };

    public override Islet Islet => new(
        MarsThings.Dust,
        MarsThings.Shade,
        (MarsThings.Garden, new(-0.35f, 0, 0.58f), 0.026f),
        (MarsThings.Lander, new(0.35f, 0, 0.62f), 0.026f),
        (Plants.Rock(0), new(0.15f, 0, -0.55f), 0.12f));

    protected override RampFoot BelowRamp =>
        new() { Large = [MarsThings.Panel, MarsThings.Lander, MarsThings.Garden], Plant = static i => Plants.Rock(i % 3) };

    protected override Landscape Land { get; } = new()
    {
        Height = HeightAt,
        Paint = Ground,
        Hills = Ground,
        Mountains = static (at, height, steep) => steep > 0.45f ? MarsThings.Shade : height > 0.4f ? MarsThings.Dust : Ground(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Track, 0, 600)];

    protected override PropKit Props => MarsThings.Props;

    protected override Gift[] Gifts { get; } = [Gift.Stairs, Gift.Bow, Gift.Gold];

    /// <summary>An inflatable floor below the target. Vehicles that fly too low land on it and keep bouncing.</summary>
    protected override Backstop Backstop => Pile(Props.HeapOfBarrels) with { Rows = 1, Toss = 4, Behind = BouncyFloor.PutCastle };

    protected override Punchline Punchline => Punchline.Martian;

    private static readonly GroundCover Track = new("rover track", static pen =>
    {
        pen.Field(Color.Lerp(MarsThings.Dust, MarsThings.Rust, 0.4f), -17, 0, 17, GroundCover.Length);
        pen.Tracks(MarsThings.Shade, -3, 0.5f, 2, 2);
        pen.Tracks(MarsThings.Shade, 5, 0.5f, -2, 2);
        pen.ScatterBeside(14, 2, 17, at => pen.Patch(pen.OneOf(MarsThings.Rust, Color.Hex("EFA377")), at, pen.Chance(1, 3.2f), 1));
        pen.Kerb(Color.Hex("1FB5A8"), Palette.White, 14, 0.7f, 14);
        pen.ScatterBeside(60, 2, 31, at => pen.Stone(at, pen.Chance(0.2f, 0.9f), pen.OneOf(MarsThings.Shade, MarsThings.Rust)));
    })
    { ClosedHalf = 17 };

    /// <summary>Height of the ground, with craters and long ridges beside the course.</summary>
    private static float HeightAt(float x, float z)
    {
        var ridge = Math.Abs(Relief.At(x * 0.012f, z * 0.012f, 261));
        return (3 + 16 * ridge * ridge + 3 * Relief.Rough(x * 0.03f, z * 0.03f, 262)) * Beside(x, CourseHalfWidth + 12, 60) + Rise(z);
    }

    private static Color Ground(Vector3 at) =>
        Relief.At(at.X * 0.035f, at.Z * 0.035f, 263) switch
        {
            > 0.3f => MarsThings.Dust,
            < -0.3f => MarsThings.Shade,
            _ => MarsThings.Rust,
        };

    // There are no birds, because there is hardly any air.
    protected override void AddAmbience(SceneBuilder s, SceneObject scenery)
    {
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("mars ring", 230));
        PutDistances(s, scenery, Signs.Distances("mars", 50, 500, 50, 2 * CourseHalfWidth - 2));
        foreach (var (i, side, z) in SidesOfCourse(30, 52))
        {
            var x = side * 33;
            s.Put(
                "Base",
                i % 5 == 3 ? MarsThings.Lander : MarsThings.Garden,
                Paints.Gloss,
                scenery,
                new Vector3(x, HeightAt(x, z), z),
                new Vector3(0, side * -90, 0),
                i % 3 == 0 ? 1.1f : 0.85f
            );
            for (var panel = 0; panel < 3; panel++)
                s.Put(
                    "Panel",
                    MarsThings.Panel,
                    Paints.Matte,
                    scenery,
                    new Vector3(side * 22, HeightAt(22, z + 16 + panel * 6), z + 16 + panel * 6),
                    new Vector3(0, side * 20, 0)
                );
        }
        foreach (var (at, size) in (ReadOnlySpan<(Vector3, float)>)[(new(-260, 250, 1050), 26), (new(190, 330, 1150), 15)])
            s.Put(
                    "Moon",
                    s.Shared(
                        "mesh small moon",
                        static () =>
                            new MeshBuilder(2610) { Variation = 0.05f }
                                .Paint(Color.Hex("F5D9C8"))
                                .Blob(default, new Vector3(1, 0.85f, 0.9f), 0.14f, 2)
                                .Build("small moon")
                    ),
                    Paints.Matte,
                    scenery,
                    at,
                    default,
                    size
                )
                .WithoutShadow();
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        Stands.Frame(s, goal, CourseHalfWidth + 4, 16, 3);
        PropField.Lay(s, goal, 20, 70, Heaps, Props);
    }
}

namespace GameContent;

/// <summary>
/// Fields of tulips in a storm. Wind machines blow from the side, and the course leads through the sails of a windmill.
/// </summary>
internal sealed class GaleCourse() : FarCourse("Gale")
{
    /// <summary>The last gust of wind ends this far in front of the target, in metres. That leaves players time to steer back.</summary>
    private const float CalmDistance = 44;

    private static readonly Color[] Tulips =
    [
        Color.Hex("EF3B4E"),
        Color.Hex("FFC62E"),
        Color.Hex("9A5BE0"),
        Color.Hex("FF7FB0"),
        Color.Hex("FFF4E6"),
        Color.Hex("FF7A1C"),
    ];
    private static readonly Color Leaves = Color.Hex("57A845");

    private static readonly Daylight Wind = new("gale")
    {
        Horizon = Color.Hex("FFF2CF"),
        Middle = Color.Hex("8FC3E6"),
        Top = Color.Hex("3D6FBE"),
        SunColor = Color.Hex("FFEBC0"),
        SunIntensity = 2.35f,
        SunDirection = new Vector3(0.6f, -0.55f, 0.42f),
        HazeEnd = 1700,
    };

    public override float[] Targets => [604, 607, 610];

    public override Daylight Light => Wind;

    protected override float JumpRise => 20;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Stone with { Rails = RampRails.Kerbs },
        Deck = GaleThings.Delft,
        DeckLight = Color.Hex("4577DA"),
        Rail = GaleThings.Orange,
        Post = Palette.White,
        Brace = GaleThings.Delft,
        Heart = GaleThings.Delft,
    };

    public override Islet Islet => new(
        Tulips[0],
        Leaves,
        (GaleThings.Turbine, new(-0.4f, 0, 0.6f), 0.03f),
        (GaleThings.Blades, new(-0.4f, 0.72f, 0.56f), 0.03f),
        (GaleThings.Turbine, new(0.4f, 0, 0.62f), 0.025f),
        (GaleThings.Blades, new(0.4f, 0.6f, 0.58f), 0.025f));

    protected override RampFoot BelowRamp => new() { HasFlowers = true };

    protected override Landscape Land { get; } = new() { Height = HeightAt, Paint = Fields, Hills = Fields, To = new Vector2(150, FarEnd) };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Beds, 0, 600)];

    protected override PropKit Props => GaleThings.Props;

    /// <summary>A low pile of crates with a canal behind it. The canal stops vehicles that fall short of the target.</summary>
    protected override Backstop Backstop =>
        Pile(Props.HeapOfCrates) with
        {
            Rows = 1,
            Sound = ClipType.waterSplash,
            Burst = WaterLooks.Splash,
            Behind = BathWater.Put,
        };

    protected override Punchline Punchline => Punchline.Hen;

    private static readonly GroundCover Beds = new("tulip beds", static pen =>
    {
        // Rows of tulips along the course, with a path between neighbouring rows.
        for (var i = 0; i < 10; i++)
        {
            var left = i * 3.4f - 17;
            pen.Field(Color.Lerp(Tulips[i % Tulips.Length], Leaves, 0.35f), left, 0, left + 2.8f, GroundCover.Length);
            pen.Field(Color.Hex("B98A5A"), left + 2.8f, 0, left + 3.4f, GroundCover.Length);
            var color = Tulips[i % Tulips.Length];
            pen.Scatter(26, left + 0.3f, left + 2.5f, at => pen.Tuft(at, pen.Chance(0.35f, 0.6f), color));
        }
        pen.Kerb(GaleThings.Orange, Palette.White, 16.6f, 0.7f, 16);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Field(Color.Hex("3FB4E0"), side > 0 ? 18 : -23, 0, side > 0 ? 23 : -18, GroundCover.Length, 1);
    });

    private static float HeightAt(float x, float z) => 3 * Relief.Rough(x * 0.012f, z * 0.012f, 231) * Beside(x, 40, 60) + Rise(z);

    /// <summary>Colour of the ground. Each field has one colour.</summary>
    private static Color Fields(Vector3 at)
    {
        var column = (int)MathF.Floor(at.X / 15);
        var row = (int)MathF.Floor(at.Z / 90);
        return column % 3 == 0 ? Leaves : Tulips[((column * 5 + row * 7) % Tulips.Length + Tulips.Length) % Tulips.Length];
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("gale ring", 60));
        Dressing.Wood(s, Name, Land, scenery, 160, 56);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200), 44);
        Dressing.Birds(s, scenery, (0, 34, 150, 40), (14, 30, 320, 36));
        PutDistances(s, scenery, Signs.Distances("gale", 50, 500, 50, 2 * CourseHalfWidth - 2));
        foreach (var (i, side, z) in SidesOfCourse(20, 46))
        {
            var turbine = s.Put(
                "Turbine",
                GaleThings.Turbine,
                Paints.Matte,
                scenery,
                new Vector3(side * (34 + i % 3 * 12), 0, z),
                default,
                1 + i % 3 * 0.2f
            );
            var blades = s.Put("Blades", GaleThings.Blades, Paints.Matte, turbine, new Vector3(0, 24, -1.6f), new Vector3(0, 0, i * 40))
                .Add<RotateConstant>();
            blades.axis1 = Vector3.UnitZ;
            blades.angleSpeed = 2.2f;
        }
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        var target = Targets[LevelVersion];
        var flight = FlightStops.Begin(s, target);
        var side = Chance.Range(0, 2) * 2 - 1;
        foreach (var (share, metres) in (ReadOnlySpan<(float, float)>)[(0.22f, 2.4f), (0.6f, 3)])
        {
            Gust.Put(s, Stop(share * target), side, metres);
            // The ring hangs on the side that the wind comes from.
            AirRing.Build(s, Stop(share * target + Gust.Length * 0.75f, side * 5), new AirPlace(0));
            side = -side;
        }
        WindWheel.Put(s, Stop(0.42f * target, side * 7));
        // The last gust has a random strength.
        Gust.Put(s, Stop(target - CalmDistance - Gust.Length), side, Chance.Range(1.4f, 3));

        SceneObject Stop(float z, float sideways = 0) => flight.AddStop(s, new Vector3(sideways, Line.Lip, z));
    }
}

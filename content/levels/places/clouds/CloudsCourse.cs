namespace GameContent;

/// <summary>
/// Islands in the sky. There is no ground between the ramp and the target. Whirlwinds on alternating sides lift the vehicle, so that it
/// reaches the target.
/// </summary>
internal sealed class CloudsCourse() : FarCourse("Clouds")
{
    private const float IslandRadius = 92;

    /// <summary>Z coordinate of the first whirlwind.</summary>
    private const float FirstWhirlwind = 240;

    /// <summary>Distance between two whirlwinds along the course, in metres.</summary>
    private const float WhirlwindSpacing = 104;

    /// <summary>Distance of the third and all later whirlwinds from the middle of the course, in metres.</summary>
    private const float SideDistance = 6.5f;

    /// <summary>Smallest distance from a whirlwind to the target, in metres.</summary>
    private const float LastWhirlwindDistance = 120;

    /// <summary>Upward speed that a whirlwind gives, in metres per second.</summary>
    private const float Lift = 5;

    /// <summary>Y coordinate of the clouds below the course.</summary>
    private const float CloudHeight = -8;

    private static readonly Color White = Color.Hex("F6FAFF");
    private static readonly Color Shade = Color.Hex("A9C9F6");

    /// <summary>The sea, visible far below between the clouds.</summary>
    private static readonly Color SeaBelow = Color.Hex("3F93DE");

    private static readonly Color Rose = Color.Hex("FFE3E6");
    private static readonly Color Stone = Color.Hex("B58A6C");

    private static readonly Daylight HighSky = new("high sky")
    {
        Horizon = Color.Hex("FFF0D2"),
        Middle = Color.Hex("7FD6F2"),
        Top = Color.Hex("2A6BE0"),
        SunColor = Color.Hex("FFF0CC"),
        SunIntensity = 2.4f,
        SunDirection = new Vector3(-0.55f, -0.6f, 0.45f),
        Ambient = Color.Hex("B6BCD6"),
        HazeStart = 300,
        HazeEnd = 1500,
    };

    public override float[] Targets => [694, 697, 700];

    protected override Punchline Punchline => Punchline.Halo;

    public override Daylight Light => HighSky;

    protected override float JumpRise => 6;

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("F2C14E"),
        DeckLight = Color.Hex("F9D47A"),
        Arrow = Palette.White,
        Rail = Color.Hex("E8285E"),
        Post = Palette.White,
        Brace = Color.Hex("7B4FD0"),
        Heart = Palette.Yellow,
    };

    public override Islet Islet => new(
        Palette.GrassLight,
        Stone,
        (SkyThings.Cloud(0), new(-0.5f, -0.12f, 0.6f), 0.014f),
        (SkyThings.Cloud(1), new(0.5f, -0.1f, -0.6f), 0.014f),
        (SkyThings.Balloon(0), new(0.4f, 0.55f, 0.5f), 0.05f));

    protected override bool IsOnGround => true;

    // The target stands on a cliff.
    protected override bool IsAboveCourse => true;

    protected override PropKit Props => PropKit.Yard;

    protected override RampFoot BelowRamp => new();

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = static at =>
                Reach(at.X, at.Z) < 1.04f
                    ? Landscape.Meadow(at)
                    : CloudRise(at.X, at.Z) switch
                    {
                        > -2.2f => White,
                        > -3.8f => Rose,
                        > -5.4f => Shade,
                        _ => SeaBelow,
                    },
            Hills = static _ => White,
            Mountains = static (_, height, _) => height > 0.5f ? White : Shade,
            To = new Vector2(150, FarEnd),
        };

    /// <summary>Height of the landscape: a rock below the ramp, with clouds all around it.</summary>
    private static float HeightAt(float x, float z)
    {
        // The clouds below the course are flat. Rising ones would throw vehicles that land far too early up into the target.
        var clouds = CloudHeight + Maths.Lerp(-1, CloudRise(x, z), Maths.Clamp01((Math.Abs(x) - 20) / 25));
        return Maths.Lerp(-0.6f + 2 * Relief.Rough(x * 0.04f, z * 0.04f, 244), clouds, Maths.Clamp01((Reach(x, z) - 1) * 7));
    }

    /// <summary>How far the clouds rise above their usual height. Where they are low, they have the colour of the sea.</summary>
    private static float CloudRise(float x, float z) => 7 * Relief.Rough(x * 0.016f, z * 0.016f, 243) - 4;

    // Distance from the middle of the rock, where 1 is its edge.
    private static float Reach(float x, float z) =>
        MathF.Sqrt(x * x / (40 * 40) + (z + 62) * (z + 62) / (72 * 72)) + 0.07f * Relief.At(x * 0.05f, z * 0.05f, 242);

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Meadow(s, scenery);

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        s.Put("Ring", s.Shared("mesh clouds ring", () => Land.Ring("clouds ring", 60)), Land.Surface, scenery).WithoutShadow();
        Dressing.Clouds(s, scenery, new Vector3(0, -20, 250), 46);
        Dressing.Balloons(s, scenery, (30, 24, 120, 0.8f), (-34, 34, 240, 1), (32, 30, 380, 0.9f), (-30, 12, 470, 0.8f));
        Dressing.Birds(s, scenery, (0, 34, 150, 40), (14, 26, 320, 36));
        // Small clouds just below the course show the player's speed.
        for (var i = 0; i < 24; i++)
            s.Put(
                    "Puff",
                    SkyThings.Cloud(i % 4),
                    Paints.Matte,
                    scenery,
                    new Vector3(i * 37 % 56 - 28, CloudHeight - 2, 40 + i * 22),
                    new Vector3(0, i * 83, 0),
                    0.35f + i % 5 * 0.12f
                )
                .WithoutShadow();
        for (var i = 0; i < 18; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 36 + i * 34f;
            var island = s.Put(
                "Island",
                SkyThings.Island(i % 4, 12),
                Paints.Matte,
                scenery,
                new Vector3(side * (34 + i * 7 % 30), i * 11 % 26 - 12, z),
                new Vector3(0, i * 71, 0),
                0.8f + i % 3 * 0.35f
            );
            s.Put(
                "Tree",
                i % 3 == 0 ? Plants.Pine(i % 3) : Plants.Round(i % 3),
                Paints.Airy,
                island,
                new Vector3(4, -0.2f, 3),
                default,
                1.2f
            );
            s.Put(
                i % 2 == 0 ? "House" : "Tree",
                i % 2 == 0 ? Things.House(i % 3) : Plants.Round(1),
                Paints.Matte,
                island,
                new Vector3(-3, -0.2f, -2),
                new Vector3(0, i * 50, 0),
                i % 2 == 0 ? 0.9f : 1.3f
            );
            var drift = island.Add<Swaying>();
            drift.reach = new Vector3(0, 1.4f, 0);
            drift.period = 8 + i % 4;
            drift.phase = i * 0.21f;
        }
    }

    private static Mesh Cliff() => new MeshBuilder(2410) { Variation = 0.06f }.Build("home cliff", static mesh =>
    {
        for (var i = 0; i < 27; i++)
        {
            var x = (i % 9 - 4) * 3.9f;
            var row = i / 9;
            mesh.Paint(
                    row == 0 ? Color.Hex("C69C7A")
                    : row == 1 ? Stone
                    : Color.Hex("94705C")
                )
                .Box(new(x * (1 - row * 0.12f), -4.4f - row * 8, 1.5f + i * 5 % 3 * 0.6f), new(4.4f, 8.6f - i * 7 % 4, 5));
        }
    });

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        var island = s.Put("Home", SkyThings.Island(0, IslandRadius), Paints.Matte, goal, new Vector3(0, 0, IslandRadius - 6));
        island.Add<MeshCollider>().Mesh = SkyThings.Island(0, IslandRadius);
        // The cliff stops vehicles that fly too low.
        var cliff = s.Put("Cliff", s.Shared("mesh home cliff", Cliff), Paints.Matte, goal, new Vector3(0, 0, -3));
        cliff.AddSolid(new Vector3(0, CloudHeight / 2, 2), new Vector3(2 * CourseHalfWidth, -CloudHeight, 4));
        Ambience.Crowd(s, goal, new Vector3(0, 3, 40));
        PropField.Build(s, goal, new Vector3(0, 0, 36), 5);
        Stands.Frame(s, goal, CourseHalfWidth + 3, 14, 3);
        // The first whirlwind is in the middle, where every vehicle meets it.
        var number = 0;
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var z = FirstWhirlwind; z < Targets[LevelVersion] - LastWhirlwindDistance; z += WhirlwindSpacing, number++)
            Whirlwind.Put(
                s,
                goal,
                new Vector3(number == 0 ? 0 : (number % 2 == 0 ? side : -side) * SideDistance, 0, z - Targets[LevelVersion]),
                Lift
            );
    }
}

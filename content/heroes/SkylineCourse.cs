/*
 * Builds a night flight from a ledge 62 metres up, with drones to hit on the way and lit towers on
 * both sides. LevelVersion picks one distance from Targets, and towers, lanterns, flight path and
 * winners' stage are all placed by it, so they move together when a distance changes. The light is
 * chosen separately, by the version modulo three.
 */
namespace GameContent;

/// <summary>A diving tower above a town at night, from which superheroes jump.</summary>
internal sealed class SkylineCourse() : StreetCourse("Skyline")
{
    private const float Top = 62;

    /// <summary>Bright moonlight, so that the drones stand out against the dark sky.</summary>
    private static readonly Daylight BrightMoonlight = Daylight.Moonlight with
    {
        Name = "villains' moonlight",
        SunColor = Color.Hex("DCD8FF"),
        SunIntensity = 3.2f,
        Ambient = Color.Hex("C4BEF4"),
        Horizon = Color.Hex("F07FB0"),
        Middle = Color.Hex("6648C4"),
        Top = Color.Hex("171A66"),
    };

    /// <summary>
    /// Keeps the sun and ambient light of BrightMoonlight and changes only the sky. Static fields
    /// are set in the order they are written, so BrightMoonlight has to stay above this one and
    /// Emerald.
    /// </summary>
    private static readonly Daylight Crimson = BrightMoonlight with
    {
        Name = "crimson night",
        Horizon = Color.Hex("E8594F"),
        Middle = Color.Hex("7A2A66"),
        Top = Color.Hex("1C0F3C"),
    };

    private static readonly Daylight Emerald = BrightMoonlight with
    {
        Name = "villain's night",
        Horizon = Color.Hex("7ADB6A"),
        Middle = Color.Hex("1F6A6E"),
        Top = Color.Hex("0B1838"),
    };

    /// <summary>
    /// Indexed by LevelVersion, which must therefore lie between 0 and 5. The first steps are about
    /// 100 metres, the last ones only 3 or 4.
    /// </summary>
    public override float[] Targets => [262, 365, 460, 464, 467, 470];

    public override Daylight Light => BrightMoonlight;

    /// <summary>The light of a level: always night, in one of three colours.</summary>
    public override Daylight LightOf(int version) => (version % 3) switch { 0 => Light, 1 => Crimson, _ => Emerald };

    public override Islet Islet =>
        new(
            Palette.Grass,
            Palette.GrassDark,
            (Things.House(0), new(-0.4f, 0, 0.6f), 0.05f),
            (Things.House(1), new(0.2f, 0, 0.64f), 0.05f),
            (Things.House(2), new(0.2f, 0, -0.6f), 0.05f)
        );

    protected override RampLine Line => TakeOff.Edge(Top);

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("2E93D2"),
        DeckLight = Color.Hex("4DACE4"),
        Rail = Color.Hex("F2407F"),
        Post = Palette.White,
        Brace = Color.Hex("F2407F"),
    };

    protected override bool BeginsOnPad => false;

    protected override float SlowMotionLength => 7;

    protected override GroundCover Paving => Plaza.Villains;

    /// <summary>
    /// Created once per course, so nothing in it may depend on the level. Height ignores x: the
    /// ground is level from side to side and changes only along the course.
    /// </summary>
    protected override Landscape Land { get; } = new()
    {
        IsDark = true,
        Height = static (_, z) => Rise(z),
        Paint = static at => Relief.At(at.X * 0.05f, at.Z * 0.05f, 73) > 0.15f ? Color.Hex("1FA08C") : Color.Hex("4A46D0"),
        Hills = static _ => Color.Hex("4A4C9A"),
        Mountains = static (_, height, _) => Color.Lerp(Color.Hex("4A4C9A"), Color.Hex("8A5CB8"), height),
        To = new Vector2(150, FarEnd),
    };

    protected override Landmark Landmark => VillainClown.Head;

    /// <summary>The ramp's end is high above the ground, so nothing is placed below it.</summary>
    protected override RampFoot? BelowRamp => null;

    /// <summary>There are no rings or other rewards in the air. Heroes hit drones instead.</summary>
    protected override Gift[] Gifts => [];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        TakeOff.Build(s, new Vector3(0, Top, -1.3f));
        Lookout.Put(s, scenery, new Vector3(-0.6f, Top + 2.9f, 5.4f), -10);
        Lookout.Put(s, scenery, new Vector3(2.7f, Top + 1, 6), 35);
        Pursuers.PutDrones(s, scenery);
        NightThings.PutLanterns(s, scenery, 25, Targets[LevelVersion] + 50);
        new HeroFlightPath(First: 45, Spacing: 36, Sideways: 7.5f, Drone.Build)
        {
            SideChangeChance = 0.6f,
            Coins = 2,
            CoinsOnlyDistance = 80,
        }.Build(s, Top, Targets[LevelVersion]);
        // Upgrade level, speed and sink rate. Level 0 flies 34 / 7.5, about 4.5 metres for each
        // metre it sinks, level 12 already 12.8, and level 200 about 17.
        FlightStrength.Put(s, (0, 34, 7.5f), (4, 39, 4.9f), (7, 40, 3.8f), (12, 41, 3.2f), (40, 43, 2.8f), (200, 44.5f, 2.6f));
    }

    /// <summary>Lit towers on both sides of the course.</summary>
    protected override void PutHouses(SceneBuilder s, SceneObject scenery)
    {
        // The fixed seed repeats the same row of towers. Each tower draws its shift along z first
        // and its size second, so another draw in between changes all that follow.
        var source = new ChanceSource(1643);
        var number = 0;
        for (var z = 30f; z < Targets[LevelVersion] + 190; z += 27)
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Put(34, 0.62f);
                // Put has already raised number when this is tested: 1 after the first tower, so a
                // far one follows, then 3, so none does. Later every third near tower gets one, on
                // alternating sides.
                if (number % 4 < 2)
                    Put(66, 1.05f);

                void Put(float distance, float size) =>
                    s.Put(
                        "Tower",
                        NeonThings.Tower(number++ * 5 % NeonThings.Towers),
                        Paints.Shining,
                        scenery,
                        new Vector3(side * distance, 0, z + source.Range(-4f, 4f)),
                        new Vector3(0, side * 90, 0),
                        size * source.Range(0.85f, 1.1f)
                    );
            }
        }
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        // The ground height is taken where the stage stands, beyond the target, because the land
        // can rise along z.
        WinnersStage.Put(
            s,
            goal,
            Land.Height(0, Targets[LevelVersion] + WinnersStage.Behind),
            HeroStands.Plate,
            Color.Hex("7A3CD0"),
            Palette.Cyan
        );
        PropField.Build(s, goal, new Vector3(0, 0, -24), 3);
        LayHeaps(s, goal, 130, -30);
    }
}

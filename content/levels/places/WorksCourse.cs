namespace GameContent;

/// <summary>A part of a town that is being demolished, in low sunlight. Players help by crashing into towers and walls.</summary>
internal sealed class WorksCourse() : Course("Works")
{
    private static readonly Color Dust = Color.Hex("F0C983");
    private static readonly Color DustDark = Color.Hex("E0B06A");
    private static readonly Color Asphalt = Color.Hex("8F857F");
    private static readonly Color DryGrass = Color.Hex("86C84C");

    public override float[] Targets { get; init; } = [234, 425, 590, 630, 667, 712];

    public override Islet Islet => new(
        Dust,
        Color.Hex("B98D5C"),
        (SiteThings.Flats(1), new(-0.25f, 0, 0.66f), 0.03f),
        (SiteThings.Flats(2), new(0.2f, 0, 0.7f), 0.026f),
        (SiteThings.Crane, new(0.42f, 0, 0.55f), 0.021f),
        (SiteThings.Barrier, new(0.3f, 0, -0.55f), 0.1f));

    public override Islet IsletOf(int version) => version % 2 == 0 ? Islet : Islet with { Ground = Palette.Snow, Rim = Snowfall.Shade };

    /// <summary>A deep blue sky, a low sun, and blue shadows on the snow.</summary>
    private static readonly Daylight Frosty = Daylight.Winter with
    {
        Name = "frosty town",
        Horizon = Color.Hex("86CBFF"),
        Middle = Color.Hex("2F8EF2"),
        Top = Color.Hex("0F48BE"),
        SunColor = Color.Hex("FFE0B4"),
        Ambient = Color.Hex("7C9AE6"),
        HazeEnd = 4600,
    };

    public override Daylight Light => Daylight.ClearAfternoon;

    protected override float JumpRise => 34;

    protected override RampLine Line => new() { Length = 75, Drop = 26, KickerAngle = 16, Kick = 16 };

    protected override CourseLook RampLook => IsWinter ? RampLooks.Piste : RampLooks.Scaffold;

    private static readonly Landscape Dry = new()
    {
        Height = HeightAt,
        Paint = Ground,
        Lakes = new Lakes(-60, 690, Lakes.BeforeTown),
        To = new Vector2(150, FarEnd),
    };
    private static readonly Landscape Snowy = new()
    {
        Season = " in winter",
        Height = HeightAt,
        Paint = Snow,
        Hills = Snow,
        Shore = Palette.Snow,
        Lakes = new Lakes(-60, 690, Lakes.BeforeTown) { IsFrozen = true },
        To = new Vector2(150, FarEnd),
    };

    /// <summary>
    /// Whether there is snow. If a season applies, this is so in winter, otherwise in every second version of this level.
    /// </summary>
    private static bool IsWinter => Seasons.Now is null ? LevelVersion % 2 == 1 : Seasons.IsWinter;

    protected override Season? Frost => IsWinter ? Seasons.Winter : null;

    protected override Landscape Land => IsWinter ? Snowy : Dry;

    protected override Daylight SecondLight => Frosty;

    protected override Vector3[] Billboards { get; } = [new(-33, 0, 92), new(33, 0, 124), new(-33, 0, 198), new(33, 0, 232)];

    protected override (GroundCover, float, float)[] Covers => IsWinter
        ? [(Snowfall.Yard, -150, 0), (Snowfall.Street, 0, LevelEnd)]
        : [(Site.Yard, -150, 0), (Site.Street, 0, LevelEnd)];

    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, 11) * 4 + 1) * Maths.Clamp01((Math.Abs(x) - CourseHalfWidth - 16) / 50) + Rise(z);

    private static Color Snow(Vector3 at) => Relief.At(at.X * 0.04f, at.Z * 0.04f, 7) switch
    {
        > 0.2f => Color.Hex("9CC0FA"),
        < -0.4f => Color.Hex("F8CFE4"),
        _ => Palette.Snow,
    };

    private static Color Ground(Vector3 at)
    {
        var patch = Relief.At(at.X * 0.04f, at.Z * 0.04f, 7);
        // Keep the ground behind the ramp's end green. It fills half the frame at take-off, and bare earth would make the background brown.
        if (at.Z < 0)
            return Color.Lerp(DryGrass, Palette.Grass, patch);
        // Paint the remains of a street.
        if (Math.Abs(at.X) < 9 && patch < 0.45f)
            return patch > 0 ? Asphalt : Color.Lerp(Asphalt, DustDark, 0.25f);
        return Math.Abs(at.X) > 26 + patch * 6 ? Color.Lerp(DryGrass, Palette.Grass, patch) : patch > 0.1f ? Dust : DustDark;
    }

    protected override int RampCoins => 5;

    protected override string Aim => "aim_crates";

    /// <summary>Hanging crates on one side of the course. They lift vehicles that fly on that side.</summary>
    private static readonly Gift Bundles = new()
    {
        Rings = [],
        Others = [new(Gift.RingDistance, AirCrates.AddTo), new(Gift.RingDistance + 0.8f, AirCrates.AddTo, 1.1f)],
        Trail = AirTrail.Into(Gift.RingDistance, worth: 5),
    };

    /// <summary>Distance from the middle of the course to the rings, in metres.</summary>
    private const float LaneOffset = 7;

    /// <summary>How far the rings sway to each side, in metres.</summary>
    private const float LaneSwing = 1.2f;

    /// <summary>
    /// The first and the last ring are on the same side of the course. They push the vehicle with only this fraction of the usual strength.
    /// A player who stays on that side misses the second ring and doesn't reach the target.
    /// </summary>
    private const float OuterRingStrength = 0.6f;

    /// <summary>Rings that sway in the wind, as the target does. A vehicle that stays in the middle misses all of them.</summary>
    private static readonly Gift Lane = new()
    {
        Rings =
        [
            new(LaneOffset, 0, OuterRingStrength) { Swing = LaneSwing },
            new(-LaneOffset, 1.5f) { Swing = LaneSwing },
            new(LaneOffset, 3, OuterRingStrength) { Swing = LaneSwing },
        ],
    };

    protected override Gift[] Gifts => LevelVersion == 0 ? [Bundles] : [Lane];

    protected override Heap[] HeapsBehind => IsWinter ? [Heap.Sacks, Heap.Barrels] : [Heap.Cabins, Heap.Barrels];

    protected override Backstop Backstop => IsWinter ? Backstop.Sacks : Backstop.Cabins;

    protected override Punchline Punchline => IsWinter ? Punchline.Penguin : Punchline.Raccoon;

    protected override RampFoot BelowRamp => RampFoot.Site;

    protected override Mesh[] BesideStart => [PileThings.Sack(0), Things.Barrel(0), PileThings.Sack(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("works ring", 110));
        Dressing.Wood(s, Name, Land, scenery, 500, CourseHalfWidth + 40, static (x, _) => Math.Abs(x) > 100);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        Dressing.Town(s, Name, Land, scenery, 30, FarEnd);
        Dressing.Balloons(s, scenery, (30, 40, 130, 0.8f), (-38, 52, 260, 1));
        PutDistances(s, scenery, Signs.Distances("works", 50, 500, 50, 2 * CourseHalfWidth - 2));
        Dressing.Fence(s, Name, scenery, CourseHalfWidth + 1, 16, FarEnd - 200, 3.2f, static i => i % 9 == 8 ? null : SiteThings.Barrier);
        // The cranes' arms point away from the course, because vehicles fly at the height of the arms.
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(27, 66, -65), (-46, 205, 115), (30, 300, 60), (-28, 430, -120)])
        {
            var crane = s.Put("Crane", SiteThings.Crane, Paints.Matte, scenery, new Vector3(x, 0, z), new Vector3(0, turn, 0));
            var ball = s.Put("Ball", SiteThings.WreckingBall, Paints.Matte, crane, new Vector3(17, 33.6f, 0)).Add<ObstacleRotate>();
            ball.angleDiff = 14;
            ball.speed = 0.45f;
            ball.deltaStartTime = z;
        }
        // Hide the things beside the course when the camera is close to them, as it is when a vehicle slides along the fence.
        var beside = s.Object("Beside", scenery);
        beside.Add<ClearView>().bySize = true;
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 30 + i * 42f;
            s.Put("Container", SiteThings.Container(i), Paints.Matte, beside, new Vector3(side * 23, 0, z));
            s.Put("Container", SiteThings.Container(i), Paints.Matte, beside, new Vector3(side * 23, 2.75f, z));
            if (i % 4 == 1)
            {
                s.Put(
                    "Rubble",
                    SiteThings.Rubble(i % 3),
                    Paints.Matte,
                    beside,
                    new Vector3(-side * 24, 0, z + 8),
                    new Vector3(0, i * 50, 0),
                    1.3f
                );
                SmokeLooks.ChimneySmoke(s.Object("Smoke", scenery, new Vector3(-side * 24, 1.2f, z + 8)), Color.Hex("8A7484"));
            }
            if (i % 3 == 0)
                s.Put("Digger", SiteThings.Digger, Paints.Matte, beside, new Vector3(-side * 24, 0, z + 18), new Vector3(0, side * 110, 0));
        }
    }

    /// <summary>
    /// Adds heaps and buildings in front of the target. Vehicles that fly high enough to reach the target pass over them. All other
    /// vehicles are stopped by them.
    /// </summary>
    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        var quarter = BeforeWall(s, goal);
        LayHeaps(s, quarter, 60, to: -86);
        PropField.Lay(s, quarter, -22, -5);
        PropField.Lay(s, goal, 18, 38, HeapsBehind);
        Structures.Build(
            s,
            quarter,
            [(-5, -64, 3), (5, -55, 4), (-1, -44, 3), (-11, -34, 6), (10, -31, 5), (-5.5f, -29, 3)],
            [(0, -78, 9), (0, -50, 11)]);
    }
}

namespace GameContent;

/// <summary>A stunt show among meadows at noon, with heaps of crates and barrels, crowded grandstands and balloons.</summary>
internal sealed class YardCourse() : Course("Yard")
{
    public override float[] Targets { get; init; } = [144, 285, 530, 520, 599, 588];

    /// <summary>The second version of this level has golden light, which suits its ripe fields.</summary>
    protected override Daylight SecondLight => Daylight.Afternoon;

    public override Islet Islet => new(
        Palette.Grass,
        Palette.GrassDark,
        (Plants.Round(0), new(-0.5f, 0, 0.6f), 0.1f),
        (Plants.Round(1), new(0.3f, 0, 0.66f), 0.11f),
        (Things.Crate, new(0.3f, 0.06f, -0.5f), 0.14f),
        (Things.Crate, new(0.08f, 0.06f, -0.62f), 0.14f))
    {
        RampHeight = 0.75f,
    };

    public override Islet IsletOf(int version) =>
        version % 2 == 0 ? Islet : Islet with { Ground = Color.Hex("F0C94E"), Rim = Color.Hex("D8AE58") };

    /// <summary>Later versions have farther targets, so the ramp throws vehicles higher.</summary>
    protected override float JumpRise => LevelVersion == 0 ? 27 : 40;

    protected override RampLine Line => new() { Length = 75, Drop = 21, Kick = 16 };

    protected override CourseLook RampLook => IsRipe ? RampLooks.Barn : RampLooks.Stunt;

    /// <summary>The lakes beside the course. Near the last houses they are farther from the course, to leave room for the houses.</summary>
    private static readonly Lakes Lakes = new(84, 690, static z => 38 + 36 * Maths.Clamp01(2 - Math.Abs(z - 335) / 22));

    private static readonly Landscape Spring = new() { Height = HeightAt, Lakes = Lakes, To = new Vector2(150, FarEnd) };
    private static readonly Landscape Harvest = new()
    {
        Season = " at harvest",
        Height = HeightAt,
        Lakes = Lakes,
        Paint = Landscape.Fields,
        Hills = Landscape.Fields,
        To = new Vector2(150, FarEnd),
    };

    /// <summary>Whether it is harvest time. This is so in every second version of this level, unless a season applies.</summary>
    private static bool IsRipe => LevelVersion % 2 == 1 && Seasons.Now is null;

    protected override Landscape Land => IsRipe ? Harvest : Spring;

    protected override Vector3[] Billboards { get; } = [new(29, 0, 70), new(-29, 0, 94), new(29, 0, 226), new(-29, 0, 252)];

    protected override (GroundCover, float, float)[] Covers => IsRipe
        ? [(Stubble.Uncut, -150, 0), (Stubble.Cut, 0, LevelEnd)]
        : [(Lawn.Wild, -150, 0), (Lawn.Mown, 0, LevelEnd)];

    /// <summary>Height of the ground. The course itself is level, and the ground beside it is hilly.</summary>
    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f) * 5 + 2) * Maths.Clamp01((Math.Abs(x) - CourseHalfWidth - 16) / 40) + Rise(z);

    protected override int RampCoins => 5;

    protected override string Aim => LevelVersion == 0 ? "aim_target" : "aim_swing";

    /// <summary>
    /// Two rings that swing from one side of the course to the other, in opposite directions. Players must aim at where each ring will
    /// be, not at where it is.
    /// </summary>
    private static readonly Gift Pendulum = new()
    {
        Rings = [new(Gift.RingDistance) { ComesOver = true }, new(-5, 1.35f) { ComesOver = true }],
        Line = 72,
    };

    /// <summary>A ring that pushes vehicles so hard that players who catch it win the first level without any upgrades.</summary>
    private static readonly Gift StrongRing = new() { Rings = [new(Gift.RingDistance, 0, 2)] };

    protected override Gift[] Gifts => LevelVersion == 0 ? [Gift.Gate, StrongRing] : [Pendulum];

    /// <summary>
    /// In the first version of this level, the first ring hangs on the right. There the vehicle hides neither the ring nor the target.
    /// </summary>
    protected override int GiftSide => LevelVersion == 0 ? 1 : base.GiftSide;

    /// <summary>The kinds of things that fly up at a crash. Sacks are left out, because they are flat and hard to see.</summary>
    protected override Heap[] Thrown => IsRipe ? [Heap.Bales, Heap.Barrels, Heap.Crates, Heap.Barrels] : base.Thrown;

    protected override Heap[] HeapsBehind => IsRipe ? [Heap.Sacks, Heap.Bales, Heap.Barrels] : [Heap.Tyres, Heap.Barrels, Heap.Crates];

    protected override Color[] Awnings => IsRipe ? [Palette.Green, Palette.Arrow] : base.Awnings;

    protected override Backstop Backstop => LevelVersion % 2 == 0 ? Backstop.Straw : Backstop.Tyres;

    protected override RampFoot BelowRamp =>
        new() { HasPond = true, Large = [Things.Tyres(1), Things.House(0), Things.Bale, Things.House(2)] };

    protected override Mesh[] BesideStart => Tyres;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("yard ring"));
        Dressing.Wood(s, Name, Land, scenery, 1000, CourseHalfWidth + 17);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        // Editions in which drivers fly without their vehicle have other balloons, from which shirts hang.
        if (!EditionSet.Divers.HasCurrent)
            Dressing.Balloons(
                s,
                scenery,
                (15, 19, 34, 0.5f),
                (-17, 16, 58, 0.55f),
                (26, 25, 70, 0.7f),
                (-31, 35, 120, 0.85f),
                (40, 44, 210, 1),
                (-24, 22, 235, 0.65f),
                (-52, 52, 330, 1.1f),
                (34, 30, 390, 0.8f)
            );
        Dressing.Birds(s, scenery, (0, 34, 130, 44), (-10, 42, 300, 52));
        PutDistances(s, scenery, Signs.Distances("yard", 50, 500, 50, 2 * CourseHalfWidth - 2));
        Dressing.Fence(s, Name, scenery, CourseHalfWidth + 1, 14, FarEnd - 200, Signs.BoardLength, static i => Signs.Board(i / 2));
        foreach (
            var (kind, x, z, turn) in (ReadOnlySpan<(int, float, float, float)>)
                [(0, 46, 44, 200), (1, 58, 62, 150), (2, -50, 40, 160), (0, -62, 66, 210), (1, -46, 320, 170), (2, 52, 350, 190)]
        )
        {
            var house = Things.PutHouse(s, scenery, kind, new Vector3(x, HeightAt(x, z) - 0.2f, z), turn);
            if (kind != 1)
                SmokeLooks.ChimneySmoke(s.Object("Smoke", house, new Vector3(1.4f, 5.6f, 1)), Palette.White);
        }
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayHeaps(s, goal, 50);
        SeatOnlookers(s, goal, 112, to: -60);
        PropField.Lay(s, goal, 16, 90, HeapsBehind);
        // The grandstands continue behind the target, as a background for winners.
        for (var i = 0; i < 5; i++)
        {
            var z = -48 + i * (Stands.Length + 3);
            Stands.Put(s, goal, new Vector3(CourseHalfWidth + 3, 0, z), 90, i, solid: i < 3, cloths: Awnings);
            Stands.Put(s, goal, new Vector3(-CourseHalfWidth - 3, 0, z), -90, i + 1, solid: i < 3, cloths: Awnings);
        }
        Ambience.Crowd(s, goal, new Vector3(0, 3, -20));
        for (var i = 0; i < 8; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                        "Banner",
                        Signs.Banner(i),
                        Paints.Airy,
                        goal,
                        new Vector3(side * (CourseHalfWidth - 0.5f), 0, -60 + i * 12),
                        new Vector3(0, side < 0 ? 0 : 180, 0)
                    )
                    .Add<ClearView>();
    }
}

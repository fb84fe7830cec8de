namespace GameContent;

/// <summary>A film set. The jump is a stunt, and the crew and its equipment stand along the course.</summary>
internal sealed class StudioCourse() : StreetCourse("Studio")
{
    /// <summary>The first target is farther away than most vehicles fly. They land before it and drive through the film set.</summary>
    public override float[] Targets { get; init; } = [358, 577, 650];

    /// <summary>Evening light with a blue horizon below the violet sky. The lakes reflect the blue.</summary>
    private static readonly Daylight Clear = Daylight.Dusk with
    {
        Name = "film evening",
        Horizon = Color.Hex("A4C8FF"),
        HazeStart = 260,
        HazeEnd = 5200,
    };

    public override Daylight Light => Clear;

    protected override bool HasLakes => true;

    protected override CourseLook RampLook => RampLooks.Premiere;

    protected override string Aim => "aim_gold";

    /// <summary>Distance from the middle of the course to the weak rings, in metres. Vehicles that fly straight on miss them.</summary>
    private const float NearRingDistance = 6.3f;

    /// <summary>How strongly the weak rings push the vehicle, relative to other rings.</summary>
    private const float NearRingStrength = 0.3f;

    /// <summary>
    /// The player can choose between a golden ring far to one side and a weak ring on the other side, closer to the middle of the course.
    /// After that, there is another such choice with the sides swapped.
    /// </summary>
    protected override Gift[] Gifts { get; } =
    [
        new()
        {
            Rings =
            [
                new(Gift.FarRingDistance) { IsGold = true }, new(-NearRingDistance, 0, NearRingStrength),
                new(-Gift.FarRingDistance, 1.9f) { IsGold = true }, new(NearRingDistance, 1.9f, NearRingStrength),
            ],
        },
    ];

    protected override GroundCover Paving => Plaza.FilmSet;

    public override Islet Islet => new(
        Palette.Sand,
        Color.Hex("5B2FA8"),
        (FilmTrolley.FilmCamera, new(0.2f, 0.2f, -0.58f), 0.32f),
        (Things.Barrel(0), new(-0.2f, 0.1f, -0.62f), 0.16f),
        (Plants.Round(1), new(-0.3f, 0, 0.66f), 0.1f));

    protected override Color[] Awnings { get; } = [Color.Hex("7A4FD0"), Palette.Yellow];

    protected override Backstop Backstop => Backstop.Fronts;

    protected override Mesh[] BesideStart => [Things.Barrel(0), Things.Barrel(1), FilmTrolley.FilmCamera];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        DressLand(s, scenery);
        var line = Line.Points();
        foreach (var at in (ReadOnlySpan<int>)[30, 52])
            BoostPad.Put(s, scenery, line[at], line[at + 4]);
        FilmTrolley.Build(s, scenery);
        Boulder.Build(s, scenery);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 3; i++)
                LightBoard.Put(s, scenery, i, new Vector3(side * 19, 0, 36 + i * 34), side * 90);
            for (var i = 0; i < 3; i++)
                Stands.Put(s, scenery, new Vector3(side * 24, 0, 36 + i * 34), side * 90, i);
        }
        // Houses behind the set, built for the next film.
        foreach (var (i, side, z) in SidesOfCourse(142, 30))
            Things.PutHouse(s, scenery, i % 3, new Vector3(side * 30, 0, z), side * -90, 1.3f);
        FilmSounds.Build(s, scenery, line[^1]);
        StudioSign.Build(s, scenery, line[0]);
        FinalCut.Build();
        Fireworks.Build(s);
    }

    /// <summary>Kinds of heaps along the course. Those near the target are low, so that the film crew is visible above them.</summary>
    protected override Heap[] Heaps { get; } = [Heap.Balls, Heap.Bales, Heap.Crates, Heap.Barrels, Heap.Tyres];

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayHeaps(s, goal, TownEnd);
        SeatOnlookers(s, goal, TownEnd);
        FilmCrew.Build(s, goal);
        Pyrotechnics.Build(s, goal);
    }
}

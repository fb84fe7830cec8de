namespace GameContent;

/// <summary>
/// A course from a cliff onto a ship, along its deck and off its bow. The target stands in the open sea, so vehicles that fall
/// short land in the water.
/// </summary>
internal sealed class CarrierCourse() : FarCourse("Carrier")
{
    /// <summary>Z coordinate of the ship's stern.</summary>
    private const float Stern = 64;

    /// <summary>Z coordinate of the ship's bow at the player's first visit.</summary>
    private const float FirstBow = 262;

    /// <summary>
    /// Z coordinate of the ship's bow at later visits. Vehicles are faster then and land farther along the deck. They would fly past the
    /// bow of a shorter ship and fall into the sea.
    /// </summary>
    private const float LaterBow = 440;

    /// <summary>Height at which vehicles fly over the ship and drive along its deck, for each Z coordinate.</summary>
    private static readonly Curve Passing = Curve.Lines(
        (95, 20),
        (130, 18.4f),
        (150, 16.5f),
        (170, 13.5f),
        (205, 8.4f),
        (240, 8.8f),
        (FirstBow, 10.5f)
    );

    private const float BeachRadius = 62;

    private static readonly (int Kind, float X, float Z, float Radius)[] Islands =
    [
        (3, -66, 120, 20), (4, 78, 210, 24), (5, -84, 300, 26), (6, 60, 340, 18), (1, -52, 400, 14), (7, 96, 60, 22),
    ];

    private static readonly Daylight Harbour = Daylight.Morning with
    {
        Name = "harbour",
        Horizon = Color.Hex("FFE9C9"),
        Middle = Color.Hex("7FC9F0"),
        Top = Color.Hex("2C6FD0"),
        SunColor = Color.Hex("FFE6B8"),
        SunDirection = new Vector3(-0.6f, -0.5f, 0.4f),
    };

    private static float Bow => LevelVersion > 0 ? LaterBow : FirstBow;

    public override float[] Targets => [623, 626, 629];

    protected override Punchline Punchline => Punchline.Gull;

    public override Daylight Light => Harbour;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Steel,
        Deck = Color.Hex("5B6C8C"),
        DeckLight = Color.Hex("6A7C9E"),
        Rail = Palette.Yellow,
        RailLight = Palette.Dark,
        Post = Palette.RailRed,
        Brace = Palette.White,
        Heart = Palette.RailRed,
    };

    public override Islet Islet => new(
        Palette.Water,
        Palette.SteelBlue,
        (SeaThings.Lighthouse, new(-0.45f, 0, 0.6f), 0.05f),
        (SeaThings.Buoy, new(0.35f, 0, 0.55f), 0.12f),
        (SkyThings.Plane, new(0.15f, 0.2f, -0.55f), 0.09f));

    protected override RampFoot BelowRamp => new() { Higher = 2, Plant = static i => SeaThings.Palm(i % 3) };

    /// <summary>A flat jump that leads onto the deck.</summary>
    protected override RampLine Line => new() { Length = 84, Drop = 22, Kick = 16, KickerAngle = 2, Lip = 11 };

    protected override float JumpRise => 1;

    protected override bool IsOnGround => true;

    protected override Gift[] Gifts { get; } = [Gift.Ring];

    protected override float GiftsFrom => Bow + 50;

    protected override PropKit Props => PropKit.Yard;

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = static at => at.Y < 0.9f ? Beach.Dry : Landscape.Meadow(at),
            From = new(-75, -225),
            To = new(75, 75),
        };

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Surf(s, scenery);

    private static float HeightAt(float x, float z) =>
        Maths.Clamp((1 - Reach(x, z)) * 30, -9, 7 + 3 * Relief.Rough(x * 0.03f, z * 0.03f, 221));

    // Distance from the middle of the rocky island on which the ramp stands. 1 is the island's shore.
    private static float Reach(float x, float z) =>
        MathF.Sqrt(x * x / (56 * 56) + (z + 76) * (z + 76) / (84 * 84)) + 0.05f * Relief.At(x * 0.05f, z * 0.05f, 222);

    private static float ShoreAt(Vector2 at, float target)
    {
        var nearest = Math.Min((Reach(at.X, at.Y) - 1) * 60, SeaThings.ShoreOf(0, BeachRadius, at - new Vector2(0, target + BeachRadius)));
        foreach (var (kind, x, z, radius) in Islands)
            nearest = Math.Min(nearest, SeaThings.ShoreOf(kind, radius, at - new Vector2(x, z)));
        return nearest;
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        var target = Targets[LevelVersion];
        BayCourse.AddSea(s, scenery, "carrier", target, at => ShoreAt(at, target));
        Carrier.Put(s, scenery, Stern, Bow, BayCourse.Sea);
        HangGifts(s, scenery);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 250), 40);
        Dressing.Birds(s, scenery, (0, 30, 90, 40), (-20, 26, 260, 34), (10, 30, 380, 30));
        foreach (var (kind, x, z, radius) in Islands)
            BayCourse.AddIsland(s, scenery, kind, new Vector3(x, BayCourse.Sea, z), radius);
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 90 + i * 32f;
            BayCourse.Float(
                s.Put(
                    "Boat",
                    i % 3 == 0 ? SeaThings.Buoy : SeaThings.SailBoat(i),
                    Paints.Floating,
                    scenery,
                    new Vector3(side * (26 + i * 7 % 20), BayCourse.Sea, z),
                    new Vector3(0, i * 71, 0),
                    1.3f
                ),
                i
            );
        }
    }

    /// <summary>Coins that lead to one side of the ship, and crates on the other.</summary>
    private static void HangGifts(SceneBuilder s, SceneObject scenery)
    {
        var gifts = s.Object("Gifts", scenery);
        gifts.Add<ClearView>().near = 8;
        var side = Chance.Range(0, 2) * 2 - 1;
        foreach (var from in (ReadOnlySpan<float>)[98, 140, 206])
        {
            for (var i = 0; i < 6; i++)
                AirCoins.Add(s, gifts, At(side * (1.5f + i), from + i * 6), AirCoins.Reach, 6, i);
            AirCrates.Build(s, s.Object("Bundle", gifts, At(-side * 5.5f, from + 18)));
            side = -side;
        }

        static Vector3 At(float x, float z) => new(x, Passing.At(z), z);
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        // An island for winners to land on.
        var island = s.Put(
                "Island",
                SeaThings.Island(0, BeachRadius, 0.9f),
                Paints.Matte,
                goal,
                new Vector3(0, BayCourse.Sea, BeachRadius + 4)
            )
            .WithoutShadow();
        island.Add<MeshCollider>().Mesh = SeaThings.Island(0, BeachRadius, 0.9f, steep: true);
        Ambience.Crowd(s, goal, new Vector3(0, 3, 40));
        PropField.Build(s, goal, new Vector3(0, 0.3f, 42), 4);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 3; i++)
            {
                if (i < 2)
                    Stands.Put(
                        s,
                        goal,
                        new Vector3(side * (CourseHalfWidth + 3), -0.2f, 40 + i * (Stands.Length + 3)),
                        side * 90,
                        i + side + 1
                    );
                s.Put(
                    "Palm",
                    SeaThings.Palm(i),
                    Paints.Airy,
                    goal,
                    new Vector3(side * (34 + i * 4), -0.2f, 34 + i * 14),
                    new Vector3(0, i * 63, 0),
                    1.3f
                );
            }
    }
}

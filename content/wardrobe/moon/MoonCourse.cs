namespace GameContent;

/// <summary>The course on the moon. Under a violet sky, the astronaut flies over craters and past the domes of a moon station.</summary>
internal sealed class MoonCourse() : EditionCourse("Moon")
{
    /// <summary>Main colour of the ground. It is lighter than the sky, but dark enough for a white astronaut to stand out.</summary>
    private static readonly Color Dust = Color.Hex("8C4FE6");

    private static readonly Color Pale = Color.Hex("D08CFF");
    private static readonly Color Shade = Color.Hex("5A35C4");

    private static readonly Daylight EarthRise = new("earthrise")
    {
        Horizon = Color.Hex("FF7AC8"),
        Middle = Color.Hex("6A3AE0"),
        Top = Color.Hex("1E1470"),
        SunColor = Color.Hex("FFF6E4"),
        SunIntensity = 2.7f,
        SunDirection = new Vector3(0.6f, -0.55f, 0.45f),
        Ambient = Color.Hex("A8A4E6"),
        HazeStart = 320,
        HazeEnd = 2600,
    };

    private static readonly Daylight Aurora = EarthRise with
    {
        Name = "space aurora",
        Horizon = Color.Hex("2FA9A0"),
        Middle = Color.Hex("3A2A86"),
        SunColor = Color.Hex("C8FFF0"),
        Ambient = Color.Hex("7C9CB6"),
    };

    private static readonly Daylight RedGiant = EarthRise with
    {
        Name = "red giant",
        Horizon = Color.Hex("E8643C"),
        Middle = Color.Hex("6A2350"),
        SunColor = Color.Hex("FFC08A"),
        SunDirection = new Vector3(-0.6f, -0.5f, 0.5f),
        Ambient = Color.Hex("A07C9C"),
    };

    public override float[] Targets => [165, 258, 313, 320, 325, 330];

    protected override float SlowMotionLength => 6;

    protected override bool HasSkittles => true;

    protected override Daylight[] Lights => [EarthRise, Aurora, RedGiant];

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Stunt with { Skittle = Skittle.Cone },
        Deck = Color.Hex("1C86E8"),
        DeckLight = Color.Hex("2FA8FF"),
        Arrow = Palette.Yellow,
        Rail = Color.Hex("8A4BE0"),
        RailLight = Color.Hex("E9F1FF"),
        Post = Color.Hex("B9BED6"),
        Brace = Color.Hex("F2A93B"),
        Heart = Palette.Cyan,
    };

    public override Islet Islet => new(
        Dust,
        Shade,
        (MoonThings.Dome, new(-0.35f, 0, 0.6f), 0.05f),
        (MoonThings.Rocket, new(0.3f, 0, 0.62f), 0.035f),
        (Plants.Rock(0), new(0.15f, 0, -0.55f), 0.12f));

    protected override Landscape Land { get; } = new()
    {
        Height = HeightAt,
        Paint = Ground,
        Hills = Ground,
        Mountains = static (at, height, steep) => steep > 0.45f ? Shade : height > 0.5f ? Pale : Ground(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Craters, 0, 500)];

    // This course has air bottles to catch instead of gifts.
    protected override Gift[] Gifts => [];

    /// <summary>Distance from the ramp to the first air bottle, in metres. Every astronaut reaches it.</summary>
    private const float FirstBottle = 33;

    /// <summary>
    /// Heights of the bottles in turn, in metres. Holding the finger down leads to the first one; for the next one the finger has to be
    /// lifted. From the fourth level on, astronauts are too fast to sink far between two bottles.
    /// </summary>
    private static float[] BottleHeights => [11.5f, LevelVersion < 3 ? 6.5f : 9.5f];

    /// <summary>Distance of the rocks above or below the line of coins, in metres.</summary>
    private const float RockDistance = 6.5f;

    /// <summary>Size of the coins, relative to coins for cars.</summary>
    private const float CoinSize = 0.6f;

    /// <summary>
    /// Hangs up the air bottles. The player reaches all of them if he holds the screen on the way to one bottle and lets go on the way to
    /// the next. Coins lead from bottle to bottle.
    /// </summary>
    private void HangBottles(SceneBuilder s)
    {
        const int coins = 4;
        var target = Targets[LevelVersion];
        // Bottles before far targets hang farther apart.
        var spacing = 27 + 0.09f * target;
        var flight = FlightStops.Begin(s, target).Object;
        var line = BottleGuide.Put(s, flight);
        for (var (z, i) = (FirstBottle, 0); z < target - spacing; z += spacing, i++)
        {
            var height = BottleHeights[i % 2];
            var last = BottleHeights[(i + 1) % 2];
            var leg = s.Object("Leg", flight);
            // Hides missed coins that would come between the astronaut and the camera.
            var row = s.Object("Coins", leg);
            row.Add<ClearView>().near = 6.5f;
            for (var coin = 1; coin < coins && i > 0; coin++)
                AirCoins
                    .Add(
                        s,
                        row,
                        new Vector3(0, Maths.Lerp(last, height, (float)coin / coins), z - spacing + spacing * coin / coins),
                        AirCoins.Reach,
                        8,
                        coin
                    )
                    .Transform.LocalScale = new Vector3(CoinSize);
            // Put a rock in the way of players who don't follow the coins.
            if (LevelVersion > 0 && i > 0)
                SpaceRock.Put(
                    s,
                    leg,
                    new Vector3(0, (height + last) / 2 + (height > last ? -RockDistance : RockDistance), z - spacing / 2),
                    i,
                    isAdrift: LevelVersion > 1
                );
            line.Add(leg, AirBottle.Put(s, leg, new Vector3(0, height, z)));
        }
    }

    /// <summary>Low gravity makes jumps high and slow.</summary>
    public override float Gravity => -4.5f;

    protected override PropKit Props => LevelVersion switch
    {
        1 => MoonThings.Crystals,
        2 => MoonThings.Eggs,
        _ => MoonThings.Props,
    };

    private static readonly GroundCover Craters = new("craters", static pen =>
    {
        pen.Field(Color.Lerp(Dust, Pale, 0.35f), -17, 0, 17, GroundCover.Length);
        pen.Tracks(Shade, 1, 0.5f, 1.6f, 2);
        pen.Tracks(Shade, -5, 0.5f, -2.2f, 2);
        pen.Scatter(7, -15, 15, at => Crater(pen, at, pen.Chance(0.7f, 2.6f)));
        pen.ScatterBeside(9, 3, 31, at => Crater(pen, at, pen.Chance(0.6f, 2)));
        pen.ScatterBeside(
            34,
            3,
            31,
            at => pen.Stone(at, pen.Chance(0.2f, 0.7f), pen.OneOf(Palette.Pink, Palette.Cyan, Palette.Yellow, Pale))
        );
    })
    { ClosedHalf = 17 };

    private static void Crater(GroundPen pen, Vector2 at, float radius)
    {
        pen.Patch(Pale, at, radius, 3);
        pen.Patch(Shade, at + new Vector2(radius * 0.08f), radius * 0.78f, 4);
    }

    /// <summary>Craters beside the course: rings of rock, each around a hollow.</summary>
    private static float HeightAt(float x, float z)
    {
        const float field = 62;
        var column = MathF.Floor(x / field);
        var row = MathF.Floor(z / field);
        var middle =
            new Vector2(
                column + 0.5f + Relief.At(column * 7.3f, row * 3.1f, 91) * 0.2f,
                row + 0.5f + Relief.At(column * 5.7f, row * 9.7f, 92) * 0.2f
            ) * field;
        var away = Vector2.Distance(new(x, z), middle) / (field * 0.34f);
        var ring = away < 1 ? away * away * 6 - 2.5f : 3.5f * Maths.Clamp01(1 - (away - 1) * 2.4f);
        return (ring + 2 * Relief.Rough(x * 0.02f, z * 0.02f, 93) + 2) * Beside(x, CourseHalfWidth + 5, 26) + Rise(z);
    }

    private static Color Ground(Vector3 at) =>
        Relief.At(at.X * 0.04f, at.Z * 0.04f, 94) switch
        {
            > 0.3f => Pale,
            < -0.3f => Shade,
            _ => Dust,
        };

    // Adds no birdsong, because there is no air on the moon.
    protected override void AddAmbience(SceneBuilder s, SceneObject scenery)
    {
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("moon ring", 95));
        PutDistances(s, scenery, Signs.Distances("moon", 50, 500, 50, 2 * CourseHalfWidth - 2));
        s.Put("Stars", MoonThings.Stars, MoonThings.StarLight, scenery).WithoutShadow();
        s.Put("Earth", MoonThings.Earth, MoonThings.EarthLight, scenery, new Vector3(-800, 250, 1850), new Vector3(20, 30, 0), 190)
            .WithoutShadow();
        HangBottles(s);
        if (LevelVersion > 0)
            AddFinds(s, scenery);
        foreach (
            var (x, z, turn, size) in (ReadOnlySpan<(float, float, float, float)>)
                [(-30, 70, 0, 1.6f), (31, 110, 40, 1.9f), (-33, 184, 20, 2), (32, 262, 0, 1.7f), (-32, 330, 70, 1.9f), (34, 410, 10, 1.6f)]
        )
            PutOnGround(s, scenery, "Dome", MoonThings.Dome, x, z, turn, size);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(33, 66), (-36, 128), (35, 200), (-37, 276), (36, 344)])
            PutOnGround(s, scenery, "Rocket", MoonThings.Rocket, x, z, z, 2);
        foreach (
            var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)
                [(27, 40, 200), (-27, 112, 150), (28, 166, 230), (-28, 240, 160), (27, 312, 210), (-27, 384, 140)]
        )
            PutOnGround(s, scenery, "Dish", MoonThings.Dish, x, z, turn, 1.2f);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-24, 30), (25, 88), (-25, 160), (24, 236), (-24, 300), (25, 366)])
            PutOnGround(s, scenery, "Panels", MoonThings.Panels, x, z, x > 0 ? 200 : 160, 1);
    }

    /// <summary>Adds crystals as high as houses in the second level, and flying saucers in the third.</summary>
    private void AddFinds(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (i, side, z) in SidesOfCourse(36, 44))
        {
            if (LevelVersion == 1)
            {
                PutOnGround(s, scenery, "Crystals", MoonThings.Cluster(i % 3), side * (21 + i % 3 * 3), z, i * 70, 1 + i % 4 * 0.25f);
                continue;
            }
            var saucer = s.Put("Saucer", MoonThings.Saucer, Paints.Gloss, scenery, new Vector3(side * (22 + i % 2 * 7), 13 + i % 3 * 7, z))
                .Add<Swaying>();
            saucer.reach = new Vector3(2.5f, 1.4f, 0);
            saucer.turn = new Vector3(0, 0, 9);
            saucer.period = 4 + i % 3;
            saucer.phase = i * 0.3f;
        }
    }

    private static void PutOnGround(
        SceneBuilder s,
        SceneObject scenery,
        string name,
        Mesh thing,
        float x,
        float z,
        float turn,
        float size
    ) => s.Put(name, thing, Paints.Matte, scenery, new Vector3(x, HeightAt(x, z) - 0.3f, z), new Vector3(0, turn, 0), size);
}

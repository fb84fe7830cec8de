namespace GameContent;

/// <summary>
/// A stunt show under floodlights. Bikes jump over a row of buses through burning hoops. The target is the largest hoop.
/// </summary>
internal sealed class ShowCourse() : EditionCourse("StuntShow")
{
    private const int Buses = 8;

    /// <summary>Distance from the front of the barrels below the target to the air cushion behind them, in metres.</summary>
    private const float CushionStart = 3;

    /// <summary>Height of the solid part of the air cushion, in metres.</summary>
    private const float CushionHeight = 0.6f;

    /// <summary>Main colour of the ground. It differs from that of the sky, so that bikes in a flip stand out against both.</summary>
    private static readonly Color Mat = Color.Hex("2E8C9E");

    private static readonly Color MatLight = Color.Hex("46A6B0");

    /// <summary>Distance from the first hoop on the ramp to the end of the ramp, in metres.</summary>
    private const float RampHoopsFrom = 64;

    /// <summary>Distance between two hoops on the ramp, in metres.</summary>
    private const float RampHoopSpacing = 17;

    /// <summary>No hoop is closer to the target than this, in metres.</summary>
    private const float LastHoop = 27;

    /// <summary>
    /// Flight time from the ramp to the first hoop in the air, as a fraction of the first flight time in <see cref="Acts"/>.
    /// </summary>
    private const float FirstPause = 0.79f;

    /// <summary>
    /// What the player must do in each level, and the flight times from hoop to hoop, in seconds at average speed. The rhythm differs, so
    /// that players who know one level by heart flip too late in the next.
    /// </summary>
    private static readonly (string Aim, float[] Pauses)[] Acts =
    [
        ("jump_through_fire", [1.55f]),
        ("flip_once_for_two", [1.85f, 0.45f]),
        ("flip_by_gaps", [3, 1.2f]),
        ("flip_quickly", [0.95f]),
        ("flip_by_gaps", [1.9f, 0.45f, 1.3f, 1.3f]),
    ];

    /// <summary>Floodlights under a bright evening sky, so that bikes in a flip stand out.</summary>
    private static readonly Daylight Bright = Daylight.Floodlight with
    {
        Name = "bright floodlight",
        Horizon = Color.Hex("FF86B4"),
        Middle = Color.Hex("A259F0"),
        Top = Color.Hex("5140D4"),
        SunIntensity = 2.3f,
        Ambient = Color.Hex("AAA2D8"),
    };

    private static (string Aim, float[] Pauses) CurrentAct => Acts[LevelVersion % Acts.Length];

    protected override string Aim => CurrentAct.Aim;

    public override float[] Targets => [164, 198, 221, 232, 242, 252];

    /// <summary>
    /// The ramp's shape has the default values of <see cref="RampLine"/>, unlike in other editions. The planks that lead up to the buses
    /// are placed for this shape: motorbikes without boost land on them.
    /// </summary>
    protected override RampLine Line => new();

    protected override Daylight[] Lights =>
        [
            Bright,
            Daylight.Floodlight with
            {
                Name = "late floodlight",
                Horizon = Color.Hex("2FA6B8"),
                Middle = Color.Hex("1F4C9C"),
            },
            Daylight.Sunset,
        ];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("B92F3E"),
        DeckLight = Color.Hex("CF3F4C"),
        Arrow = Palette.White,
        Rail = Color.Hex("2448C0"),
        RailLight = Palette.White,
        Post = Color.Hex("9C97C4"),
        Brace = Palette.RailRed,
        Heart = Palette.Yellow,
        Dress = RampDress.Stunt with { Cover = Chequers, HasFans = true },
    };

    public override Islet Islet => new(
        Mat,
        Color.Hex("2F2D52"),
        (ShowThings.Bus(0), new(0.12f, 0, -0.5f), 0.045f),
        (ShowThings.Bus(1), new(0.12f, 0, -0.66f), 0.045f),
        (ShowThings.Mast, new(-0.3f, 0, 0.62f), 0.035f),
        (ShowThings.Mast, new(0.4f, 0, 0.6f), 0.035f));

    protected override Landscape Land { get; } =
        new()
        {
            IsDark = true,
            Height = static (_, z) => Rise(z),
            Paint = Ground,
            Hills = static _ => Color.Hex("2C3A66"),
            Mountains = static (_, height, _) => height > 0.5f ? Color.Hex("4A4F8C") : Color.Hex("2C3A66"),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Floor, 0, 500)];

    /// <summary>Vehicles that fall short hit a row of barrels. Behind the barrels is an inflatable castle.</summary>
    protected override Backstop Backstop =>
        Pile(Props.HeapOfBarrels) with
        {
            Sound = ClipType.bounceCartoon,
            Rows = 1,
            Behind = BouncyFloor.PutCastle,
        };

    protected override PropKit Props => PropKit.Yard;

    /// <summary>There are no rings or other rewards in the air. Burning hoops take their place.</summary>
    protected override Gift[] Gifts => [];

    /// <summary>The target is the largest burning hoop.</summary>
    protected override Landmark Landmark => BurningHoop.WithPaper;

    protected override void DressTarget(SceneBuilder s, SceneObject target) => BurningHoop.Light(s, target);

    private static readonly GroundCover Floor = new("show floor", static pen =>
    {
        pen.Tiles(Mat, MatLight, 17, 8, 10);
        pen.Kerb(Palette.RailRed, Palette.White, 15.5f, 0.9f, 16);
        // Rings and stars painted on the ground.
        for (var i = 0; i < 4; i++)
        {
            var at = new Vector2((i % 2 * 2 - 1) * 8.5f, i * 12.5f + 6);
            pen.Patch(i % 2 == 0 ? Palette.RailRed : Palette.Yellow, at, 4, 2);
            pen.Patch(Color.Hex("F4E9FF"), at, 3.3f, 3);
            for (var arm = 0; arm < 3; arm++)
                pen.Bar(i % 2 == 0 ? Palette.Yellow : Palette.RailRed, at, new(0.9f, 5), arm * 60 + i * 20, 4 + arm * 0.2f);
        }
        pen.Tracks(Worn, 1.5f, 0.3f, 2, 5);
        pen.Tracks(Worn, -5, 0.3f, -3, 5);
        for (var i = 0; i < 4; i++)
            pen.Bar(Palette.Yellow, new(0, i * 12.5f + 4), new(0.5f, 5), 0, 6);
        pen.ScatterBeside(
            130,
            0.5f,
            15,
            at =>
                pen.Bar(
                    pen.OneOf(Palette.Pink, Palette.Cyan, Palette.Yellow, Palette.White, Palette.ConeOrange),
                    at,
                    new(0.25f, 0.36f),
                    pen.Chance(0f, 90f),
                    6
                )
        );
    })
    { ClosedHalf = 17, Close = static pen => Details.Grit(pen, 0, Details.HalfWidth, MatLight * 1.2f, Worn) };

    /// <summary>Paints the ramp red with faint chequers, so that a small bike stands out.</summary>
    private static void Chequers(RampPen pen)
    {
        const int columns = 6;
        pen.Dashes(Palette.White, 14);
        var width = 2 * pen.Half / columns;
        var light = Color.Hex("F0705A");
        for (var i = 9; i + 1 < pen.Pieces; i++)
            for (var column = 0; column < columns; column++)
            {
                if (i % 8 == 1)
                    pen.Field(
                        column % 2 == 0 ? Palette.Yellow : Palette.White,
                        column * width - pen.Half,
                        (column + 1) * width - pen.Half,
                        i,
                        i + 0.45f
                    );
                else if ((i + column) % 2 == 0)
                    pen.Field(light, column * width - pen.Half, (column + 1) * width - pen.Half, i, i + 1, 0.015f);
            }
    }

    private static readonly Color Worn = Color.Hex("235F78");

    private static Color Ground(Vector3 at) => Relief.At(at.X * 0.04f, at.Z * 0.04f, 111) > 0.1f ? MatLight : Mat;

    /// <summary>
    /// Vehicles stop quickly on the ground and on the buses' roofs. Otherwise, sliding over the roofs could bring a player farther than
    /// jumping through one more hoop.
    /// </summary>
    protected override float GroundDrag => 4;

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Crowd(s, scenery, new Vector3(0, 8, -40));

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("show ring", 60));
        NightDecoration.AddStars(s, scenery);
        PutDistances(s, scenery, Signs.Distances("show", 50, 500, 50, 2 * CourseHalfWidth - 2));
        for (var i = 0; i < 20; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Stands.Put(
                    s,
                    scenery,
                    new Vector3(side * (CourseHalfWidth + 4), 0, 18 + i * (Stands.Length + 2)),
                    side * 90,
                    i + (side + 1) / 2,
                    solid: false
                );
        for (var i = 0; i < 10; i++)
        {
            var side = i % 2 * 2 - 1;
            var mast = s.Put(
                "Mast",
                ShowThings.Mast,
                Paints.Matte,
                scenery,
                new Vector3(side * 34, 0, i / 2 * 90 + 40),
                new Vector3(0, side > 0 ? 0 : 180, 0)
            );
            s.Put("Lamps", ShowThings.Floodlights, NightThings.Neon(Color.Hex("FFF6DC")), mast).WithoutShadow();
        }
    }

    /// <summary>A burning hoop and two fires replace the usual things at the start.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        FireHoop.PutAtStart(s, track, ramp.OnDeck(0, 16, 0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var fire = FireLooks.FireFountain(s.Object("Fire", track, ramp.OnDeck(side * 6, 7, 0), new Vector3(-90, 0, 0)));
            fire.Rate = 70;
            fire.Loop = true;
            fire.PlayOnActivation = true;
        }
    }

    private void AddHoops(SceneBuilder s, float target)
    {
        var flips = StuntFlips.Put(s);
        var flight = FlightStops.Begin(s, target);
        var pauses = CurrentAct.Pauses;
        var speed = FlightStops.SpeedTo(target);
        var z = FirstPause * pauses[0] * speed;
        for (var number = 0; z < target - LastHoop; z += pauses[++number % pauses.Length] * speed)
            flips.hoops.Add(FireHoop.Put(s, flight.AddStop(s, new Vector3(0, Line.Lip, z)), number));
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        for (var z = -RampHoopsFrom; z < -RampHoopSpacing; z += RampHoopSpacing)
            // Small coins beside the course, so that they hide neither the rider nor the hoops.
            FireHoop.PutOnSlope(s, AddRampRow(s, goal, z, coins: -2.1f, size: 0.8f));
        var target = Targets[LevelVersion];
        AddHoops(s, target);
        // Add a solid floor, so that a rider who has lost his bike lies on the cushion and doesn't sink into it.
        s.Object("Mattress", goal, new Vector3(0, 0, Backstop.Back - WallDepth / 2 + CushionStart / 2))
            .AddSolid(new Vector3(0, CushionHeight / 2, 0), new Vector3(2 * CourseHalfWidth, CushionHeight, WallDepth - CushionStart));
        PropField.Build(s, goal, new Vector3(0, 0, -19), 3, Props);
        // Use one collider for the roofs of all buses, because a wheel could get stuck between two buses. Vehicles that come in too low
        // reach the roofs over planks.
        const float row = Buses * ShowThings.BusWidth;
        var planks = s.Put("Planks", ShowThings.Planks, Paints.Matte, goal, new Vector3(0, 0, -34 - row + ShowThings.BusWidth / 2));
        planks.Add<MeshCollider>().Mesh = ShowThings.Planks;
        LayHeaps(s, goal, 50, to: -34 - row - 24);
        s.Object("Roofs", goal, new Vector3(0, 1.6f, -34 - (row - ShowThings.BusWidth) / 2)).AddSolid(default, new Vector3(12, 3.1f, row));
        for (var i = 0; i < Buses; i++)
        {
            s.Put("Bus", ShowThings.Bus(i), Paints.Gloss, goal, new Vector3(0, 0, -34 - i * ShowThings.BusWidth));
            if (i % 3 == 1)
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    FireLooks.FireFountain(s.Object("Fire", goal, new Vector3(side * 9, 0.2f, -34 - i * ShowThings.BusWidth)));
        }
    }
}

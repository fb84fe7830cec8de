namespace GameContent;

/// <summary>The bottom of a warm sea. A submarine dives through gaps in chains of mines. The target is a giant shell.</summary>
internal sealed class ReefCourse() : EditionCourse("Reef")
{
    private static readonly Color Sand = Color.Hex("2F7FEA");
    private static readonly Color SandLight = Color.Hex("5FC4FF");
    private static readonly Color Shade = Color.Hex("2A62D0");
    private static readonly Color Stone = Color.Hex("3E7FA6");
    private static readonly Color StoneDark = Color.Hex("3A5C9C");

    /// <summary>Daylight under water: it comes only from above, and everything far away is as blue as the water.</summary>
    private static readonly Daylight Lagoon = new("lagoon")
    {
        Horizon = Color.Hex("43C6D6"),
        Middle = Color.Hex("2FA6D8"),
        Top = Color.Hex("B4FBF0"),
        SunColor = Color.Hex("F4FFE2"),
        SunIntensity = 1.75f,
        SunDirection = new Vector3(-0.25f, -0.9f, 0.3f),
        Ambient = Color.Hex("80B4C6"),
        HazeStart = 100,
        HazeEnd = 620,
    };

    private static readonly Daylight Depth = Lagoon with
    {
        Name = "depth",
        Horizon = Color.Hex("2C78D4"),
        Middle = Color.Hex("2456B8"),
        Top = Color.Hex("62C8F4"),
        SunColor = Color.Hex("CFEAFF"),
        SunIntensity = 1.7f,
        Ambient = Color.Hex("7FA2D6"),
        HazeStart = 100,
        HazeEnd = 900,
    };

    private static readonly Daylight DeepSea = Lagoon with
    {
        Name = "deep sea",
        IsDark = true,
        Horizon = Color.Hex("3C2F9C"),
        Middle = Color.Hex("20206E"),
        Top = Color.Hex("0C1238"),
        SunColor = Color.Hex("A9BEFF"),
        SunIntensity = 0.9f,
        Ambient = Color.Hex("6B6EB4"),
        HazeStart = 160,
        HazeEnd = 1300,
    };

    protected override string Aim => "aim_mines";

    public override float[] Targets => [242, 264, 325, 345, 315, 386];

    protected override Daylight[] Lights => [Lagoon, Depth, DeepSea];

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Stunt with { Beside = static _ => ReefThings.Anemone },
        Deck = Color.Hex("8E35D6"),
        DeckLight = Color.Hex("A548EC"),
        Arrow = Palette.White,
        Rail = Color.Hex("E8367A"),
        Post = Color.Hex("F3E3C0"),
        Brace = Color.Hex("B45CE0"),
        Heart = Palette.Yellow,
        Shines = true,
        Float = ReefThings.Jellyfish,
    };

    public override Islet Islet => new(
        Sand,
        Stone,
        (ReefThings.Plant(0, false), new(-0.42f, 0, 0.58f), 0.13f),
        (ReefThings.Plant(2, false), new(0.1f, 0, 0.66f), 0.08f),
        (ReefThings.Plant(9, false), new(0.46f, 0, 0.46f), 0.11f),
        (ReefThings.Plant(13, false), new(0.15f, 0, -0.56f), 0.09f));

    protected override Landscape Land => new()
    {
        IsDark = true,
        Height = HeightAt,
        Paint = Ground,
        Hills = Rocks,
        Mountains = static (at, _, _) => Rocks(at),
        To = new Vector2(150, FarEnd),
    };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Bottom, 0, 500)];

    protected override Landmark Landmark => GiantShell.WithPearl;

    protected override PropKit Props => ReefThings.Props;

    /// <summary>A short ramp, because a boat hardly rolls. It starts from a rock in the middle of the water.</summary>
    protected override RampLine Line => new() { Length = 46, Drop = 9, Kicker = 24, KickerAngle = 0, Kick = 30, Lip = 14 };

    protected override float JumpRise => 1;

    /// <summary>
    /// Slow motion begins this far before the target, in metres. A boat is slow, and over the usual distance the slow motion would last too
    /// long.
    /// </summary>
    protected override float SlowMotionLength => 5;

    /// <summary>Gravity is weak, because the water carries the boat.</summary>
    public override float Gravity => -6;

    protected override Gift[] Gifts => [];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates) with
    {
        Sound = ClipType.crashCoins,
        Rows = 1,
        Burst = EffectLooks.Glitter,
        Behind = static (s, place, front) => BouncyFloor.Put(s, place, ReefThings.Anemones(Backstop.Width, -front), Paints.Gloss, front),
    };

    private static readonly GroundCover Bottom = new("sea bottom", static pen =>
    {
        pen.ScatterBeside(16, 1, 16, at => pen.Patch(Shade, at, pen.Chance(1, 3), 0));
        // Patches of light that falls through the waves.
        pen.ScatterBeside(12, 1, 16, at => pen.Patch(SandLight, at, pen.Chance(1, 2.6f), 1, 0.5f));
        pen.Kerb(Color.Hex("E8367A"), Palette.White, 14, 0.7f, 18);
        pen.ScatterBeside(12, 2, 16, at =>
        {
            var color = pen.OneOf(Color.Hex("FF8A4A"), Color.Hex("E8367A"), Palette.Yellow);
            var turn = pen.Chance(0, 72);
            for (var i = 0; i < 5; i++)
                pen.Bar(color, at + Arm(turn + i * 72), new(0.34f, 0.9f), turn + i * 72, 4);
        });
        pen.ScatterBeside(70, 2, 16, at => pen.Stone(at, pen.Chance(0.12f, 0.4f), pen.OneOf(Palette.White, Shade, Color.Hex("F7B7A8"))));
        pen.ScatterBeside(60, 15, 31, at => pen.Tuft(at, pen.Chance(0.6f, 1.6f), Color.Hex("3FA86A")));
        for (var i = 0; i < 4; i++)
        {
            pen.Put(ReefThings.Plant(i * 8 + i % 2 * 5, false), new((i % 2 * 2 - 1) * 19.5f, i * 12.5f + 6), 1.6f, Shade, i * 50, 0.6f);
            pen.Put(ReefThings.Plant(i * 8, false), new((i % 2 * 2 - 1) * (6 + i * 3 % 6), i * 12.5f + 2), 1.6f, Shade, i * 70, 0.55f);
        }

        static Vector2 Arm(float turn) => new Vector2(MathF.Sin(turn * Maths.ToRadians), MathF.Cos(turn * Maths.ToRadians)) * 0.4f;
    })
    {
        Close = static pen => Details.Grit(pen, 0, Details.HalfWidth, Shade, Color.Hex("F7B7A8")),
    };

    private float HeightAt(float x, float z) =>
        Math.Max(
            Beside(x, 30 + 6 * Relief.At(0, z * 0.02f, 121), 46) * (14 + 20 * Relief.Rough(x * 0.024f, z * 0.024f, 122)) + Rise(z),
            RockAt(x, z)
        );

    /// <summary>Height of the rock on which the ramp lies.</summary>
    private float RockAt(float x, float z)
    {
        var outward = Maths.Clamp01((Math.Abs(x) - 5) / (11 + 5 * Relief.At(x * 0.05f, z * 0.05f, 125)));
        return (SlopeAbove(z) - 1.4f) * (1 - outward * outward) * Maths.Clamp01((-4 - z) / 7);
    }

    private static Color Ground(Vector3 at) => at.Y < 2.5f ? Relief.At(at.X * 0.06f, at.Z * 0.06f, 123) > 0.2f ? Shade : Sand : Rocks(at);

    private static Color Rocks(Vector3 at) =>
        Relief.At(at.X * 0.07f, at.Z * 0.07f, 124) switch
        {
            > 0.42f => Color.Hex("CC4A88"),
            < -0.42f => Color.Hex("FF6B8E"),
            > 0 => Stone,
            _ => StoneDark,
        };

    protected override Func<SceneObject, ParticleSystem> Greeting => WaterLooks.RisingAir;

    protected override void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Surf(s, scenery);

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("reef ring", 130));
        PutDistances(s, scenery, Signs.Distances("reef", 50, 500, 50, 2 * CourseHalfWidth - 2, paint: Color.Hex("E8367A")));
        Dressing.Wood(s, Name, Land, scenery, 760, CourseHalfWidth + 8, plant: ReefThings.Plant);
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-32, 96, 24), (34, 236, 160)])
            s.Put(
                "Wreck",
                ReefThings.Wreck,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 1.5f, z),
                new Vector3(6, turn, Math.Sign(x) * 13)
            );
        for (var i = 0; i < 9; i++)
        {
            var side = i % 2 * 2 - 1;
            Circle(
                "School",
                ReefThings.School(i % 5),
                new Vector3(side * (24 + i % 3 * 5), 9 + i % 4 * 6, 30 + i * 46),
                9 + i % 3 * 3,
                i * 67,
                0.5f
            );
            if (i % 2 == 0)
                s.Put(
                        "Shaft",
                        ReefThings.Shaft,
                        ReefThings.ShaftPaint,
                        scenery,
                        new Vector3(side * 30 - 12, -2, 60 + i * 42),
                        new Vector3(0, i * 9, 0)
                    )
                    .WithoutShadow();
            var jelly = s.Put(
                    "Jellyfish",
                    ReefThings.Jellyfish(i),
                    Paints.Shining,
                    scenery,
                    new Vector3(-side * (27 + i % 4 * 6), 22 + i % 3 * 8, 46 + i * 44),
                    default,
                    0.32f + i % 3 * 0.12f
                )
                .WithoutShadow();
            var drift = jelly.Add<Swaying>();
            drift.reach = new Vector3(1, 3, 0);
            drift.turn = new Vector3(5, 0, 5);
            drift.period = 5 + i % 3;
            drift.phase = i * 0.4f;
            WaterLooks.Bubbles(s.Object("Bubbles", scenery, new Vector3(side * (19 + i % 2 * 3), 0, 22 + i * 40), new Vector3(-90, 0, 0)));
        }
        Circle("Whale", ReefThings.Whale, new Vector3(96, 44, 300), 40, 200, 0.12f);
        Circle("Whale", ReefThings.Whale, new Vector3(-100, 54, 420), 44, 20, 0.12f);

        void Circle(string name, Mesh mesh, Vector3 at, float reach, float from, float speed)
        {
            var middle = s.Object(name, scenery, at, new Vector3(0, from, 0));
            var turn = middle.Add<RotateConstant>();
            turn.axis1 = Vector3.UnitY;
            turn.angleSpeed = speed;
            s.Put("Seen", mesh, Paints.Matte, middle, new Vector3(-reach, 0, 0)).WithoutShadow();
        }
    }

    // Distance from the end of the ramp to the first chain of mines in all levels but the first, in metres.
    private const float MinesFrom = 62;

    /// <summary>
    /// Distance from the end of the ramp to the first chain of mines in the first level, in metres. It is large, because players still
    /// read how to steer.
    /// </summary>
    private const float FirstMinesFrom = 118;

    /// <summary>Distance from the last chain of mines to the target, in metres.</summary>
    private const float MinesEnd = 50;

    /// <summary>Distance between two chains of mines, in metres.</summary>
    private const float MineSpacing = 38;

    /// <summary>Smallest height of the middle of a gap in a chain of mines, in metres.</summary>
    private const float GapLowest = 8;

    /// <summary>Largest height of the middle of a gap in a chain of mines, in metres.</summary>
    private const float GapHighest = 22;

    /// <summary>Smallest difference in height from one gap to the next, in metres.</summary>
    private const float GapChange = 6;

    /// <summary>Half the height of a gap in a chain of mines, in metres.</summary>
    private const float GapHalfHeight = 6.3f;

    /// <summary>
    /// Smallest difference between the height of a gap and the height at which boats leave the ramp, in metres. It forces players to steer
    /// up or down to every gap.
    /// </summary>
    private const float GapFromRampHeight = 3.4f;

    /// <summary>Distance between two chains of mines whose gaps form a tunnel, in metres.</summary>
    private const float TunnelLength = 13;

    /// <summary>How strongly the ring in a gap throws a boat forward, as a fraction of the usual strength of rings.</summary>
    private const float RingStrength = 0.5f;

    private const int Pearls = 4;

    /// <summary>Treasures lie on the ground over this distance before the target, in metres.</summary>
    private const float TreasureLength = 62;

    protected override float GroundDrag => 1.6f;

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayHeaps(s, goal, Targets[LevelVersion] - TreasureLength);
        var diving = s.Object("Diving").Add<Diving>();
        AddMines(s, Targets[LevelVersion], Sonar.Put(s, diving, GapHalfHeight));
    }

    /// <summary>
    /// Sets the upgrades of the boost. The boost is weak and lasts for most of the course, because the boat can be steered only while the
    /// boost burns.
    /// </summary>
    public static void FillTanks(CarParameterManager upgrades)
    {
        VehicleParameters.StrongEngine()(upgrades);
        upgrades.minParameters.flyingBoost = 2;
        upgrades.minParameters.flyingBoostTime = 4.2f;
        upgrades.maxParameters.flyingBoost = 6;
        upgrades.maxParameters.flyingBoostTime = 12;
        upgrades.max200Parameters.flyingBoost = 6;
        upgrades.max200Parameters.flyingBoostTime = 14;
    }

    /// <summary>Whether the mine chains hang in pairs, one behind the other. The two gaps of a pair form a tunnel.</summary>
    private bool HasTunnels => LevelVersion % Lights.Length == 1;

    /// <summary>
    /// Puts chains of mines across the course, each with a ring in its gap, and pearls that lead to the ring. In later levels the chains
    /// move up and down.
    /// </summary>
    private void AddMines(SceneBuilder s, float target, Sonar sonar)
    {
        var flight = FlightStops.Begin(s, target).Object;
        var gap = Line.Lip + GapChange;
        var (deep, drift) = HasTunnels ? (TunnelLength, 0) : (0, LevelVersion);
        for (var z = LevelVersion == 0 ? FirstMinesFrom : MinesFrom; z < target - MinesEnd; z += deep + MineSpacing)
        {
            for (var chain = z; chain <= z + deep; chain += TunnelLength)
            {
                var ring = GapRing.Put(
                    s,
                    MineChain.Put(s, flight, chain, gap, GapHalfHeight, drift),
                    HasTunnels ? RingStrength / 2 : RingStrength,
                    chain < z + deep ? TunnelLength : 0
                );
                ring.endsTunnel = chain > z;
                sonar.gaps.Add(ring);
            }
            var up = gap > GapHighest - GapChange ? -1 : gap < GapLowest + GapChange ? 1 : Chance.Range(0, 2) * 2 - 1;
            var next = gap + up * Chance.Range(GapChange, GapChange + 3);
            if (Math.Abs(next - Line.Lip) < GapFromRampHeight)
                next = Line.Lip + up * GapFromRampHeight;
            for (var i = 0; i < Pearls; i++)
            {
                var share = (i + 0.5f) / Pearls;
                AirCoins.Add(
                    s,
                    flight,
                    new Vector3(0, Maths.Lerp(gap, next, Maths.Soften(share)), z + deep + MineSpacing * share),
                    AirCoins.Reach,
                    8,
                    i
                );
            }
            gap = next;
        }
    }
}

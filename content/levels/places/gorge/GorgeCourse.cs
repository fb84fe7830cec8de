namespace GameContent;

/// <summary>Ruins in a jungle. An old bridge leads to them and collapses behind the vehicle.</summary>
internal sealed class GorgeCourse() : FarCourse("Gorge")
{
    /// <summary>Z coordinate of the beginning of the bridge.</summary>
    private const float BridgeFrom = 62;

    /// <summary>Z coordinate of the end of the bridge at the player's first visit.</summary>
    private const float FirstBridgeTo = 320;

    /// <summary>
    /// Z coordinate of the end of the bridge at later visits. Vehicles are faster then and would fly past the end of a shorter bridge.
    /// </summary>
    private const float LaterBridgeTo = 450;

    /// <summary>Z coordinate of the beginning of the gorge.</summary>
    private const float GorgeStart = 8;

    /// <summary>Z coordinate of the end of the gorge.</summary>
    private const float GorgeEnd = 338;

    private const float Depth = -34;

    /// <summary>
    /// Distance from the first hole in the bridge to the end of the bridge, in metres. Most vehicles land in front of this hole.
    /// </summary>
    private const float FirstHoleToEnd = 120;

    /// <summary>Distance from one hole in the bridge to the next, in metres.</summary>
    private const float HoleSpacing = 42;

    private static readonly Daylight Mist = new("mist")
    {
        Horizon = Color.Hex("F3F6C4"),
        Middle = Color.Hex("8ED9B4"),
        Top = Color.Hex("2A8FA6"),
        SunColor = Color.Hex("FFF0B4"),
        SunIntensity = 2.4f,
        SunDirection = new Vector3(0.55f, -0.58f, 0.42f),
        Ambient = Color.Hex("9DBBAE"),
        HazeStart = 260,
        HazeEnd = 1500,
    };

    private static float BridgeTo => LevelVersion > 0 ? LaterBridgeTo : FirstBridgeTo;

    public override float[] Targets => [677, 680, 683];

    protected override Punchline Punchline => Punchline.Hen;

    public override Daylight Light => Mist;

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Planks,
        Deck = Color.Hex("B98A55"),
        DeckLight = Color.Hex("C99B66"),
        Arrow = Color.Hex("FFF0C4"),
        Rail = Color.Hex("17A398"),
        RailLight = Palette.Gold,
        Post = Color.Hex("8C9A8A"),
        Brace = Color.Hex("17A398"),
        Heart = Palette.RailRed,
    };

    public override Islet Islet => new(
        GorgeThings.Moss,
        GorgeThings.Rock,
        (GorgeThings.Temple, new(-0.38f, 0, 0.55f), 0.021f),
        (GorgeThings.Idol, new(0.42f, 0, 0.6f), 0.04f),
        (SeaThings.Palm(0), new(0.15f, 0, -0.58f), 0.07f));

    /// <summary>A flat jump that leads onto the bridge.</summary>
    protected override RampLine Line => new() { Length = 84, Drop = 22, Kick = 16, KickerAngle = 2, Lip = 11 };

    protected override float JumpRise => 1;

    protected override Gift[] Gifts { get; } = [Gift.Ring, Gift.Coins];

    /// <summary>A target farther to the side would lead players off the bridge.</summary>
    protected override float LaterTargetOffset => TargetOffset;

    protected override float GiftsFrom => LevelVersion > 0 ? LaterBridgeTo + 40 : FirstBridgeTo + 120;

    protected override float HeapsFrom => BridgeTo + 48;

    protected override PropKit Props => GorgeThings.Props;

    protected override RampFoot BelowRamp => new() { Higher = 3, Plant = static i => SeaThings.Palm(i % 3) };

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Hills = Ground,
            Mountains = static (at, height, steep) =>
                steep > 0.45f ? GorgeThings.Rock
                : height > 0.5f ? GorgeThings.RockLight
                : GorgeThings.Moss,
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Flags, GorgeEnd + 6, 640)];

    private static readonly GroundCover Flags = new("temple way", static pen =>
    {
        pen.Tiles(GorgeThings.Stone, GorgeThings.StoneDark, 17, 8, 12);
        pen.Kerb(Color.Hex("17A398"), Palette.Gold, 14.4f, 0.8f, 14);
        pen.ScatterBeside(26, 2, 17, at => pen.Patch(pen.OneOf(GorgeThings.Moss, Palette.GrassDark), at, pen.Chance(0.7f, 2.2f), 1));
        // High grass only grows beside the course, because the camera is near the ground at the end of a run.
        pen.ScatterBeside(
            150,
            3,
            31,
            at =>
                pen.Tuft(
                    at,
                    pen.Chance(0.2f, 0.4f) * (Math.Abs(at.X) > 17 ? 3 : 1),
                    pen.OneOf(GorgeThings.Moss, Palette.GrassDark, Palette.GrassLight)
                )
        );
        pen.ScatterBeside(
            10,
            15,
            31,
            at => pen.Flowers(at, 4, 1, pen.OneOf(Palette.Pink, Palette.ConeOrange), Palette.Yellow, Palette.GrassDark)
        );
    })
    { ClosedHalf = 17 };

    /// <summary>Height of the ground. The gorge lies between the ramp and the ruins, with cliffs on both sides.</summary>
    private static float HeightAt(float x, float z)
    {
        var gorge = Maths.Clamp01((z - GorgeStart) / 9) * Maths.Clamp01((GorgeEnd - z) / 9);
        var wall = Beside(x, 62 + 14 * Relief.At(z * 0.012f, 4, 281), 22);
        return Maths.Lerp(
                (3 + 10 * Relief.Rough(x * 0.016f, z * 0.016f, 282)) * Beside(x, CourseHalfWidth + 20, 40),
                Maths.Lerp(Depth, 16 + 8 * Relief.Rough(x * 0.02f, z * 0.02f, 283), wall),
                gorge
            ) + Rise(z);
    }

    private static Color Ground(Vector3 at) =>
        at.Y < -4 && at.Y > Depth + 5
            ? (int)((at.Y + 40) / 5) % 2 == 0
                ? GorgeThings.Rock
                : GorgeThings.RockLight
            : Relief.At(at.X * 0.04f, at.Z * 0.04f, 284) switch
            {
                > 0.25f => Palette.GrassLight,
                < -0.3f => Palette.GrassDark,
                _ => GorgeThings.Moss,
            };

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("gorge ring", 170));
        Dressing.Wood(s, Name, Land, scenery, 380, CourseHalfWidth + 20);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200), 20);
        Dressing.Birds(s, scenery, (0, 30, 120, 40), (-14, 24, 260, 30), (12, 34, 420, 36));
        AddBridge(s, scenery);
        for (var i = 0; i < 4; i++)
            s.Put(
                "Pier",
                GorgeThings.Pier,
                Paints.Matte,
                scenery,
                new Vector3(0, Depth, BridgeFrom + 6 + i * (BridgeTo - BridgeFrom - 12) / 3)
            );
        AddWater(s, scenery);
        AddCliffWall(s, scenery);
        foreach (var (i, beside, z) in SidesOfCourse(GorgeEnd + 22, 34))
        {
            var x = beside * (i % 3 == 0 ? 44 : 28);
            s.Put(
                "Ruin",
                i % 3 == 0 ? GorgeThings.Temple : GorgeThings.Idol,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.5f, z),
                new Vector3(0, i % 3 == 0 ? 0 : beside * -90, 0)
            );
            s.Put(
                "Palm",
                SeaThings.Palm(i),
                Paints.Airy,
                scenery,
                new Vector3(beside * 27, HeightAt(27, z + 15) - 0.2f, z + 15),
                new Vector3(0, i * 63, 0),
                1.5f
            );
        }
    }

    /// <summary>Adds a bridge with holes. Where there is a hole on one side, there are coins on the other.</summary>
    private static void AddBridge(SceneBuilder s, SceneObject scenery)
    {
        var side = Chance.Range(0, 2) * 2 - 1;
        Span<(float, int)> holes = new (float, int)[3];
        for (var i = 0; i < holes.Length; i++)
        {
            var z = BridgeTo - BridgeFrom - FirstHoleToEnd + i * HoleSpacing + Chance.Range(-5f, 5f);
            holes[i] = (z, side);
            for (var coin = 0; coin < 6; coin++)
                AirCoins.Add(s, scenery, new Vector3(-side * 5, 7.4f, BridgeFrom + z - 12 + coin * 5), AirCoins.Reach, 12, coin);
            side = Chance.Value < FlightStops.SideChangeChance ? -side : side;
        }
        HangingBridge.Put(s, scenery, BridgeFrom, BridgeTo, holes);
    }

    /// <summary>
    /// Adds an upright invisible wall at the far cliff, which ends the run of a vehicle that hits it. The sloping cliff itself would throw
    /// fast vehicles high up, and others would slide down it slowly.
    /// </summary>
    private static void AddCliffWall(SceneBuilder s, SceneObject scenery)
    {
        var wall = s.Object("CliffWall", scenery);
        wall.AddSolid(new Vector3(0, Depth / 2, GorgeEnd), new Vector3(100, -Depth, 6));
        // A low vehicle hits the sloping cliff before it reaches the wall.
        wall.AddZone(new Vector3(0, Depth / 2 - 3, GorgeEnd - 10), new Vector3(100, -Depth - 6, 20));
        wall.Add<CliffCrash>();
    }

    /// <summary>Adds a river in the gorge, and waterfalls.</summary>
    private static void AddWater(SceneBuilder s, SceneObject scenery)
    {
        const float level = Depth + 0.7f;
        var river = Flow(
            s,
            scenery,
            "River",
            WaterPaints.Stream(0.95f, 0.03f),
            0.3f,
            [new(0, level, GorgeStart - 2), new(9, level, 110), new(-9, level, 230), new(0, level, GorgeEnd + 2)],
            42
        );
        river.CastsShadow = false;
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(-1, 96), (1, 150), (-1, 236), (1, 292)])
            Flow(
                s,
                scenery,
                $"Fall {x} {z}",
                WaterPaints.Stream(0.9f, 0.05f),
                1.1f,
                [new(x * 92, 17, z), new(x * 74, 15, z), new(x * 57, -8, z), new(x * 50, Depth, z)],
                13
            ).CastsShadow = false;
    }

    private static MeshRenderer Flow(
        SceneBuilder s,
        SceneObject scenery,
        string name,
        Material water,
        float speed,
        Vector3[] line,
        float width
    )
    {
        var sheet = s.Put(
            name,
            s.Shared(
                "mesh gorge " + name,
                () =>
                    new MeshBuilder { Variation = 0 }
                        .Ribbon(line, width)
                        .Build(name)
            ),
            water,
            scenery
        );
        var flow = sheet.Add<WaterUVAnim>();
        var look = sheet.Get<MeshRenderer>()!;
        flow.speed = new Vector2(0, -speed);
        flow.renderers = [look];
        return look;
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        Stands.Frame(s, goal, CourseHalfWidth + 4, 16, 3);
        PropField.Lay(s, goal, 20, 70, Heaps, Props);
    }
}

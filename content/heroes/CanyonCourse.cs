namespace GameContent;

/// <summary>A canyon of violet stone that starts at the edge of a table mountain.</summary>
internal sealed class CanyonCourse() : Course("Canyon")
{
    private const float Top = 60;
    private const float CliffEdge = -4;
    private const float LayerHeight = 9;

    /// <summary>
    /// A hero's speed and sink rate by upgrade level. A hero with all upgrades still hits the nearest target if the finger stays down.
    /// </summary>
    private static readonly (float Level, float Speed, float Sink)[] Glide =
    [
        (0, 26, 6.2f),
        (3, 31.6f, 4.05f),
        (10, 33.5f, 3.4f),
        (17, 35.5f, 2.95f),
        (30, 37.7f, 2.78f),
        (CarParameterManager.MaxUpgradesLevels, 38.7f, 2.65f),
    ];

    private static readonly Color[] Layers =
    [
        Color.Hex("C49AE6"),
        Color.Hex("8A5CCB"),
        Color.Hex("B07FDC"),
        Color.Hex("7648B8"),
        Color.Hex("DDBDF2"),
        Color.Hex("9A6AD4"),
    ];

    public override float[] Targets => [280, 368, 438, 530, 545, 556];

    public override Daylight Light => Daylight.Noon;

    public override Islet Islet =>
        new(
            Palette.Sand,
            Layers[1],
            (DesertThings.Rock, new(-0.3f, 0, 0.6f), 0.13f),
            (DesertThings.Cactus, new(0.25f, 0, 0.6f), 0.1f),
            (DesertThings.Cactus, new(0.1f, 0, -0.6f), 0.09f)
        );

    protected override RampLine Line => TakeOff.Edge(Top);

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("DDB67E"),
        DeckLight = Color.Hex("EBCB9A"),
        Arrow = Color.Hex("B8492F"),
        Rail = Color.Hex("0F8C84"),
        RailLight = Color.Hex("F7E8C8"),
        Post = Color.Hex("8A5A3C"),
        Brace = Color.Hex("B8492F"),
        Heart = Palette.ConeOrange,
    };

    protected override bool BeginsOnPad => false;

    protected override float SlowMotionLength => 7;

    protected override Landmark Landmark => EagleNest.WithChicks;

    protected override Heap[] Heaps { get; } = [DuneThings.Props.HeapOfBarrels, DuneThings.Props.HeapOfCrates];

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Mountains = static (middle, _, _) => LayerAt(middle.Y),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(RiverBed, 0, 550)];

    /// <summary>The dry bed of a river that floods once a year.</summary>
    private static readonly GroundCover RiverBed = new("canyon floor", static pen =>
    {
        // Paint a strip of green plants and a little water that the river has left.
        pen.Tiles(Color.Hex("93D24E"), Color.Hex("7CC24A"), 9, 4, 12);
        pen.Field(Color.Hex("7FE3E0"), -15.6f, 0, -8.6f, GroundCover.Length, 1);
        pen.Field(Color.Hex("1FB4CE"), -15, 0, -9.2f, GroundCover.Length, 2);
        pen.Scatter(14, -14.4f, -10, at => pen.Bar(Color.Hex("A8F2F0"), at, new(0.25f, pen.Chance(1.4f, 3.4f)), pen.Chance(-12, 12), 3));
        pen.Scatter(9, -8, 8, at => pen.Patch(pen.OneOf(Layers[0], Palette.GrassDark, Layers[4]), at, pen.Chance(0.7f, 1.9f), 1));
        pen.Scatter(10, -8, 8, at => Lawn.AddFlowers(pen, at));
        pen.Scatter(60, -8.5f, 8.5f, at => pen.Tuft(at, pen.Chance(0.3f, 0.7f), Lawn.Blades));
        pen.ScatterBeside(14, 2, 30, at => pen.Patch(pen.OneOf(Layers[0], Color.Hex("F3DFB4"), Layers[4]), at, pen.Chance(1.4f, 4.2f), 1));
        pen.ScatterBeside(3, 2, 14, at => pen.Puddle(at, pen.Chance(0.8f, 1.7f), Layers[0]));
        pen.ScatterBeside(16, 5, 31, at => pen.Stone(at, pen.Chance(0.2f, 0.9f), pen.OneOf(Layers[1], Layers[3], Layers[4])));
        pen.ScatterBeside(24, 6, 31, at => pen.Tuft(at, pen.Chance(0.4f, 1), Color.Hex("8A9A3E")));
    })
    { ClosedHalf = 9, Close = Details.Grass };

    /// <summary>Canyon walls that rise in steps.</summary>
    private static float HeightAt(float x, float z)
    {
        if (z < CliffEdge)
            return Top - 1.4f;
        var bend = 10 * MathF.Sin(z * 0.014f);
        var wall = Maths.Clamp((Math.Abs(x + bend) - 36 + 14 * Relief.At(x * 0.03f, z * 0.03f, 61)) / 70, 0, 1) * 8 * LayerHeight;
        var level = MathF.Floor(wall / LayerHeight);
        var edge = Maths.Clamp01((wall / LayerHeight - level) * 3);
        return (level + edge) * LayerHeight * (wall > 0 ? 1 : 0) + Rise(z);
    }

    private static Color Ground(Vector3 at) =>
        at.Y < 1.5f
            ? Relief.At(at.X * 0.05f, at.Z * 0.05f, 62) > 0.1f
                ? Palette.Sand
                : Color.Hex("EBC98F")
            : LayerAt(at.Y);

    private static Color LayerAt(float height) => Layers[(int)(Math.Max(0, height) / 5) % Layers.Length];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("canyon ring", 90));
        Dressing.Clouds(s, scenery, new Vector3(0, 40, 200), 20);
        Dressing.Balloons(s, scenery, (30, 44, 110, 0.8f), (-34, 56, 220, 1), (28, 40, 330, 0.9f));
        PutDistances(s, scenery, Signs.Distances("canyon", 50, 400, 50, 2 * CourseHalfWidth - 2));
        var source = new ChanceSource(63);
        for (var i = 0; i < 40; i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(20f, 44f);
            var z = source.Range(10f, 520f);
            s.Put(
                "Plant",
                i % 5 == 0 ? Plants.Rock(i % 3) : DesertThings.Cactus,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.2f, z),
                new Vector3(0, i * 77, 0),
                source.Range(1f, 1.7f)
            );
        }
        // A hero can land behind these cacti. They are objects of their own, because only those are made invisible when they hide him.
        for (var i = 0; i < 66; i++)
            s.Put(
                "Plant",
                DesertThings.Cactus,
                Paints.Matte,
                scenery,
                new Vector3((i % 2 * 2 - 1) * (12.5f + i % 3 * 3), 0, i * 8.3f + 3),
                new Vector3(0, i * 60, 0),
                0.55f
            );
        // Put the arch behind the target, so that it frames the target.
        AddArch(s, scenery, Targets[LevelVersion] + 70, Top + 6);
        foreach (
            var (x, z, size) in (ReadOnlySpan<(float, float, float)>)
                [(-30, 90, 6.4f), (32, 150, 7.6f), (-33, 230, 7), (31, 320, 8.4f), (-32, 420, 7.2f)]
        )
            s.Put("Needle", DesertThings.Rock, Paints.Matte, scenery, new Vector3(x, -1, z), new Vector3(0, z, 0), size);
        Pursuers.PutFledglings(s, scenery);
        TakeOff.Build(s, new Vector3(0, Top, -1.3f));
        TakeOff.HangFirstCoins(s, scenery, Top);
        new HeroFlightPath(First: 30, Spacing: 32, Sideways: 8, Thermal.Build) { Coins = 2 }.Build(s, Top, Targets[LevelVersion]);
        FlightStrength.Put(s, Glide);
    }

    /// <summary>A natural arch across the canyon.</summary>
    /// <param name="clear">Height of the opening, in metres.</param>
    private static void AddArch(SceneBuilder s, SceneObject scenery, float z, float clear)
    {
        var arch = s.Shared($"mesh arch {clear}", () =>
        {
            const int stones = 18;
            const float half = 44;
            var mesh = new MeshBuilder(931) { Variation = 0.05f };
            for (var i = 0; i < stones; i++)
            {
                var from = At(i);
                var to = At(i + 1);
                mesh.Paint(Layers[i * 5 % Layers.Length]).Beam(from, to + (to - from) * 0.12f, 7 + i % 3, 6 + i * 7 % 4);
            }
            return mesh.Build($"arch {clear}");

            Vector3 At(int i)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / stones);
                return new Vector3(-cos * half, sin * (clear + 4), 0);
            }
        });
        s.Put("Arch", arch, Paints.Matte, scenery, new Vector3(0, 0, z)).Add<MeshCollider>().Mesh = arch;
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        WinnersStage
            .Put(s, goal, Land.Height(0, Targets[LevelVersion] + WinnersStage.Behind), HeroStands.Nest, Palette.SteelBlue, Palette.White)
            .shown = (0.72f, 10.4f);
        PropField.Build(s, goal, new Vector3(0, 0, -24), 3, DuneThings.Props);
        LayHeaps(s, goal, 34, -30);
    }
}

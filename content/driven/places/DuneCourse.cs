namespace GameContent;

/// <summary>
/// A desert: vehicles start at a camp on the highest dune and ride on from crest to crest. The target is a pharaoh's head.
/// </summary>
internal sealed class DuneCourse() : EditionCourse("Dunes")
{
    private static readonly Color Sand = Color.Hex("E28A58");
    private static readonly Color Crest = Color.Hex("F2AE78");
    private static readonly Color Shade = Color.Hex("C2604C");
    private static readonly Color Trodden = Color.Hex("A2606A");

    private static readonly Daylight Heat = new("heat")
    {
        Horizon = Color.Hex("FFDF9A"),
        Middle = Color.Hex("45C4EE"),
        Top = Color.Hex("1272D4"),
        SunColor = Color.Hex("FFEFD6"),
        SunIntensity = 2.6f,
        SunDirection = new Vector3(-0.3f, -0.9f, 0.3f),
        HazeEnd = 3200,
    };

    private static readonly Daylight Afterglow = new("afterglow")
    {
        Horizon = Color.Hex("FFB48A"),
        Middle = Color.Hex("A866B0"),
        Top = Color.Hex("3A3690"),
        SunColor = Color.Hex("FFD2A0"),
        SunIntensity = 2,
        Ambient = Color.Hex("A08CB8"),
        HazeStart = 160,
        HazeEnd = 1400,
    };

    protected override string Aim => "aim_dunes";

    public override float[] Targets => [285, 410, 524, 528, 536, 544];

    /// <summary>
    /// The ramp pushes vehicles only gently at the start, because a harder push would lift two wheels of the softly sprung buggy.
    /// </summary>
    protected override RampLine Line => base.Line with { Kick = 28, Drop = 12 };

    /// <summary>The jump is low, because vehicles then drive on from dune to dune.</summary>
    protected override float JumpRise => 6;

    private static DuneSea Sea =>
        LevelVersion switch
        {
            0 => new(60, 2, 90, 0.04f),
            1 => new(60, 3, 100, 0.048f),
            _ => new(60, 4, 105, 0.04f),
        };

    protected override Daylight[] Lights => [Heat, Daylight.Sunset, Afterglow];

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Earth with { Cover = RollOut },
        Deck = Color.Hex("E08C58"),
        DeckLight = Color.Hex("EDA26C"),
        Rail = Color.Hex("0F9C94"),
        RailLight = Color.Hex("F2E3C2"),
        Post = Color.Hex("7A5240"),
        Brace = Color.Hex("B5482E"),
        Heart = Palette.ConeOrange,
    };

    public override Islet Islet => new(
        Sand,
        Shade,
        (DesertThings.Rock, new(-0.35f, 0, 0.6f), 0.11f),
        (DesertThings.Cactus, new(0.25f, 0, 0.6f), 0.1f),
        (DuneThings.Skull, new(0.15f, 0, -0.55f), 0.12f));

    protected override Landmark Landmark => Pharaoh.Head;

    protected override RampFoot? BelowRamp =>
        new()
        {
            Before = 8,
            Higher = 2.2f,
            Plant = static i => i % 3 == 0 ? DesertThings.Cactus : SeaThings.Palm(i % 3),
        };

    private static void RollOut(RampPen pen)
    {
        const float piece = 1.5f;
        DuneCarpet.Lay(pen.Mesh, 0, pen.Pieces * piece, (x, along, lift) => pen.On(x, along / piece, lift));
    }

    protected override Landscape Land =>
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Hills = Ground,
            Mountains = static (at, _, steep) => steep > 0.4f ? Shade : Ground(at),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Ripples, 0, 500)];

    protected override PropKit Props => DuneThings.Props;

    /// <summary>Things that help vehicles in the air appear only after the last dune.</summary>
    protected override Gift[] Gifts => LevelVersion switch { 0 => [Gift.Bend], 1 => [Gift.Crates], _ => [Gift.Gold] };

    protected override float GiftsFrom => Sea.End;

    protected override float HeapsFrom => Sea.End + 8;

    protected override Backstop Backstop => Pile(Props.HeapOfBarrels, Quicksand) with { Sound = ClipType.glassBreak2, Dust = 40 };

    private static SoftLayer Quicksand => new("quicksand", Color.Hex("D9924E"), Crest);

    private static readonly GroundCover Ripples = new("ripples", static pen =>
    {
        for (var i = 0; i < 12; i++)
            pen.Field(
                i % 2 == 0 ? Sand : Color.Lerp(Sand, Crest, 0.45f),
                -17,
                i * GroundCover.Length / 12,
                17,
                (i + 1) * GroundCover.Length / 12
            );
        pen.Tracks(Trodden, 1, 0.6f, 1.6f, 1);
        pen.Tracks(Trodden, -6, 0.6f, -2.2f, 1);
        pen.ScatterBeside(14, 3, 30, at => pen.Bar(Shade, at, new(pen.Chance(2, 5), 0.16f), pen.Chance(-14, 14), 2));
        pen.ScatterBeside(30, 3, 31, at => pen.Stone(at, pen.Chance(0.15f, 0.5f), pen.OneOf(Shade, Crest, Palette.Rock)));
        pen.ScatterBeside(26, 8, 31, at => pen.Tuft(at, pen.Chance(0.3f, 0.8f), Color.Hex("9C8A3C")));
        pen.ScatterBeside(3, 12, 28, at => pen.Put(DuneThings.Skull, at, 0.7f, Shade, pen.Chance(0, 360), pen.Chance(0.7f, 1.2f)));
    })
    {
        Close = static pen =>
        {
            Details.Ripples(pen, Crest, Shade);
            Details.Grit(pen, 0, Details.HalfWidth, Crest, Shade);
        },
    };

    /// <summary>
    /// How far the pyramid stands behind the target, in metres. Players see it from each dune and know where to go.
    /// </summary>
    private const float PyramidDistance = 175;

    /// <summary>The camera is outside the pyramid if it is farther than this from the pyramid's middle, in metres.</summary>
    private const float PyramidRadius = 100;

    private SceneObject? _pyramid;

    /// <summary>The dune below the ramp ends this far before the ramp does, in metres.</summary>
    private const float DuneEnd = 5;

    /// <summary>How far the dune is below the ramp, in metres.</summary>
    private const float DuneDepth = 1.2f;

    /// <summary>Half the width of the dune below the ramp, in metres.</summary>
    private const float DuneHalfWidth = 9;

    private float HeightAt(float x, float z)
    {
        var waves = Waves(x, z);
        if (z > -DuneEnd)
            return waves;
        var outward = Maths.Clamp01((Math.Abs(x) - DuneHalfWidth) / 55);
        return Maths.Lerp(SlopeAbove(z) - DuneDepth, waves, Maths.Soften(outward));
    }

    /// <summary>Long dunes with sharp crests, at an angle to the course.</summary>
    private static float Waves(float x, float z)
    {
        var wave = (x * 0.8f + z * 0.35f + 22 * Relief.At(x * 0.012f, z * 0.012f, 81)) / 44;
        wave -= MathF.Floor(wave);
        var crest = wave < 0.72f ? wave / 0.72f : (1 - wave) / 0.28f;
        return crest * crest * 13 * Beside(x, CourseHalfWidth + 6, 40) + Rise(z);
    }

    private static Color Ground(Vector3 at) =>
        Relief.At(at.X * 0.04f, at.Z * 0.04f, 82) switch
        {
            > 0.3f => Crest,
            < -0.35f => Shade,
            _ => Sand,
        };

    /// <summary>A camp with tents and a camel replaces the usual flags at the start.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        s.Put("Tent", DuneThings.Tent, Paints.Matte, track, Beside(-9.6f, 18), new Vector3(0, 30, 0), 1.1f);
        s.Put("Tent", DuneThings.Tent, Paints.Matte, track, Beside(10.5f, 25), new Vector3(0, -30, 0));
        s.Put("Palm", SeaThings.Palm(0), Paints.Airy, track, Beside(-8.4f, 26), default, 1.1f);
        s.Put("Palm", SeaThings.Palm(1), Paints.Airy, track, Beside(8.6f, 17), new Vector3(0, 140, 0));
        s.Put("Camel", DuneThings.Camel, Paints.Matte, track, ramp.OnDeck(-5.4f, 9, 0.1f), new Vector3(0, 62, 0));

        Vector3 Beside(float x, float along)
        {
            var z = ramp.OnDeck(0, along, 0).Z;
            return new(x, HeightAt(x, z) - 0.3f, z);
        }
    }

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("dune ring", 80));
        PutDistances(s, scenery, Signs.Distances($"dunes {Sea.End}", (int)(Sea.End / 50 + 1) * 50, 500, 50, 2 * CourseHalfWidth - 2));
        Sea.Build(s, scenery);
        var sea = Sea;
        var to = Sea.End;
        s.Put("Runner", s.Shared($"mesh runner {to}", () =>
        {
            var mesh = new MeshBuilder(1084) { Variation = 0.03f, Unseen = -Vector3.UnitY };
            DuneCarpet.Lay(mesh, 3, to, (x, z, lift) => new(x, sea.HeightAt(x, z) + 0.05f + lift, z));
            return mesh.Build("runner");
        }), Paints.Matte, scenery).WithoutShadow();
        var source = new ChanceSource(83);
        for (var i = 0; i < 46; i++)
        {
            var x = (i % 2 * 2 - 1) * source.Range(21f, 60f);
            var z = source.Range(-60f, 520f);
            s.Put(
                "Plant",
                i % 6 == 0 ? Plants.Rock(i % 3) : DesertThings.Cactus,
                Paints.Matte,
                scenery,
                new Vector3(x, HeightAt(x, z) - 0.3f, z),
                new Vector3(0, i * 77, 0),
                source.Range(0.9f, 1.6f)
            );
        }
        foreach (
            var (x, z, size) in (ReadOnlySpan<(float, float, float)>)
                [(-52, 110, 4), (58, 180, 4.5f), (-64, 270, 4.5f), (50, 350, 4), (-54, 430, 4.5f), (66, 60, 4)]
        )
            s.Put("Needle", DesertThings.Rock, Paints.Matte, scenery, new Vector3(x, HeightAt(x, z) - 2, z), new Vector3(0, z, 0), size);
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(28, 76, 20), (-30, 215, 160)])
            s.Put("Ribs", DuneThings.Ribs, Paints.Matte, scenery, new Vector3(x, HeightAt(x, z) - 0.5f, z), new Vector3(0, turn, 0), 1.5f);
        for (var i = 0; i < 8; i++)
        {
            // Add some green and white on both sides, because everything else has the colour of sand.
            var side = i % 2 * 2 - 1;
            var z = 52 + i * 24f;
            s.Put(
                i % 4 < 2 ? "Well" : "Ruin",
                i % 4 < 2 ? DuneThings.Well : DuneThings.Ruin,
                Paints.Matte,
                scenery,
                On(side * 27, z),
                new Vector3(0, i * 40, 0),
                1.5f
            );
            for (var j = 0; j < 3; j++)
                s.Put(
                    "Palm",
                    SeaThings.Palm(j),
                    Paints.Airy,
                    scenery,
                    On(side * (24.5f + j * 4), z + 7 - j % 2 * 12),
                    new Vector3(0, (i + j) * 73, 0),
                    1.5f
                );
        }
        s.Put(
            "Plane",
            DuneThings.Wreck,
            Paints.Matte,
            scenery,
            new Vector3(-31, HeightAt(-31, 120) + 1, 120),
            new Vector3(-14, 130, 12),
            1.4f
        );

        Vector3 On(float x, float z) => new(x, HeightAt(x, z) - 0.4f, z);
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        BurstBehind.Put(s, target);
        // Remove the pyramid after the hit, because winners can roll on to the place where it stands.
        target.Get<SceneTarget>()!.OnHitEvent.Bind(_pyramid!, static pyramid => pyramid.SetActive(false));
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        base.BuildGoal(s, goal);
        Stands.Frame(s, goal, CourseHalfWidth + 4, 18, 3);
        FinishField.Strew(s, goal);
        _pyramid = s.Put("Pyramid", DuneThings.Pyramid, Paints.Matte, goal, new Vector3(0, -2, PyramidDistance)).WithoutShadow();
        // Vehicles that have missed the target can also roll into the pyramid.
        _pyramid.Add<ClearView>().near = PyramidRadius;
        for (var i = 0; i < 6; i++)
            s.Put(
                "Obelisk",
                Pharaoh.Obelisk,
                Paints.Matte,
                goal,
                new Vector3((i % 2 * 2 - 1) * (CourseHalfWidth + 5), 0, 4 - i / 2 * 30),
                default,
                1.2f
            );
    }
}

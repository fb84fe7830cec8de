namespace GameContent;

/// <summary>A slingshot launches the vehicle down the slope, between lanterns, into a town at night.</summary>
internal sealed class SlingCourse() : StreetCourse("Sling")
{
    /// <summary>Distance from the middle of a vehicle back to the slingshot, in metres.</summary>
    private const float Behind = 2.9f;

    /// <summary>Dusk, with a last glow behind the roofs, so that lights stand out.</summary>
    private static readonly Daylight Lit = Daylight.Moonlight with
    {
        Name = "town at night",
        Horizon = Color.Hex("F4648C"),
        Middle = Color.Hex("3A44C8"),
        Top = Color.Hex("0B125C"),
        SunIntensity = 1.3f,
        Ambient = Color.Hex("6E74C0"),
        HazeStart = 260,
        HazeEnd = 1900,
    };

    public override float[] Targets => [370, 580, 667];

    public override Daylight Light => Lit;

    protected override bool HasLakes => true;

    /// <summary>The ground around the houses is violet in the light of the town.</summary>
    private static readonly Landscape Lamplit = LandBetweenLakes(
        " in lamplight",
        static at =>
            at.Z < 0
                ? Landscape.Meadow(at)
                : Color.Lerp(Color.Hex("F48CC0"), Color.Hex("C87AD8"), Relief.At(at.X * 0.05f, at.Z * 0.05f, 12))
    );

    protected override Landscape Land => Daylight.IsNight ? Lamplit : base.Land;

    protected override RampLine Line => base.Line with { Kick = 0 };

    protected override CourseLook RampLook => RampLooks.OldWall;

    protected override string Aim => "aim_coins";

    /// <summary>
    /// A long line of coins that winds from side to side, with rings at the points where the line is farthest from the middle of the
    /// course.
    /// </summary>
    protected override Gift[] Gifts { get; } =
    [
        new()
        {
            Rings =
            [
                new(Gift.RingDistance, 0.55f, Gift.GroupStrength),
                new(Gift.RingDistance, 0.85f, Gift.GroupStrength),
                new(-Gift.RingDistance, 1.95f, Gift.GroupStrength),
                new(-Gift.RingDistance, 2.25f, Gift.GroupStrength),
            ],
            Trail = new(0, 0, 38, 6) { Swing = Gift.RingDistance },
        },
    ];

    protected override GroundCover Paving => Daylight.IsNight ? Plaza.DarkTown : Plaza.OldTown;

    public override Islet Islet => new(
        Palette.Navy,
        Palette.SteelBlue,
        (Lanterns.Lantern, new(-0.35f, 0, 0.6f), 0.16f),
        (Lanterns.Lantern, new(0.15f, 0, 0.66f), 0.16f),
        (Things.House(1), new(0.5f, 0, 0.5f), 0.045f),
        (Things.Cone, new(0.2f, 0, -0.6f), 0.2f));

    protected override Heap[] HeapsBehind { get; } = [Heap.Tins, Heap.Rockets, Heap.Tins];

    protected override Color[] Awnings { get; } = [Palette.SteelBlue, Palette.GoldDark];

    protected override bool HasDimStands => true;

    protected override Backstop Backstop => Backstop.Tins;

    protected override Punchline Punchline => Punchline.Cat;

    protected override Mesh[] BesideStart => [PileThings.Tin(0), Things.Barrel(2), PileThings.Tin(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        AddSling(s, new RampArt(Line, static (_, _) => 0).Start);
        Lanterns.Build(s, scenery, Line);
        if (Daylight.IsNight)
            NightThings.PutEdges(s, scenery, 8, Targets[LevelVersion], Palette.Cyan);
        foreach (var (i, side, z) in SidesOfCourse(TownEnd + 20, 46))
            NightDecoration.PutFlats(s, scenery, i, side, z);
        // Scatter heaps in front of the street that crosses the course.
        PropField.Scatter(s, scenery, 126, 137, Heaps);
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        base.DressTarget(s, target);
        NightThings.FrameTarget(s, target);
    }

    protected override void DressSky(SceneBuilder s, SceneObject scenery)
    {
        if (Daylight.IsNight)
            NightDecoration.AddStars(s, scenery);
        else
            base.DressSky(s, scenery);
    }

    private static void AddSling(SceneBuilder s, Vector3 start)
    {
        var sling = s.Object("Sling", null, start - new Vector3(0, 0, Behind));
        s.Put("Posts", s.Shared("sling posts", Posts), Paints.Matte, sling);
        var handle = s.Put("Handle", s.Shared("sling handle", Handle), Paints.Matte, sling);
        handle.Add<HiddenUntilRun>();
        var shot = sling.Add<RampSlingshotController>();
        // Let players start by holding a finger down, as on every ramp. They don't have to pull the slingshot.
        shot.autoAnimOnDown = true;
        // Pull the slingshot less far than usual, so that the vehicle doesn't come too close to the camera.
        if (Levels.IsProduct)
            shot.deltaMove = 2.6f;
        var clips = sling.Add<ClipPlayer>();
        clips.AddClip(new AnimationClip(shot.pullAnimName).Move("Handle", (0, default), (1, new Vector3(0, 0, -shot.deltaMove))));
        // When released, the band moves more slowly than the vehicle. Otherwise it would cover the vehicle.
        foreach (var power in (ReadOnlySpan<int>)[25, 50, 75, 100])
        {
            var back = new Vector3(0, 0, -shot.deltaMove * power / 100);
            clips.AddClip(
                new AnimationClip(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{shot.releaseAnimName}{power}")).Move(
                    "Handle",
                    (0, back),
                    (0.02f, back),
                    (0.2f, -back * 0.5f),
                    (0.32f, back * 0.25f),
                    (0.44f, default)
                )
            );
        }
        shot.slingshotHandleTrans = handle.Transform;
    }

    private static Mesh Posts()
    {
        var mesh = new MeshBuilder(84) { Variation = 0.02f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Wood).Rod(new(side * 5.5f, -0.5f, 1), new(side * 5.7f, 3.2f, 1), 0.5f, 8);
            mesh.Paint(Palette.RailRed).Rod(new(side * 5.65f, 2.2f, 1), new(side * 5.7f, 2.9f, 1), 0.6f, 8);
        }
        return mesh.Build("sling posts");
    }

    private static Mesh Handle()
    {
        // Place the slingshot's bar below the vehicle's bumper, so that the player can see over the bar.
        const float low = 0.22f;
        var mesh = new MeshBuilder(85) { Variation = 0.02f };
        // Paint the bar dark, because the instructions appear in front of it.
        mesh.Paint(Palette.Wood).Box(new(0, low, 0), new(2.4f, 0.26f, 0.36f), 0.1f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.RailRed).Rod(new(side * 1.2f, low, 0), new(side * 5.5f, 2.4f, 0.9f), 0.16f, 6);
        return mesh.Build("sling handle");
    }
}

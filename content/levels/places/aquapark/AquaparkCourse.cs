namespace GameContent;

/// <summary>A course down a water slide, through a curtain of water and over the pools.</summary>
internal sealed class AquaparkCourse() : StreetCourse("Aquapark")
{
    public override float[] Targets => [270, 586, 644];

    public override Daylight Light => Daylight.Summer;

    protected override bool HasLakes => true;

    protected override CourseLook RampLook => RampLooks.Slide;

    protected override GroundCover Paving => Plaza.Baths;

    protected override string Aim => "aim_jets";

    /// <summary>
    /// Water jets that lift the vehicle. A large jet on one side lifts the vehicle as much as the two small jets on the other side. A
    /// player who steers back at once can reach jets on both sides.
    /// </summary>
    protected override Gift[] Gifts { get; } =
    [
        new()
        {
            Rings = [],
            Others = [new(6.1f, AirJet.Build), new(-4.4f, AirJet.BuildSmall, 1.35f), new(-4.6f, AirJet.BuildSmall, 1.7f)],
            Trail = AirTrail.Into(6.1f, worth: 3),
            Line = 45,
            LineFrom = 1,
        },
    ];

    /// <summary>The first rings and coins hang behind the curtain of water.</summary>
    protected override float GiftsFrom => 90;

    protected override RampLine Line => base.Line with { Drop = 38 };

    public override Islet Islet => new(
        Palette.Cyan,
        Palette.White,
        (SeaThings.Umbrella(0), new(-0.35f, 0, 0.62f), 0.11f),
        (SeaThings.Umbrella(1), new(0.25f, 0, 0.66f), 0.11f),
        (SplashThings.Ball(0), new(0.15f, 0.12f, -0.56f), 0.13f),
        (SplashThings.Ball(1), new(0.45f, 0.1f, -0.42f), 0.1f));

    protected override Heap[] HeapsBehind { get; } = [Heap.Rings, Heap.Balls, Heap.Ducks];

    protected override Color[] Awnings { get; } = [Palette.Cyan, Palette.Yellow];

    protected override Backstop Backstop => Backstop.Pool;

    protected override Punchline Punchline => Punchline.Seal;

    protected override RampFoot BelowRamp => RampFoot.Baths;

    protected override Mesh[] BesideStart => [PileThings.Ring(0), SplashThings.Duck, PileThings.Ring(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        DressLand(s, scenery);
        Slide.Build(s, scenery, Line);
        WaterCurtain.Build(s, scenery, new Vector3(0, 0, 74));
        // Put a row of pools on each side of the path on which vehicles land. This makes the path easy to see.
        for (var z = 46f; z < 210; z += 50)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Pool.Put(s, scenery, new Vector3(side * 13.4f, 0, z), new Vector2(8.6f, 46));
        BathThings.Build(s, scenery);
        foreach (var (i, side, z) in SidesOfCourse(172, 16))
            s.Put(
                "Umbrella",
                i % 4 < 2 ? SeaThings.Umbrella(i) : SeaThings.Palm(i % 3),
                Paints.Matte,
                scenery,
                new Vector3(side * ((side < 0 ? 30 : 22) + i % 3 * 3), 0, z),
                new Vector3(0, i * 50, 0),
                1.2f
            );
        foreach (var (_, side, z) in SidesOfCourse(186, 62))
            Pool.Put(s, scenery, new Vector3(side * 36, 0, z), new Vector2(17, 42));
        CloudLayer.Build(s, scenery);
        StartFlags.Build(s, scenery, Line);
        TuneView(s);
    }

    /// <summary>Moves the camera closer and lower than in other levels, and extends the view to the farthest hills.</summary>
    private static void TuneView(SceneBuilder s)
    {
        var view = s.Object("CameraParameters").Add<CameraParameters>();
        view.changeCameraDeltaVector1 = true;
        view.deltaVector1 = CameraRig.AtStart.Place * 0.95f;
        s.Object("View distance").Add<CameraFarPerLevel>().customCameraFar = 3500;
        s.Object("Speed limit").Add<SpeedLimitPerLevel>().speedLimitMultiplier = 1.15f;
        s.Object("Push").Add<StartBoostForce>().power = 60;
    }
}

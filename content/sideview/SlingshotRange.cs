namespace GameContent;

/// <summary>The slingshot on its hill, and before it the missions: each a few parked cars in what was built around them.</summary>
internal static class SlingshotRange
{
    private const string Name = "Range";
    private const float Back = -90;
    private const float End = 190;
    private const float HillTop = 7;

    private static readonly CarShape[] Row = [CarShapes.Rally, CarShapes.Baron, CarShapes.Brute];

    public static LiveOpsManager.LiveOpsParameters[] Missions { get; } =
    [
        new() { engineUpgrade = 1, boostUpgrade = 1, rewardValue = 300 },
        new() { engineUpgrade = 2, boostUpgrade = 2, rewardValue = 450 },
        new() { engineUpgrade = 3, boostUpgrade = 3, rewardValue = 700 },
    ];

    /// <summary>The variants in turn, each with one builder for every mission.</summary>
    private static readonly Action<Parked>[][] Variants =
    [
        [
            static p => p.AddTower(48, 1, 0, 1),
            static p =>
            {
                p.AddTower(46, 2, 0, 2);
                p.AddTower(62, 1, 1);
            },
            static p =>
            {
                p.AddTower(44, 1, 1);
                p.AddTower(56, 2, 0, 2);
                p.AddContainer(new(56, 2 * 3.4f + 2.4f), 0);
            },
        ],
        [
            static p =>
            {
                p.AddShield(49, 3.3f);
                p.AddTower(58, 2, 0, 2);
            },
            static p =>
            {
                p.AddTower(50, 1, 0, 1);
                p.AddShield(61, 4.4f);
                p.AddTower(70, 2, 2);
            },
            static p =>
            {
                p.AddTower(48, 2, 2);
                p.AddTower(59, 2, 1);
                p.AddTower(71, 2, 0, 2);
            },
        ],
    ];

    public static void Register(ContentRegistry c) => c.Scene(Name, Build);

    public static LevelSelectController.LevelSettings Settings => Daylight.Noon.ShineOn(new()
    {
        sceneName = Name,
        prefsID = 100,
        gravity = -6.5f,
    });

    // Close behind the slingshot the hill falls off: a pouch that is drawn steeply down must not end up in it.
    private static float Way(float x) => x < 0
        ? Maths.Lerp(HillTop, -5, Smooth((-x - 1) / 5))
        : Maths.Lerp(HillTop, 0, Smooth((x - 5) / 18)) + 30 * Smooth((x - 120) / 70);

    private static float Smooth(float t)
    {
        t = Maths.Clamp01(t);
        return t * t * (3 - 2 * t);
    }

    private static void Build(SceneBuilder s)
    {
        SideView.LetPartsPass();
        var land = new SideLand(Name, Way, Back, End);
        var ground = land.Build(s);
        SideDressing.Build(s, Name, land, Back, End);
        WayMarks.AddKerb(s, Name, Way, 26, 118);

        var missions = s.Object("Missions");
        foreach (var variant in Variants)
        {
            var group = s.Object("Variant", missions);
            foreach (var build in variant)
                build(new Parked(s, s.Object("Mission", group)));
        }
        var range = s.Object("Range").Add<LiveOpsSceneManager>();
        range.variantParent = missions.Transform;
        range.cameraMaxX = [56, 64];

        // Whoever waits sees what becomes of cars here.
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(7.5f, 5, 20), (12, 6, -30)])
            s.Put("Wrecks", WreckThings.Pile((int)z & 1), Paints.Matte, null, new Vector3(x, land.Height(x, z) - 0.2f, z), new Vector3(0, turn, 0), 1.7f);
        SlingshotArt.Build(s, new Vector2(0, HillTop), Row);
        s.Object("Brakes").Add<Brakes>();
        var shot = s.Object("ClearShot").Add<ClearShot>();
        (shot.ground, shot.above) = (ground, HillTop + 3);
        var view = SideView.AddCamera(s, new Vector2(56, HillTop), new Vector3(0, 6, -26), new Vector3(0, 9, -56));
        view.camDistanceSensitivity = 0.008f;
        view.maxDeltaSpeedMagnitude = 6;
        view.minBounds0 = view.minBounds1 = new Vector2(Back + 50, 2);
        view.maxBounds = new Vector2(End - 40, 200);

        Spyglass.Build(s);
        Jubilee.Put(s);
        var end = SideVolumes.Add<TriggerReset>(s, new Vector2(50, -40), new Vector2(900, 20));
        end.playWaterSound = false;
    }
}

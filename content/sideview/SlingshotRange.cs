namespace GameContent;

/// <summary>
/// The slingshot level: the slingshot stands on a hill, and in each mission the player has to hit a few parked cars, in buildings that can
/// be broken.
/// </summary>
internal static class SlingshotRange
{
    private const string Name = "Range";
    private const float LandStart = -90;
    private const float LandEnd = 190;
    private const float HillTop = 7;

    /// <summary>
    /// Behind the slingshot, a shot ends when the car falls below this height, in metres. A pouch that is pulled down as far as possible
    /// stays above it.
    /// </summary>
    private const float DropHeight = 2;

    /// <summary>All thrown cars are red.</summary>
    private static readonly CarShape[] ThrownCars = [CarShapes.Rally, Red(CarShapes.Baron), Red(CarShapes.Brute)];

    public static LiveOpsManager.LiveOpsParameters[] Missions { get; } =
    [
        new() { engineUpgrade = 1, boostUpgrade = 1, rewardValue = 300 },
        new() { engineUpgrade = 2, boostUpgrade = 2, rewardValue = 450 },
        new() { engineUpgrade = 3, boostUpgrade = 3, rewardValue = 700 },
    ];

    /// <summary>The builders of the missions: for each variant of the level, one builder for every mission.</summary>
    private static readonly Action<ParkedTargets>[][] Variants =
    [
        [
            static p => p.AddTower(21, 1, 0, 1),
            static p =>
            {
                p.AddTower(19, 2, 0, 2);
                p.AddTower(28, 1, 1);
            },
            static p =>
            {
                p.AddTower(18, 1, 1);
                p.AddTower(30, 2, 0, 2);
                p.AddContainer(new(30, 2 * ParkedTargets.FloorHeight + 1.7f), 0);
            },
        ],
        [
            static p =>
            {
                p.AddShield(18, 3.3f);
                p.AddTower(24, 2, 0, 2);
            },
            static p =>
            {
                p.AddTower(19, 1, 0, 1);
                p.AddShield(25, 2.2f);
                p.AddTower(30, 2, 2);
            },
            static p =>
            {
                p.AddTower(18, 2, 2);
                p.AddTower(25, 2, 0, 1);
                p.AddTower(32, 2, 2);
            },
        ],
    ];

    private static CarShape Red(CarShape car) => car with { Name = $"red {car.Name}", Paint = Palette.CarRed, Accent = Palette.White };

    public static void Register(ContentRegistry c) => c.Scene(Name, Build);

    public static LevelSelectController.LevelSettings Settings => Daylight.Noon.ShineOn(new()
    {
        sceneName = Name,
        prefsID = 100,
        gravity = -15,
    });

    // Height of the ground. The hill drops right behind the slingshot, so that a pouch that is pulled steeply down doesn't end up inside
    // the hill.
    public static float GroundHeight(float x) => x < 0
        ? Maths.Lerp(HillTop, -5, Maths.Soften((-x - 1) / 5))
        : Maths.Lerp(HillTop, 0, Maths.Soften((x - 3) / 11)) + 30 * Maths.Soften((x - 120) / 70);

    private static void Build(SceneBuilder s)
    {
        SideView.LetPartsPass();
        var land = new SideLand(Name, GroundHeight, LandStart, LandEnd);
        var ground = land.Build(s);
        SideDressing.Build(s, Name, land, LandStart, LandEnd);
        RoadMarks.AddKerb(s, Name, GroundHeight, 14, 118);

        var missions = s.Object("Missions");
        foreach (var variant in Variants)
        {
            var group = s.Object("Variant", missions);
            foreach (var build in variant)
                build(new ParkedTargets(s, s.Object("Mission", group)));
        }
        var range = s.Object("Range").Add<LiveOpsSceneManager>();
        range.variantParent = missions.Transform;
        range.cameraMaxX = [18, 22];

        // Heaps of wrecks beside the track.
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(6, 13, 20), (13, 15, -30)])
            s.Put(
                "Wrecks",
                WreckThings.Pile((int)z & 1),
                Paints.Matte,
                null,
                new Vector3(x, land.Height(x, z) - 0.2f, z),
                new Vector3(0, turn, 0),
                1.7f
            );
        // Decorations around the foot of the slingshot: tyres, a crate and a flag.
        foreach (
            var (thing, at, size) in (ReadOnlySpan<(Mesh, Vector3, float)>)
                [
                    (Things.Tyres(0), new(2.4f, HillTop - 0.2f, 4), 1.5f),
                    (Things.Tyres(1), new(-0.9f, HillTop, 2.4f), 1.3f),
                    (Things.Crate, new(2.6f, HillTop + 0.6f, 2.2f), 1.4f),
                    (Things.Flag(1), new(2.2f, HillTop - 0.2f, 5), 1.2f),
                ]
        )
            s.Put("Left", thing, Paints.Matte, null, at, size: size);
        var stands = s.Object("Stands");
        for (var i = 0; i < 3; i++)
        {
            // The first spectator stand fills the slope beside the parked cars. The others are farther away.
            var (x, z) = i == 0 ? (24, 14) : (50 + i * (Stands.Length + 1), 30);
            Stands.Put(s, stands, new Vector3(x, land.Height(x, z), z), 0, i, solid: false);
        }
        // Balloons over the valley behind the targets.
        Dressing.Balloons(s, s.Object("Balloons"), (128, 25, 22, 0.6f));
        var slingshot = SlingshotArt.Build(s, new Vector2(0, HillTop), ThrownCars);
        s.Object("Collapse").Add<Collapse>();
        s.Object("OvershotBrake").Add<OvershotBrake>();
        var shot = s.Object("ClearShot").Add<HillEdgePass>();
        shot.ground = ground;
        shot.clearHeight = HillTop + 3;
        var view = SideView.AddCamera(s, new Vector2(56, HillTop), new Vector3(-9.6f, 5.2f, -6.6f), default, AimingView.TurnToShot);
        var wide = view.Object.Add<AimingView>();
        wide.view = view;
        wide.slingshot = slingshot.Transform;
        view.Below<Camera>()!.FieldOfView = AimingView.FieldOfView;
        view.Object.Add<ShotCamera>();
        s.Object("StillParked").Add<MissedCarsView>().view = view;
        // The camera moves back to the slingshot quickly. A player who starts to aim right after a shot must see all targets.
        view.slingshotRate = 4;
        view.camDistanceSensitivity = 0.004f;
        view.maxDeltaSpeedMagnitude = 3;
        view.minBounds0 = view.minBounds1 = new Vector2(LandStart + 50, 2);
        view.maxBounds = new Vector2(LandEnd - 40, 200);

        VictoryShow.Put(s);
        var end = SideVolumes.Add<TriggerReset>(s, new Vector2(50, -40), new Vector2(900, 20));
        end.playWaterSound = false;
        // A weak shot drops the car behind the hill, out of sight. End the shot there, so that players needn't wait until the car rests.
        SideVolumes.Add<TriggerReset>(s, new Vector2(LandStart / 2, DropHeight - 10), new Vector2(-LandStart, 20));
    }
}

namespace GameContent;

/// <summary>
/// Editions that are built from the same parts. Each entry sets the place, the vehicles and the special rules of one edition.
/// </summary>
internal static class DrivenGames
{
    /// <summary>Vehicles keep their angle in the air for this long, in seconds: longer than any flight.</summary>
    private const float LongestFlight = 30;

    private static readonly Dictionary<MultiProjectTypeEnum, Func<DrivenGame>> All = new()
    {
        [MultiProjectTypeEnum.Bexhal] = static () =>
            new(new PisteCourse(), EditionVehicles.Snowcat)
            {
                Overlay = PinScore.Build,
                Strengths = VehicleParameters.StrongEngine(1500),
            },
        [MultiProjectTypeEnum.Dunevro] = static () =>
            new(new DuneCourse(), EditionVehicles.Buggy) { Strengths = VehicleParameters.StrongEngine(1500) },
        [MultiProjectTypeEnum.Nexilo] = static () =>
            new(new NeonCourse(), EditionVehicles.Flash)
            {
                View = EditionView.AddTo<LightRoadView>,
                SteersFor = "aim_light",
                Strengths = VehicleParameters.StrongEngine(),
                // Make players buy upgrades before the third run. In this edition, upgrades are hidden at the start of each level, so
                // players who keep winning would otherwise never see them.
                WaitsForUpgrades = true,
            },
        [MultiProjectTypeEnum.Sorvello] = static () =>
            new(new BrickworksCourse(), EditionVehicles.Brickster)
            {
                SteersFor = "smash_walls",
                FliesLevel = true,
                Strengths = VehicleParameters.StrongEngine(),
            },
        [MultiProjectTypeEnum.Tavrinel] = static () =>
            new(new LavaCourse(), EditionVehicles.FireEngine)
            {
                View = EditionView.AddTo<HoseView>,
                Strengths = VehicleParameters.StrongEngine(),
            },
        [MultiProjectTypeEnum.Wendral] = static () =>
            new(new ReefCourse(), EditionVehicles.Submarine) { View = SubmarineView.AddWithEnd, Strengths = ReefCourse.FillTanks },
        [MultiProjectTypeEnum.Gorvatch] = static () =>
            new(new HarvestCourse(), EditionVehicles.SchoolBus)
            {
                View = EditionView.AddTo<SchoolBusView>,
                SteersFor = "land_on_faces",
                FliesLevel = true,
                HasGauge = false,
                Overlay = FaceScore.Build,
            },
        [MultiProjectTypeEnum.Pellamar] = static () =>
            new(new CoastRoadCourse(), EditionVehicles.Cabrio)
            {
                View = EditionView.AddTo<CoastRoadView>,
                Strengths = VehicleParameters.StrongEngine(1200),
            },
        [MultiProjectTypeEnum.Ithrane] = static () =>
            new(new PassCourse(), EditionVehicles.Tanker) { View = EditionView.AddTo<TankerView> },
    };

    public static bool Has(MultiProjectTypeEnum edition) => All.ContainsKey(edition);

    public static void Register(ContentRegistry c, MultiProjectTypeEnum edition)
    {
        var game = All[edition]();
        var (place, vehicle) = game;
        c.Scene(place.Name, place.Build);
        vehicle.Register(c);
        // Vehicles that the player gets later have to roll along the road, too.
        if (place is MegaRampCourse)
            Vehicles.Register(c, static (s, other, _) => EditionVehicles.RollOn(s, other));
        SplashScreen.Register(c, () => LevelPictures.Flight(place, vehicle.Shape));
        c.Scene("Main", s =>
        {
            MainScene.Build(s, new MainParts
            {
                Levels = (scene, levels) =>
                {
                    Levels.Fill(scene, levels, (place, 0), (place, 1), (place, 2));
                    if (game.FliesLevel)
                        foreach (var level in levels.levelParameters)
                        {
                            level.freezeRotationAtJump = true;
                            level.freezeRotationDelay = LongestFlight;
                        }
                },
                Vehicles = vehicle.Fill,
                AddToCamera = (scene, camera) =>
                {
                    game.View?.Invoke(scene, camera);
                    // A vehicle that drives to the target on a road can't be too low.
                    if (place is not MegaRampCourse)
                        BelowTarget.AddTo(scene, camera.Above<CameraMove>()!);
                },
                HoldText = game.SteersFor ?? MainParts.ToDrive,
                SteersFor = game.SteersFor,
                HasBoost = game.HasGauge,
                Strengths = game.Strengths,
                WaitsForUpgrades = game.WaitsForUpgrades,
            });
            if (game.Overlay is { } build)
                GameplayScreen.ShowInRuns(build());
        });
    }
}

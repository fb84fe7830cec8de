using Game.Character.Outfit;
using static Game.Character.Outfit.OutfitEnums;

namespace GameContent;

/// <summary>
/// The editions in which the player is the driver: he flies out of an open car, and the store sells characters and
/// clothes.
/// </summary>
internal static class Wardrobe
{
    private static readonly (OutfitCurrencyEnum Currency, int Price)[] Prices =
        [(OutfitCurrencyEnum.coins, 0), (OutfitCurrencyEnum.coins, 1500), (OutfitCurrencyEnum.coins, 6000), (OutfitCurrencyEnum.gems, 30)];

    /// <summary>
    /// Velocity of a winner who comes out of the target's pieces, to the right and forward, in metres per second.
    /// </summary>
    private static readonly Vector2 WinnerVelocity = new(0, 7);

    /// <summary>The winner's pose as he breaks through the target, with a fist and a foot ahead.</summary>
    private static readonly Vector3[] BreakthroughPose = new BodyPose
    {
        Chest = new(-10, 14, 0), Head = new(14, -10, 0),
        RightArm = new(-96, 0, -22), LeftArm = new(-10, 0, -104), LeftForeArm = new(-30, 0, 0),
        RightLeg = new(24, 0, -18), RightTibia = new(62, 0, 0), LeftLeg = new(-72, 0, -20), LeftTibia = new(44, 0, 0),
    }.Limbs;

    /// <summary>Tilt of a driver who flies out of the broken target, in degrees.</summary>
    private const float WinnerTilt = 20;

    public static void Register(ContentRegistry c, DriverWorld world)
    {
        foreach (var suit in world.Suits)
            c.Template("Characters/" + suit.Name, s => BuildDriver(s, suit, world.HasJets ? AirPoses.Swimmer : AirPoses.Glider));
        Action<SceneBuilder, RearWheelDrive>? equip = world.HasJets ? Jets.AddTo : null;
        Vehicles.RegisterOpen(c, equip);
        (world.Vehicle is { } own ? own with { Equip = equip } : null)?.Register(c, Rider.Chosen);
        foreach (var course in world.Places.Select(static place => place.Course).Distinct())
            c.Scene(course.Name, course.Build);
        SplashScreen.Register(c, () => LevelPictures.Flight(world.Places[0].Course, world.Suits[0]));
        c.Scene("Main", s =>
        {
            AddManagers(s, world);
            MainScene.Build(s, new MainParts
            {
                HasFreeDeck = false,
                HasMissions = false,
                Levels = (scene, levels) => Levels.Fill(scene, levels, world.Places),
                Vehicles = roster =>
                {
                    Vehicles.FillOpen(roster);
                    world.Vehicle?.Lead(roster);
                    // The tap that stops the power meter's needle also starts the vehicle and its boost.
                    roster.autoPlayAndBoost = !world.HasJets;
                },
                Store = AddStore,
                HasVehicleBoard = false,
                FindsGems = true,
                StartText = world.HasJets ? "tap_and_hold" : "stop_in_green",
                HoldText = world.HasJets ? "catch_bottles" : "",
                SteersFor = world.HasJets ? null : "fly_into_shirts",
                Skills = [("leap", HeroIcons.Shoe), world.HasJets ? ("jets", HeroIcons.Jet) : ("glide", HeroIcons.Suit)],
                HasBoost = false,
                // Show earned coins below the instructions. There they cover neither the shirts on both sides of the course nor the air
                // bottles in the middle.
                Scores = PaymentPlaces.BelowInstructions,
                AddToCamera = (scene, camera) =>
                {
                    if (world.HasJets)
                        EditionView.AddTo<DriverFlightView>(scene, camera);
                    else
                        EditionView.AddTo<GliderView>(scene, camera);
                    Approach.AddTo(camera.Above<CameraMove>()!);
                    BelowTarget.AddTo(scene, camera.Above<CameraMove>()!, isOnFoot: true);
                },
            });
            if (!world.HasJets)
            {
                PowerMeter.Build(Ui.Canvas("Canvas-Power", order: 11), 0.84f);
                s.Object("HoldInAir").Add<DelayedHoldLesson>();
            }
            WinnersBurst.Build(s, world.Panels);
            FirstRunCamera.Build(s, world.Vehicle is null ? 1 : 1.17f);
        });
    }

    private static void AddStore(BoardAnim board, CoinsManager wallets)
    {
        StoreTabsScreen.Build(board, wallets);
        CurrencyButtons.Build(Ui.Canvas("Canvas-Purses", order: 11), wallets);
    }

    private static void BuildDriver(SceneBuilder s, Suit suit, AirPoses inAir)
    {
        var driver = DriverTemplate.Build(s, suit, Clothes.Put, inAir);
        StarPose.AddTo(s, driver);
        BootFire.AddTo(s, driver.ragdollObject!);
        var winner = FallenWinner.AddTo(driver.ragdollObject!, WinnerVelocity);
        winner.inAir = BreakthroughPose;
        winner.tilt = WinnerTilt;
    }

    private static void AddManagers(SceneBuilder s, DriverWorld world)
    {
        s.Object("CharacterManager").Add<CharacterManager>().characters =
        [
            .. world.Suits.Select(
                static (suit, i) =>
                    new CharacterManager.CharaterParameters
                    {
                        name = suit.Name,
                        prefsName = suit.Name,
                        isDefaultUnlocked = Prices[i].Price == 0,
                        currency = Prices[i].Currency,
                        price = Prices[i].Price,
                        icon = DriverArt.Portrait(suit),
                    }
            ),
        ];
        var launch = s.Object("LevelUpgrades").Add<LevelUpgrades>();
        launch.maxUpgradeLvl = CarParameterManager.MaxUpgradesLevels;
        launch.curve = Curve.Lines(world.Gain);
        (launch.startVelocityMin, launch.startVelocityMax) = world.Throw;
        launch.flyingVelocityMin = world.Flight.Weakest * RagdollRotationHandler.StiffMass;
        launch.flyingVelocityMax = world.Flight.Strongest * RagdollRotationHandler.StiffMass;
        launch.Object.Add<DriverThrow>();
        var steering = launch.Object.Add<Swerve>();
        steering.viewportPercentToMaxPos = 0.28f;
        // Drivers with jets collect air bottles, which hang in the middle of the course. They don't need to steer far to the side. Drivers
        // without jets fly into shirts, which hang on both sides of the course.
        steering.moveRangeMinMax = world.HasJets ? 4 : 9;
        launch.Object.Add<ArmSpan>();
        s.Object("OutfitManager").Add<OutfitManager>().items = Clothes.Catalogue();
    }
}

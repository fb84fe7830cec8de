using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Builds the scene of the train game: managers, screens, and the current level.</summary>
internal static class TrainScene
{
    private const string Name = "Train";

    // Distance from the camera to the point that it looks at, in metres.
    private const float CameraDistance = 23;

    public static void Register(ContentRegistry c)
    {
        Railcars.Register(c);
        c.Scene(Name, Build);
    }

    /// <summary>Registers the scene for the edition that consists of this game only.</summary>
    public static void RegisterMain(ContentRegistry c)
    {
        SplashScreen.Register(c, static () => Railcars.Poster);
        c.Scene("Main", Build);
    }

    public static void Build(SceneBuilder s)
    {
        s.Object("Reporter").Add<TrainReporter>();
        s.Object("SfxManager").Add<SfxManager>().clips = GameSounds.Clips();
        Ambience.AddBed(s);
        var game = s.Object("TrainGameManager").Add<TrainGameManager>();
        var levels = s.Object("TrainLevelManager").Add<TrainLevelManager>();
        var wallet = s.Object("TrainCoinsManager").Add<TrainCoinsManager>();
        var upgrades = s.Object("TrainUpgradesManager").Add<TrainUpgradesManager>();
        var trains = s.Object("TrainManager").Add<TrainManager>();
        var shop = s.Object("AddRailcarManager").Add<AddRailcarManager>();
        var driver = s.Object("TrainGameTutorial");
        driver.Add<DriverAdvice>();
        var tutorial = driver.Add<TrainGameTutorial>();
        Fill(s, game, tutorial);
        var camera = BuildCamera(s);

        var screen = Ui.Canvas("Canvas-Train");
        TrainScreen.AddOrders(screen, levels);
        TrainScreen.AddPurse(screen, wallet);
        TrainScreen.AddLevel(screen);
        TrainScreen.AddDials(screen, game);
        var buttons = TrainScreen.AddUpgrades(screen, upgrades);
        TrainScreen.AddStoker(screen);
        TrainScreen.AddNextRailcar(screen, buttons[TrainUpgradesManager.AddWagon]);
        TrainScreen.AddFirstOrder(screen);
        var depot = TrainScreen.AddRoundButton(screen, "Depot", 0, Railcars.Picture(RailcarType.locomotive));
        depot.OnClick.Bind(trains, static t => t.ShowBoard());
        TrainScreen.AddRoundButton(screen, "View", 1, TrainIcons.View).OnClick.Bind(camera, static c => c.SwitchCamera());
        // Hide the button for rebuilding the train while a railcar is loaded or unloaded. Otherwise the station would keep waiting
        // for the old train.
        game.objectsToDisableWhenLoadingUnloading = [depot.Object];

        SplashScreen.Build(Ui.Canvas("Canvas-Splash", order: 40));
        TrainBoards.BuildShop(Ui.Canvas("Canvas-Shop", order: 30), shop);
        TrainBoards.BuildDepot(Ui.Canvas("Canvas-Depot", order: 10), trains);
        TrainBoards.BuildTutorial(Ui.Canvas("Canvas-Tutorial", order: 20), tutorial, buttons, shop);
    }

    private static void Fill(SceneBuilder s, TrainGameManager game, TrainGameTutorial tutorial)
    {
        game.railcarSprites = new Sprite?[(int)RailcarType._LENGTH];
        game.railcarTemplates = new SceneObject?[(int)RailcarType._LENGTH];
        for (var type = RailcarType.locomotive; type < RailcarType._LENGTH; type++)
        {
            game.railcarSprites[(int)type] = Railcars.Picture(type);
            game.railcarTemplates[(int)type] = s.Template(Railcars.PathOf(type));
        }
        game.cargoSprites = new Sprite?[(int)CargoType._LENGTH];
        for (var cargo = CargoType.coal; cargo < CargoType._LENGTH; cargo++)
            game.cargoSprites[(int)cargo] = TrainIcons.Cargo(cargo);
        // How the load slows the train down. Two loaded railcars are too heavy for an engine without upgrades.
        game.loadToSpeedFactor = Curve.Lines((0, 1), (0.5f, 0.85f), (0.8f, 0.6f), (1, 0.33f));
        // Only the entry of the current level is filled: each level is loaded with a scene of its own.
        game.levelsObject = new SceneObject?[TrainCourses.Count];
        var (root, stations) = TrainCourses.Current.Build(s);
        game.levelsObject[TrainCourses.CurrentIndex] = root;
        if (TrainCourses.CurrentIndex == 0)
            stations
                .Find(static station => !station.loadAnimation)!
                .OnFirstRailcarDelivered.Bind(tutorial, static t => t.HopperSecondTutorial(2));
    }

    private static TrainCamera BuildCamera(SceneBuilder s)
    {
        var rig = s.Object("TrainCamera").Add<TrainCamera>();
        var camera = s.Object("Camera", rig.Object, new Vector3(0, 0, -CameraDistance)).Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        camera.Far = 1500;
        rig.mainCamera = camera;
        // The camera follows quickly, so that the engine stays in frame in curves.
        rig.intermediarySpeedFactor = 16;
        rig.levelParentTrans = s.Object("World").Transform;
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        rig.cameraSettings =
        [
            // View from the front: the engine's face and steam, the railcars with their cargo behind it, and the stations beside
            // the track.
            new()
            {
                setPatentToTrain = true,
                allowMove = true,
                initLocalPosition = new Vector3(2, -0.5f, -4),
                initLocalRotation = new Vector3(12, 152, -6),
                FOV = 47,
            },
            // View from above, always from the same direction. It makes the train look like a toy on the floor.
            new()
            {
                setPatentToTrain = true,
                allowMove = true,
                initLocalPosition = new Vector3(0, 0, -1),
                initLocalRotation = new Vector3(50, 35, 0),
                forceGlobalRotation = true,
                FOV = 52,
            },
            // View from behind and beside the train: the engine, its railcars, and the surrounding country.
            new()
            {
                setPatentToTrain = true,
                allowMove = true,
                initLocalPosition = new Vector3(0.2f, -0.4f, -2.5f),
                initLocalRotation = new Vector3(18, 48, -4),
                FOV = 54,
            },
        ];
        return rig;
    }
}

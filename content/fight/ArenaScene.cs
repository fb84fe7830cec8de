namespace GameContent;

/// <summary>The main scene of the fights: managers, menu screens, and the camera that shows both fighters.</summary>
internal static class ArenaScene
{
    public const string Name = "Arena";

    private const string NoCar = "OnFoot";
    private const float MaxIncome = 3;
    private const float RigHeight = -3.2f;

    /// <summary>
    /// The number by which saved games identify the first fight. In games that also have jump levels, the numbers of fights must differ
    /// from the numbers of jump levels.
    /// </summary>
    private static int FirstLevelId => MultiProjectTypeConfig.MultiProjectType == MultiProjectTypeEnum.Calvenor ? 1 : 400;

    public static void Register(ContentRegistry c)
    {
        c.Scene(Name, Build);
        c.Scene(ArenaLevel.Name, ArenaLevel.Build);
        c.Scene(Sparring.Name, Sparring.Build);
        c.Template("Cars/" + NoCar, OnFoot.Build);
    }

    public static void RegisterMain(ContentRegistry c)
    {
        SplashScreen.Register(c, static () => FighterPortrait.Poster);
        c.Scene("Main", Build);
    }

    private static void Build(SceneBuilder s)
    {
        var common = new MainBase(s);
        var game = common.Game;
        var wallets = common.Wallets;
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        levels.loopLevels = true;
        levels.levelParameters = [.. Opponent.All.Select((opponent, index) => MakeLevel(s, opponent, index))];
        levels.comingSoonSprite = LevelPictures.Unknown;
        // Each level replaces this light with its own.
        levels.defaultDirectionalLightObject = s.Object("Sun").Add<Light>().BecomeSun().Object;
        s.Object("NewCarCounterManager").Add<NewCarCounterManager>().carParameters = [new() { name = NoCar }];
        var upgrades = s.Object("CarParameterManager").Add<CarParameterManager>();
        VehicleParameters.Fill(upgrades);
        // Limit the effect of income upgrades, so that a losing player with many income upgrades doesn't earn more than a winner.
        upgrades.maxParameters.coinsMultiplier = MaxIncome;
        upgrades.timeScaleCurve = Curve.Constant(1);
        upgrades.useUpgradesPerLevel = true;
        // The player starts without upgrades against each new opponent, but prices depend on all upgrades that he ever bought. They rise
        // as fast as the bonus for a full row of lights.
        upgrades.priceCurve = Curve.Lines((0, 100), (1, 200), (4, 550), (10, 750), (40, 900), (199, 4100));
        game.cam = AddCameras(s);

        var boards = MainBase.AddBoards(s, game, Ui.Canvas("Canvas-Boards", order: 10));
        FightMenu.Build(boards.boards[(int)Board.playMenu]!, game, upgrades);
        FightScreen.Build(boards.boards[(int)Board.gamePlay]!);
        FightResult.Build(boards.boards[(int)Board.resultPage]!);
        LevelSelectScreen.Build(boards.boards[(int)Board.levelSelect]!);
        common.FillCommonBoards(boards.boards);
        TopBar.Build(Ui.Canvas("Canvas-Dynamic", order: 15), wallets);
        SplashScreen.Build(Ui.Canvas("Canvas-Splash", order: 40));
    }

    private static LevelSelectController.LevelSettings MakeLevel(SceneBuilder s, Opponent opponent, int index) =>
        opponent.Light.ShineOn(
            new()
            {
                sceneName = ArenaLevel.Name,
                prefsID = FirstLevelId + index,
                levelVersion = index,
                sprite = FighterPortrait.Of(opponent.Look),
            },
            opponent.Light.AddSun(s)
        );

    /// <summary>
    /// Adds the fight camera on its rig. It replaces the camera that follows vehicles in other levels, and sways after a win.
    /// </summary>
    private static Camera AddCameras(SceneBuilder s)
    {
        var follower = s.Object("Follower").Add<CameraMove>();
        s.Object("Camera", follower.Object).Add<Camera>().Enabled = false;

        // Place the rig low. After a knock-out, the camera rises to a certain height above the rig, and must still be low enough to show
        // the stands behind the winner. The rig looks at the fighters from the side, because the winner's back would hide the loser's fall.
        var rig = s.Object("FightRig", at: new Vector3(0, RigHeight, 0), euler: new Vector3(0, -90, 0));
        var spinner = rig.Add<Rotate>();
        spinner.rotateSpeed = new Vector3(0, 33, 0);
        spinner.useScaledTime = true;
        spinner.Enabled = false;
        var place = s.Object("FightCamera", rig, new Vector3(0, 4 - RigHeight, -9), new Vector3(10, 0, 0));
        place.Tag = Camera.MainTag;
        var camera = place.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 50;
        var fight = place.Add<CameraMoveFightMode>();
        fight.speed = 1.2f;
        fight.freezeAnimation = false;
        fight.deltaLookAt = new Vector3(0, 0.68f, 0);
        fight.startSceneTranslationX = Curve.Flat((0, 6.5f), (1, 4.3f));
        fight.startSceneTranslationY = Curve.Flat((0, 4.2f), (1, 1.6f));
        fight.startSceneTranslationZ = Curve.Flat((0, -6), (1, -3.7f));
        fight.startSceneTranslationSpeed = 3;
        fight.startGameplayTranslationX = Curve.Flat((0, 4.3f), (0.5f, 4.4f), (1, 4.1f));
        fight.startGameplayTranslationY = Curve.Flat((0, 1.6f), (0.5f, 1.2f), (1, 1.5f));
        fight.startGameplayTranslationZ = Curve.Flat((0, -3.7f), (0.5f, -2.4f), (1, -3.5f));
        fight.startGameplayTranslationSpeed = 4;
        place.Add<CheeringWinner>();
        place.Add<FightView>();
        s.Scene.Lighting.ShadowFocus = rig.Transform;
        return camera;
    }
}

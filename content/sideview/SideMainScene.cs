namespace GameContent;

/// <summary>
/// Builds the main scene of the side-view editions: game managers and screens. The camera and the car are built with each level.
/// </summary>
internal static class SideMainScene
{
    private const int RunsUntilSlingshot = 2;

    /// <summary>
    /// Builds the main scene of the edition with jumps over hills. Every few runs there is a slingshot level as a bonus.
    /// </summary>
    public static void BuildJumps(SceneBuilder s)
    {
        var (common, levels, upgrades) = BuildManagers(s);
        HillLevels.Fill(s, levels);
        levels.liveOpsSceneParameters = SlingshotRange.Settings;
        var missions = AddMissions(s);
        s.Object("LiveOpsTimer").Add<LiveOpsTimer>();
        var boards = BuildBoards(s, common);
        SideScreens.BuildRun(boards[(int)Board.gamePlay]!, common.Game, common.Wallets);
        ResultScreen.Build(boards[(int)Board.resultPage]!);
        SideScreens.AddStars(boards[(int)Board.resultPage]!);
        PlayMenuScreen.AddStart(boards[(int)Board.playMenu]!, common.Game);
        SideScreens.BuildMenu(boards[(int)Board.playMenu]!, upgrades, common.Game);
        LevelSelectScreen.Build(boards[(int)Board.levelSelect]!, SideScreens.Stars);
        SideScreens.AddAirTouch(boards[(int)Board.playMenu]!.Object, s.Object("AirTouch").Add<CarTouchTypes>());
        MoreMenuButtons.AddMissions(
            boards[(int)Board.playMenu]!.Object,
            MenuButton.OnLeft(1),
            SlingshotArt.Icon,
            RunsUntilSlingshot,
            "bonus"
        );
        MissionScreens.BuildMenu(boards[(int)Board.liveOps_playMenu]!, missions);
        TopBar.Build(Ui.Canvas("Canvas-Dynamic", order: 15), common.Wallets, missions);
        missions.missionLevelTitleTxt = missions.missionTxt;
        BuildSlingshotScreens(boards, missions, common.Game);
    }

    /// <summary>Builds the main scene of the edition that has only slingshot levels.</summary>
    public static void BuildSlingshot(SceneBuilder s)
    {
        var (common, levels, upgrades) = BuildManagers(s);
        levels.levelParameters = [SlingshotRange.Settings];
        var missions = AddMissions(s);
        var boards = BuildBoards(s, common);
        SideScreens.BuildMenu(boards[(int)Board.playMenu]!, upgrades);
        BuildSlingshotScreens(boards, missions, common.Game);
        var top = Ui.Canvas("Canvas-Dynamic", order: 15);
        TopBar.AddCoins(top, common.Wallets);
        missions.missionLevelTitleTxt = TopBar.AddLevel(top);
        if (!missions.IsFirst())
            TopBar.AddProgress(top, missions);
    }

    private static LiveOpsManager AddMissions(SceneBuilder s)
    {
        var missions = s.Object("LiveOpsManager").Add<LiveOpsManager>();
        missions.liveOpsType = LiveOpsEnumType.Slingshot2D;
        missions.missionsParameters = SlingshotRange.Missions;
        return missions;
    }

    private static void BuildSlingshotScreens(BoardAnim?[] boards, LiveOpsManager missions, GameManager game)
    {
        MissionScreens.BuildResult(boards[(int)Board.liveOps_resultPage]!);
        SlingshotScreen.Build(boards[(int)Board.gamePlayLO]!, missions, game);
    }

    private static (MainBase Common, LevelSelectController Levels, Car2DParameters Upgrades) BuildManagers(SceneBuilder s)
    {
        var common = new MainBase(s);
        s.Object("SideViewReporter").Add<SideViewReporter>();
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        levels.loopLevels = true;
        levels.defaultDirectionalLightObject = s.Object("Sun");
        levels.defaultDirectionalLightObject.Add<Light>().BecomeSun().Transform.Rotation = Maths.LookRotation(
            new Vector3(0.5f, -0.78f, 0.5f)
        );
        SceneEffects.AddPools(s);
        var upgrades = s.Object("Car2DParameters").Add<Car2DParameters>();
        SetCurves(upgrades);
        return (common, levels, upgrades);
    }

    private static void SetCurves(Car2DParameters upgrades)
    {
        upgrades.priceCurve = Curve.Lines(
            (0, 100),
            (1, 150),
            (3, 300),
            (5, 450),
            (10, 800),
            (20, 1800),
            (50, 9000),
            (100, 40000),
            (199, 200000)
        );
        upgrades.coinBonusCurve = Curve.Lines((0, 0.2f), (100, 8), (199, 20));
        // Speed of the car's wheels by upgrade level, in degrees per second. The next line has their torque, in newton metres.
        upgrades.parameterSpeedCurve = Curve.Lines((0, 2350), (5, 3250), (20, 4400), (100, 6000));
        upgrades.parameterTorqueCurve = Curve.Lines((0, 420), (100, 1100));
        upgrades.parameterFrictionCurve = Curve.Lines((0, 1.1f), (100, 2));
        // The game multiplies these values by the upgrade level. They fall as the level rises, so that each upgrade of the boost adds less
        // than the one before.
        upgrades.parameterBoostPowerCurve = Curve.Lines(
            (0, 0.3f),
            (1, 0.3f),
            (2, 0.24f),
            (3, 0.2f),
            (5, 0.155f),
            (8, 0.12f),
            (12, 0.1f),
            (20, 0.075f),
            (35, 0.055f),
            (60, 0.04f),
            (100, 0.03f)
        );
        upgrades.parameterBoostTimeCurve = Curve.Constant(0.5f);
        // Time runs faster on the ramp and returns to normal in the air.
        upgrades.timeScaleCurve = Curve.Constant(1.6f);
        // The car turns slowly in the air, so that players can follow.
        upgrades.vehicleAngularSpeed = 4;
        upgrades.vehicleAngularLimit = 55;
    }

    private static BoardAnim?[] BuildBoards(SceneBuilder s, MainBase common)
    {
        var gameplay = Ui.Canvas("Canvas-Gameplay");
        var boards = MainBase.AddBoards(
            s, common.Game, Ui.Canvas("Canvas-Boards", order: 10), board => board is Board.gamePlay or Board.gamePlayLO ? gameplay : null);
        common.FillCommonBoards(boards.boards);
        var top = Ui.Canvas("Canvas-Popups", order: 20);
        QuestionScreen.Build(top);
        SplashScreen.Build(top);
        return boards.boards;
    }
}

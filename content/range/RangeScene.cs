namespace GameContent;

/// <summary>The main scene of the edition in which a weapon throws the character.</summary>
internal static class RangeScene
{
    private const int BoardCount = 14;

    public static void Register(ContentRegistry c)
    {
        c.Scene(RangeLevel.Name, RangeLevel.Build);
        c.Template("Cars/" + Stuntman.Name, Stuntman.Build);
        VillainArt.Register(c);
    }

    public static void RegisterMain(ContentRegistry c) => c.Scene("Main", Build);

    private static void Build(SceneBuilder s)
    {
        s.Object("EventReporter").Add<EventReporter>();
        s.Object("VehicleReporter").Add<VehicleReporter>();
        s.Object("EconomyReporter").Add<EconomyReporter>();
        s.Object("QvPluginsBinding").Add<QvPluginsBinding>().firstRVForFree = true;
        var game = s.Object("GameManager").Add<GameManager>();
        var sounds = s.Object("SfxManager").Add<SfxManager>();
        sounds.clips = GameSounds.Clips();
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        levels.loopLevels = true;
        levels.levelParameters =
        [
            new()
            {
                sceneName = RangeLevel.Name,
                prefsID = 420,
                progressBarScale = 0.1f,
                skyboxMaterial = Daylight.Noon.Sky,
                ambientColor = Daylight.Noon.Ambient,
                fogSettings = Daylight.Noon.Haze,
            },
        ];
        var wallets = s.Object("CoinsManager").Add<CoinsManager>();
        s.Object("NewCarCounterManager").Add<NewCarCounterManager>().carParameters = [new() { name = Stuntman.Name, weight = 400 }];
        var upgrades = s.Object("CarParameterManager").Add<CarParameterManager>();
        VehicleParameters.Fill(upgrades);
        upgrades.timeScaleCurve = Curve.Constant(1);
        s.Object("QualityManager").Add<QualityManager>();
        var sun = Daylight.Noon.AddSun(s);
        sun.SetActive(true);
        levels.defaultDirectionalLightObject = sun;
        s.Object("Camera", at: new Vector3(-6, 14, -12)).Add<YardCamera>().Object.Add<RangeEye>();

        var boards = s.Object("BoardManager").Add<BoardManager>();
        boards.boards = new BoardAnim[BoardCount];
        var screens = Ui.Canvas("Canvas-Boards", order: 10);
        for (var board = Board.playMenu; (int)board < BoardCount; board++)
            boards.boards[(int)board] = Ui.Element<BoardAnim>(screens, board.ToString(), Place.Fill());
        game.canvasRect = screens.Rect;
        RangeMenu.Build(boards.boards[(int)Board.playMenu]!);
        GameplayScreen.Build(boards.boards[(int)Board.gamePlay]!, game);
        PointsDisplay.Build(boards.boards[(int)Board.gamePlay]!);
        ResultScreen.Build(boards.boards[(int)Board.resultPage]!);
        WaitingScreen.Build(boards.boards[(int)Board.waitForPM]!);
        TopBar.Build(Ui.Canvas("Canvas-Dynamic", order: 15), wallets);
    }
}

namespace GameContent;

/// <summary>The main scene of the edition in which a weapon throws the character.</summary>
internal static class RangeScene
{
    /// <summary>Names the levels in saves, apart from those of other scenes.</summary>
    private const int FirstLevelId = 420;

    public static void Register(ContentRegistry c)
    {
        c.Scene(RangeLevel.Name, RangeLevel.Build);
        c.Template("Cars/" + Stuntman.Name, Stuntman.Build);
        VillainArt.Register(c);
    }

    public static void RegisterMain(ContentRegistry c) => c.Scene("Main", Build);

    private static void Build(SceneBuilder s)
    {
        var common = new MainBase(s);
        var (game, wallets) = (common.Game, common.Wallets);
        s.Object("VehicleReporter").Add<VehicleReporter>();
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        levels.loopLevels = true;
        levels.levelParameters = [.. RangeLevel.All.Select((level, index) => MakeLevel(s, level, index))];
        s.Object("NewCarCounterManager").Add<NewCarCounterManager>().carParameters = [new() { name = Stuntman.Name, weight = 400 }];
        var upgrades = s.Object("CarParameterManager").Add<CarParameterManager>();
        VehicleParameters.Fill(upgrades);
        upgrades.timeScaleCurve = Curve.Constant(1);
        // Gives way to the light of the level.
        levels.defaultDirectionalLightObject = s.Object("Sun").Add<Light>().BecomeSun().Object;
        s.Object("Camera", at: new Vector3(-6, 14, -12)).Add<YardCamera>().Object.Add<RangeEye>();

        var boards = MainBase.AddBoards(s, game, Ui.Canvas("Canvas-Boards", order: 10));
        RangeMenu.Build(boards.boards[(int)Board.playMenu]!);
        GameplayScreen.Build(boards.boards[(int)Board.gamePlay]!, game, hasBoost: false);
        PointsDisplay.Build(boards.boards[(int)Board.gamePlay]!);
        ResultScreen.Build(boards.boards[(int)Board.resultPage]!);
        common.FillCommonBoards(boards.boards);
        TopBar.Build(Ui.Canvas("Canvas-Dynamic", order: 15), wallets);
    }

    private static LevelSelectController.LevelSettings MakeLevel(SceneBuilder s, (float TowerAt, Daylight Light) level, int index) => level.Light.ShineOn(new()
    {
        sceneName = RangeLevel.Name,
        prefsID = FirstLevelId + index,
        levelVersion = index,
        // Of 500 m.
        progressBarScale = level.TowerAt / 500,
    }, level.Light.AddSun(s));
}

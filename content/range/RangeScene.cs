namespace GameContent;

/// <summary>The main scene of the edition in which a weapon throws the character.</summary>
internal static class RangeScene
{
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
        s.Object("NewCarCounterManager").Add<NewCarCounterManager>().carParameters = [new() { name = Stuntman.Name, weight = 400 }];
        var upgrades = s.Object("CarParameterManager").Add<CarParameterManager>();
        VehicleParameters.Fill(upgrades);
        upgrades.timeScaleCurve = Curve.Constant(1);
        var sun = Daylight.Noon.AddSun(s);
        sun.SetActive(true);
        levels.defaultDirectionalLightObject = sun;
        s.Object("Camera", at: new Vector3(-6, 14, -12)).Add<YardCamera>().Object.Add<RangeEye>();

        var boards = MainBase.AddBoards(s, game, Ui.Canvas("Canvas-Boards", order: 10));
        RangeMenu.Build(boards.boards[(int)Board.playMenu]!);
        GameplayScreen.Build(boards.boards[(int)Board.gamePlay]!, game, hasBoost: false);
        PointsDisplay.Build(boards.boards[(int)Board.gamePlay]!);
        ResultScreen.Build(boards.boards[(int)Board.resultPage]!);
        common.FillCommonBoards(boards.boards);
        TopBar.Build(Ui.Canvas("Canvas-Dynamic", order: 15), wallets);
    }
}

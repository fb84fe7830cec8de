namespace GameContent;

/// <summary>The main scene of editions in which a tap sends a character on his way, or what he kicks. It has no camera yet.</summary>
internal static class LaunchScene
{
    /// <param name="firstId">Names the levels in saves, apart from those of other scenes.</param>
    /// <param name="all">How far away what is to be hit stands, and the light.</param>
    /// <param name="choices">For the row of buttons before the launch.</param>
    public static PreGameplayBoard Build(
        SceneBuilder s, string character, string level, int firstId, (float Distance, Daylight Light)[] all, (string Name, Func<Sprite> Picture)[] choices)
    {
        var common = new MainBase(s);
        var (game, wallets) = (common.Game, common.Wallets);
        s.Object("VehicleReporter").Add<VehicleReporter>();
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        levels.loopLevels = true;
        levels.levelParameters = [.. all.Select((one, index) => one.Light.ShineOn(new()
        {
            sceneName = level,
            prefsID = firstId + index,
            levelVersion = index,
            // Of 500 m.
            progressBarScale = one.Distance / 500,
        }, one.Light.AddSun(s)))];
        s.Object("NewCarCounterManager").Add<NewCarCounterManager>().carParameters = [new() { name = character, weight = 400 }];
        var upgrades = s.Object("CarParameterManager").Add<CarParameterManager>();
        VehicleParameters.Fill(upgrades);
        upgrades.timeScaleCurve = Curve.Constant(1);
        // Gives way to the light of the level.
        levels.defaultDirectionalLightObject = s.Object("Sun").Add<Light>().BecomeSun().Object;

        var boards = MainBase.AddBoards(s, game, Ui.Canvas("Canvas-Boards", order: 10));
        var menu = ChoiceMenu.Build(boards.boards[(int)Board.playMenu]!, choices);
        GameplayScreen.Build(boards.boards[(int)Board.gamePlay]!, game, hasBoost: false);
        PointsDisplay.Build(boards.boards[(int)Board.gamePlay]!);
        ResultScreen.Build(boards.boards[(int)Board.resultPage]!);
        common.FillCommonBoards(boards.boards);
        TopBar.Build(Ui.Canvas("Canvas-Dynamic", order: 15), wallets);
        return menu;
    }
}

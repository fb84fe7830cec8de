namespace GameContent;

/// <summary>The scene of every attempt: the managers, the camera and all boards. The level comes beside it.</summary>
internal static class MainScene
{
    private const int BoardCount = 14;

    public static void Build(SceneBuilder s)
    {
        // First, so that it sees every event of the others.
        s.Object("EventReporter").Add<EventReporter>();
        s.Object("QvPluginsBinding").Add<QvPluginsBinding>();
        var game = s.Object("GameManager").Add<GameManager>();
        var sounds = s.Object("SfxManager").Add<SfxManager>();
        var levels = s.Object("LevelSelectController").Add<LevelSelectController>();
        Levels.Fill(levels);

        var camera = s.Object("Camera", at: new Vector3(-6, 38, -116), euler: new Vector3(14, 20, 0));
        camera.Tag = Camera.MainTag;
        camera.Add<Camera>().Far = 3000;
        var sun = s.Object("Sun");
        sun.Add<Light>().BecomeSun();
        levels.defaultDirectionalLightObject = sun;

        BuildBoards(s, game, levels, sounds);
    }

    private static void BuildBoards(SceneBuilder s, GameManager game, LevelSelectController levels, SfxManager sounds)
    {
        var boards = s.Object("BoardManager").Add<BoardManager>();
        boards.boards = new BoardAnim[BoardCount];
        var gameplay = Ui.Canvas("Canvas-Gameplay");
        var screens = Ui.Canvas("Canvas-Boards", order: 10);
        for (var board = Board.playMenu; (int)board < BoardCount; board++)
        {
            var canvas = board is Board.gamePlay or Board.gamePlayLO ? gameplay : screens;
            boards.boards[(int)board] = Ui.Element<BoardAnim>(canvas, board.ToString(), Place.Fill());
        }
        game.canvasRect = screens.Rect;

        PlayMenuScreen.Build(boards.boards[(int)Board.playMenu]!, game);
        GameplayScreen.Build(boards.boards[(int)Board.gamePlay]!, game);
        ResultScreen.Build(boards.boards[(int)Board.resultPage]!, game);
        LevelSelectScreen.Build(boards.boards[(int)Board.levelSelect]!, levels);
        WaitingScreen.Build(boards.boards[(int)Board.waitForPM]!);
        SettingsScreen.Build(boards.boards[(int)Board.settings]!, sounds);
        LanguageScreen.Build(boards.boards[(int)Board.languages]!);

        var top = Ui.Canvas("Canvas-Popups", order: 20);
        QuestionScreen.Build(top);
        SplashScreen.Build(top);
    }

    /// <summary>The button leads to another board.</summary>
    public static void Goes(Button button, Board board)
    {
        var way = button.Object.Add<GameStateChanger>();
        way.boardToChange = board;
        button.OnClick.Bind(way, static w => w.ChangeState());
    }
}

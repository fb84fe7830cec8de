namespace GameContent;

/// <summary>What every main scene begins with, whatever is played in it: event lines, ads, sounds, wallets and boards.</summary>
internal sealed class MainBase
{
    private const int BoardCount = 14;

    public MainBase(SceneBuilder s)
    {
        // First, so that it sees every event of the others.
        s.Object("EventReporter").Add<EventReporter>();
        s.Object("EconomyReporter").Add<EconomyReporter>();
        Ads = s.Object("QvPluginsBinding").Add<QvPluginsBinding>();
        // No board carries a banner unless remote values name some.
        s.Object("BannerController").Add<BannerController>();
        Game = s.Object("GameManager").Add<GameManager>();
        Sounds = s.Object("SfxManager").Add<SfxManager>();
        Sounds.clips = GameSounds.Clips();
        Ambience.AddBed(s);
        Wallets = s.Object("CoinsManager").Add<CoinsManager>();
        Quality = s.Object("QualityManager").Add<QualityManager>();
        Quality.disableFogIfLQ = true;
        s.Object("Reminders").Add<LocalNotificationBinding>();
        s.Object("SocialController").Add<SocialController>();
        s.Object("SaveWarning").Add<SaveWarning>();
    }

    public QvPluginsBinding Ads { get; }

    public GameManager Game { get; }

    public SfxManager Sounds { get; }

    public CoinsManager Wallets { get; }

    public QualityManager Quality { get; }

    /// <summary>An empty element for each board.</summary>
    /// <param name="screens">The canvas of those for which the function has none.</param>
    public static BoardManager AddBoards(SceneBuilder s, GameManager game, SceneObject screens, Func<Board, SceneObject?>? canvasOf = null)
    {
        var boards = s.Object("BoardManager").Add<BoardManager>();
        boards.boards = new BoardAnim[BoardCount];
        for (var board = Board.playMenu; (int)board < BoardCount; board++)
            boards.boards[(int)board] = Ui.Element<BoardAnim>(canvasOf?.Invoke(board) ?? screens, board.ToString(), Place.Fill());
        // What is pressed there stands at the lower edge.
        boards.boards[(int)Board.playMenu]!.Object.Add<RoomForBanner>();
        boards.boards[(int)Board.resultPage]!.Object.Add<RoomForBanner>();
        game.canvasRect = screens.Rect;
        return boards;
    }

    /// <summary>The boards that are the same whatever is played.</summary>
    public void FillCommonBoards(BoardAnim?[] boards, bool hasMirror = false)
    {
        OfflineEarningsScreen.Build(boards[(int)Board.offlineEarnings]!);
        RateMeScreen.Build(boards[(int)Board.rateMe]!);
        WaitingScreen.Build(boards[(int)Board.waitForPM]!);
        SettingsScreen.Build(boards[(int)Board.settings]!, Sounds, Quality, hasMirror);
        LanguageScreen.Build(boards[(int)Board.languages]!);
        // Every scene has offers that a video pays for; these stand in where there is none.
        PromotionScreen.Build(Ui.Canvas("Canvas-Promotion", order: 30));
    }
}

namespace GameContent;

/// <summary>What the main scenes of all game modes have in common: event reports, ads, sounds, wallets and screens.</summary>
internal sealed class MainBase
{
    private const int BoardCount = 14;

    public MainBase(SceneBuilder s)
    {
        // Added first, so that it receives all events of the other components.
        s.Object("EventReporter").Add<EventReporter>();
        s.Object("EconomyReporter").Add<EconomyReporter>();
        Ads = s.Object("QvPluginsBinding").Add<QvPluginsBinding>();
        // Screens show ad banners only if the remote settings enable them.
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

    /// <summary>Adds an empty element for each screen of the game.</summary>
    /// <param name="screens">The canvas for all screens that have no canvas of their own.</param>
    /// <param name="canvasOf">Returns a screen's own canvas, or null if it has none.</param>
    public static BoardManager AddBoards(SceneBuilder s, GameManager game, SceneObject screens, Func<Board, SceneObject?>? canvasOf = null)
    {
        var boards = s.Object("BoardManager").Add<BoardManager>();
        boards.boards = new BoardAnim[BoardCount];
        for (var board = Board.playMenu; (int)board < BoardCount; board++)
            boards.boards[(int)board] = Ui.Element<BoardAnim>(canvasOf?.Invoke(board) ?? screens, board.ToString(), Place.Fill());
        // These screens have buttons at the lower edge, which have to make room for an ad banner.
        boards.boards[(int)Board.playMenu]!.Object.Add<RoomForBanner>();
        boards.boards[(int)Board.resultPage]!.Object.Add<RoomForBanner>();
        game.canvasRect = screens.Rect;
        return boards;
    }

    /// <summary>Builds the screens that are the same in all game modes.</summary>
    public void FillCommonBoards(BoardAnim?[] boards, bool hasMirror = false)
    {
        OfflineEarningsScreen.Build(boards[(int)Board.offlineEarnings]!);
        RateMeScreen.Build(boards[(int)Board.rateMe]!);
        WaitingScreen.Build(boards[(int)Board.waitForPM]!);
        SettingsScreen.Build(boards[(int)Board.settings]!, Sounds, Quality, hasMirror);
        LanguageScreen.Build(boards[(int)Board.languages]!);
        // Every scene offers rewards for watching a video. If no video is available, this screen shows an advertisement instead.
        PromotionScreen.Build(Ui.Canvas("Canvas-Promotion", order: 30));
    }
}

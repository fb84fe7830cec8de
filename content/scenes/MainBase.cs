namespace GameContent;

/// <summary>
/// The common base of every main scene, whichever mode is played: event lines, ads, sounds, wallets and boards.
/// </summary>
internal sealed class MainBase
{
    private const int BoardCount = 14;

    public MainBase(SceneBuilder s)
    {
        // Added first, so that it receives all events of the other components.
        s.Object("EventReporter").Add<EventReporter>();
        s.Object("EconomyReporter").Add<EconomyReporter>();
        Ads = s.Object("QvPluginsBinding").Add<QvPluginsBinding>();
        // No board shows an ad banner unless the remote settings enable it.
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

    /// <summary>Adds an empty element for each board.</summary>
    /// <param name="screens">The canvas for boards for which <paramref name="canvasOf"/> returns none.</param>
    public static BoardManager AddBoards(SceneBuilder s, GameManager game, SceneObject screens, Func<Board, SceneObject?>? canvasOf = null)
    {
        var boards = s.Object("BoardManager").Add<BoardManager>();
        boards.boards = new BoardAnim[BoardCount];
        for (var board = Board.playMenu; (int)board < BoardCount; board++)
            boards.boards[(int)board] = Ui.Element<BoardAnim>(canvasOf?.Invoke(board) ?? screens, board.ToString(), Place.Fill());
        // These boards have buttons at the lower edge, where a banner needs space.
        boards.boards[(int)Board.playMenu]!.Object.Add<RoomForBanner>();
        boards.boards[(int)Board.resultPage]!.Object.Add<RoomForBanner>();
        game.canvasRect = screens.Rect;
        return boards;
    }

    /// <summary>Builds the boards that are the same in all modes.</summary>
    public void FillCommonBoards(BoardAnim?[] boards, bool hasMirror = false)
    {
        OfflineEarningsScreen.Build(boards[(int)Board.offlineEarnings]!);
        RateMeScreen.Build(boards[(int)Board.rateMe]!);
        WaitingScreen.Build(boards[(int)Board.waitForPM]!);
        SettingsScreen.Build(boards[(int)Board.settings]!, Sounds, Quality, hasMirror);
        LanguageScreen.Build(boards[(int)Board.languages]!);
        // Every scene has offers that a video pays for. These screens are shown if no video is available.
        PromotionScreen.Build(Ui.Canvas("Canvas-Promotion", order: 30));
    }
}

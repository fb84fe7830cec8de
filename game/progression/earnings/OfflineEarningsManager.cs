using Utils.Localizations;

namespace Game;

/// <summary>
/// Pays for the time in which the game was closed: a player who returns after a while gets coins, which a video can multiply. The offer
/// waits until a video is available and other popups are closed.
/// </summary>
public sealed class OfflineEarningsManager : Component
{
    private const string TimeKey = "oets";
    private const float coinsForEachSecond = 0.27777776f;
    private const float CapPerMultiplier = 2000;
    private const int MinSecondsAway = 900;
    private const int VideoTests = 10;
    private const double NeedleStopTime = 1.25;

    private static readonly Board[] boardsToCheckingVideo = [Board.playMenu, Board.liveOps_playMenu];

    private static readonly Board[] ignoreOnBoards =
    [
        Board.offlineEarnings, Board.waitForPM, Board.gamePlay, Board.gamePlayLO, Board.rateMe, Board.resultPage,
        Board.liveOps_resultPage,
    ];

    private static OfflineEarningsManager? instance;

    /// <summary>Whether the menu has already made the offer since the player started the game or last came back to it.</summary>
    private static bool showedFromStartInThisSession;

    /// <summary>Time when the player started the game or last came back to it, in seconds since 1970.</summary>
    private static int? returnTime;

    public MultiplierIndicator? multiplierIndicator;
    public UiText? videoRewardTxt;
    public UiText? multiplierTxt;
    public UiText[] rewardTxts = [];

    /// <summary>Panel that shows the multiplied amount after the video.</summary>
    public GuiRectAnim? earnedVideoRewardAnim;

    public UiText? earnedVideoRewardTxt;

    /// <summary>
    /// A video multiplies the coins by this factor. If there is a multiplier gauge, the number at which its pointer stops replaces the
    /// factor.
    /// </summary>
    public int currentMultiplier = 4;

    private readonly Action _askForVideo;
    private bool awaked;
    private int offlineEarningCoinsValue;
    private int offlineEarningBonusCoinsValue;
    private int offlineEarningsTotalCoinsValue;
    private Board boardToBack = Board.playMenu;
    private bool showAfterVideoWatched;
    private bool _mayCollect;
    private Routine? _offer;

    public OfflineEarningsManager() => _askForVideo = ButtonVideoAdAction;

    public static OfflineEarningsManager? Instance
    {
        get
        {
            var found = SceneSingleton.Find(ref instance);
            found?.SetUp();
            return found;
        }
    }

    /// <summary>Time when the player left or was last paid, in seconds since 1970, or 0 before the first time.</summary>
    public static int OfflineEarningsTimeStart
    {
        get => TimeUtils.GetStart(TimeKey, 0);
        set => Preferences.Set(TimeKey, value);
    }

    public static float CoinsMultiplier => GameManager.CoinsMultiplier;

    private static int SecondsAway => TimeUtils.GetNowSeconds() - OfflineEarningsTimeStart;

    protected override void OnCreated()
    {
        instance = this;
        SetUp();
    }

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        returnTime ??= TimeUtils.GetNowSeconds();
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow += HandleBoardShow;
            boards.OnBoardHide += HandleBoardHide;
        }
        if (GameManager.Instance is { } game)
            game.OnGameInited += GameInited;
    }

    protected override void OnDestroyed()
    {
        ApplicationPauseHelper.ApplicationPausedEvent -= ApplicationPaused;
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow -= HandleBoardShow;
            boards.OnBoardHide -= HandleBoardHide;
        }
        if (GameManager.Instance is { } game)
            game.OnGameInited -= GameInited;
    }

    public bool CanShowOfflineEarnings() =>
        !GameTutorial.IsAnyTutorialEnabled &&
        GameManager.PopupType != PopupTypeEnum.RateMe &&
        OfflineEarningsTimeStart != 0 &&
        BoardManager.Instance is { } boards && CanShowOnBoard(boards.CurrentBoard) &&
        DebugController.GetDebugValue(DebugValueType.HUD_ENABLED) &&
        !DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD) &&
        PreGameplayBoard.Instance is not { isShown: true } &&
        !(QvPluginsBinding.isInReview && QvPluginsBinding.Instance is not null) &&
        SecondsAway > MinSecondsAway &&
        returnTime - OfflineEarningsTimeStart > MinSecondsAway;

    public static bool CanShowOnBoard(Board board) => !ignoreOnBoards.Contains(board);

    public static bool CanStartCheckingVideo() =>
        !showedFromStartInThisSession && BoardManager.Instance is { } boards && boardsToCheckingVideo.Contains(boards.CurrentBoard);

    public void TryShowOfflineEarnings(bool itsFromStart)
    {
        if (!CanShowOfflineEarnings())
            return;
        StopRoutine(_offer);
        _offer = StartRoutine(Offer(itsFromStart));
    }

    private IEnumerator Offer(bool itsFromStart)
    {
        while (!RemoteValue.IsRemoteConfigInitialized || !RemoteValue.IsRemoteConfigLoaded)
            yield return Wait.Seconds(0.25);
        yield return Wait.EndOfFrame;
        for (var tests = 1; QvPluginsBinding.Instance?.IsVideoAvailable(BonusType.offline_earnings) != true; tests++)
        {
            if (tests == VideoTests)
                yield break;
            yield return Wait.RealSeconds(1);
        }
        yield return Wait.EndOfFrame;
        while (MysteryBoxPanel.IsShowed || FortuneWheelPopup.IsShowed || BonusLevelPopup.IsShowed || ResultScreenLoopNotif.IsShowed)
            yield return null;
        if (!CanShowOfflineEarnings())
            yield break;
        if (itsFromStart)
            showedFromStartInThisSession = true;
        BoardManager.Instance?.ShowBoard(Board.offlineEarnings);
    }

    public void ShowBoard()
    {
        // The player has returned from the screen that waits for the video. Leave the offer as it was.
        if (showAfterVideoWatched)
        {
            showAfterVideoWatched = false;
            return;
        }
        if (GameManager.inGameplay)
            Time.Scale = 0;
        ResultScreenManager.Instance?.UpdateGetButtonBg();
        ComputeEarnings(SecondsAway, CoinsMultiplier);
        _mayCollect = true;
        var total = AmountText.Of(offlineEarningsTotalCoinsValue);
        foreach (var text in rewardTxts)
            text.Text = total;
        ShowVideoReward();
        multiplierIndicator.OrNone()?.StartCounter(offlineEarningsTotalCoinsValue);
        SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
    }

    private void ComputeEarnings(int seconds, float multiplier)
    {
        offlineEarningCoinsValue = Math.Clamp(Amount.Round(coinsForEachSecond * seconds), 0, Amount.Round(CapPerMultiplier * multiplier));
        offlineEarningBonusCoinsValue = Amount.Round(multiplier * offlineEarningCoinsValue);
        offlineEarningsTotalCoinsValue = Amount.Of((long)offlineEarningCoinsValue + offlineEarningBonusCoinsValue);
    }

    private void ShowVideoReward()
    {
        videoRewardTxt.OrNone()?.Text = AmountText.Of((long)currentMultiplier * offlineEarningsTotalCoinsValue);
        multiplierTxt.OrNone()?.Text = "x" + AmountText.Of(currentMultiplier);
    }

    public void ButtonGet()
    {
        SfxManager.PlayClick();
        // Pay only once. The screen takes a moment to close, and the player may press again.
        if (!_mayCollect)
            return;
        CancelCall(_askForVideo);
        Pay(1, EventType.OFFLINE_EARNINGS_GET);
        StartRoutine(HideBoardCor(0.1));
    }

    public void ButtonWatchAd()
    {
        SfxManager.PlayClick();
        if (!_mayCollect)
            return;
        if (multiplierIndicator.OrNone() is not { MultiplierTypeID: > 0 } needle)
        {
            ButtonVideoAdAction();
            return;
        }
        needle.StopCounter(true);
        currentMultiplier = needle.GetCurrentMultiplier();
        ShowVideoReward();
        CancelCall(_askForVideo);
        CallLater(_askForVideo, NeedleStopTime);
    }

    public void ButtonVideoAdAction()
    {
        showAfterVideoWatched = true;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.offline_earnings);
    }

    /// <summary>Pays the multiplied amount. Called after the player has watched the video.</summary>
    public void AddVideoReward()
    {
        // A player can pay with a ticket instead of watching a video. In that case, ShowBoard was not called again and has not reset this
        // flag. If the flag stayed true, the next offer would not be set up.
        showAfterVideoWatched = false;
        if (!_mayCollect)
            return;
        if (multiplierIndicator != null)
        {
            multiplierIndicator.StopCounter(true);
            multiplierIndicator.DisableInputBlockers();
        }
        SetTextParameter.SetValueTxt(earnedVideoRewardTxt, Amount.Of((long)offlineEarningsTotalCoinsValue * currentMultiplier), "EARNED: ");
        earnedVideoRewardAnim.OrNone()?.Show();
        Pay(currentMultiplier, EventType.OFFLINE_EARNINGS_MULTIPLIER);
        StartRoutine(HideBoardCor(2));
    }

    public void VideoAdCancelOrFail()
    {
        multiplierIndicator.OrNone()?.StartCounter(true);
        // Keep the flag while the screen that waits for the video is open, because the player returns to this offer after that.
        if (BoardManager.Instance is not { CurrentBoard: Board.waitForPM })
            showAfterVideoWatched = false;
    }

    private void Pay(int multiplier, EventType eventType)
    {
        _mayCollect = false;
        AddCoins(offlineEarningsTotalCoinsValue, multiplier, eventType);
        OfflineEarningsTimeStart = TimeUtils.GetNowSeconds();
    }

    public static void AddCoins(int coins, int multiplier, EventType eventType)
    {
        var sum = Amount.Of((long)coins * multiplier);
        CoinsManager.Instance?.AddCoins(sum, forceSave: true, withAnim: true);
        EventManager.LogGetCoinsEvent(eventType, sum, multiplier);
    }

    private IEnumerator HideBoardCor(double delay)
    {
        BoardManager.Instance?.HideControlls();
        yield return Wait.RealSeconds(delay);
        HideBoard();
    }

    public void HideBoard()
    {
        if (boardToBack is Board.offlineEarnings or Board.waitForPM or Board.rateMe)
            boardToBack = GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;
        earnedVideoRewardAnim.OrNone()?.Hide();
        BoardManager.Instance?.ShowBoard(boardToBack);
        if (GameManager.inGameplay)
            Time.Scale = LiveOpsManager.liveOpsTimeScale;
    }

    private void HandleBoardShow(Board board)
    {
        if (board is Board.gamePlay or Board.gamePlayLO)
            StopRoutine(_offer);
        else if (board == Board.offlineEarnings)
            ShowBoard();
        else if (CanStartCheckingVideo())
            TryShowOfflineEarnings(itsFromStart: true);
    }

    private void HandleBoardHide(Board board)
    {
        if (board == Board.offlineEarnings && multiplierIndicator != null)
        {
            multiplierIndicator.StopCounter(false);
            multiplierIndicator.DisableInputBlockers();
        }
        if (board != Board.waitForPM)
            boardToBack = board;
    }

    private void GameInited() => ApplicationPauseHelper.ApplicationPausedEvent += ApplicationPaused;

    private void ApplicationPaused(bool paused)
    {
        if (paused)
        {
            PlayerLeaves();
            return;
        }
        returnTime = TimeUtils.GetNowSeconds();
        // After a return to a run or its result, the menu makes the offer.
        showedFromStartInThisSession = false;
        TryShowOfflineEarnings(itsFromStart: false);
    }

    protected override void OnQuit() => PlayerLeaves();

    /// <summary>
    /// Stores the time when the player leaves the game. Keeps the old time while earnings are being offered, so that they are offered again
    /// later.
    /// </summary>
    private void PlayerLeaves()
    {
        if (!showAfterVideoWatched && BoardManager.Instance is not { CurrentBoard: Board.offlineEarnings })
            OfflineEarningsTimeStart = TimeUtils.GetNowSeconds();
    }
}

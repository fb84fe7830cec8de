using Zentrik.HyperCasual;

namespace Game;

/// <summary>
/// Asks the player to rate the game. The settings decide whether it asks after a certain number of runs or only after a win. Once the
/// player has answered, it never asks again.
/// </summary>
public sealed class RateMeController : BehaviourSingleton<RateMeController>
{
    public const string RATE_ENABLED = "_GAME_RATE_ME_ENABLED";
    public const string SHOW_WITH_STARS = "_GAME_RATE_ME_WITH_STARS";
    public const string FIRST_ATTEMPT_INTERVAL = "_GAME_RATE_ME_FIRST_ATTEMPT";
    public const string SHOW_ATTEMPT_INTERVAL = "_GAME_RATE_ME_ATTEMPT_INTERVAL";
    public const string RATE_ONLY_ON_WIN = "_GAME_RATE_ME_ONLY_ON_WIN";

    private const string RatedKey = "rated";
    private const int Never = -1;

    /// <summary>Whether to show the rating popup after the next reload, because the player has won.</summary>
    public static bool forceShowRateMe;

    // Default values. Remote values can replace them.
    public bool ENABLE_RATE_ME;
    public bool SHOW_RATE_POPUP_WITH_STARS;

    /// <summary>Number of runs before the player is first asked for a rating.</summary>
    public int FIRST_RATE_ME_POPUP_ATTEMPT = 10;

    /// <summary>Number of runs until the player is asked for a rating again, or 0 to ask only once.</summary>
    public int RATE_ME_POPUP_ATTEMPT_INTERVAL = 15;
    public bool SHOW_ONLY_ON_WIN;

    public List<SceneObject> rateMeWithStars = [];
    public List<SceneObject> rateMeWithoutStars = [];

    private Board boardToBack = Board.playMenu;

    public bool Rated
    {
        get => Preferences.Get(RatedKey, 0) == 1;
        set => Preferences.Set(RatedKey, value ? 1 : 0);
    }

    /// <summary>Whether to show the rating popup after the next reload of the main scene.</summary>
    public bool CanShowRateMe
    {
        get
        {
            if (
                MultiProjectTypeConfig.ItsChineseBuild
                || GameTutorial.IsAnyTutorialEnabled
                || !ENABLE_RATE_ME
                || QvPluginsBinding.isInReview
                || Rated
            )
                return false;
            if (forceShowRateMe)
                return true;
            var first = FIRST_RATE_ME_POPUP_ATTEMPT;
            if (SHOW_ONLY_ON_WIN || first == Never || GameManager.Instance is not { } game)
                return false;
            var since = game.AttemptsCounter - first;
            return since == 0
                || since > 0 && RATE_ME_POPUP_ATTEMPT_INTERVAL is not (Never or 0) && since % RATE_ME_POPUP_ATTEMPT_INTERVAL == 0;
        }
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
        QvPluginsBinding.WhenReady(Init);
        while (StartLogoController.IsShowed)
            yield return null;
        yield return null;
        if (GameManager.PopupType != PopupTypeEnum.RateMe)
            yield break;
        yield return null;
        while (MysteryBoxPanel.IsShowed || ResultScreenLoopNotif.IsShowed)
            yield return null;
        forceShowRateMe = false;
        ShowRateMeBoard();
    }

    protected override void OnDisabled()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
        QvPluginsBinding.InitializationEvent -= Init;
    }

    public void Init()
    {
        // Disables the popup if the game has no store page, because players can't rate the game without one.
        ENABLE_RATE_ME = RemoteValue.GetParameter(RATE_ENABLED, ENABLE_RATE_ME) && Quorvex.GetAppId().Length > 0;
        SHOW_RATE_POPUP_WITH_STARS = RemoteValue.GetParameter(SHOW_WITH_STARS, SHOW_RATE_POPUP_WITH_STARS);
        FIRST_RATE_ME_POPUP_ATTEMPT = RemoteValue.GetParameter(FIRST_ATTEMPT_INTERVAL, FIRST_RATE_ME_POPUP_ATTEMPT);
        RATE_ME_POPUP_ATTEMPT_INTERVAL = RemoteValue.GetParameter(SHOW_ATTEMPT_INTERVAL, RATE_ME_POPUP_ATTEMPT_INTERVAL);
        SHOW_ONLY_ON_WIN = RemoteValue.GetParameter(RATE_ONLY_ON_WIN, SHOW_ONLY_ON_WIN);
    }

    /// <summary>Called after a won run. If the rating popup is set to appear only after wins, it appears after the next reload.</summary>
    public void TryForceRateMeOnNextAttempt()
    {
        if (SHOW_ONLY_ON_WIN)
            forceShowRateMe = true;
    }

    public void ShowRateMeBoard()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        boardToBack = boards.CurrentBoard;
        boards.ShowBoard(Board.rateMe);
    }

    public void HideRateMeBoard()
    {
        GameManager.PopupTypeShowed(PopupTypeEnum.RateMe);
        if (boardToBack is Board.waitForPM or Board.rateMe)
            boardToBack = GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;
        BoardManager.Instance?.ShowBoard(boardToBack);
    }

    public void ButtonRateUs()
    {
        SfxManager.PlayClick();
        QvPluginsBinding.Instance?.DisplayAppReviewPage();
        HideRateMeBoard();
        Rated = true;
    }

    public void ButtonLater()
    {
        SfxManager.PlayClick();
        HideRateMeBoard();
    }

    public void ButtonClose()
    {
        SfxManager.PlayClick();
        HideRateMeBoard();
        Rated = true;
    }

    private void BoardShow(Board board)
    {
        if (board != Board.rateMe)
            return;
        forceShowRateMe = false;
        foreach (var entry in rateMeWithStars)
            entry.SetActive(SHOW_RATE_POPUP_WITH_STARS);
        foreach (var entry in rateMeWithoutStars)
            entry.SetActive(!SHOW_RATE_POPUP_WITH_STARS);
    }
}

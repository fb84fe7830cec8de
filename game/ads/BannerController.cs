/*
 * Decides on each change of board whether a banner is shown, and keeps the background in step with
 * it. OnFirstFrame subscribes to board changes and registers HandlePluginMenagerReady, which reads
 * the remote settings and schedules a refresh. HandleBoardShow then asks the plugin to show or
 * hide the banner, and the plugin's display and hide events also switch the background.
 */
using System.Globalization;

namespace Game;

/// <summary>Requests an ad banner on certain screens of the game and shows a background behind it.</summary>
public sealed class BannerController : Component
{
    private const double DelayWhenReady = 1;

    private static BannerController? instance;

    public List<Board> boardsWithBanner = [];

    public SceneObject? bannerBG;

    public bool showBannerBackground;

    private GuiImageAnim? BGImageAnim;
    /// <summary>
    /// Null until the first request to show or hide, so that the first call of either kind takes
    /// effect.
    /// </summary>
    private bool? isBackgroundShowed;

    public static BannerController? Instance => SceneSingleton.Find(ref instance);

    private static Board CurrentBoard => BoardManager.Instance?.CurrentBoard ?? Board.none;

    protected override void OnCreated()
    {
        QvPluginsBinding.BannerDisplayEvent += OnBannerDisplay;
        QvPluginsBinding.BannerHideEvent += HideBannerBG;
    }

    protected override void OnFirstFrame()
    {
        if (bannerBG != null)
            BGImageAnim = bannerBG.Get<GuiImageAnim>();
        BGImageAnim.OrNone()?.HideImmediately();
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        QvPluginsBinding.WhenReady(HandlePluginMenagerReady);
    }

    protected override void OnDestroyed()
    {
        // These events are static, so a handler left behind would keep this component referenced
        // and be called after its destruction.
        QvPluginsBinding.BannerDisplayEvent -= OnBannerDisplay;
        QvPluginsBinding.BannerHideEvent -= HideBannerBG;
        QvPluginsBinding.InitializationEvent -= HandlePluginMenagerReady;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    private void HandlePluginMenagerReady()
    {
        if (!QvPluginsBinding.IsReady)
            return;
        ReadBoards(RemoteValue.GetParameter("_GAME_BANNER_BOARDS_CONFIG"));
        // A missing or empty setting keeps the value from the scene. Any text other than "true",
        // in upper or lower case, turns the background off.
        if (RemoteValue.GetParameter("_GAME_SHOW_BANNER_BACKGROUND") is { Length: > 0 } background)
            showBannerBackground = background.ToUpperInvariant() == "TRUE";
        // Boards shown before the plugin was ready got no banner, so the current one is evaluated
        // again.
        RefreshBanner(DelayWhenReady);
    }

    /// <summary>
    /// Reads the numbers of the screens that have a banner. If one of the numbers is invalid, the list set in the scene is kept.
    /// </summary>
    private void ReadBoards(string text)
    {
        if (text.Length == 0)
            return;
        // Collected separately and swapped in only after the last number is read: "3;5" gives two
        // boards, while "3;x" or "3;5;" changes nothing.
        var boards = new List<Board>();
        foreach (var piece in text.Split(';'))
        {
            if (!int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out var board))
                return;
            boards.Add((Board)board);
        }
        boardsWithBanner = boards;
    }

    public bool IsBoardWithBanner(Board board) => boardsWithBanner.Contains(board);

    /// <summary>
    /// All conditions must hold. A missing GameManager counts as false, and so does an
    /// AttemptsCounter of 0 or 1.
    /// </summary>
    public bool CanShowBanner(Board board) =>
        QvPluginsBinding.IsReady
        && IsBoardWithBanner(board)
        && GameManager.Instance is { AttemptsCounter: > 1 }
        && DeviceFacts.NetworkReachable;

    private void HandleBoardShow(Board board)
    {
        if (!CanShowBanner(board))
        {
            QvPluginsBinding.Instance?.HideBanner();
            HideBannerBG();
        }
        else if (QvPluginsBinding.Instance?.ShowBanner() != true)
        {
            // Reached if there is no plugin instance or ShowBanner didn't return true, since null
            // also differs from true.
            HideBannerBG();
        }
        else if (BannerMechanism.Instance is null)
        {
            EngineLog.Error("[VENKO] [BannerController] ex: there is no banner mechanism");
        }
        else if (BannerMechanism.BannerOnScreen)
        {
            // If the banner isn't on screen yet, the background waits for BannerDisplayEvent.
            ShowBannerBG();
        }
    }

    public void RefreshBanner() => HandleBoardShow(CurrentBoard);

    /// <param name="delay">Delay in seconds of game time. A new request replaces a pending one.</param>
    public void RefreshBanner(double delay)
    {
        CancelCall(RefreshBanner);
        CallLater(RefreshBanner, delay);
    }

    private void OnBannerDisplay()
    {
        // The board or the network may have changed since the banner was requested, so the
        // conditions are checked again.
        if (CanShowBanner(CurrentBoard))
            ShowBannerBG();
        else
            HideBannerBG();
    }

    public void ShowBannerBG()
    {
        if (isBackgroundShowed == true)
            return;
        // Records the request, not what is visible: it becomes true even if showBannerBackground
        // is off or there is no image.
        isBackgroundShowed = true;
        if (showBannerBackground && BGImageAnim != null)
            BGImageAnim.Show();
    }

    public void HideBannerBG()
    {
        // Null passes this test, so the first call hides the background even if it was never
        // shown.
        if (isBackgroundShowed == false)
            return;
        isBackgroundShowed = false;
        BGImageAnim.OrNone()?.Hide();
    }
}

/*
 * Decides when a promotion panel is on screen and leaves the ad itself to subclasses. Once
 * start-up has finished, the first-frame routine subscribes to board changes and passes the
 * current board through the same handler. Each board change then ends in Show or Hide. Show calls
 * ShowAdInternal at once if an ad is available, or else starts a poll that calls it later.
 */
using Palvane;
using Palvane.CrossPromo;

namespace Game;

/// <summary>A panel on some screens that is visible while a promotion of the publisher's other games is available.</summary>
public abstract class CrossPromoWidget : Component
{
    private const double PollSeconds = 0.5;

    public GuiRectAnim? contentAnim;

    /// <summary>Whether the panel is hidden until the level's first run has ended.</summary>
    public bool hideInFirstAttemptPerLevel;

    /// <summary>Hides the panel until the player has finished this many runs.</summary>
    public int disableAtAttemptsEnd = -1;

    protected static CrossPromoService? Service => Core.GetService<CrossPromoService>();

    protected abstract AdUnit AdUnit { get; }

    protected abstract Board[] Boards { get; }

    protected abstract bool IsAllowedRemotely { get; }

    /// <summary>Whether a promotion is already visible.</summary>
    protected abstract bool IsBusy { get; }

    /// <summary>
    /// Read only when a board is shown, so a change in between takes effect with the next board.
    /// With the default disableAtAttemptsEnd of -1, the test on ended runs already passes at a
    /// count of 0.
    /// </summary>
    protected bool CanShow =>
        !MultiProjectTypeConfig.ItsChineseBuild
        && !QvPluginsBinding.isInReview
        && GameManager.Instance is { AttemptsCounter: > 0 } game
        && DeviceFacts.NetworkReachable
        && game.AttemptsEndCounter >= disableAtAttemptsEnd
        && (!hideInFirstAttemptPerLevel || game.AttemptsPerLevel > 0)
        && !DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD)
        && DebugController.GetDebugValue(DebugValueType.HUD_ENABLED)
        && IsAllowedRemotely;

    public void Show()
    {
        if (IsBusy || Service is not { } service)
            return;
        // A poll from an earlier board may still be waiting. Without this, it could call
        // ShowAdInternal a second time.
        StopWaiting();
        if (service.IsAdAvailable(AdUnit))
            ShowAdInternal(service);
        else
            StartRoutine(WaitForAdAvailable(service), nameof(WaitForAdAvailable));
    }

    public virtual void Hide()
    {
        StopWaiting();
        contentAnim.OrNone()?.Hide();
    }

    protected override IEnumerator? FirstFrameRoutine()
    {
        while (StartLogoController.IsShowed || !QvPluginsBinding.IsReady || !Core.IsInitialized)
            yield return null;
        yield return null;
        // Can only switch the setting on. A value of true set on the panel survives.
        hideInFirstAttemptPerLevel |= CarParameterManager.Instance is { hideUpgradesButtonsOnEveryNewLevel: true };
        if (BoardManager.Instance is not { } boards)
            yield break;
        boards.OnBoardShow += HandleBoardShow;
        // The current board was shown before the subscription, so its event won't arrive here.
        HandleBoardShow(boards.CurrentBoard);
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    protected abstract void ShowAdInternal(CrossPromoService service);

    private void HandleBoardShow(Board board)
    {
        if (!GameTutorial.IsAnyTutorialEnabled && Boards.Contains(board) && CanShow)
            Show();
        else
            Hide();
    }

    private IEnumerator WaitForAdAvailable(CrossPromoService service)
    {
        // Doesn't test the board or CanShow again. It relies on Hide to stop it when a board
        // without the panel is shown.
        while (!service.IsAdAvailable(AdUnit))
            yield return Wait.Seconds(PollSeconds);
        ShowAdInternal(service);
    }

    private void StopWaiting() => StopRoutines(nameof(WaitForAdAvailable));
}

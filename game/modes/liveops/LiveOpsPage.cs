using System.Globalization;
using Utils.Localizations;

namespace Game;

/// <summary>
/// A result screen of the bonus mode. It pays the player's coins once: the normal amount, or a multiple of it if he watches a
/// video.
/// </summary>
public abstract class LiveOpsPage<T> : BehaviourSingleton<T> where T : LiveOpsPage<T>
{
    private const double FirstDelay = 1.5;
    private const double Delay = 0.25;

    public GuiRectAnim? getButtonAnim;
    public GuiRectAnim? videoButtonAnim;

    /// <summary>The panel that shows how many coins the video has added.</summary>
    public GuiRectAnim? videoAdRewardAnim;

    public GuiRectAnim? continueButtonAnim;

    /// <summary>The panel with the result of the run. The buttons are separate panels.</summary>
    public GuiRectAnim? boardAnim;

    public UiText?[] getButtonTxt = [];
    public UiText? videoRewardTxt;
    public UiText? videoMultiplierTxt;
    public UiText? earnedVideoRewardTxt;

    private bool showBoardAnimOnlyOnce;
    private bool needToAddResultCoins;

    public int totalReward { get; private protected set; }

    public int totalBonus { get; private protected set; }

    public int currentVideoMultiplier { get; private protected set; } = 6;

    public int totalVideoReward { get; private set; }

    public int totalGetReward { get; private set; }

    private protected bool videoAdWasUsed { get; set; }

    /// <summary>Shows panels that only this type of result screen has.</summary>
    private protected virtual void ShowMore()
    {
    }

    private protected virtual void HideMore()
    {
    }

    /// <summary>Number of coins that the player gets on this result screen without watching a video.</summary>
    private protected abstract int Worth { get; }

    /// <summary>Calculates the player's reward and shows the result screen.</summary>
    public abstract void ShowResultPage();

    protected override void OnFirstFrame()
    {
        showBoardAnimOnlyOnce = true;
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow += BoardShow;
            boards.OnBoardHide += BoardHide;
        }
        getButtonAnim.OrNone()?.HideImmediately();
        videoButtonAnim.OrNone()?.HideImmediately();
        videoAdRewardAnim.OrNone()?.HideImmediately();
        continueButtonAnim.OrNone()?.HideImmediately();
        boardAnim.OrNone()?.HideImmediately();
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow -= BoardShow;
        boards.OnBoardHide -= BoardHide;
    }

    private void BoardShow(Board board)
    {
        if (board != Board.liveOps_resultPage)
            return;
        // Store the prize now. The mission is already saved as won, and the player may quit before the result screen appears.
        if (showBoardAnimOnlyOnce)
            OwedPrizes.Keep(new Prize(PrizeKind.Coins, Worth));
        StopRoutines(nameof(ShowPage));
        StartRoutine(ShowPage(), nameof(ShowPage));
    }

    private void BoardHide(Board board)
    {
        if (board != Board.liveOps_resultPage)
            return;
        videoButtonAnim.OrNone()?.Hide();
        getButtonAnim.OrNone()?.Hide();
        videoAdRewardAnim.OrNone()?.Hide();
        continueButtonAnim.OrNone()?.Hide();
        HideMore();
    }

    // Shows the result screen after a delay. Called again when the player returns from the screen on which he waited for a video.
    private IEnumerator ShowPage()
    {
        yield return Wait.RealSeconds(showBoardAnimOnlyOnce ? FirstDelay : Delay);
        boardAnim.OrNone()?.Show();
        if (showBoardAnimOnlyOnce)
        {
            showBoardAnimOnlyOnce = false;
            ShowResultPage();
        }
        SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
        SetShown(getButtonAnim, !videoAdWasUsed);
        SetShown(videoButtonAnim, !videoAdWasUsed);
        SetShown(continueButtonAnim, videoAdWasUsed);
        SetShown(videoAdRewardAnim, videoAdWasUsed);
        ShowMore();
    }

    private static void SetShown(GuiRectAnim? panel, bool shown)
    {
        if (shown)
            panel.OrNone()?.Show();
        else
            panel.OrNone()?.Hide();
    }

    private protected void SetTotals()
    {
        totalGetReward = Amount.Of((long)totalReward + totalBonus);
        needToAddResultCoins = true;
        OwedPrizes.Keep(new Prize(PrizeKind.Coins, totalGetReward));
        foreach (var text in getButtonTxt)
            UiTexts.SetText(text, AmountText.Of(totalGetReward));
    }

    private protected void SetVideoMultiplier(int multiplier, bool plainEarnedText)
    {
        currentVideoMultiplier = multiplier;
        totalVideoReward = Amount.Of((long)multiplier * totalGetReward);
        UiTexts.SetText(videoRewardTxt, AmountText.Of(totalVideoReward));
        UiTexts.SetText(videoMultiplierTxt, "x" + multiplier.ToString(CultureInfo.InvariantCulture));
        if (plainEarnedText)
            UiTexts.SetText(earnedVideoRewardTxt, totalVideoReward.ToString(CultureInfo.InvariantCulture));
        else
            SetTextParameter.SetValueTxt(earnedVideoRewardTxt, totalVideoReward, "EARNED: ");
    }

    public void AddResultCoins(EventType eventType, bool withCoinsAnim) => Pay(eventType, totalGetReward, 1, withCoinsAnim);

    public void AddCoinsForVideo(EventType eventType, bool withCoinsAnim) =>
        Pay(eventType, totalVideoReward, currentVideoMultiplier, withCoinsAnim);

    private void Pay(EventType eventType, int coins, int multiplier, bool withCoinsAnim)
    {
        if (!needToAddResultCoins)
            return;
        needToAddResultCoins = false;
        CoinsManager.Instance?.AddCoins(coins, true, withCoinsAnim);
        OwedPrizes.Forget();
        EventManager.LogGetCoinsEvent(eventType, coins, multiplier);
    }

    private protected abstract void Leave();

    public void ButtonGet()
    {
        SfxManager.PlayClick();
        AddResultCoins(EventType.LIVE_OPS_RESULT_GET, false);
        GameManager.Instance?.PrepareRateMeOrInterstitial();
        Leave();
    }

    /// <summary>Called by the button that leaves the result screen. No full-screen ad is shown after it.</summary>
    public void ButtonContinue()
    {
        SfxManager.PlayClick();
        QvPluginsBinding.showInterstitialAd = false;
        Leave();
    }

    private protected void AskForVideo()
    {
        videoAdWasUsed = true;
        if (QvPluginsBinding.Instance is not { } ads)
            return;
        ads.ShowVideo(BonusType.live_ops_result);
        // A player who pays with a ticket gets the reward at once, without a video. Update the result screen, because it still offers this
        // reward.
        if (ads.bonusType == BonusType.none)
            BoardShow(Board.liveOps_resultPage);
    }

    public virtual void AddVideoReward()
    {
        videoButtonAnim.OrNone()?.Hide();
        AddCoinsForVideo(EventType.LIVE_OPS_RESULT_MULTIPLIER, true);
    }

    public virtual void VideoAdCancelOrFail()
    {
        if (BoardManager.Instance is { CurrentBoard: Board.liveOps_resultPage })
            videoButtonAnim.OrNone()?.Show();
        videoAdWasUsed = false;
    }
}

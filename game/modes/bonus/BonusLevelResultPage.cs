/*
 * Adds up what a bonus run has earned, shows the sums and lets the player raise them with a video.
 * ShowResultPage takes the multiplier, reward and bonus from either the mini-game or the collected
 * coins, multiplies the reward and then passes on the totals. ButtonVideoAd stops the needle and
 * requests the video, after which AddVideoReward or VideoAdCancelOrFail updates the indicator. The
 * coin and caterpillar numbers are static and return to zero when their objects are destroyed, so
 * they must be read before that.
 */
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The result screen of a bonus level. It pays the collected coins and then leaves the bonus mode.</summary>
public sealed class BonusLevelResultPage : LiveOpsPage<BonusLevelResultPage>
{
    private const double NeedleRest = 1.25;
    private const int MinCollected = 100;

    /// <summary>
    /// These editions pass true to SetVideoMultiplier as soon as the page opens. Those that are
    /// only in the second set do so once the needle has stopped.
    /// </summary>
    private static readonly EditionSet PlainEarnedText = new(Pellamar, Ithrane);
    private static readonly EditionSet PlainEarnedTextAfterNeedle = new(Thrown, Divers, Lussomar, Pellamar, Sarvedel, Ithrane);

    public MultiplierIndicator? multiplierIndicator;
    public GuiRectAnim? multiplierContentAnim;

    /// <summary>Shown if the player has completely finished the mini-game that replaces the bonus level in some editions.</summary>
    public SceneObject? winParticle;

    public UiText? collectedCoinsTxt;
    public UiText? collectedRewardTxt;
    public UiText? collectedBonusTxt;
    public bool forceRateMe = true;

    public int totalMultiplier { get; private set; }

    private protected override void ShowMore() => multiplierContentAnim.OrNone()?.Show();

    private protected override void HideMore() => multiplierContentAnim.OrNone()?.Hide();

    /// <summary>
    /// Calculated afresh from the static totals, without totalReward or totalBonus. Coins of 100,
    /// 200 and 300 make 600; with a caterpillar multiplier of 3 and an upgrade factor of 0.5, the
    /// result is 3 * 600 + 300 = 2100. The cast to long keeps the product from overflowing an int.
    /// </summary>
    private protected override int Worth =>
        MiniGames.HasCurrent
            ? Amount.Truncate(Collected)
            : Amount.Of((long)CaterpillarMultiplier * BonusLevelCoin.totalCoinsReward + BonusOfUpgrades);

    /// <summary>
    /// A mini-game pays at least 100, even if nothing was collected.
    /// </summary>
    private static float Collected => Math.Max(MiniGameBase.collectedReward, MinCollected);

    /// <summary>
    /// The multiplier is 0 while no segment has been touched. Without the minimum of 1, such a run
    /// would lose its coins.
    /// </summary>
    private static int CaterpillarMultiplier => Math.Max(BonusCaterpillarController.multiplier, 1);

    /// <summary>Bonus from upgrades. It is calculated from the collected coins before they are multiplied.</summary>
    private static int BonusOfUpgrades =>
        Amount.Round((CarParameterManager.Instance?.GetCurrentCoinMultiplier() ?? 0) * BonusLevelCoin.totalCoinsReward);

    public override void ShowResultPage()
    {
        SfxManager.Instance?.PlaySound(ClipType.resultPageShow);
        if (MiniGames.HasCurrent)
            TakeMiniGame();
        else
            TakeCoins();
        // Multiplies the reward but not the bonus. The text for the reward further down shows this
        // product, so the order matters.
        totalReward = Amount.Of((long)totalMultiplier * totalReward);
        SetTotals();
        SetVideoMultiplier(currentVideoMultiplier, PlainEarnedText.HasCurrent);
        if (forceRateMe)
            RateMeController.Instance?.TryForceRateMeOnNextAttempt();
        LevelSelectController.Instance?.SetNextVariantIndex();
        UiTexts.SetText(collectedCoinsTxt, AmountText.Of(BonusLevelCoin.coinsMultiplier));
        UiTexts.SetText(collectedRewardTxt, AmountText.Of(totalReward));
        UiTexts.SetText(collectedBonusTxt, AmountText.Of(totalBonus));
        multiplierIndicator.OrNone()?.StartCounter(totalGetReward);
    }

    private void TakeCoins()
    {
        totalMultiplier = CaterpillarMultiplier;
        totalReward = BonusLevelCoin.totalCoinsReward;
        totalBonus = BonusOfUpgrades;
    }

    /// <summary>
    /// Splits the amount at random: 50 to 75 percent becomes the bonus and the rest the reward. For
    /// 1000 and a share of 0.625, the reward is 375 and the bonus 625. The multiplier of 1 leaves
    /// the reward unchanged in ShowResultPage.
    /// </summary>
    private void TakeMiniGame()
    {
        totalMultiplier = 1;
        var collected = Collected;
        var share = Chance.Range(0.5f, 0.75f);
        totalReward = Amount.Truncate(collected * (1 - share));
        totalBonus = Amount.Truncate(share * collected);
        if (MiniGameBase.MiniGameProgress >= 1)
            winParticle.OrNone()?.SetActive(true);
    }

    public void ButtonVideoAd()
    {
        SfxManager.PlayClick();
        // Without an indicator, or with a type of 0 or less, there is no needle to wait for, so
        // the video is requested at once.
        if (multiplierIndicator.OrNone() is not { MultiplierTypeID: > 0 } needle)
        {
            ButtonVideoAdAction();
            return;
        }
        // Stop the needle before its multiplier is read, so that the value matches the place where
        // it rests.
        needle.StopCounter(true);
        SetVideoMultiplier(needle.GetCurrentMultiplier(), PlainEarnedTextAfterNeedle.HasCurrent);
        // Cancel an earlier request, so that a second press doesn't request a second video.
        CancelCall(ButtonVideoAdAction);
        CallLater(ButtonVideoAdAction, NeedleRest);
    }

    public void ButtonVideoAdAction() => AskForVideo();

    public override void AddVideoReward()
    {
        if (multiplierIndicator != null)
        {
            multiplierIndicator.StopCounter(true);
            multiplierIndicator.DisableInputBlockers();
        }
        multiplierContentAnim.OrNone()?.Show();
        base.AddVideoReward();
    }

    /// <summary>
    /// The panel comes back only while the result page is the current board. The indicator restarts
    /// in either case.
    /// </summary>
    public override void VideoAdCancelOrFail()
    {
        base.VideoAdCancelOrFail();
        if (BoardManager.Instance is { CurrentBoard: Board.liveOps_resultPage })
            multiplierContentAnim.OrNone()?.Show();
        multiplierIndicator.OrNone()?.StartCounter(true);
    }

    private protected override void Leave() => GameManager.Instance?.ButtonExitLiveOps(true);
}

using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Pays for the coins of a bonus level, and leaves the bonus mode.</summary>
public sealed class BonusLevelResultPage : LiveOpsPage<BonusLevelResultPage>
{
    private const double NeedleRest = 1.25;
    private const int LeastCollected = 100;

    private static readonly EditionSet PlainEarnedText = new(Pellamar, Ithrane);
    private static readonly EditionSet PlainEarnedTextAfterNeedle = new(Thrown, Divers, Lussomar, Pellamar, Sarvedel, Ithrane);

    public MultiplierIndicator? multiplierIndicator;
    public GuiRectAnim? multiplierContentAnim;

    /// <summary>For a mini-game that was played to its end.</summary>
    public SceneObject? winParticle;

    public UiText? collectedCoinsTxt;
    public UiText? collectedRewardTxt;
    public UiText? collectedBonusTxt;
    public bool forceRateMe = true;

    public int totalMultiplier { get; private set; }

    private protected override void ShowMore() => multiplierContentAnim.OrNone()?.Show();

    private protected override void HideMore() => multiplierContentAnim.OrNone()?.Hide();

    public override void ShowResultPage()
    {
        SfxManager.Instance?.PlaySound(ClipType.resultPageShow);
        if (MultiProjectTypeConfig.MultiProjectType == MultiProjectTypeEnum.Brisolt)
            TakeMiniGame();
        else
            TakeCoins();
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

    // The bonus of the upgrades is for the coins alone, not for what the caterpillar makes of them.
    private void TakeCoins()
    {
        totalMultiplier = Math.Max(BonusCaterpillarController.multiplier, 1);
        totalReward = BonusLevelCoin.totalCoinsReward;
        totalBonus = Amount.Round((CarParameterManager.Instance?.GetCurrentCoinMultiplier() ?? 0) * totalReward);
    }

    private void TakeMiniGame()
    {
        totalMultiplier = 1;
        var collected = Math.Max(MiniGameBase.collectedReward, LeastCollected);
        var share = Chance.Range(0.5f, 0.75f);
        totalReward = Amount.Truncate(collected * (1 - share));
        totalBonus = Amount.Truncate(share * collected);
        if (MiniGameBase.MiniGameProgress >= 1)
            winParticle.OrNone()?.SetActive(true);
    }

    public void ButtonVideoAd()
    {
        SfxManager.Instance?.PlaySound(ClipType.buttonDown);
        if (multiplierIndicator.OrNone() is not { MultiplierTypeID: > 0 } needle)
        {
            ButtonVideoAdAction();
            return;
        }
        needle.StopCounter(true);
        SetVideoMultiplier(needle.GetCurrentMultiplier(), PlainEarnedTextAfterNeedle.HasCurrent);
        // A second press must not ask for a second video.
        CancelCall(ButtonVideoAdAction);
        CallLater(ButtonVideoAdAction, NeedleRest);
    }

    public void ButtonVideoAdAction() => AskForVideo();

    public override void AddVideoReward()
    {
        if (multiplierIndicator.OrNone() is { } needle)
        {
            needle.StopCounter(true);
            needle.DisableInputBlockers();
        }
        multiplierContentAnim.OrNone()?.Show();
        base.AddVideoReward();
    }

    public override void VideoAdCancelOrFail()
    {
        base.VideoAdCancelOrFail();
        if (BoardManager.Instance is { CurrentBoard: Board.liveOps_resultPage })
            multiplierContentAnim.OrNone()?.Show();
        multiplierIndicator.OrNone()?.StartCounter(true);
    }

    private protected override void Leave() => GameManager.Instance?.ButtonExitLiveOps(true);
}

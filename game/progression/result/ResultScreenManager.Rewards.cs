/*
 * Calculates the reward of a run and pays it at most once per kind. ShowResultPage decides whether
 * the run was won, settles the reward, stores it as owed, unlocks the next level after a win and
 * only then applies the video factor. The buttons later call AddResultCoins for the run's own
 * reward or AddCoinsForVideo for the multiplied one; each has its own flag, so one doesn't block
 * the other. Both go through Pay, which also deletes the owed reward. AddVideoReward stores it
 * again if the run's own reward can still be collected.
 */
using Utils.Localizations;

namespace Game;

// The part of the result screen that calculates and pays the reward of a run.
public sealed partial class ResultScreenManager
{
    /// <summary>
    /// Both limits are inclusive, so without remote values the factor is 3 or 4.
    /// </summary>
    private const int DEFAULT_MULTIPLIER_MIN = 3;
    private const int DEFAULT_MULTIPLIER_MAX = 4;

    /// <summary>
    /// Read once when the screen opens. If true, the multiplied reward is paid without a video and
    /// the gauge's delay is halved.
    /// </summary>
    private bool itsFreeRewardVideo;
    private bool itsCarWithMoreCoinsBonus;
    private bool firstTimeLevelUnlocked;
    private bool allLevelsAndVariantsWasUnlocked;
    /// <summary>
    /// This flag and the next two are set together when the screen opens. The first payment or
    /// level change of each kind clears its own, which makes repeated presses harmless to the
    /// balance and the level index.
    /// </summary>
    private bool needToAddResultCoins;
    private bool needToAddResultCoinsForVideo;
    private bool needToIncreaseCurrentLevelIndex;

    private static LevelSelectController? Levels => LevelSelectController.Instance;

    /// <summary>Calculates the run's reward and opens the result screen. Pays nothing yet.</summary>
    public void ShowResultPage()
    {
        QvPluginsBinding.wasWatchedVideoOnResultPage = false;
        // Has to come before the distance and the reward are worked out, so that points still
        // being scored are included.
        EndRunningPoints();
        itsFreeRewardVideo = QvPluginsBinding.Instance is { ItsFreeRV: true };
        CoinsManager.Instance?.HideAirCoins();
        // The upper limit is exclusive: 1 to 5 gems, or 1 after a skipped run.
        AddTotalGemsReward(GameManager.skipWasUsed ? 1 : Chance.Range(1, 6));
        Time.Scale = 1;
        SfxManager.Instance?.PlaySound(ClipType.resultPageShow);
        UpdateNextLevelButton();
        if (useNextLevelProgressAnim || useSimpleProgressImage)
            ShowNextLevelProgress(0);
        // Any one of the three signals makes the run a win. This must be known before the outcome,
        // the reward rule and the title are chosen, because they all read it.
        finishedLevel = FinishTrigger.IsDone || FinishTarget.IsDone || GameManager.win;
        ShowOutcome();
        needToAddResultCoins = needToAddResultCoinsForVideo = needToIncreaseCurrentLevelIndex = true;
        // Must be set before ComputeReward, which passes it on as VehicleEarnsMore.
        itsCarWithMoreCoinsBonus = NewCarCounterManager.Instance is { } roster && roster.CanAddMoreCoins();
        bonusObjects.SetActive(itsCarWithMoreCoinsBonus);
        SetTextParameter.ClearValueTxt(rewardTxt);
        SetTextParameter.ClearValueTxt(bonusTxt);
        SetTextParameter.ClearValueTxt(rewardGemsTxt);
        SetTextParameter.ClearValueTxt(distanceTxt);
        ShowBestDistance();
        StopRoutines(nameof(BoardAnimation));
        StartRoutine(BoardAnimation(), nameof(BoardAnimation));
        ComputeReward();
        // Stores the settled total, which includes any top-up for an upgrade but not the video
        // factor, since no video has been watched.
        KeepReward();
        var amount = AmountText.Of(_reward.Total);
        foreach (var text in getButtonTxts)
            ShowOnGetButton(text, amount);
        multiplierIndicator.OrNone()?.StartCounter(_reward.Total);
        if (finishedLevel)
            Win();
        // Needs the settled total, so it follows ComputeReward. The texts of the video reward are
        // written after it, in ShowVideoReward.
        _reward.Multiply(DrawMultiplier());
        UpdateGetButtonBg();
        ShowTitle();
        ShowVideoReward();
        ShowDistanceLeft();
    }

    /// <summary>Stores the run's own reward for a player who closes the game before he collects it.</summary>
    private void KeepReward() =>
        OwedPrizes.Keep(new(PrizeKind.Coins, _reward.Total), new(PrizeKind.Gems, rewardGemsAnim == null ? 0 : _reward.totalGemsReward));

    /// <summary>
    /// If the player has skipped the rest of the run, a flight or drift may still be scoring. Ends it and adds its points to the total.
    /// </summary>
    private static void EndRunningPoints()
    {
        if (PointsManager.Instance is not { } points)
            return;
        points.StopAirTimePoints();
        points.CancelDrift();
    }

    private void ShowOutcome()
    {
        if (finishedLevel)
        {
            ShowConfetti(6);
            winImageAnimObject.OrNone()?.Show();
        }
        winObject.OrNone()?.SetActive(finishedLevel);
        failObject.OrNone()?.SetActive(!finishedLevel);
        if (levelVariantBar == null)
            return;
        // The second argument has two meanings: the index of the current variant, or the filled
        // part of the bar, which is 1 after a win and the progress by distance after a loss.
        if (useNextLevelProgressAnim)
            levelVariantBar.Init(finishedLevel, Levels?.CurrentVariantIndex ?? 0);
        else
            levelVariantBar.Init(finishedLevel, finishedLevel ? 1 : Progress01(totalDistance));
    }

    private void ComputeReward()
    {
        var upgrades = CarParameterManager.Instance;
        // Missing managers count as neutral: 1 for factors and the level number, 0 for the upgrade
        // price. Times is 3 for triple earnings, 2 for other active extra earnings and 1 without
        // them.
        _reward.Settle(new RewardTerms
        {
            Rule = Rule,
            Factor = RemoteValue.GetParameter("_GAME_END_COIN_MULTIPLIER", 1f),
            OfLevel = Levels?.CurrentLevelSettings.CoinBonusMultiplierPerLevel ?? 1,
            OfUpgrades = (EditionSet.SideView.HasCurrent
                ? Car2DParameters.Instance?.GetCurrentCoinMultiplier(-1)
                : upgrades?.GetCurrentCoinMultiplier()) ?? 1,
            LevelNumber = Levels?.TotalLevelID ?? 1,
            UpgradePrice = upgrades?.GetAverageUpgradePrice() ?? 0,
            Times = DoubleEarningsManager.Instance is { } more && more.DoubleEarningsIsOn()
                ? more.multiplierValue == DoubleEarningsManager.MultiplierValue.triple ? 3 : 2
                : 1,
            VehicleEarnsMore = itsCarWithMoreCoinsBonus,
        });
        // Comes after Settle, because it raises the finished reward in view of the coins already
        // owned. The price is taken from the 2D parameters if the first manager gives none;
        // without a price there is no top-up.
        if (PaysForUpgrade && (upgrades?.GetCurrentMinUpgradePrice() ?? Car2DParameters.Instance?.GetCurrentMinUpgradePrice()) is { } price)
            _reward.TopUp(price, CoinsManager.Instance?.CoinsValue ?? 0);
    }

    /// <summary>
    /// The first match wins, so the order matters. The side view ignores the other editions, and an
    /// edition that pays the next upgrade does so only after a win; a lost run falls through to the
    /// later rules.
    /// </summary>
    private RewardRule Rule =>
        EditionSet.SideView.HasCurrent ? RewardRule.Gathered
        : ResultEditions.PaysNextUpgrade.HasCurrent && finishedLevel ? RewardRule.NextUpgrade
        : ResultEditions.PaysByLevel.HasCurrent ? RewardRule.ByLevel
        : ResultEditions.PaysFirstRunWell.HasCurrent && GameManager.Instance is { AttemptsCounter: <= 1 } ? RewardRule.FirstRun
        : RewardRule.Gathered;

    /// <summary>
    /// Whether this run's reward is raised so that the player can afford an upgrade. In the first levels, this applies to every run that
    /// was not skipped.
    /// </summary>
    private static bool PaysForUpgrade =>
        !GameManager.skipWasUsed && RemoteValue.GetParameter("_GAME_UPGRADE_AFTER_EVERY_JUMP", true)
        && (Levels?.TotalLevelID ?? 1) <= RemoteValue.GetParameter("_GAME_UPGRADE_AFTER_EVERY_JUMP_TO_LEVEL", 5);

    private void Win()
    {
        if (RateMeController.Instance is { SHOW_ONLY_ON_WIN: true })
            RateMeController.forceShowRateMe = true;
        if (Levels is { } levels)
        {
            // Must be asked before the unlocking below, which would change the answer.
            firstTimeLevelUnlocked = !levels.IsNextLevelUnlocked();
            allLevelsAndVariantsWasUnlocked = levels.IsAllUnlocked(true);
            if (firstTimeLevelUnlocked)
                EventManager.LogGameplayEvent(EventType.UNLOCKED_NEW_LEVEL);
            // A successful unlock can only turn the flag on. A variant may be newly unlocked
            // although the next level was already open.
            if (useNextLevelProgressAnim ? levels.UnlockNextLevelVariant() : levels.UnlockNextLevel())
                firstTimeLevelUnlocked = true;
        }
        NewCarCounterManager.DoForceDefaultCarOnNewLevel = firstTimeLevelUnlocked;
        SetNextLevelButtonContents();
    }

    /// <summary>
    /// Returns a random factor by which a video multiplies the reward. If there is a multiplier gauge, the player stops its pointer later,
    /// and the number at the pointer replaces this factor.
    /// </summary>
    private static int DrawMultiplier()
    {
        // At least 1, so that a wrong remote value can't make a video shrink the reward.
        var min = Math.Max(1, RemoteValue.GetParameter("_GAME_END_MULTIPLIER_MIN", DEFAULT_MULTIPLIER_MIN));
        var max = RemoteValue.GetParameter("_GAME_END_MULTIPLIER_MAX", DEFAULT_MULTIPLIER_MAX);
        // Equal or reversed limits leave no range to draw from. For example, 5 and 4 give 5.
        if (min >= max)
            return min;
        var farEnough = RemoteValue.GetParameter("_GAME_END_MULTIPLIER_FAKE_DISTANCE", 300);
        // After a short run, all factors are equally likely. The added 1 makes the maximum
        // reachable: 3 and 4 are drawn from Range(3, 5).
        if (!EditionSet.SideView.HasCurrent && (PointsManager.Instance?.GetCurrentTotalDistance() ?? 0) < farEnough)
            return Chance.Range(min, max + 1);
        // Favors the maximum. With limits 3 and 5 and the default probability, 5 comes up in about
        // 70 % of cases, and 3 and 4 in about 15 % each. The side view draws this way at any
        // distance.
        return Chance.Value < RemoteValue.GetParameter("_GAME_END_MULTIPLIER_MAX_PROBABILITY", 0.7f) ? max : Chance.Range(min, max);
    }

    public void AddResultCoins(EventType eventType, bool withCoinsAnim)
    {
        if (!needToAddResultCoins)
            return;
        needToAddResultCoins = false;
        Pay(eventType, _reward.Total, 1, withCoinsAnim);
    }

    public void AddCoinsForVideo(EventType eventType, bool withCoinsAnim)
    {
        if (!needToAddResultCoinsForVideo)
            return;
        needToAddResultCoinsForVideo = false;
        // Pays the amount from the latest Multiply, so the factor at the pointer has to be applied
        // before this call.
        Pay(eventType, _reward.totalVideoReward, _reward.currentVideoMultiplier, withCoinsAnim);
    }

    private void Pay(EventType eventType, int coins, int multiplier, bool withCoinsAnim)
    {
        if (CoinsManager.Instance is { } wallet)
        {
            wallet.AddCoins(coins, true, withCoinsAnim);
            // Gems are paid only if the screen has a panel for them, the same condition under
            // which KeepReward stores them.
            if (rewardGemsAnim != null)
                wallet.AddGems(_reward.totalGemsReward, true, withCoinsAnim);
        }
        // The stored reward must go once it is paid, or the player could receive it again.
        OwedPrizes.Forget();
        EventLines.Write("reward.paid", ("coins", coins));
        EventManager.LogGetCoinsEvent(eventType, coins, multiplier);
    }

    /// <summary>Multiplies the run's reward. Called after the player has watched the video.</summary>
    public void AddVideoReward()
    {
        if (!videoWasHidePopup)
        {
            // Set before the call, because HandleBoardShow can lead back here through
            // GiveMultiplierWithoutVideo. With the flag still false, the two would call each other
            // endlessly.
            videoWasHidePopup = true;
            HandleBoardShow(Board.resultPage);
        }
        if (multiplierIndicator != null)
        {
            multiplierIndicator.StopCounter(true);
            multiplierIndicator.DisableInputBlockers();
        }
        Show(multiplierContentAnim);
        Hide(videoButtonAnim);
        // Has to come before KeepReward, because Pay deletes the owed reward and would erase what
        // was just stored.
        AddCoinsForVideo(EventType.RESULT_MULTIPLIER, true);
        // CONTINUE pays nothing more. The button for the next level still pays the run's own reward.
        if (needToAddResultCoins && !itsFreeRewardVideo && continueButtonAnim.OrNone() is not { show: true })
            KeepReward();
    }
}

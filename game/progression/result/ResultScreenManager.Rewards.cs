using Utils.Localizations;

namespace Game;

// What the run pays.
public sealed partial class ResultScreenManager
{
    private const int DEFAULT_MULTIPLIER_MIN = 3;
    private const int DEFAULT_MULTIPLIER_MAX = 4;
    private const float PerkShare = 0.2f;

    private int currentVideoMultiplier = 4;
    private int totalVideoReward;
    private bool itsFreeRewardVideo;
    private bool itsCarWithMoreCoinsBonus;
    private bool firstTimeLevelUnlocked;
    private bool allLevelsAndVariantsWasUnlocked;
    private bool needToAddResultCoins;
    private bool needToAddResultCoinsForVideo;
    private bool needToIncreaseCurrentLevelIndex;

    private static LevelSelectController? Levels => LevelSelectController.Instance;

    /// <summary>Settles the run and begins to show it. Pays nothing yet.</summary>
    public void ShowResultPage()
    {
        QvPluginsBinding.wasWatchedVideoOnResultPage = false;
        EndRunningPoints();
        itsFreeRewardVideo = QvPluginsBinding.Instance is { ItsFreeRV: true };
        CoinsManager.Instance?.HideAirCoins();
        AddTotalGemsReward(GameManager.skipWasUsed ? 1 : Chance.Range(1, 6));
        Time.Scale = 1;
        SfxManager.Instance?.PlaySound(ClipType.resultPageShow);
        UpdateNextLevelButton();
        if (useNextLevelProgressAnim || useSimpleProgressImage)
            ShowNextLevelProgress(0);
        finishedLevel = FinishTrigger.IsDone || FinishTarget.IsDone || GameManager.win;
        ShowOutcome();
        needToAddResultCoins = needToAddResultCoinsForVideo = needToIncreaseCurrentLevelIndex = true;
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
        OwedPrizes.Keep(new(PrizeKind.Coins, Total), new(PrizeKind.Gems, rewardGemsAnim == null ? 0 : totalGemsReward));
        var amount = AmountText.Of(Total);
        foreach (var text in getButtonTxts)
            ShowOnGetButton(text, amount);
        multiplierIndicator.OrNone()?.StartCounter(Total);
        if (finishedLevel)
            Win();
        currentVideoMultiplier = DrawMultiplier();
        UpdateGetButtonBg();
        ShowTitle();
        ShowVideoReward();
        ShowDistanceLeft();
    }

    /// <summary>A skipped run can end in the air or sideways. What that earned belongs to the sums, which are settled now.</summary>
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
        if (useNextLevelProgressAnim)
            levelVariantBar.Init(finishedLevel, Levels?.CurrentVariantIndex ?? 0);
        else
            levelVariantBar.Init(finishedLevel, finishedLevel ? 1 : Progress01(totalDistance));
    }

    private void ComputeReward()
    {
        var ofLevel = Levels?.CurrentLevelSettings.CoinBonusMultiplierPerLevel ?? 1;
        var remote = RemoteValue.GetParameter("_GAME_END_COIN_MULTIPLIER", 1f);
        var upgrades = CarParameterManager.Instance;
        var ofUpgrades = upgrades?.GetCurrentCoinMultiplier() ?? 1;
        if (EditionSet.SideView.HasCurrent)
        {
            ofUpgrades = Car2DParameters.Instance?.GetCurrentCoinMultiplier(-1) ?? 1;
            totalBonus = Amount.Round(ofLevel * (ofUpgrades * totalReward * remote));
        }
        else if (ResultEditions.PaysNextUpgrade.HasCurrent && finishedLevel)
        {
            var price = Amount.Truncate(remote * (upgrades?.GetAverageUpgradePrice() ?? 0));
            var whole = Chance.Range(1, 1.05f) * price;
            var share = Chance.Range(0.5f, 0.75f);
            totalReward = Amount.Truncate((1 - share) * whole);
            totalBonus = Amount.Truncate(share * whole);
        }
        else if (ResultEditions.PaysByLevel.HasCurrent)
        {
            totalReward = Amount.Truncate((float)totalReward * (Levels?.TotalLevelID ?? 1) * remote);
            totalBonus = Amount.Round(ofLevel * (ofUpgrades * totalReward));
        }
        else if (ResultEditions.PaysFirstRunWell.HasCurrent && GameManager.Instance is { AttemptsCounter: <= 1 })
        {
            totalBonus = Chance.Range(550, 650);
            totalReward = Chance.Range(1550, 1650) - totalBonus;
        }
        else
        {
            totalBonus = Amount.Round(ofLevel * (ofUpgrades * totalReward * remote));
        }
        if (DoubleEarningsManager.Instance is { } more && more.DoubleEarningsIsOn())
        {
            var times = more.multiplierValue == DoubleEarningsManager.MultiplierValue.triple ? 3 : 2;
            totalReward = Amount.Of((long)totalReward * times);
            totalBonus = Amount.Of((long)totalBonus * times);
        }
        totalBonusByCar = itsCarWithMoreCoinsBonus ? Amount.Round(totalBonus * PerkShare) : 0;
        TopUp();
    }

    /// <summary>In the first levels every honest run pays for an upgrade.</summary>
    private void TopUp()
    {
        if (GameManager.skipWasUsed || !RemoteValue.GetParameter("_GAME_UPGRADE_AFTER_EVERY_JUMP", true)
            || (Levels?.TotalLevelID ?? 1) > RemoteValue.GetParameter("_GAME_UPGRADE_AFTER_EVERY_JUMP_TO_LEVEL", 5)
            || (CarParameterManager.Instance?.GetCurrentMinUpgradePrice() ?? Car2DParameters.Instance?.GetCurrentMinUpgradePrice()) is not { } price)
            return;
        var target = Math.Max(price, 0) + 1L;
        var owned = (CoinsManager.Instance?.CoinsValue ?? 0L) + totalReward + totalBonus + totalBonusByCar;
        if (owned < target)
            totalBonus = Amount.Of(totalBonus + target - owned + Chance.Range(50, 101));
    }

    private void Win()
    {
        if (RateMeController.Instance is { SHOW_ONLY_ON_WIN: true })
            RateMeController.forceShowRateMe = true;
        if (Levels is { } levels)
        {
            firstTimeLevelUnlocked = !levels.IsNextLevelUnlocked();
            allLevelsAndVariantsWasUnlocked = levels.IsAllUnlocked(true);
            if (firstTimeLevelUnlocked)
                EventManager.LogGameplayEvent(EventType.UNLOCKED_NEW_LEVEL);
            if (useNextLevelProgressAnim ? levels.UnlockNextLevelVariant() : levels.UnlockNextLevel())
                firstTimeLevelUnlocked = true;
        }
        NewCarCounterManager.DoForceDefaultCarOnNewLevel = firstTimeLevelUnlocked;
        SetNextLevelButtonContents();
    }

    /// <summary>What the page offers for a video, until the needle decides.</summary>
    private static int DrawMultiplier()
    {
        var least = Math.Max(1, RemoteValue.GetParameter("_GAME_END_MULTIPLIER_MIN", DEFAULT_MULTIPLIER_MIN));
        var most = RemoteValue.GetParameter("_GAME_END_MULTIPLIER_MAX", DEFAULT_MULTIPLIER_MAX);
        if (least >= most)
            return least;
        var farEnough = RemoteValue.GetParameter("_GAME_END_MULTIPLIER_FAKE_DISTANCE", 300);
        if (!EditionSet.SideView.HasCurrent && (PointsManager.Instance?.GetCurrentTotalDistance() ?? 0) < farEnough)
            return Chance.Range(least, most + 1);
        return Chance.Value < RemoteValue.GetParameter("_GAME_END_MULTIPLIER_MAX_PROBABILITY", 0.7f) ? most : Chance.Range(least, most);
    }

    public void AddResultCoins(EventType eventType, bool withCoinsAnim)
    {
        if (!needToAddResultCoins)
            return;
        needToAddResultCoins = false;
        Pay(eventType, Total, 1, withCoinsAnim);
    }

    public void AddCoinsForVideo(EventType eventType, bool withCoinsAnim)
    {
        if (!needToAddResultCoinsForVideo)
            return;
        needToAddResultCoinsForVideo = false;
        Pay(eventType, totalVideoReward, currentVideoMultiplier, withCoinsAnim);
    }

    private void Pay(EventType eventType, int coins, int multiplier, bool withCoinsAnim)
    {
        if (CoinsManager.Instance is { } wallet)
        {
            wallet.AddCoins(coins, true, withCoinsAnim);
            if (rewardGemsAnim != null)
                wallet.AddGems(totalGemsReward, true, withCoinsAnim);
        }
        OwedPrizes.Forget();
        EventLines.Write("reward.paid", ("coins", coins));
        EventManager.LogGetCoinsEvent(eventType, coins, multiplier);
    }

    /// <summary>The rewarded video of the page was watched.</summary>
    public void AddVideoReward()
    {
        if (!videoWasHidePopup)
        {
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
        AddCoinsForVideo(EventType.RESULT_MULTIPLIER, true);
    }
}

namespace Game;

/// <summary>Pays coins once for a visit to each of the publisher's other games, and once for a video.</summary>
public sealed class MoreGamesController : BehaviourSingleton<MoreGamesController>
{
    private const float UpgradesForReward = 1.5f;

    /// <summary>Minimum reward of a video, in coins.</summary>
    public int rewardVideoMinValue = 500;

    /// <summary>Minimum reward of a visit, in coins.</summary>
    public int crossPromoRewardMinValue = 500;

    /// <summary>Games that are offered first. All others that can be visited follow.</summary>
    public List<DisplayAppEnumType> crossPromoOrder = [];

    private readonly PaidVisits visits = new();
    private bool rewardVideoWasUsed;
    private Action? rewardVideoSuccesAction;
    private Action? rewardVideoFailAction;
    private Action? crossPromoSuccesAction;
    private Action? crossPromoFailAction;
    private DisplayAppEnumType openingAppType = DisplayAppEnumType.NONE;
    private bool openingAppCanAddCoins;

    /// <summary>Raised when the list is ready, with the first game not yet visited (or null) and the coins for a visit.</summary>
    public static event Action<DisplayAppCrossPromoInfo?, int>? CrossPromoInitedEvent;

    public int RewardVideoValue { get; private set; } = -1;

    public int CrossPromoRewardValue { get; private set; } = -1;

    public bool CanShowRewardVideo => RewardVideoValue > 0 && !rewardVideoWasUsed && !QvPluginsBinding.isInReview;

    public void TryAddRewardVideoCoins(Action? success, Action? fail)
    {
        if (rewardVideoWasUsed)
            return;
        rewardVideoSuccesAction = success;
        rewardVideoFailAction = fail;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.more_games);
    }

    public void RewardVideoCoinsSucces()
    {
        if (rewardVideoWasUsed)
            return;
        rewardVideoWasUsed = true;
        if (RewardVideoValue > 0)
            AddCoins(RewardVideoValue, soundDelay: 0);
        EndVideo(rewardVideoSuccesAction);
    }

    public void RewardVideoCoinsFail()
    {
        rewardVideoWasUsed = false;
        EndVideo(rewardVideoFailAction);
    }

    public void OpenCrossPromo(DisplayAppEnumType app, bool canAddCoins, Action? success, Action? fail)
    {
        if (!IsCrossPromoInQueue(app))
            return;
        crossPromoSuccesAction = success;
        crossPromoFailAction = fail;
        openingAppType = app;
        openingAppCanAddCoins = canAddCoins;
        DisplayAppController.DisplayAppPage(app, "more_games");
    }

    public bool IsCrossPromoUnlocked(DisplayAppEnumType app) => visits.IsVisited(app);

    public bool IsCrossPromoInQueue(DisplayAppEnumType app) => visits.Contains(app);

    /// <summary>The first game in the list that the player has not visited yet, or NONE if he has visited all.</summary>
    public DisplayAppEnumType GetFirstLockedCrossPromoType() => visits.Next;

    public DisplayAppCrossPromoInfo? GetFirstLockedCrossPromoSettingsInfo() => visits.NextInfo;

    protected override void OnFirstFrame()
    {
        RewardVideoValue = UpgradeReward.Of(UpgradesForReward, rewardVideoMinValue);
        CrossPromoRewardValue = UpgradeReward.Of(UpgradesForReward, crossPromoRewardMinValue);
        QvPluginsBinding.WhenReady(InitCrossPromoButtons);
    }

    protected override void OnDestroyed()
    {
        DisplayAppController.AppDisplayedEvent -= UnlockCrossPromo;
        DisplayAppController.AppFailDisplayedEvent -= UnlockCrossPromoFail;
        QvPluginsBinding.InitializationEvent -= InitCrossPromoButtons;
    }

    private static void AddCoins(int value, float soundDelay)
    {
        SfxManager.Instance?.PlaySound(ClipType.pickupCoin, 1, 1, soundDelay, false);
        CoinsManager.Instance?.AddCoins(value, forceSave: true, withAnim: true);
    }

    private void InitCrossPromoButtons()
    {
        QvPluginsBinding.InitializationEvent -= InitCrossPromoButtons;
        if (QvPluginsBinding.isInReview || !DisplayAppController.IsCrossPromoEnabled)
        {
            CrossPromoInitedEvent?.Invoke(null, -1);
            return;
        }
        visits.Offer(nameof(MoreGamesController), crossPromoOrder);
        if (visits.Apps.Count > 0)
        {
            DisplayAppController.AppDisplayedEvent += UnlockCrossPromo;
            DisplayAppController.AppFailDisplayedEvent += UnlockCrossPromoFail;
        }
        CrossPromoInitedEvent?.Invoke(GetFirstLockedCrossPromoSettingsInfo(), CrossPromoRewardValue);
    }

    private void UnlockCrossPromo(DisplayAppEnumType app)
    {
        var isOwnVisit = app != DisplayAppEnumType.NONE && openingAppType != DisplayAppEnumType.NONE;
        if (!isOwnVisit || IsCrossPromoUnlocked(app))
        {
            UnlockCrossPromoFail(app);
            return;
        }
        visits.MarkVisited(app);
        if (openingAppCanAddCoins && CrossPromoRewardValue > 0)
            AddCoins(CrossPromoRewardValue, soundDelay: 0.016f);
        EndVisit(crossPromoSuccesAction);
    }

    private void UnlockCrossPromoFail(DisplayAppEnumType app) => EndVisit(crossPromoFailAction);

    private void EndVisit(Action? outcome)
    {
        openingAppType = DisplayAppEnumType.NONE;
        openingAppCanAddCoins = false;
        crossPromoSuccesAction = crossPromoFailAction = null;
        outcome?.Invoke();
    }

    private void EndVideo(Action? outcome)
    {
        rewardVideoSuccesAction = rewardVideoFailAction = null;
        outcome?.Invoke();
    }
}

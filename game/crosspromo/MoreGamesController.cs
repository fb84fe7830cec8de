using System.Globalization;

namespace Game;

/// <summary>Pays coins once for a visit to each of the publisher's other games, and once for a video.</summary>
public sealed class MoreGamesController : BehaviourSingleton<MoreGamesController>
{
    private const string CrossPromoDataFormat = "cscpunl_{0}";
    private const float UpgradesForReward = 1.5f;

    private static readonly List<DisplayAppEnumType> remoteCrossPromoOrder = [];

    public int rewardVideoMinValue = 500;
    public int crossPromoRewardMinValue = 500;

    /// <summary>The first ones; every other game that can be visited follows.</summary>
    public List<DisplayAppEnumType> crossPromoOrder = [];

    private bool rewardVideoWasUsed;
    private Action? rewardVideoSuccesAction;
    private Action? rewardVideoFailAction;
    private Action? crossPromoSuccesAction;
    private Action? crossPromoFailAction;
    private DisplayAppEnumType openingAppType = DisplayAppEnumType.NONE;
    private bool openingAppCanAddCoins;

    /// <summary>The list is ready: the first game not yet visited, if any, and the coins for a visit.</summary>
    public static event Action<DisplayAppCrossPromoInfo?, int>? CrossPromoInitedEvent;

    public int RewardVideoValue { get; private set; } = -1;

    public int CrossPromoRewardValue { get; private set; } = -1;

    public bool CanShowRewardVideo => RewardVideoValue > 0 && !rewardVideoWasUsed && !QvPluginsBinding.isInReview;

    public static int RoundRewardValue(int value) => value - value % (value > 9999 ? 1000 : 100);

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

    public bool IsCrossPromoUnlocked(DisplayAppEnumType app) =>
        app != DisplayAppEnumType.NONE && crossPromoOrder.Count > 0 && Preferences.Get(GetKey(app), 0) == 1;

    public bool IsCrossPromoInQueue(DisplayAppEnumType app) => app != DisplayAppEnumType.NONE && crossPromoOrder.Contains(app);

    /// <summary>NONE when all have been visited.</summary>
    public DisplayAppEnumType GetFirstLockedCrossPromoType()
    {
        foreach (var app in crossPromoOrder)
            if (!IsCrossPromoUnlocked(app))
                return app;
        return DisplayAppEnumType.NONE;
    }

    public DisplayAppCrossPromoInfo? GetFirstLockedCrossPromoSettingsInfo() =>
        DisplayAppCrossPromoConfig.Instance.GetAppSettingsInfo(GetFirstLockedCrossPromoType());

    protected override void OnFirstFrame()
    {
        var price = CarParameterManager.Instance?.GetCurrentMaxUpgradePrice() ?? 0;
        var value = (int)MathF.Round(price * UpgradesForReward);
        RewardVideoValue = RoundRewardValue(Math.Max(value, rewardVideoMinValue));
        CrossPromoRewardValue = RoundRewardValue(Math.Max(value, crossPromoRewardMinValue));
        if (QvPluginsBinding.IsReady)
            InitCrossPromoButtons();
        else
            QvPluginsBinding.InitializationEvent += InitCrossPromoButtons;
    }

    protected override void OnDestroyed()
    {
        DisplayAppController.AppDisplayedEvent -= UnlockCrossPromo;
        DisplayAppController.AppFailDisplayedEvent -= UnlockCrossPromoFail;
        QvPluginsBinding.InitializationEvent -= InitCrossPromoButtons;
    }

    private static string GetKey(DisplayAppEnumType app) => string.Format(CultureInfo.InvariantCulture, CrossPromoDataFormat, (int)app);

    private static void AddCoins(int value, float soundDelay)
    {
        SfxManager.Instance?.PlaySound(ClipType.pickupCoin, 1, 1, soundDelay, false);
        CoinsManager.Instance?.AddCoins(value, forceSave: true, withAnim: true);
    }

    private static void ReadRemoteOrder()
    {
        foreach (var name in RemoteValue.GetSplitParameters(';', "_GAME_CROSSPROMO_ORDER", ""))
        {
            if (!Enum.TryParse(name, ignoreCase: true, out DisplayAppEnumType app))
                EngineLog.Error($"[VENKO] [MoreGamesController] Cross Promo order: \"{name}\" is none of the publisher's games.");
            else if (app != DisplayAppEnumType.NONE && !remoteCrossPromoOrder.Contains(app))
                remoteCrossPromoOrder.Add(app);
        }
    }

    private void InitCrossPromoButtons()
    {
        QvPluginsBinding.InitializationEvent -= InitCrossPromoButtons;
        if (QvPluginsBinding.isInReview || !DisplayAppController.IsCrossPromoEnabled)
        {
            CrossPromoInitedEvent?.Invoke(null, -1);
            return;
        }
        if (remoteCrossPromoOrder.Count == 0)
            ReadRemoteOrder();
        SetOrder(remoteCrossPromoOrder.Count > 0 ? remoteCrossPromoOrder : crossPromoOrder);
        if (crossPromoOrder.Count > 0)
        {
            DisplayAppController.AppDisplayedEvent += UnlockCrossPromo;
            DisplayAppController.AppFailDisplayedEvent += UnlockCrossPromoFail;
        }
        CrossPromoInitedEvent?.Invoke(GetFirstLockedCrossPromoSettingsInfo(), CrossPromoRewardValue);
    }

    /// <summary>Games whose visit pays with a vehicle are left to the vehicles.</summary>
    private void SetOrder(List<DisplayAppEnumType> first)
    {
        if (NewCarCounterManager.Instance is not { } roster)
        {
            crossPromoOrder = [];
            EngineLog.Error("[VENKO] [MoreGamesController] Cross Promo available: there are no vehicles.");
            return;
        }
        var catalogue = DisplayAppCrossPromoConfig.Instance;
        var all = first.Concat(catalogue.AllAvailableIconInfos.Select(static info => info.AppEnumType)).Distinct();
        crossPromoOrder =
        [
            .. all.Where(app =>
                DisplayAppCrossPromo.IsUrlIconAvailable(app) && !roster.IsCrossPromoOnList(app) && app != catalogue.CurrentAppSettingsEnum),
        ];
    }

    private void UnlockCrossPromo(DisplayAppEnumType app)
    {
        var isOwnVisit = app != DisplayAppEnumType.NONE && openingAppType != DisplayAppEnumType.NONE;
        if (!isOwnVisit || IsCrossPromoUnlocked(app))
        {
            UnlockCrossPromoFail(app);
            return;
        }
        Preferences.Set(GetKey(app), 1);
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

using System.Globalization;

namespace Game;

// Coins for a visit to one of the publisher's other games, once for each.
public sealed partial class CoinsStorePanel
{
    public const string CrossPromoDataFormat = "cscpunl_{0}";

    private const double SoundDelay = 0.016;
    private const int RowsAbove = 4;

    /// <summary>As the publisher wants it; read once in a process.</summary>
    private static readonly List<DisplayAppEnumType> remoteCrossPromoOrder = [];

    /// <summary>The first button, and the template of the others.</summary>
    public ButtonCoinsForCP? crossPromoOriginButton;

    public int crossPromoRewardMinValue = 500;

    /// <summary>Of the games that were not visited yet.</summary>
    public int maxCrossPromoOnScreen = 2;

    private List<DisplayAppEnumType> crossPromoOrder = [];
    private ButtonCoinsForCP[] crossPromoButtons = [];
    private DisplayAppEnumType openingAppType = DisplayAppEnumType.NONE;

    public int CrossPromoRewardValue { get; private set; } = -1;

    public void InitCrossPromoButtons()
    {
        QvPluginsBinding.InitializationEvent -= InitCrossPromoButtons;
        if (crossPromoOriginButton == null || QvPluginsBinding.isInReview || !DisplayAppController.IsCrossPromoEnabled)
        {
            RefreshVideoRewardValue();
            RefreshNotificationDot();
            return;
        }
        ReadRemoteOrder();
        crossPromoOrder = OfferedApps();
        crossPromoOriginButton!.Object.SetActive(false);
        if (crossPromoOrder.Count > 0)
        {
            DisplayAppController.AppDisplayedEvent += UnlockCrossPromo;
            DisplayAppController.AppFailDisplayedEvent += UnlockCrossPromoFail;
            crossPromoButtons = new ButtonCoinsForCP[crossPromoOrder.Count];
            // All copies first: a button that is set up is no template any more.
            for (var i = 0; i < crossPromoButtons.Length; i++)
                crossPromoButtons[i] = i == 0 ? crossPromoOriginButton : Copy(crossPromoOriginButton, crossPromoOriginButton.Transform.Parent);
            for (var i = 0; i < crossPromoButtons.Length; i++)
                crossPromoButtons[i].Init(crossPromoOrder[i]);
        }
        RefreshCrossPromoRewardValue();
        RefreshCrossPromoButtons();
    }

    private static void ReadRemoteOrder()
    {
        if (remoteCrossPromoOrder.Count > 0)
            return;
        foreach (var entry in RemoteValue.GetSplitParameters(';', "_GAME_CROSSPROMO_ORDER", ""))
        {
            if (Enum.TryParse<DisplayAppEnumType>(entry, ignoreCase: true, out var app) && app != DisplayAppEnumType.NONE && !remoteCrossPromoOrder.Contains(app))
                remoteCrossPromoOrder.Add(app);
        }
    }

    /// <summary>The publisher's order, then the rest of the catalogue. Games that give a vehicle pay with that.</summary>
    private static List<DisplayAppEnumType> OfferedApps()
    {
        var catalogue = DisplayAppCrossPromoConfig.Instance;
        var running = catalogue?.CurrentAppSettingsInfo?.AppEnumType;
        var offered = new List<DisplayAppEnumType>();
        foreach (var app in remoteCrossPromoOrder.Concat((catalogue?.AllAvailableIconInfos ?? []).Select(static info => info.AppEnumType)))
        {
            if (app != DisplayAppEnumType.NONE && app != running && !offered.Contains(app) && DisplayAppCrossPromo.IsUrlIconAvailable(app) &&
                NewCarCounterManager.Instance?.IsCrossPromoOnList(app) != true)
            {
                offered.Add(app);
            }
        }
        return offered;
    }

    public void RefreshCrossPromoRewardValue()
    {
        CrossPromoRewardValue = UpgradeReward.Of(PriceFactor, crossPromoRewardMinValue);
        foreach (var button in crossPromoButtons)
            button.UpdateRewardValue(CrossPromoRewardValue);
    }

    public void RefreshCrossPromoButtons()
    {
        var place = StoreTabs.Instance is null ? RowsAbove : 0;
        var shown = 0;
        foreach (var button in crossPromoButtons)
        {
            var visited = IsCrossPromoUnlocked(button.AppType);
            var isOffered = !visited && shown < maxCrossPromoOnScreen && IsCrossPromoInQueue(button.AppType);
            button.SetButtonInstallState(visited);
            // The icons move one after the other.
            button.SetIconAnimDeltaPercentage(isOffered, shown % 10 * 0.1f);
            if (isOffered)
            {
                button.Transform.SiblingIndex = place++;
                shown++;
            }
            button.SetButtonVisibleState(visited || isOffered);
        }
        RefreshVideoRewardValue();
        RefreshNotificationDot();
    }

    public void OpenCrossPromo(DisplayAppEnumType appType)
    {
        if (!IsCrossPromoInQueue(appType))
            return;
        openingAppType = appType;
        DisplayAppController.DisplayAppPage(appType, "coins_store");
    }

    public void UnlockCrossPromo(DisplayAppEnumType appType)
    {
        if (appType == DisplayAppEnumType.NONE || openingAppType == DisplayAppEnumType.NONE)
            return;
        openingAppType = DisplayAppEnumType.NONE;
        if (IsCrossPromoUnlocked(appType))
            return;
        Preferences.Set(KeyOf(appType), 1);
        if (CrossPromoRewardValue > 0)
        {
            CallLater(CrossPromoCoinsSound, SoundDelay);
            CoinsManager.Instance?.AddCoins(CrossPromoRewardValue, true, true);
            ShowRewardNotif(CrossPromoRewardValue, true, false, false);
        }
        if (Array.Find(crossPromoButtons, button => button.AppType == appType) is { } visited)
        {
            visited.SetIconAnimDeltaPercentage(false, 0);
            visited.SetButtonInstallState(true);
        }
        RefreshNotificationDot();
    }

    public void UnlockCrossPromoFail(DisplayAppEnumType appType) => openingAppType = DisplayAppEnumType.NONE;

    public void CrossPromoCoinsSound() => SfxManager.Instance?.PlaySound(ClipType.pickupCoin);

    public bool IsCrossPromoUnlocked(DisplayAppEnumType appType) =>
        appType != DisplayAppEnumType.NONE && crossPromoOrder.Count > 0 && Preferences.Get(KeyOf(appType), 0) == 1;

    public bool IsCrossPromoInQueue(DisplayAppEnumType appType) => crossPromoOrder.Contains(appType);

    /// <summary>The next game whose visit pays, -1 for none.</summary>
    public DisplayAppEnumType GetFirstLockedCrossPromoType()
    {
        foreach (var app in crossPromoOrder)
            if (!IsCrossPromoUnlocked(app))
                return app;
        return DisplayAppEnumType.NONE;
    }

    public DisplayAppCrossPromoInfo? GetFirstLockedCrossPromoSettingsInfo() =>
        GetFirstLockedCrossPromoType() is var app and not DisplayAppEnumType.NONE ? DisplayAppCrossPromoConfig.Instance?.GetAppSettingsInfo(app) : null;

    private static string KeyOf(DisplayAppEnumType appType) =>
        string.Format(CultureInfo.InvariantCulture, CrossPromoDataFormat, (int)appType);
}

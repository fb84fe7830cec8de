namespace Game;

// Coins for visits to the publisher's other games. Each visit pays once.
public sealed partial class CoinsStorePanel
{
    private const double SoundDelay = 0.016;
    private const int RowsAbove = 4;

    /// <summary>The button for the first of the publisher's games, and the template for the other buttons.</summary>
    public ButtonCoinsForCP? crossPromoOriginButton;

    /// <summary>Minimum reward for a visit to one of the publisher's other games, in coins.</summary>
    public int crossPromoRewardMinValue = 500;

    /// <summary>Maximum number of games that are offered at once.</summary>
    public int maxCrossPromoOnScreen = 2;

    /// <summary>
    /// Order in which the games are offered if the publisher has set no other order. Games that are not in this list come last.
    /// </summary>
    public List<DisplayAppEnumType> crossPromoOrder = [];

    private readonly PaidVisits visits = new();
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
        visits.Offer(nameof(CoinsStorePanel), crossPromoOrder);
        crossPromoOriginButton.Object.SetActive(false);
        if (visits.Apps.Count > 0)
        {
            DisplayAppController.AppDisplayedEvent += UnlockCrossPromo;
            DisplayAppController.AppFailDisplayedEvent += UnlockCrossPromoFail;
            crossPromoButtons = new ButtonCoinsForCP[visits.Apps.Count];
            // Makes all copies first, because a button that is already set up can't be used as a template.
            for (var i = 0; i < crossPromoButtons.Length; i++)
                crossPromoButtons[i] =
                    i == 0 ? crossPromoOriginButton : Copy(crossPromoOriginButton, crossPromoOriginButton.Transform.Parent);
            for (var i = 0; i < crossPromoButtons.Length; i++)
                crossPromoButtons[i].Init(visits.Apps[i]);
        }
        RefreshCrossPromoRewardValue();
        RefreshCrossPromoButtons();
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
            // Staggers the icons, so that they do not all move at once.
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
        visits.MarkVisited(appType);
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

    public bool IsCrossPromoUnlocked(DisplayAppEnumType appType) => visits.IsVisited(appType);

    public bool IsCrossPromoInQueue(DisplayAppEnumType appType) => visits.Contains(appType);

    /// <summary>The next of the publisher's games that the player gets coins for visiting. NONE if he has visited all of them.</summary>
    public DisplayAppEnumType GetFirstLockedCrossPromoType() => visits.Next;

    public DisplayAppCrossPromoInfo? GetFirstLockedCrossPromoSettingsInfo() => visits.NextInfo;
}

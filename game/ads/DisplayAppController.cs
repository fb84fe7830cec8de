namespace Game;

/// <summary>Opens the publisher's other games and notices when the player comes back from one.</summary>
public sealed class DisplayAppController : BehaviourSingleton<DisplayAppController>
{
    /// <summary>The player returned after a look at the other game.</summary>
    public static event Action<DisplayAppEnumType>? AppDisplayedEvent;

    /// <summary>The player came back too soon, or without a connection.</summary>
    public static event Action<DisplayAppEnumType>? AppFailDisplayedEvent;

    /// <summary>Off until the publisher switches it on.</summary>
    public static bool IsCrossPromoEnabled => !RemoteValue.GetParameter("_GAME_CROSSPROMO_DISABLED", true);

    public void DisplayAppPage(DisplayAppEnumType app, string campaignName)
    {
    }

    /// <summary>Shows an interstitial of our own, when there is one.</summary>
    public static bool TryShowInterstitial() => false;

    /// <summary>Shows a rewarded video of our own, when there is one.</summary>
    public static bool TryShowRewardVideo() => false;

    internal static void RaiseAppDisplayed(DisplayAppEnumType app) => AppDisplayedEvent?.Invoke(app);

    internal static void RaiseAppFailDisplayed(DisplayAppEnumType app) => AppFailDisplayedEvent?.Invoke(app);
}

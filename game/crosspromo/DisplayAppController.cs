using System.Globalization;
using Palvane;
using Palvane.Firebase;

namespace Game;

/// <summary>Opens the publisher's other games, detects when the player returns from one, and shows ads for them.</summary>
public static class DisplayAppController
{
    /// <summary>How many seconds the player must spend in the other game for the visit to count.</summary>
    private const double waitingInBackgroundToAccept = 3;

    private const string StorePage = "https://play.google.com/store/apps/details?id=%@";

    private static readonly string[] android_displayAppID =
    [
        "com.zentrik.abrelo",
        "com.zentrik.bexhal",
        "com.zentrik.corvash",
        "com.zentrik.dunevro",
        "com.zentrik.elmaric",
        "com.zentrik.farrowen",
    ];

    private static string currentAppID = "";
    private static string currentOpeningCrossPromoID = "";
    private static double openingAcceptTime;
    private static string currentInterstitialID = "";
    private static bool canSendInterstitialClickEvent;
    private static string currentVideoID = "";
    private static bool canSendVideoClickEvent;

    /// <summary>Raised when the player returns after a long enough visit to the other game.</summary>
    public static event Action<DisplayAppEnumType>? AppDisplayedEvent;

    /// <summary>Raised when the player returned from the other game too soon to get the reward, or was offline.</summary>
    public static event Action<DisplayAppEnumType>? AppFailDisplayedEvent;

    public static event Action<string>? AppDisplayedIDEvent;

    public static event Action<string>? AppFailDisplayedIDEvent;

    public static event Action? InterstitialClickEvent;

    public static event Action? InterstitialCloseEvent;

    public static event Action? InterstitialDisplayEvent;

    public static event Action? VideoClickEvent;

    public static event Action? VideoCloseEvent;

    public static event Action? VideoDisplayEvent;

    public static bool IsCrossPromoEnabled => !GetParameter("_GAME_CROSSPROMO_DISABLED", true);

    /// <summary>Whether ads for the publisher's other games are shown when no other ads are available.</summary>
    public static bool IsCrossPromoNoFillEnabled => !GetParameter("_GAME_CROSSPROMO_NOFILL_DISABLED", false);

    /// <summary>
    /// Returns a remote value, or the default if the remote values aren't loaded yet. Works even while the game is still starting.
    /// </summary>
    public static string GetParameter(string key, string defaultValue) =>
        Core.GetService<IFirebaseRemoteConfigService>() is { IsRemoteConfigInitialized: true, IsRemoteConfigLoaded: true } service
            ? service.RemoteConfig.GetValueOrDefault(key, defaultValue)
            : defaultValue;

    public static bool GetParameter(string key, bool defaultValue) =>
        bool.TryParse(GetParameter(key, ""), out var value) ? value : defaultValue;

    /// <summary>Returns the id of the game's store page, or an empty text if it has none.</summary>
    public static string GetAppID(DisplayAppEnumType app) =>
        (int)app is >= 0 and var index && index < android_displayAppID.Length ? android_displayAppID[index] : "";

    /// <summary>Opens a game's store page. Does nothing if the player hasn't returned from another game's store page yet.</summary>
    public static void DisplayAppPage(DisplayAppEnumType app, string campaignName)
    {
        if (app == DisplayAppEnumType.NONE || currentOpeningCrossPromoID.Length > 0 || DisplayAppPage(app.ToString(), campaignName))
            return;
        var package = GetAppID(app);
        if (package.Length == 0)
            return;
        SendEvent("DISPLAY_APP_CLICKED", app.ToString());
        var page = GetParameter("DISPLAY_APP_PAGE_URL", "");
        Open(app.ToString(), (page.Length > 0 ? page : StorePage).Replace("%@", package, StringComparison.Ordinal));
    }

    /// <summary>
    /// Opens the store page of another game through a link that names this game as the source. Does nothing if there is no such
    /// link.
    /// </summary>
    public static bool DisplayAppPage(string appID, string campaignName)
    {
        if (currentOpeningCrossPromoID.Length > 0 || appID.Length == 0)
            return false;
        var link = DisplayAppCrossPromo.GetCrossPromoUrl(appID, campaignName);
        if (link.Length == 0)
            return false;
        Open(appID, GetParameter($"_GAME_CROSSPROMO_URL_{appID}", link));
        return true;
    }

    public static bool DisplayAppPageForInterstitial(DisplayAppCrossPromoInfo? app, string campaignName) =>
        OpenFromAd(app, campaignName, "_GAME_CROSSPROMO_INT_URL_", ref currentInterstitialID);

    public static bool DisplayAppPageForRewardVideo(DisplayAppCrossPromoInfo? app, string campaignName) =>
        OpenFromAd(app, campaignName, "_GAME_CROSSPROMO_RV_URL_", ref currentVideoID);

    /// <summary>Shows one of the publisher's own interstitials, if available.</summary>
    public static bool TryShowInterstitial()
    {
        if (!DisplayAppPanel.TryShowInterstitial(InterstitialClickAction, InterstitialCloseAction))
            return false;
        canSendInterstitialClickEvent = true;
        InterstitialDisplayEvent?.Invoke();
        return true;
    }

    /// <summary>Shows one of the publisher's own rewarded videos, if available.</summary>
    public static bool TryShowRewardVideo()
    {
        if (!DisplayAppPanel.TryShowRewardVideo(VideoClickAction, VideoCloseAction))
            return false;
        canSendVideoClickEvent = true;
        VideoDisplayEvent?.Invoke();
        return true;
    }

    private static void Open(string appID, string address)
    {
        currentOpeningCrossPromoID = appID;
        openingAcceptTime = Time.RealNow + waitingInBackgroundToAccept;
        ApplicationPauseHelper.ApplicationPausedEvent -= OnApplicationPaused;
        ApplicationPauseHelper.ApplicationPausedEvent += OnApplicationPaused;
        SystemAddress.Open(address);
    }

    private static bool OpenFromAd(DisplayAppCrossPromoInfo? app, string campaignName, string addressKey, ref string openedID)
    {
        var current = DisplayAppCrossPromoConfig.Instance.CurrentAppSettingsInfo;
        var link = DisplayAppCrossPromo.GetGenericCrossPromoUrl(current, app, campaignName);
        if (link.Length == 0)
            return false;
        currentAppID = current!.AppTypeID;
        openedID = app!.AppTypeID;
        SystemAddress.Open(GetParameter(addressKey + openedID, link));
        return true;
    }

    private static void OnApplicationPaused(bool paused)
    {
        if (paused)
        {
            // The visit counts from the moment when the player leaves this game, even if the other app takes long to open.
            openingAcceptTime = Time.RealNow + waitingInBackgroundToAccept;
            return;
        }
        ApplicationPauseHelper.ApplicationPausedEvent -= OnApplicationPaused;
        var appID = currentOpeningCrossPromoID;
        var isKnown = Enum.TryParse(appID, out DisplayAppEnumType app);
        var isAccepted = Time.Reached(Time.RealNow, openingAcceptTime) && DeviceFacts.NetworkReachable;
        // Clear the ID before raising the event, because a listener may open the next game at once.
        currentOpeningCrossPromoID = "";
        if (isAccepted)
            SendEvent("CROSSPROMO_APP_CLICKED", appID);
        if (isKnown)
            (isAccepted ? AppDisplayedEvent : AppFailDisplayedEvent)?.Invoke(app);
        (isAccepted ? AppDisplayedIDEvent : AppFailDisplayedIDEvent)?.Invoke(appID);
    }

    private static void InterstitialClickAction(DisplayAppCrossPromoInfo app)
    {
        if (canSendInterstitialClickEvent)
            SendAdEvent("INT_AD_CP_MULTIPROJ_OPENED", currentInterstitialID);
        canSendInterstitialClickEvent = false;
        InterstitialClickEvent?.Invoke();
    }

    private static void InterstitialCloseAction(DisplayAppCrossPromoInfo app)
    {
        SendAdEvent("INT_AD_CP_MULTIPROJ_SUCCESS", currentInterstitialID);
        currentInterstitialID = "";
        InterstitialCloseEvent?.Invoke();
    }

    private static void VideoClickAction(DisplayAppCrossPromoInfo app)
    {
        if (canSendVideoClickEvent)
            SendAdEvent("VIDEO_AD_CP_MULTIPROJ_OPENED", currentVideoID);
        canSendVideoClickEvent = false;
        VideoClickEvent?.Invoke();
    }

    private static void VideoCloseAction(DisplayAppCrossPromoInfo app)
    {
        SendAdEvent("VIDEO_AD_CP_MULTIPROJ_SUCCESS", currentVideoID);
        currentVideoID = "";
        VideoCloseEvent?.Invoke();
    }

    private static void SendEvent(string name, string appID) => EventManager.SendEvent(name, new Dictionary<string, object?>
    {
        ["APP_NAME"] = appID,
        ["GAMES_PLAYED"] = (GameManager.Instance?.AttemptsCounter ?? 0).ToString(CultureInfo.InvariantCulture),
    });

    private static void SendAdEvent(string name, string openedID) => EventManager.SendEvent(name, new Dictionary<string, object?>
    {
        ["CURRENT_APP"] = currentAppID,
        ["OPENED_APP"] = openedID,
    });
}

/*
 * Gives the game static calls for showing ads, reading parameters, asking for consent and
 * displaying tools. The ad calls go through Instance, which starts the services on first use and
 * is null after shutdown, when they do nothing or return false. Calls that must not start the
 * services test the instance field instead. GetParameter prefers remote values to packaged ones,
 * so its answer for a key can change once the remote values are loaded.
 */
using Palvane;
using Palvane.AdvertisingId;
using Palvane.Attribution;
using Palvane.CrossPromo;
using Palvane.Firebase;
using Palvane.Privacy;

namespace Zentrik.HyperCasual;

public sealed partial class Quorvex
{
    private const string ReviewPopupKey = "QUORVEX_SHOW_IDFA_POPUP";

    public static void ShowInterstitial(string placement)
    {
        CheckIfConsentDefined();
        if (Instance?.interstitialMechanism.OrNone() is not { } mechanism)
            return;
        // The banner mechanism is told before the ad opens, and only if one is ready, since
        // otherwise nothing would cover the banner. The show call below runs in both cases and
        // leaves a missing ad to the mechanism.
        if (mechanism.IsInterstitialReady(placement))
            BannerMechanism.Instance?.FullscreenAdShowed();
        mechanism.ShowInterstitial(placement);
    }

    public static void ShowRewarded(string placement)
    {
        CheckIfConsentDefined();
        if (Instance?.rewardedMechanism.OrNone() is not { } mechanism)
            return;
        if (mechanism.IsRewardedReady(placement, withCP: true))
            BannerMechanism.Instance?.FullscreenAdShowed();
        mechanism.ShowRewarded(placement);
    }

    public static bool IsInterstitialReady(string placement)
    {
        CheckIfConsentDefined();
        // The comparison with true turns a missing instance or mechanism into false.
        return Instance?.interstitialMechanism.OrNone()?.IsInterstitialReady(placement) == true;
    }

    public static bool IsRewardedReady(string placement, bool withCP)
    {
        CheckIfConsentDefined();
        return Instance?.rewardedMechanism.OrNone()?.IsRewardedReady(placement, withCP) == true;
    }

    public static bool IsRewardedShowed() => Instance?.rewardedMechanism.OrNone()?.IsRewardedShowed() == true;

    public static void ShowBanner()
    {
        CheckIfConsentDefined();
        // Reading Instance comes first because it can start the services, and these create the
        // banner mechanism that the next line looks up.
        if (Instance is not null)
            BannerMechanism.Instance?.ShowBanner();
    }

    public static void HideBanner()
    {
        if (Instance is not null)
            BannerMechanism.Instance?.HideBanner(userAction: true);
    }

    public static void StartCachingInterstitial() => Instance?.adsProvider?.StartCachingInterstitial();

    public static void TrackNoRewardedVideo(string placement) =>
        Instance?.analyticsTracker.OrNone()?.TrackAdFail(AdType.rewarded, placement);

    /// <summary>Opens the page with the publisher's other games.</summary>
    public static void ShowMoreGames()
    {
        if (Instance is not { } sdk)
            return;
        sdk.currentlyDisplayedMoreGames = Core.GetService<CrossPromoService>()?.GetAd(AdUnit.MoreGames);
        if (sdk.currentlyDisplayedMoreGames is not { } page)
            return;
        // The banner handlers are attached before Show, so that they don't miss the Shown event.
        if (BannerMechanism.Instance is { } banners)
        {
            page.Shown += banners.MoreGamesShowed;
            page.Hidden += banners.AfterMoreGames;
        }
        page.Show();
    }

    /// <summary>Returns a value of the packaged configuration. Empty if the configuration does not contain the key.</summary>
    public static string GetLocalParameter(string key) => Instance is null ? "" : configuration.GetValueOrDefault(key, "");

    /// <summary>
    /// Returns an empty text until the remote values are loaded, which makes GetParameter use the
    /// packaged value up to then.
    /// </summary>
    public static string GetRemoteParameter(string key) =>
        RemoteConfig is { IsRemoteConfigLoaded: true } service ? service.RemoteConfig.GetValueOrDefault(key, "") : "";

    /// <summary>Returns the remote value for a key, or the packaged one if the remote value is empty.</summary>
    public static string GetParameter(string key) => GetRemoteParameter(key) is { Length: > 0 } remote ? remote : GetLocalParameter(key);

    /// <summary>Returns the game's identifier. Also works before the services have started and while the program is ending.</summary>
    public static string GetAppId() => configuration.GetValueOrDefault("appId", "");

    public static bool HasConversionData() => Instance?.appsFlyer.OrNone() is { HasConversionData: true };

    public static IReadOnlyDictionary<string, object?>? ConversionData() =>
        Instance?.appsFlyer.OrNone() is { HasConversionData: true } attribution ? attribution.ConversionData : null;

    public static void SetCustomUserId(string id)
    {
        if (Instance is not { } sdk)
            return;
        // Kept as well as sent: if attribution hasn't started yet, InitAppsFlyer passes the stored
        // identifier on later.
        sdk.customUserId = id;
        Core.GetService<IAttributionService>()?.SetCustomUserId(id);
    }

    /// <summary>The device's country code with two letters.</summary>
    public static string GetDeviceRegion() => Instance?.deviceRegionMechanism.OrNone()?.GetDeviceLocalization() ?? "";

    public static void ShowWifiSettings() =>
        NativeClasses.Find(AndroidFirebaseMessagingService.ActivityClass).Call("startActivity", "android.settings.WIFI_SETTINGS");

    public static async Task ShowConsent() => await GetConsentService().AskForConsentAsync(ConsentType.All);

    public static async Task OpenConsentManagement() => await GetConsentService().OpenConsentManagementAsync();

    /// <summary>
    /// Callers are async methods, so this exception ends up in their task and shows when the task
    /// is awaited, not at the call.
    /// </summary>
    private static IConsentService GetConsentService() =>
        Core.GetService<IConsentService>() ?? throw new InvalidOperationException("There is no consent service.");

    /// <summary>
    /// Despite its name, this method only asks the player for consent to the advertising identifier: once, and not if he has already
    /// refused.
    /// </summary>
    public static void SetReviewMode(bool reviewMode)
    {
        // A call before the services have started returns without setting the flag, so a later
        // call can still ask. A missing parameter permits the question; only "false", in any case,
        // prevents it.
        if (instance == null || !reviewMode || instance.reviewPopupShowed || GetParameter(ReviewPopupKey).ToUpperInvariant() == "FALSE")
            return;
        // Set before the question is asked, so a second call can't open another one meanwhile. It
        // stays set even if asking fails.
        instance.reviewPopupShowed = true;
        // Nobody awaits this task, so AskForIdentifier has to catch and log its exceptions itself.
        _ = AskForIdentifier();
    }

    private static async Task AskForIdentifier()
    {
        try
        {
            // Without an identifier service, or after a refusal, nothing is asked.
            if (Core.GetService<IAdvertisingIdService>() is { } service && service.GetCachedConsentStatus() != ConsentStatus.Denied)
                await GetConsentService().AskForConsentAsync(ConsentType.AdvertisingIdentifier);
        }
        catch (Exception)
        {
            EngineLog.Error("Error while showing popup");
        }
    }

    /// <param name="x">Horizontal position, as a fraction of the screen's width.</param>
    /// <param name="y">Vertical position, as a fraction of the screen's height.</param>
    public static void ShowFPSCounter(float x, float y)
    {
        // Only one counter exists at a time. A second call doesn't move it; call HideFPSCounter
        // first to choose another position.
        if (instance == null || instance.fpsCounterObject != null)
            return;
        instance.fpsCounterObject = new SceneObject("fpsCounter");
        instance.fpsCounterObject.Add<FPSCounter>().SetPosition(x, y);
    }

    public static void HideFPSCounter()
    {
        if (instance == null)
            return;
        Destroy(instance.fpsCounterObject);
        // Cleared at once, so that ShowFPSCounter can create a new counter straight away.
        instance.fpsCounterObject = null;
    }

    /// <summary>
    /// Only logs a warning; the callers carry on regardless. A missing service gives null, which
    /// differs from Unknown, and so causes no warning.
    /// </summary>
    private static void CheckIfConsentDefined()
    {
        if (Core.GetService<IConsentService>()?.GetConsentStatus(AdsTemplateId) == ConsentStatus.Unknown ||
            Core.GetService<IAdvertisingIdService>()?.GetCachedConsentStatus() == ConsentStatus.Unknown)
            Log.Warning(UndefinedConsentMessage);
    }
}

/*
 * Connects the game to a native ad mediation SDK: commands go out through Agent as named calls,
 * and events come back through Receive as a method name with arguments. SetConsent only stores the
 * answer, so it must run before Initialize, which passes that answer on. Initialize registers the
 * listener, then sends segment, consent and settings, and calls the SDK's init last. When the
 * completion event reaches Receive, the first interstitial is loaded if automatic caching was
 * requested. Impression data takes its own path to the tracker, Firebase and attribution.
 */
using System.Globalization;
using Palvane;
using Palvane.AdvertisingId;
using Palvane.Attribution;
using Palvane.Firebase;
using Palvane.Privacy;
using Palvane.Utility;

namespace Zentrik.HyperCasual;

/// <summary>Shows ads from a mediation service, which selects the company that pays most.</summary>
public sealed partial class IronSourceProvider : Component, IAdsProvider, INativeListener
{
    public const string SdkClass = "IronSource";

    private const string AdMediationName = "IronSource";
    private const string CustomSegmentNamePrefix = "ironsource_custom_segment_name_";
    private const string CustomSegmentValuePrefix = "ironsource_custom_segment_value_";

    private AdImpressionTracker? impressionTracker;
    private bool consent;
    private bool interstitialCaching;
    /// <summary>
    /// Set when the SDK reports completion through Receive, not when Initialize returns.
    /// </summary>
    private bool ironSourceInitialized;

    private static NativeObject Agent => NativeClasses.Find(SdkClass);

    private static IAttributionService? Attribution => Core.GetService<IAttributionService>();

    /// <summary>Logs whether the ad networks are integrated correctly.</summary>
    public static void ValidateIntegration() => Agent.Call("validateIntegration");

    public static void LaunchTestSuite() => Agent.Call("launchTestSuite");

    /// <summary>
    /// Sends nothing itself. Until it is called, the field is false, which ChangeConsent reports as
    /// a refusal.
    /// </summary>
    public void SetConsent(bool consent) => this.consent = consent;

    public void Initialize(bool autoInterstitialCaching)
    {
        Log.Info("START Init IronSource");
        interstitialCaching = autoInterstitialCaching;
        var appKey = Quorvex.GetLocalParameter("IronSource_id");
        IronSourceAdQuality.Initialize(appKey);
        // The tracker must exist before the listener is registered, because ImpressionDataReady
        // uses it without a null check.
        impressionTracker = new SceneObject(nameof(AdImpressionTracker), Object).Add<AdImpressionTracker>();
        impressionTracker.Initialize();
        Agent.Call("setListener", this);
        SetSegment();
        Agent.Call("setClientSideCallbacks", true);
        ChangeConsent();
        if (Attribution is { } attribution)
            Agent.Call("setUserId", attribution.UniqueDeviceId);
        // The case of this value doesn't matter: "true" works like "TRUE". A missing key gives an
        // empty text and leaves the test suite off.
        if (Quorvex.GetParameter("IS_TEST_SUITE_ON").ToUpperInvariant() == "TRUE")
            Agent.Call("setMetaData", "is_test_suite", "enable");
        // The parameter switches tracking off, so the comparison is negated: a missing key sends
        // true, and exactly "TRUE" sends false.
        Agent.Call("shouldTrackNetworkState", Quorvex.GetParameter("IS_NETWORK_CHANGE_STATUS_OFF") != "TRUE");
        Agent.Call("init", appKey);
        Log.Info("END Init IronSource");
    }

    protected override void OnPause(bool paused) => Agent.Call("onApplicationPause", paused);

    /// <summary>Receives the events of the mediation service. All except impression data arrive on the main thread.</summary>
    public void Receive(string method, params object?[] arguments)
    {
        switch (method)
        {
            // Matches only with exactly one argument of this type. With other arguments, the event
            // goes to ReceiveFormatEvent like an unknown name.
            case "onImpressionDataReadyEvent" when arguments is [IronSourceImpressionData data]:
                ImpressionDataReady(data);
                break;
            case "onSegmentReceivedEvent":
                Log.InfoFormat("IronSourceProvider :: onSegmentReceivedEvent :: {0}", arguments.FirstOrDefault());
                break;
            case "onSdkInitializationCompletedEvent":
                CompleteIronSourceInitialization();
                break;
            default:
                ReceiveFormatEvent(method, arguments);
                break;
        }
    }

    private void CompleteIronSourceInitialization()
    {
        Log.Info("IronSourceProvider :: CompleteIronSourceInitialization");
        ironSourceInitialized = true;
        // AfterFrame postpones the load to the end of the frame, so it doesn't run inside the
        // SDK's callback.
        if (interstitialCaching)
            StartRoutine(AfterFrame(LoadInterstitial));
    }

    private void ChangeConsent()
    {
        SdkConsentHandler.SetMolocoConsent();
        SdkConsentHandler.SetFacebookAudienceNetworkConsent();
        IronSourceAdQuality.SetUserConsent(consent);
        Agent.Call("setConsent", consent);
        // The flag is the opposite of consent: a player who agreed gives "false", one who didn't
        // gives "true".
        Agent.Call("setMetaData", "do_not_sell", consent ? "false" : "true");
    }

    /// <summary>Sends facts about the player to the mediation service, which uses them to group players.</summary>
    private static void SetSegment()
    {
        var segment = new NativeBundle();
        // Reads up to three pairs, for example ironsource_custom_segment_name_2 with
        // ironsource_custom_segment_value_2. A pair is left out if either half is empty, and a gap
        // doesn't stop the later ones.
        foreach (var number in (ReadOnlySpan<string>)["1", "2", "3"])
        {
            var name = Quorvex.GetParameter(CustomSegmentNamePrefix + number);
            var value = Quorvex.GetParameter(CustomSegmentValuePrefix + number);
            if (name.Length > 0 && value.Length > 0)
                segment.Put(name, value);
        }
        segment.Put("RAMMemory", DeviceFacts.MemoryMegabytes.ToString(CultureInfo.InvariantCulture));
        if (Preferences.Has(AppsFlyerProvider.AdSourceKey))
        {
            var source = Preferences.Get(AppsFlyerProvider.AdSourceKey, "");
            // Removes hyphens, underscores and spaces, so "my_ad-source 1" is sent as
            // "myadsource1".
            segment.Put("AdSource", string.Concat(source.Where(static letter => letter is not ('-' or '_' or ' '))));
        }
        Agent.Call("setSegment", segment);
    }

    private static void WarnWithoutIdentifier()
    {
        if (Core.GetService<IAdvertisingIdService>() is { } service && service.GetCachedConsentStatus() != ConsentStatus.Granted)
            Log.Warning("Advertising identifier consent not granted!");
    }

    private void ImpressionDataReady(IronSourceImpressionData data)
    {
        // Without a revenue, nothing is reported anywhere. A revenue of zero still passes.
        if (data.revenue is not { } revenue)
            return;
        // Impression data can arrive on another thread, so the tracker, a scene component, is only
        // used on the main thread. The parameter stops this report alone; Firebase and attribution
        // below still get theirs.
        ThreadUtility.ExecuteOnMainThread(() =>
        {
            if (Quorvex.GetParameter("QUORVEX_DISABLE_SENDING_IMPRESSION_DATA_IS") != "TRUE")
                impressionTracker!.TrackImpression(AdMediationName, revenue);
        });
        Core.GetService<IFirebaseService>()?.LogEvent("ad_impression", new Dictionary<string, object?>
        {
            ["ad_platform"] = "ironSource",
            ["ad_source"] = data.adNetwork,
            ["ad_format"] = data.adUnit,
            ["ad_unit_name"] = data.placement,
            ["currency"] = "USD",
            ["value"] = revenue,
        });
        // Here ad_unit_name holds the instance name, while the Firebase event above puts the
        // placement under the same key.
        Attribution?.LogAdRevenue(data.adNetwork, AdRevenueMediation.EngineLevelPlay, revenue, "USD", new Dictionary<string, string>
        {
            ["ad_format"] = data.adUnit,
            ["ad_unit_name"] = data.instanceName,
        });
    }

    private static IEnumerator AfterFrame(Action action)
    {
        yield return Wait.EndOfFrame;
        action();
    }

    private static IEnumerator After(double seconds, Action action)
    {
        yield return Wait.RealSeconds(seconds);
        action();
    }
}

/*
 * Follows the attribution service, saves the ad source for AdImpressionTracker and passes it to
 * analytics as a user property. Bind subscribes to the service's events, and Initialize also
 * catches up on results that arrived before that. Success and failure both end in Finish, so
 * listeners of ReceivedConversionData are released either way. When the attribution provider
 * starts, SendAdditionalData hands it the module versions.
 */
using Palvane;
using Palvane.Attribution;
using Palvane.Firebase;

namespace Zentrik.HyperCasual;

/// <summary>Stores which ad brought the player, and tells the attribution service which modules the game uses.</summary>
public class AppsFlyerProvider : Component
{
    /// <summary>Key under which the name of the ad network that brought the player is saved. The name is "organic" if no ad did.</summary>
    internal const string AdSourceKey = "QUORVEX_ad_source";

    private const string Organic = "organic";

    /// <summary>Raised when the data about the ad that brought the player has arrived, or when it is known that no ad did.</summary>
    public event Action? ReceivedConversionData;

    /// <summary>
    /// True once a result is known, even a failed one, so ConversionData can still be null.
    /// </summary>
    public bool HasConversionData { get; private set; }

    public IReadOnlyDictionary<string, object?>? ConversionData { get; private set; }

    private static IAttributionService? Attribution => Core.GetService<IAttributionService>();

    public void Initialize()
    {
        if (Core.IsInitialized)
        {
            Bind();
            // The service may have started or finished before Bind, and those events won't come
            // again. Its state is therefore read here and the same handlers are called directly.
            // If the data is still pending, the events deliver it later.
            if (Attribution is { IsAttributionProviderStarted: true })
                SendAdditionalData();
            if (Attribution is { ConversionDataStatus: ConversionStatus.Received } received)
                OnConversionDataSuccess(received.ConversionData);
            else if (Attribution is { ConversionDataStatus: ConversionStatus.Failed })
                OnConversionDataFail("");
        }
        Core.InitializationSucceeded += Bind;
        Core.WillDeinitialize += Unbind;
    }

    /// <summary>
    /// Core's events are static and would otherwise keep calling Bind on a destroyed component.
    /// </summary>
    protected override void OnDestroyed()
    {
        Core.InitializationSucceeded -= Bind;
        Core.WillDeinitialize -= Unbind;
        Unbind();
    }

    protected virtual void OnReceivedConversionData() => ReceivedConversionData?.Invoke();

    private void Bind()
    {
        // Makes repeated calls harmless: each handler is subscribed only once, even if Initialize
        // and InitializationSucceeded both lead here.
        Unbind();
        if (Attribution is not { } service)
            return;
        service.AttributionProviderStarted += SendAdditionalData;
        service.ConversionDataReceived += OnConversionDataSuccess;
        service.ConversionDataFailed += OnConversionDataFail;
    }

    private void Unbind()
    {
        if (Attribution is not { } service)
            return;
        service.AttributionProviderStarted -= SendAdditionalData;
        service.ConversionDataReceived -= OnConversionDataSuccess;
        service.ConversionDataFailed -= OnConversionDataFail;
    }

    private void OnConversionDataSuccess(IReadOnlyDictionary<string, object?>? data)
    {
        if (data is not null)
        {
            ConversionData = data;
            // An error while reading the data is only logged, so that Finish still runs and nobody
            // waits for the event in vain.
            try
            {
                Note(data);
            }
            catch (Exception error)
            {
                Log.Warning("AppsFlyerProvider :: onConversionDataSuccess :: " + error.Message);
            }
        }
        Finish();
    }

    /// <summary>
    /// Sets only the analytics property. A source saved under AdSourceKey by an earlier success
    /// stays in use.
    /// </summary>
    private void OnConversionDataFail(string error)
    {
        SetUserProperty("ad_network", "unknown");
        Finish();
    }

    private void Finish()
    {
        // Set before the event, so that handlers already see the finished state.
        HasConversionData = true;
        OnReceivedConversionData();
    }

    private static void Note(IReadOnlyDictionary<string, object?> data)
    {
        // Without a status, the saved source stays as it is.
        if (data.GetValueOrDefault("af_status") is { } status)
        {
            // "Non-organic" with the media source "x" gives "x". Any other status, or a missing
            // media source, gives "organic".
            var source =
                status.ToString() == "Non-organic" && data.GetValueOrDefault("media_source")?.ToString() is { } network ? network : Organic;
            SetUserProperty("ad_network", source);
            // AdImpressionTracker compares this exact text with its allowed and denied lists.
            Preferences.Set(AdSourceKey, source);
        }
        if (data.GetValueOrDefault("campaign")?.ToString() is { } campaign)
            SetUserProperty("campaign", campaign);
    }

    private static void SetUserProperty(string name, string value) =>
        Core.GetService<IFirebaseService>()?.SetUserPropertyString(name, value);

    private static void SendAdditionalData()
    {
        Log.Info("AppsFlyerProvider :: SendAdditionalData");
        // The values are gathered inside the try block as well, so if one lookup throws, the error
        // is logged and nothing is sent.
        try
        {
            Attribution?.SetAdditionalData(new Dictionary<string, string>
            {
                ["quorvex"] = $"{QuorvexVersion.Version} {Quorvex.providerTag}",
                ["cp"] = $"{QvCoreModules.GetVersion("cross_promo")},{QvCoreModules.GetVersion("cross_promo_interstitial")}",
                ["ads"] = QvCoreModules.GetVersion("advertisements"),
                ["med"] = NativeClasses.Find(IronSourceProvider.SdkClass).Call("pluginVersion") as string ?? "",
            });
        }
        catch (Exception error)
        {
            Log.Error("AppsFlyerProvider :: SendAdditionalData Problem with ");
            Log.ErrorFormat("Error while sending AppsFlyer Additional Metadata.\n{0}\n{1}", error.Message, error.StackTrace);
        }
    }
}

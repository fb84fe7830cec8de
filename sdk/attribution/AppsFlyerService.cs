using Palvane.AdvertisingId;
using Palvane.Firebase;
using Palvane.Metadata;
using Palvane.Privacy;

namespace Palvane.Attribution;

[InitializeAfterServices(typeof(IFirebaseService), typeof(IFirebaseMessagingService))]
[RequiredServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
public class AppsFlyerService : CoreService, IAttributionService
{
    public const string SdkClass = "com.appsflyer.AppsFlyerLib";
    public const string AdRevenueClass = "com.appsflyer.adrevenue.AppsFlyerAdRevenue";

    // Static, because the SDK can be started only once per process, even if the service is stopped.
    private static AppsFlyerListener? _appsFlyerListener;
    private static IReadOnlyDictionary<string, object?>? _conversionData;
    private static bool _appsFlyerStarted;

    private AppsFlyerConfigNode _configNode = new();
    private bool _hasCustomUserId;

    public virtual event Action<IReadOnlyDictionary<string, object?>>? ConversionDataReceived;

    public virtual event Action<string>? ConversionDataFailed;

    public virtual event Action? AttributionProviderStarted;

    public virtual ConversionStatus ConversionDataStatus { get; private set; }

    public virtual bool IsAttributionProviderStarted { get; private set; }

    public virtual string? UniqueDeviceId => Sdk.Call("getAppsFlyerId") as string;

    public virtual IReadOnlyDictionary<string, object?>? ConversionData => _conversionData;

    private static NativeObject Sdk => NativeClasses.Find(SdkClass);

    private static NativeObject AdRevenueConnector => NativeClasses.Find(AdRevenueClass);

    public virtual void StartAttributionProvider()
    {
        if (_appsFlyerStarted || Core.GetService<IConsentService>() is not { } consentService)
            return;
        if (!consentService.DidAskForConsent(ConsentType.All))
        {
            consentService.ConsentChanged -= OnConsentChanged;
            consentService.ConsentChanged += OnConsentChanged;
            return;
        }
        Log.InfoFormat("{0} :: {1}", nameof(AppsFlyerService), nameof(StartAttributionProvider));
        _appsFlyerStarted = true;
        var appInstanceId = Core.GetService<IFirebaseService>()?.AppInstanceId;
        if (!_hasCustomUserId && !_configNode.startRequiresCustomUserId && !string.IsNullOrEmpty(appInstanceId))
            Sdk.Call("setCustomerUserId", appInstanceId);
        IsAttributionProviderStarted = true;
        Sdk.Call("startSDK");
        RegisterUninstallToken();
        StartAdRevenueConnector();
        AttributionProviderStarted?.Invoke();
    }

    public virtual void SetCustomUserId(string customUserId)
    {
        _hasCustomUserId = true;
        Sdk.Call("setCustomerUserId", customUserId);
        if (_configNode.startAutomatically && _configNode.startRequiresCustomUserId)
            StartAttributionProvider();
    }

    public virtual void SendEvent(string eventName) => SendEvent(eventName, null);

    public virtual void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters) =>
        Sdk.Call("sendEvent", eventName, ToBundle(parameters));

    public virtual void LogAdRevenue(
        string monetizationNetwork,
        AdRevenueMediation mediation,
        double revenue,
        string revenueCurrency,
        IReadOnlyDictionary<string, string>? revenueParameters)
    {
        if (!_configNode.useAdRevenueConnector)
        {
            Log.WarningFormat(
                "{0} :: {1} :: AppsFlyer will not log ad revenue, because Ad Revenue Connector is turned off in Config Node.",
                nameof(AppsFlyerService), nameof(LogAdRevenue));
            return;
        }
        if (GetMediationNetworkType(mediation) is not { } type)
        {
            Log.WarningFormat(
                "{0} :: {1} :: AppsFlyer will not log ad revenue for mediation type other.",
                nameof(AppsFlyerService),
                nameof(LogAdRevenue)
            );
            return;
        }
        AdRevenueConnector.Call("logAdRevenue", monetizationNetwork, type, revenue, revenueCurrency, ToBundle(revenueParameters));
    }

    public virtual void SetAdditionalData(IReadOnlyDictionary<string, string> additionalData) =>
        Sdk.Call("setAdditionalData", ToBundle(additionalData));

    protected override void Initialize()
    {
        _configNode = Core.Config?.GetDeserializedPropertyTree<AppsFlyerConfigNode>(AppsFlyerConfigNode.NodeKey).OrNone() ?? _configNode;
        if (_appsFlyerListener == null)
        {
            var receiver = new SceneObject(nameof(AppsFlyerListener));
            _appsFlyerListener = receiver.Add<AppsFlyerListener>();
            receiver.KeepAcrossScenes();
        }
        _appsFlyerListener.ConversionDataSuccess += OnConversionDataSuccess;
        _appsFlyerListener.ConversionDataFail += OnConversionDataFail;
        Sdk.Call(
            "initSDK",
            _configNode.devKey,
            Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier,
            _appsFlyerListener.Name
        );
        Sdk.Call("setIsDebug", _configNode.debugMode);
        Sdk.Call("enableTCFDataCollection", true);
        if (_configNode.startAutomatically && !_configNode.startRequiresCustomUserId)
            StartAttributionProvider();
    }

    protected override void Deinitialize()
    {
        if (_appsFlyerListener != null)
        {
            _appsFlyerListener.ConversionDataSuccess -= OnConversionDataSuccess;
            _appsFlyerListener.ConversionDataFail -= OnConversionDataFail;
        }
        if (Core.GetService<IConsentService>() is { } consentService)
            consentService.ConsentChanged -= OnConsentChanged;
    }

    private static int? GetMediationNetworkType(AdRevenueMediation mediation) => mediation switch
    {
        AdRevenueMediation.EngineLevelPlay => 2,
        AdRevenueMediation.AppLovinMax => 3,
        AdRevenueMediation.Custom => 12,
        AdRevenueMediation.Direct => 13,
        _ => null,
    };

    private static NativeBundle? ToBundle(IReadOnlyDictionary<string, string>? values) => values is null ? null : NativeBundle.Of(values);

    private static void SetUserProperty(string name, string value) =>
        Core.GetService<IFirebaseService>()?.SetUserPropertyString(name, value);

    private static void RegisterUninstallToken()
    {
        if (Core.GetService<IFirebaseMessagingService>() is not { } messaging)
            return;
        if (messaging.PushToken is { } token)
            Sdk.Call("updateServerUninstallToken", token);
        else
            messaging.TokenReceived += static received => Sdk.Call("updateServerUninstallToken", received);
    }

    private void StartAdRevenueConnector()
    {
        if (!_configNode.useAdRevenueConnector)
        {
            Log.WarningFormat(
                "{0} :: {1} :: Ad Revenue Connector will not be initialized, because Ad Revenue Connector is turned off in Config Node.",
                nameof(AppsFlyerService), "InitAppsFlyerAdRevenueConnector");
            return;
        }
        AdRevenueConnector.Call("setIsDebug", _configNode.adRevenueConnectorSandbox);
        AdRevenueConnector.Call("start");
    }

    private void OnConsentChanged(ConsentType type)
    {
        if (Core.GetService<IConsentService>() is not { } consentService || !consentService.DidAskForConsent(ConsentType.All))
            return;
        consentService.ConsentChanged -= OnConsentChanged;
        StartAttributionProvider();
    }

    private void OnConversionDataSuccess(string conversionData)
    {
        Log.InfoFormat("{0} :: {1} :: conversionData={2}", nameof(AppsFlyerService), nameof(OnConversionDataSuccess), conversionData);
        try
        {
            _conversionData = Json.DeserializeFromString<Dictionary<string, object?>>(conversionData);
            if (_conversionData?.GetValueOrDefault("af_status") is { } status)
            {
                var source = _conversionData.GetValueOrDefault("media_source")?.ToString();
                SetUserProperty("ad_network", status.ToString() == "Non-organic" && source is not null ? source : "organic");
            }
            if (_conversionData?.GetValueOrDefault("campaign") is { } campaign)
                SetUserProperty("campaign", campaign.ToString()!);
        }
        catch (Exception error)
        {
            Log.WarningFormat(
                "{0} :: {1} :: Exception while parsing conversion data={2}",
                nameof(AppsFlyerService), nameof(OnConversionDataSuccess), error.Message);
            if (_conversionData is null)
            {
                ReportFailure(error.Message);
                return;
            }
        }
        ConversionDataStatus = ConversionStatus.Received;
        ConversionDataReceived?.Invoke(_conversionData!);
    }

    private void OnConversionDataFail(string error)
    {
        Log.InfoFormat("{0} :: {1} :: error={2}", nameof(AppsFlyerService), nameof(OnConversionDataFail), error);
        SetUserProperty("ad_network", "unknown");
        ReportFailure(error);
    }

    private void ReportFailure(string error)
    {
        ConversionDataStatus = ConversionStatus.Failed;
        ConversionDataFailed?.Invoke(error);
    }
}

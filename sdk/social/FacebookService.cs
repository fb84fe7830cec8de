/*
 * Connects the game to the social network's SDK, which it reaches by class name through Sdk.Get
 * and Sdk.Call. Initialize reads the configuration, subscribes to consent changes and, if
 * automatic start is configured, starts the SDK at once or leaves that to the consent handlers.
 * The SDK reports to the nested Listener, whose OnInitComplete applies the consents and sends the
 * events queued until then. Requests with an answer go through Ask, which wraps the callback in an
 * AnswerListener. App events wait for the SDK, whereas purchases, logouts and requests made too
 * early only log a warning.
 */
using Palvane.AdvertisingId;
using Palvane.Engine;
using Palvane.Privacy;
using Palvane.Utility;

namespace Palvane.Facebook;

/// <summary>
/// Initialize reads the cached advertising consent, subscribes to consent events and starts a
/// routine on the behaviour host, so these services have to come first.
/// </summary>
[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(BehaviourHostService))]
public class FacebookService : CoreService, IFacebookService
{
    public const string UsercentricsServiceId = "ocv9HNX_g";
    public const string SdkClass = "com.facebook.FB";
    public const string FacebookNotInitializedMessage =
        "Facebook is not Initialized, check if method is not invoked too fast and if configuration is correct.";

    /// <summary>
    /// Filled by Send while the SDK is not initialized, and emptied in order by OnInitComplete. It
    /// exists only in memory.
    /// </summary>
    private readonly Queue<FbEvent> _eventsQueue = [];
    private FacebookConfigNode _configNode = new();
    /// <summary>
    /// True from the call of Init until OnInitComplete, while IsSdkInitialized cannot yet prevent a
    /// second Init.
    /// </summary>
    private bool _initStarted;

    public virtual event Action? SdkInitialized;

    public virtual event Action? ViewWillShow;

    public virtual event Action? ViewClosed;

    public virtual bool IsSdkInitialized => Sdk.Get("IsInitialized") is true;

    public virtual bool IsLoggedIn => Sdk.Get("IsLoggedIn") is true;

    private static NativeObject Sdk => NativeClasses.Find(SdkClass);

    private static IConsentService? ConsentService => Core.GetService<IConsentService>();

    private static IAdvertisingIdService? AdvertisingIdService => Core.GetService<IAdvertisingIdService>();

    public virtual void InitializeSdk()
    {
        if (_initStarted || IsSdkInitialized)
            return;
        _initStarted = true;
        // Init reports its completion later, through the Listener in the last argument. The
        // arguments are positional, so their order must match the SDK's method.
        Sdk.Call(
            "Init",
            _configNode.appId,
            _configNode.clientToken,
            _configNode.cookie,
            Log.CanDisplayLog(Severity.Info),
            _configNode.status,
            _configNode.xfbml,
            true,
            null,
            "en_US",
            new Listener(this));
    }

    public virtual void LogEvent(string logEventName) => Send(nameof(LogEvent), new FbEvent(logEventName));

    /// <summary>
    /// Copies the parameters, because the event can wait in the queue while the caller changes its
    /// dictionary. Null becomes an empty dictionary here.
    /// </summary>
    public virtual void LogEvent(string logEventName, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters) =>
        Send(
            nameof(LogEvent),
            new FbEvent(logEventName, new Dictionary<string, object?>(parameters ?? new Dictionary<string, object?>()), valueToSum)
        );

    public virtual void LogLevelEvent(int level) =>
        Send(nameof(LogLevelEvent), new FbEvent("fb_mobile_level_achieved", new Dictionary<string, object?> { ["fb_level"] = level }));

    public virtual void LogCompletedTutorial(string contentId, bool success) =>
        Send(
            nameof(LogCompletedTutorial),
            new FbEvent(
                "fb_mobile_tutorial_completion",
                new Dictionary<string, object?> { ["fb_content_id"] = contentId, ["fb_success"] = success ? 1 : 0 }
            )
        );

    public virtual void LogSpentCreditsEvent(string contentId, string contentType, float totalValue) =>
        Send(
            nameof(LogSpentCreditsEvent),
            new FbEvent(
                "fb_mobile_spent_credits",
                new Dictionary<string, object?> { ["fb_content_id"] = contentId, ["fb_content_type"] = contentType },
                totalValue
            )
        );

    public virtual void LogPurchase(float purchaseValue, string currency, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        if (IsSdkInitialized)
            Sdk.Call("LogPurchase", purchaseValue, currency, ToBundle(parameters));
        else
            WarnNotInitialized(nameof(LogPurchase));
    }

    public virtual void FacebookLogin(IEnumerable<string> permissions, Action<LoginResult>? callback) =>
        FacebookLogin(permissions, readPermission: true, callback);

    /// <summary>
    /// IsLoggedIn is read when the answer arrives and not when the login is requested, so the
    /// result shows the state after the login.
    /// </summary>
    public virtual void FacebookLogin(IEnumerable<string> permissions, bool readPermission, Action<LoginResult>? callback) => Ask(
        nameof(FacebookLogin),
        readPermission ? "LogInWithReadPermissions" : "LogInWithPublishPermissions",
        answer => callback?.Invoke(new LoginResult(answer, IsLoggedIn)),
        string.Join(',', permissions));

    public virtual void FacebookLogout()
    {
        if (IsSdkInitialized)
            Sdk.Call("LogOut");
        else
            WarnNotInitialized(nameof(FacebookLogout));
    }

    public virtual void GraphApiCall(string query, HttpMethod method, Action<GraphApiResult>? callback) =>
        GraphApiCall(query, method, new Dictionary<string, string>(), callback);

    public virtual void GraphApiCall(string query, HttpMethod method, MultipartFormDataContent form, Action<GraphApiResult>? callback) =>
        Ask(nameof(GraphApiCall), "API", answer => callback?.Invoke(new GraphApiResult(answer)), query, method, form);

    public virtual void GraphApiCall(
        string query,
        HttpMethod method,
        IReadOnlyDictionary<string, string> formData,
        Action<GraphApiResult>? callback
    ) =>
        Ask(
            nameof(GraphApiCall),
            "API",
            answer => callback?.Invoke(new GraphApiResult(answer)),
            query,
            method,
            ToBundle(formData.ToDictionary(static field => field.Key, static field => (object?)field.Value))
        );

    public virtual void ShareLink(Uri link, Action<ShareResult>? callback) =>
        Ask(nameof(ShareLink), "ShareLink", answer => callback?.Invoke(new ShareResult(answer)), link, "", "", null);

    public virtual void Invite(string message, Action<InviteResult>? callback) =>
        Ask(nameof(Invite), "AppRequest", answer => callback?.Invoke(new InviteResult(answer)), message);

    protected override void Initialize()
    {
        _configNode = Core.Config?.GetDeserializedPropertyTree<FacebookConfigNode>(FacebookConfigNode.NodeKey).OrNone() ?? _configNode;
        if (ConsentService is { } consentService)
        {
            consentService.AskForConsentFailed += OnAskForConsentFailed;
            consentService.ConsentChanged += OnConsentChanged;
        }
        // The consent handlers stay subscribed even without automatic start, because
        // OnConsentChanged also passes a new legal consent to a running SDK.
        if (!_configNode.initializeAutomatically || IsSdkInitialized)
            return;
        // Granted or Denied means that the player has already decided, so there is nothing to wait
        // for. An unknown status or a missing service leads to the routine.
        if (AdvertisingIdService?.GetCachedConsentStatus() is ConsentStatus.Granted or ConsentStatus.Denied)
            InitializeSdk();
        else
            Core.BehaviourHost?.StartRoutine(FetchAdvertisingIdLater());
    }

    protected override void Deinitialize()
    {
        if (ConsentService is { } consentService)
        {
            consentService.AskForConsentFailed -= OnAskForConsentFailed;
            consentService.ConsentChanged -= OnConsentChanged;
        }
        // This handler removes itself when it is called, but is still attached if the status has
        // not changed since FetchAdvertisingId.
        if (AdvertisingIdService is { } advertisingIdService)
            advertisingIdService.ConsentStatusChanged -= OnAdvertisingIdStatusChanged;
    }

    private static void LogStep(string operation) => Log.InfoFormat("{0} :: {1}", nameof(FacebookService), operation);

    private static void LogStep(string operation, object detail) =>
        Log.InfoFormat("{0} :: {1} :: {2}", nameof(FacebookService), operation, detail);

    private static void WarnNotInitialized(string operation) =>
        Log.WarningFormat("{0} :: {1} :: {2}", nameof(FacebookService), operation, FacebookNotInitializedMessage);

    private static NativeBundle? ToBundle(IReadOnlyDictionary<string, object?>? values) => values is null ? null : NativeBundle.Of(values);

    private static void Send(FbEvent fbEvent) =>
        Sdk.Call("LogAppEvent", fbEvent.EventName, fbEvent.EventValue, ToBundle(fbEvent.Parameters));

    /// <summary>
    /// Any status but Granted, including Unknown, turns automatic events off.
    /// </summary>
    private static void SetLegalConsent(ConsentStatus status)
    {
        LogStep(nameof(SetLegalConsent), status);
        if (status == ConsentStatus.Granted)
            Sdk.Call("SetDataProcessingOptions", "");
        Sdk.Call("SetAutoLogAppEventsEnabled", status == ConsentStatus.Granted);
    }

    /// <summary>
    /// Unlike the legal consent, Unknown is not passed on, so that an undecided player is not
    /// reported as having refused.
    /// </summary>
    private static void SetAdvertisingIdConsent(ConsentStatus status)
    {
        LogStep(nameof(SetAdvertisingIdConsent), status);
        if (status != ConsentStatus.Unknown)
            Sdk.Call("SetAdvertiserTrackingEnabled", status == ConsentStatus.Granted);
    }

    /// <summary>Calls a method of the social network's SDK. The answer arrives on the main thread.</summary>
    private void Ask(string operation, string method, Action<object?[]> answered, params object?[] arguments)
    {
        // The listener follows the caller's arguments: Invite("Hi", callback) becomes
        // Sdk.Call("AppRequest", "Hi", listener).
        if (IsSdkInitialized)
            Sdk.Call(method, [.. arguments, new AnswerListener(answered)]);
        else
            WarnNotInitialized(operation);
    }

    private void Send(string operation, FbEvent fbEvent)
    {
        if (IsSdkInitialized)
        {
            Send(fbEvent);
            return;
        }
        WarnNotInitialized(operation);
        _eventsQueue.Enqueue(fbEvent);
    }

    /// <summary>
    /// Pauses once, then asks for the identifier only if the legal question has been asked and the
    /// advertising one has not. Otherwise, the start is left to the consent handlers or to a direct
    /// call of InitializeSdk.
    /// </summary>
    private IEnumerator FetchAdvertisingIdLater()
    {
        yield return null;
        if (
            ConsentService is { } service
            && service.DidAskForConsent(ConsentType.Legal)
            && !service.DidAskForConsent(ConsentType.AdvertisingIdentifier)
        )
            FetchAdvertisingId();
    }

    private void OnAskForConsentFailed(string error)
    {
        LogStep("ConsentFailed", error);
        FetchAdvertisingId();
    }

    /// <summary>
    /// A legal consent is passed on only to a running SDK, because OnInitComplete reads the current
    /// one at the start. An advertising consent can instead start the SDK, but not while the cached
    /// status is still undecided.
    /// </summary>
    private void OnConsentChanged(ConsentType type)
    {
        if (type == ConsentType.Legal && IsSdkInitialized)
            SetLegalConsent(ConsentService!.GetConsentStatus(UsercentricsServiceId));
        else if (type == ConsentType.AdvertisingIdentifier
            && _configNode.initializeAutomatically
            && !IsSdkInitialized
            && AdvertisingIdService?.GetCachedConsentStatus() is ConsentStatus.Granted or ConsentStatus.Denied)
            InitializeSdk();
    }

    private void FetchAdvertisingId()
    {
        if (AdvertisingIdService is not { } service)
            return;
        // Removing the handler first keeps a single subscription if this runs twice, for instance
        // from the routine and after a failed consent request.
        service.ConsentStatusChanged -= OnAdvertisingIdStatusChanged;
        service.ConsentStatusChanged += OnAdvertisingIdStatusChanged;
        Fetch(service).LogFailure();
    }

    /// <summary>
    /// An exception from the service is logged and goes no further, so the SDK can start even
    /// without an identifier.
    /// </summary>
    private async Task Fetch(IAdvertisingIdService service)
    {
        var failed = false;
        try
        {
            await service.GetAdvertisingIdInfoAsync();
        }
        catch (Exception)
        {
            failed = true;
        }
        LogStep(nameof(FetchAdvertisingId), "After GetAdvertisingIdInfoAsync");
        if (failed)
            Log.ErrorFormat("{0} :: {1} :: Fail to async ask for Advertising Id", nameof(FacebookService), nameof(FetchAdvertisingId));
        // The await can resume on another thread, so the start is handed to the main thread.
        // InitializeSdk checks again there, because a consent handler may have started the SDK in
        // the meantime.
        if (_configNode.initializeAutomatically && !IsSdkInitialized)
            ThreadUtility.ExecuteOnMainThread(InitializeSdk);
    }

    /// <summary>
    /// Reacts to one change only, then unsubscribes. If the SDK is not running yet, the status is
    /// not passed on here, because OnInitComplete reads the cached one.
    /// </summary>
    private void OnAdvertisingIdStatusChanged(ConsentStatus status)
    {
        AdvertisingIdService!.ConsentStatusChanged -= OnAdvertisingIdStatusChanged;
        if (IsSdkInitialized)
            SetAdvertisingIdConsent(status);
        else if (_configNode.initializeAutomatically)
            InitializeSdk();
    }

    /// <summary>
    /// The order matters: the consents are set first, so that they already apply to ActivateApp and
    /// to the queued events. The queue is emptied before SdkInitialized is raised, so that events
    /// logged by its handlers come after the older ones.
    /// </summary>
    private void OnInitComplete()
    {
        LogStep(nameof(OnInitComplete));
        _initStarted = false;
        SetLegalConsent(ConsentService?.GetConsentStatus(UsercentricsServiceId) ?? ConsentStatus.Unknown);
        SetAdvertisingIdConsent(AdvertisingIdService?.GetCachedConsentStatus() ?? ConsentStatus.Unknown);
        Sdk.Call("ActivateApp");
        while (_eventsQueue.TryDequeue(out var fbEvent))
            Send(fbEvent);
        SdkInitialized?.Invoke();
    }

    private void OnHideEngine(bool isHidden)
    {
        LogStep(nameof(OnHideEngine), $"isEngineHidden={isHidden}");
        if (isHidden)
            ViewWillShow?.Invoke();
        else
            ViewClosed?.Invoke();
    }

    /// <summary>
    /// Ignores the method name, because each instance serves a single request.
    /// </summary>
    private sealed class AnswerListener(Action<object?[]> answered) : INativeListener
    {
        public void Receive(string method, params object?[] arguments) => answered(arguments);
    }

    /// <summary>
    /// Ignores unknown method names, and also an OnHide whose arguments are not exactly one
    /// boolean.
    /// </summary>
    private sealed class Listener(FacebookService service) : INativeListener
    {
        public void Receive(string method, params object?[] arguments)
        {
            if (method == "OnInitComplete")
                service.OnInitComplete();
            else if (method == "OnHide" && arguments is [bool isHidden])
                service.OnHideEngine(isHidden);
        }
    }
}

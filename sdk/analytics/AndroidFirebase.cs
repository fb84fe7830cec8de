using Palvane.Privacy;

namespace Palvane.Firebase;

/// <summary>Sends analytics events through the Firebase plug-in. The events are sent only with the player's consent.</summary>
public class AndroidFirebase : IFirebase
{
    public const string UsercentricsID = "42vRvlulK96R-F";
    public const string FirebaseAnalyticsJavaClass = "com.zentrik.sdk.firebase.core.Analytics";

    private NativeObject? _javaClass;

    public virtual string? AppInstanceId { get; set; }

    public virtual bool IsInitialized { get; private set; }

    private static ConsentStatus ConsentStatus =>
        Core.GetService<IConsentService>()?.GetConsentStatus(UsercentricsID) ?? ConsentStatus.Unknown;

    public virtual void LogEvent(string eventName)
    {
        if (MayLogEvents())
            _javaClass?.Call("logEvent", eventName);
    }

    public virtual void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        if (MayLogEvents())
            _javaClass?.Call("logEvent", eventName, NativeBundle.Of(parameters));
    }

    public virtual void LogEventOnce(string eventName)
    {
        var key = $"event_{eventName}_tracked";
        if (Preferences.Get(key, 0) != 0)
            return;
        Preferences.Set(key, 1);
        LogEvent(eventName);
    }

    public virtual void SetConsent(bool hasConsent) => _javaClass?.Call("setConsent", hasConsent);

    public virtual void SetUserId(string userID) => _javaClass?.Call("setUserId", userID);

    public virtual void SetUserPropertyString(string name, string propertyString) =>
        _javaClass?.Call("setUserProperty", name, propertyString);

    public virtual void SetSessionTimeoutDuration(long seconds) => _javaClass?.Call("setSessionTimeoutDuration", seconds * 1000);

    public virtual void Initialize()
    {
        if (IsInitialized)
            return;
        _javaClass = NativeClasses.Find(FirebaseAnalyticsJavaClass);
        var instance = _javaClass.Call("getInstance") as NativeObject;
        instance?.Call("setEngineProxyListener", new AndroidFirebaseNativeProxy());
        instance?.Call("getAppInstanceId");
        if (Core.IsInitialized)
            FollowConsent();
        else
            Core.InitializationSucceeded += FollowConsent;
        IsInitialized = true;
    }

    public virtual void Deinitialize()
    {
        IsInitialized = false;
        _javaClass = null;
    }

    // Applies the player's consent once all services have started. Analytics may start earlier, but logs no events without consent.
    private void FollowConsent()
    {
        Core.InitializationSucceeded -= FollowConsent;
        ApplyConsent();
        if (Core.GetService<IConsentService>() is not { } consentService)
            return;
        consentService.ConsentChanged -= OnConsentChanged;
        consentService.ConsentChanged += OnConsentChanged;
    }

    private void OnConsentChanged(ConsentType type)
    {
        if ((type & ConsentType.Legal) != 0)
            ApplyConsent();
    }

    private void ApplyConsent()
    {
        if (ConsentStatus != ConsentStatus.Unknown)
            SetConsent(ConsentStatus == ConsentStatus.Granted);
    }

    private bool MayLogEvents()
    {
        if (ConsentStatus == ConsentStatus.Granted)
            return true;
        Log.WarningFormat("Firebase Consent Status is '{0}'. Won't log Firebase events.", ConsentStatus);
        return false;
    }
}

/*
 * Forwards custom keys, log lines, user ids and exceptions to a Java plug-in for crash reports.
 * Initialize finds the plug-in and ties its data collection to the player's consent: a known
 * status is applied at once, an unknown one is awaited through ConsentChanged. Before Initialize
 * and after Deinitialize the plug-in reference is null, so the forwarding calls do nothing.
 */
using Palvane.Privacy;

namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class AndroidFirebaseCrashlyticsService : CoreService, IFirebaseCrashlyticsService
{
    public const string UsercentricsID = "42vRvlulK96R-F";
    public const string FirebaseCrashlyticsJavaClass = "com.zentrik.sdk.firebase.FCrashlytics";

    private NativeObject? _javaClass;

    private static ConsentStatus ConsentStatus =>
        Core.GetService<IConsentService>()?.GetConsentStatus(UsercentricsID) ?? ConsentStatus.Unknown;

    public virtual void SetCustomKey(string key, string value) => _javaClass?.Call("setCustomKey", key, value);

    public virtual void SetCustomKey(string key, int value) => _javaClass?.Call("setCustomKey", key, value);

    public virtual void SetCustomKey(string key, float value) => _javaClass?.Call("setCustomKey", key, value);

    public virtual void SetCustomKey(string key, bool value) => _javaClass?.Call("setCustomKey", key, value);

    public virtual void LogMessage(string message) => _javaClass?.Call("logMessage", message);

    public virtual void SetUserId(string identifier) => _javaClass?.Call("setUserId", identifier);

    public virtual void LogException(Exception ex) => _javaClass?.Call("logException", ex.ToString());

    public virtual void SetCrashlyticsCollectionEnabled(bool enabled) => _javaClass?.Call("setCrashlyticsCollectionEnabled", enabled);

    protected override void Initialize()
    {
        _javaClass = NativeClasses.Find(FirebaseCrashlyticsJavaClass);
        // The status also reads Unknown when there is no consent service, hence the second test;
        // ApplyConsent then changes nothing.
        if (ConsentStatus == ConsentStatus.Unknown && Core.GetService<IConsentService>() is { } consentService)
            consentService.ConsentChanged += OnConsentChanged;
        else
            ApplyConsent();
    }

    protected override void Deinitialize() => _javaClass = null;

    private void OnConsentChanged(ConsentType type)
    {
        // The kinds of consent are bits, so a change that mixes Legal with other kinds still
        // counts.
        if ((type & ConsentType.Legal) != 0)
            ApplyConsent();
    }

    private void ApplyConsent()
    {
        // Unknown leaves the plug-in's own setting as it is; Granted turns collection on and any
        // other status turns it off.
        if (ConsentStatus != ConsentStatus.Unknown)
            SetCrashlyticsCollectionEnabled(ConsentStatus == ConsentStatus.Granted);
    }
}

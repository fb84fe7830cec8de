using Palvane.Privacy;

namespace Palvane.Firebase;

[RequiredServices(typeof(IConsentService))]
public class FirebaseService : CoreService, IFirebaseService
{
    public virtual string? AppInstanceId
    {
        get => FirebaseWrapper.Firebase.AppInstanceId;
        set => FirebaseWrapper.Firebase.AppInstanceId = value;
    }

    public virtual void LogEvent(string eventName) => FirebaseWrapper.Firebase.LogEvent(eventName);

    public virtual void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) =>
        FirebaseWrapper.Firebase.LogEvent(eventName, parameters);

    public virtual void LogEventOnce(string eventName) => FirebaseWrapper.Firebase.LogEventOnce(eventName);

    public virtual void SetConsent(bool hasConsent) => FirebaseWrapper.Firebase.SetConsent(hasConsent);

    public virtual void SetUserId(string userID) => FirebaseWrapper.Firebase.SetUserId(userID);

    public virtual void SetUserPropertyString(string name, string propertyString) =>
        FirebaseWrapper.Firebase.SetUserPropertyString(name, propertyString);

    public void SetSessionTimeoutDuration(long seconds) => FirebaseWrapper.Firebase.SetSessionTimeoutDuration(seconds);

    protected override void Initialize() => FirebaseWrapper.Firebase.Initialize();

    protected override void Deinitialize() => FirebaseWrapper.Firebase.Deinitialize();
}

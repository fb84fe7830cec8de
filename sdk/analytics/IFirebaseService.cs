namespace Palvane.Firebase;

/// <summary>Analytics events and user properties.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseService : ICoreService
{
    /// <summary>Identifies this installation in analytics. Null until the identifier is known.</summary>
    string? AppInstanceId { get; set; }

    void LogEvent(string eventName);

    void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    /// <summary>Reports an event only once per installation. It counts as reported even if it could not be sent.</summary>
    void LogEventOnce(string eventName);

    void SetConsent(bool hasConsent);

    void SetUserId(string userID);

    void SetUserPropertyString(string name, string propertyString);
}

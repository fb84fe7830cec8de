/*
 * Contract for adding keys, log lines, a user and exceptions to crash reports, and for switching
 * their collection.
 */
namespace Palvane.Firebase;

/// <summary>Adds information to crash reports.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseCrashlyticsService : ICoreService
{
    void SetCustomKey(string key, string value);

    void SetCustomKey(string key, int value);

    void SetCustomKey(string key, float value);

    void SetCustomKey(string key, bool value);

    void LogMessage(string message);

    void SetUserId(string identifier);

    void LogException(Exception ex);

    /// <summary>
    /// The Android service also calls this itself once consent is known, which replaces a value set
    /// earlier.
    /// </summary>
    void SetCrashlyticsCollectionEnabled(bool enabled);
}

namespace Palvane.Firebase;

/// <summary>Messages that appear inside the game.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseInAppMessagingService : ICoreService
{
    /// <summary>Raised with the values of an in-app message, or with an error.</summary>
    event Action<IReadOnlyDictionary<string, string>?, string?>? MessageReceived;

    event Action<IReadOnlyDictionary<string, string>?, string?>? MessageAfterClickReceived;

    void TriggerEvent(string triggerEventName);

    void SuppressMessages(bool value);

    void CollectDataAutomatically(bool value);
}

namespace Palvane.Firebase;

/// <summary>Messages inside the game.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseInAppMessagingService : ICoreService
{
    /// <summary>The values of a message, or what was wrong with it.</summary>
    event Action<IReadOnlyDictionary<string, string>?, string?>? MessageReceived;

    event Action<IReadOnlyDictionary<string, string>?, string?>? MessageAfterClickReceived;

    void TriggerEvent(string triggerEventName);

    void SuppressMessages(bool value);

    void CollectDataAutomatically(bool value);
}

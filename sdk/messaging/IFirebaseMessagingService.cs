namespace Palvane.Firebase;

/// <summary>Push messages.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseMessagingService : ICoreService
{
    event Action<string>? TokenReceived;

    /// <summary>What a sender addresses this installation by; none until it has come.</summary>
    string? PushToken { get; }

    /// <summary>Asks the platform to let notifications through.</summary>
    void ManualRegisterNotification();
}

namespace Palvane.Firebase;

/// <summary>Push messages.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseMessagingService : ICoreService
{
    /// <summary>The publisher's own values of a message; none when it was unreadable.</summary>
    event Action<IReadOnlyDictionary<string, string>?>? MessageReceived;

    event Action<string>? TokenReceived;

    IReadOnlyDictionary<string, string> LastMessageData { get; }

    /// <summary>What a sender addresses this installation by; none until it has come.</summary>
    string? PushToken { get; }

    /// <summary>Takes away the notifications that are shown.</summary>
    void ClearMessages();

    /// <summary>Looks for the message that started the program.</summary>
    void FetchMessages();

    /// <summary>Asks the platform to let notifications through.</summary>
    void ManualRegisterNotification();
}

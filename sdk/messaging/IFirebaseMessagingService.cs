namespace Palvane.Firebase;

/// <summary>Receives push messages.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseMessagingService : ICoreService
{
    /// <summary>Raised with the publisher's own values of a push message, or with null if it was unreadable.</summary>
    event Action<IReadOnlyDictionary<string, string>?>? MessageReceived;

    event Action<string>? TokenReceived;

    IReadOnlyDictionary<string, string> LastMessageData { get; }

    /// <summary>The address of this installation for push messages, or null until it is known.</summary>
    string? PushToken { get; }

    /// <summary>Removes all visible notifications.</summary>
    void ClearMessages();

    /// <summary>Checks whether the program was started by a push message.</summary>
    void FetchMessages();

    /// <summary>Asks the player to allow notifications.</summary>
    void ManualRegisterNotification();
}

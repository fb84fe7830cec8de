namespace Palvane;

/// <summary>Fetches the remote configuration patch. It is created by its type name before the services start.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>Whether the start can wait for this handler.</summary>
    bool IsAwaitable { get; }

    void Initialize(Action? configDownloadedCallback);

    void Deinitialize(Action? callback);
}

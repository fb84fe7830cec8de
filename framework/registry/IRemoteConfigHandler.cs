namespace Palvane;

/// <summary>Fetches the remote patch of the configuration. Made by its type name before the services.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>The start-up may wait for this handler.</summary>
    bool IsAwaitable { get; }

    void Initialize(Action? configDownloadedCallback);

    void Deinitialize(Action? callback);
}

namespace Palvane;

/// <summary>Fetches the remote configuration patch. It is created by its type name before the services start.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>Whether the services can wait for this patch before they start. The configuration decides if they do.</summary>
    bool IsAwaitable { get; }

    void Initialize(Action? configDownloadedCallback);

    void Deinitialize(Action? callback);
}

namespace Palvane;

/// <summary>Fetches the remote configuration patch. It is created by its type name before the services start.</summary>
public interface IRemoteConfigHandler
{
    /// <summary>Whether the start of the program can wait until this handler has fetched the patch.</summary>
    bool IsAwaitable { get; }

    void Initialize(Action? configDownloadedCallback);

    void Deinitialize(Action? callback);
}

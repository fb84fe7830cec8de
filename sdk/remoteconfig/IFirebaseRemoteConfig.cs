/*
 * Defines what each platform has to implement for remote values. FirebaseRemoteConfigWrapper
 * creates the implementation, and FirebaseRemoteConfigService passes its calls and event
 * subscriptions on to it.
 */
namespace Palvane.Firebase;

/// <summary>Access to the remote values on one platform.</summary>
public interface IFirebaseRemoteConfig
{
    event Action? FirebaseRemoteConfigInitializedSuccessful;

    event Action<IReadOnlyDictionary<string, string>>? RemoteConfigLoadingSucceeded;

    event Action? RemoteConfigLoadingFailed;

    bool IsRemoteConfigInitialized { get; }

    bool IsRemoteConfigLoaded { get; }

    bool IsInitialized { get; }

    IReadOnlyDictionary<string, string> RemoteConfig { get; }

    void FetchRemoteConfig();

    void Initialize();

    void Deinitialize();
}

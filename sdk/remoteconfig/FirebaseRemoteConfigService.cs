/*
 * Offers the remote values to the game as a core service, but holds no state of its own. Its
 * members forward to the one object behind FirebaseRemoteConfigWrapper, which is created on first
 * access, whichever member that is. Initialize and Deinitialize pass the service's start and end
 * on to the same object.
 */
namespace Palvane.Firebase;

[RequiredServices(typeof(IFirebaseService))]
public class FirebaseRemoteConfigService : CoreService, IFirebaseRemoteConfigService
{
    /// <summary>
    /// The handlers are stored in the platform object and not here, so subscribing before
    /// Initialize already creates that object.
    /// </summary>
    public virtual event Action? FirebaseRemoteConfigInitializedSuccessful
    {
        add => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.FirebaseRemoteConfigInitializedSuccessful += value;
        remove => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.FirebaseRemoteConfigInitializedSuccessful -= value;
    }

    public virtual event Action<IReadOnlyDictionary<string, string>>? RemoteConfigLoadingSucceeded
    {
        add => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.RemoteConfigLoadingSucceeded += value;
        remove => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.RemoteConfigLoadingSucceeded -= value;
    }

    public virtual event Action? RemoteConfigLoadingFailed
    {
        add => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.RemoteConfigLoadingFailed += value;
        remove => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.RemoteConfigLoadingFailed -= value;
    }

    public virtual bool IsRemoteConfigInitialized => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.IsRemoteConfigInitialized;

    public virtual bool IsRemoteConfigLoaded => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.IsRemoteConfigLoaded;

    /// <summary>
    /// Hands out the platform object's dictionary without making a copy here.
    /// </summary>
    public virtual IReadOnlyDictionary<string, string> RemoteConfig => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.RemoteConfig;

    public virtual void FetchRemoteConfig() => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.FetchRemoteConfig();

    protected override void Initialize() => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.Initialize();

    protected override void Deinitialize() => FirebaseRemoteConfigWrapper.FirebaseRemoteConfig.Deinitialize();
}

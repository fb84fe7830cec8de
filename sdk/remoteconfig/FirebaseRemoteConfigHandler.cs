/*
 * Initialize reads the key of the patch and decides when to fetch: after Firebase Remote Config is
 * initialized if the services wait for it, otherwise as soon as the core is initialized.
 * GetRemoteConfig then subscribes to both results and starts the request. OnLoaded applies the
 * patch found under the key, OnFailed leaves the configuration as it is, and both end by invoking
 * the stored callback.
 */
using Palvane.Config;

namespace Palvane.Firebase;

/// <summary>Loads the remote values once, and patches the framework's configuration with one of them.</summary>
public class FirebaseRemoteConfigHandler : IRemoteConfigHandler
{
    private const string MissingKey =
        "Core remote config key is empty in Firebase Remote Config Config Node. Cannot download remote diff.";

    private readonly IFirebase _firebase = FirebaseWrapper.Firebase;
    private readonly IFirebaseRemoteConfig _firebaseRemoteConfig = FirebaseRemoteConfigWrapper.FirebaseRemoteConfig;
    private Action? _coreConfigPatchingCompletedCallback;
    /// <summary>
    /// Set in Initialize. A fetch is started only if it is not empty, which is why OnLoaded can use
    /// it without a check.
    /// </summary>
    private string? _coreDiffKey;

    public bool IsAwaitable => true;

    public void Initialize(Action? configDownloadedCallback)
    {
        _coreConfigPatchingCompletedCallback = configDownloadedCallback;
        var config = Core.Config;
        _coreDiffKey = config
            ?.GetDeserializedPropertyTree<FirebaseRemoteConfigConfigNode>(FirebaseRemoteConfigConfigNode.NodeKey)
            .OrNone()
            ?.coreDiffKey;
        // A missing configuration or node counts as not waiting.
        var waits =
            config?.GetDeserializedPropertyTree<ServicesFacadeConfigNode>(ServicesFacadeConfigNode.NodeKey).OrNone()?.waitForRemoteConfig
            == true;
        if (string.IsNullOrEmpty(_coreDiffKey))
        {
            // Without a key there is nothing to fetch. This is an error if the services wait for
            // the values; otherwise a warning is enough, and the callback runs at once.
            if (waits)
                throw new InvalidOperationException(MissingKey);
            Log.Warning(MissingKey);
            configDownloadedCallback?.Invoke();
        }
        else if (waits)
        {
            Log.Info("Waiting for config.");
            _firebase.Initialize();
            // Subscribed before Initialize, so that the event cannot be raised unheard.
            _firebaseRemoteConfig.FirebaseRemoteConfigInitializedSuccessful += GetRemoteConfig;
            _firebaseRemoteConfig.Initialize();
        }
        else if (Core.IsInitialized)
        {
            GetRemoteConfig();
        }
        else
        {
            // Here, as in the branch above, Firebase is not initialized by this class, only used
            // once the core is ready.
            Core.InitializationSucceeded += GetRemoteConfig;
        }
    }

    public void Deinitialize(Action? callback)
    {
        // Removing a handler that was not added does nothing, so this works at any stage. An
        // answer still on its way is then ignored, and the callback given to Initialize is not
        // invoked for it.
        StopWaiting();
        Unsubscribe();
        callback?.Invoke();
    }

    /// <summary>Applies a patch to the framework's configuration and saves it for later starts.</summary>
    public void ApplyPatchFromRemoteConfig(string? diff)
    {
        if (!string.IsNullOrEmpty(diff))
            ConfigTools.ApplyPatch(diff, save: true);
    }

    private void GetRemoteConfig()
    {
        // Either of two events may have led here. Leaving both keeps a later one from starting a
        // second fetch.
        StopWaiting();
        // Both handlers must be in place before the request, because AndroidFirebaseRemoteConfig
        // can report a failure within the FetchRemoteConfig call.
        _firebaseRemoteConfig.RemoteConfigLoadingSucceeded += OnLoaded;
        _firebaseRemoteConfig.RemoteConfigLoadingFailed += OnFailed;
        Log.Info("Fetching remote config.");
        _firebaseRemoteConfig.FetchRemoteConfig();
    }

    private void OnLoaded(IReadOnlyDictionary<string, string> values)
    {
        // Only the first answer counts. Fetches started elsewhere later do not patch the
        // configuration again.
        Unsubscribe();
        if (values.TryGetValue(_coreDiffKey!, out var diff))
        {
            ApplyPatchFromRemoteConfig(diff);
            Log.Info("Core Config patched with remote diff from Firebase Remote Config.");
        }
        else
        {
            Log.Warning("Cannot apply remote diff from Firebase Remote Config. No Core Config diff with key: " + _coreDiffKey);
        }
        _coreConfigPatchingCompletedCallback?.Invoke();
    }

    private void OnFailed()
    {
        Unsubscribe();
        Log.Error("Downloading Firebase Remote Config failed.");
        // Invoked after a failure too, so that whoever waits for the callback can go on with the
        // unpatched configuration.
        _coreConfigPatchingCompletedCallback?.Invoke();
    }

    private void StopWaiting()
    {
        Core.InitializationSucceeded -= GetRemoteConfig;
        _firebaseRemoteConfig.FirebaseRemoteConfigInitializedSuccessful -= GetRemoteConfig;
    }

    private void Unsubscribe()
    {
        _firebaseRemoteConfig.RemoteConfigLoadingSucceeded -= OnLoaded;
        _firebaseRemoteConfig.RemoteConfigLoadingFailed -= OnFailed;
    }
}

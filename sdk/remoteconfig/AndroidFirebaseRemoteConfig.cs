/*
 * Fetches remote values through a Java wrapper object and keeps them in a dictionary. Initialize
 * obtains the wrapper and registers a native proxy, whose messages arrive as
 * OnInitializeSucceeded, OnFetchSucceeded or OnFetchFailed. A successful fetch only means that the
 * entries can be read: ReadValues then copies them, and the loading events tell subscribers the
 * result. If reading fails, the first fetch after Initialize is repeated once.
 */
namespace Palvane.Firebase;

/// <summary>Loads the remote values through the Firebase plug-in.</summary>
public class AndroidFirebaseRemoteConfig : IFirebaseRemoteConfig
{
    public const string FirebaseRemoteConfigJavaClass = "com.palvane.firebase.remoteconfig.FirebaseRemoteConfigWrapper";

    /// <summary>Minimum interval between two requests, in seconds.</summary>
    public const long MinimumFetchInterval = 3600;

    /// <summary>
    /// Subscribers and RemoteConfig get this same dictionary, which is cleared and refilled in
    /// place, so a reference kept from an earlier fetch shows the newer values.
    /// </summary>
    private readonly Dictionary<string, string> _remoteConfig = [];
    private NativeObject? _remoteConfigJava;
    /// <summary>
    /// Permits one repeated fetch after Initialize. The first read uses it up, whether it succeeds
    /// or fails.
    /// </summary>
    private bool _recentlyInitialized;

    public virtual event Action? FirebaseRemoteConfigInitializedSuccessful;

    public virtual event Action<IReadOnlyDictionary<string, string>>? RemoteConfigLoadingSucceeded;

    public virtual event Action? RemoteConfigLoadingFailed;

    public virtual bool IsRemoteConfigInitialized { get; private set; }

    /// <summary>
    /// A fetch that succeeds with no entries still counts as not loaded.
    /// </summary>
    public virtual bool IsRemoteConfigLoaded => _remoteConfig.Count > 0;

    public virtual bool IsInitialized { get; private set; }

    public virtual IReadOnlyDictionary<string, string> RemoteConfig => _remoteConfig;

    public virtual void Initialize()
    {
        if (IsInitialized)
            return;
        _remoteConfigJava = NativeClasses.Find(FirebaseRemoteConfigJavaClass).Call("getInstance") as NativeObject;
        // The listener is set before the initialization starts, so that its answer finds a
        // receiver.
        _remoteConfigJava?.Call("setEngineProxyListener", new AndroidFirebaseRemoteConfigNativeProxy(this));
        _remoteConfigJava?.Call("initialize", MinimumFetchInterval);
        _recentlyInitialized = true;
    }

    /// <summary>
    /// Keeps the values already loaded, so IsRemoteConfigLoaded can stay true. A later fetch fails
    /// at once until Initialize has run again.
    /// </summary>
    public virtual void Deinitialize()
    {
        IsRemoteConfigInitialized = IsInitialized = _recentlyInitialized = false;
        _remoteConfigJava = null;
    }

    public virtual void FetchRemoteConfig()
    {
        LogStep(nameof(FetchRemoteConfig));
        // Without the Java object the failure is raised inside this call, so callers must
        // subscribe before they fetch.
        if (_remoteConfigJava is null)
            RemoteConfigLoadingFailed?.Invoke();
        else
            _remoteConfigJava.Call("fetch");
    }

    internal void OnInitializeSucceeded()
    {
        IsRemoteConfigInitialized = IsInitialized = true;
        LogStep("OnFirebaseRemoteConfigInitializedSuccessful");
        FirebaseRemoteConfigInitializedSuccessful?.Invoke();
    }

    internal void OnFetchSucceeded()
    {
        LogStep(nameof(OnFetchSucceeded));
        LogStep("GetRemoteConfigData");
        try
        {
            ReadValues();
        }
        catch (NativeException error)
        {
            Log.WarningFormat("Firebase Remote Config was reinitialized while fetching. Error: {0}", error);
            // Drops entries that were read before the error, so that no partial set remains.
            _remoteConfig.Clear();
            if (_recentlyInitialized)
            {
                // Repeats the failed request. No other code repeats it, and the start of the services may be waiting for an answer.
                _recentlyInitialized = false;
                FetchRemoteConfig();
            }
            else
            {
                ReportFailure();
            }
            return;
        }
        _recentlyInitialized = false;
        LogStep("OnFirebaseRemoteConfigFetchedSuccessful");
        RemoteConfigLoadingSucceeded?.Invoke(_remoteConfig);
    }

    /// <summary>
    /// Unlike a failed read, this neither repeats the request nor clears the values of an earlier
    /// fetch.
    /// </summary>
    internal void OnFetchFailed()
    {
        LogStep(nameof(OnFetchFailed));
        ReportFailure();
    }

    private void ReadValues()
    {
        // A missing object or result is thrown as a NativeException, so OnFetchSucceeded handles
        // it like an error of the platform.
        var entries = _remoteConfigJava?.Call("getConfigEntries") as NativeObject ?? throw new NativeException("There are no entries.");
        // A size that is not an int counts as 0, which leaves the dictionary empty but is still
        // reported as a success.
        var size = entries.Call("size") is int count ? count : 0;
        _remoteConfig.Clear();
        for (var i = 0; i < size; i++)
            if (entries.Call("get", i) is KeyValuePair<string, string> entry)
                _remoteConfig[entry.Key] = entry.Value;
    }

    private void ReportFailure()
    {
        LogStep("OnFirebaseRemoteConfigFetchFailed");
        RemoteConfigLoadingFailed?.Invoke();
    }

    private void LogStep(string step) => Log.InfoFormat("{0} {1}.", GetType().Name, step);
}

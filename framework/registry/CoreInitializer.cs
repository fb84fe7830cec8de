using System.Reflection;
using Palvane.Config;
using Palvane.Utility;

namespace Palvane.Initialization;

/// <summary>Starts and stops the services of a registry class one after another.</summary>
public sealed class CoreInitializer
{
    private const string HashMismatchEvent = "core_config_hash_mismatch";

    private readonly Type _coreClassType;
    private readonly PropertyInfo[] _coreProperties;
    private IRemoteConfigHandler? _remoteConfigHandler;
    private List<CoreServiceInitializer>? _coreServiceInitializers;
    private Action<bool>? _initializationCallback;
    private ServicesFacadeConfigNode? _servicesFacadeConfigNode;

    public CoreInitializer(Type coreClassType)
    {
        ArgumentNullException.ThrowIfNull(coreClassType);
        _coreClassType = coreClassType;
        _coreProperties = [.. coreClassType.GetProperties(BindingFlags.Public | BindingFlags.Static).Where(static slot => slot.CanWrite)];
    }

    public Config.Config? Config { get; private set; }

    public bool IsInitialized { get; private set; }

    public bool IsInitializing { get; private set; }

    public bool IsDeinitializing { get; private set; }

    public ServicesFacadeConfigNode? ServicesFacadeConfigNode
    {
        get
        {
            if (_servicesFacadeConfigNode == null)
                _servicesFacadeConfigNode = Config?.GetDeserializedPropertyTree<ServicesFacadeConfigNode>(
                    Palvane.Config.ServicesFacadeConfigNode.NodeKey
                );
            return _servicesFacadeConfigNode;
        }
    }

    public void InitializeLocalConfig()
    {
        if (Config is not null)
            return;
        var slot =
            FindSlot(typeof(Config.Config))
            ?? throw new ArgumentException(
                $"Type '{_coreClassType.FullName}' does not contain public static Config property and as such is not fit to be treated as 'Core' class."
            );
        Config = ConfigTools.LoadConfig();
        slot.SetValue(null, Config);
    }

    public void Initialize(Action<bool>? callback)
    {
        if (IsInitialized)
        {
            Log.Warning("Core is already initialized. Cannot initialize it again until it's deinitialized.");
            return;
        }
        if (IsInitializing)
        {
            Log.Warning(
                "Core is in process of initialization. Cannot Initialize it again until current initialization process fails or until it's deinitialized."
            );
            return;
        }
        IsInitializing = true;
        _initializationCallback = callback;
        InitializeLocalConfig();
        if (StartRemoteConfigHandler())
            return;
        InitializeServices();
        if (!ConfigTools.IsConfigFileUnchanged && FindSlot(typeof(IPluginsService))?.GetValue(null) is IPluginsService plugins)
            plugins.Tracking.LogEvent(HashMismatchEvent);
    }

    public void Deinitialize(Action? callback) => Deinitialize(true, callback);

    public void Deinitialize(bool clearServiceInstances, Action? callback)
    {
        if (!IsInitialized)
        {
            Log.Warning("Cannot start deinitialization process until Core is initialized.");
            callback?.Invoke();
            return;
        }
        if (IsDeinitializing)
        {
            Log.Warning("Core is being deinitialized. Cannot start another deinitialization process until current one is finished.");
            callback?.Invoke();
            return;
        }
        IsDeinitializing = true;
        Log.InfoFormat("Deinitializing Core class of type '{0}'", _coreClassType.FullName);
        StopAll(clearServiceInstances, callback).LogFailure();
    }

    /// <summary>The first service of type T, in start order.</summary>
    public T? GetService<T>() where T : class =>
        (T?)_coreServiceInitializers?.Find(static entry => entry.ServiceType!.IsAssignableTo(typeof(T)))?.ServiceInstance;

    private PropertyInfo? FindSlot(Type type) => Array.Find(_coreProperties, slot => slot.PropertyType == type);

    /// <summary>
    /// Starts the handler that fetches remote values. Returns true if the services must wait for these values. If the handler fails, they
    /// don't wait.
    /// </summary>
    private bool StartRemoteConfigHandler()
    {
        if (FindSlot(typeof(IRemoteConfigHandler)) is not { } slot)
            return false;
        var type = ReflectionUtility.GetTypeIncludingFormerNames(ServicesFacadeConfigNode?.remoteConfigHandlerTypeName);
        if (type?.IsAssignableTo(typeof(IRemoteConfigHandler)) != true)
            return false;
        var haveServicesBegun = false;
        try
        {
            _remoteConfigHandler = (IRemoteConfigHandler?)ReflectionUtility.CreateInstance(type);
            slot.SetValue(null, _remoteConfigHandler);
            var waits = _remoteConfigHandler is { IsAwaitable: true } && ServicesFacadeConfigNode?.waitForRemoteConfig == true;
            _remoteConfigHandler?.Initialize(waits ? BeginServices : null);
            return waits;
        }
        catch (Exception error)
        {
            LogFailure(error);
            var isStarted = haveServicesBegun;
            haveServicesBegun = true;
            return isStarted;
        }

        // Starts the services only once, even if the handler of remote values reports several times.
        void BeginServices()
        {
            if (haveServicesBegun)
                return;
            haveServicesBegun = true;
            InitializeServices();
        }
    }

    private void InitializeServices()
    {
        Exceptions.Initialize(Config?.GetPropertyTree(DiagnosticsConfig.NodeKey));
        var discovery = new CoreServiceDiscovery(Config);
        var entries = discovery.GetStartOrder();
        if (discovery.HasFailed)
        {
            TakeInitializationCallback()?.Invoke(false);
            return;
        }
        _coreServiceInitializers = entries;
        foreach (var entry in entries)
        {
            entry.CorePropertyInfo = FindSlot(entry.ServiceIdentifyingType);
            CreateInstance(entry);
        }
        StartAll(entries).LogFailure();
    }

    // A service that can't be created or started counts as failed. Its attributes decide whether the others still start.
    private static void CreateInstance(CoreServiceInitializer entry)
    {
        try
        {
            entry.CreateServiceInstance();
        }
        catch (Exception error)
        {
            LogFailure(error);
        }
    }

    private async Task StartAll(List<CoreServiceInitializer> entries)
    {
        var succeeded = true;
        foreach (var entry in entries)
        {
            succeeded = await Start(entry) || MayFail(entry);
            if (succeeded)
                continue;
            Log.ErrorFormat("Core initialization failed. Service that failed to initialize is '{0}'", entry.ServiceType!.FullName);
            break;
        }
        Log.InfoFormat("'{0}' initialization finished with {1}.", _coreClassType.Name, succeeded ? "success" : "failure");
        IsInitializing = false;
        IsInitialized = succeeded;
        TakeInitializationCallback()?.Invoke(succeeded);
    }

    private static async Task<bool> Start(CoreServiceInitializer entry)
    {
        var completion = new TaskCompletionSource<bool>();
        try
        {
            entry.InitializeService(result => completion.TrySetResult(result));
        }
        catch (Exception error)
        {
            LogFailure(error);
            completion.TrySetResult(false);
        }
        var started = await completion.Task;
        Log.InfoFormat("Initialize service of type '{0}'", entry.ServiceType!.FullName);
        return started;
    }

    private bool MayFail(CoreServiceInitializer entry) =>
        !entry.FailCoreInitializationOnServiceInitializationFail
        || ServicesFacadeConfigNode?.ignoredInitializationFailureTypes?.Contains(entry.ServiceType!.FullName!) == true;

    private static void LogFailure(Exception error) => Log.ErrorFormat("Exception while generating config:\n{0}", error);

    private Action<bool>? TakeInitializationCallback()
    {
        var callback = _initializationCallback;
        _initializationCallback = null;
        return callback;
    }

    private async Task StopAll(bool clearServiceInstances, Action? callback)
    {
        var entries = _coreServiceInitializers!;
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            Log.InfoFormat("Deinitialize service of type '{0}'", entries[i].ServiceType!.FullName);
            await Stop(entries[i].DeinitializeService);
        }
        if (_remoteConfigHandler is not null)
        {
            await Stop(_remoteConfigHandler.Deinitialize);
            FindSlot(typeof(IRemoteConfigHandler))!.SetValue(null, null);
            _remoteConfigHandler = null;
        }
        if (clearServiceInstances)
            entries.ForEach(static entry => entry.ClearServiceInstance());
        Config?.ClearWeakReferences();
        Config = null;
        _servicesFacadeConfigNode = null;
        _coreServiceInitializers = null;
        IsInitialized = false;
        IsDeinitializing = false;
        callback?.Invoke();
    }

    private static Task Stop(Action<Action> stop)
    {
        var completion = new TaskCompletionSource();
        try
        {
            stop(() => completion.TrySetResult());
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
            completion.TrySetResult();
        }
        return completion.Task;
    }
}

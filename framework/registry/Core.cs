using Palvane.Config;
using Palvane.Engine;
using Palvane.Initialization;
using Palvane.Utility;

namespace Palvane;

/// <summary>
/// The registry of all services. The first access loads the configuration and starts every service if the configuration allows it.
/// </summary>
public static class Core
{
    private const string SceneName = "Core";

    private static CoreInitializer? _initializer;
    private static Scene? _scene;
    private static Action? _willInitialize;
    private static Action? _initializationSucceeded;
    private static Action? _initializationFailed;
    private static Action? _willDeinitialize;
    private static Action? _deinitialized;

    /// <summary>Raised before the registry loads or creates anything.</summary>
    public static event Action? WillInitialize
    {
        add => Touch(ref _willInitialize) += value;
        remove => _willInitialize -= value;
    }

    public static event Action? InitializationSucceeded
    {
        add => Touch(ref _initializationSucceeded) += value;
        remove => _initializationSucceeded -= value;
    }

    public static event Action? InitializationFailed
    {
        add => Touch(ref _initializationFailed) += value;
        remove => _initializationFailed -= value;
    }

    public static event Action? WillDeinitialize
    {
        add => Touch(ref _willDeinitialize) += value;
        remove => _willDeinitialize -= value;
    }

    public static event Action? Deinitialized
    {
        add => Touch(ref _deinitialized) += value;
        remove => _deinitialized -= value;
    }

    public static Config.Config? Config
    {
        get => Touch(ref field);
        private set;
    }

    public static ILoggerConfiguratorService? LoggerConfigurator
    {
        get => Touch(ref field);
        private set;
    }

    public static IActivityService? Activity
    {
        get => Touch(ref field);
        private set;
    }

    public static IBehaviourHostService? BehaviourHost
    {
        get => Touch(ref field);
        private set;
    }

    public static ILocalizationService? Localization
    {
        get => Touch(ref field);
        private set;
    }

    /// <summary>Older name of <see cref="Localization"/>.</summary>
    public static ILocalizationService? Locale => Localization;

    public static IInputService? Input
    {
        get => Touch(ref field);
        private set;
    }

    public static IAssetsService? Assets
    {
        get => Touch(ref field);
        private set;
    }

    public static IDataService? Data
    {
        get => Touch(ref field);
        private set;
    }

    public static IStateService? States
    {
        get => Touch(ref field);
        private set;
    }

    public static IUIService? UI
    {
        get => Touch(ref field);
        private set;
    }

    public static IAudioService? Audio
    {
        get => Touch(ref field);
        private set;
    }

    public static IAdvertsService? Adverts
    {
        get => Touch(ref field);
        private set;
    }

    public static IPluginsService? Plugins
    {
        get => Touch(ref field);
        private set;
    }

    public static IRemoteConfigHandler? RemoteConfigHandler
    {
        get => Touch(ref field);
        private set;
    }

    /// <summary>Whether all services have started.</summary>
    public static bool IsInitialized => Initializer.IsInitialized;

    public static bool IsInitializing => Initializer.IsInitializing;

    public static bool IsDeinitializing { get; private set; }

    public static bool IsShuttingDown { get; private set; }

    /// <summary>Scene for objects that belong to the framework. Created at the first access.</summary>
    public static Scene Scene
    {
        get
        {
            if (_scene is not { Loaded: true, Valid: true })
                _scene = Scenes.Create(SceneName);
            return _scene;
        }
    }

    private static CoreInitializer Initializer
    {
        get
        {
            if (_initializer is null)
            {
                if (ReflectionUtility.AwaitsModules)
                    throw new InvalidOperationException("Core was used before the program's types were known; most services would be missing.");
                TryInitializeAutomatically();
            }
            return _initializer!;
        }
    }

    public static void Initialize(Action<bool>? callback = null)
    {
        if (Initializer.IsInitialized || Initializer.IsInitializing)
            return;
        Guarded.Raise(_willInitialize);
        Initializer.InitializeLocalConfig();
        Initializer.Initialize(succeeded =>
        {
            if (succeeded)
                States?.StartUp();
            else
                ConfigTools.ForgetPatchOfFailedStart();
            Guarded.Raise(succeeded ? _initializationSucceeded : _initializationFailed);
            callback?.Invoke(succeeded);
        });
    }

    /// <summary>Stops all services and releases them and the framework's scene objects.</summary>
    public static void Deinitialize(Action? callback = null)
    {
        Touch(ref _willDeinitialize);
        Guarded.Raise(_willDeinitialize);
        IsDeinitializing = true;
        if (States is { } states)
            states.ShutDown(StopServices);
        else
            StopServices();

        void StopServices()
        {
            foreach (var root in Scene.Roots)
                EngineObject.Destroy(root);
            Initializer.Deinitialize(true, () => FinishDeinitialization(callback));
        }
    }

    /// <summary>Stops the services. They stay accessible unless the caller asks to clear them.</summary>
    public static void ShutDown(bool clearServiceInstances, Action? callback = null)
    {
        IsShuttingDown = true;
        Touch(ref _willDeinitialize);
        Guarded.Raise(_willDeinitialize);
        IsDeinitializing = true;
        Initializer.Deinitialize(clearServiceInstances, () =>
        {
            IsShuttingDown = false;
            FinishDeinitialization(callback);
        });
    }

    /// <summary>The first service of type T in start order, or null before the start.</summary>
    public static T? GetService<T>() where T : class => Initializer.GetService<T>();

    /// <summary>Older name of <see cref="GetService{T}"/>.</summary>
    public static T? GetModule<T>() where T : class => GetService<T>();

    /// <summary>Handles the back key: passes it to the front window, or to the application's current state if no window is open.</summary>
    public static void RequestBack()
    {
        if (UI?.FocusedWindow is IBackRequestHandler handler)
            handler.RequestBack();
        else if (States is { } states)
            states.RequestBack();
        else
            UI?.HideFocusedWindow();
    }

    /// <summary>Resets the registry to its state before the first access.</summary>
    internal static void Reset()
    {
        _initializer = null;
        _scene = null;
        _willInitialize = _initializationSucceeded = _initializationFailed = _willDeinitialize = _deinitialized = null;
        IsDeinitializing = IsShuttingDown = false;
        foreach (var slot in typeof(Core).GetProperties().Where(static slot => slot is { CanWrite: true, PropertyType.IsValueType: false }))
            slot.SetValue(null, null);
    }

    private static ref T Touch<T>(ref T value)
    {
        _ = Initializer;
        return ref value;
    }

    // Starts the services. This is not done in a static constructor, because an exception there would make the class unusable for the
    // rest of the process.
    private static void TryInitializeAutomatically()
    {
        _initializer = new CoreInitializer(typeof(Core));
        try
        {
            _initializer.InitializeLocalConfig();
            if (_initializer.ServicesFacadeConfigNode?.initializeCoreAutomatically == true)
                Initialize();
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
            ConfigTools.ForgetPatchOfFailedStart();
        }
    }

    private static void FinishDeinitialization(Action? callback)
    {
        IsDeinitializing = false;
        Guarded.Raise(_deinitialized);
        callback?.Invoke();
    }
}

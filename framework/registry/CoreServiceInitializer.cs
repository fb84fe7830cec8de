using System.Reflection;
using Palvane.Utility;

namespace Palvane.Initialization;

/// <summary>Starts one service and stores its types, attributes and instance.</summary>
public abstract class CoreServiceInitializer
{
    private const string SilentServiceName = "EditorLoggerConfiguratorService";

    private Action<bool>? _initializeCallback;
    private Action? _deinitializeCallback;

    /// <summary>The service's class, or null if nothing implements a configurable service.</summary>
    public Type? ServiceType { get; protected set; }

    /// <summary>
    /// The type that identifies the service. The registry's property for the service has this type, and other services declare it as a
    /// dependency.
    /// </summary>
    public Type ServiceIdentifyingType { get; protected set; } = null!;

    public ICoreService? ServiceInstance { get; private set; }

    /// <summary>The service's instance if it needs time to start and reports the result later. Otherwise null.</summary>
    public IAsyncCoreService? AsyncService { get; private set; }

    /// <summary>The property of the registry through which other code reads the service.</summary>
    public PropertyInfo? CorePropertyInfo { get; set; }

    /// <summary>
    /// The services that must start before this one. An empty list means none. Null means all services that the configuration can replace,
    /// unless <see cref="InitializeAfterServices"/> is set.
    /// </summary>
    public IReadOnlyList<Type>? RequiredServices { get; private set; }

    public IReadOnlyList<Type>? InitializeAfterServices { get; private set; }

    public bool IsServiceInitialized { get; private set; }

    public bool CanCreateInstance => ServiceType is not null;

    public bool FailCoreInitializationOnServiceInitializationFail =>
        (GetDeclaration<ServiceInitializationConfigurationAttribute>(ServiceIdentifyingType)
            ?? GetDeclaration<ServiceInitializationConfigurationAttribute>(ServiceType))
        ?.FailCoreInitializationOnServiceInitializationFail == true;

    public void CreateServiceInstance()
    {
        if (ServiceInstance is not null || ServiceType is null)
            return;
        // Rejects a class of the wrong type. The name of the class may come from the configuration, so it can be wrong.
        if (!ServiceType.IsAssignableTo(ServiceIdentifyingType))
        {
            Exceptions.Throw(
                new InvalidOperationException(
                    $"'{ServiceType.FullName}' is not an implementation of '{ServiceIdentifyingType.FullName}'. Invalid 'Services Facade Config'."
                )
            );
            return;
        }
        ServiceInstance = (ICoreService?)ReflectionUtility.CreateInstance(ServiceType);
        AsyncService = ServiceInstance as IAsyncCoreService;
        if (AsyncService is not null)
        {
            AsyncService.InitializationSucceeded += OnInitializationSucceeded;
            AsyncService.InitializationFailed += OnInitializationFailed;
            AsyncService.Deinitialized += OnDeinitialized;
        }
        CorePropertyInfo?.SetValue(null, ServiceInstance);
    }

    /// <summary>Calls back when the service has started or failed.</summary>
    public void InitializeService(Action<bool> callback)
    {
        if (IsServiceInitialized)
        {
            callback(true);
        }
        else if (AsyncService is not null)
        {
            _initializeCallback = callback;
            Log.InfoFormat("Will initialize service asynchronously: {0}", ServiceIdentifyingType.Name);
            AsyncService.Initialize();
        }
        else if (ServiceInstance is null)
        {
            callback(false);
        }
        else
        {
            if (ServiceInstance.GetType().Name != SilentServiceName)
                Log.InfoFormat("Will initialize service synchronously: {0}", ServiceIdentifyingType.Name);
            ServiceInstance.Initialize();
            IsServiceInitialized = ServiceInstance.IsInitialized;
            callback(IsServiceInitialized);
        }
    }

    public void DeinitializeService(Action callback)
    {
        IsServiceInitialized = false;
        if (AsyncService is not null)
        {
            _deinitializeCallback = callback;
            AsyncService.Deinitialize();
            return;
        }
        ServiceInstance?.Deinitialize();
        callback();
    }

    public void ClearServiceInstance()
    {
        if (AsyncService is not null)
        {
            AsyncService.InitializationSucceeded -= OnInitializationSucceeded;
            AsyncService.InitializationFailed -= OnInitializationFailed;
            AsyncService.Deinitialized -= OnDeinitialized;
        }
        AsyncService = null;
        ServiceInstance = null;
        CorePropertyInfo?.SetValue(null, null);
    }

    public override string ToString() => $"{ServiceType?.FullName} - {GetType().Name}";

    internal bool Matches(Type type)
    {
        if (type == ServiceType || type == ServiceIdentifyingType)
            return true;
        // Also accepts obsolete names of the service's type, because older attributes use them.
        return type.IsDefined(typeof(ObsoleteAttribute), inherit: false)
            && (type.IsAssignableTo(ServiceIdentifyingType) || ServiceIdentifyingType.IsAssignableTo(type));
    }

    protected static T? GetDeclaration<T>(Type? type) where T : Attribute => type?.GetCustomAttribute<T>(inherit: false);

    protected void ReadDeclarations()
    {
        RequiredServices = GetTypes((TypeListAttribute?)GetDeclaration<RequiredServicesAttribute>(ServiceType)
            ?? GetDeclaration<RequiredModulesAttribute>(ServiceType));
        InitializeAfterServices = GetTypes((TypeListAttribute?)GetDeclaration<InitializeAfterServicesAttribute>(ServiceType)
            ?? GetDeclaration<InitializeAfterModulesAttribute>(ServiceType));
    }

    private static List<Type>? GetTypes(TypeListAttribute? declaration) =>
        declaration is null ? null : [.. declaration.Names.Select(ReflectionUtility.GetType).OfType<Type>()];

    private void OnInitializationSucceeded() => FinishInitialization(true);

    private void OnInitializationFailed() => FinishInitialization(false);

    private void FinishInitialization(bool succeeded)
    {
        IsServiceInitialized = succeeded;
        var callback = _initializeCallback;
        _initializeCallback = null;
        callback?.Invoke(succeeded);
    }

    private void OnDeinitialized()
    {
        var callback = _deinitializeCallback;
        _deinitializeCallback = null;
        callback?.Invoke();
    }
}

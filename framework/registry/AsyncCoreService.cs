/*
 * Wraps the start and stop of a service in events, while the derived class does the work in the
 * protected methods and reports through the callback it receives. The explicit interface methods
 * check the state, raise the "Will" event and call the derived class; the two Finish methods set
 * IsInitialized and raise the result.
 */
namespace Palvane;

/// <summary>Base of services that need some time to start and report the result later.</summary>
public abstract class AsyncCoreService : IAsyncCoreService
{
    public virtual event Action? WillInitialize;

    public virtual event Action? InitializationSucceeded;

    public virtual event Action? InitializationFailed;

    public virtual event Action? WillDeinitialize;

    public virtual event Action? Deinitialized;

    public virtual bool IsInitialized { get; private set; }

    void ICoreServiceBase.Initialize()
    {
        if (IsInitialized)
        {
            Log.WarningFormat("Cannot initialize service of type '{0}'. It's already initialized.", GetType().FullName);
            return;
        }
        // Raised first, because the derived class may call back immediately, as ActivityService
        // does.
        WillInitialize?.Invoke();
        Initialize(FinishInitialization);
    }

    void ICoreServiceBase.Deinitialize()
    {
        if (!IsInitialized)
        {
            Log.WarningFormat("Cannot deinitialize service of type '{0}'. It is not initialized.", GetType().FullName);
            // Still raises Deinitialized, so that a caller waiting for the event can continue.
            FinishDeinitialization();
            return;
        }
        WillDeinitialize?.Invoke();
        Deinitialize(FinishDeinitialization);
    }

    /// <summary>Starts the service. Calls back exactly once with the result, either at once or in a later frame.</summary>
    protected abstract void Initialize(Action<bool> callback);

    protected abstract void Deinitialize(Action callback);

    private void FinishInitialization(bool succeeded)
    {
        // Set before the events, so that handlers see the new value. After a failure it stays
        // false, and Initialize can be called again.
        IsInitialized = succeeded;
        if (succeeded)
            InitializationSucceeded?.Invoke();
        else
            InitializationFailed?.Invoke();
    }

    private void FinishDeinitialization()
    {
        IsInitialized = false;
        Deinitialized?.Invoke();
    }
}

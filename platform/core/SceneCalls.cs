namespace Stage;

/// <summary>
/// Base class of scene events. An event has calls that are stored with the scene, and listeners that code adds during the game.
/// </summary>
public abstract class SceneCalls<TListener> : ICopied where TListener : Delegate
{
    // Each change creates a new array. A listener can therefore change the list while the event is being raised; this takes effect the next
    // time.
    private protected BoundCall[] Bound = [];
    private protected TListener[] Listeners = [];

    /// <summary>Whether the event has calls that are stored with the scene.</summary>
    public bool HasBound => Bound.Length > 0;

    internal bool HasAny => Bound.Length + Listeners.Length > 0;

    public void Bind<T>(T target, Action<T> operation) where T : EngineObject
    {
        BoundCall.Check(operation);
        Bound = [.. Bound, new BoundCall<T>(target, operation)];
    }

    public void Bind<T, TArgument>(T target, Action<T, TArgument> operation, TArgument argument) where T : EngineObject
    {
        BoundCall.Check(operation);
        Bound = [.. Bound, new BoundCall<T, TArgument>(target, operation, argument)];
    }

    public void Add(TListener listener) => Listeners = [.. Listeners, listener];

    public void Remove(TListener listener)
    {
        var at = Array.LastIndexOf(Listeners, listener);
        if (at >= 0)
            Listeners = [.. Listeners[..at], .. Listeners[(at + 1)..]];
    }

    /// <summary>Removes the listeners that code has added. Calls that are stored with the scene stay.</summary>
    public void RemoveAll() => Listeners = [];

    private protected static void Run(BoundCall[] calls, object? value)
    {
        foreach (var call in calls)
        {
            if (call.Target == null)
                continue;
            try
            {
                call.Run(value);
            }
            catch (Exception error)
            {
                EngineLog.Failure(call.Target, error);
            }
        }
    }

    object ICopied.CopyFor(CopyMap map)
    {
        var copy = MakeEmpty();
        copy.Bound = Array.ConvertAll(Bound, call => (BoundCall)call.CopyFor(map));
        return copy;
    }

    private protected abstract SceneCalls<TListener> MakeEmpty();
}

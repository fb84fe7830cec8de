namespace Stage;

/// <summary>An event whose calls are stored with the scene. Bound calls run first, then code listeners.</summary>
public sealed class SceneEvent : ICopied
{
    private BoundCall[] _bound = [];
    private Action[] _listeners = [];

    /// <summary>Whether the scene bound any call.</summary>
    public bool HasBound => _bound.Length > 0;

    internal bool HasAny => _bound.Length + _listeners.Length > 0;

    public void Bind<T>(T target, Action<T> operation) where T : EngineObject
    {
        BoundCall.Check(operation);
        _bound = [.. _bound, new BoundCall<T>(target, operation)];
    }

    public void Bind<T, TArgument>(T target, Action<T, TArgument> operation, TArgument argument) where T : EngineObject
    {
        BoundCall.Check(operation);
        _bound = [.. _bound, new BoundCall<T, TArgument>(target, operation, argument)];
    }

    public void Add(Action listener) => _listeners = [.. _listeners, listener];

    public void Remove(Action listener)
    {
        var at = Array.LastIndexOf(_listeners, listener);
        if (at >= 0)
            _listeners = [.. _listeners[..at], .. _listeners[(at + 1)..]];
    }

    /// <summary>Removes code listeners; what the scene bound stays.</summary>
    public void RemoveAll() => _listeners = [];

    public void Raise()
    {
        // Changes made meanwhile write new arrays, so they act from the next raise on.
        var bound = _bound;
        var listeners = _listeners;
        foreach (var call in bound)
            RunBound(call);
        foreach (var listener in listeners)
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                EngineLog.Failure(listener.Target as EngineObject, error);
            }
        }
    }

    private static void RunBound(BoundCall call)
    {
        if (call.Target == null)
            return;
        try
        {
            call.Run(null);
        }
        catch (Exception error)
        {
            EngineLog.Failure(call.Target, error);
        }
    }

    object ICopied.CopyFor(CopyMap map) =>
        new SceneEvent { _bound = Array.ConvertAll(_bound, call => (BoundCall)call.CopyFor(map)) };
}

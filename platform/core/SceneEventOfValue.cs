namespace Stage;

/// <summary>A scene event that carries a value.</summary>
public sealed class SceneEvent<TValue> : ICopied
{
    private BoundCall[] _bound = [];
    private Action<TValue>[] _listeners = [];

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

    /// <summary>The operation gets the event's own value.</summary>
    public void BindValue<T>(T target, Action<T, TValue> operation) where T : EngineObject
    {
        BoundCall.Check(operation);
        _bound = [.. _bound, new BoundValueCall<T, TValue>(target, operation)];
    }

    public void Add(Action<TValue> listener) => _listeners = [.. _listeners, listener];

    public void Remove(Action<TValue> listener)
    {
        var at = Array.LastIndexOf(_listeners, listener);
        if (at >= 0)
            _listeners = [.. _listeners[..at], .. _listeners[(at + 1)..]];
    }

    /// <summary>Removes code listeners; what the scene bound stays.</summary>
    public void RemoveAll() => _listeners = [];

    public void Raise(TValue value)
    {
        var bound = _bound;
        var listeners = _listeners;
        foreach (var call in bound)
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
        foreach (var listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                EngineLog.Failure(listener.Target as EngineObject, error);
            }
        }
    }

    object ICopied.CopyFor(CopyMap map) =>
        new SceneEvent<TValue> { _bound = Array.ConvertAll(_bound, call => (BoundCall)call.CopyFor(map)) };
}

namespace Stage;

public sealed class SceneEvent<TValue> : SceneCalls<Action<TValue>>
{
    /// <summary>Binds a method that receives the event's own value.</summary>
    public void BindValue<T>(T target, Action<T, TValue> operation) where T : EngineObject
    {
        BoundCall.Check(operation);
        Bound = [.. Bound, new BoundValueCall<T, TValue>(target, operation)];
    }

    public void Raise(TValue value)
    {
        var listeners = Listeners;
        // Converts the value to an object only if there are calls that need this.
        if (HasBound)
            Run(Bound, value);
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

    private protected override SceneCalls<Action<TValue>> MakeEmpty() => new SceneEvent<TValue>();
}

namespace Palvane.Engine;

/// <summary>Calls subscribers so that an exception in one does not prevent the others from being called.</summary>
internal static class Guarded
{
    public static void Raise(Action? callbacks)
    {
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
        {
            try
            {
                callback();
            }
            catch (Exception error)
            {
                EngineLog.Failure(null, error);
            }
        }
    }

    public static void Raise<T>(Action<T>? callbacks, T value)
    {
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
        {
            try
            {
                callback(value);
            }
            catch (Exception error)
            {
                EngineLog.Failure(null, error);
            }
        }
    }
}

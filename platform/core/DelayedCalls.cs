namespace Stage;

/// <summary>
/// Method calls that take place after some game time, even if the object is inactive by then. They are cancelled when the component that
/// requested them is destroyed.
/// </summary>
internal static class DelayedCalls
{
    private readonly record struct Call(Component Owner, Action Operation, double Due, long Frame);

    private static readonly List<Call> Pending = [];

    public static void Add(Component owner, Action operation, double seconds)
    {
        if (owner != null)
            Pending.Add(new Call(owner, operation, Time.Now + seconds, Time.Frame));
    }

    public static void Cancel(Component owner, Action operation) =>
        Pending.RemoveAll(call => ReferenceEquals(call.Owner, owner) && call.Operation == operation);

    public static void Run()
    {
        for (var i = 0; i < Pending.Count; i++)
        {
            var call = Pending[i];
            if (call.Owner.Gone)
            {
                Pending.RemoveAt(i--);
                continue;
            }
            if (Time.Frame <= call.Frame || !Time.Reached(Time.Now, call.Due))
                continue;
            Pending.RemoveAt(i);
            // Starts the loop again after each call, because the call may have changed the list. Calls that were added meanwhile wait for a
            // later frame.
            i = -1;
            try
            {
                call.Operation();
            }
            catch (Exception error)
            {
                EngineLog.Failure(call.Owner, error);
            }
        }
    }

    public static void ForgetGone() => Pending.RemoveAll(static call => call.Owner.Gone);

    public static void Reset() => Pending.Clear();
}

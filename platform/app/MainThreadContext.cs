namespace Stage;

/// <summary>
/// Makes code after an "await" on the main thread continue on that thread. Such code gets its turn once per frame, even while the game is
/// paused.
/// </summary>
internal sealed class MainThreadContext : SynchronizationContext
{
    private readonly Lock _gate = new();
    private List<(SendOrPostCallback, object?)> _posted = [];
    private List<(SendOrPostCallback, object?)> _running = [];

    public override void Post(SendOrPostCallback callback, object? state)
    {
        lock (_gate)
            _posted.Add((callback, state));
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Reset()
    {
        lock (_gate)
            _posted.Clear();
    }

    /// <summary>Runs the queued callbacks. Callbacks that are added meanwhile wait for the next frame.</summary>
    public void Run()
    {
        lock (_gate)
            (_posted, _running) = (_running, _posted);
        foreach (var (callback, state) in _running)
        {
            try
            {
                callback(state);
            }
            catch (Exception error)
            {
                EngineLog.Failure(null, error);
            }
        }
        _running.Clear();
    }
}

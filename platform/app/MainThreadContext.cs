namespace Stage;

/// <summary>Awaits begun on the main thread resume there, once a frame, also at time scale 0.</summary>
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

    /// <summary>Runs what was posted before; what it posts itself waits for the next frame.</summary>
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

namespace Zentrik.HyperCasual.StandIns;

/// <summary>Replaces an external service. Calls are only logged and return nothing.</summary>
internal class StandIn(string name) : NativeObject
{
    protected override string? Name => name;

    /// <summary>The object that receives the service's events.</summary>
    protected INativeListener? Listener { get; private set; }

    protected override object? Answer(string method, object?[] arguments)
    {
        if ((method, arguments) is ("setEngineProxyListener", [INativeListener listener]))
            Listener = listener;
        return method == "getInstance" ? this : null;
    }
}

namespace Zentrik.HyperCasual.StandIns;

/// <summary>Stands for an outside service that needs no answer of its own: its calls are only listed.</summary>
internal class StandIn(string name) : NativeObject
{
    protected override string? Name => name;

    /// <summary>Whom the service tells its news.</summary>
    protected INativeListener? Listener { get; private set; }

    protected override object? Answer(string method, object?[] arguments)
    {
        if ((method, arguments) is ("setEngineProxyListener", [INativeListener listener]))
            Listener = listener;
        return method == "getInstance" ? this : null;
    }
}

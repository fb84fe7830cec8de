namespace Zentrik.HyperCasual.StandIns;

/// <summary>Stands for an outside service that needs no answer of its own: its calls are only listed.</summary>
internal class StandIn(string name) : NativeObject
{
    protected override string? Name => name;

    protected override object? Answer(string method, object?[] arguments) => method == "getInstance" ? this : null;
}

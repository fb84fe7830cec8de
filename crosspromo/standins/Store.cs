namespace Palvane.CrossPromo.StandIns;

/// <summary>There are no store apps on this platform, so store pages open like any other address.</summary>
internal sealed class Store : NativeObject
{
    protected override string Name => "store";

    protected override object? Answer(string method, object?[] arguments)
    {
        if (method == "Open")
            SystemAddress.Open((string)arguments[1]!);
        return null;
    }
}

namespace Palvane.CrossPromo.StandIns;

/// <summary>Opens store pages like any other address, because there are no store apps on this platform.</summary>
internal sealed class Store : NativeObject
{
    protected override string Name => "store";

    protected override object? Answer(string method, object?[] arguments)
    {
        if (method == "Open")
            SystemAddress.OpenAndWait((string)arguments[1]!);
        return null;
    }
}

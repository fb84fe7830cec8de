namespace Zentrik.HyperCasual.StandIns;

/// <summary>What the publisher's helper knows of the device.</summary>
internal sealed class Device : NativeObject
{
    protected override object? Answer(string method, object?[] arguments) => method switch
    {
        "instance" => this,
        "getISOCountry" => DeviceRegionMechanism.ConvertISO2ToISO3(DeviceFacts.Country),
        _ => null,
    };
}

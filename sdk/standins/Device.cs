namespace Zentrik.HyperCasual.StandIns;

/// <summary>Provides device information to the publisher's code.</summary>
internal sealed class Device : NativeObject
{
    protected override object? Answer(string method, object?[] arguments) => method switch
    {
        "instance" => this,
        "getISOCountry" => DeviceRegionMechanism.ConvertISO2ToISO3(DeviceFacts.Country),
        _ => null,
    };
}

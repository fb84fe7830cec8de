namespace Zentrik.HyperCasual;

/// <summary>The publisher's services as the game sees them.</summary>
public static class Quorvex
{
    /// <summary>The country of the device in two letters.</summary>
    public static string GetDeviceRegion() => DeviceFacts.Country;
}

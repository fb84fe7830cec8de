namespace Palvane.CrossPromo;

/// <summary>Data of a promoted app. An ad filter uses this data to accept or reject the app.</summary>
public readonly record struct AdFilterArgs(
    string? bundleId,
    string? numericId,
    string? advertisingIdentifier,
    string? idfv,
    string? name)
{
    public AdFilterArgs(string? appId, string? name)
        : this(appId, appId, "", "", name)
    {
    }
}

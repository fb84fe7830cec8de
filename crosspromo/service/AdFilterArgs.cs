namespace Palvane.CrossPromo;

/// <summary>Data of the promoted app that an ad filter accepts or rejects.</summary>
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

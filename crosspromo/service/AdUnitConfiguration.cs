namespace Palvane.CrossPromo;

/// <summary>Configuration of one kind of promotion.</summary>
public class AdUnitConfiguration
{
    public string defaultPlacementIdentifier = "default";

    /// <summary>Number of promotions per queue that are downloaded in advance.</summary>
    public int adsDownloadedInAdvance = 1;
}

namespace Palvane.CrossPromo;

/// <summary>What the configuration says of one kind.</summary>
public class AdUnitConfiguration
{
    public string defaultPlacementIdentifier = "default";

    /// <summary>So many promotions of each queue are downloaded before they are asked for.</summary>
    public int adsDownloadedInAdvance = 1;
}

namespace Palvane.CrossPromo.WaterfallSource;

/// <summary>The store that a development build pretends to come from.</summary>
public enum EmulatedStore
{
    GooglePlay = 0,
    AmazonApps = 1,
    SamsungGalaxy = 2,
}

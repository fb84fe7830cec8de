namespace Palvane.CrossPromo;

/// <summary>The kinds of promotion for the publisher's other games.</summary>
public enum AdUnit
{
    EmbeddedSquare = 0,
    Banner = 1,
    Interstitial = 2,
    Rewarded = 3,
    MoreGames = 4,
    InteractiveIcon = 5,
}

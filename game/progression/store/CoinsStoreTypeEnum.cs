namespace Game;

/// <summary>The groups of the currency store, in the order of its list.</summary>
public enum CoinsStoreTypeEnum
{
    None = -1,
    Bundles = 0,
    Coins = 1,
    Gems = 2,
    Tickets = 3,
    CrossPromo = 4,
}

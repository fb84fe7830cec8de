namespace Game;

/// <summary>The groups of the currency store.</summary>
public enum CoinsStoreTypeEnum
{
    Bundles = 0,
    Coins = 1,
    Gems = 2,
    Tickets = 3,
    CrossPromo = 4,
}

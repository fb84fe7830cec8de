using Game.Character.Outfit;

namespace Game.Character;

/// <summary>Something that players can own: a character or a piece of clothing.</summary>
public abstract class CatalogEntry
{
    public bool isDefaultUnlocked;
    public OutfitEnums.OutfitCurrencyEnum currency;
    public int price;
    public Sprite? icon;

    /// <summary>Whether the player owns this entry. Setting it to true unlocks the entry for free.</summary>
    public bool IsUnlocked
    {
        get => isDefaultUnlocked || Preferences.Get(UnlockedKey, 0) == 1;
        set
        {
            if (!value || IsUnlocked)
                return;
            Preferences.Set(UnlockedKey, 1);
            RaiseUnlocked();
        }
    }

    public int IsUnlockedInt => IsUnlocked ? 1 : 0;

    /// <summary>Whether the character is selected, or the piece of clothing worn.</summary>
    public abstract bool IsSelected { get; }

    public int IsSelectedInt => IsSelected ? 1 : 0;

    public bool IsAvailableToBuy => !IsUnlocked && price != 0 && CanPay(ask: false);

    private protected abstract string UnlockedKey { get; }

    private protected abstract void RaiseUnlocked();

    /// <summary>
    /// Whether the player can pay. If ask is true and the player can't pay, shows how much is missing and opens the store.
    /// </summary>
    private bool CanPay(bool ask) => currency switch
    {
        OutfitEnums.OutfitCurrencyEnum.coins => CoinsManager.Instance?.HasCoins(price, ask, ask) ?? false,
        OutfitEnums.OutfitCurrencyEnum.gems => CoinsManager.Instance?.HasGems(price, ask, ask) ?? false,
        _ => false,
    };

    /// <summary>Buys this entry. The event for the purchase is raised before the price is deducted.</summary>
    public bool TryUnlock()
    {
        if (!CanPay(ask: true))
            return false;
        IsUnlocked = true;
        if (currency == OutfitEnums.OutfitCurrencyEnum.coins)
            CoinsManager.Instance?.SpendCoins(price);
        else
            CoinsManager.Instance?.SpendGems(price);
        return true;
    }

    /// <summary>
    /// Sorts the entries: free ones first, then those for coins, then those for gems. Entries with the same currency are
    /// sorted by price.
    /// </summary>
    internal static int Compare(CatalogEntry a, CatalogEntry b)
    {
        var order = b.isDefaultUnlocked.CompareTo(a.isDefaultUnlocked);
        if (order == 0)
            order = a.currency.CompareTo(b.currency);
        return order != 0 ? order : a.price.CompareTo(b.price);
    }
}

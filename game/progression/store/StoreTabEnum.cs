namespace Game;

/// <summary>The tabs of the store.</summary>
public enum StoreTabEnum
{
    None = -1,
    Vehicle = 0,
    Character = 1,
    Outfit = 2,
    Currency = 3,
}

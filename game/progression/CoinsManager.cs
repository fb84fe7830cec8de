namespace Game;

/// <summary>The wallets.</summary>
public class CoinsManager : Component
{
    private static CoinsManager? _instance;

    public uint cv;

    public static CoinsManager? Instance => SceneSingleton.Find(ref _instance);

    public void ReadCoinValue()
    {
    }

    public void Save(bool coins, bool gems, bool tickets)
    {
    }

    public void RefreshCounter(bool withGems, bool withTickets)
    {
    }

    public void AddCoins(int amount, bool forceSave, bool withAnim)
    {
    }
}

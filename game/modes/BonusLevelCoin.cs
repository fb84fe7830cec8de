namespace Game;

/// <summary>The coins of a bonus run.</summary>
public class BonusLevelCoin : Component
{
    public static int TotalCoins { get; private set; }

    public static void AddTotalCoins(int coins) => TotalCoins += coins;
}

namespace Game;

/// <summary>Coin rewards that grow with the player's progress, based on the highest price among the next upgrades.</summary>
internal static class UpgradeReward
{
    private const int Great = 9999;

    public static int HighestPrice =>
        CarParameterManager.Instance?.GetCurrentMaxUpgradePrice() ?? Car2DParameters.Instance?.GetCurrentMaxUpgradePrice() ?? 0;

    public static int Of(float factor, int min) => Reduce(Math.Max(min, Amount.Round(factor * HighestPrice)));

    /// <summary>Rounds a reward down to thousands or hundreds, which are easier to read.</summary>
    public static int Reduce(int reward) => reward - reward % (reward > Great ? 1000 : 100);
}

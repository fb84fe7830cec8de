namespace Game;

/// <summary>Writes an event line for whatever the player gains, pays and buys.</summary>
public sealed class EconomyReporter : Component
{
    protected override void OnCreated()
    {
        CoinsManager.CoinsChangedEvent += ReportCoins;
        CarParameterManager.EngineUpgradeEvent += ReportEngine;
        CarParameterManager.BoostUpgradeEvent += ReportBoost;
        CarParameterManager.CoinsBonusUpgradeEvent += ReportIncome;
        NewCarCounterManager.UnlockedCarEvent += ReportUnlocked;
    }

    protected override void OnDestroyed()
    {
        CoinsManager.CoinsChangedEvent -= ReportCoins;
        CarParameterManager.EngineUpgradeEvent -= ReportEngine;
        CarParameterManager.BoostUpgradeEvent -= ReportBoost;
        CarParameterManager.CoinsBonusUpgradeEvent -= ReportIncome;
        NewCarCounterManager.UnlockedCarEvent -= ReportUnlocked;
    }

    private static void ReportCoins(uint oldValue, uint newValue) => EventLines.Write("coins.changed", ("from", oldValue), ("to", newValue));

    private static void ReportEngine(int level) => ReportUpgrade("engine", level);

    private static void ReportBoost(int level) => ReportUpgrade("boost", level);

    private static void ReportIncome(int level) => ReportUpgrade("income", level);

    private static void ReportUpgrade(string what, int level) => EventLines.Write("upgrade.changed", ("what", what), ("level", level));

    private static void ReportUnlocked(CarSettings car) => EventLines.Write("vehicle.unlocked", ("name", car.name));
}

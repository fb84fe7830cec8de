namespace Game;

/// <summary>Writes everything that the player earns, pays and buys to the log, one line each.</summary>
public sealed class EconomyReporter : Component
{
    protected override void OnCreated()
    {
        CoinsManager.CoinsChangedEvent += ReportWallet;
        CoinsManager.GemsChangedEvent += ReportWallet;
        CoinsManager.TicketsChangedEvent += ReportWallet;
        CarParameterManager.EngineUpgradeEvent += ReportEngine;
        CarParameterManager.BoostUpgradeEvent += ReportBoost;
        CarParameterManager.CoinsBonusUpgradeEvent += ReportIncome;
        NewCarCounterManager.UnlockedCarEvent += ReportUnlocked;
    }

    protected override void OnDestroyed()
    {
        CoinsManager.CoinsChangedEvent -= ReportWallet;
        CoinsManager.GemsChangedEvent -= ReportWallet;
        CoinsManager.TicketsChangedEvent -= ReportWallet;
        CarParameterManager.EngineUpgradeEvent -= ReportEngine;
        CarParameterManager.BoostUpgradeEvent -= ReportBoost;
        CarParameterManager.CoinsBonusUpgradeEvent -= ReportIncome;
        NewCarCounterManager.UnlockedCarEvent -= ReportUnlocked;
    }

    private static void ReportWallet(uint oldValue, uint newValue)
    {
        if (CoinsManager.Instance is { } wallets)
            EventLines.Write(
                "wallet",
                ("coins", wallets.coinsValueFast),
                ("gems", wallets.gemsValueFast),
                ("tickets", wallets.ticketsValueFast)
            );
    }

    private static void ReportEngine(int level) => ReportUpgrade("engine", level);

    private static void ReportBoost(int level) => ReportUpgrade("boost", level);

    private static void ReportIncome(int level) => ReportUpgrade("income", level);

    private static void ReportUpgrade(string what, int level) => EventLines.Write("upgrade.changed", ("what", what), ("level", level));

    private static void ReportUnlocked(CarSettings car) => EventLines.Write("vehicle.unlocked", ("name", car.name));
}

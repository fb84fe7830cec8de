namespace GameContent;

/// <summary>What was bought since the last leap: the next one is to show what it does.</summary>
internal static class NewUpgrades
{
    private const string EngineKey = "engineAtLastLeap";
    private const string BoostKey = "boostAtLastLeap";

    public static (int Engine, int Boost) Now =>
        CarParameterManager.Instance is { } upgrades ? (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex) : default;

    /// <summary>Those of the last leap; before the first one nothing is new.</summary>
    public static (int Engine, int Boost) Before => (Preferences.Get(EngineKey, Now.Engine), Preferences.Get(BoostKey, Now.Boost));

    public static void Use()
    {
        var (engine, boost) = Now;
        Preferences.Set(EngineKey, engine);
        Preferences.Set(BoostKey, boost);
    }
}

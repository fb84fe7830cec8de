namespace GameContent;

/// <summary>The player's current upgrade levels.</summary>
internal static class NewUpgrades
{
    public static (int Engine, int Boost) Now =>
        CarParameterManager.Instance is { } upgrades ? (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex) : default;
}

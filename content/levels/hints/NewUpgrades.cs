namespace GameContent;

/// <summary>Despite the name of this class, it gives all current upgrade levels of the player, not only new ones.</summary>
internal static class NewUpgrades
{
    public static (int Engine, int Boost) Now =>
        CarParameterManager.Instance is { } upgrades ? (upgrades.engineUpgradeIndex, upgrades.tiresUpgradeIndex) : default;
}

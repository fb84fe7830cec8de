namespace GameContent;

/// <summary>What was bought for a car on one hill goes with it to the next.</summary>
internal sealed class KeptUpgrades : Component
{
    protected override void OnFirstFrame()
    {
        if (Car2DParameters.Instance is not { } upgrades)
            return;
        (upgrades.engineUpgradeIndexPerLevel, upgrades.boostUpgradeIndexPerLevel) = (upgrades.engineUpgradeIndex, upgrades.boostUpgradeIndex);
        upgrades.UpdateBoard();
    }
}

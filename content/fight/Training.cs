namespace GameContent;

/// <summary>What the fighter has learned against one opponent stays with him against the next.</summary>
internal sealed class Training : Component
{
    protected override void OnCreated()
    {
        if (CarParameterManager.Instance is not { } upgrades)
            return;
        upgrades.engineUpgradeIndexPerLevel = upgrades.engineUpgradeIndex;
        upgrades.tiresUpgradeIndexPerLevel = upgrades.tiresUpgradeIndex;
    }
}

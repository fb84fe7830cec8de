namespace GameContent;

/// <summary>A price that the purse cannot pay is grey.</summary>
internal sealed class PriceTint : Component
{
    public int upgrade;
    public Image? pill;

    protected override void FrameStep()
    {
        if (pill == null || TrainUpgradesManager.Instance is not { } upgrades || TrainCoinsManager.Instance is not { } wallet)
            return;
        var live = upgrades.upgradeForFreeIndex == upgrade || wallet.CanAfford(upgrades.GetUpgradePrice(upgrade));
        pill.Color = live ? ScreenLook.Sun : ScreenLook.Track;
    }
}

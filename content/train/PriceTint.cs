/*
 * Compares one upgrade's price with the wallet in each frame and colours the image to match.
 */
namespace GameContent;

/// <summary>Colours a price grey while the player can't afford it.</summary>
internal sealed class PriceTint : Component
{
    public int upgrade;
    public Image? pill;

    protected override void FrameStep()
    {
        if (pill == null || TrainUpgradesManager.Instance is not { } upgrades || TrainCoinsManager.Instance is not { } wallet)
            return;
        // The upgrade that is free at the moment counts as affordable, whatever its price.
        var canBuy = upgrades.upgradeForFreeIndex == upgrade || wallet.CanAfford(upgrades.GetUpgradePrice(upgrade));
        pill.Color = canBuy ? ScreenLook.Sun : ScreenLook.Track;
    }
}

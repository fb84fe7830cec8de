/*
 * Shows or hides the hand by working out the whole condition again on the first frame and after
 * each engine upgrade, boost upgrade or coin change, so the event arguments are not needed.
 */
namespace GameContent;

/// <summary>
/// Points to the first upgrade as soon as the player can afford it, until an upgrade has been bought.
/// </summary>
internal sealed class FirstUpgrade : Component
{
    public SceneObject hand = null!;

    protected override void OnCreated()
    {
        // These events are static and would keep a destroyed component subscribed, so each one
        // added here must also be removed in OnDestroyed.
        CarParameterManager.EngineUpgradeEvent += ShowAfterUpgrade;
        CarParameterManager.BoostUpgradeEvent += ShowAfterUpgrade;
        CoinsManager.CoinsChangedEvent += ShowAfterPayment;
        hand.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        CarParameterManager.EngineUpgradeEvent -= ShowAfterUpgrade;
        CarParameterManager.BoostUpgradeEvent -= ShowAfterUpgrade;
        CoinsManager.CoinsChangedEvent -= ShowAfterPayment;
    }

    protected override void OnFirstFrame() => Show();

    private void ShowAfterUpgrade(int level) => Show();

    private void ShowAfterPayment(uint before, uint now) => Show();

    private void Show()
    {
        var upgrades = Get<CarParameterManager>()!;
        // Without a CoinsManager the comparison with true fails and the hand stays hidden. Only
        // the engine's price is compared, not the boost's.
        hand.SetActive(
            !upgrades.AnyUpgradesWasClicked && CoinsManager.Instance?.HasCoins(upgrades.GetEngineUpgradePrice(), false, false) == true
        );
    }
}

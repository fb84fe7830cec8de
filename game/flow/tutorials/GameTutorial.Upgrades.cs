/*
 * Runs the upgrade lesson as a small state machine driven by purchase events. ThirdTutorialEnable
 * reads prices and levels from CarParameterManager or, without one, from Car2DParameters, then
 * subscribes to their events. Each purchase sets a flag and tops up the wallet for the next one.
 * Once both flags are set, ThirdTutorialUpgraded closes the lesson and may start the run. Closing
 * doesn't unsubscribe: the handlers stay attached until StopListeningToUpgrades and do nothing
 * while IsThirdTutorialEnabled is false.
 */
namespace Game;

// The tutorial at the start of the third run: the player must buy an engine and a boost upgrade to continue.
public sealed partial class GameTutorial
{
    private const int NoPrice = -1;

    /// <summary>Objects that block everything except the upgrades.</summary>
    public List<SceneObject> thirdTutorialBlockInputs = [];

    public List<GuiRectAnim> thirdTutorialAnims = [];
    public List<GuiImageAnim> thirdTutorialImageAnims = [];

    // Images that appear when the player has bought the engine or the boost upgrade.
    public List<GuiImageAnim> thirdTutorialShowWhenEngineUpgrade = [];
    public List<GuiImageAnim> thirdTutorialShowWhenBoostUpgrade = [];

    // Objects that point to the button of the upgrade that the player hasn't bought yet.
    public List<SceneObject> thirdTutorialEnableForEngineUpgrade = [];
    public List<SceneObject> thirdTutorialEnableForBoostUpgrade = [];

    private bool thirdTutorialHandEnabled;
    /// <summary>
    /// These flags mean that no purchase is needed any more, so an upgrade already owned at the
    /// start sets them too.
    /// </summary>
    private bool wasUpgradedEngine;
    private bool wasUpgradedBoost;

    private void ThirdTutorialInit()
    {
        IsThirdTutorialEnabled = false;
        thirdTutorialBlockInputs.SetActive(false);
        HideAtOnce(thirdTutorialAnims, thirdTutorialImageAnims);
        HideAtOnce([], thirdTutorialShowWhenEngineUpgrade);
        HideAtOnce([], thirdTutorialShowWhenBoostUpgrade);
        thirdTutorialEnableForEngineUpgrade.SetActive(false);
        thirdTutorialEnableForBoostUpgrade.SetActive(false);
    }

    /// <summary>Starts the tutorial of the third run. Returns false if there is nothing to teach.</summary>
    public bool ThirdTutorialEnable()
    {
        int enginePrice, boostPrice, engineLevel, boostLevel;
        if (CarParameterManager.Instance is { } upgrades)
        {
            enginePrice = upgrades.GetEngineUpgradePrice();
            engineLevel = upgrades.engineUpgradeIndex;
            boostPrice = upgrades.GetBoostUpgradePrice();
            boostLevel = upgrades.tiresUpgradeIndex;
        }
        else if (Car2DParameters.Instance is { } sideView)
        {
            enginePrice = sideView.GetEngineUpgradePrice();
            engineLevel = sideView.engineUpgradeIndex;
            // The side view has no boost step. Level 1 makes boost count as bought, so the engine
            // alone completes the tutorial.
            boostPrice = 0;
            boostLevel = 1;
        }
        else
        {
            return false;
        }
        // Engine 2 and boost 0 still starts the tutorial, engine 2 and boost 1 does not. Returning
        // before the subscriptions leaves no handlers behind.
        if (enginePrice == NoPrice || engineLevel > 0 && boostLevel > 0)
            return false;
        CarParameterManager.EngineUpgradeEvent += EngineUpgradeEvent;
        CarParameterManager.BoostUpgradeEvent += BoostUpgradeEvent;
        // Buying this bonus completes no step, but it can use up coins needed for the required
        // upgrades, so the wallet is topped up again.
        CarParameterManager.CoinsBonusUpgradeEvent += PayForTheNext;
        Car2DParameters.EngineUpgradeEvent += EngineUpgradeEvent;
        Car2DParameters.BoostUpgradeEvent += PayForTheNext;
        Car2DParameters.CoinsBonusUpgradeEvent += PayForTheNext;

        IsThirdTutorialEnabled = true;
        thirdTutorialBlockInputs.SetActive(true);
        thirdTutorialEnableForEngineUpgrade.SetActive(true);
        thirdTutorialEnableForBoostUpgrade.SetActive(true);
        // Runs after both pointers are switched on, because it hides the one that isn't needed. At
        // most one of these two calls happens, since the check above has ruled out owning both, so
        // the tutorial can't finish here.
        if (engineLevel > 0)
            ThirdTutorialUpgradedEngine();
        if (boostLevel > 0)
            ThirdTutorialUpgradedBoost();
        // Pays the full sum, not the difference: with prices 100 and 150 and 40 coins, the player
        // ends up with 290.
        if (
            CoinsManager.Instance is { } wallet
            && !wallet.HasCoins(enginePrice, false, false)
            && !wallet.HasCoins(boostPrice, false, false)
        )
            wallet.AddCoins(enginePrice + boostPrice, forceSave: true, withAnim: false);
        Show(thirdTutorialAnims, thirdTutorialImageAnims);
        return true;
    }

    public void ThirdTutorialDisable()
    {
        IsThirdTutorialEnabled = false;
        thirdTutorialHandEnabled = true;
        HandTutorialEnable(disableOnFirstHit: true);
        thirdTutorialBlockInputs.SetActive(false);
        Hide(thirdTutorialAnims, thirdTutorialImageAnims);
        Hide([], thirdTutorialShowWhenEngineUpgrade);
        Hide([], thirdTutorialShowWhenBoostUpgrade);
        thirdTutorialEnableForEngineUpgrade.SetActive(false);
        thirdTutorialEnableForBoostUpgrade.SetActive(false);
    }

    public void EngineUpgradeEvent(int level)
    {
        if (!IsThirdTutorialEnabled)
            return;
        // The flag must be set before paying, so that the engine's next level isn't counted as a
        // price to cover. If this was the last step, the tutorial is already disabled and
        // PayForTheNext returns at once.
        ThirdTutorialUpgradedEngine();
        PayForTheNext(level);
    }

    public void BoostUpgradeEvent(int level)
    {
        if (!IsThirdTutorialEnabled)
            return;
        ThirdTutorialUpgradedBoost();
        PayForTheNext(level);
    }

    /// <summary>Gives the player enough coins for the next upgrade, because he can't earn any before he has bought both upgrades.</summary>
    private void PayForTheNext(int level)
    {
        if (!IsThirdTutorialEnabled || CoinsManager.Instance is not { } wallet)
            return;
        var upgrades = CarParameterManager.Instance;
        // The maximum value takes a finished upgrade out of the comparison. With engine 300 and
        // boost 200 the result is 200; once boost is bought, it is 300.
        var price = Math.Min(
            wasUpgradedEngine ? int.MaxValue : upgrades?.GetEngineUpgradePrice() ?? Car2DParameters.Instance?.GetEngineUpgradePrice() ?? 0,
            wasUpgradedBoost ? int.MaxValue : upgrades?.GetBoostUpgradePrice() ?? 0);
        // Adds only what is missing: a price of 200 with 150 coins adds 50.
        if (price > wallet.coinsValueFast)
            wallet.AddCoins((int)(price - wallet.coinsValueFast), forceSave: true, withAnim: false);
    }

    private void ThirdTutorialUpgradedEngine()
    {
        wasUpgradedEngine = true;
        ThirdTutorialUpgraded(thirdTutorialShowWhenEngineUpgrade, thirdTutorialEnableForEngineUpgrade);
    }

    private void ThirdTutorialUpgradedBoost()
    {
        wasUpgradedBoost = true;
        ThirdTutorialUpgraded(thirdTutorialShowWhenBoostUpgrade, thirdTutorialEnableForBoostUpgrade);
    }

    private void ThirdTutorialUpgraded(List<GuiImageAnim> marks, List<SceneObject> pointers)
    {
        // The first upgrade only shows its mark and hides its pointer. The second skips that,
        // because ThirdTutorialDisable hides everything.
        if (wasUpgradedEngine && wasUpgradedBoost)
        {
            ThirdTutorialDisable();
            // If there is a power meter, the player's own touch must start the run, because that touch also stops the needle
            // of the power meter.
            if (Search.First<PowerIndicator>() == null)
                GameManager.Instance?.StartGameplay();
            return;
        }
        Show([], marks);
        pointers.SetActive(false);
    }

    private void StopListeningToUpgrades()
    {
        // Must mirror the pairs in ThirdTutorialEnable. The events are static and would otherwise
        // keep calling this object after its scene is gone. Removing a handler that was never
        // added does nothing, so this also works if the tutorial never started.
        CarParameterManager.EngineUpgradeEvent -= EngineUpgradeEvent;
        CarParameterManager.BoostUpgradeEvent -= BoostUpgradeEvent;
        CarParameterManager.CoinsBonusUpgradeEvent -= PayForTheNext;
        Car2DParameters.EngineUpgradeEvent -= EngineUpgradeEvent;
        Car2DParameters.BoostUpgradeEvent -= PayForTheNext;
        Car2DParameters.CoinsBonusUpgradeEvent -= PayForTheNext;
    }
}

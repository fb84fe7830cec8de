/*
 * Shows or hides the badge objects by comparing the prices of locked vehicles with the player's
 * coins. The first frame loads the vehicle list and detects whether the badge sits on a vehicle's
 * button. After that the badge is checked again whenever the object is enabled or a vehicle is
 * unlocked.
 */
using UI.CarSelect;

namespace Game;

/// <summary>
/// A badge that appears when the player has enough coins for a locked vehicle. On a vehicle's button, only this vehicle counts. Elsewhere,
/// any vehicle counts.
/// </summary>
public sealed class CarShopBadge : Component
{
    public SceneObject[] badgeObjects = [];

    private bool isReady;
    /// <summary>
    /// Null until the first check, so that SetBadge applies the first state even when it is false.
    /// </summary>
    private bool? badgeState;
    private CarTypeParams[] carParams = [];
    private CarTypeParams? carButtonParam;
    private bool itsButton;

    protected override void OnFirstFrame()
    {
        CarTypeController.CarUnlockedEvent += CarUnlocked;
        carParams = CarTypeController.Instance?.carParams ?? [];
        if (Get<CarSelectButton>() is { } tile)
        {
            itsButton = true;
            // Null if no entry matches the button's vehicle, and then the badge stays hidden.
            carButtonParam = Array.FindLast(carParams, entry => entry.carType == tile.carTypeEnum);
        }
        isReady = true;
        RefreshBadge();
    }

    protected override void OnEnabled() => RefreshBadge();

    protected override void OnDestroyed() => CarTypeController.CarUnlockedEvent -= CarUnlocked;

    private void CarUnlocked(CarTypeEnum carType) => RefreshBadge();

    public void RefreshBadge()
    {
        // OnEnabled can run before the first frame, when the vehicle list is still empty.
        if (isReady)
            SetBadge(itsButton ? carButtonParam is not null && CanShowBadge(carButtonParam) : Array.Exists(carParams, CanShowBadge));
    }

    public bool CanShowBadge(CarTypeParams entry) =>
        !entry.isUnlocked && CoinsManager.Instance is { } wallet && wallet.HasCoins(entry.coinsPrice, false, false);

    private void SetBadge(bool state)
    {
        if (badgeState == state)
            return;
        badgeState = state;
        badgeObjects.SetActive(state);
    }
}

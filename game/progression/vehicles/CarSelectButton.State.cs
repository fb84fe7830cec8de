using Game;

namespace UI.CarSelect;

// The part of a vehicle's button that shows whether the vehicle is locked, lent or selected.
public sealed partial class CarSelectButton
{
    /// <summary>Shows whether the vehicle is selected and whether it is unlocked.</summary>
    /// <param name="isUnlockedTemporary">Whether the vehicle is lent for one run.</param>
    public void SetButtonState(bool isUnlocked, bool isUnlockedTemporary, bool canUnlockCarByVideo)
    {
        if (carSettings is not { } car || !ShowIfAvailable(car))
            return;
        MarkSelection();
        if (shown == (isUnlocked, isUnlockedTemporary))
            return;
        shown = (isUnlocked, isUnlockedTemporary);
        var special = ItsSocial || ItsCrossPromo;
        var usable = isUnlocked || isUnlockedTemporary;
        SetTint(special || usable);
        RefreshVideoCount();
        SetLock(isUnlocked);
        lockedContent.OrNone()?.SetActive(special ? !isUnlocked : !usable);
        unlockedContent.OrNone()?.SetActive(isUnlocked);
        temporaryLockedContent.OrNone()?.SetActive(!special && !usable);
        temporaryUnlockedContent.OrNone()?.SetActive(!special && !isUnlocked && isUnlockedTemporary);
        lockedSocialContent.OrNone()?.SetActive(ItsSocial && !isUnlocked);
        lockedCrossPromoContent.OrNone()?.SetActive(ItsCrossPromo && !ItsSocial && !isUnlocked);
        foreach (var bar in valueBars)
            bar.RefreshState(special || isUnlocked, special);
    }

    /// <summary>Shows whether the vehicle is unlocked, in the racing edition.</summary>
    public void SetButtonState(bool isUnlocked)
    {
        MarkSelection();
        if (shown == (isUnlocked, false))
            return;
        shown = (isUnlocked, false);
        SetTint(isUnlocked);
        RefreshVideoCount();
        SetLock(isUnlocked);
        lockedContent.OrNone()?.SetActive(!isUnlocked);
        unlockedContent.OrNone()?.SetActive(isUnlocked);
        temporaryLockedContent.OrNone()?.SetActive(false);
        temporaryUnlockedContent.OrNone()?.SetActive(false);
        lockedSocialContent.OrNone()?.SetActive(false);
        lockedCrossPromoContent.OrNone()?.SetActive(false);
    }

    /// <summary>
    /// Shows the button and returns whether it is visible. Some vehicles are unlocked by a visit to a social network or another game. They
    /// are hidden if this visit isn't possible.
    /// </summary>
    private bool ShowIfAvailable(CarSettings car)
    {
        if (!ItsSocial && !ItsCrossPromo)
            return true;
        var available = car.IsSocialAvailable || car.IsCrossPromoAvailable;
        Object.SetActive(available);
        return available;
    }

    private void MarkSelection()
    {
        if (selectedObjects.Length == 0 && unselectedObjects.Length == 0)
            return;
        var selected = NewCarCounterManager.Instance?.SelectedCarID == Index;
        selectedObjects.SetActive(selected);
        unselectedObjects.SetActive(!selected);
    }

    private void SetTint(bool bright)
    {
        carImage.OrNone()?.Color = bright ? unlockColor : lockedColor;
        carImageTall.OrNone()?.Color = bright ? unlockColor : lockedColor;
    }

    private void SetLock(bool isUnlocked)
    {
        lockedObjects.SetActive(!isUnlocked);
        unlockedObjects.SetActive(isUnlocked);
    }

    /// <summary>Shows the decorations for the social network or game whose visit unlocks the vehicle, and removes all others.</summary>
    private void ShowProducts()
    {
        foreach (var product in productObjects)
            product.objects.SetActive(false);
        if (!ItsSocial && !ItsCrossPromo)
            return;
        foreach (var product in productObjects)
        {
            if (product.Suits(carSettings!))
                ShowProduct(product);
            else
                Discard(product.objects);
        }
    }

    private void ShowProduct(SceneObjectPerProduct product)
    {
        var icon = IconTrans;
        icon.OrNone()?.LocalPosition += product.iconPosDiff;
        foreach (var entry in product.objects)
        {
            if (icon is null || !entry.AllAbove<Transform>().Contains(icon))
                entry.Transform.LocalPosition += product.iconPosDiff;
            entry.SetActive(true);
        }
        product.OnObjectsActivated.Raise();
    }

    /// <summary>
    /// Players unlock some vehicles by visiting a social network or another game. These are the decorations of such a vehicle's button, for
    /// one network or game.
    /// </summary>
    public sealed class SceneObjectPerProduct
    {
        public SocialTypeEnum socialType = SocialTypeEnum.NONE;
        public DisplayAppEnumType crossPromoType = DisplayAppEnumType.NONE;

        /// <summary>Offset of the vehicle's picture, to make room for the decorations.</summary>
        public Vector3 iconPosDiff = new(75, 0, 0);

        public SceneObject[] objects = [];
        public SceneEvent OnObjectsActivated = new();

        internal bool Suits(CarSettings car) =>
            car.ItsSocial && socialType == car.socialType || car.ItsCrossPromo && crossPromoType == car.crossPromoType;
    }
}

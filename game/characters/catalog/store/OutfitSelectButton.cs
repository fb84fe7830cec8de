/*
 * Binds a store button to one piece of clothing, which a tap tries to buy while it is locked.
 */
using Game.Character.Outfit;

namespace Game.Character;

public sealed class OutfitSelectButton : CatalogButton
{
    public OutfitManager.OutfitItemParameters? itemParams { get; private set; }

    public void Init(int number, OutfitManager.OutfitItemParameters item)
    {
        itemParams = item;
        Show(number, item);
    }

    public override void ButtonClicked()
    {
        if (itemParams is not { } item || OutfitManager.Instance is not { } outfits)
            return;
        if (!item.IsUnlocked)
        {
            Play(buttonClipLocked);
            outfits.TryUnlockOutfitItem(item);
        }
        else
        {
            Play(buttonClipUnlocked);
            // Tapping a worn item takes it off again and leaves its group empty.
            outfits.SwitchSelectionOutfitItem(item);
        }
    }
}

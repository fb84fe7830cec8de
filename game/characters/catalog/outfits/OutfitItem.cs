using static Game.Character.Outfit.OutfitEnums;

namespace Game.Character.Outfit;

/// <summary>A wearable item on a character. Visible only while it is worn.</summary>
public sealed class OutfitItem : Component
{
    public OutfitItemEnum itemType;
    public SceneObject?[] enableOnSelected = [];

    /// <summary>Objects that this piece hides, such as the hair under a helmet.</summary>
    public SceneObject?[] disableOnSelected = [];

    protected override void OnCreated()
    {
        OutfitManager.OutfitItemSelectedEvent += OutfitItemSelected;
        RefreshObjectState(OutfitManager.Instance?.GetOutfitItem(itemType) is { IsSelected: true });
    }

    protected override void OnDestroyed() => OutfitManager.OutfitItemSelectedEvent -= OutfitItemSelected;

    public void OutfitItemSelected(OutfitManager.OutfitItemParameters item, bool worn)
    {
        if (item.itemType == itemType)
            RefreshObjectState(worn);
    }

    public void RefreshObjectState(bool worn)
    {
        Object.SetActive(worn);
        enableOnSelected.SetActive(worn);
        disableOnSelected.SetActive(!worn);
    }
}

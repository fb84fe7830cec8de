namespace Game.Character.Outfit;

/// <summary>Dresses the character when it appears.</summary>
public sealed class OutfitLoader : Component
{
    protected override void OnFirstFrame() => OutfitManager.Instance?.UpdateUsedOutfitItems();

    /// <summary>Shows or hides all clothes. For code that builds character templates.</summary>
    public void EDITOR_SetAllItemsState(bool shown)
    {
        foreach (var item in AllBelow<OutfitItem>(inactive: true))
            item.Object.SetActive(shown);
    }
}

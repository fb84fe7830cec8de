/*
 * Builds the clothing page once, when the panel is created, from the groups and items of
 * OutfitManager. BuildRows copies a row template for the groups, adds a button for each item and
 * then fills in the buttons. Afterwards the panel only listens to the static outfit events and
 * refreshes the buttons until it is destroyed.
 */
using Game.Character.Outfit;
using static Game.Character.Outfit.OutfitEnums;

namespace Game.Character;

/// <summary>The clothes in the store, with one row for each part of the body.</summary>
public sealed class OutfitItemsPanel : CatalogPanel<OutfitItemsPanel, OutfitSelectButton>
{
    public OutfitGroupEnum[] groupOrders =
    [
        OutfitGroupEnum.head,
        OutfitGroupEnum.chest,
        OutfitGroupEnum.back,
        OutfitGroupEnum.elbow,
        OutfitGroupEnum.knee,
    ];

    /// <summary>Template of a row of clothes for one part of the body.</summary>
    public SceneObject? groupContaigner;

    public IReadOnlyList<OutfitSelectButton> outfitButtons => buttons;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (originButton != null && groupContaigner != null && OutfitManager.Instance is { } outfits)
            BuildRows(groupContaigner, outfits);
        OutfitManager.OutfitItemSelectedEvent += Refresh;
        OutfitManager.OutfitItemUnlockedEvent += Refresh;
    }

    protected override void OnDestroyed()
    {
        OutfitManager.OutfitItemSelectedEvent -= Refresh;
        OutfitManager.OutfitItemUnlockedEvent -= Refresh;
    }

    private void BuildRows(SceneObject model, OutfitManager outfits)
    {
        model.SetActive(false);
        var row = AddRow(model);
        var current = groupOrders.Length > 0 ? groupOrders[0] : default;
        var items = new List<OutfitManager.OutfitItemParameters>();
        foreach (var group in groupOrders)
        {
            foreach (var item in outfits.GetOutfitItemsByGroup(group))
            {
                // A row is added when the first item of a new group turns up, so a later group
                // without items gets no row. With items for head and chest only, two rows are
                // made: one before the loop, one at the first chest item.
                if (group != current)
                {
                    row = AddRow(model);
                    current = group;
                }
                AddButton(row);
                items.Add(item);
            }
        }
        // Items were collected in the order of the buttons, so equal positions belong together.
        for (var i = 0; i < items.Count; i++)
        {
            buttons[i].Init(i, items[i]);
            buttons[i].Object.SetActive(true);
        }
    }

    private static Transform AddRow(SceneObject model)
    {
        var row = Copy(model, model.Transform.Parent);
        row.SetActive(true);
        return row.Transform;
    }

    private void Refresh(OutfitManager.OutfitItemParameters item, bool worn) => RefreshButtons();

    private void Refresh(OutfitManager.OutfitItemParameters item) => RefreshButtons();
}

/*
 * Keeps one list of clothing entries and remembers, for each body group, the ID of the single worn
 * item. The Select, Unselect and Switch methods end in SetSelectedOutfitItemID, which updates the
 * cached ID, writes it to the preferences and then raises OutfitItemSelectedEvent for the whole
 * group. OutfitItem objects and the store listen to that event, so nothing here touches scene
 * objects directly. Groups are collected and sorted on first use and then kept, and the nested
 * OutfitItemParameters asks the singleton whether it is worn.
 */
using static Game.Character.Outfit.OutfitEnums;

namespace Game.Character.Outfit;

/// <summary>Manages the character's clothes: which exist, which are worn, and what they cost.</summary>
public sealed class OutfitManager : BehaviourSingleton<OutfitManager>
{
    private const string SelectedKey = "it_s_";
    private const string UnlockedKey = "it_u_";
    /// <summary>
    /// Marks an empty group. It has to be negative because 0 is a real item ID, crown.
    /// </summary>
    private const int Nothing = -1;

    private static readonly OutfitGroupEnum[] Groups = Enum.GetValues<OutfitGroupEnum>();

    public OutfitItemParameters[] items = [];

    /// <summary>Whether the character puts on a piece of clothing as soon as the player has bought it.</summary>
    public bool useAfterUnlock = true;

    /// <summary>
    /// Filled by GetOutfitItemsByGroup on first use and not rebuilt, so a later change to items
    /// does not reach a group that was already asked for. Callers get the cached array itself and
    /// must not reorder it.
    /// </summary>
    private readonly Dictionary<OutfitGroupEnum, OutfitItemParameters[]> itemsByGroup = [];
    private readonly Dictionary<OutfitGroupEnum, int> selectedByGroup = [];

    public static event Action<OutfitItemParameters>? OutfitItemUnlockedEvent;

    /// <summary>Raised when a piece of clothing is put on (true) or taken off (false).</summary>
    public static event Action<OutfitItemParameters, bool>? OutfitItemSelectedEvent;

    public OutfitItemParameters[] Items => items;

    public OutfitItemParameters? GetOutfitItem(OutfitItemEnum type) => Array.Find(items, item => item.itemType == type);

    public OutfitItemParameters[] GetOutfitItemsByGroup(OutfitGroupEnum group)
    {
        if (itemsByGroup.TryGetValue(group, out var known))
            return known;
        var found = Array.FindAll(items, item => item.groupType == group);
        Array.Sort(found, CatalogEntry.Compare);
        return itemsByGroup[group] = found;
    }

    public int GetSelectedOutfitItemID(OutfitGroupEnum group)
    {
        // The preference is read once per group. For head the key is it_s_0, and a missing entry
        // gives -1, which is cached as well.
        if (!selectedByGroup.TryGetValue(group, out var selected))
            selectedByGroup[group] = selected = Preferences.Get(KeyOf(SelectedKey, (int)group), Nothing);
        return selected;
    }

    private static string KeyOf(string key, int number) =>
        string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{key}{number}");

    public bool IsOutfitItemSelected(OutfitItemParameters? item) =>
        item is not null && GetSelectedOutfitItemID(item.groupType) == item.ItemPrefsID;

    public void SetSelectedOutfitItemID(OutfitItemParameters? item, bool deselect)
    {
        if (item is null)
            return;
        // Putting on armorHelmet (5) while baseballCap (1) is worn replaces 1 by 5 under the head
        // key, so the old item needs no separate removal. Asking for what is already stored ends
        // below without an event.
        var wanted = deselect ? Nothing : item.ItemPrefsID;
        if (wanted == GetSelectedOutfitItemID(item.groupType))
            return;
        // The cache must change before the update, because IsOutfitItemSelected reads it to decide
        // which item is reported as worn.
        selectedByGroup[item.groupType] = wanted;
        Preferences.Set(KeyOf(SelectedKey, item.GroupPrefsID), wanted);
        UpdateUsedOutfitItemsByGroup(item.groupType);
    }

    public void SelectOutfitItem(OutfitItemEnum type) => SelectOutfitItem(GetOutfitItem(type));

    public void SelectOutfitItem(OutfitItemParameters? item) => SetSelectedOutfitItemID(item, false);

    public void UnselectOutfitItem(OutfitItemEnum type) => UnselectOutfitItem(GetOutfitItem(type));

    public void UnselectOutfitItem(OutfitItemParameters? item) => SetSelectedOutfitItemID(item, true);

    public void SwitchSelectionOutfitItem(OutfitItemEnum type) => SwitchSelectionOutfitItem(GetOutfitItem(type));

    /// <summary>Takes the piece of clothing off if it is worn, otherwise puts it on.</summary>
    public void SwitchSelectionOutfitItem(OutfitItemParameters? item) => SetSelectedOutfitItemID(item, item is { IsSelected: true });

    public bool TryUnlockOutfitItem(OutfitItemEnum type) => TryUnlockOutfitItem(GetOutfitItem(type));

    public bool TryUnlockOutfitItem(OutfitItemParameters? item)
    {
        if (item is null || !item.TryUnlock())
            return false;
        // The result reports the purchase only, so it is true even when the item is not put on.
        if (useAfterUnlock)
            SelectOutfitItem(item);
        return true;
    }

    /// <summary>Tells all wearable objects whether they are worn.</summary>
    public void UpdateUsedOutfitItems()
    {
        foreach (var group in Groups)
            UpdateUsedOutfitItemsByGroup(group);
    }

    public void UpdateUsedOutfitItemsByGroup(OutfitGroupEnum group)
    {
        // The worn item is reported last. Taking off one helmet shows the hair that it hid, and
        // the later message for the new helmet must hide it again.
        OutfitItemParameters? worn = null;
        foreach (var item in GetOutfitItemsByGroup(group))
        {
            if (IsOutfitItemSelected(item))
                worn = item;
            else
                OutfitItemSelectedEvent?.Invoke(item, false);
        }
        if (worn is not null)
            OutfitItemSelectedEvent?.Invoke(worn, true);
    }

    /// <summary>Adds a list entry for every kind of clothing that has none yet. Only used while scenes are built.</summary>
    public void EDITOR_AddMissingItems()
    {
        var all = new List<OutfitItemParameters>(items);
        foreach (var type in Enum.GetValues<OutfitItemEnum>())
        {
            if (GetOutfitItem(type) is not null)
                continue;
            all.Add(new OutfitItemParameters { itemType = type });
            EngineLog.Info("Added item: " + type);
        }
        all.Sort(static (a, b) => a.itemType.CompareTo(b.itemType));
        foreach (var item in all)
            item.name = item.itemType.ToString();
        items = [.. all];
    }

    /// <summary>One piece of clothing.</summary>
    public sealed class OutfitItemParameters : CatalogEntry
    {
        public string name = "";
        public OutfitGroupEnum groupType;
        public OutfitItemEnum itemType;

        public int GroupPrefsID => (int)groupType;

        public int ItemPrefsID => (int)itemType;

        public override bool IsSelected => IsInstanceNotNull && Instance!.IsOutfitItemSelected(this);

        /// <summary>
        /// Gives for example it_u_101 for armorChest. The constant needs its class name, because
        /// this property hides it here.
        /// </summary>
        private protected override string UnlockedKey => KeyOf(OutfitManager.UnlockedKey, ItemPrefsID);

        private protected override void RaiseUnlocked() => OutfitItemUnlockedEvent?.Invoke(this);
    }
}

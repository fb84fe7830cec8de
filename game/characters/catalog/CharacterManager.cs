/*
 * Keeps the catalogue sorted and stores the chosen character's prefsName, while CharacterLoader
 * does the loading. SelectCharacter records the choice, clears the loaded state and raises
 * CharacterSelectedStateEvent; the loader reacts and answers with CharacterLoaded or
 * CharacterLoadedFail. The loader has to be subscribed before a selection is made: it subscribes
 * when created and calls SelectDefaultOrLastCharacter in its first frame.
 */
namespace Game.Character;

/// <summary>The catalogue of characters, and which of them the player has chosen.</summary>
public sealed class CharacterManager : BehaviourSingleton<CharacterManager>
{
    public const string TemplatePathScheme = "Characters/{0}";

    private const string SelectedKey = "char_s";
    private const string UnlockedKey = "char_u_";

    public CharaterParameters[] characters = [];

    /// <summary>Whether a character is selected as soon as the player has bought it.</summary>
    public bool useAfterUnlock = true;

    private readonly PrefsValue _selected = new(SelectedKey, "");
    private bool itemsNeedSort = true;

    public static event Action<CharaterParameters>? CharacterUnlockedEvent;

    /// <summary>Raised when a character is selected (true) or deselected (false).</summary>
    public static event Action<CharaterParameters, bool>? CharacterSelectedStateEvent;

    public static event Action<CharacterContaigner>? CharacterLoadedEvent;

    public CharaterParameters? CurrentCharacterParameters { get; private set; }

    /// <summary>Whether the selected character is loaded. No run starts before that.</summary>
    public bool IsCharacterContaignerLoaded { get; private set; }

    public CharacterContaigner? CurrentCharacterContaigner { get; private set; }

    public string SelectedCharacterPrefsName
    {
        get => _selected.ValueString;
        private set => _selected.ValueString = value;
    }

    public CharaterParameters[] Characters
    {
        get
        {
            if (itemsNeedSort)
            {
                itemsNeedSort = false;
                // Sorts a copy, so the array that was assigned keeps its order. An array assigned
                // after the first read isn't sorted.
                characters = [.. characters];
                Array.Sort(characters, CatalogEntry.Compare);
            }
            return characters;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Without a free entry, the first one in sorted order becomes free, so a non-empty
        // catalogue has a character to fall back on. Free entries sort first, so the order stays
        // valid.
        if (characters.Length > 0 && !Array.Exists(characters, static one => one.isDefaultUnlocked))
            Characters[0].isDefaultUnlocked = true;
    }

    /// <summary>
    /// Falls back from the stored choice to the first free entry, then to the first entry; null
    /// means an empty catalogue.
    /// </summary>
    public CharaterParameters? GetSelectedCharacter() =>
        Array.Find(Characters, IsCharacterSelected)
        ?? Array.Find(Characters, static one => one.isDefaultUnlocked)
        ?? (Characters.Length > 0 ? Characters[0] : null);

    public bool SelectCharacter(CharaterParameters character) => SelectCharacter(character, false);

    /// <summary>Selects a character. If force is true, reloads it even if it is already selected.</summary>
    public bool SelectCharacter(CharaterParameters character, bool force)
    {
        var current = CurrentCharacterParameters;
        if (!force && current is not null && current.prefsName == character.prefsName)
            return false;
        // Raised before the stored name changes, so listeners still see the old character as
        // selected. A forced reload sends false and then true for the same character.
        if (current is not null)
            CharacterSelectedStateEvent?.Invoke(current, false);
        SelectedCharacterPrefsName = character.prefsName;
        // Cleared before the event, because a load that finishes inside a listener sets these
        // fields again through CharacterLoaded.
        IsCharacterContaignerLoaded = false;
        CurrentCharacterContaigner = null;
        CurrentCharacterParameters = character;
        CharacterSelectedStateEvent?.Invoke(character, true);
        return true;
    }

    public void SelectDefaultOrLastCharacter()
    {
        // Forced, so the loader gets its event even if this character is already current.
        if (GetSelectedCharacter() is { } character)
            SelectCharacter(character, true);
    }

    public bool IsCharacterSelected(CharaterParameters? character) =>
        character is not null && character.prefsName == SelectedCharacterPrefsName;

    public bool TryUnlockCharacter(CharaterParameters? character)
    {
        if (character is null || !character.TryUnlock())
            return false;
        if (useAfterUnlock)
            SelectCharacter(character);
        return true;
    }

    public void CharacterLoaded(CharacterContaigner container)
    {
        IsCharacterContaignerLoaded = true;
        CurrentCharacterContaigner = container;
        CharacterLoadedEvent?.Invoke(container);
    }

    public void CharacterLoadedFail()
    {
        IsCharacterContaignerLoaded = false;
        CurrentCharacterContaigner = null;
        // With no current character, SelectCharacter accepts the same one again without force. The
        // stored name stays, so GetSelectedCharacter still finds the choice.
        CurrentCharacterParameters = null;
    }

    /// <summary>One character of the catalogue.</summary>
    public sealed class CharaterParameters : CatalogEntry
    {
        /// <summary>Name of the template in the "Characters/" folder.</summary>
        public string name = "";

        /// <summary>Key under which selection and purchase are stored.</summary>
        public string prefsName = "";

        public override bool IsSelected => IsInstanceNotNull && Instance!.IsCharacterSelected(this);

        /// <summary>
        /// A prefsName of "a" gives "char_u_a", so changing a prefsName loses the purchase stored
        /// under the old one.
        /// </summary>
        private protected override string UnlockedKey => CharacterManager.UnlockedKey + prefsName;

        private protected override void RaiseUnlocked() => CharacterUnlockedEvent?.Invoke(this);
    }
}

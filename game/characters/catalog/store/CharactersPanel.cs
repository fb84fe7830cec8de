/*
 * Creates one store button per character when the panel is created, and redraws them whenever a
 * character's selection changes or a character is unlocked.
 */
namespace Game.Character;

/// <summary>The characters in the store.</summary>
public sealed class CharactersPanel : CatalogPanel<CharactersPanel, CharacterSelectButton>
{
    public IReadOnlyList<CharacterSelectButton> characterButtons => buttons;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (originButton.OrNone()?.Transform.Parent is { } row && CharacterManager.Instance is { } characters)
        {
            foreach (var _ in characters.Characters)
                AddButton(row);
            // One button was added per character, so index i means the same character in both
            // lists.
            for (var i = 0; i < buttons.Count; i++)
            {
                buttons[i].Init(i, characters.Characters[i]);
                buttons[i].Object.SetActive(true);
            }
        }
        CharacterManager.CharacterSelectedStateEvent += Refresh;
        CharacterManager.CharacterUnlockedEvent += Refresh;
    }

    protected override void OnDestroyed()
    {
        // The events are static and would otherwise keep calling the destroyed panel.
        CharacterManager.CharacterSelectedStateEvent -= Refresh;
        CharacterManager.CharacterUnlockedEvent -= Refresh;
    }

    private void Refresh(CharacterManager.CharaterParameters character, bool selected) => RefreshButtons();

    private void Refresh(CharacterManager.CharaterParameters character) => RefreshButtons();
}

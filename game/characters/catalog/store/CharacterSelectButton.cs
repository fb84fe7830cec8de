/*
 * Binds a store button to one character: Init stores and shows it, and a tap tries to buy a locked
 * character or select an owned one.
 */
namespace Game.Character;

public sealed class CharacterSelectButton : CatalogButton
{
    public CharacterManager.CharaterParameters? characterParams { get; private set; }

    public void Init(int number, CharacterManager.CharaterParameters character)
    {
        characterParams = character;
        Show(number, character);
    }

    public override void ButtonClicked()
    {
        if (characterParams is not { } character || CharacterManager.Instance is not { } characters)
            return;
        if (!character.IsUnlocked)
        {
            Play(buttonClipLocked);
            characters.TryUnlockCharacter(character);
        }
        else
        {
            // The selection runs first, because its result picks the sound.
            Play(characters.SelectCharacter(character) ? buttonClipUnlocked : ClipType.buttonInactive);
        }
    }
}

namespace Game.Character;

/// <summary>The catalogue of characters.</summary>
public class CharacterManager : BehaviourSingleton<CharacterManager>
{
    public static event Action<CharacterContaigner>? CharacterLoadedEvent;

    public bool IsCharacterContaignerLoaded { get; protected set; }

    protected static void RaiseCharacterLoaded(CharacterContaigner character) => CharacterLoadedEvent?.Invoke(character);
}

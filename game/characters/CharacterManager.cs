namespace Game;

/// <summary>The catalogue of characters.</summary>
public class CharacterManager : BehaviourSingleton<CharacterManager>
{
    public bool IsCharacterContaignerLoaded { get; protected set; }
}

namespace Game;

/// <summary>The buttons of the play menu that choose how a level's first run begins.</summary>
public class PreGameplayBoard : BehaviourSingleton<PreGameplayBoard>
{
    public bool isShown { get; protected set; }

    public void StartPreGameplay()
    {
    }
}

namespace Game;

/// <summary>The mini-games in the doctor's practice.</summary>
public class MiniGameManager : BehaviourSingleton<MiniGameManager>
{
    public void StartMiniGame()
    {
    }
}

namespace Game;

/// <summary>Asks the player to rate the game.</summary>
public class RateMeController : BehaviourSingleton<RateMeController>
{
    public bool CanShowRateMe => false;
}

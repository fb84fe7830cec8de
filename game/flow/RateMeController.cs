namespace Game;

/// <summary>Asks the player to rate the game.</summary>
public class RateMeController : BehaviourSingleton<RateMeController>
{
    /// <summary>A win has armed the question for the next reload.</summary>
    public static bool forceShowRateMe;

    public bool SHOW_ONLY_ON_WIN;

    public bool CanShowRateMe => false;
}

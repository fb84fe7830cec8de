namespace Game;

/// <summary>How a flying hero behaves in a level.</summary>
public sealed class SuperheroParameters
{
    public float gravityMultiplier = 1;

    /// <summary>Multiplies the upward force in flight.</summary>
    public float forceYMultiplier = 1;

    /// <summary>Multiplies the forward force in flight.</summary>
    public float forceZMultiplier = 1;

    /// <summary>The hero uses hard mode once the player has completed all levels this many times.</summary>
    public int enableHardModeFromGameLoop = 1;
}

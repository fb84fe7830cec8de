namespace Game;

/// <summary>How a flying hero behaves in a level.</summary>
public sealed class SuperheroParameters
{
    /// <summary>Factor of gravity.</summary>
    public float gravityMultiplier = 1;

    /// <summary>Factor of the lift.</summary>
    public float forceYMultiplier = 1;

    /// <summary>Factor of the forward force.</summary>
    public float forceZMultiplier = 1;

    /// <summary>Round through all levels from which the hero uses hard mode.</summary>
    public int enableHardModeFromGameLoop = 1;
}

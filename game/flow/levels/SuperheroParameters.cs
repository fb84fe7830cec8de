namespace Game;

/// <summary>How a flying hero flies in a level.</summary>
public sealed class SuperheroParameters
{
    public float gravityMultiplier = 1;
    public float forceYMultiplier = 1;
    public float forceZMultiplier = 1;

    /// <summary>The pass through all levels from which the hero flies in hard mode.</summary>
    public int enableHardModeFromGameLoop = 1;
}

namespace Game;

/// <summary>The ramp that the player draws.</summary>
public class LineCreator : Component
{
    /// <summary>The next attempt begins with the ramp before the last one.</summary>
    public static bool RevertLastLinesAndCreateIt;
}

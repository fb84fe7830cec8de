namespace Game;

/// <summary>The ramp that the player draws.</summary>
public class LineCreator : Component
{
    /// <summary>The next attempt begins with the ramp before the last one.</summary>
    public static bool RevertLastLinesAndCreateIt;

    /// <summary>Pieces earned by videos.</summary>
    public static int VideoChunkCount => Preferences.Get("VideoChunkCount", 0);
}

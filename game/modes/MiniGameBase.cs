namespace Game;

/// <summary>What the last mini-game has brought.</summary>
public class MiniGameBase : Component
{
    public static float collectedReward { get; protected set; }

    /// <summary>1 when it was played to its end.</summary>
    public static float MiniGameProgress { get; protected set; }
}

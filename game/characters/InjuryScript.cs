namespace Game;

/// <summary>A bone that can break.</summary>
public class InjuryScript : Component
{
    /// <summary>Of any bone, in seconds since the level loaded.</summary>
    public static double lastHitTime { get; protected set; } = double.NegativeInfinity;
}

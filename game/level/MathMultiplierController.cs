namespace Game;

/// <summary>The level has walls with sums; only its presence counts for others.</summary>
public class MathMultiplierController : BehaviourSingleton<MathMultiplierController>
{
    /// <summary>How far the gates stand to the sides.</summary>
    public float MinMaxPosDiffX { get; protected set; }
}

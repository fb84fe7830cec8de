namespace Game;

/// <summary>The needle of the result page that swings over the multiplier values.</summary>
public class MultiplierIndicator : Component
{
    /// <summary>Where the needle stands along its swing, 0 to 1.</summary>
    public float positionFactor { get; protected set; }

    /// <summary>The value it points at.</summary>
    public int powerMultiplierIndex { get; protected set; }

    public float TotalAnimationSpeed { get; protected set; }
}

namespace Game;

/// <summary>Drags an object sideways, and the vehicle on it.</summary>
public class TransformMoveOnInput : Component
{
    public static bool CanMove { get; protected set; }

    /// <summary>1: full speed. Others may lower it.</summary>
    public float externalMoveSpeedFactor { get; set; } = 1;
}

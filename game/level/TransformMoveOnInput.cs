namespace Game;

/// <summary>Drags an object sideways, and the vehicle on it.</summary>
public class TransformMoveOnInput : Component
{
    public static bool CanMove { get; protected set; }
}

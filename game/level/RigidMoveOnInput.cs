namespace Game;

/// <summary>Steers the player's body sideways before the jump.</summary>
public class RigidMoveOnInput : Component
{
    public static bool CanMove { get; protected set; }
}

namespace Game;

/// <summary>Keys that stand for buttons.</summary>
public class KeyboardHandler : Component
{
    public static bool IsKeyDown { get; protected set; }
}

/*
 * Holds static flags about the finish, writable only by this class and its subclasses.
 */
namespace Game;

/// <summary>The level's finish target.</summary>
public class FinishTarget : Component
{
    public static bool IsDone { get; protected set; }

    public static bool IsShredding { get; protected set; }
}

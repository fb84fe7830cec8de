/*
 * Tracks a finger's press; PlayerInput drops Ended fingers at the next BeginFrame.
 */
namespace Stage;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
}

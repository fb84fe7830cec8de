/*
 * Selects what PlayerInput.Apply does with an InputEvent's Id and Value.
 */
namespace Stage;

internal enum InputKind
{
    Down,
    Move,
    Up,
    KeyDown,
    KeyUp,
    Wheel,
    StickX,
    StickY,
    ReleaseAll,
}

/*
 * Decides which branch of WindowInput.Take handles a WindowEvent, and so what its Code means.
 */
namespace Stage;

internal enum WindowEventKind
{
    MouseMoved,
    MouseDown,
    MouseUp,
    Wheel,
    FingerDown,
    FingerMoved,
    FingerUp,
    KeyDown,
    KeyUp,
    ButtonDown,
    ButtonUp,
    StickMoved,
    FocusGained,
    FocusLost,
    Minimised,
    Restored,
    CloseAsked,
}

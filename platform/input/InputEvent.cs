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

/// <summary>One change of a device, in the order in which it came.</summary>
/// <param name="Id">The finger, or the key.</param>
internal readonly record struct InputEvent(InputKind Kind, int Id, Vector2 Value);

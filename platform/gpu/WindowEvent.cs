namespace Stage;

/// <summary>Something that happened to the window or its input devices.</summary>
/// <param name="Position">Position of the mouse or finger in units of the 1080 x 1920 screen, from the lower left. For a mouse wheel, how
/// far it was turned. For a gamepad's stick, its position from -1 to 1.</param>
/// <param name="Code">Number of the mouse button, finger, key or gamepad button.</param>
internal readonly record struct WindowEvent(WindowEventKind Kind, Vector2 Position = default, long Code = 0);

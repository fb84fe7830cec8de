namespace Stage;

/// <summary>Something that happened to the window or its input devices.</summary>
/// <param name="Position">
/// In units of the 1080 x 1920 screen, from the lower left. Positions outside the screen are over the bars. For a wheel, how far it turned;
/// for a stick, its position.
/// </param>
/// <param name="Code">Mouse button from 0, finger, key or gamepad button.</param>
internal readonly record struct WindowEvent(WindowEventKind Kind, Vector2 Position = default, long Code = 0, string Text = "");

namespace Stage;

/// <summary>Something that happened to the window or its input devices.</summary>
/// <param name="Position">In units of the 1080 x 1920 screen, from the lower left; outside it over the bars. For the wheel its
/// way, for a stick its place.</param>
/// <param name="Code">Mouse button from 0, finger, key or gamepad button.</param>
internal readonly record struct WindowEvent(WindowEventKind Kind, Vector2 Position = default, long Code = 0, string Text = "");

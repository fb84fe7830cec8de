namespace Stage;

/// <summary>
/// A simulated finger that presses and drags things when the player uses the keyboard. The game treats it like a real finger.
/// </summary>
public static class KeyFinger
{
    public static void Down(Vector2 point) => Send(InputKind.Down, point);

    public static void Move(Vector2 point) => Send(InputKind.Move, point);

    public static void Up() => Send(InputKind.Up, default);

    private static void Send(InputKind kind, Vector2 point) => PlayerInput.Take(new InputEvent(kind, Finger.Keys, point));
}

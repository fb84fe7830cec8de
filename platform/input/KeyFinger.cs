namespace Stage;

/// <summary>A finger that is moved by keys. From the next frame on, its events are treated like those of a real one.</summary>
public static class KeyFinger
{
    public static void Down(Vector2 point) => Send(InputKind.Down, point);

    public static void Move(Vector2 point) => Send(InputKind.Move, point);

    public static void Up() => Send(InputKind.Up, default);

    private static void Send(InputKind kind, Vector2 point) => PlayerInput.Take(new InputEvent(kind, Finger.Keys, point));
}

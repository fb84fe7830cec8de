namespace Stage;

/// <summary>A simulated finger for tests and scripts. The game treats it like a real finger.</summary>
public sealed class ScriptedPointer
{
    private readonly int _finger;

    internal ScriptedPointer(int finger = Finger.Mouse) => _finger = finger;

    public void Down(float x, float y) => Send(InputKind.Down, new Vector2(x, y));

    public void Move(float x, float y) => Send(InputKind.Move, new Vector2(x, y));

    public void Up() => Send(InputKind.Up, default);

    private void Send(InputKind kind, Vector2 point) => PlayerInput.Take(new InputEvent(kind, _finger, point));
}

namespace Stage;

/// <summary>A finger for tests and scripts. From the next frame on, its events are treated like those of a real one.</summary>
public sealed class ScriptedPointer
{
    private readonly int _finger;

    internal ScriptedPointer(int finger = Finger.Mouse) => _finger = finger;

    public void Down(float x, float y) => Send(InputKind.Down, new Vector2(x, y));

    public void Move(float x, float y) => Send(InputKind.Move, new Vector2(x, y));

    public void Up() => Send(InputKind.Up, default);

    private void Send(InputKind kind, Vector2 point) => PlayerInput.Take(new InputEvent(kind, _finger, point));
}

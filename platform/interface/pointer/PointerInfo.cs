namespace Stage;

/// <summary>The finger that caused an event, and its position on the screen.</summary>
public readonly record struct PointerInfo(int Finger, Vector2 Position);

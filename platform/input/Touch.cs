namespace Stage;

/// <summary>The state of one finger in this frame. If no finger is down, the mouse counts as one.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Movement, TouchPhase Phase);

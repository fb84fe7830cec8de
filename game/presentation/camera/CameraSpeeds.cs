namespace Game;

/// <summary>How fast the camera turns, and how fast its field of view and its distance change. Null keeps the current speed.</summary>
internal readonly record struct CameraSpeeds(float? Turn, float? View, float? Offset)
{
    public static readonly CameraSpeeds Unchanged = default;
}

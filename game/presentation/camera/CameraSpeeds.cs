namespace Game;

/// <summary>How fast the camera rig turns, its field of view changes and its holder moves. Null keeps the current speed.</summary>
internal readonly record struct CameraSpeeds(float? Turn, float? View, float? Offset)
{
    public static readonly CameraSpeeds Unchanged = default;
}

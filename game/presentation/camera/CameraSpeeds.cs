namespace Game;

/// <summary>How fast the rig turns, its view widens and its holder moves; none stays as it is.</summary>
internal readonly record struct CameraSpeeds(float? Turn, float? View, float? Offset)
{
    public static readonly CameraSpeeds Unchanged = default;
}

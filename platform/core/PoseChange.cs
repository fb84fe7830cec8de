namespace Stage;

[Flags]
internal enum PoseChange
{
    Position = 1,
    Rotation = 2,
    Scale = 4,

    /// <summary>A parent of the object has moved.</summary>
    Above = 8,
}

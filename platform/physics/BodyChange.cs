namespace Stage;

/// <summary>What has changed in a body since the simulation was last updated.</summary>
[Flags]
internal enum BodyChange
{
    None = 0,
    Presence = 1,
    Mass = 2,
    Center = 4,
    Pose = 8,
    Teleport = 16,
    Scale = 32,
    Move = 64,

    /// <summary>A collider has moved relative to the body, because an object between the two in the object tree has moved.</summary>
    Colliders = 128,
}

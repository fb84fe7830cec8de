namespace Stage;

/// <summary>Changes of a collider that the simulation does not know yet.</summary>
[Flags]
internal enum ColliderChange
{
    None = 0,

    /// <summary>Size, or position relative to the body.</summary>
    Place = 1,

    /// <summary>Whether the collider is active, solid or a trigger, and what it can touch.</summary>
    Kind = 2,
}

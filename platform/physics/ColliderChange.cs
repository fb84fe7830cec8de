namespace Stage;

/// <summary>What has changed in a collider since the simulation was last updated.</summary>
[Flags]
internal enum ColliderChange
{
    None = 0,

    /// <summary>Size, or position relative to the body.</summary>
    Place = 1,

    /// <summary>Whether the collider is active, solid or a trigger, and what it can touch.</summary>
    Kind = 2,
}

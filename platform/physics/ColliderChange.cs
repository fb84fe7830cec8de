namespace Stage;

/// <summary>Changes of a collider that the simulation does not know yet.</summary>
[Flags]
internal enum ColliderChange
{
    None = 0,

    /// <summary>Size or place below its body.</summary>
    Place = 1,

    /// <summary>Whether and for whom it takes part, trigger or solid.</summary>
    Kind = 2,
}

namespace Stage;

/// <summary>What a layout group does with the size of its children.</summary>
public enum ChildSize
{
    Keep,

    /// <summary>The size that the child's own group, text or image prefers.</summary>
    Preferred,

    /// <summary>All children share the space equally.</summary>
    Share,
}

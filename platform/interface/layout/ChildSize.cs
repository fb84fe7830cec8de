namespace Stage;

/// <summary>What a layout group does with the size of its children.</summary>
public enum ChildSize
{
    Keep,

    /// <summary>Each child gets the size that its own layout group, text or image needs.</summary>
    Preferred,

    /// <summary>All children share the space equally.</summary>
    Share,
}

namespace Stage;

public enum BodyKind2D
{
    /// <summary>Moved by forces, contacts and joints.</summary>
    Dynamic,

    /// <summary>Follows its object and its own velocity; pushes others, and nothing pushes it.</summary>
    Kinematic,

    /// <summary>Stands.</summary>
    Static,
}

namespace Stage;

public enum BodyKind2D
{
    /// <summary>The body is moved by forces, contacts and joints.</summary>
    Dynamic,

    /// <summary>
    /// The body moves only by its own velocity or when game code moves its object. It pushes other bodies but can't be pushed.
    /// </summary>
    Kinematic,

    Static,
}

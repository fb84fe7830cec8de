namespace Stage;

public enum BodyKind2D
{
    /// <summary>The body is moved by forces, contacts and joints.</summary>
    Dynamic,

    /// <summary>The body is moved only by its object and its own velocity. It pushes other bodies but can't be pushed.</summary>
    Kinematic,

    /// <summary>The body never moves.</summary>
    Static,
}

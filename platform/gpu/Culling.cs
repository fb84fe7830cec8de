namespace Stage;

/// <summary>Which side of a triangle is not drawn.</summary>
internal enum Culling
{
    None,

    /// <summary>Front faces are clockwise on the screen.</summary>
    CounterClockwise,

    /// <summary>Used for mirrored images and objects.</summary>
    Clockwise,
}

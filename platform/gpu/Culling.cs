namespace Stage;

/// <summary>Which side of a triangle is not drawn.</summary>
internal enum Culling
{
    None,

    /// <summary>The normal setting: hides the backs of triangles, because front faces are clockwise on the screen.</summary>
    CounterClockwise,

    /// <summary>Hides the backs of triangles in mirrored images and objects.</summary>
    Clockwise,
}

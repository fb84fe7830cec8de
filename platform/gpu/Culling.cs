namespace Stage;

/// <summary>Which side of a triangle is left out.</summary>
internal enum Culling
{
    None,

    /// <summary>Fronts are clockwise in the picture.</summary>
    CounterClockwise,

    /// <summary>For mirrored pictures and objects.</summary>
    Clockwise,
}

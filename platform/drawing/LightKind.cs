namespace Stage;

public enum LightKind
{
    Directional,
    Point,

    /// <summary>
    /// Two endless rows of lamps parallel to the z axis, one on each side of it. Each surface is lit only by the nearest lamp.
    /// </summary>
    Rows,
}

namespace Stage;

public enum LightKind
{
    Directional,
    Point,

    /// <summary>Endless rows of lamps along z, on both sides of the centre. Each surface is lit by the nearest lamp on each side.</summary>
    Rows,
}

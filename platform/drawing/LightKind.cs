namespace Stage;

public enum LightKind
{
    Directional,
    Point,

    /// <summary>Lamps on both sides of the middle, along z as far as one sees. Each surface is lit by the nearest of each side.</summary>
    Rows,
}

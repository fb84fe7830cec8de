namespace Stage;

/// <summary>Where a surface takes its colour from. The numbers are also the values of the material property "_ColorMode".</summary>
public enum SurfaceColor
{
    Material,
    Vertex,
    MaterialAndVertex,
}

namespace Stage;

/// <summary>Where a surface takes its colour from; the numbers are those of "_ColorMode".</summary>
public enum SurfaceColor
{
    Material,
    Vertex,
    MaterialAndVertex,
}

namespace Stage;

/// <summary>How light falls on a surface; the numbers are those of "_LightMode".</summary>
public enum SurfaceLight
{
    Unlit,
    VertexLit,
    Lambert,
    BlinnPhong,
    OrenNayar,
}

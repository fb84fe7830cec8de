namespace Stage;

/// <summary>How light affects a surface. The numbers are also the values of the material property "_LightMode".</summary>
public enum SurfaceLight
{
    Unlit,
    VertexLit,
    Lambert,
    BlinnPhong,
    OrenNayar,
}

namespace Stage;

/// <summary>How a surface covers what is behind it. The numbers are also the values of the material property "_BlendMode".</summary>
public enum SurfaceBlend
{
    Opaque,
    Cutout,
    Fade,
    Transparent,
}

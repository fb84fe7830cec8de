namespace Stage;

/// <summary>How a surface covers what is behind it; the numbers are those of "_BlendMode".</summary>
public enum SurfaceBlend
{
    Opaque,
    Cutout,
    Fade,
    Transparent,
}

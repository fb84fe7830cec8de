namespace Stage;

/// <summary>Where a moving body is drawn between two physics steps.</summary>
public enum Interpolation
{
    None,
    Interpolate,
    Extrapolate,
}

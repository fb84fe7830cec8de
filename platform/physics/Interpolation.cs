namespace Stage;

/// <summary>What the transform of a moving body shows between two physics steps.</summary>
public enum Interpolation
{
    None,
    Interpolate,
    Extrapolate,
}

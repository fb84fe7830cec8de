namespace Stage;

/// <summary>Width and height of the shadow map in pixels.</summary>
public enum ShadowResolution
{
    High = 2048,
    VeryHigh = 4096,
}

namespace Game;

/// <summary>The axes along which a camera is held within limits.</summary>
public sealed class CameraLimitsValue
{
    public bool useX;
    public bool useY;
    public bool useZ;
}

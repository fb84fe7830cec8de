namespace Game;

/// <summary>The axes along which the race's camera is held within limits.</summary>
public sealed class CameraLimitsValue
{
    public bool useX;
    public bool useY;
    public bool useZ;
}

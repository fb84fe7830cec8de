namespace Game;

/// <summary>Position of the race's camera while a screen is shown.</summary>
public sealed class CameraBoardParams
{
    public Board board;
    public Vector3 cameraDelta;

    /// <summary>Speed of the camera's move. At 0 or less, the current speed is kept.</summary>
    public float cameraDeltaSpeed = -1;

    public CameraLimitsValue cameraLimits = new();
}

namespace Game;

/// <summary>How the race's camera stands while a screen is shown.</summary>
public sealed class CameraBoardParams
{
    public Board board;
    public Vector3 cameraDelta;

    /// <summary>Speed of the move. At 0 or less, the current one stays.</summary>
    public float cameraDeltaSpeed = -1;

    public CameraLimitsValue cameraLimits = new();
}

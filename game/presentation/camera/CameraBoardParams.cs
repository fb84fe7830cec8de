namespace Game;

/// <summary>How the race's camera stands while a screen is shown.</summary>
public sealed class CameraBoardParams
{
    public Board board;
    public Vector3 cameraDelta;

    /// <summary>0 or less keeps the current one.</summary>
    public float cameraDeltaSpeed = -1;

    public CameraLimitsValue cameraLimits = new();
}

namespace GameContent;

/// <summary>Makes the recorder film the vehicle when it hits this object.</summary>
internal sealed class FilmedWhenHit : Component
{
    /// <summary>
    /// Offset from the vehicle to the recorder, in metres. The recorder stands beside the course, so that the vehicle passes with its
    /// headlights toward the lens.
    /// </summary>
    private static readonly Vector3 RecorderOffset = new(9, 0, 8);

    /// <summary>Minimum speed of the vehicle for a shot, in metres per second.</summary>
    private const float MinSpeed = 8;

    /// <summary>Length of the shot, in seconds of real time.</summary>
    private const float ShotLength = 1;

    public SlowMotionCamera? recorder;

    /// <summary>The point opposite the recorder, with the vehicle in the middle between them.</summary>
    public Transform opposite = null!;

    public void Roll()
    {
        if (RearWheelDrive.Velocity.Length() < MinSpeed)
            return;
        opposite.Position = RearWheelDrive.WorldPos - RecorderOffset;
        recorder.OrNone()?.EnableSlowMotionCamera(opposite, ShotLength);
    }
}

namespace GameContent;

/// <summary>Starts a slow-motion camera that films the vehicle when it hits this object.</summary>
internal sealed class FilmedWhenHit : Component
{
    /// <summary>
    /// Offset from the vehicle to the slow-motion camera, in metres. The camera stands beside the course, so that the vehicle passes with
    /// its headlights toward the lens.
    /// </summary>
    private static readonly Vector3 RecorderOffset = new(9, 0, 8);

    /// <summary>The hit is only filmed if the vehicle is at least this fast, in metres per second.</summary>
    private const float MinSpeed = 8;

    /// <summary>Length of the shot, in seconds of real time.</summary>
    private const float ShotLength = 1;

    public SlowMotionCamera? recorder;

    /// <summary>A point on the far side of the vehicle, as seen from the slow-motion camera.</summary>
    public Transform opposite = null!;

    public void Roll()
    {
        if (RearWheelDrive.Velocity.Length() < MinSpeed)
            return;
        opposite.Position = RearWheelDrive.WorldPos - RecorderOffset;
        recorder.OrNone()?.EnableSlowMotionCamera(opposite, ShotLength);
    }
}

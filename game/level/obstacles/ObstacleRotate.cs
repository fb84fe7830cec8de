namespace Game;

/// <summary>Rocks its object about the object's own x axis.</summary>
public sealed class ObstacleRotate : Component
{
    /// <summary>Maximum angle to each side, in degrees.</summary>
    public float angleDiff = 20;

    /// <summary>Number of half swings per second.</summary>
    public float speed = 1;

    /// <summary>Where in its movement the object starts: 0 is the middle, 0.5 is one end, and 1 is the middle on the way back.</summary>
    public float deltaStartTime;

    private float animTime;
    private Quaternion defLocRot;

    protected override void OnFirstFrame() => defLocRot = Transform.LocalRotation;

    protected override void FrameStep()
    {
        animTime += Time.Delta;
        var angle = angleDiff * MathF.Sin(MathF.PI * (speed * animTime + deltaStartTime));
        Transform.LocalRotation = defLocRot * Maths.FromEuler(angle, 0, 0);
    }
}

namespace Game;

/// <summary>Rotates a button back and forth about its z axis.</summary>
public sealed class RotateButton : ButtonMotion
{
    /// <summary>Factor of the angle by which the button turns.</summary>
    public float curveMultiplier = 1;

    /// <summary>Angle of the button over time, in degrees.</summary>
    public Curve angleZ = new();

    /// <summary>Playback speed of the rotation.</summary>
    public float speed = 1;
    public bool flipRotation;

    private Quaternion defRot;

    public int rotateDirection => flipRotation ? -1 : 1;

    protected override void OnEnabled() => startTime = 0;

    protected override void RememberRest() => defRot = Transform.LocalRotation;

    protected override void ReturnToRest() => Transform.LocalRotation = defRot;

    public void SwitchRotateDirection() => flipRotation = !flipRotation;

    protected override void FrameStep()
    {
        // Buttons normally take their angle from the game's clock, so that they all move in step. Others start at their own time.
        var ownClock = playOnce || useIndependentTime;
        var time = deltaStartTime + (ownClock ? startTime : Time.Now * speed);
        var angle = angleZ.At((float)(time % curveDuration)) * rotateDirection * curveMultiplier;
        Transform.LocalRotation = Maths.FromEuler(0, 0, angle);
        if (!ownClock)
            return;
        startTime += (playOnce ? Time.Delta : Time.RealDelta) * speed;
        if (playOnce && startTime >= curveDuration)
            Disable();
    }
}

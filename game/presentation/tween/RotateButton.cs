namespace Game;

/// <summary>Wobbles a button about its z axis.</summary>
public sealed class RotateButton : Component
{
    public float curveMultiplier = 1;

    /// <summary>Degrees over time.</summary>
    public Curve angleZ = new();

    public float curveDuration = 1.5f;
    public float deltaStartTime;
    public float speed = 1;
    public bool useIndependentTime;
    public bool playOnce;
    public bool flipRotation;

    private Quaternion defRot;
    private float startTime;
    private bool awaked;

    public int rotateDirection => flipRotation ? -1 : 1;

    protected override void OnCreated() => SetUp();

    protected override void OnEnabled() => startTime = 0;

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        defRot = Transform.LocalRotation;
    }

    public void Enable()
    {
        SetUp();
        startTime = 0;
        Enabled = true;
    }

    /// <summary>The current angle stays.</summary>
    public void Disable()
    {
        SetUp();
        startTime = 0;
        Enabled = false;
    }

    public void Reset()
    {
        Disable();
        Transform.LocalRotation = defRot;
    }

    public void SwitchRotateDirection() => flipRotation = !flipRotation;

    protected override void FrameStep()
    {
        // Buttons on the game's clock wobble in step.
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

namespace Game;

/// <summary>Lets a button pulse.</summary>
public sealed class ScaleButton : Component
{
    /// <summary>Factor on the rest scale over time.</summary>
    public Curve animCurve = Curve.Constant(1);

    public float curveDuration = 1.5f;
    public float deltaStartTime;
    public bool useIndependentTime;
    public float timeScaleFactor = 1;
    public bool playOnce;

    private Vector3 defScale;
    private float startTime;
    private double playOnceStartTime;
    private bool awaked;

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        defScale = Transform.LocalScale;
    }

    public void Enable()
    {
        SetUp();
        startTime = 0;
        Enabled = true;
    }

    /// <summary>The current scale stays.</summary>
    public void Disable()
    {
        SetUp();
        startTime = 0;
        Enabled = false;
    }

    public void Reset()
    {
        Disable();
        Transform.LocalScale = defScale;
    }

    public void PlayOnce()
    {
        playOnce = true;
        playOnceStartTime = Time.Now;
        Enable();
    }

    protected override void FrameStep()
    {
        double time = deltaStartTime;
        if (useIndependentTime)
            time += startTime += Time.RealDelta * timeScaleFactor;
        else
            time += Time.Now * timeScaleFactor;
        Transform.LocalScale = defScale * animCurve.At((float)(time % curveDuration));
        if (!playOnce || Time.Now - playOnceStartTime <= curveDuration)
            return;
        playOnce = false;
        Disable();
    }
}

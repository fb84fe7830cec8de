namespace Game;

/// <summary>Makes a button grow and shrink in a steady rhythm.</summary>
public sealed class ScaleButton : ButtonMotion
{
    /// <summary>Factor of the button's original size, over time.</summary>
    public Curve animCurve = Curve.Constant(1);

    /// <summary>Playback speed of the pulse.</summary>
    public float timeScaleFactor = 1;

    private Vector3 defScale;
    private double playOnceStartTime;

    protected override void RememberRest() => defScale = Transform.LocalScale;

    protected override void ReturnToRest() => Transform.LocalScale = defScale;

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

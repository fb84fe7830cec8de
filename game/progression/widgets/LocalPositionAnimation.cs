namespace Game;

/// <summary>Slides an object in a straight line between two positions. A curve controls its progress over time.</summary>
public sealed class LocalPositionAnimation : Component
{
    public bool startOnEnable;
    public Vector3 startPos;
    public Vector3 endPos;

    /// <summary>Duration of the slide, in seconds.</summary>
    public float duration = 1;

    public Curve curve = Curve.Line(0, 0, 1, 1);

    /// <summary>Whether the animation is running.</summary>
    public bool allow { get; set; }

    private float currTime;

    protected override void OnCreated() => allow = startOnEnable;

    protected override void FrameStep()
    {
        if (!allow)
            return;
        currTime += Time.Delta;
        Transform.LocalPosition = Maths.Lerp(startPos, endPos, curve.At(currTime / duration));
    }
}

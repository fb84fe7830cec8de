namespace Game;

/// <summary>A row of arrows with a running light. Throws the vehicle forward once.</summary>
public sealed class SpeedArrowsTrigger : Component
{
    /// <summary>Factor by which the arrows multiply the vehicle's speed.</summary>
    public float powerFactor = 10;

    /// <summary>The arrows accelerate every vehicle to at least this speed, in metres per second.</summary>
    public float minVelocityMagnitude;
    public Color defaultColor;
    public Color highlightColor;
    public Material? defaultMat;
    public float animStepInterval = 0.066f;

    private Renderer[] _renderers = [];
    private Material? _highlightMat;
    private double _nextAnimStepTime;
    private int _animIndex;

    protected override void OnFirstFrame()
    {
        _renderers = [.. AllBelow<Renderer>()];
        (defaultMat, _highlightMat) = SpeedPad.Paint(defaultMat, defaultColor, highlightColor, _renderers);
        _nextAnimStepTime = Time.RealNow + animStepInterval;
    }

    protected override void FrameStep()
    {
        if (_renderers.Length == 0 || Time.RealNow <= _nextAnimStepTime)
            return;
        _nextAnimStepTime = Time.RealNow + animStepInterval;
        _renderers[_animIndex].Material = defaultMat;
        _animIndex = (_animIndex + 1) % _renderers.Length;
        _renderers[_animIndex].Material = _highlightMat;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (SpeedPad.Throw(this, other, powerFactor, minVelocityMagnitude))
            StartRoutine(Flash());
    }

    private IEnumerator Flash()
    {
        SpeedPad.SetAll(_renderers, _highlightMat);
        yield return Wait.Seconds(0.5);
        SpeedPad.SetAll(_renderers, defaultMat);
        Enabled = true;
    }
}

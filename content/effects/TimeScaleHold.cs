namespace GameContent;

/// <summary>Sets another time scale for a while. If something else changes the scale in the meantime, that change stays.</summary>
internal struct TimeScaleHold
{
    private float _scale;
    private float _scaleBefore;

    public void Hold(float scale)
    {
        _scale = scale;
        _scaleBefore = Time.Scale;
        Time.Scale = scale;
    }

    /// <summary>Real seconds since <see cref="HoldFor"/> began.</summary>
    public float Since { get; private set; }

    /// <summary>Call this in each frame. It holds the time scale for that many real seconds, beginning with the first call.</summary>
    public void HoldFor(float seconds, float scale)
    {
        if (Since == 0)
            Hold(scale);
        else if (Since >= seconds)
            LetGo();
        Since += Time.RealDelta;
    }

    public readonly void LetGo()
    {
        if (Time.Scale == _scale)
            Time.Scale = _scaleBefore;
    }
}

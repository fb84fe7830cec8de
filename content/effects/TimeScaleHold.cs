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

    /// <summary>
    /// Holds the time scale for the given number of real seconds, beginning with the first call. Must be called in each frame.
    /// </summary>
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

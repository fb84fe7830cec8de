namespace GameContent;

/// <summary>Another pace of time for a while. Whoever changes it in the meantime knows better.</summary>
internal struct HeldTime
{
    private float _pace, _usual;

    public void Hold(float pace) => (_pace, _usual, Time.Scale) = (pace, Time.Scale, pace);

    /// <summary>Real seconds since <see cref="HoldFor"/> began.</summary>
    public float Since { get; private set; }

    /// <summary>For each picture: holds it for so many real seconds from the first one on.</summary>
    public void HoldFor(float seconds, float pace)
    {
        if (Since == 0)
            Hold(pace);
        else if (Since >= seconds)
            LetGo();
        Since += Time.RealDelta;
    }

    public readonly void LetGo()
    {
        if (Time.Scale == _pace)
            Time.Scale = _usual;
    }
}

namespace GameContent;

/// <summary>Another pace of time for a while. Whoever changes it in the meantime knows better.</summary>
internal struct HeldTime
{
    private float _pace, _usual;

    public void Hold(float pace) => (_pace, _usual, Time.Scale) = (pace, Time.Scale, pace);

    public readonly void LetGo()
    {
        if (Time.Scale == _pace)
            Time.Scale = _usual;
    }
}

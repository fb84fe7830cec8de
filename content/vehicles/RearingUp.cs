namespace GameContent;

/// <summary>
/// Who can hardly wait for a run: the vehicle rears up, to and fro, and trembles with its engine, until it stands straight soon after it
/// has set out.
/// </summary>
internal struct RearingUp
{
    private const float Swing = 0.45f;

    // Of what it rears up, to and fro, and radians a second.
    private const float Rocking = 0.25f;
    private const float RockingPace = 5.2f;

    // Degrees to each side, and radians a second.
    private const float Trembling = 0.35f;
    private const float TremblingPace = 47;

    private float _calmed, _time;

    public readonly bool IsWaiting => _calmed == 0;
    public readonly bool IsOver => _calmed >= 1;

    /// <summary>Of how it stands while it waits.</summary>
    public readonly float Part => Maths.Soften(1 - _calmed);

    /// <summary>Degrees.</summary>
    public readonly float Tremble => Part * Trembling * MathF.Sin(_time * TremblingPace);

    /// <param name="degrees">By which it rears up in the middle.</param>
    public readonly float Up(float degrees) => Part * degrees * (1 + Rocking * MathF.Sin(_time * RockingPace));

    /// <param name="swing">Seconds until it stands straight.</param>
    public void Step(float swing = Swing)
    {
        _time += Time.Delta;
        if (GameManager.inGameplay)
            _calmed = Math.Min(_calmed + Time.Delta / swing, 1);
    }
}

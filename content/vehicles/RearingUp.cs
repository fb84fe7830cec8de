namespace GameContent;

/// <summary>
/// The movement of a vehicle that seems impatient for its run to start: it rears up, rocks and trembles, and stands straight shortly after
/// the start.
/// </summary>
internal struct RearingUp
{
    /// <summary>Default time that the vehicle takes to come down from rearing up when the run starts, in seconds.</summary>
    private const float StraightenTime = 0.45f;

    /// <summary>How far the vehicle rocks while it rears up, as a fraction of the angle.</summary>
    private const float Rocking = 0.25f;

    /// <summary>Speed at which the vehicle rocks while it rears up, in radians per second.</summary>
    private const float RockingSpeed = 5.2f;

    /// <summary>How far a waiting vehicle trembles to each side, in degrees.</summary>
    private const float Trembling = 0.35f;

    /// <summary>Speed at which a waiting vehicle trembles, in radians per second.</summary>
    private const float TremblingSpeed = 47;

    private float _straightened, _time;

    public readonly bool IsWaiting => _straightened == 0;
    public readonly bool IsOver => _straightened >= 1;

    /// <summary>How much of the pose is left: 1 while the vehicle waits, 0 when it stands straight.</summary>
    public readonly float Part => Maths.Soften(1 - _straightened);

    /// <summary>Angle by which the trembling currently turns the vehicle, in degrees.</summary>
    public readonly float Tremble => Part * Trembling * MathF.Sin(_time * TremblingSpeed);

    /// <param name="degrees">The average angle by which the vehicle rears up.</param>
    public readonly float Up(float degrees) => Part * degrees * (1 + Rocking * MathF.Sin(_time * RockingSpeed));

    /// <param name="straightenTime">Time until the vehicle is straight, in seconds.</param>
    public void Step(float straightenTime = StraightenTime)
    {
        _time += Time.Delta;
        if (GameManager.inGameplay)
            _straightened = Math.Min(_straightened + Time.Delta / straightenTime, 1);
    }
}

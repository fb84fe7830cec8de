namespace GameContent;

/// <summary>How hard a blow is: the eye is shaken by as much speed as the vehicle loses at once.</summary>
internal sealed class Tremor
{
    // Metres a second that are lost at once: less is no blow, and more shakes no harder.
    private const float Least = 7;
    private const float Most = 26;

    /// <summary>The same each second: slower it only brakes.</summary>
    private const float Braking = 80;

    // In degrees and real seconds.
    private const float Pitch = 1.5f;
    private const float Roll = 2.6f;
    private const float Pace = 52;
    private const float Calm = 7;

    private float _speed;
    private float _force;
    private float _time;

    public void Feel(Body? vehicle)
    {
        var speed = vehicle.OrNone()?.Velocity.Length() ?? 0;
        var force = Maths.InverseLerp(Least, Most, _speed - speed);
        _speed = Math.Max(speed, _speed - Braking * Time.Delta);
        _time += Time.RealDelta;
        if (force > Left)
        {
            _force = force;
            _time = 0;
            _speed = speed;
        }
    }

    private float Left => _force * MathF.Exp(-Calm * _time);

    /// <summary>Of the eye, beside where it looks.</summary>
    public Quaternion Turn => Maths.FromEuler(Pitch * Left * MathF.Cos(Pace * _time), 0, Roll * Left * MathF.Sin(Pace * 0.7f * _time));
}

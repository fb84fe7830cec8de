namespace GameContent;

/// <summary>Shakes the camera when the vehicle hits something: the more speed the vehicle loses at once, the harder.</summary>
internal sealed class CameraShake
{
    /// <summary>The camera shakes only if the vehicle loses more speed than this at once, in metres per second.</summary>
    private const float MinLoss = 7;

    /// <summary>The shaking is hardest if the vehicle loses at least this much speed at once, in metres per second.</summary>
    private const float MaxLoss = 26;

    /// <summary>A vehicle that slows down by less than this, in m/s², is only braking and doesn't shake the camera.</summary>
    private const float BrakingLoss = 80;

    /// <summary>How far the hardest shake turns the camera up and down, in degrees.</summary>
    private const float PitchAngle = 1.5f;

    /// <summary>How far the hardest shake tilts the camera to the side, in degrees.</summary>
    private const float RollAngle = 2.6f;

    /// <summary>Speed of the shaking, in radians per second of real time.</summary>
    private const float Frequency = 52;

    /// <summary>Exponential decay rate of the shaking, per second of real time.</summary>
    private const float FadeRate = 7;

    private float _speed;
    private float _force;
    private float _time;

    public void Feel(Body? vehicle)
    {
        var speed = vehicle.OrNone()?.Velocity.Length() ?? 0;
        var force = Maths.InverseLerp(MinLoss, MaxLoss, _speed - speed);
        _speed = Math.Max(speed, _speed - BrakingLoss * Time.Delta);
        _time += Time.RealDelta;
        if (force > CurrentForce)
        {
            _force = force;
            _time = 0;
            _speed = speed;
        }
    }

    private float CurrentForce => _force * MathF.Exp(-FadeRate * _time);

    /// <summary>The rotation that the shake adds to the camera.</summary>
    public Quaternion Rotation =>
        Maths.FromEuler(
            PitchAngle * CurrentForce * MathF.Cos(Frequency * _time),
            0,
            RollAngle * CurrentForce * MathF.Sin(Frequency * 0.7f * _time)
        );
}

namespace GameContent;

/// <summary>
/// Shakes the camera of a side view when the followed car is hit hard. The first very hard hit of a car also slows time for a moment.
/// </summary>
internal sealed class ImpactShake : Component
{
    /// <summary>The camera shakes when the car loses more speed than this at once, in metres per second.</summary>
    private const float MinImpact = 5;

    /// <summary>Time slows down when the car loses more speed than this at once, in metres per second.</summary>
    private const float SlowMotionImpact = 9;

    /// <summary>Strength of the shaking, in degrees for each metre per second of lost speed.</summary>
    private const float ShakeBySpeed = 0.11f;

    private const float MaxShake = 2.2f;
    private const float FadeRate = 6;
    private const float ShakePace = 34;
    private const float SlowScale = 0.25f;
    private const double SlowSeconds = 0.55;

    /// <summary>The camera's rotation while nothing shakes it.</summary>
    public Quaternion restRotation;

    private CameraMove2D _view = null!;
    private Body2D? _car;
    private Vector2 _velocity;
    private float _strength;
    private bool _wasHard;

    protected override void OnCreated()
    {
        _view = Above<CameraMove2D>()!;
        restRotation = Transform.LocalRotation;
    }

    protected override void LateStep()
    {
        if (_view.targetRigid.OrNone() is { } car)
            ShakeOnImpact(car);
        _strength = Maths.Lerp(_strength, 0, Time.RealDelta * FadeRate);
        var time = (float)Time.SinceLoad * ShakePace;
        Transform.LocalRotation =
            restRotation
            * Maths.FromEuler(
                MathF.Sin(time) * _strength,
                MathF.Sin(time * 0.83f) * _strength * 0.6f,
                MathF.Sin(time * 1.27f) * _strength * 0.5f
            );
    }

    private void ShakeOnImpact(Body2D car)
    {
        // Speed lost in a hit: the change of velocity, but at most the speed before it. A car that is thrown or sets off also changes its
        // velocity, but had no speed to lose.
        var lost = Math.Min(_velocity.Length(), (car.Velocity - _velocity).Length());
        _velocity = car.Velocity;
        if (!ReferenceEquals(car, _car))
        {
            _car = car;
            _wasHard = false;
            return;
        }
        // Ask whether the run was still going a moment ago, because this hit may have ended the run.
        if (lost < MinImpact || !GameManager.wasInGameplay)
            return;
        _strength = Math.Min(MaxShake, Math.Max(_strength, lost * ShakeBySpeed));
        if (lost < SlowMotionImpact || _wasHard)
            return;
        _wasHard = true;
        StartRoutine(SlowDown());
    }

    private static IEnumerator SlowDown()
    {
        var time = new TimeScaleHold();
        time.Hold(SlowScale);
        yield return Wait.RealSeconds(SlowSeconds);
        time.LetGo();
    }
}

namespace GameContent;

/// <summary>On the eye of a side view: a hard hit of the followed car shakes it, and the first one is seen slowly.</summary>
internal sealed class Jolt : Component
{
    private const float Felt = 5;
    private const float Hard = 9;
    private const float BySpeed = 0.11f;
    private const float Most = 2.2f;
    private const float Fading = 6;
    private const float Pace = 34;
    private const float SlowScale = 0.25f;
    private const double SlowTime = 0.55;

    /// <summary>How the eye is turned when nothing shakes it.</summary>
    public Quaternion still;

    private CameraMove2D _view = null!;
    private Body2D? _car;
    private Vector2 _velocity;
    private float _strength;
    private bool _wasHard;

    protected override void OnCreated()
    {
        _view = Above<CameraMove2D>()!;
        still = Transform.LocalRotation;
    }

    protected override void LateStep()
    {
        if (_view.targetRigid.OrNone() is { } car)
            Feel(car);
        _strength = Maths.Lerp(_strength, 0, Time.RealDelta * Fading);
        var time = (float)Time.SinceLoad * Pace;
        Transform.LocalRotation =
            still
            * Maths.FromEuler(
                MathF.Sin(time) * _strength,
                MathF.Sin(time * 0.83f) * _strength * 0.6f,
                MathF.Sin(time * 1.27f) * _strength * 0.5f
            );
    }

    private void Feel(Body2D car)
    {
        // Whoever is thrown or sets off has lost nothing.
        var lost = Math.Min(_velocity.Length(), (car.Velocity - _velocity).Length());
        _velocity = car.Velocity;
        if (!ReferenceEquals(car, _car))
        {
            _car = car;
            _wasHard = false;
            return;
        }
        // The hit may be the one that ends the run.
        if (lost < Felt || !GameManager.wasInGameplay)
            return;
        _strength = Math.Min(Most, Math.Max(_strength, lost * BySpeed));
        if (lost < Hard || _wasHard)
            return;
        _wasHard = true;
        StartRoutine(SlowDown());
    }

    private static IEnumerator SlowDown()
    {
        var time = new HeldTime();
        time.Hold(SlowScale);
        yield return Wait.RealSeconds(SlowTime);
        time.LetGo();
    }
}

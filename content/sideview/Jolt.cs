namespace GameContent;

/// <summary>On the eye of a side view: a hard hit of the followed car shakes it.</summary>
internal sealed class Jolt : Component
{
    private const float Felt = 5;
    private const float BySpeed = 0.11f;
    private const float Most = 2.2f;
    private const float Fading = 6;
    private const float Pace = 34;

    private CameraMove2D _view = null!;
    private Quaternion _still;
    private Body2D? _car;
    private Vector2 _velocity;
    private float _strength;

    protected override void OnCreated()
    {
        _view = Above<CameraMove2D>()!;
        _still = Transform.LocalRotation;
    }

    protected override void LateStep()
    {
        var car = _view.targetRigid.OrNone();
        if (car is null)
            return;
        var lost = (car.Velocity - _velocity).Length();
        if (ReferenceEquals(car, _car) && GameManager.inGameplay && lost > Felt)
            _strength = Math.Min(Most, Math.Max(_strength, lost * BySpeed));
        (_car, _velocity) = (car, car.Velocity);
        _strength = Maths.Lerp(_strength, 0, Time.Delta * Fading);
        var time = (float)Time.SinceLoad * Pace;
        Transform.LocalRotation = _still * Maths.FromEuler(MathF.Sin(time) * _strength, MathF.Sin(time * 0.83f) * _strength * 0.6f, MathF.Sin(time * 1.27f) * _strength * 0.5f);
    }
}

namespace GameContent;

/// <summary>
/// Measures the hero's speed during the run-up for the speedometer, because a body that is moved by animation clips
/// has no velocity.
/// </summary>
internal sealed class RunningSpeed : Component
{
    private const float Smoothing = 8;
    private const float ToKmh = 3.6f;

    private RagdollController _hero = null!;
    private float _lastZ, _speed;

    protected override void OnCreated() => _hero = Get<RagdollController>()!;

    protected override void LateStep()
    {
        if (!_hero.isRunningStage)
        {
            Enabled = false;
            return;
        }
        var at = Transform.Position.Z;
        if (GameManager.inGameplay && Time.Delta > 0)
        {
            _speed = Maths.Lerp(_speed, (at - _lastZ) / Time.Delta, Smoothing * Time.Delta);
            Speedometer.Instance?.SetSpeed(_speed * ToKmh);
            // Let the jets burn during the run-up, too.
            _hero.SetInputParticles(_hero.isRunning);
        }
        _lastZ = at;
    }
}

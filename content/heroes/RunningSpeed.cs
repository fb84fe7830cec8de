namespace GameContent;

/// <summary>Bodies that are moved have no speed of their own: the speedometer is told how fast he runs.</summary>
internal sealed class RunningSpeed : Component
{
    private const float Smoothing = 8;
    private const float ToKmh = 3.6f;

    private RagdollController _hero = null!;
    private float _last, _speed;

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
            _speed = Maths.Lerp(_speed, (at - _last) / Time.Delta, Smoothing * Time.Delta);
            Speedometer.Instance?.SetSpeed(_speed * ToKmh);
            // What he flies with pushes him already.
            _hero.SetInputParticles(_hero.isRunning);
        }
        _last = at;
    }
}

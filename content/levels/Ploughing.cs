namespace GameContent;

/// <summary>Who comes down before a target ploughs on for so many metres, however fast he was: a better flight ends farther on.</summary>
internal sealed class Ploughing : Component
{
    private const float LeastWay = 22;
    private const float MostWay = 26;

    private float _from;
    private float _speed;
    private float _way;

    protected override void PhysicsStep()
    {
        if (GameManager.win || NewCarCounterManager.Instance?.CarScript is not { braking: true, isOnWaterHit: false, Rigid: { Kinematic: false } body })
            return;
        if (_way == 0)
            (_from, _speed, _way) = (body.Position.Z, Math.Max(body.Velocity.Z, 0), Chance.Range(LeastWay, MostWay));
        var most = _speed * MathF.Sqrt(Maths.Clamp01(1 - (body.Position.Z - _from) / _way));
        body.Velocity = body.Velocity with { Z = Math.Min(body.Velocity.Z, most) };
    }
}

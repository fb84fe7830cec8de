namespace GameContent;

/// <summary>How far somebody goes on who does not reach the target, however fast he was: a better flight ends farther on.</summary>
internal sealed class Ploughing : Component
{
    // Metres, over open ground.
    private const float LeastWay = 22;
    private const float MostWay = 26;

    /// <summary>Metres before the wall from which on it is less and less.</summary>
    private const float Near = 90;

    // In the wall, as shares of its depth: who comes to it on the ground, and who hits its top. Farther on he would stand right
    // below the target, and no picture has room for both.
    private const float AtFoot = 0.3f;
    private const float AtTop = 0.45f;

    // Seconds after which whoever still rolls over is brought to rest, and how soon.
    private const float Longest = 1.4f;
    private const float Drag = 3;

    /// <summary>Of the wall, as seen from the target.</summary>
    public float front, depth;

    private float _from;
    private float _speed;
    private float _way;
    private float _time;

    /// <summary>Metres that are left to who meets the wall.</summary>
    /// <param name="height">Of the wall, as a share.</param>
    public float LeftAt(float z, float height) => _way > 0 ? Math.Max(_from + _way - z, 1) : depth * Maths.Lerp(AtFoot, AtTop, height);

    protected override void PhysicsStep()
    {
        if (
            GameManager.win
            || NewCarCounterManager.Instance?.CarScript is not { braking: true, isOnWaterHit: false, Rigid: { Kinematic: false } body }
        )
            return;
        if (_way == 0)
            Begin(body);
        var most = _speed * MathF.Sqrt(Maths.Clamp01(1 - (body.Position.Z - _from) / _way));
        body.Velocity = body.Velocity with { Z = Math.Min(body.Velocity.Z, most) };
        _time += Time.Delta;
        if (_time < Longest)
            return;
        var left = MathF.Exp(-Drag * Time.Delta);
        body.Velocity = body.Velocity * new Vector3(left, 1, left);
        body.Spin = body.Spin * left;
    }

    private void Begin(Body body)
    {
        _from = body.Position.Z;
        _speed = Math.Max(body.Velocity.Z, 0);
        _way = Chance.Range(LeastWay, MostWay);
        var before = Transform.Position.Z + front - _from;
        _way = before > 0 ? Maths.Lerp(depth * AtFoot, _way, before / Near) : Math.Max(depth * AtTop + before, 1);
    }
}

namespace GameContent;

/// <summary>Takes the same from a ball in each second that it rolls: it comes to rest in place of creeping on.</summary>
internal sealed class RollingGrip : Component
{
    private const float Creeping = 0.6f;

    /// <summary>Metres a second squared.</summary>
    public float grip;

    public float radius;

    private Body _ball = null!;

    protected override void OnCreated() => _ball = Get<Body>()!;

    protected override void PhysicsStep()
    {
        if (!GameManager.inGameplay || _ball.Kinematic || _ball.Position.Y > radius + 0.1f)
            return;
        var speed = _ball.Velocity.Length();
        var left = speed < Creeping ? 0 : Math.Max(0, 1 - grip * Time.Delta / speed);
        _ball.Velocity *= left;
        _ball.Spin *= left;
    }
}

namespace GameContent;

/// <summary>Takes the same from a ball in each second that it rolls: it comes to rest in place of creeping on.</summary>
internal sealed class RollingGrip : Component
{
    private const float Creeping = 0.6f;

    /// <summary>Metres a second squared.</summary>
    public float grip;

    public float radius;

    // Before a goal the ground falls toward it, or balls that all but score would lie there: for so many metres, and by so much
    // in metres a second squared.
    private const float Lip = 7;
    private const float Fall = 2;

    private Body _ball = null!;

    protected override void OnCreated() => _ball = Get<Body>()!;

    private bool IsAtGoal =>
        SceneTarget.Ins.OrNone() is { EndPos: var line, Transform.Scale.X: var size }
        && line.Z - _ball.Position.Z is > -1 and < Lip
        && Math.Abs(line.X - _ball.Position.X) < GoalNet.Half * size - radius
        && _ball.Velocity.Z > 0;

    protected override void PhysicsStep()
    {
        if (!GameManager.inGameplay || _ball.Kinematic || _ball.Position.Y > radius + 0.1f)
            return;
        if (IsAtGoal)
        {
            _ball.Velocity += new Vector3(0, 0, Fall * Time.Delta);
            return;
        }
        var speed = _ball.Velocity.Length();
        var left = speed < Creeping ? 0 : Math.Max(0, 1 - grip * Time.Delta / speed);
        _ball.Velocity *= left;
        _ball.Spin *= left;
    }
}

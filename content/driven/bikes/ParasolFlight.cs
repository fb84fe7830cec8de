namespace GameContent;

/// <summary>Under an open parasol he is slow, and sinks as slowly.</summary>
internal sealed class ParasolFlight : Component
{
    /// <summary>What is left of his speed once the air has caught him.</summary>
    private const float Left = 0.8f;

    /// <summary>Metres a second that he sinks by at most.</summary>
    private const float Sink = 7;

    // Metres a second, each second: how soon he has that speed, and hangs there.
    private const float Brake = 22, Catch = 42;

    private RagdollController _rider = null!;
    private Body _body = null!;
    private float _pace;
    private bool _isTold;

    protected override void OnCreated() => (_rider, _body) = (Get<RagdollController>()!, Get<Body>()!);

    protected override void PhysicsStep()
    {
        // Not on the lane before it: nobody flies there.
        if (!_isTold && !GameManager.liveOps && NewCarCounterManager.Instance?.CarScript is { afterJump: true })
        {
            _isTold = true;
            Search.First<SteeringHint>()?.TellAim("fly_to_customers");
        }
        if (!_rider.IsSteered)
            return;
        var speed = _body.Velocity;
        if (_pace == 0)
            _pace = speed.Z * Left;
        if (speed.Z > _pace)
            speed.Z = Maths.MoveTowards(speed.Z, _pace, Brake * Time.Delta);
        else
            // From here on he keeps what his customers give him.
            _pace = float.PositiveInfinity;
        if (speed.Y < -Sink)
            speed.Y = Maths.MoveTowards(speed.Y, -Sink, Catch * Time.Delta);
        _body.Velocity = speed;
    }
}

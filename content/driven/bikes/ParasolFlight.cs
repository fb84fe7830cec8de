namespace GameContent;

/// <summary>An open parasol slows a rider's flight and his fall.</summary>
internal sealed class ParasolFlight : Component
{
    /// <summary>Share of the rider's speed that remains after the parasol has slowed him.</summary>
    private const float SpeedShare = 0.8f;

    /// <summary>Largest speed at which an open parasol sinks, in metres per second.</summary>
    private const float MaxSinkSpeed = 7;

    /// <summary>How fast the parasol slows the rider's flight, in m/s².</summary>
    private const float Braking = 22;

    /// <summary>How fast the parasol slows the rider's fall, in m/s².</summary>
    private const float FallBraking = 42;

    private RagdollController _rider = null!;
    private Body _body = null!;
    private float _targetSpeed;
    private bool _isTold;

    protected override void OnCreated()
    {
        _rider = Get<RagdollController>()!;
        _body = Get<Body>()!;
    }

    protected override void PhysicsStep()
    {
        // Don't tell players to fly to customers in bonus runs, which have none.
        if (!_isTold && !GameManager.liveOps && NewCarCounterManager.Instance?.CarScript is { afterJump: true })
        {
            _isTold = true;
            Search.First<SteeringHint>()?.TellAim("fly_to_customers");
        }
        if (!_rider.IsSteered)
            return;
        var speed = _body.Velocity;
        if (_targetSpeed == 0)
            _targetSpeed = speed.Z * SpeedShare;
        if (speed.Z > _targetSpeed)
            speed.Z = Maths.MoveTowards(speed.Z, _targetSpeed, Braking * Time.Delta);
        else
            // The rider is slow enough, so never brake again. He gains speed with every parcel that he throws to a customer and should keep
            // it.
            _targetSpeed = float.PositiveInfinity;
        if (speed.Y < -MaxSinkSpeed)
            speed.Y = Maths.MoveTowards(speed.Y, -MaxSinkSpeed, FallBraking * Time.Delta);
        _body.Velocity = speed;
    }
}

namespace GameContent;

/// <summary>
/// Steers a boat under water after it has left the ramp. While its boost burns, it follows the player's finger up and down. Without boost
/// the boat slows down and sinks to the ground.
/// </summary>
internal sealed class Diving : Component
{
    /// <summary>Smallest height of the boat above the ground, in metres.</summary>
    private const float Lowest = 5;

    /// <summary>Largest height of the boat above the ground, in metres.</summary>
    private const float Highest = 25;

    /// <summary>How far the boat moves when the finger moves by one pixel, in metres.</summary>
    public const float MetresPerPixel = 0.036f;

    /// <summary>Top speed at which the boat rises or sinks, in metres per second.</summary>
    private const float ClimbSpeed = 17;

    /// <summary>
    /// How closely the boat follows the finger up and down. The higher this value, the sooner the boat reaches the height to which the
    /// finger leads.
    /// </summary>
    private const float ClimbRate = 5;

    /// <summary>How far the boat tilts in degrees, for each metre per second at which it rises or sinks.</summary>
    private const float Tilt = 2.2f;

    /// <summary>How fast the boat tilts, per second.</summary>
    private const float TiltRate = 7;

    /// <summary>The share of its speed that a boat without boost loses per second.</summary>
    private const float Drag = 0.55f;

    /// <summary>The water slows boats down to this speed, in metres per second.</summary>
    private const float LowestSpeed = 14;

    /// <summary>How fast a boat without boost sinks, in metres per second squared.</summary>
    private const float SinkAcceleration = 5;

    private RearWheelDrive? _boat;
    private float _wantedHeight;

    /// <summary>
    /// The boat's height after some seconds if the finger stays where it is, in metres above the ground. The boat takes a while to follow
    /// the finger.
    /// </summary>
    public float HeightIn(float seconds, Body boat) =>
        _wantedHeight - FollowMotion.LeftIn(seconds, _wantedHeight - boat.Position.Y, boat.Velocity.Y, ClimbRate);

    /// <summary>Whether the finger steers the boat up and down.</summary>
    public bool Leads => _boat.OrNone() is { addFlyingBoost: true };

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.TellUpright("green_rings");

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false } vehicle)
            return;
        // Switch off sideways steering, because the boat only moves up and down.
        if (vehicle.Get<AirSteering>() is { } hand)
        {
            hand.speed = 0;
            hand.lean = 0.1f;
        }
        _wantedHeight = Leads
            ? Maths.Clamp(_wantedHeight + PlayerInput.PointerMovement.Y * MetresPerPixel, Lowest, Highest)
            : vehicle.Rigid.Position.Y;
        _boat = vehicle;
    }

    protected override void PhysicsStep()
    {
        if (GameManager.win || _boat.OrNone() is not { afterFirstHit: false, Rigid: { Kinematic: false } body } vehicle)
            return;
        var speed = body.Velocity;
        if (Leads)
        {
            var wanted = Maths.Clamp((_wantedHeight - body.Position.Y) * ClimbRate / 2, -ClimbSpeed, ClimbSpeed);
            speed.Y = Maths.Lerp(speed.Y, wanted, ClimbRate * Time.Delta);
        }
        else
            speed = speed with
            {
                Y = speed.Y - SinkAcceleration * Time.Delta,
                Z = Math.Max(speed.Z * (1 - Drag * Time.Delta), Math.Min(speed.Z, LowestSpeed)),
            };
        body.Velocity = speed;
        var pitch = MathF.Asin(Maths.Clamp(vehicle.Transform.Forward.Y, -1, 1)) / Maths.ToRadians;
        body.Spin = new Vector3((pitch - speed.Y * Tilt) * Maths.ToRadians * TiltRate, 0, 0);
    }
}

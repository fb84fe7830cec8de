namespace GameContent;

/// <summary>
/// Steers a boat off the ramp under water: while its boost burns, the finger leads it up and down. Without boost the boat slows down
/// and sinks to the ground.
/// </summary>
internal sealed class Diving : Component
{
    // Metres above the ground.
    private const float Lowest = 5;
    private const float Highest = 25;

    /// <summary>For a finger's move by a pixel.</summary>
    public const float Scale = 0.036f;

    // Metres a second up and down, and how soon he is that fast.
    private const float Speed = 17;
    private const float Grip = 5;

    /// <summary>Degrees for each metre a second, and how soon he leans so far.</summary>
    private const float Lean = 2.2f;
    private const float Leaning = 7;

    /// <summary>The share of its speed that a boat without boost loses each second.</summary>
    private const float Drag = 0.55f;

    /// <summary>The water slows a boat down to this speed, in metres a second.</summary>
    private const float Pace = 14;

    /// <summary>How fast a boat without boost sinks, in metres a second squared.</summary>
    private const float Sinking = 5;

    private RearWheelDrive? _boat;
    private float _aim;

    /// <summary>Metres above the ground at which he will be if the finger stays: he takes a while to follow it.</summary>
    public float HeightIn(float seconds, Body boat) => _aim - Pursuit.LeftIn(seconds, _aim - boat.Position.Y, boat.Velocity.Y, Grip);

    /// <summary>The finger leads the boat up and down.</summary>
    public bool Leads => _boat.OrNone() is { addFlyingBoost: true };

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.TellUpright("green_rings");

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false } vehicle)
            return;
        // The boat doesn't go sideways.
        if (vehicle.Get<AirSteering>() is { } hand)
        {
            hand.speed = 0;
            hand.lean = 0.1f;
        }
        _aim = Leads
            ? Maths.Clamp(_aim + PlayerInput.PointerMovement.Y * Scale, Lowest, Highest)
            : vehicle.Rigid.Position.Y;
        _boat = vehicle;
    }

    protected override void PhysicsStep()
    {
        if (GameManager.win || _boat.OrNone() is not { afterFirstHit: false, Rigid: { Kinematic: false } body } vehicle)
            return;
        var speed = body.Velocity;
        if (Leads)
            speed.Y = Maths.Lerp(speed.Y, Maths.Clamp((_aim - body.Position.Y) * Grip / 2, -Speed, Speed), Grip * Time.Delta);
        else
            speed = speed with
            {
                Y = speed.Y - Sinking * Time.Delta,
                Z = Math.Max(speed.Z * (1 - Drag * Time.Delta), Math.Min(speed.Z, Pace)),
            };
        body.Velocity = speed;
        var pitch = MathF.Asin(Maths.Clamp(vehicle.Transform.Forward.Y, -1, 1)) / Maths.ToRadians;
        body.Spin = new Vector3((pitch - speed.Y * Lean) * Maths.ToRadians * Leaning, 0, 0);
    }
}

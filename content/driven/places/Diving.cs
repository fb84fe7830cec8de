namespace GameContent;

/// <summary>
/// Whoever leaves a ramp under water neither flies nor falls while his air lasts: the finger leads him up and down. Without
/// any air he sinks to the ground. Upgrades of the boost are more of it.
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

    /// <summary>Seconds of air.</summary>
    private const float Breath = 0.8f;

    /// <summary>Degrees for each metre a second, and how soon he leans so far.</summary>
    private const float Lean = 2.2f;
    private const float Leaning = 7;

    /// <summary>The share of the speed that the water takes in a second from who has no air.</summary>
    private const float Drag = 0.55f;

    /// <summary>Metres a second that it leaves him. He does not hang there, either: each second he sinks that much faster.</summary>
    private const float Pace = 14;
    private const float Sinking = 5;

    /// <summary>The same by the sand, from who has come down on it.</summary>
    private const float SandDrag = 1.6f;

    /// <summary>Metres before a target on which nobody is led past it any more.</summary>
    private const float HomeWay = 55;

    /// <summary>The part of a target that is surely hit.</summary>
    private const float Sure = 0.3f;

    /// <summary>Seconds that the air lasts, and what each second of boost adds to that.</summary>
    public float least, more;

    private float _air;
    private float _whole;
    private float _aim;

    /// <summary>Metres above the ground at which he will be if the finger stays: he takes a while to follow it.</summary>
    public float HeightIn(float seconds, Body boat) => _aim - Pursuit.LeftIn(seconds, _aim - boat.Position.Y, boat.Velocity.Y, Grip);

    /// <summary>He has left the ramp, and still has air.</summary>
    public bool Leads => _whole > 0 && _air > 0;

    /// <summary>He comes farther.</summary>
    public void Breathe() => _air = Math.Min(Math.Max(_air, 0) + Breath, _whole);

    protected override void OnFirstFrame() => Search.First<SteeringHint>()?.TellUpright("green_rings");

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false } vehicle)
            return;
        if (_whole == 0)
        {
            _air = _whole = least + more * (CarParameterManager.Instance?.currentParameters.flyingBoostTime ?? 0);
            _aim = vehicle.Rigid.Position.Y;
        }
        // He goes neither left nor right.
        if (vehicle.Get<AirHand>() is { } hand)
        {
            hand.speed = 0;
            hand.lean = 0.1f;
        }
        if (PlayerInput.PointerHeld)
            _aim = Maths.Clamp(_aim + PlayerInput.PointerMovement.Y * Scale, Lowest, Highest);
        _air -= Time.Delta;
    }

    protected override void LateStep()
    {
        if (_whole > 0)
            BoostBar.Instance?.BarFillAmount(Maths.Clamp01(_air / _whole));
    }

    protected override void PhysicsStep()
    {
        if (_whole == 0 || GameManager.win || NewCarCounterManager.Instance?.CarScript is not { Rigid.Kinematic: false } vehicle)
            return;
        var body = vehicle.Rigid;
        var speed = vehicle.Rigid.Velocity;
        if (vehicle.afterFirstHit)
        {
            body.Velocity = speed * (1 - SandDrag * Time.Delta);
            return;
        }
        if (_air > 0)
            speed.Y = Maths.Lerp(
                speed.Y,
                Maths.Clamp((AimAt(body.Position.Z) - body.Position.Y) * Grip / 2, -Speed, Speed),
                Grip * Time.Delta
            );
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

    private float AimAt(float z)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return _aim;
        var middle = Bullseye.MiddleOf(target);
        var reach = Bullseye.Size * Sure * target.Transform.LocalScale.Y;
        return Maths.Lerp(Maths.Clamp(_aim, middle.Y - reach, middle.Y + reach), _aim, (middle.Z - z) / HomeWay);
    }
}

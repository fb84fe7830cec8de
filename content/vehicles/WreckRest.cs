namespace GameContent;

/// <summary>
/// Brakes a wreck on the ground and brings it to rest. Otherwise wrecks on smooth floors or on a single wheel would spin like tops.
/// Also turns wrecks onto their wheels, because on its side or its roof a vehicle only shows its underside. Vehicles that have won are
/// turned while they still move, because a won run ends before they come to rest.
/// </summary>
internal sealed class WreckRest : Component
{
    /// <summary>If a wreck moves more slowly than this, in metres per second, its spin is braked.</summary>
    private const float SlowSpeed = 5;

    /// <summary>A wreck slower than this, in metres per second, counts as resting.</summary>
    private const float RestSpeed = 1.5f;

    /// <summary>A resting wreck counts as moving again above this speed, in metres per second.</summary>
    private const float MovedSpeed = 3;

    /// <summary>Largest spin of a slow wreck, in radians for each metre that it moves.</summary>
    private const float SpinPerMetre = 0.4f;

    /// <summary>How fast the spin of a wreck is braked, in rad/s².</summary>
    private const float SpinBraking = 9;

    /// <summary>
    /// The vehicle lies on its roof if the Y of its up direction is below this value. Between this value and <see cref="UprightLanding"/>,
    /// it lies on its side or stands on end.
    /// </summary>
    private const float OnRoof = -0.6f;

    /// <summary>The vehicle stands on its wheels if the Y of its up direction is above this value.</summary>
    private const float UprightLanding = 0.75f;

    private const float RightingStrength = 16;

    /// <summary>Damping of a wreck's spin while the wreck is turned upright, per second.</summary>
    private const float RightingDamping = 1.5f;

    /// <summary>
    /// Largest number of hops by which a wreck tries to turn over from its roof. The number is limited, because something may be in the
    /// way.
    /// </summary>
    private const int MaxHops = 3;

    /// <summary>Upward speed of a wreck that hops to turn over, in metres per second.</summary>
    private const float HopSpeed = 5;

    /// <summary>Spin of a wreck that hops to turn over, in radians per second.</summary>
    private const float HopSpin = 3.4f;

    /// <summary>
    /// A wreck that moves faster than this, in metres per second, but stays in its place is shaking. It is frozen after a while, because
    /// otherwise the run would never end.
    /// </summary>
    private const float ShakingSpeed = 0.5f;

    /// <summary>A wreck that has moved farther than this, in metres, doesn't count as shaking.</summary>
    private const float ShakingDistance = 0.8f;

    /// <summary>A shaking wreck is frozen after this time, in seconds.</summary>
    private const float ShakingTime = 2.5f;

    private const int Frozen = Freeze.PositionX | Freeze.PositionY | Freeze.PositionZ | Freeze.Rotation;

    /// <summary>
    /// How strongly the ground brakes a wreck: each second the wreck's speed is divided by e to the power of this value. A strong brake
    /// keeps the wreck near the place where it has landed, so that a longer flight gives a longer distance. The main edition brakes every
    /// wreck this much. Other editions do so only when the wreck is slow.
    /// </summary>
    private const float GroundDrag = 4;

    /// <summary>How strongly the ground brakes a vehicle that has won. It rolls on for a while, but not away over the hills.</summary>
    private const float WinnerDrag = 3;

    /// <summary>Above this vertical speed, in metres per second, a wreck is still falling.</summary>
    private const float FallingSpeed = 1.2f;

    private SoftGround? _ground;
    private RearWheelDrive _vehicle = null!;
    private bool _isHeld;
    private int _hops;
    private Vector3 _lastPosition;
    private float _shakingTime;

    /// <summary>True while another component makes the vehicle spin on purpose. The spin is then not braked.</summary>
    public bool IsSpinning { get; set; }

    protected override void OnFirstFrame()
    {
        _vehicle = Get<RearWheelDrive>()!;
        _ground = Search.First<SoftGround>();
    }

    protected override void PhysicsStep()
    {
        var body = _vehicle.Rigid;
        if (body.Kinematic)
            return;
        // A floating vehicle lies level in the water.
        if (_vehicle.isOnWaterHit)
            Right(_vehicle, RightingStrength, RightingDamping);
        if (!_vehicle.braking)
            return;
        Brake(body);
        var speed = body.Velocity.Length();
        _shakingTime += Time.Delta;
        if (speed < ShakingSpeed || Vector3.Distance(body.Position, _lastPosition) > ShakingDistance)
        {
            _lastPosition = body.Position;
            _shakingTime = 0;
        }
        if (_shakingTime > ShakingTime)
            body.Constraints = Frozen;
        if (speed < SlowSpeed && !IsSpinning)
        {
            var turn = body.Spin.Y;
            var maxTurn = speed * SpinPerMetre;
            body.Spin = body.Spin with { Y = Maths.MoveTowards(turn, Maths.Clamp(turn, -maxTurn, maxTurn), SpinBraking * Time.Delta) };
        }
        var up = _vehicle.Transform.Up.Y;
        if (up < UprightLanding && (GameManager.win || speed < MovedSpeed && up > OnRoof))
            Right(_vehicle, RightingStrength, RightingDamping);
        if (_hops < MaxHops && speed < RestSpeed && !IsSpinning && !_vehicle.isOnWaterHit && up <= OnRoof)
        {
            _hops++;
            body.Velocity += HopSpeed * Vector3.UnitY;
            body.Spin = HopSpin * _vehicle.Transform.Forward;
        }
        if (IsSpinning || speed > (_isHeld ? MovedSpeed : RestSpeed) == !_isHeld)
            return;
        _isHeld = !_isHeld;
        body.Constraints = _isHeld ? body.Constraints | Freeze.RotationY : body.Constraints & ~Freeze.RotationY;
    }

    private void Brake(Body body)
    {
        var isSlow = body.Velocity.Length() < SlowSpeed
            && Math.Abs(body.Velocity.Y) < FallingSpeed
            && _vehicle.Transform.Up.Y > UprightLanding;
        var drag =
            GameManager.win ? _vehicle.IsGrounded() ? WinnerDrag : 0
            : isSlow || Levels.IsProduct && !_vehicle.isOnWaterHit ? GroundDrag
            : _ground.OrNone() is { } ground ? ground.DragAt(body.Position.Y)
            : 0;
        var left = MathF.Exp(-drag * Time.Delta);
        body.Velocity *= new Vector3(left, 1, left);
    }

    /// <summary>Turns a vehicle upright, step by step.</summary>
    public static void Right(RearWheelDrive vehicle, float pull, float damping)
    {
        var spin = vehicle.Rigid.Spin;
        var turn = Vector3.Cross(vehicle.Transform.Up, Vector3.UnitY) * pull - spin with { Y = 0 } * damping;
        vehicle.Rigid.Spin = spin + turn * Time.Delta;
    }
}

namespace GameContent;

/// <summary>
/// Steers a car in the air: the car moves sideways in proportion to the finger's movement, leans into the turn, and then flies straight on.
/// In the main edition, <see cref="RigidMoveOnInput"/> moves the car sideways instead.
/// </summary>
internal sealed class AirSteering : Component
{
    /// <summary>Sideways movement for each pixel that the finger moves, in metres.</summary>
    private const float MetresPerPixel = 0.032f;

    /// <summary>After the first level, players can steer at least this far from the middle of the course, in metres.</summary>
    public const float Reach = 13;

    /// <summary>
    /// In the first level, even a player who steers as far as possible hits the target. The car stays within this fraction of the target's
    /// half width.
    /// </summary>
    private const float EasyTargetShare = 0.8f;

    /// <summary>
    /// In later levels, a player who steers as far as possible passes the target at least this many metres beside its edge, so that players
    /// who steer without looking miss.
    /// </summary>
    private const float PastTargetEdge = 2.4f;

    /// <summary>
    /// Players can't steer farther than this from the middle of the course, in metres, however wide the target is. Objects beside the
    /// course stand farther out.
    /// </summary>
    private const float MaxReach = 15;

    /// <summary>How far the car leans for each metre that it still has to move sideways, in degrees.</summary>
    private const float LeanPerMetre = 9;

    /// <summary>
    /// Slows the car down as it comes near the position that the finger asks for, so that it doesn't swing past it. The wanted sideways
    /// speed is the remaining distance times <see cref="grip"/> times this factor.
    /// </summary>
    private const float ArrivalSlowdown = 0.5f;

    private const float RiderlessDrag = 0.8f;

    /// <summary>
    /// Maximum speed at which the nose of a vehicle rises or sinks after a landing, in radians per second. A vehicle that lands on a ship
    /// or a bridge would otherwise tip forward and slide on its nose.
    /// </summary>
    private const float MaxPitchSpeed = 0.4f;

    /// <summary>Time step of the flight prediction, in seconds.</summary>
    private const float TimeStep = 0.03f;

    /// <summary>Largest angle by which the vehicle leans when it is steered, in degrees.</summary>
    public float lean;

    /// <summary>
    /// Largest sideways speed, in metres per second. The sideways acceleration is <see cref="grip"/> times the difference between the
    /// wanted and the current speed.
    /// </summary>
    public float speed, grip;

    private readonly List<SideWind> _winds = new(4);
    private RearWheelDrive _vehicle = null!;
    private float _aim;
    private float _reach;
    private bool _isAloft;

    /// <summary>
    /// Whether the vehicle has jumped, but some of its wheels still touch the ramp. The ramp's end must not turn the vehicle.
    /// </summary>
    private bool _isLeavingRamp;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void FrameStep()
    {
        var body = _vehicle.Rigid;
        if (_vehicle.ragdollController.OrNone() is { } rider && (rider.animatedRagdollEnabled || rider.physicRagdollEnabled))
        {
            rider.Get<HeroSteering>()?.GoOn(_aim);
            // Let a vehicle that has lost its rider tumble and fall behind: the rider should hit the target, not the vehicle.
            body.Constraints = default;
            body.Drag = RiderlessDrag;
            Enabled = false;
            return;
        }
        if (!_vehicle.afterJump || _vehicle.afterFirstHit || _vehicle.isOnWaterHit)
        {
            _aim = body.Position.X;
            if (_isAloft && Levels.IsProduct)
                HoldRotation(body, false);
            _isAloft = false;
            return;
        }
        if (!_isAloft)
        {
            _winds.Clear();
            Search.All(_winds);
            _reach = ReachNow;
            _isAloft = true;
            _isLeavingRamp = true;
        }
        if (Levels.IsProduct && Get<RigidMoveOnInput>() is { } mover)
        {
            _isLeavingRamp &= !_vehicle.allWheelsInAir;
            HoldRotation(body, _vehicle.allWheelsInAir || _isLeavingRamp);
            body.Spin = body.Spin with { X = Maths.Clamp(body.Spin.X, -MaxPitchSpeed, MaxPitchSpeed) };
            LeanToward(mover.moveTarget + mover.carriedBy - body.Position.X);
            _vehicle.ConstForce.OrNone()?.Force = Vector3.Zero;
            return;
        }
        // Let the vehicle move sideways from now on. Some editions lock it to the middle of the ramp.
        body.Constraints &= ~Freeze.PositionX;
        // Straighten the vehicle, which may point to the side after it was steered down a wide slope.
        if (RigidMoveOnInput.CanMove && (body.Constraints & Freeze.RotationY) == 0)
            Straighten(body);
        if (PlayerInput.AnyHeld)
            _aim += _vehicle.currentMouseFixedDelta * MetresPerPixel;
        else if (_vehicle.ConstForce is { } push)
            push.Force = Vector3.Zero;
        _aim = Maths.Clamp(_aim, -_reach, _reach);
        var left = _aim - body.Position.X;
        // A vehicle that leaned on the ground would scrape its side.
        LeanToward(_vehicle.allWheelsInAir ? left : 0);
        body.Velocity = body.Velocity with { X = Drift(body.Velocity.X, left, Time.Delta) };
    }

    /// <param name="now">Current sideways speed, in metres per second.</param>
    /// <param name="left">Remaining sideways distance to the position that the finger asks for, in metres.</param>
    private float Drift(float now, float left, float seconds) =>
        Maths.Lerp(now, Maths.Clamp(left * ArrivalSlowdown * grip, -speed, speed), grip * seconds);

    /// <param name="left">
    /// Remaining distance to the position that the finger asks for, in metres. Positive if the position is to the right.
    /// </param>
    private void LeanToward(float left)
    {
        _vehicle.inputRotationMinMax = lean;
        _vehicle.targetInputRotation = Maths.Clamp(-left * LeanPerMetre, -lean, lean);
    }

    /// <summary>
    /// Shifts the position to which the vehicle is steered, in metres to the right. For objects that carry the vehicle along, such as gusts
    /// of wind.
    /// </summary>
    public void Lead(float metres)
    {
        _aim += metres;
        if (Levels.IsProduct && Get<RigidMoveOnInput>() is { } mover)
            mover.carriedBy += metres;
    }

    /// <summary>
    /// Sideways position at which the vehicle will pass this Z if the finger doesn't move, in metres from the middle.
    /// </summary>
    public float PassesAt(float z)
    {
        var at = _vehicle.Rigid.Position;
        var going = _vehicle.Rigid.Velocity;
        var left = (z - at.Z) / Math.Max(going.Z, 1);
        var mover = _vehicle.Get<RigidMoveOnInput>();
        if (!_vehicle.afterJump)
            return mover?.PlaceIn(left) ?? at.X;
        if (Levels.IsProduct && mover != null)
            return PassesAt(mover, at, going, left);
        for (var aim = _aim; left > 0; left -= TimeStep)
        {
            var step = Math.Min(left, TimeStep);
            foreach (var wind in _winds)
                aim = Maths.Clamp(aim + wind.DriftAt(at.Z, going.Z, step), -_reach, _reach);
            going.X = Drift(going.X, aim - at.X, step);
            at += going * step;
        }
        return at.X;
    }

    private float PassesAt(RigidMoveOnInput mover, Vector3 at, Vector3 going, float left)
    {
        for (var goal = mover.moveTarget + mover.carriedBy; left > 0; left -= TimeStep)
        {
            var step = Math.Min(left, TimeStep);
            foreach (var wind in _winds)
                goal += wind.DriftAt(at.Z, going.Z, step);
            at.X = Maths.Lerp(at.X, goal, mover.FollowRate * step);
            at += going * step;
        }
        return at.X;
    }

    /// <summary>
    /// How far players can steer from the middle of the course, in metres. The first level's target can't be missed sideways.
    /// </summary>
    public static float ReachNow
    {
        get
        {
            var half = Bullseye.Size / 2 * (SceneTarget.Ins.OrNone()?.Transform.LocalScale.X ?? 1);
            return Levels.IsBeginning ? half * EasyTargetShare : Math.Clamp(half + PastTargetEdge, Reach, MaxReach);
        }
    }

    /// <summary>
    /// Keeps the vehicle's rotation as it was at the end of the ramp. The boost pushes in the direction of the nose, so a vehicle
    /// that bounces on its springs would otherwise fly a different distance each time.
    /// </summary>
    private static void HoldRotation(Body body, bool isHeld)
    {
        if (isHeld)
            body.Spin = Vector3.Zero;
        body.Constraints = isHeld ? body.Constraints | Freeze.Rotation : body.Constraints & ~Freeze.Rotation;
    }

    private static void Straighten(Body body)
    {
        body.Turn(Maths.LookRotation(Maths.Normalise(body.Transform.Forward with { X = 0 }), Vector3.UnitY));
        body.Spin = body.Spin with { Y = 0, Z = 0 };
        body.Constraints |= Freeze.RotationY | Freeze.RotationZ;
    }
}

namespace GameContent;

/// <summary>
/// Makes a car easy to steer in the air: it goes as far to the side as the finger was moved, leans on the way there and
/// then flies straight on.
/// </summary>
internal sealed class AirHand : Component
{
    /// <summary>Metres to the side for a finger's move by a pixel.</summary>
    private const float Scale = 0.032f;

    /// <summary>From the middle to each side. What stands beside the course is farther out.</summary>
    public const float Reach = 13;

    /// <summary>The same in the first levels: who pushes as far as he can finds the rings, and nobody passes beside a target.</summary>
    private const float SureReach = 7.5f;

    private const int SureLevels = 3;

    /// <summary>There it leads to the middle of a target, as a share of its half: a disc leaves its lower corners open.</summary>
    private const float SureShare = 0.6f;

    /// <summary>Later it leads so far past the target's edge: who holds aside without looking misses.</summary>
    private const float Beside = 2.4f;

    /// <summary>Nothing stands there.</summary>
    private const float MostReach = 15;

    /// <summary>Of that, by the tries that were lost: nobody passes beside the same target for ever.</summary>
    private static readonly Curve OfTries = Curve.Lines((0, 1), (1, 0.9f), (3, 0.62f));

    /// <summary>Metres before a target on which the one becomes the other.</summary>
    private const float HomeWay = 70;

    /// <summary>Degrees for each metre that is left; with none at all the cockpit would see its wheel pulled to one side.</summary>
    private const float LeanByWay = 9;

    private const float LeastLean = 0.1f;

    /// <summary>The last metres are flown so slowly that it does not pass where it is to be; a share of the grip.</summary>
    private const float Arrival = 0.5f;

    /// <summary>
    /// Times the grip with which it leans, on the long road: who does not see at once what his finger has done moves it too far.
    /// </summary>
    private const float Quick = 2;

    private const float RiderlessDrag = 0.8f;

    /// <summary>Seconds, of each step in which its way is foreseen.</summary>
    private const float Foresight = 0.03f;

    /// <summary>Degrees.</summary>
    public float lean;

    /// <summary>Metres a second to the side, and how soon it is that fast.</summary>
    public float speed, grip;

    private readonly List<SideWind> _winds = new(4);
    private RearWheelDrive _vehicle = null!;
    private float _aim;
    private bool _isAloft;

    private float Hold => Levels.IsHere ? Quick * grip : grip;

    protected override void OnCreated() => _vehicle = Get<RearWheelDrive>()!;

    protected override void FrameStep()
    {
        var body = _vehicle.Rigid;
        if (_vehicle.ragdollController.OrNone() is { } rider && (rider.animatedRagdollEnabled || rider.physicRagdollEnabled))
        {
            rider.Get<HeroHand>()?.GoOn(_aim);
            // Without its rider it tumbles, and stays behind: he is to hit the target.
            body.Constraints = default;
            body.Drag = RiderlessDrag;
            Enabled = false;
            return;
        }
        if (!_vehicle.afterJump || _vehicle.afterFirstHit || _vehicle.isOnWaterHit)
        {
            _aim = body.Position.X;
            _isAloft = false;
            return;
        }
        if (!_isAloft)
        {
            _winds.Clear();
            Search.All(_winds);
            _isAloft = true;
        }
        // Some editions hold the vehicle in the middle of the ramp.
        body.Constraints &= ~Freeze.PositionX;
        // Who was steered down a wide slope leaves it askew.
        if (RigidMoveOnInput.CanMove && (body.Constraints & Freeze.RotationY) == 0)
            Straighten(body);
        if (PlayerInput.AnyHeld)
            _aim += _vehicle.currentMouseFixedDelta * Scale;
        else if (_vehicle.ConstForce is { } push)
            push.Force = Vector3.Zero;
        _aim = Maths.Clamp(_aim, -MostAim, MostAim);
        // The whole width changes with it, so that only its outermost part misses.
        var left = PlaceOf(_aim, body.Position.Z) - body.Position.X;
        _vehicle.inputRotationMinMax = Maths.Clamp(Math.Abs(left) * LeanByWay, LeastLean, lean);
        // A flick counts as much as a slow drag, to either side.
        _vehicle.targetInputRotation = -Math.Sign(left) * _vehicle.inputRotationMinMax;
        body.Velocity = body.Velocity with { X = Drift(body.Velocity.X, left, Time.Delta) };
    }

    /// <param name="now">Metres a second to the side, as what it is after so many seconds.</param>
    /// <param name="left">Metres to where the finger leads.</param>
    private float Drift(float now, float left, float seconds) =>
        Maths.Lerp(now, Maths.Clamp(left * Arrival * Hold, -speed, speed), Hold * seconds);

    /// <summary>What it is on goes to the side by so much, and takes it along.</summary>
    public void Lead(float metres) => _aim += metres;

    /// <summary>Metres from the middle at which it will come by there, if the finger stays where it is.</summary>
    public float PassesAt(float z)
    {
        var at = _vehicle.Rigid.Position;
        var going = _vehicle.Rigid.Velocity;
        var left = (z - at.Z) / Math.Max(going.Z, 1);
        if (!_vehicle.afterJump)
            return _vehicle.Get<RigidMoveOnInput>()?.PlaceIn(left) ?? at.X;
        for (var aim = _aim; left > 0; left -= Foresight)
        {
            var step = Math.Min(left, Foresight);
            foreach (var wind in _winds)
            {
                var (led, pushed) = wind.Blow(at.Z, going.Z, step);
                aim = Maths.Clamp(aim + led, -MostAim, MostAim);
                going.X = going.X + pushed;
            }
            going.X = Drift(going.X, PlaceOf(aim, at.Z) - at.X, step);
            at += going * step;
        }
        return at.X;
    }

    /// <summary>Metres from the middle that the finger can ask for.</summary>
    public static float MostAim => IsSure ? SureReach : Reach;

    private static bool IsSure => LevelSelectController.Instance is not { TotalLevelID: > SureLevels };

    /// <summary>Metres from the middle to which an aim leads there.</summary>
    public static float PlaceOf(float aim, float z)
    {
        var reach = SceneTarget.Ins.OrNone() is { } target
            ? Maths.Lerp(ReachTo(target, Math.Sign(aim)), Reach, (target.EndPos.Z - z) / HomeWay)
            : Reach;
        return aim * reach / Reach;
    }

    private static float ReachTo(SceneTarget target, int side)
    {
        var half = Bullseye.Size / 2 * target.Transform.LocalScale.X;
        // It may hang beside the middle.
        return IsSure
            ? half * SureShare + side * target.Transform.Position.X
            : Math.Min(half + Beside, MostReach) * OfTries.At(Levels.LostTries);
    }

    private static void Straighten(Body body)
    {
        body.Turn(Maths.LookRotation(Maths.Normalise(body.Transform.Forward with { X = 0 }), Vector3.UnitY));
        body.Spin = body.Spin with { Y = 0, Z = 0 };
        body.Constraints |= Freeze.RotationY | Freeze.RotationZ;
    }
}

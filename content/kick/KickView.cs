namespace GameContent;

/// <summary>
/// The camera that films a shot at goal. At a free kick, it first shows the kicker's run-up from behind the ball, with the goal in the
/// background. Next it follows the ball closely, so that the player can curve it.
/// </summary>
internal sealed class KickView : Component
{
    /// <summary>The camera's shot of the run-up, relative to the place where the ball lies.</summary>
    private static readonly Shot RunUpView = new(new(0, 2.1f, -6.2f), new(-0.85f, 1.2f, 0), 43, -3);

    /// <summary>
    /// Duration of the slow motion right after the kick, in real seconds. It is short, so that players can soon curve the ball.
    /// </summary>
    private const float SlowMotionTime = 0.3f;

    /// <summary>Time scale of the slow motion right after the kick.</summary>
    private const float SlowMotionScale = 0.36f;

    /// <summary>Time scale of the run-up, once the player has seen it `RunsInRealTime` times.</summary>
    private const float RunUpTimeScale = 2.3f;

    private const int RunsInRealTime = 2;

    /// <summary>How fast the camera changes to its view of the run-up, in complete changes per second of real time.</summary>
    private const float RunUpBlendRate = 5;

    /// <summary>How fast the camera changes to its view of the flying ball, in complete changes per second of real time.</summary>
    private const float FlightBlendRate = 2.6f;

    private const float NearPlane = 0.3f;

    /// <summary>The camera's place relative to the flying ball.</summary>
    private static readonly Vector3 FlightOffset = new(0.95f, 1.1f, -3.5f);

    /// <summary>
    /// The camera stops this far in front of a goal with a keeper, in metres. From there it shows the keeper's dive and the ball in the
    /// net.
    /// </summary>
    private const float KeeperDistance = 8.5f;

    /// <summary>The camera stops this far in front of a goal whose keeper is a crab, in metres.</summary>
    private const float CrabDistance = 7.5f;

    /// <summary>A ball slower than this won't reach the goal, in metres per second.</summary>
    private const float MinSpeed = 7;

    /// <summary>Angles of the camera when the ball comes to the goal, in degrees, as in <see cref="flightAngles"/>.</summary>
    private static readonly Vector3 GoalAngles = new(5, 2, -3);

    /// <summary>Angles of the camera when the ball comes to a crab, in degrees, as in <see cref="flightAngles"/>.</summary>
    private static readonly Vector3 CrabAngles = new(-4, 2, -3);

    /// <summary>
    /// Angles of the camera in front of a keeper who holds the ball, or of a goal that the ball has missed, in degrees, as in
    /// <see cref="flightAngles"/>.
    /// </summary>
    private static readonly Vector3 FrontAngles = new(-7, 0, -3);

    private const float TurnRate = 5;

    /// <summary>Place of the camera for a ball that has rolled into the goal: above the keeper on the ground.</summary>
    private static readonly Vector3 RolledOffset = new(0.6f, 2.7f, -4);

    /// <summary>Angles of the camera for a ball that has rolled into the goal, in degrees.</summary>
    private static readonly Vector3 RolledAngles = new(4, 0, -3);

    /// <summary>
    /// If the ball moves to the right faster than this, in metres per second, the camera looks past it on the left, otherwise on the right.
    /// </summary>
    private const float MinSideSpeed = 0.5f;

    /// <summary>
    /// The view from behind the net while the ball flies into it. The goalkeeper, a crab, has missed the ball and watches from the right.
    /// </summary>
    private static readonly Pair CrabOnRight = new(new(-0.4f, -0.3f), 3, new(0.3f, 0), 62, 6);

    /// <summary>The value of <see cref="CrabOnRight"/> if the goalkeeper (a crab) is on the left.</summary>
    private static readonly Pair CrabOnLeft = CrabOnRight with { Near = new(0.4f, -0.3f), Far = new(-0.3f, 0) };

    /// <summary>The goalkeeper's place relative to the ball in the view from behind the net.</summary>
    private static readonly Vector3 BehindBall = new(1.6f, 0, -4.5f);

    /// <summary>The view from behind the net begins when the ball is this far from the goal line, in metres.</summary>
    private const float CrabCutDistance = 8;

    /// <summary>Height of a crab's middle above its feet, in metres.</summary>
    private const float CrabHeight = 1.1f;

    /// <summary>Smallest height of the camera above the ground, in metres.</summary>
    private const float MinHeight = 0.4f;

    /// <summary>Where the foot hits the ball, relative to the ball.</summary>
    private static readonly Vector3 HitPlace = new(0, 0.05f, -0.55f);

    public Camera lens = null!;

    public ParticleSystem burst = null!;

    /// <summary>Angles of the camera while the ball flies, in degrees: down, to the side, and tilt.</summary>
    public Vector3 flightAngles;

    /// <summary>True if this is a free kick, where players only watch the run-up. On the beach, they steer the runner.</summary>
    public bool isFreeKick;

    private Vector3 _lensPosition;
    private Quaternion _lensRotation;
    private TimeScaleHold _time;
    private Vector3 _ballStart;
    private float _runUpShare;
    private float _flightTime;
    private float _side;
    private bool _hasStarted;
    private bool _isKicked;
    private bool _hasEnded;
    private bool _isSlow;

    private Goalkeeper[] _keepers = [];

    /// <summary>The goalkeeper (a crab) that the ball has passed.</summary>
    private Goalkeeper? _beaten;

    private MeshRenderer? _net;

    protected override void OnCreated()
    {
        _lensPosition = lens.Transform.LocalPosition;
        _lensRotation = lens.Transform.LocalRotation;
        RagdollController.OnStartJumpEvent += Kick;
    }

    protected override void OnDestroyed()
    {
        RagdollController.OnStartJumpEvent -= Kick;
        _time.LetGo();
    }

    private void Kick()
    {
        _isKicked = true;
        burst.Transform.Position = _ballStart + HitPlace;
        burst.Play();
        _time.LetGo();
        if (Time.Scale >= 1)
            _time.Hold(SlowMotionScale);
    }

    protected override void LateStep()
    {
        // End the slow motion in each frame, not just once, because it can come back. The lesson about curving the ball slows time down
        // even more. When the lesson ends, it restores the time scale from before, which may be this slow motion.
        if (_flightTime >= SlowMotionTime)
            _time.LetGo();
        if (CameraController.Instance is not { target: { } ball } view)
            return;
        if (_flightTime >= SlowMotionTime)
            Follow(view, ball);
        if (!GameManager.inGameplay || _hasEnded)
            return;
        if (!_hasStarted && isFreeKick && GameManager.Instance is { AttemptsEndCounter: >= RunsInRealTime })
            _time.Hold(RunUpTimeScale);
        _hasStarted = true;
        if (!_isKicked)
            _ballStart = ball.Position;
        else if (_flightTime < SlowMotionTime && (_flightTime += Time.RealDelta) >= SlowMotionTime)
        {
            view.ChangePositionTargetOffset(view.positionOffsetTarget, true);
            view.Transform.LookAt(ball.Position);
            // Choose the side on which the camera looks past the ball, so that the keeper is visible. A human keeper is in the middle, a
            // crab may be anywhere.
            _keepers = [.. Search.All<Goalkeeper>()];
            var looksLeft = isFreeKick
                ? ball.Object.Get<Body>()?.Velocity.X > MinSideSpeed
                : _keepers is [var first, ..] && first.Transform.Position.X < ball.Position.X;
            _side = looksLeft ? -1 : 1;
        }
        var isLeft = _flightTime >= SlowMotionTime;
        _runUpShare =
            Maths.MoveTowards(_runUpShare, isFreeKick && !isLeft ? 1 : 0, (isLeft ? FlightBlendRate : RunUpBlendRate) * Time.RealDelta);
        Show(view.Transform, Maths.Soften(_runUpShare));
        if (isLeft && _runUpShare == 0)
            End();
    }

    /// <param name="share">0 shows the usual view, and 1 shows the view of the run-up. Values in between blend the two.</param>
    private void Show(Transform camera, float share)
    {
        var place = camera.Position + Vector3.Transform(_lensPosition, camera.Rotation);
        var turn = camera.Rotation * _lensRotation;
        lens.Transform.SetPose(Vector3.Lerp(place, _ballStart + RunUpView.Position, share), Maths.Slerp(turn, RunUpView.Rotation, share));
        lens.Zoom = Maths.Lerp(1, lens.ZoomTo(RunUpView.View), share);
        if (isFreeKick)
            lens.Near = NearPlane;
    }

    private void Follow(CameraController view, Transform ball)
    {
        // Don't move the camera at the end of a run, when other components do that.
        if (!view.usePos)
        {
            _net.OrNone()?.Enabled = true;
            return;
        }
        var isHeld = ball.Object.Get<Body>() is { Kinematic: true } && !GameManager.win;
        if (!GameManager.win)
            _isSlow = ball.Object.Get<Body>()?.Velocity.Z < MinSpeed;
        if (GameManager.win && _isSlow && isFreeKick)
        {
            view.positionOffsetTarget = RolledOffset;
            _lensRotation = Maths.Slerp(_lensRotation, Maths.FromEuler(RolledAngles), Maths.Clamp01(TurnRate * Time.RealDelta));
        }
        else if (isHeld || SceneTarget.Ins.OrNone() is { MissedBy: { X: not 0 } or { Y: not 0 } })
            _lensRotation = Maths.Slerp(_lensRotation, Maths.FromEuler(FrontAngles), Maths.Clamp01(TurnRate * Time.RealDelta));
        else if (
            SceneTarget.Ins.OrNone() is { } goal
            && (GameManager.win || GameManager.inGameplay && ball.Object.Get<Body>()?.Velocity.Z > MinSpeed)
        )
        {
            var before = goal.EndPos.Z - (isFreeKick ? KeeperDistance : CrabDistance) * goal.Transform.Scale.X - ball.Position.Z;
            view.positionOffset =
                view.positionOffsetTarget = FlightOffset with { X = _side * FlightOffset.X, Z = Math.Min(FlightOffset.Z, before) };
            var turn = Maths.FromEuler(
                Maths.Lerp(
                    flightAngles with { Y = _side * flightAngles.Y },
                    isFreeKick ? GoalAngles : CrabAngles,
                    Maths.Clamp01((FlightOffset.Z - before) / KeeperDistance)
                )
            );
            // On the beach, turn the camera gradually. The runner has hidden the ball until now, so players would not find the ball after a
            // sudden turn.
            _lensRotation = isFreeKick ? turn : Maths.Slerp(_lensRotation, turn, Maths.Clamp01(TurnRate * Time.RealDelta));
        }
        if (!_hasEnded)
            return;
        lens.Transform.LocalRotation = _lensRotation;
        if (isFreeKick)
            return;
        if (_beaten == null && ComesIn(ball))
            Pass(ball.Position);
        if (_beaten.OrNone() is { } crab)
            LookBack(crab, ball.Position);
    }

    /// <summary>True if the ball is about to cross the line and no crab can stop it.</summary>
    private bool ComesIn(Transform ball)
    {
        if (
            GameManager.win
            || _keepers.Length == 0
            || SceneTarget.Ins.OrNone() is not { } goal
            || ball.Object.Get<Body>() is not { Kinematic: false, Velocity: { Z: > MinSpeed } speed } body
        )
            return false;
        var line = goal.EndPos.Z;
        var size = goal.Transform.Scale.X;
        if (
            line - ball.Position.Z > CrabCutDistance
            || Math.Abs(ball.Position.X + speed.X * (line - ball.Position.Z) / speed.Z) > (GoalNet.HalfWidth - Balls.Radius) * size
            || body.HeightAt(line) > (GoalNet.Height - Balls.Radius) * size
        )
            return false;
        foreach (var one in _keepers)
            if (one.CanReach(ball.Position, speed, line))
                return false;
        return true;
    }

    private void Pass(Vector3 ball)
    {
        _beaten = _keepers[0];
        _side = _beaten.Transform.Position.X < ball.X ? -1 : 1;
        foreach (var one in _keepers)
            one.LookAfter(ball + BehindBall with { X = (one == _beaten ? _side : -_side) * BehindBall.X });
        lens.Near = NearPlane;
        // Hide the net: so near the camera, its threads would look thicker than the ball.
        _net = Search.First<NetSwing>()?.Get<MeshRenderer>();
        _net.OrNone()?.Enabled = false;
    }

    private void LookBack(Goalkeeper crab, Vector3 ball)
    {
        // Swap left and right, because the camera is behind the goal.
        var shot = (_side > 0 ? CrabOnLeft : CrabOnRight).Of(
            crab.Transform.Position + CrabHeight * crab.Transform.Scale.Y * Vector3.UnitY - ball,
            lens.Aspect
        );
        var place = ball + shot.Position;
        lens.Transform.SetPose(place with { Y = Math.Max(place.Y, MinHeight) }, shot.Rotation);
        lens.Zoom = lens.ZoomTo(shot.View);
    }

    private void End()
    {
        _hasEnded = true;
        // Hide the kicker, who would be in front of the ball in the view from behind the net.
        Search.First<GoalCheer>()?.Show(false);
    }
}

namespace GameContent;

/// <summary>
/// Who takes a free kick is seen whole as he comes to the ball, with the goal that he shoots at behind both. The eye stays until the ball
/// is on its way, and then flies after it: it is bent from close behind.
/// </summary>
internal sealed class KickView : Component
{
    /// <summary>From where the ball lies.</summary>
    private static readonly Shot Comes = new(new(0, 2.1f, -6.2f), new(-0.85f, 1.2f, 0), 43, -3);

    /// <summary>
    /// Seconds for which the ball is seen to leave, in real time: whoever is shown how to bend it is not kept waiting for that.
    /// </summary>
    private const float Flies = 0.3f;

    /// <summary>What is left of the usual pace of time then.</summary>
    private const float Pace = 0.36f;

    /// <summary>Of his run, for a player who has seen it that many times: he waits for his shot.</summary>
    private const float Hurry = 2.3f;

    private const int Seen = 2;

    /// <summary>Of the way to that view, and on to the ball, each second in real time.</summary>
    private const float ThereRate = 5;
    private const float OnRate = 2.6f;

    private const float NearPlane = 0.3f;

    /// <summary>From the ball in flight.</summary>
    private static readonly Vector3 After = new(0.95f, 1.1f, -3.5f);

    /// <summary>
    /// Metres before the goal where the eye stays: from there one sees who leaps for the ball, and it in the net. A crab comes
    /// out of it.
    /// </summary>
    private const float Stays = 8.5f;
    private const float FromCrab = 7.5f;

    /// <summary>Metres a second ahead: a slower ball will not get there.</summary>
    private const float Fast = 7;

    /// <summary>
    /// Degrees of the lens as the ball comes to the goal or to a crab, and before who holds it; and the share of its way there
    /// that it turns in a second.
    /// </summary>
    private static readonly Vector3 AtGoal = new(5, 2, -3);
    private static readonly Vector3 AtCrab = new(-4, 2, -3);
    private static readonly Vector3 AtKeeper = new(-7, 0, -3);

    private const float Turning = 5;

    /// <summary>
    /// From a ball that has rolled in, over who lies before it, and the lens then: the eye has not gone ahead to the goal.
    /// </summary>
    private static readonly Vector3 OverKeeper = new(0.6f, 2.7f, -4);
    private static readonly Vector3 AtRolled = new(4, 0, -3);

    /// <summary>Metres a second to the right: that ball goes to the corner.</summary>
    private const float Aside = 0.5f;

    /// <summary>
    /// The ball comes into the net, to the eye behind that, and the crab that it has passed looks after it: the crab is on the
    /// right, and on the left.
    /// </summary>
    private static readonly Pair IntoNet = new(new(-0.4f, -0.3f), 3, new(0.3f, 0), 62, 6),
        FromRight = IntoNet with { Near = new(0.4f, -0.3f), Far = new(-0.3f, 0) };

    /// <summary>From the ball to the crab as the picture is cut to that, and metres that the ball has still to go to the line.</summary>
    private static readonly Vector3 BehindBall = new(1.6f, 0, -4.5f);
    private const float BeforeLine = 8;

    /// <summary>Metres above a crab's feet, and above the ground.</summary>
    private const float CrabMiddle = 1.1f;
    private const float LeastHeight = 0.4f;

    /// <summary>From where the ball lies to what meets it.</summary>
    private static readonly Vector3 Foot = new(0, 0.05f, -0.55f);

    public Camera lens = null!;

    public ParticleSystem burst = null!;

    /// <summary>Degrees of the lens while the ball flies: down, to the right and to the left.</summary>
    public Vector3 behind;

    /// <summary>Nothing is to be done while he runs.</summary>
    public bool onlyWatched;

    private Vector3 _rest;
    private Quaternion _turn;
    private TimeScaleHold _pace;
    private Vector3 _at;
    private float _part;
    private float _flown;
    private float _side;
    private bool _hasBegun;
    private bool _isKicked;
    private bool _isOver;
    private bool _isSlow;

    private Goalkeeper[] _keepers = [];

    /// <summary>Whom the ball has passed.</summary>
    private Goalkeeper? _beaten;

    private MeshRenderer? _net;

    protected override void OnCreated()
    {
        _rest = lens.Transform.LocalPosition;
        _turn = lens.Transform.LocalRotation;
        RagdollController.OnStartJumpEvent += Kick;
    }

    protected override void OnDestroyed()
    {
        RagdollController.OnStartJumpEvent -= Kick;
        _pace.LetGo();
    }

    private void Kick()
    {
        _isKicked = true;
        burst.Transform.Position = _at + Foot;
        burst.Play();
        _pace.LetGo();
        if (Time.Scale >= 1)
            _pace.Hold(Pace);
    }

    protected override void LateStep()
    {
        // A lesson that has begun in the meantime gives this pace back, not the usual one.
        if (_flown >= Flies)
            _pace.LetGo();
        if (CameraController.Instance is not { target: { } ball } view)
            return;
        if (_flown >= Flies)
            Follow(view, ball);
        if (!GameManager.inGameplay || _isOver)
            return;
        if (!_hasBegun && onlyWatched && GameManager.Instance is { AttemptsEndCounter: >= Seen })
            _pace.Hold(Hurry);
        _hasBegun = true;
        if (!_isKicked)
            _at = ball.Position;
        else if (_flown < Flies && (_flown += Time.RealDelta) >= Flies)
        {
            view.ChangePositionTargetOffset(view.positionOffsetTarget, true);
            view.Transform.LookAt(ball.Position);
            // Past the ball one sees the middle of the goal, and who stands there. A crab may be anywhere.
            _keepers = [.. Search.All<Goalkeeper>()];
            var looksLeft = onlyWatched
                ? ball.Object.Get<Body>()?.Velocity.X > Aside
                : _keepers is [var first, ..] && first.Transform.Position.X < ball.Position.X;
            _side = looksLeft ? -1 : 1;
        }
        var isLeft = _flown >= Flies;
        _part = Maths.MoveTowards(_part, onlyWatched && !isLeft ? 1 : 0, (isLeft ? OnRate : ThereRate) * Time.RealDelta);
        Show(view.Transform, Maths.Soften(_part));
        if (isLeft && _part == 0)
            End();
    }

    /// <param name="part">Of the way from where the eye is without this.</param>
    private void Show(Transform eye, float part)
    {
        var place = eye.Position + Vector3.Transform(_rest, eye.Rotation);
        var turn = eye.Rotation * _turn;
        lens.Transform.SetPose(Vector3.Lerp(place, _at + Comes.Position, part), Maths.Slerp(turn, Comes.Rotation, part));
        lens.Zoom = Maths.Lerp(1, lens.ZoomTo(Comes.View), part);
        if (onlyWatched)
            lens.Near = NearPlane;
    }

    private void Follow(CameraController view, Transform ball)
    {
        // Others have the eye when all is over.
        if (!view.usePos)
        {
            _net.OrNone()?.Enabled = true;
            return;
        }
        var isHeld = ball.Object.Get<Body>() is { Kinematic: true } && !GameManager.win;
        if (!GameManager.win)
            _isSlow = ball.Object.Get<Body>()?.Velocity.Z < Fast;
        if (GameManager.win && _isSlow && onlyWatched)
        {
            view.positionOffsetTarget = OverKeeper;
            _turn = Maths.Slerp(_turn, Maths.FromEuler(AtRolled), Maths.Clamp01(Turning * Time.RealDelta));
        }
        else if (isHeld)
            _turn = Maths.Slerp(_turn, Maths.FromEuler(AtKeeper), Maths.Clamp01(Turning * Time.RealDelta));
        else if (
            SceneTarget.Ins.OrNone() is { MissedBy: var miss } goal
            && miss == default
            && (GameManager.win || GameManager.inGameplay && ball.Object.Get<Body>()?.Velocity.Z > Fast)
        )
        {
            var before = goal.EndPos.Z - (onlyWatched ? Stays : FromCrab) * goal.Transform.Scale.X - ball.Position.Z;
            view.positionOffset = view.positionOffsetTarget = After with { X = _side * After.X, Z = Math.Min(After.Z, before) };
            var turn = Maths.FromEuler(
                Maths.Lerp(behind with { Y = _side * behind.Y }, onlyWatched ? AtGoal : AtCrab, Maths.Clamp01((After.Z - before) / Stays))
            );
            // Who has run with the ball was behind it: it would be out of the picture for a moment.
            _turn = onlyWatched ? turn : Maths.Slerp(_turn, turn, Maths.Clamp01(Turning * Time.RealDelta));
        }
        if (!_isOver)
            return;
        lens.Transform.LocalRotation = _turn;
        if (onlyWatched)
            return;
        if (_beaten == null && ComesIn(ball))
            Pass(ball.Position);
        if (_beaten.OrNone() is { } crab)
            LookBack(crab, ball.Position);
    }

    /// <summary>Nobody can stop it any more.</summary>
    private bool ComesIn(Transform ball)
    {
        if (
            GameManager.win
            || _keepers.Length == 0
            || SceneTarget.Ins.OrNone() is not { } goal
            || ball.Object.Get<Body>() is not { Kinematic: false, Velocity: { Z: > Fast } speed } body
        )
            return false;
        var line = goal.EndPos.Z;
        var size = goal.Transform.Scale.X;
        if (
            line - ball.Position.Z > BeforeLine
            || Math.Abs(ball.Position.X + speed.X * (line - ball.Position.Z) / speed.Z) > (GoalNet.Half - Balls.Radius) * size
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
        // Its threads would be thicker than the ball.
        _net = Search.First<NetSwing>()?.Get<MeshRenderer>();
        _net.OrNone()?.Enabled = false;
    }

    private void LookBack(Goalkeeper crab, Vector3 ball)
    {
        // Seen from there, left and right have changed places.
        var shot = (_side > 0 ? FromRight : IntoNet).Of(
            crab.Transform.Position + CrabMiddle * crab.Transform.Scale.Y * Vector3.UnitY - ball,
            lens.Aspect
        );
        var place = ball + shot.Position;
        lens.Transform.SetPose(place with { Y = Math.Max(place.Y, LeastHeight) }, shot.Rotation);
        lens.Zoom = lens.ZoomTo(shot.View);
    }

    private void End()
    {
        _isOver = true;
        // The eye has flown on past him.
        Search.First<GoalCheer>()?.Show(false);
    }
}

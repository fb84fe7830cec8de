namespace GameContent;

/// <summary>
/// Lets the kicker run with the ball from the tap to the kick, steered by the finger. He gets faster with each gap that he runs through,
/// and slower with each surfboard that he hits. The faster he runs, the harder he kicks.
/// </summary>
internal sealed class Dribble : SidewaysMover
{
    /// <summary>Distance from the start to the kick at normal speed, in metres.</summary>
    public const float RunLength = 57;

    /// <summary>Time from the start to the kick, in seconds.</summary>
    public const float RunTime = 6.8f;

    /// <summary>After this distance, in metres, the runner has passed the last surfboards, and the finger aims the shot.</summary>
    private const float LastRowPassed = 39;

    /// <summary>Maximum sideways distance of the player from the middle, in metres.</summary>
    public const float MaxOffset = 4.2f;

    /// <summary>
    /// The finger has to move by this fraction of the screen's width to steer the player from the middle to <see cref="MaxOffset"/>.
    /// </summary>
    public const float FingerRange = 0.22f;

    /// <summary>Speed gained by running through a gap between surfboards, in metres per second.</summary>
    private const float GapSpeedGain = 0.8f;

    /// <summary>Speed lost by running into a surfboard, in metres per second.</summary>
    private const float BoardSpeedLoss = 0.7f;

    /// <summary>Additional slowdown while the runner stumbles, in metres per second.</summary>
    private const float StumbleSlowdown = 2.5f;

    /// <summary>How fast the runner regains his speed after a stumble, in metres per second squared.</summary>
    private const float Recovery = 5;

    /// <summary>Surfboards that are hit within this time, in seconds, count as one, because some stand side by side.</summary>
    private const float StumblePause = 0.5f;

    /// <summary>How much a change of the runner's speed changes the strength of the kick, as a fraction.</summary>
    private const float KickBySpeed = 0.3f;

    /// <summary>
    /// Only this fraction of a change in speed affects how far the runner gets. He therefore always kicks between the last row of
    /// surfboards and the goal.
    /// </summary>
    private const float LengthBySpeed = 0.5f;

    private const float ToKmh = 3.6f;

    private const float NormalSpeed = RunLength / RunTime;

    /// <summary>
    /// How fast the runner moves sideways to the place to which the finger steers him, in metres per second for each metre that is left.
    /// </summary>
    private const float SideRate = 6;

    /// <summary>Lean of the runner in degrees, for each metre that he still has to move sideways.</summary>
    private const float LeanPerMetre = 16;

    /// <summary>Largest lean of the runner, in degrees.</summary>
    private const float MaxLean = 30;

    /// <summary>Distance by which the runner kicks the ball ahead, in metres.</summary>
    private const float TouchLength = 0.5f;

    private const float TouchesPerSecond = 2.5f;

    /// <summary>
    /// The runner is drawn this far to the left of his real position, in metres, so that his legs don't hide the ball.
    /// </summary>
    private const float FigureOffset = 0.3f;

    /// <summary>The camera's place relative to the ball: above the runner, to show the next gaps.</summary>
    private static readonly Vector3 RunOffset = new(1, 2.3f, -5.2f);

    /// <summary>
    /// The camera's place relative to the ball once the player aims. The camera is almost straight behind the ball, so that the goal
    /// appears above the ball.
    /// </summary>
    private static readonly Vector3 AimOffset = new(0.15f, 1.2f, -4.7f);

    /// <summary>The camera's place relative to the ball before the run: near, with all of the runner in the frame.</summary>
    private static readonly Vector3 WaitingOffset = new(-0.15f, 1.1f, -5);

    /// <summary>How far the camera moves sideways with a runner who is far from the middle, in metres.</summary>
    private const float CameraSideOffset = 1.4f;

    /// <summary>How far the camera turns back toward the middle while the runner is far to one side, in degrees.</summary>
    private const float CameraInwardTurn = 9;

    /// <summary>How far the camera turns from the ball toward the runner during the run, in degrees.</summary>
    private const float TurnWhileRunning = 8;

    /// <summary>How far the camera turns from the ball toward the runner while he aims, in degrees.</summary>
    private const float TurnWhileAiming = 5;

    /// <summary>How fast the camera turns toward the runner, in degrees per second for each degree that is left.</summary>
    private const float TurnRate = 3;

    /// <summary>
    /// If a crab is farther to the left than this, a part of it is outside the frame, and the camera turns toward it. In degrees from
    /// straight ahead, negative to the left.
    /// </summary>
    private const float MinCrabAngle = -14;

    /// <summary>
    /// If a crab is farther to the right than this, a part of it is outside the frame, and the camera turns toward it. In degrees from
    /// straight ahead.
    /// </summary>
    private const float MaxCrabAngle = 2;

    /// <summary>How far the camera turns toward a crab at most, in degrees.</summary>
    private const float MaxTurnToCrab = 13;

    /// <summary>Time that the camera takes to move from its place before the run to its place during the run, in seconds.</summary>
    private const float CameraBlendTime = 0.5f;

    /// <summary>Arrows that show where the ball will go while the player aims.</summary>
    public SceneObject arrows = null!;

    public SceneObject touch = null!;

    public Transform ball = null!;

    /// <summary>The point that the camera follows before the run. It can't follow the ball, which bounces up and down.</summary>
    public Transform spot = null!;

    /// <summary>The visible runner. The ball isn't part of this object.</summary>
    public Transform figure = null!;

    private Transform? _previousTarget;
    private Goalkeeper? _keeper;

    /// <summary>Positions of the ball relative to the runner: at his feet, and at the start of the run.</summary>
    private Vector3 _ballPlace;
    private Vector3 _ballStart;
    private float _time;
    private float _distance;
    private float _speed = NormalSpeed;

    /// <summary>Velocity of the ball at a kick with all upgrades. No kick can be stronger, however fast the player runs.</summary>
    private Vector3? _strongest;
    private float _stumblePause;
    private float _slowdown;
    private float _lean;
    private float _cameraTurn;
    private float _figureX;

    public static void AddTo(SceneBuilder s, RearWheelDrive kicker)
    {
        var dribble = kicker.Object.Add<Dribble>();
        dribble.moveRangeMinMax = MaxOffset;
        dribble.viewportPercentToMaxPos = FingerRange;
        dribble.arrows = s.Put("Way", KickAim.Line, Paints.Banner, kicker.Object, Pitch.BallPlace).WithoutShadow();
        dribble.arrows.SetActive(false);
        // Add an object that touches coins and surfboards in place of the runner and the ball. It has a body of its own, so that the game
        // doesn't count a touch as a crash.
        var touch = dribble.touch = s.Object("Touch", kicker.Object, Pitch.BallPlace);
        touch.Layer = RearWheelDrive.CarLayerValue;
        touch.Add<Body>().Kinematic = true;
        touch.AddSolid(new Vector3(-0.1f, 0.8f, -0.4f), new Vector3(1.1f, 1.2f, 1.4f));
        var balls = kicker.Below<BallSelection>()!;
        dribble.spot = s.Object("Spot", kicker.Object, Pitch.BallPlace + new Vector3(0, Balls.Radius, 0)).Transform;
        dribble.ball = balls.Transform;
        dribble.figure = kicker.ragdollController!.anim!.Transform;
        foreach (var ball in balls.balls)
            ball.startPositionCameraOffset = WaitingOffset;
    }

    /// <summary>Adds hints for new players: run through the gaps, and then aim.</summary>
    public static void AddHints(SceneObject canvas)
    {
        var hint = SteeringHint.Build(canvas);
        hint.steersOther = static () => Current is { _distance: < LastRowPassed };
        hint.TellAim("run_through_gaps");
        hint = SteeringHint.Build(canvas);
        hint.steersOther = static () => Current is { _distance: > LastRowPassed };
        hint.TellAim("hold_to_aim");
        // The hint is below the runner's feet, so that the text doesn't hide what is ahead.
        HoldHint.Put(static () => Current is not null, height: 375);
    }

    private static Dribble? Current =>
        NewCarCounterManager.Instance?.CarScript.OrNone()?.Get<Dribble>() is { Enabled: true } one && GameManager.inGameplay ? one : null;

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= End;

    protected override void OnFirstFrame() => (_ballPlace, _ballStart, _figureX) =
        (ball.LocalPosition, ball.LocalPosition, figure.LocalPosition.X);

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
        {
            if (_time == 0)
                Wait();
            return;
        }
        if (_time == 0)
        {
            if (CameraController.Instance is { } view && view.target == spot)
                view.target = _previousTarget;
            TakeHeldPointer();
            // Don't pay coins for hitting things, because the player shouldn't earn anything by stumbling.
            PayImpacts(false);
        }
        if (FollowPointer())
            DragTarget(1);
        EndFrame();
        var step = Math.Min(Time.Delta, RunTime - _time);
        _time = _time + step;
        _distance = _distance + (Maths.Lerp(NormalSpeed, _speed, LengthBySpeed) - _slowdown) * step;
        _stumblePause = _stumblePause - step;
        _slowdown = Maths.MoveTowards(_slowdown, 0, Recovery * step);
        Transform.LocalPosition = new Vector3(Maths.Lerp(Transform.LocalPosition.X, moveTarget, SideRate * Time.Delta), 0, _distance);
        if (_distance > LastRowPassed)
            arrows.SetActive(true);
        LookAhead(Transform.LocalPosition.X);
        _lean = Maths.Lerp(
            _lean,
            Maths.Clamp((Transform.LocalPosition.X - moveTarget) * LeanPerMetre, -MaxLean, MaxLean),
            Maths.Clamp01(SideRate * Time.Delta)
        );
        figure.LocalPosition = figure.LocalPosition with { X = _figureX - FigureOffset * Maths.Clamp01(_time / CameraBlendTime) };
        figure.LocalEuler = new Vector3(0, 0, _lean);
        var ahead = TouchLength * Math.Abs(MathF.Sin(_time * TouchesPerSecond * MathF.PI)) * Maths.Clamp01((1 - _time / RunTime) * 8);
        ball.LocalPosition = Maths.Lerp(_ballStart, _ballPlace + new Vector3(0, 0, ahead), Maths.Clamp01(_time / Juggling.DropTime));
        ball.LocalEuler = new Vector3(_distance / Balls.Radius * Maths.ToDegrees, 0, 0);
    }

    private void Wait()
    {
        if (CameraController.Instance is { } view && view.target != spot)
        {
            _previousTarget = view.target;
            view.target = spot;
        }
        var time = figure.Object.Get<ClipPlayer>()?["Idle"]?.Time ?? 0;
        ball.LocalPosition = _ballStart = _ballPlace - Pitch.BallPlace + Juggling.BallAt(time);
        ball.LocalEuler = new Vector3(0, 0, -Juggling.Spin * time);
    }

    /// <summary>
    /// Places the camera. During the run the camera looks toward the next gap between the surfboards. After the last gap it shows the goal
    /// straight ahead.
    /// </summary>
    private void LookAhead(float sideways)
    {
        if (CameraController.Instance is not { } view)
            return;
        var across = _distance > LastRowPassed ? 0 : sideways / MaxOffset;
        var toCrab = _distance > LastRowPassed ? TurnToCrab(view.Transform.Position) : 0;
        // While the camera turns, it also moves around the ball. Ball and runner therefore keep their place in the frame.
        view.ChangePositionTargetOffset(
            _distance > LastRowPassed
                ? AimOffset with
                {
                    X = AimOffset.X + AimOffset.Z * MathF.Tan(toCrab * Maths.ToRadians),
                }
                : RunOffset with
                {
                    X = Maths.Lerp(RunOffset.X, Math.Sign(across) * CameraSideOffset, Math.Abs(across)),
                },
            false
        );
        view.useRot = false;
        _cameraTurn =
            Maths.Lerp(_cameraTurn, _distance > LastRowPassed ? TurnWhileAiming : TurnWhileRunning, Maths.Clamp01(TurnRate * Time.Delta));
        view.Transform.Rotation = Maths.Slerp(
            view.Transform.Rotation,
            Maths.FromEuler(
                0,
                -CameraInwardTurn * across - _cameraTurn * (1 - Math.Max(across, 0)),
                0
            ) * Maths.LookRotation(-view.positionOffset),
            Maths.Clamp01(_time / CameraBlendTime)
        );
    }

    /// <summary>Turn that the camera needs to show the crab, in degrees to the right.</summary>
    private float TurnToCrab(Vector3 from)
    {
        if (_keeper == null)
            _keeper = Search.First<Goalkeeper>();
        if (_keeper.OrNone() is not { } crab)
            return 0;
        var toCrab = crab.Transform.Position - from;
        var sideways = MathF.Atan2(toCrab.X, toCrab.Z) * Maths.ToDegrees;
        return Maths.Clamp(sideways - Maths.Clamp(sideways, MinCrabAngle, MaxCrabAngle), -MaxTurnToCrab, MaxTurnToCrab);
    }

    /// <summary>Sets the speedometer. It can't measure the speed of a runner who is moved without physics.</summary>
    protected override void LateStep()
    {
        if (GameManager.inGameplay)
            Speedometer.Instance?.SetSpeed((_speed - _slowdown) * ToKmh);
    }

    public void Stumble()
    {
        if (_stumblePause <= 0)
        {
            Change(-BoardSpeedLoss);
            _slowdown = StumbleSlowdown;
            Search.First<SpeedGain>()?.Show(-BoardSpeedLoss - StumbleSlowdown);
        }
        _stumblePause = StumblePause;
    }

    public void Gain()
    {
        Change(GapSpeedGain);
        Search.First<SpeedGain>()?.Show(GapSpeedGain);
    }

    private void Change(float speed)
    {
        if (LevelUpgrades.Ins is not { } kick)
            return;
        _strongest ??= kick.startVelocityMax;
        var change = 1 + KickBySpeed * speed / _speed;
        kick.startVelocityMin = Vector3.Min(kick.startVelocityMin * change, _strongest.Value);
        kick.startVelocityMax = Vector3.Min(kick.startVelocityMax * change, _strongest.Value);
        _speed += speed;
    }

    private static void PayImpacts(bool pay) => Search.First<RagdollSoundController>()?.addHitPoints = pay;

    private void End()
    {
        PayImpacts(true);
        CameraController.Instance?.useRot = true;
        touch.SetActive(false);
        arrows.SetActive(false);
        Enabled = false;
    }
}

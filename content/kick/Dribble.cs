namespace GameContent;

/// <summary>
/// From the tap to the kick he runs with the ball, and the finger leads him past what stands in the sand: each gap that he
/// takes makes him faster, each board slower. As fast as he runs, so hard he kicks.
/// </summary>
internal sealed class Dribble : SidewaysMover
{
    /// <summary>Metres from where he begins to where he kicks, if his speed stays the same.</summary>
    public const float Way = 57;

    /// <summary>Seconds for them.</summary>
    public const float Run = 6.8f;

    /// <summary>Metres after which nothing stands before the goal any more: from there on the finger aims.</summary>
    private const float Free = 39;

    /// <summary>Metres that the finger leads him to each side, and the share of the screen's width that it moves for them.</summary>
    public const float Aside = 4.2f;
    public const float Finger = 0.22f;

    /// <summary>Metres a second.</summary>
    private const float Gained = 0.8f;
    private const float Lost = 0.7f;

    /// <summary>Metres a second that he loses besides while he stumbles, and how fast he has them back.</summary>
    private const float Slip = 2.5f;
    private const float Recovery = 5;

    /// <summary>Seconds: boards that stand side by side count once.</summary>
    private const float Rest = 0.5f;

    /// <summary>How much a change of speed changes the kick, both as shares.</summary>
    private const float KickBySpeed = 0.5f;

    /// <summary>What it makes of his way: the kick is always behind the last row, and never at the goal.</summary>
    private const float WayBySpeed = 0.5f;

    private const float ToKmh = 3.6f;

    private const float Usual = Way / Run;

    /// <summary>The share of his way to the side that he goes in a second.</summary>
    private const float Haste = 6;

    // Degrees for each metre that he has still to go aside, and at most.
    private const float LeanByMetre = 16;
    private const float MostLean = 30;

    // The ball runs ahead of his feet: by metres, and so often in a second.
    private const float Ahead = 0.5f;
    private const float Touches = 2.5f;

    /// <summary>Metres that he is seen to the left of where he runs: the ball is whole beside his legs.</summary>
    private const float BesideBall = 0.3f;

    /// <summary>The eye from the ball: over him, one sees the gaps that come next.</summary>
    private static readonly Vector3 FromAbove = new(1, 2.3f, -5.2f);

    /// <summary>The same as soon as nothing stands before the goal: that is above the ball, in the middle.</summary>
    private static readonly Vector3 ToGoal = new(0.15f, 1.2f, -4.7f);

    /// <summary>The same before he runs: he is large, down to his feet.</summary>
    private static readonly Vector3 Waiting = new(-0.15f, 1.1f, -5);

    // Of a ball that is led all the way to one side: metres that the eye is outside of it, and degrees that it looks past it to the other.
    private const float Across = 1.4f;
    private const float Inward = 9;

    /// <summary>
    /// Degrees that the eye looks past the ball to him, as long as he runs between the boards and then, and the share of them by
    /// which it turns in a second.
    /// </summary>
    private const float ToRunner = 8;
    private const float BeforeKick = 5;
    private const float ToRunnerRate = 3;

    /// <summary>
    /// Degrees to the right between which a crab is whole in the picture, and by which the eye turns at most to see it so.
    /// </summary>
    private const float CrabFrom = -14;
    private const float CrabTo = 2;
    private const float ToCrab = 13;

    /// <summary>Seconds until the eye has turned from who waits to the way.</summary>
    private const float Turning = 0.5f;

    /// <summary>Shows where the ball will go, as soon as that matters.</summary>
    public SceneObject arrows = null!;

    public SceneObject touch = null!;

    public Transform ball = null!;

    /// <summary>What the eye follows until he runs: a ball in the air would take it along.</summary>
    public Transform spot = null!;

    /// <summary>Him, without the ball: he leans into his way.</summary>
    public Transform figure = null!;

    private Transform? _watched;
    private Goalkeeper? _keeper;

    /// <summary>In his place: where the ball lies before his feet, and where it was as he began to run.</summary>
    private Vector3 _foot;
    private Vector3 _from;
    private float _time;
    private float _way;
    private float _speed = Usual;

    /// <summary>The kick with all upgrades, as it was before the run: no gap makes a stronger one.</summary>
    private Vector3? _strongest;
    private float _stumbled;
    private float _slip;
    private float _lean;
    private float _turned;
    private float _side;

    public static void AddTo(SceneBuilder s, RearWheelDrive kicker)
    {
        var dribble = kicker.Object.Add<Dribble>();
        dribble.moveRangeMinMax = Aside;
        dribble.viewportPercentToMaxPos = Finger;
        dribble.arrows = s.Put("Way", KickAim.Line, Paints.Banner, kicker.Object, Pitch.Spot).WithoutShadow();
        dribble.arrows.SetActive(false);
        // He and the ball, to coins and surfboards. With a body of its own: what it meets is no crash.
        var touch = dribble.touch = s.Object("Touch", kicker.Object, Pitch.Spot);
        touch.Layer = RearWheelDrive.CarLayerValue;
        touch.Add<Body>().Kinematic = true;
        touch.AddSolid(new Vector3(-0.1f, 0.8f, -0.4f), new Vector3(1.1f, 1.2f, 1.4f));
        var balls = kicker.Below<BallSelection>()!;
        dribble.spot = s.Object("Spot", kicker.Object, Pitch.Spot + new Vector3(0, Balls.Radius, 0)).Transform;
        dribble.ball = balls.Transform;
        dribble.figure = kicker.ragdollController!.anim!.Transform;
        foreach (var ball in balls.balls)
            ball.startPositionCameraOffset = Waiting;
    }

    /// <summary>For a player who does not know yet how he gets through the gaps, and that he shoots straight ahead.</summary>
    public static void AddHints(SceneObject canvas)
    {
        var hint = SteeringHint.Build(canvas);
        hint.steersOther = static () => Current is { _way: < Free };
        hint.TellAim("run_through_gaps");
        hint = SteeringHint.Build(canvas);
        hint.steersOther = static () => Current is { _way: > Free };
        hint.TellAim("hold_to_aim");
        // Below his feet: what he runs to is to be seen.
        HoldHint.Put(static () => Current is not null, height: 375);
    }

    private static Dribble? Current =>
        NewCarCounterManager.Instance?.CarScript.OrNone()?.Get<Dribble>() is { Enabled: true } one && GameManager.inGameplay ? one : null;

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= End;

    protected override void OnFirstFrame() => (_foot, _from, _side) = (ball.LocalPosition, ball.LocalPosition, figure.LocalPosition.X);

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
        {
            Wait();
            return;
        }
        if (_time == 0)
        {
            if (CameraController.Instance is { } view && view.target == spot)
                view.target = _watched;
            TakeHeldPointer();
            // What he stumbles over is no success.
            PayImpacts(false);
        }
        if (FollowPointer())
            DragTarget(1);
        EndFrame();
        var step = Math.Min(Time.Delta, Run - _time);
        _time = _time + step;
        _way = _way + (Maths.Lerp(Usual, _speed, WayBySpeed) - _slip) * step;
        _stumbled = _stumbled - step;
        _slip = Maths.MoveTowards(_slip, 0, Recovery * step);
        Transform.LocalPosition = new Vector3(Maths.Lerp(Transform.LocalPosition.X, moveTarget, Haste * Time.Delta), 0, _way);
        if (_way > Free)
            arrows.SetActive(true);
        LookAhead(Transform.LocalPosition.X);
        _lean = Maths.Lerp(
            _lean,
            Maths.Clamp((Transform.LocalPosition.X - moveTarget) * LeanByMetre, -MostLean, MostLean),
            Maths.Clamp01(Haste * Time.Delta)
        );
        figure.LocalPosition = figure.LocalPosition with { X = _side - BesideBall * Maths.Clamp01(_time / Turning) };
        figure.LocalEuler = new Vector3(0, 0, _lean);
        var ahead = Ahead * Math.Abs(MathF.Sin(_time * Touches * MathF.PI)) * Maths.Clamp01((1 - _time / Run) * 8);
        ball.LocalPosition = Maths.Lerp(_from, _foot + new Vector3(0, 0, ahead), Maths.Clamp01(_time / Juggling.Down));
        ball.LocalEuler = new Vector3(_way / Balls.Radius * Maths.ToDegrees, 0, 0);
    }

    private void Wait()
    {
        if (CameraController.Instance is { } view && view.target != spot)
        {
            _watched = view.target;
            view.target = spot;
        }
        var time = figure.Object.Get<ClipPlayer>()?["Idle"]?.Time ?? 0;
        ball.LocalPosition = _from = _foot - Pitch.Spot + Juggling.BallAt(time);
        ball.LocalEuler = new Vector3(0, 0, -Juggling.Spin * time);
    }

    /// <summary>
    /// From where he runs, the next gap is on the other side; the goal is straight ahead. He himself is seen on the side to which
    /// the finger leads him.
    /// </summary>
    private void LookAhead(float aside)
    {
        if (CameraController.Instance is not { } view)
            return;
        var across = _way > Free ? 0 : aside / Aside;
        var toCrab = _way > Free ? TurnToCrab(view.Transform.Position) : 0;
        // The eye goes around the ball as it turns: that and he stay where they are in the picture.
        view.ChangePositionTargetOffset(
            _way > Free
                ? ToGoal with
                {
                    X = ToGoal.X + ToGoal.Z * MathF.Tan(toCrab * Maths.ToRadians),
                }
                : FromAbove with
                {
                    X = Maths.Lerp(FromAbove.X, Math.Sign(across) * Across, Math.Abs(across)),
                },
            false
        );
        view.useRot = false;
        _turned = Maths.Lerp(_turned, _way > Free ? BeforeKick : ToRunner, Maths.Clamp01(ToRunnerRate * Time.Delta));
        view.Transform.Rotation = Maths.Slerp(
            view.Transform.Rotation,
            Maths.FromEuler(0, -Inward * across - _turned * (1 - Math.Max(across, 0)), 0) * Maths.LookRotation(-view.positionOffset),
            Maths.Clamp01(_time / Turning)
        );
    }

    /// <summary>Degrees to the right.</summary>
    private float TurnToCrab(Vector3 eye)
    {
        if (_keeper == null)
            _keeper = Search.First<Goalkeeper>();
        if (_keeper.OrNone() is not { } crab)
            return 0;
        var way = crab.Transform.Position - eye;
        var aside = MathF.Atan2(way.X, way.Z) * Maths.ToDegrees;
        return Maths.Clamp(aside - Maths.Clamp(aside, CrabFrom, CrabTo), -ToCrab, ToCrab);
    }

    /// <summary>What is moved has no speed of its own.</summary>
    protected override void LateStep()
    {
        if (GameManager.inGameplay)
            Speedometer.Instance?.SetSpeed((_speed - _slip) * ToKmh);
    }

    public void Stumble()
    {
        if (_stumbled <= 0)
        {
            Change(-Lost);
            _slip = Slip;
            Search.First<SpeedGain>()?.Show(-Lost - Slip);
        }
        _stumbled = Rest;
    }

    public void Gain()
    {
        Change(Gained);
        Search.First<SpeedGain>()?.Show(Gained);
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

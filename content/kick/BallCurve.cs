namespace GameContent;

/// <summary>
/// Curves the flying ball when the finger keeps moving after the kick. This way, the player can send the ball around a keeper who has
/// already chosen a side.
/// </summary>
internal sealed class BallCurve : SidewaysMover
{
    /// <summary>Largest sideways acceleration that the finger can give the ball, in metres per second squared.</summary>
    private const float MaxAcceleration = 6;

    /// <summary>The player can't curve a ball that is slower than this, in metres per second, or one that is on the ground.</summary>
    private const float MinSpeed = 7;

    /// <summary>
    /// Number of first runs in which time almost stops until the player has curved the ball. This teaches players that the ball can be
    /// curved.
    /// </summary>
    private const int Lessons = 2;

    /// <summary>The player counts as having curved the ball when the finger has moved by this fraction of the screen's width.</summary>
    private const float MinFingerMove = 0.08f;

    private SteeringHint _hint = null!;
    private float _fingerMoved;
    private bool _isHintShown;

    private static Body? FlyingBall =>
        GameManager.inGameplay
        && !GameManager.win
        && CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is { Kinematic: false } ball
        && ball.Velocity.Z > MinSpeed
            ? ball
            : null;

    private bool NeedsLesson =>
        Enabled && _fingerMoved <= MinFingerMove && FlyingBall is not null && GameManager.Instance is { AttemptsEndCounter: < Lessons };

    public static void Put(SceneBuilder s)
    {
        var bend = s.Object("Bend").Add<BallCurve>();
        bend.moveRangeMinMax = MaxAcceleration;
        bend.viewportPercentToMaxPos = 0.25f;
        bend._hint = SteeringHint.Build(Ui.Canvas("Canvas-Bend", order: 2));
        // The player has lifted the finger to shoot, and has to put it down again to steer.
        bend._hint.Tell("hold_to_steer");
        // Disable the hint's own logic, because this class shows and hides it.
        bend._hint.Enabled = false;
        SlowLesson.AddTo(bend.Object, isNow: () => bend.NeedsLesson, isDone: () => bend._fingerMoved > MinFingerMove, Lessons);
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Begin;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Begin;

    protected override void OnFirstFrame()
    {
        Enabled = false;
        _hint.hand.HideImmediately();
    }

    /// <summary>Starts to curve the ball. The finger's movement is measured from where it is at the kick.</summary>
    private void Begin()
    {
        Enabled = true;
        if (PlayerInput.PointerHeld)
            InputDown();
    }

    protected override void FrameStep()
    {
        if (PlayerInput.PointerHeld)
            _fingerMoved += Math.Abs(PlayerInput.PointerMovement.X) / Screen.Width;
        if (NeedsLesson != _isHintShown)
        {
            _isHintShown = !_isHintShown;
            _hint.Show(_isHintShown);
        }
        if (!FollowPointer())
            return;
        DragTarget(1);
        EndFrame();
    }

    protected override void PhysicsStep()
    {
        if (PlayerInput.PointerHeld && FlyingBall is { } ball)
            ball.Velocity += new Vector3(moveTarget * Time.Step, 0, 0);
    }
}

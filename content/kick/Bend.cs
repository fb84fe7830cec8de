namespace GameContent;

/// <summary>After the kick, a finger that moves on bends the way of the ball: around a keeper who has already made up his mind.</summary>
internal sealed class Bend : SidewaysMover
{
    /// <summary>Metres a second, each second, with the finger as far aside as it counts.</summary>
    private const float Most = 11;

    /// <summary>A ball that is slower, or lies on the ground, only rolls.</summary>
    private const float Slow = 7;

    /// <summary>Runs in which time all but stands until the finger has bent the ball: nobody else knows that he can.</summary>
    private const int Lessons = 2;

    /// <summary>The share of the screen's width by which a finger has bent it.</summary>
    private const float Meant = 0.08f;

    private SteeringHint _hint = null!;
    private float _moved;
    private bool _isTold;

    private static Body? Flying =>
        GameManager.inGameplay
        && !GameManager.win
        && CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is { Kinematic: false } ball
        && ball.Velocity.Z > Slow
            ? ball
            : null;

    private bool IsToLearn => Enabled && _moved <= Meant && Flying is not null && GameManager.Instance is { AttemptsEndCounter: < Lessons };

    public static void Put(SceneBuilder s)
    {
        var bend = s.Object("Bend").Add<Bend>();
        bend.moveRangeMinMax = Most;
        bend.viewportPercentToMaxPos = 0.25f;
        bend._hint = SteeringHint.Build(Ui.Canvas("Canvas-Bend", order: 2));
        // It is shown to a finger that is up.
        bend._hint.Enabled = false;
        SlowLesson.AddTo(bend.Object, isNow: () => bend.IsToLearn, isDone: () => bend._moved > Meant, Lessons);
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Begin;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Begin;

    protected override void OnFirstFrame()
    {
        Enabled = false;
        _hint.hand.HideImmediately();
    }

    /// <summary>From where the finger is now.</summary>
    private void Begin()
    {
        Enabled = true;
        if (PlayerInput.PointerHeld)
            InputDown();
    }

    protected override void FrameStep()
    {
        if (PlayerInput.PointerHeld)
            _moved += Math.Abs(PlayerInput.PointerMovement.X) / Screen.Width;
        if (IsToLearn != _isTold)
        {
            _isTold = !_isTold;
            _hint.Show(_isTold);
        }
        if (!FollowPointer())
            return;
        DragTarget(1);
        EndFrame();
    }

    protected override void PhysicsStep()
    {
        if (PlayerInput.PointerHeld && Flying is { } ball)
            ball.Velocity += new Vector3(moveTarget * Time.Step, 0, 0);
    }
}

namespace Game;

/// <summary>Lets the player drag an object to the left and right of its parent, from the start of a run until take-off.</summary>
public sealed class TransformMoveOnInput : SidewaysMover
{
    private static TransformMoveOnInput? _last;

    /// <summary>
    /// Multiplies how fast the object follows the finger and turns. In contrast to <see cref="SidewaysMover.multipierByVelocity"/>, this
    /// factor doesn't depend on the object's speed.
    /// </summary>
    public float multipierByVelocityMultiplier = 1;

    /// <summary>How much the object turns left or right, depending on its speed.</summary>
    public Curve rotByVelocity = Curve.Line(0, 1, 1, 1);

    private Vector3 lastPosition;
    private float lastSpeed;

    /// <summary>Whether there is an object that the player can drag sideways.</summary>
    public static bool CanMove => _last != null;

    public bool isEnabled { get; private set; }

    public bool isMoveAvailable => isEnabled;

    public bool isRotateAvailable => isEnabled;

    /// <summary>Multiplies the speed of the object. 1 is full speed, and other components may reduce it.</summary>
    public float externalMoveSpeedFactor { get; set; } = 1;

    public float GetSpeedMultiplier() => multipierByVelocity.At(lastSpeed) * multipierByVelocityMultiplier;

    public float GetMoveMultiplier() => moveByVelocity.At(lastSpeed);

    public float GetRotMultiplier() => rotByVelocity.At(lastSpeed);

    protected override void OnCreated()
    {
        JumpTrigger.OnJumpEvent += GameplayStop;
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart += GameplayStart;
        game.OnGameplayStop += GameplayStop;
    }

    protected override void OnEnabled() => _last = this;

    // Starts now if the run began before the first frame.
    protected override void OnFirstFrame() => Enabled = isEnabled;

    protected override void OnDestroyed()
    {
        JumpTrigger.OnJumpEvent -= GameplayStop;
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart -= GameplayStart;
        game.OnGameplayStop -= GameplayStop;
    }

    public void GameplayStart()
    {
        RestartDrag();
        Enabled = isEnabled = true;
        TakeHeldPointer();
    }

    public void GameplayStop() => Enabled = isEnabled = false;

    protected override void FrameStep()
    {
        if (!FollowPointer())
            return;
        if (isEnabled)
            Move();
        var at = Transform.Position;
        if (Time.Delta > 0)
            lastSpeed = Vector3.Distance(lastPosition, at) / Time.Delta;
        if (isEnabled)
            Lean();
        EndFrame();
        lastPosition = at;
    }

    private void Move()
    {
        DragTarget(GetMoveMultiplier());
        var x = Transform.LocalPosition.X;
        if (Math.Abs(x - moveTarget) <= MinWay)
            return;
        var speed = useViewportOffset ? moveSpeedViewport : moveSpeed * externalMoveSpeedFactor;
        x = Maths.Lerp(x, moveTarget, Time.Delta * GetSpeedMultiplier() * speed * globalMoveSpeedMultiplier);
        Transform.LocalPosition = new Vector3(x, 0, 0);
    }

    private void Lean()
    {
        var speedMultiplier = GetSpeedMultiplier();
        Lean(MoveTargetChange, GetRotMultiplier(), rotateRestoreSpeed * speedMultiplier);
        var current = Transform.LocalRotation;
        var euler = Transform.LocalEuler;
        var roll = Roll(euler.Z);
        if (Differ(current, Maths.FromEuler(euler.X, rotateTarget, roll)))
            Transform.LocalRotation = TurnToward(current, Maths.FromEuler(0, rotateTarget, roll), speedMultiplier);
    }
}

namespace Game;

/// <summary>Lets the player steer the vehicle left and right, on the slope and in the air, until it hits something or is slow.</summary>
public sealed class RigidMoveOnInput : SidewaysMover
{
    private const float SpinLeft = 0.33f;

    private static RigidMoveOnInput? _last;

    /// <summary>
    /// Multiplies how fast the vehicle follows the finger and turns. In contrast to <see cref="SidewaysMover.multipierByVelocity"/>, this
    /// factor doesn't depend on the vehicle's speed.
    /// </summary>
    public float globalMultiplier = 1;

    /// <summary>
    /// Whether steering on the ground brakes the vehicle's spin to the left or right, which bumps can cause. If true, steering in the air
    /// doesn't turn the vehicle.
    /// </summary>
    public bool forceAngularVelocityToZero = true;

    /// <summary>How fast the target position follows the steering slider. At 0 or less, it follows at once.</summary>
    public float moveFactorSpeedSlider = 8;

    /// <summary>How fast the vehicle moves to its target position if the player steers with the slider.</summary>
    public float moveSpeedSlider = 5;
    public bool useBeforeJump = true;
    public bool moveInAir = true;
    public bool moveInAirWhenBoost = true;

    /// <summary>
    /// The vehicle turns to the side when it moves sideways. If this is true, it already turns when its target position moves sideways.
    /// </summary>
    public bool rotUseMoveInsteadPos;

    public bool rotateInAir;
    public bool rotInAirWhenBoost = true;

    /// <summary>How far the vehicle is pushed to the right of its target position, for example by wind, in metres.</summary>
    public float carriedBy;

    private float sliderMoveTarget;
    private float lastPosition;
    private float positionFixedDelta;
    private RearWheelDrive? rwd;

    public static event Action<RigidMoveOnInput>? OnInitEvent;

    public static event Action? OnStartSteeringEvent;

    public static event Action? OnStopSteeringEvent;

    /// <summary>Raised with the target position, current position and turn of the vehicle, each as a fraction of its range.</summary>
    public static event Action<float, float, float>? OnTargetAndCurrentFactorEvent;

    public static event Action<float, float, float>? OnTargetAndCurrentValueEvent;

    /// <summary>Whether there is a vehicle that the player can steer left and right.</summary>
    public static bool CanMove => _last != null;

    /// <summary>Whether the player can steer only with the slider, not by dragging a finger across the screen.</summary>
    public bool useOnlySlider { get; private set; }

    public bool isForcingAngularVelocity { get; private set; }

    // The vehicle stays where it is heading when the finger is lifted and presses again.
    protected override float DragStart => moveTarget;

    public bool isMoveAvailable
    {
        get
        {
            if (rwd == null || rwd.braking)
                return false;
            if (rwd.allWheelsInAir)
                return moveInAir || moveInAirWhenBoost && rwd.addFlyingBoost;
            return useBeforeJump && !rwd.afterJump
                ? RampSlingshotController.Instance is not { SlingshotEnabled: true }
                : rwd.undestroyableSemafor > 0;
        }
    }

    public bool isRotateAvailable => isMoveAvailable
        || rwd != null && rwd.allWheelsInAir && (rotateInAir || rotInAirWhenBoost && rwd.addFlyingBoost);

    public void UseOnlySlider(bool on) => useOnlySlider = on;

    /// <summary>Called when the player moves the steering slider: -1 is fully left, 1 fully right.</summary>
    public void SetValueFromSlider(float value)
    {
        if (useOnlySlider)
            sliderMoveTarget = moveRangeMinMax * value;
    }

    public float GetMoveMultiplier(Body body) => moveByVelocity.At(body.Velocity.Length());

    public float GetSpeedMultiplier(Body body) => multipierByVelocity.At(body.Velocity.Length()) * globalMultiplier;

    protected override void OnCreated()
    {
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart += GameplayStart;
        game.OnGameplayStop += GameplayStop;
    }

    protected override void OnEnabled() => _last = this;

    protected override void OnFirstFrame()
    {
        OnInitEvent?.Invoke(this);
        // Start now if the run began before the first frame.
        Enabled = rwd != null;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart -= GameplayStart;
        game.OnGameplayStop -= GameplayStop;
    }

    public void GameplayStart()
    {
        rwd = NewCarCounterManager.Instance?.CarScript;
        RestartDrag();
        if (rwd == null)
            return;
        Enabled = true;
        TakeHeldPointer();
        OnStartSteeringEvent?.Invoke();
    }

    public void GameplayStop()
    {
        OnStopSteeringEvent?.Invoke();
        Enabled = false;
    }

    protected override void FrameStep()
    {
        if (rwd == null)
            return;
        if (IsOver(rwd))
        {
            GameplayStop();
            return;
        }
        if (!FollowPointer())
            return;
        var body = rwd.rigid;
        var speedMultiplier = GetSpeedMultiplier(body);
        if (isMoveAvailable)
            Move(body, speedMultiplier);
        isForcingAngularVelocity = false;
        if (isRotateAvailable)
            Lean(body, speedMultiplier, rwd.allWheelsInAir);
        EndFrame();
        lastPosition = body.NextPosition.X;
        OnTargetAndCurrentFactorEvent?.Invoke(
            moveTarget / moveRangeMinMax, lastPosition / moveRangeMinMax, rotateTarget / rotateRangeMinMin);
        OnTargetAndCurrentValueEvent?.Invoke(moveTarget, lastPosition, rotateTarget);
    }

    private static bool IsOver(RearWheelDrive vehicle)
    {
        if (vehicle.afterJump && (RearWheelDrive.IsMinVelocityReached
            || vehicle.Transform.Up.Y < 0 && RearWheelDrive.IsMinVelocityTwiceReached))
        {
            vehicle.EnableBraking();
            return true;
        }
        return vehicle.afterFirstHit || vehicle.braking || vehicle.boostTimeNormalized <= 0;
    }

    /// <summary>
    /// Predicts how far from the middle the vehicle will be after the given seconds if the finger stays where it is, in metres.
    /// </summary>
    public float PlaceIn(float seconds)
    {
        if (rwd == null)
            return lastPosition;
        return Maths.Lerp(moveTarget + carriedBy, rwd.rigid.Position.X, MathF.Exp(-seconds * FollowRate));
    }

    /// <summary>
    /// Rate at which the vehicle approaches its target position, per second. The remaining distance shrinks exponentially.
    /// </summary>
    public float FollowRate => rwd == null ? 0 : FollowSpeed * GetSpeedMultiplier(rwd.rigid);

    private float FollowSpeed =>
        (
            useOnlySlider ? moveSpeedSlider
            : useViewportOffset ? moveSpeedViewport
            : moveSpeed
        ) * globalMoveSpeedMultiplier;

    private void Move(Body body, float speedMultiplier)
    {
        if (!useOnlySlider)
            DragTarget(GetMoveMultiplier(body));
        else if (moveFactorSpeedSlider > 0)
            moveTarget = Maths.Lerp(
                moveTarget, sliderMoveTarget, moveFactorSpeedSlider * GetMoveMultiplier(body) * globalMoveSpeedMultiplier * Time.Delta);
        else
            moveTarget = sliderMoveTarget;

        var at = body.NextPosition;
        positionFixedDelta = 0;
        var goal = moveTarget + carriedBy;
        if (Math.Abs(at.X - goal) <= MinWay)
            return;
        var x = Maths.Lerp(at.X, goal, Time.Delta * FollowSpeed * speedMultiplier);
        body.Move(at with { X = x });
        positionFixedDelta = x - lastPosition;
    }

    private void Lean(Body body, float speedMultiplier, bool inAir)
    {
        if (rotUseMoveInsteadPos)
            Lean(MoveTargetChange, speedMultiplier, rotateRestoreSpeed * speedMultiplier);
        else
            Lean(positionFixedDelta, 2 * speedMultiplier, rotateRestoreSpeed * 1.5f * speedMultiplier);

        var current = body.Rotation;
        var euler = Maths.ToEuler(current);
        var wanted = Maths.FromEuler(euler.X, rotateTarget, Roll(euler.Z));
        if (!Differ(current, wanted) || forceAngularVelocityToZero && inAir)
            return;
        isForcingAngularVelocity = true;
        if (forceAngularVelocityToZero)
            body.Spin *= new Vector3(1, SpinLeft, 1);
        body.Turn(TurnToward(current, wanted, speedMultiplier));
    }
}

namespace Game;

/// <summary>
/// Base of objects that the player drags sideways. Calculates how far the object moves from the middle of its range, and how far it turns
/// left or right.
/// </summary>
public abstract class SidewaysMover : Component
{
    private const float MinMove = 0.001f;
    private const float MinTurn = 0.05f;
    private const float AccumulatedFactor = 0.4f;

    /// <summary>The object stops moving when it is closer to its target than this.</summary>
    protected const float MinWay = 0.005f;

    /// <summary>Multiplies how fast the object follows the finger and turns, depending on the object's speed.</summary>
    public Curve multipierByVelocity = Curve.Flat((0, 0.25f), (75, 0.8f), (200, 0.8f));

    /// <summary>How far a drag moves the target position, depending on the object's speed.</summary>
    public Curve moveByVelocity = Curve.Flat((0, 0), (5, 0), (10, 0.1f), (15, 0.25f), (20, 0.5f), (25, 1));

    /// <summary>A new drag begins when the finger changes direction.</summary>
    public bool resetInputOnOppositeDirection;

    /// <summary>Multiplies the speed of all sideways movements.</summary>
    public float globalMoveSpeedMultiplier = 1;

    /// <summary>
    /// Whether a drag moves the target position in proportion to how far the finger is from the point where it touched the screen.
    /// Otherwise, every movement of the finger adds to the target position, more so at high speed.
    /// </summary>
    public bool useViewportOffset = true;

    /// <summary>How far the finger must move to steer to the edge of the range, as a fraction of the screen's width.</summary>
    public float viewportPercentToMaxPos = 0.2f;

    /// <summary>How fast the object moves to its target position if <see cref="useViewportOffset"/> is true.</summary>
    public float moveSpeedViewport = 5;

    /// <summary>How fast the object moves to its target position if <see cref="useViewportOffset"/> is false.</summary>
    public float moveSpeed = 10;

    /// <summary>How far the object can move to each side, in metres.</summary>
    public float moveRangeMinMax = 5;

    public float globalRotSpeedMultiplier = 1;

    /// <summary>How strongly a sideways movement turns the object.</summary>
    public float rotateFactor = 5;

    /// <summary>How fast the object turns left or right.</summary>
    public float rotateSpeed = 24;

    /// <summary>How fast the object turns straight ahead again.</summary>
    public float rotateRestoreSpeed = 14;

    /// <summary>Maximum angle by which the object turns left or right, in degrees.</summary>
    public float rotateRangeMinMin = 15;

    /// <summary>Whether the object also tilts to the side when it turns.</summary>
    public bool useAxisZ;

    /// <summary>How far the object tilts to the side, as a fraction of the angle by which it turns.</summary>
    public float multiplierAxisZ = 0.5f;

    private float startMousePosX;
    private float lastMousePosX;
    private float startMoveTarget;
    private bool isInputGoRight;
    private float currentMouseViewportDeltaX;
    private float currentMouseFixedDeltaX;
    private bool wasInputDown;
    private float lastMoveTarget;

    public float moveTarget { get; protected set; }

    /// <summary>Angle by which the object should currently turn left or right, in degrees.</summary>
    public float rotateTarget { get; private set; }

    /// <summary>Target position with which a new drag begins.</summary>
    protected virtual float DragStart => 0;

    protected float MoveTargetChange => moveTarget - lastMoveTarget;

    public Vector2 MousePos => useViewportOffset
        ? Vector2.Clamp(CameraMirrorController.ScenePointer, Vector2.Zero, Screen.Size)
        : CameraMirrorController.ScenePointer;

    public Vector2 MouseViewportPos => MousePos / Screen.Size;

    public void InputDown()
    {
        if (wasInputDown)
            return;
        wasInputDown = true;
        RestartDrag();
    }

    public void InputUp() => wasInputDown = false;

    /// <summary>Starts a new drag at the finger's current position.</summary>
    protected void RestartDrag()
    {
        startMousePosX = lastMousePosX = MousePos.X;
        currentMouseViewportDeltaX = 0;
        startMoveTarget = DragStart;
    }

    /// <summary>Starts a drag if a finger is already on the screen, as if it had touched the screen just now.</summary>
    protected void TakeHeldPointer()
    {
        if (PlayerInput.PointerHeld || PlayerInput.PointerDown)
            InputDown();
    }

    /// <summary>
    /// Updates the drag from the finger's position. Returns false if the finger is pressing something else, such as a button.
    /// </summary>
    protected bool FollowPointer()
    {
        if (PlayerInput.PointerUp)
            InputUp();
        else if (PlayerInput.PointerDown)
            InputDown();
        else if (PlayerInput.PointerHeld)
            return wasInputDown && MeasureDrag(MousePos.X);
        return true;
    }

    private bool MeasureDrag(float x)
    {
        currentMouseViewportDeltaX = (x - startMousePosX) / Screen.Width;
        currentMouseFixedDeltaX = x - lastMousePosX;
        if (isInputGoRight ? currentMouseFixedDeltaX < -MinMove : currentMouseFixedDeltaX > MinMove)
        {
            isInputGoRight = !isInputGoRight;
            if (resetInputOnOppositeDirection)
                startMousePosX = x;
        }
        return true;
    }

    protected void DragTarget(float moveMultiplier)
    {
        if (!PlayerInput.PointerHeld)
            return;
        var target = useViewportOffset
            ? startMoveTarget + moveRangeMinMax * (currentMouseViewportDeltaX / viewportPercentToMaxPos)
            : moveTarget + Time.Delta * currentMouseFixedDeltaX * moveMultiplier * AccumulatedFactor * globalMoveSpeedMultiplier;
        moveTarget = Maths.Clamp(target, -moveRangeMinMax, moveRangeMinMax);
    }

    /// <summary>
    /// Turns the object in the direction of its movement while the finger is down. When the movement stops, the object turns straight ahead
    /// again.
    /// </summary>
    protected void Lean(float motion, float gain, float restoreSpeed)
    {
        if (PlayerInput.PointerHeld && Math.Abs(motion) > MinMove)
            rotateTarget = Maths.Clamp(
                rotateTarget + Time.Delta * motion * 360 * rotateFactor * gain, -rotateRangeMinMin, rotateRangeMinMin);
        rotateTarget = Maths.Lerp(rotateTarget, 0, Time.Delta * restoreSpeed * globalRotSpeedMultiplier);
    }

    protected float Roll(float current) => useAxisZ ? multiplierAxisZ * rotateTarget : current;

    protected static bool Differ(Quaternion a, Quaternion b) => Maths.Angle(a, b) > MinTurn;

    protected Quaternion TurnToward(Quaternion from, Quaternion to, float speedMultiplier) =>
        Maths.Lerp(from, to, Time.Delta * rotateSpeed * speedMultiplier * globalRotSpeedMultiplier);

    protected void EndFrame()
    {
        lastMousePosX = MousePos.X;
        lastMoveTarget = moveTarget;
    }
}

namespace Game;

/// <summary>
/// Moves its object in a direction or to a point. The movement begins when the level is loaded, when a run starts, when the vehicle enters
/// a trigger or when <see cref="Play"/> is called.
/// </summary>
public sealed class MoveObject : Component
{
    private const float Arrived = 0.01f;

    /// <summary>Moves the object even when there is no run.</summary>
    public bool forceDontWaitingForGameplay;

    public bool useEndPos;
    public Vector3 endPosVector;

    /// <summary>
    /// Direction and distance of the movement. The length of this vector also limits how far the object moves in one frame.
    /// </summary>
    public Vector3 moveVector;

    /// <summary>Speed of the object, in metres per second.</summary>
    public float speed = 1;
    public bool moveOnlyInGameplay;

    /// <summary>Delays the movement until the player lifts the finger during a run.</summary>
    public bool moveOnTouchUp;

    public bool moveOnTrigger;
    public bool moveOnPlay;

    private Vector3 currentPos;
    private bool waitingForGameplay;
    private bool stopping;
    private float stoppingFactor;

    protected override void OnFirstFrame()
    {
        currentPos = Transform.Position;
        waitingForGameplay = moveOnlyInGameplay || moveOnTrigger;
    }

    public void Play() => moveOnPlay = false;

    /// <summary>Slows the object down. The larger the factor, the sooner it stops.</summary>
    public void Stop(float factor)
    {
        stopping = true;
        stoppingFactor = factor;
    }

    protected override void FrameStep()
    {
        if (moveOnlyInGameplay && GameManager.inGameplay && !moveOnTrigger && (!moveOnTouchUp || PlayerInput.PointerUp))
            waitingForGameplay = false;
        if (moveOnPlay)
            return;
        if (!forceDontWaitingForGameplay)
        {
            if (waitingForGameplay)
                return;
            waitingForGameplay = !GameManager.inGameplay;
        }
        Move();
        if (stopping)
            Brake();
    }

    private void Move()
    {
        var step = speed * Time.Delta;
        if (useEndPos)
        {
            currentPos = Maths.MoveTowards(currentPos, endPosVector, step);
            if (Vector3.Distance(currentPos, endPosVector) < Arrived)
            {
                currentPos = endPosVector;
                Enabled = false;
            }
        }
        else
        {
            currentPos = Maths.MoveTowards(currentPos, currentPos + moveVector, step);
        }
        Transform.Position = currentPos;
    }

    private void Brake()
    {
        moveVector = Maths.Lerp(moveVector, Vector3.Zero, Time.Delta * stoppingFactor);
        if (moveVector.Length() >= Arrived)
            return;
        moveVector = Vector3.Zero;
        Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (moveOnTrigger && other.Above<RearWheelDrive>() is not null)
            waitingForGameplay = moveOnlyInGameplay = moveOnTrigger = false;
    }
}

namespace Game;

/// <summary>Moves back and forth between its start position and a target, with pauses, or moves to the target once.</summary>
public sealed class ObstacleMove : Component
{
    public Transform? endPosTrans;

    /// <summary>Seconds for the move in one direction.</summary>
    public float animationTime = 1;

    /// <summary>Pause at each end, in seconds.</summary>
    public float intervalTime;

    /// <summary>Progress of the move over time, both 0 to 1.</summary>
    public Curve curve = Curve.EaseInOut(0, 0, 1, 1);
    public bool onShot;

    private Vector3 startPos;
    private Vector3 endPos;
    private bool goToStart;
    private float currentTime;
    private float currentIntervalTime;

    public float AnimationTime => animationTime;

    protected override void OnFirstFrame()
    {
        if (Get<Body>() is { } body)
        {
            body.UseGravity = false;
            body.Kinematic = true;
        }
        startPos = Transform.Position;
        endPos = endPosTrans.OrNone()?.Position ?? startPos;
    }

    protected override void FrameStep()
    {
        if (currentIntervalTime > 0)
        {
            currentIntervalTime -= Time.Delta;
            return;
        }
        currentTime += Time.Delta;
        if (currentTime > animationTime)
        {
            if (onShot)
            {
                Destroy(this);
            }
            else
            {
                currentTime = 0;
                goToStart = !goToStart;
                currentIntervalTime = intervalTime;
            }
        }
        var offset = curve.At(animationTime > 0 ? currentTime / animationTime : 1);
        Transform.Position = goToStart ? Maths.Lerp(endPos, startPos, offset) : Maths.Lerp(startPos, endPos, offset);
    }
}

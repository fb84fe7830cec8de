namespace Game;

/// <summary>Moves between its place and a target, to and fro with pauses, or there once.</summary>
public sealed class ObstacleMove : Component
{
    public Transform? endPosTrans;

    /// <summary>Seconds for one way.</summary>
    public float animationTime = 1;

    /// <summary>The pause at each end.</summary>
    public float intervalTime;

    /// <summary>The share of the way over the share of the time.</summary>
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
        var way = curve.At(animationTime > 0 ? currentTime / animationTime : 1);
        Transform.Position = goToStart ? Maths.Lerp(endPos, startPos, way) : Maths.Lerp(startPos, endPos, way);
    }
}

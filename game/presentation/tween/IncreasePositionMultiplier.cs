namespace Game;

/// <summary>Makes an animation move farther the longer the player does nothing.</summary>
public sealed class IncreasePositionMultiplier : Component
{
    /// <summary>Upper left and lower right corner of the area that the element must not leave.</summary>
    public Transform? startAreaPoint;

    public Transform? endAreaPoint;

    /// <summary>Seconds without a touch until the animation starts to move farther.</summary>
    public float idleTimeToStart = 5;

    /// <summary>Maximum factor by which the animation's movement grows.</summary>
    public float targetPositionCurveMultiplier = 2;

    /// <summary>How fast the animation's movement grows while the player does nothing.</summary>
    public float increaseSpeed = 1;

    /// <summary>How fast the animation's movement shrinks again after a touch.</summary>
    public float decreaseSpeed = 1;

    private GuiRectAnim? _panel;
    private AnimatedObject? _animation;
    private bool inited;
    private bool isIncreasing;
    private bool checkingTime;
    private float startPositionCurveMultiplier;
    private double startIncreaseTime;

    protected override void OnCreated()
    {
        _panel = Above<GuiRectAnim>();
        _animation = Get<AnimatedObject>();
        if (_animation == null)
        {
            Enabled = false;
            Destroy(this);
            return;
        }
        inited = true;
        startPositionCurveMultiplier = _animation.PositionCurveMultiplier;
        if (_panel == null)
            return;
        _panel.OnShowStartEvent.Add(RestartIdle);
        if (_panel.show)
            RestartIdle();
    }

    protected override void OnEnabled()
    {
        if (inited && _panel == null)
            RestartIdle();
    }

    protected override void OnDestroyed() => _panel.OrNone()?.OnShowStartEvent.Remove(RestartIdle);

    private void RestartIdle()
    {
        isIncreasing = false;
        checkingTime = true;
        _animation!.PositionCurveMultiplier = startPositionCurveMultiplier;
        startIncreaseTime = Time.Now + idleTimeToStart;
    }

    protected override void FrameStep()
    {
        if (checkingTime)
            CheckIdle();
        if (isIncreasing)
            Swing();
    }

    private void CheckIdle()
    {
        if (PlayerInput.AnyDown || PlayerInput.AnyHeld || !IsInArea())
        {
            RestartIdle();
        }
        else if (Time.Reached(Time.Now, startIncreaseTime))
        {
            isIncreasing = true;
            checkingTime = false;
        }
    }

    private bool IsInArea()
    {
        if (startAreaPoint == null || endAreaPoint == null)
            return true;
        var place = Transform.Position;
        var start = startAreaPoint.Position;
        var end = endAreaPoint.Position;
        return start.X < place.X && place.X < end.X && end.Y < place.Y && place.Y < start.Y;
    }

    private void Swing()
    {
        var now = _animation!.PositionCurveMultiplier;
        _animation.PositionCurveMultiplier = PlayerInput.AnyHeld
            ? Maths.Lerp(now, startPositionCurveMultiplier, Time.Delta * decreaseSpeed)
            : Maths.Lerp(now, targetPositionCurveMultiplier, Time.Delta * increaseSpeed);
    }
}

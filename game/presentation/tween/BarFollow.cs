namespace Game;

/// <summary>A ghost bar that holds for a while after the followed bar has changed, then catches up.</summary>
public sealed class BarFollow : Component
{
    private const float Near = 0.0033f;

    public Image? followBar;
    public float speed = 6;
    public float delay = 1;

    private Image? _bar;
    private float targetAmount;
    private float currentAmount;
    private bool waiting;
    private bool readyForWaiting = true;

    protected override void OnFirstFrame()
    {
        _bar = Get<Image>();
        if (_bar == null || followBar == null)
        {
            Enabled = false;
            return;
        }
        targetAmount = currentAmount = _bar!.FillAmount = followBar!.FillAmount;
    }

    protected override void FrameStep()
    {
        if (followBar == null)
            return;
        targetAmount = followBar!.FillAmount;
        if (currentAmount == targetAmount || waiting)
            return;
        if (readyForWaiting)
        {
            StartRoutine(Hold());
            return;
        }
        currentAmount = Maths.Lerp(currentAmount, targetAmount, speed * Time.Delta);
        if (Math.Abs(currentAmount - targetAmount) < Near)
        {
            currentAmount = targetAmount;
            readyForWaiting = true;
        }
        _bar!.FillAmount = currentAmount;
    }

    private IEnumerator Hold()
    {
        waiting = true;
        readyForWaiting = false;
        yield return Wait.RealSeconds(delay);
        waiting = false;
    }
}

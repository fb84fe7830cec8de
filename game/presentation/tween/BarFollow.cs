namespace Game;

/// <summary>A second bar behind another one. When the front bar changes, this one waits for a while and then catches up.</summary>
public sealed class BarFollow : Component
{
    private const float Near = 0.0033f;

    public Image? followBar;

    public float speed = 6;

    /// <summary>How long this bar waits after the front bar has changed, in seconds.</summary>
    public float delay = 1;

    private Image? _bar;
    private float targetAmount;
    private float currentAmount;
    private double _holdsUntil;
    private bool readyForWaiting = true;

    protected override void OnFirstFrame()
    {
        _bar = Get<Image>();
        if (_bar == null || followBar == null)
        {
            Enabled = false;
            return;
        }
        targetAmount = currentAmount = _bar.FillAmount = followBar.FillAmount;
    }

    protected override void FrameStep()
    {
        if (followBar == null)
            return;
        targetAmount = followBar.FillAmount;
        if (currentAmount == targetAmount || !Time.Reached(Time.RealNow, _holdsUntil))
            return;
        if (readyForWaiting)
        {
            readyForWaiting = false;
            _holdsUntil = Time.RealNow + delay;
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
}

namespace GameContent;

/// <summary>
/// Where a press starts the run. While the menu still comes, it counts only if the finger stays down: a tap on a button that
/// is not there yet is no start, and whoever cannot wait need not press again. A needle is stopped by a new press alone.
/// </summary>
internal sealed class StartArea : Component
{
    /// <summary>Seconds.</summary>
    private const double Pause = 0.5;

    public SceneEvent OnPress = new();

    private double _free;
    private bool _waits;

    protected override void OnEnabled() => (_free, _waits) = (Time.RealNow + Pause, false);

    public void Press()
    {
        var isFree = Time.Reached(Time.RealNow, _free);
        _waits = !isFree && Search.First<PowerIndicator>() is null;
        if (isFree)
            OnPress.Raise();
    }

    protected override void FrameStep()
    {
        _waits &= PlayerInput.AnyHeld;
        if (_waits && Time.Reached(Time.RealNow, _free))
            Press();
    }
}

namespace GameContent;

/// <summary>
/// Where a press starts the run. Just after the menu has come, it counts only if the finger stays down: a second tap on
/// the button before it is no start, and whoever cannot wait need not press again.
/// </summary>
internal sealed class StartArea : Component
{
    /// <summary>Seconds.</summary>
    private const double Pause = 0.3;

    public SceneEvent OnPress = new();

    private double _free;
    private bool _waits;

    protected override void OnEnabled() => (_free, _waits) = (Time.RealNow + Pause, false);

    public void Press()
    {
        _waits = !Time.Reached(Time.RealNow, _free);
        if (!_waits)
            OnPress.Raise();
    }

    protected override void FrameStep()
    {
        _waits &= PlayerInput.AnyHeld;
        if (_waits && Time.Reached(Time.RealNow, _free))
            Press();
    }
}

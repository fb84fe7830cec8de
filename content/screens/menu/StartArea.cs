namespace GameContent;

/// <summary>
/// The area of the menu where a press starts the run. While the menu is still appearing, a press counts only if the finger stays down: a
/// short tap was probably meant for a button that isn't visible yet. In editions where the player has to stop the needle of a power meter,
/// only a new press counts.
/// </summary>
internal sealed class StartArea : Component
{
    /// <summary>For this many seconds after the menu appears, a press doesn't start the run yet.</summary>
    private const double StartDelay = 0.5;

    public SceneEvent OnPress = new();

    private double _shown;
    private bool _waits;

    protected override void OnEnabled()
    {
        _shown = Time.RealNow;
        _waits = false;
    }

    private bool IsFree => Time.Reached(Time.RealNow, _shown + StartDelay);

    public void Press()
    {
        var isFree = IsFree;
        _waits = !isFree && Search.First<PowerIndicator>() is null;
        if (isFree)
            OnPress.Raise();
    }

    protected override void FrameStep()
    {
        _waits &= PlayerInput.AnyHeld;
        if (_waits && IsFree)
            Press();
    }
}

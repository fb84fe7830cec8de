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

    /// <summary>
    /// For this many seconds after the menu appears, a press at the bottom of the screen doesn't start the run yet. A new level begins
    /// without upgrades, and players tap there to look for them.
    /// </summary>
    private const double StartDelayAtFoot = 2.5;

    public SceneEvent OnPress = new();

    private double _shown;
    private bool _waits;

    protected override void OnEnabled()
    {
        _shown = Time.RealNow;
        _waits = false;
    }

    private bool IsFree => Time.Reached(Time.RealNow, _shown + (IsAtFoot ? StartDelayAtFoot : StartDelay));

    /// <summary>
    /// Whether the press is at the bottom of the screen. This is only checked after the first run, because new players don't look for
    /// upgrades yet.
    /// </summary>
    private static bool IsAtFoot =>
        GameManager.Instance is { AttemptsCounter: > 0 }
        && PlayerInput.PointerPosition.Y < PlayMenuScreen.BottomMargin + UpgradeCards.Height;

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

namespace GameContent;

/// <summary>
/// Where a press starts the run. While the menu still comes, it counts only if the finger stays down: a tap on a button that
/// is not there yet is no start, and whoever cannot wait need not press again. A needle is stopped by a new press alone.
/// </summary>
internal sealed class StartArea : Component
{
    /// <summary>Seconds.</summary>
    private const double Pause = 0.5;

    /// <summary>
    /// The same at the foot, where the upgrades have their place: a new level begins without them, and who taps there looks for
    /// them.
    /// </summary>
    private const double PauseAtFoot = 2.5;

    public SceneEvent OnPress = new();

    private double _shown;
    private bool _waits;

    protected override void OnEnabled() => (_shown, _waits) = (Time.RealNow, false);

    private bool IsFree => Time.Reached(Time.RealNow, _shown + (IsAtFoot ? PauseAtFoot : Pause));

    /// <summary>Nobody looks for upgrades before his first run.</summary>
    private static bool IsAtFoot =>
        GameManager.Instance is { AttemptsCounter: > 0 } && PlayerInput.PointerPosition.Y < PlayMenuScreen.Foot + UpgradeCards.Height;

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

namespace Game;

/// <summary>The wheel of fortune.</summary>
public class FortuneWheelPopup : BehaviourSingleton<FortuneWheelPopup>
{
    public static event Action? ShowEvent;
    public static event Action? HideEvent;

    /// <summary>A free spin comes again after a while.</summary>
    public bool canUseTimer;

    public static bool IsShowed { get; protected set; }

    public int TimeToUnlock => 0;

    public bool CanShowPopup => false;

    protected static void RaiseShow() => ShowEvent?.Invoke();

    protected static void RaiseHide() => HideEvent?.Invoke();
}

namespace Game;

/// <summary>The wheel of fortune.</summary>
public class FortuneWheelPopup : BehaviourSingleton<FortuneWheelPopup>
{
    public static event Action? ShowEvent;
    public static event Action? HideEvent;

    public static bool IsShowed { get; protected set; }

    public bool CanShowPopup => false;

    protected static void RaiseShow() => ShowEvent?.Invoke();

    protected static void RaiseHide() => HideEvent?.Invoke();
}

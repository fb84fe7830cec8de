namespace Stage;

/// <summary>Lets interface elements react to presses. Needs a <see cref="PointerModule"/> on the same object.</summary>
public sealed class EventSystem : Component
{
    private static EventSystem? _current;

    public static EventSystem? Current => _current.OrNone();

    /// <summary>Whether the mouse or finger is over an interface element that can be pressed.</summary>
    public static bool IsPointerOverElement => Pointers.IsOver(PlayerInput.PointerPosition);

    /// <summary>Whether the player is pressing an interface element.</summary>
    public static bool IsElementSelected => Pointers.IsElementHeld;

    /// <summary>Returns the event system. If there is none, creates one that stays when scenes are loaded.</summary>
    public static EventSystem Ensure()
    {
        if (Current is { } current)
            return current;
        var made = new SceneObject("Event System");
        made.KeepAcrossScenes();
        var system = made.Add<EventSystem>();
        made.Add<PointerModule>();
        return system;
    }

    internal override void Entered() => _current = this;

    internal override void Left()
    {
        if (!ReferenceEquals(_current, this))
            return;
        _current = null;
        Pointers.ReleaseElements();
    }
}

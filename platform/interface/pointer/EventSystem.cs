namespace Stage;

/// <summary>Sends pointer events to elements, together with a <see cref="PointerModule"/> on the same object.</summary>
public sealed class EventSystem : Component
{
    private static EventSystem? _current;

    public static EventSystem? Current => _current.OrNone();

    /// <summary>Whether the pointer is over a graphic that takes it. Tested at each call. False without an event system.</summary>
    public static bool IsPointerOverElement => Pointers.IsOver(PlayerInput.PointerPosition);

    /// <summary>Whether an element is pressed.</summary>
    public static bool IsElementSelected => Pointers.IsElementHeld;

    /// <summary>Creates a persistent object with both components, unless there is an event system already.</summary>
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

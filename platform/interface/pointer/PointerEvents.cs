namespace Stage;

/// <summary>Raises events when an element or a collider is pressed, released or clicked.</summary>
public sealed class PointerEvents : Component
{
    public SceneEvent OnDown = new();
    public SceneEvent OnUp = new();
    public SceneEvent OnClick = new();

    /// <summary>Raises one of the events from code, as if the player had caused it.</summary>
    public void Send(PointerEventKind kind) => EventOf(kind).Raise();

    internal SceneEvent EventOf(PointerEventKind kind) => kind switch
    {
        PointerEventKind.Down => OnDown,
        PointerEventKind.Up => OnUp,
        _ => OnClick,
    };
}

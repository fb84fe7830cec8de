namespace Stage;

/// <summary>Base class of buttons, sliders and other controls. A disabled control still blocks presses on elements behind it.</summary>
public abstract class Control : Component
{
    public bool Interactable = true;

    /// <summary>Whether the control reacts to the player. False if the control or a group around it is disabled.</summary>
    public bool CanAct => Interactable && Running && CanvasGroup.LetsAct(Transform);

    /// <summary>
    /// Whether the player can drag this control, like a slider. While it is dragged, the list that contains it does not scroll.
    /// </summary>
    internal virtual bool Drags => false;

    internal virtual void Pressed(Vector2 point)
    {
    }

    internal virtual void Dragged(Vector2 point)
    {
    }

    internal virtual void Clicked()
    {
    }
}

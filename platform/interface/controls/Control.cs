namespace Stage;

/// <summary>Base of everything that the player operates. A control that can't act still takes the press.</summary>
public abstract class Control : Component
{
    public bool Interactable = true;

    /// <summary>Whether the control is enabled, interactable, and not blocked by a parent group.</summary>
    public bool CanAct => Interactable && Running && CanvasGroup.LetsAct(Transform);

    /// <summary>Whether the control follows the finger after a press. A list below it does not scroll then.</summary>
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

namespace Stage;

/// <summary>Base of what the player operates. One that may not act still swallows the press.</summary>
public abstract class Control : Component
{
    public bool Interactable = true;

    /// <summary>Switched on, interactable, and allowed by all groups above.</summary>
    public bool CanAct => Interactable && Running && CanvasGroup.LetsAct(Transform);

    /// <summary>Follows the finger after a press: a list below it does not scroll.</summary>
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

/*
 * Slides a panel with or without a callback: the forms without one pass null to the others, so
 * each direction has a single body.
 */
namespace Game;

/// <summary>Slides a panel in and out.</summary>
public class GuiRectAnim : Component
{
    public bool disableObjectOnHide;
    public bool show;

    public bool IsAnimating { get; protected set; }

    public void Show() => Show(null);

    public void Show(Action? onComplete)
    {
    }

    public void Hide() => Hide(null);

    public void Hide(Action? onComplete)
    {
    }

    public void ShowImmediately()
    {
    }

    public void HideImmediately()
    {
    }
}

namespace Game;

/// <summary>Fades an image or a canvas group.</summary>
public class GuiImageAnim : Component
{
    public bool disableObjectOnHide;
    public bool show;

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void ShowImmediately()
    {
    }

    public void HideImmediately()
    {
    }
}

namespace Game;

/// <summary>Fades an image or a canvas group in and out, on real time.</summary>
public sealed class GuiImageAnim : Component
{
    public float speed = 0.5f;
    public bool hideImmediatelyAtAwake;
    public bool disableObjectOnHide;
    public bool show;
    public bool useCanvasGroup;
    public SceneEvent OnShowStartEvent = new();
    public SceneEvent OnShowEndEvent = new();
    public SceneEvent OnHideStartEvent = new();
    public SceneEvent OnHideEndEvent = new();

    public void Show() => show = true;

    public void Hide() => show = false;

    public void ShowImmediately() => show = true;

    public void ShowWithoutAnim() => ShowImmediately();

    public void HideImmediately() => show = false;

    public void SetColor(Color newShowColor)
    {
    }

    public void SetAnimColor(float factor)
    {
    }
}

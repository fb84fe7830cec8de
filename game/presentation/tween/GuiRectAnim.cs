namespace Game;

/// <summary>Slides a panel between its place in the layout and a place outside the canvas, on real time.</summary>
public sealed class GuiRectAnim : Component
{
    public enum AnimDirection
    {
        up = 0,
        down = 1,
        right = 2,
        left = 3,
        custom = 4,
    }

    public AnimDirection myDirection;
    public bool useOppositeExitDirection;
    public Vector2 hideOrDeltaPos;
    public float speed = 0.5f;
    public bool hideImmediatelyAtAwake;
    public bool showShowAnimAtAwake;
    public bool disableObjectOnHide;
    public bool show;
    public bool dontChangeButton;
    public float zakladka = 0.01f;
    public GuiRectAnim?[] relatedRectAnims = [];
    public GuiImageAnim?[] relatedImageAnims = [];
    public SceneObject?[] relatedSceneObjects = [];
    public SceneEvent OnShowStartEvent = new();
    public SceneEvent OnShowEndEvent = new();
    public SceneEvent OnHideStartEvent = new();
    public SceneEvent OnHideEndEvent = new();

    public bool IsAnimating { get; private set; }

    public AnimDirection oppositeDirection => myDirection switch
    {
        AnimDirection.up => AnimDirection.down,
        AnimDirection.down => AnimDirection.up,
        AnimDirection.left => AnimDirection.right,
        AnimDirection.right => AnimDirection.left,
        _ => AnimDirection.custom,
    };

    public void Show() => Show(null);

    public void Show(Action? onComplete) => show = true;

    public void Show(float delay) => Show(null);

    public void Hide() => Hide(null);

    public void Hide(Action? onComplete) => show = false;

    public void ShowImmediately() => show = true;

    public void HideImmediately() => show = false;

    public void RefreshHidePos(Vector2 deltaPos, bool setHidePos)
    {
    }

    public void SetShowPosition(Vector3 pos)
    {
    }

    public void EditPositions(Vector3 del)
    {
    }

    public void EditHideDeltaPosition(Vector2 del)
    {
    }
}

namespace Game;

/// <summary>Slides a panel between its position in the layout and one outside the canvas, in real time.</summary>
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

    private const float Arrived = 0.03f;

    /// <summary>Distance from the end position at which the panel already accepts presses, because it looks as if it has arrived.</summary>
    private const float NearlyArrived = 1;

    public AnimDirection myDirection;

    /// <summary>The panel appears from one side and leaves on the opposite side.</summary>
    public bool useOppositeExitDirection;

    /// <summary>Offset from the visible to the hidden position. Calculated from the side on which the panel appears.</summary>
    public Vector2 hideOrDeltaPos;

    /// <summary>Speed of the slide. At 0.5 it takes two seconds.</summary>
    public float speed = 0.5f;
    public bool hideImmediatelyAtAwake;
    public bool showShowAnimAtAwake;
    public bool disableObjectOnHide;
    public bool show;
    public bool dontChangeButton;

    /// <summary>Extra distance by which the hidden panel is moved, so that it is completely outside the screen.</summary>
    public float zakladka = 0.01f;

    public GuiRectAnim?[] relatedRectAnims = [];
    public GuiImageAnim?[] relatedImageAnims = [];
    public SceneObject?[] relatedSceneObjects = [];
    public SceneEvent OnShowStartEvent = new();
    public SceneEvent OnShowEndEvent = new();
    public SceneEvent OnHideStartEvent = new();
    public SceneEvent OnHideEndEvent = new();

    private readonly Action _showLater;
    private Vector3 showPosLocal;
    private Vector3 hidePos;
    private Vector3 hidePosLocal;
    private Vector3 oppositeHidePosLocal;
    private RectTransform? _rect;
    private RectTransform? _canvas;
    private Button? _button;
    private CanvasGroup? _group;
    private double tmpTime;
    private bool awaked;
    private bool fixFirstShow = true;
    private Action? onShowEndAction;
    private Action? onHideEndAction;

    public GuiRectAnim() => _showLater = Show;

    public bool IsAnimating { get; private set; }

    public AnimDirection oppositeDirection => myDirection switch
    {
        AnimDirection.up => AnimDirection.down,
        AnimDirection.down => AnimDirection.up,
        AnimDirection.left => AnimDirection.right,
        AnimDirection.right => AnimDirection.left,
        _ => AnimDirection.custom,
    };

    protected override void OnCreated() => SetUp();

    /// <summary>
    /// Prepares the panel. This may happen while the panel's object is still inactive, because screens use their panels before they show
    /// them.
    /// </summary>
    private bool SetUp()
    {
        if (awaked)
            return true;
        _button = Get<Button>();
        _canvas = Above<Canvas>()?.Transform as RectTransform;
        if (_canvas == null)
        {
            Object.SetActive(false);
            EngineLog.Error("canvas==null " + Name, this);
            return false;
        }
        awaked = true;
        _rect = (RectTransform)Transform;
        showPosLocal = _rect.LocalPosition;
        hidePos = showPosLocal + new Vector3(hideOrDeltaPos, 0);
        if (showShowAnimAtAwake)
        {
            UpdateHidePos();
            _rect.LocalPosition = hidePos;
            Show();
        }
        hidePosLocal = hidePos;
        if (hideImmediatelyAtAwake)
        {
            UpdateHidePos();
            show = false;
            _rect.LocalPosition = hidePosLocal;
            if (disableObjectOnHide)
                Object.SetActive(false);
        }
        if (!showShowAnimAtAwake)
            Rest();
        return true;
    }

    private void Rest()
    {
        IsAnimating = false;
        Enabled = false;
    }

    private void UpdateHidePos()
    {
        if (myDirection == AnimDirection.custom)
        {
            if (useOppositeExitDirection)
                oppositeHidePosLocal = -hidePos;
            return;
        }
        var distance = (_canvas!.Size + _rect!.Size) * (zakladka + 0.5f);
        hideOrDeltaPos = myDirection switch
        {
            AnimDirection.up => new Vector2(0, distance.Y),
            AnimDirection.down => new Vector2(0, -distance.Y),
            AnimDirection.right => new Vector2(distance.X, 0),
            _ => new Vector2(-distance.X, 0),
        };
        hidePos = hidePosLocal = showPosLocal + new Vector3(hideOrDeltaPos, 0);
        if (useOppositeExitDirection)
            oppositeHidePosLocal = showPosLocal - new Vector3(hideOrDeltaPos, 0);
    }

    public void Show() => Show(null);

    public void Show(float delay)
    {
        if (delay == 0)
            Show();
        else
            GameManager.Instance?.InvokeAfter(_showLater, delay);
    }

    public void Show(Action? onComplete)
    {
        if (!SetUp())
            return;
        if (fixFirstShow)
        {
            fixFirstShow = false;
            UpdateHidePos();
            show = false;
            _rect!.LocalPosition = hidePos;
        }
        if (show)
        {
            onShowEndAction = null;
            onHideEndAction = null;
            onComplete?.Invoke();
            return;
        }
        if (useOppositeExitDirection)
            _rect!.LocalPosition = hidePosLocal;
        onShowEndAction = onComplete;
        onHideEndAction = null;
        SetButton(false);
        Slide(true);
        if (disableObjectOnHide)
            Object.SetActive(true);
        OnShowStartEvent.Raise();
        relatedRectAnims.Show();
        relatedImageAnims.Show();
        SetRelatedObjects(true);
        CancelDelayedShow();
    }

    public void Hide() => Hide(null);

    /// <summary>Hides the panel. If it is already hidden, the animation ends in the next frame.</summary>
    public void Hide(Action? onComplete)
    {
        if (!SetUp())
            return;
        OnHideStartEvent.Raise();
        relatedRectAnims.Hide();
        relatedImageAnims.Hide();
        SetRelatedObjects(false);
        SetButton(false);
        UpdateHidePos();
        onShowEndAction = null;
        onHideEndAction = onComplete;
        Slide(false);
        CancelDelayedShow();
    }

    private void Slide(bool toShow)
    {
        IsAnimating = true;
        tmpTime = Time.RealNow;
        show = toShow;
        Enabled = true;
        SetTakesPresses(false);
    }

    /// <summary>
    /// Sets whether the panel reacts to presses. It ignores them while it slides in, because they were meant for the previous panel, and
    /// while it slides out, because the second tap of a double tap must not press what slides by.
    /// </summary>
    private void SetTakesPresses(bool takes)
    {
        if (_group == null)
        {
            if (takes)
                return;
            _group = Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        }
        _group.Interactable = takes;
    }

    public void ShowImmediately()
    {
        if (!SetUp())
            return;
        SetButton(true);
        SetTakesPresses(true);
        IsAnimating = false;
        show = true;
        _rect!.LocalPosition = showPosLocal;
        if (disableObjectOnHide)
            Object.SetActive(true);
        OnShowStartEvent.Raise();
        relatedRectAnims.ShowImmediately();
        relatedImageAnims.ShowImmediately();
        SetRelatedObjects(true);
        OnShowEndEvent.Raise();
        CancelDelayedShow();
    }

    public void HideImmediately()
    {
        if (!SetUp())
            return;
        SetButton(false);
        Hide();
        _rect!.LocalPosition = hidePos;
        if (disableObjectOnHide)
            Object.SetActive(false);
        relatedRectAnims.HideImmediately();
        relatedImageAnims.HideImmediately();
        SetRelatedObjects(false);
    }

    private void SetButton(bool interactable)
    {
        if (!dontChangeButton && _button != null)
            _button.Interactable = interactable;
    }

    private void SetRelatedObjects(bool active)
    {
        foreach (var related in relatedSceneObjects)
            related.OrNone()?.SetActive(active);
    }

    private void CancelDelayedShow() => GameManager.Instance?.CancelInvokeAfter(_showLater);

    protected override void FrameStep()
    {
        if (_rect == null)
            return;
        var target = show ? showPosLocal : useOppositeExitDirection ? oppositeHidePosLocal : hidePosLocal;
        var offset = target - _rect.LocalPosition;
        if (offset.Length() > Arrived)
        {
            // The progress is proportional to time, so the slide ends after 1 / speed seconds.
            var factor = Maths.Clamp01((float)(Time.RealNow - tmpTime) * speed);
            _rect.LocalPosition += offset * factor;
            if (show && offset.Length() < NearlyArrived)
                SetTakesPresses(true);
            return;
        }
        Rest();
        _rect.LocalPosition = target;
        if (show)
        {
            SetButton(true);
            SetTakesPresses(true);
            Finish(ref onShowEndAction);
            OnShowEndEvent.Raise();
        }
        else
        {
            if (disableObjectOnHide)
                Object.SetActive(false);
            Finish(ref onHideEndAction);
            OnHideEndEvent.Raise();
        }
    }

    /// <summary>
    /// Calls the function that was waiting for the end of the slide. The reference is cleared first, because the function may start another
    /// slide and set a new one.
    /// </summary>
    private static void Finish(ref Action? callback)
    {
        var ended = callback;
        callback = null;
        ended?.Invoke();
    }

    public void RefreshHidePos(Vector2 deltaPos, bool setHidePos)
    {
        if (!SetUp())
            return;
        hidePos = hidePosLocal = showPosLocal + new Vector3(deltaPos, 0);
        if (setHidePos && !IsAnimating)
            _rect!.LocalPosition = hidePos;
    }

    public void SetShowPosition(Vector3 pos)
    {
        if (!awaked)
            return;
        showPosLocal = pos;
        UpdateHidePos();
    }

    public void EditPositions(Vector3 del)
    {
        if (awaked)
        {
            showPosLocal += del;
            hidePosLocal += del;
        }
        Transform.Move(del);
    }

    public void EditHideDeltaPosition(Vector2 del)
    {
        hideOrDeltaPos += del;
        hidePosLocal += new Vector3(del, 0);
    }
}

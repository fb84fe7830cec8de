/*
 * Show and Hide store the direction in the field show, note the start time and enable the
 * component, and FrameStep then brings the alpha closer to its target on each frame. Once the
 * alpha is near enough, FrameStep jumps to the exact value, disables the component and raises the
 * end event. The immediate variants do the same work within one call. The methods that start a
 * change call SetUp first, because they may be used before OnCreated has run.
 */
namespace Game;

/// <summary>Fades an image or a canvas group in and out, in real time.</summary>
public sealed class GuiImageAnim : Component
{
    private const float Arrived = 0.03f;

    /// <summary>Speed of the fade. At 0.5 it takes two seconds.</summary>
    public float speed = 0.5f;
    public bool hideImmediatelyAtAwake;
    public bool disableObjectOnHide;
    public bool show;

    /// <summary>Fades the canvas group with everything below it, instead of the image's colour.</summary>
    public bool useCanvasGroup;

    public SceneEvent OnShowStartEvent = new();
    public SceneEvent OnShowEndEvent = new();
    public SceneEvent OnHideStartEvent = new();
    public SceneEvent OnHideEndEvent = new();

    private Image? _image;
    private Button? _button;
    private CanvasGroup? _group;
    private Color showColor;
    private Color hideColor;
    private double tmpTime;
    private bool awaked;

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        if (awaked)
            return;
        // Set before the rest, so SetUp takes effect once. If OnCreated runs only after Show, it
        // returns above instead of hiding the image again and stopping the fade.
        awaked = true;
        _image = Get<Image>();
        _button = Get<Button>();
        showColor = _image.OrNone()?.Color ?? Color.White;
        // Only the alpha differs, so the fade keeps the hue. The visible end is the image's own
        // alpha: one set to 0.6 fades between 0 and 0.6, while a canvas group goes up to 1.
        hideColor = showColor.WithAlpha(0);
        if (useCanvasGroup)
            _group = Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        if (hideImmediatelyAtAwake)
        {
            // Must come before SetAnimColor, which picks its target from this field. No events are
            // raised for this first hiding.
            show = false;
            SetAnimColor(1);
            SetButton(false);
            if (disableObjectOnHide)
                Object.SetActive(false);
            SetImage(false);
        }
        Enabled = false;
    }

    public void Show()
    {
        SetUp();
        OnShowStartEvent.Raise();
        SetButton(true);
        tmpTime = Time.RealNow;
        show = true;
        Enabled = true;
        // The end of hiding disables the image, so it has to be enabled again for the fade to be
        // seen.
        SetImage(true);
        if (disableObjectOnHide)
            Object.SetActive(true);
    }

    public void Hide()
    {
        SetUp();
        OnHideStartEvent.Raise();
        // The button stops reacting at once, but the image stays enabled until the fade has ended.
        SetButton(false);
        tmpTime = Time.RealNow;
        show = false;
        Enabled = true;
    }

    public void ShowImmediately()
    {
        SetUp();
        OnShowStartEvent.Raise();
        SetButton(true);
        show = true;
        SetAnimColor(1);
        SetImage(true);
        if (disableObjectOnHide)
            Object.SetActive(true);
        OnShowEndEvent.Raise();
    }

    public void ShowWithoutAnim() => ShowImmediately();

    public void HideImmediately()
    {
        SetUp();
        OnHideStartEvent.Raise();
        SetButton(false);
        show = false;
        SetAnimColor(1);
        SetImage(false);
        // Stops a fade that is still running, whose last FrameStep would otherwise raise
        // OnHideEndEvent a second time.
        Enabled = false;
        if (disableObjectOnHide)
            Object.SetActive(false);
        OnHideEndEvent.Raise();
    }

    public void SetColor(Color newShowColor)
    {
        SetUp();
        showColor = newShowColor;
        hideColor = newShowColor.WithAlpha(0);
        // Jumps to the end colour of the current direction, even in the middle of a fade.
        _image.OrNone()?.Color = show ? showColor : hideColor;
    }

    public void SetAnimColor(float factor)
    {
        if (_group != null)
            _group.Alpha = Maths.Lerp(_group.Alpha, show ? 1 : 0, factor);
        else if (_image != null)
            _image.Color = Color.Lerp(_image.Color, show ? showColor : hideColor, factor);
    }

    protected override void FrameStep()
    {
        if (Math.Abs(AlphaToGo) > Arrived)
        {
            // The blend starts from the current alpha, not from the one at the start, so each
            // frame removes a growing share of what is left. At speed 0.5, 0.2 seconds after the
            // start, the factor is 0.1 and a remaining 0.5 shrinks to 0.45.
            SetAnimColor((float)(Time.RealNow - tmpTime) * speed);
            return;
        }
        SetAnimColor(1);
        Enabled = false;
        if (show)
        {
            SetButton(true);
            OnShowEndEvent.Raise();
            return;
        }
        SetImage(false);
        SetButton(false);
        if (disableObjectOnHide)
            Object.SetActive(false);
        OnHideEndEvent.Raise();
    }

    /// <summary>
    /// Signed distance to the target: 0.98 while showing a group gives -0.02, which is within
    /// Arrived. With neither group nor image it is 0, so the next FrameStep finishes and the end
    /// events still come.
    /// </summary>
    private float AlphaToGo =>
        _group != null ? _group.Alpha - (show ? 1 : 0)
        : _image != null ? _image.Color.A - (show ? showColor.A : 0)
        : 0;

    private void SetImage(bool shown)
    {
        _image.OrNone()?.Enabled = shown;
    }

    private void SetButton(bool interactable)
    {
        _button.OrNone()?.Interactable = interactable;
    }
}

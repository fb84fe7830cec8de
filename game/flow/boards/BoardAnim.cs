namespace Game;

/// <summary>
/// The contents of one screen, and how they appear and disappear. The component is enabled only while it waits for reward videos.
/// </summary>
public sealed class BoardAnim : Component
{
    private const double videoCacheInterval = 0.25;

    public SceneEvent OnShowEvent = new();
    public SceneEvent OnHideEvent = new();
    public bool setZeroAtAwake;

    /// <summary>Whether the previous screen stays visible behind this one.</summary>
    public bool dontHideOther;

    public bool dontInitAtAwake;
    public GuiRectAnim?[] guiRectAnims = [];
    public GuiImageAnim?[] guiImageAnims = [];
    public GuiRectAnim?[] controllsAnims = [];

    /// <summary>Panels that are hidden in the bonus mode.</summary>
    public GuiRectAnim?[] liveOpsHideAnims = [];

    public GuiRectAnim?[] videoButtonAnims = [];
    public Transform?[] additionalControlAnimParent = [];

    /// <summary>Objects that are active only while this screen is shown.</summary>
    public SceneObject?[] sceneObjects = [];

    /// <summary>
    /// Types of bonus that the player can get on this screen by watching a video. The video buttons stay hidden until a video is
    /// available for each type.
    /// </summary>
    public BonusType[] cacheBonusTypes = [];

    public bool forceShowImmediately;
    public bool dontSetDisableObjectOnHide;

    private bool _showWithoutAnim;
    private double _videoCacheTime;

    /// <summary>Raised when this screen is shown, before the listeners that are set in the scene are called.</summary>
    public event Action? ShowEvent;

    public event Action? HideEvent;

    public event Action? AllVideoOnBoardAreCached;

    public bool IsShowed { get; private set; }

    public bool IsAnimating
    {
        get
        {
            foreach (var slide in controllsAnims)
                if (slide != null && slide.IsAnimating)
                    return true;
            return false;
        }
    }

    private bool HasVideoButtons => cacheBonusTypes.Length > 0;

    protected override void OnCreated()
    {
        if (setZeroAtAwake)
            Transform.LocalPosition = Vector3.Zero;
        RefreshAdditionalContent(false);
        if (!dontInitAtAwake)
            Init();
    }

    protected override void OnFirstFrame()
    {
        if (dontInitAtAwake)
            Init();
    }

    public void Init()
    {
        if (!dontSetDisableObjectOnHide)
        {
            DisableOnHide(guiRectAnims);
            DisableOnHide(controllsAnims);
            DisableOnHide(videoButtonAnims);
            DisableOnHide(liveOpsHideAnims);
            foreach (var fade in guiImageAnims)
                fade.OrNone()?.disableObjectOnHide = true;
        }
        HideImmediately();
        Enabled = false;
    }

    /// <summary>
    /// Finds panels that were added below <see cref="additionalControlAnimParent"/> after this screen was set up, such as new buttons of a
    /// list. From now on, they slide in and out together with the screen.
    /// </summary>
    public void RefreshAdditionalContent(bool clearEmptySlots)
    {
        if (additionalControlAnimParent.Length == 0)
            return;
        var slides = new List<GuiRectAnim?>(64);
        slides.AddRange(controllsAnims);
        foreach (var parent in additionalControlAnimParent)
        {
            if (parent == null)
                continue;
            foreach (var slide in parent.AllBelow<GuiRectAnim>(inactive: true))
                if (!slides.Contains(slide))
                    slides.Add(slide);
        }
        if (clearEmptySlots)
            slides.RemoveAll(static slide => slide == null);
        controllsAnims = [.. slides];
    }

    public void Show()
    {
        if (forceShowImmediately)
        {
            ShowWithoutAnim();
            return;
        }
        IsShowed = true;
        _showWithoutAnim = false;
        ShowSlides(guiRectAnims);
        guiImageAnims.Show();
        ShowSlides(controllsAnims);
        FinishShow();
    }

    public void ShowWithoutAnim()
    {
        IsShowed = true;
        _showWithoutAnim = true;
        ShowAtOnce(guiRectAnims);
        guiImageAnims.ShowImmediately();
        ShowAtOnce(controllsAnims);
        HideSlides(liveOpsHideAnims, atOnce: true);
        FinishShow();
    }

    public void Hide() => Hide(atOnce: false);

    /// <summary>Hides the screen without sliding its panels out. Images still fade out.</summary>
    public void HideImmediately() => Hide(atOnce: true);

    public void HideControls() => HideControls(atOnce: false);

    public void HideControlsImmediately() => HideControls(atOnce: true);

    public void HideWithoutDimmers()
    {
        IsShowed = false;
        HideSlides(guiRectAnims, atOnce: false);
        HideSlides(controllsAnims, atOnce: false);
        sceneObjects.SetActive(false);
        Enabled = false;
        if (HasVideoButtons)
            HideSlides(videoButtonAnims, atOnce: false);
    }

    protected override void FrameStep()
    {
        if (!Time.Reached(Time.RealNow, _videoCacheTime))
            return;
        foreach (var type in cacheBonusTypes)
        {
            if (IsVideoAvailable(type))
                continue;
            _videoCacheTime = Time.RealNow + videoCacheInterval;
            return;
        }
        AllVideoOnBoardAreCached?.Invoke();
        Enabled = false;
        if (_showWithoutAnim)
            ShowAtOnce(videoButtonAnims);
        else
            ShowAll(videoButtonAnims);
    }

    private void FinishShow()
    {
        sceneObjects.SetActive(true);
        if (HasVideoButtons)
        {
            // Ignores the result. This call makes the ad provider load a video for each type of bonus.
            foreach (var type in cacheBonusTypes)
                IsVideoAvailable(type);
            _videoCacheTime = Time.RealNow;
            Enabled = true;
        }
        ShowEvent?.Invoke();
        OnShowEvent.Raise();
    }

    private void Hide(bool atOnce)
    {
        IsShowed = false;
        HideSlides(guiRectAnims, atOnce);
        guiImageAnims.Hide();
        HideSlides(controllsAnims, atOnce);
        HideSlides(liveOpsHideAnims, atOnce);
        sceneObjects.SetActive(false);
        Enabled = false;
        if (HasVideoButtons)
            HideSlides(videoButtonAnims, atOnce);
        HideEvent?.Invoke();
        OnHideEvent.Raise();
    }

    private void HideControls(bool atOnce)
    {
        HideSlides(controllsAnims, atOnce);
        if (!HasVideoButtons)
            return;
        Enabled = false;
        HideSlides(videoButtonAnims, atOnce);
    }

    private static bool IsVideoAvailable(BonusType type) => QvPluginsBinding.Instance?.IsVideoAvailable(type) ?? false;

    private void ShowSlides(GuiRectAnim?[] slides)
    {
        foreach (var slide in slides)
            if (slide != null && !(GameManager.liveOps && Array.IndexOf(liveOpsHideAnims, slide) >= 0))
                slide.Show();
    }

    private static void ShowAll(GuiRectAnim?[] slides)
    {
        slides.Show();
    }

    private static void ShowAtOnce(GuiRectAnim?[] slides)
    {
        slides.ShowImmediately();
    }

    private static void HideSlides(GuiRectAnim?[] slides, bool atOnce)
    {
        foreach (var slide in slides)
        {
            if (slide == null)
                continue;
            if (atOnce)
                slide.HideImmediately();
            else
                slide.Hide();
        }
    }

    private static void DisableOnHide(GuiRectAnim?[] slides)
    {
        foreach (var slide in slides)
            slide.OrNone()?.disableObjectOnHide = true;
    }
}

namespace Game;

/// <summary>What belongs to one screen and how it comes and goes. The component is on only while it waits for videos.</summary>
public sealed class BoardAnim : Component
{
    private const double videoCacheInterval = 0.25;

    public SceneEvent OnShowEvent = new();
    public SceneEvent OnHideEvent = new();
    public bool setZeroAtAwake;

    /// <summary>An overlay: the board below stays.</summary>
    public bool dontHideOther;

    public bool dontInitAtAwake;
    public GuiRectAnim?[] guiRectAnims = [];
    public GuiImageAnim?[] guiImageAnims = [];
    public GuiRectAnim?[] controllsAnims = [];

    /// <summary>Not shown in the bonus mode.</summary>
    public GuiRectAnim?[] liveOpsHideAnims = [];

    public GuiRectAnim?[] videoButtonAnims = [];
    public Transform?[] additionalControlAnimParent = [];

    /// <summary>Active exactly while the board is shown.</summary>
    public SceneObject?[] sceneObjects = [];

    /// <summary>The video buttons wait until there is a video for each of these.</summary>
    public BonusType[] cacheBonusTypes = [];

    public bool forceShowImmediately;
    public bool dontSetDisableObjectOnHide;

    private bool _showWithoutAnim;
    private double _videoCacheTime;

    /// <summary>Before the calls that the scene bound.</summary>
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

    /// <summary>Takes in the slides that were added below the additional parents.</summary>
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

    /// <summary>The fades still take their time.</summary>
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
            // Asking makes the provider look for a video.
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

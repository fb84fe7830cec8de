using System.Globalization;

namespace Game;

/// <summary>A popup for questions and messages, with a title, a text and up to two buttons.</summary>
public sealed class QuestionPopup : BehaviourSingleton<QuestionPopup>
{
    /// <summary>
    /// Elements that slide in and out with the popup. If the scene lists none, all such elements below the popup are used.
    /// </summary>
    public GuiRectAnim?[] guiRectAnims = [];

    public GuiImageAnim?[] guiImageAnims = [];
    public bool useUpperCase;
    public UiText? titleText;
    public UiText? messageText;
    public UiText? okText;
    public UiText? cancelText;
    public SceneObject? buttonOkContent;
    public SceneObject? buttonCancelContent;

    private bool _isShowed;
    private Action? _onOkAction;
    private Action? _onCancelAction;

    public static bool IsShowed { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (guiRectAnims.Length == 0)
            guiRectAnims = [.. AllBelow<GuiRectAnim>()];
        if (guiImageAnims.Length == 0)
            guiImageAnims = [.. AllBelow<GuiImageAnim>()];
        Connect(buttonOkContent, ClickedOk);
        Connect(buttonCancelContent, ClickedCancel);
        guiRectAnims.HideImmediately();
        guiImageAnims.HideImmediately();
        Transform.LocalPosition = Vector3.Zero;
    }

    protected override void OnFirstFrame()
    {
        Enabled = false;
        // Hides the popup, unless it was requested before its first frame.
        if (!_isShowed)
            Object.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (_isShowed)
            IsShowed = false;
    }

    /// <summary>Runs only while the popup closes. Its object is hidden when the first element has finished sliding.</summary>
    protected override void FrameStep()
    {
        foreach (var slide in guiRectAnims)
        {
            if (slide == null || slide is { show: false, IsAnimating: true })
                continue;
            Object.SetActive(false);
            Enabled = false;
            return;
        }
    }

    public void ShowPopup(string title, string message, string ok) => ShowPopup(title, message, ok, "", null, null);

    /// <summary>
    /// Shows a question. If <paramref name="ok"/> is empty, there is no OK button. If <paramref name="onCancel"/> is null, there is no
    /// Cancel button. Ignored while another question is open.
    /// </summary>
    public void ShowPopup(string title, string message, string ok, string cancel, Action? onOk, Action? onCancel)
    {
        if (_isShowed)
            return;
        Enabled = false;
        Object.SetActive(true);
        _isShowed = IsShowed = true;
        Write(titleText, title);
        Write(messageText, message);
        Write(okText, ok);
        Write(cancelText, cancel);
        _onOkAction = onOk;
        _onCancelAction = onCancel;
        buttonCancelContent.OrNone()?.SetActive(onCancel is not null);
        buttonOkContent.OrNone()?.SetActive(ok.Length > 0);
        guiRectAnims.Show();
        guiImageAnims.Show();
        SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
    }

    public void HidePopup()
    {
        if (!_isShowed)
            return;
        guiRectAnims.Hide();
        guiImageAnims.Hide();
        _isShowed = IsShowed = false;
        _onOkAction = null;
        _onCancelAction = null;
        Enabled = true;
    }

    public void ClickedOk() => Click(_onOkAction);

    public void ClickedCancel() => Click(_onCancelAction);

    private void Click(Action? action)
    {
        action?.Invoke();
        HidePopup();
        SfxManager.PlayClick();
    }

    private void Write(UiText? target, string text)
    {
        target.OrNone()?.Text = useUpperCase ? text.ToUpper(CultureInfo.CurrentCulture) : text;
    }

    private static void Connect(SceneObject? content, Action clicked) =>
        content.OrNone()?.Below<Button>(inactive: true)?.OnClick.Add(clicked);
}

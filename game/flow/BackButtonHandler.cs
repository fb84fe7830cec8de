namespace Game;

/// <summary>
/// Lets the device's back key press a button. If several buttons have this component, the key presses the button that was shown last.
/// </summary>
public sealed class BackButtonHandler : Component
{
    private const double Pause = 0.5;

    private static readonly List<BackButtonHandler> Buttons = new(50);
    private static double _allowTimeClick;

    /// <summary>After a click, the button ignores the back key until it is enabled again or its screen is shown again.</summary>
    public bool unsubscribeOnClick = true;

    /// <summary>
    /// If set, this button reacts only when none of these other buttons can be pressed. It is never added to the stack of buttons
    /// that wait for the back key.
    /// </summary>
    public BackButtonHandler?[] itsAlternativeFor = [];

    private Button? _button;
    private BoardAnim? _board;
    private bool _isInited;
    private bool _canClick;

    /// <summary>Whether a video is being prepared. The back key has no effect then.</summary>
    public static bool IsWaitingScreen { get; set; }

    private bool ItsAlternative => itsAlternativeFor.Length > 0;

    protected override void OnEnabled() => SubscribeButton();

    protected override void OnDisabled() => UnsubscribeButton();

    protected override void OnDestroyed()
    {
        Buttons.Remove(this);
        _board.OrNone()?.ShowEvent -= SubscribeButton;
    }

    protected override void FrameStep()
    {
        if (!IsWaitingScreen && PlayerInput.KeyDown(KeyCode.Escape) && CanClick(false) && Time.Reached(Time.RealNow, _allowTimeClick))
            _button.OrNone()?.OnClick.Raise();
    }

    /// <param name="checkForAlternative">
    /// Whether another button asks, because it may only react while this button can't be pressed. See <see cref="itsAlternativeFor"/>.
    /// </param>
    public bool CanClick(bool checkForAlternative)
    {
        Prune();
        var interactable = _canClick && _button != null && _button.Enabled && _button.Interactable;
        var isTop = Buttons.Count == 0 || Buttons[^1] == this;
        if (checkForAlternative)
            return !isTop || interactable && _button!.Object.Active;
        if (!interactable)
            return false;
        if (!ItsAlternative)
            return isTop;
        foreach (var other in itsAlternativeFor)
            if (other != null && other.CanClick(true))
                return false;
        return true;
    }

    public void ButtonClicked()
    {
        WaitAWhile();
        if (unsubscribeOnClick)
            UnsubscribeButton();
    }

    public void UnsubscribeButton()
    {
        _canClick = false;
        Buttons.Remove(this);
    }

    private void SubscribeButton()
    {
        Init();
        if (_canClick)
            return;
        Buttons.Remove(this);
        _canClick = true;
        WaitAWhile();
        if (!ItsAlternative)
            Buttons.Add(this);
    }

    private void Init()
    {
        if (_isInited)
            return;
        _isInited = true;
        _button = Get<Button>();
        _button.OrNone()?.OnClick.Add(ButtonClicked);
        _board = Above<BoardAnim>();
        _board.OrNone()?.ShowEvent += SubscribeButton;
    }

    private static void WaitAWhile() => _allowTimeClick = Time.RealNow + Pause;

    private static void Prune()
    {
        for (var i = Buttons.Count - 1; i >= 0; i--)
            if (Buttons[i] == null || !Buttons[i].Object.Active)
                Buttons.RemoveAt(i);
    }
}

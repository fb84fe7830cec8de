namespace Game;

/// <summary>The switch for the extreme mode. It is visible once the next level is unlocked.</summary>
public sealed class ExtremeModeController : Component
{
    private const string StoredKey = "ExtremeMode";
    private const int NotRead = -1;

    private static ExtremeModeController? _instance;
    private static int _isExtremeInt = NotRead;

    /// <summary>The switch for the extreme mode and the panels around it.</summary>
    public GuiRectAnim?[] extremeModeUI = [];

    /// <summary>Decorations that are visible in extreme mode.</summary>
    public GuiRectAnim?[] extremeModeAnims = [];

    /// <summary>Whether the switch consists of two icons instead of a sliding handle.</summary>
    public bool useSimpleSwitch;

    public SceneObject? easyIcon;
    public SceneObject? hardIcon;
    public Transform? handleTrans;
    public Vector3 handleOnPos;
    public Vector3 handleOffPos;
    public Image? normalModeImage;
    public Image? extremeModeImage;
    public Color imageOnColor = Color.White;
    public Color imageOffColor = Color.Gray;

    /// <summary>Position of the switch's handle: 0 is normal mode, 1 is extreme mode.</summary>
    public float factor;

    /// <summary>Speed of the handle. At 1, it takes a second to slide from one end to the other.</summary>
    public float speed = 4;

    public event Action? OnModeChange;

    public static ExtremeModeController? Instance => SceneSingleton.Find(ref _instance);

    public static bool IsExtreme
    {
        get
        {
            if (_isExtremeInt == NotRead)
                _isExtremeInt = Preferences.Get(StoredKey, 0);
            return _isExtremeInt == 1;
        }
        set
        {
            _isExtremeInt = value ? 1 : 0;
            Preferences.Set(StoredKey, _isExtremeInt);
        }
    }

    private static bool IsNextLevelUnlocked => LevelSelectController.Instance?.IsNextLevelUnlocked() ?? false;

    protected override void OnFirstFrame()
    {
        factor = IsExtreme ? 1 : 0;
        ShowSwitch();
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        LevelSelectController.LevelLoadedEvent += HandleLevelLoaded;
        extremeModeUI.HideImmediately();
        extremeModeAnims.HideImmediately();
        Enabled = false;
        CheckIfNextLevelIsUnlocked();
    }

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= HandleLevelLoaded;

    /// <summary>Runs only while the switch moves.</summary>
    protected override void FrameStep()
    {
        if (useSimpleSwitch)
        {
            factor = IsExtreme ? 1 : 0;
            ShowSwitch();
            Enabled = false;
            return;
        }
        ShowSwitch();
        var end = IsExtreme ? 1 : 0;
        if (factor == end)
            Enabled = false;
        factor = Maths.MoveTowards(factor, end, Time.Delta * speed);
    }

    /// <summary>Leaves the extreme mode if the level after the current one is locked.</summary>
    public void CheckIfNextLevelIsUnlocked()
    {
        if (IsExtreme && !IsNextLevelUnlocked)
            SwitchMode();
    }

    public void SwitchMode()
    {
        IsExtreme = !IsExtreme;
        extremeModeAnims.Turn(IsExtreme);
        CoinsManager.Instance?.RefreshCounter(true, true);
        CarParameterManager.Instance?.RefreshBoard();
        CarParameterManager.Instance?.UpdateCurrentCarParameters();
        Enabled = true;
        OnModeChange?.Invoke();
    }

    private void HandleLevelLoaded(string levelName, bool success, SceneObject[]? rootObjects) => CheckIfNextLevelIsUnlocked();

    private void HandleBoardShow(Board board)
    {
        var isAvailable = board == Board.playMenu && IsNextLevelUnlocked;
        extremeModeUI.Turn(isAvailable);
        extremeModeAnims.Turn(isAvailable && IsExtreme);
    }

    private void ShowSwitch()
    {
        if (useSimpleSwitch)
        {
            hardIcon.OrNone()?.SetActive(IsExtreme);
            easyIcon.OrNone()?.SetActive(!IsExtreme);
            return;
        }
        handleTrans.OrNone()?.LocalPosition = Maths.Lerp(handleOffPos, handleOnPos, factor);
        normalModeImage.OrNone()?.Color = Color.Lerp(imageOnColor, imageOffColor, factor);
        extremeModeImage.OrNone()?.Color = Color.Lerp(imageOffColor, imageOnColor, factor);
    }
}

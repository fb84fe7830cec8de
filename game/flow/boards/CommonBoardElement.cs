namespace Game;

/// <summary>A part of the interface that several screens share. It slides in and out independently of them.</summary>
public sealed class CommonBoardElement : Component
{
    public List<Board> showOnBoards = [];
    public bool ignoreBoardWaitForPM;
    public bool hideWhenFortuneWheel;
    public bool hideWithControlls;

    /// <summary>
    /// Whether the element is hidden when the player buys any upgrade in a side-view edition. It stays hidden until the scene is reloaded.
    /// </summary>
    public bool hideWithAnyUpgrade;

    /// <summary>The element is hidden until the player has played this many runs. -1 never hides it.</summary>
    public int showFromGameAttempts = -1;

    public bool useEndAttempts = true;
    public bool showOnlyOnThisAttempts;

    /// <summary>
    /// Despite its name, this hides the element if the player can't afford an upgrade or has already bought one. For hints about the first
    /// upgrade.
    /// </summary>
    public bool showWhenNoUpgrades;

    private GuiRectAnim? _slide;
    private bool _started;

    protected override void OnFirstFrame() => SetUp();

    protected override void OnDestroyed() => Unsubscribe();

    public void Show()
    {
        SetUp();
        _slide.OrNone()?.Show();
    }

    public void Hide()
    {
        SetUp();
        _slide.OrNone()?.Hide();
    }

    public void HandleBoardShow(Board board)
    {
        if (board == Board.waitForPM && ignoreBoardWaitForPM)
            return;
        var show = !(hideWhenFortuneWheel && FortuneWheelPopup.IsShowed) &&
            DebugController.GetDebugValue(DebugValueType.HUD_ENABLED) &&
            showOnBoards.Contains(board);
        if (show)
            Show();
        else
            Hide();
    }

    public bool ShoudHideAnimForAttempts()
    {
        var game = GameManager.Instance;
        if (showFromGameAttempts >= 1)
        {
            var attempts = (useEndAttempts ? game?.AttemptsEndCounter : game?.AttemptsCounter) ?? 0;
            if (showOnlyOnThisAttempts ? attempts != showFromGameAttempts : attempts < showFromGameAttempts)
                return true;
        }
        if (!showWhenNoUpgrades)
            return false;
        var coins = CoinsManager.Instance?.CoinsValue ?? 0;
        var levelIsNew = game?.AttemptsPerLevel == 0;
        if (Car2DParameters.Instance is { } sideView)
        {
            return sideView.AnyUpgradesWasClicked || coins < sideView.GetCurrentMinUpgradePrice() ||
                sideView.hideUpgradesButtonsOnEveryNewLevel && levelIsNew;
        }
        return CarParameterManager.Instance is { } parameters &&
            (parameters.AnyUpgradesWasClicked || coins < parameters.GetCurrentMinUpgradePrice() ||
                parameters.hideUpgradesButtonsOnEveryNewLevel && levelIsNew);
    }

    private void SetUp()
    {
        if (_started)
            return;
        _started = true;
        _slide = Get<GuiRectAnim>();
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow += HandleBoardShow;
            HandleBoardShow(boards.CurrentBoard);
        }
        if (ShoudHideAnimForAttempts())
        {
            Unsubscribe();
            Hide();
            return;
        }
        if (hideWhenFortuneWheel)
        {
            FortuneWheelPopup.ShowEvent += Refresh;
            FortuneWheelPopup.HideEvent += Refresh;
        }
        if (hideWithAnyUpgrade)
        {
            Car2DParameters.EngineUpgradeEvent += HideForGood;
            Car2DParameters.BoostUpgradeEvent += HideForGood;
            Car2DParameters.CoinsBonusUpgradeEvent += HideForGood;
        }
    }

    private void Refresh()
    {
        if (BoardManager.Instance is { } boards)
            HandleBoardShow(boards.CurrentBoard);
    }

    private void HideForGood(int level)
    {
        Unsubscribe();
        Hide();
    }

    private void Unsubscribe()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
        FortuneWheelPopup.ShowEvent -= Refresh;
        FortuneWheelPopup.HideEvent -= Refresh;
        Car2DParameters.EngineUpgradeEvent -= HideForGood;
        Car2DParameters.BoostUpgradeEvent -= HideForGood;
        Car2DParameters.CoinsBonusUpgradeEvent -= HideForGood;
    }
}

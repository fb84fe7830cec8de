namespace Game;

/// <summary>Shows one screen at a time, and raises events when one opens or closes.</summary>
public sealed class BoardManager : Component
{
    private static BoardManager? _instance;

    /// <summary>All screens. The index of each is its number in <see cref="Board"/>.</summary>
    public BoardAnim?[] boards = [];

    private Board _nextInQueueBoard = Board.none;
    private List<CommonBoardElement>? _commonElements;

    /// <summary>
    /// Raised when a screen opens. A listener that wants to open another screen must use <see cref="ShowAsNextBoard"/>.
    /// </summary>
    public event Action<Board>? OnBoardShow;

    public event Action<Board>? OnBoardHide;

    public static BoardManager? Instance => SceneSingleton.Find(ref _instance);

    public Board currentBoard { get; private set; } = Board.playMenu;

    public Board CurrentBoard => currentBoard;

    private static bool HudEnabled => DebugController.GetDebugValue(DebugValueType.HUD_ENABLED);

    public bool CurrentBoardIs(Board board) => currentBoard == board;

    public BoardAnim? GetBoard(Board board) => (uint)board < boards.Length ? boards[(int)board].OrNone() : null;

    public void ShowBoard(Board newBoard)
    {
        while (true)
        {
            Switch(newBoard);
            if (_nextInQueueBoard == Board.none)
                return;
            newBoard = _nextInQueueBoard;
            _nextInQueueBoard = Board.none;
        }
    }

    /// <summary>
    /// Opens the given screen right after another one: the one that is opening now or, if there is none, the next one that opens.
    /// </summary>
    public void ShowAsNextBoard(Board nextBoard) => _nextInQueueBoard = nextBoard;

    private void Switch(Board newBoard)
    {
        var left = GetBoard(currentBoard);
        var entered = GetBoard(newBoard);
        var isOverlay = entered is { dontHideOther: true } && left is not { dontHideOther: true };
        if (!isOverlay)
            left?.Hide();
        if (newBoard == Board.waitForPM && entered is not null)
            entered.forceShowImmediately = true;
        OnBoardHide?.Invoke(currentBoard);
        currentBoard = newBoard;
        Show(newBoard, entered);
        OnBoardShow?.Invoke(currentBoard);
        if (newBoard == Board.playMenu)
            SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
    }

    /// <summary>
    /// Shows a screen. If the HUD is switched off, runs and results have no screen, and the menu shows only its scene objects
    /// without panels.
    /// </summary>
    private static void Show(Board board, BoardAnim? anim)
    {
        if (anim is null || !HudEnabled && board is Board.gamePlay or Board.resultPage)
            return;
        anim.Show();
        if (HudEnabled || board != Board.playMenu)
            return;
        anim.HideControls();
        anim.guiRectAnims.HideImmediately();
    }

    public void HideControlls()
    {
        HideCommonElementsWithControls();
        GetBoard(currentBoard)?.HideControls();
    }

    public void HideControlsImmediately()
    {
        HideCommonElementsWithControls();
        GetBoard(currentBoard)?.HideControlsImmediately();
    }

    /// <summary>Hides the current screen without raising an event. It still counts as the current one.</summary>
    public void HideBoard() => GetBoard(currentBoard)?.Hide();

    public void HideAllCommonBoardElements()
    {
        foreach (var element in CommonElements())
            element.OrNone()?.Hide();
    }

    public void InitAllCommonBoardElementsOnScene() => _commonElements = Search.All<CommonBoardElement>(inactive: true);

    private void HideCommonElementsWithControls()
    {
        foreach (var element in CommonElements())
            if (element != null && element.hideWithControlls)
                element.Hide();
    }

    private List<CommonBoardElement> CommonElements()
    {
        if (_commonElements is null)
            InitAllCommonBoardElementsOnScene();
        return _commonElements!;
    }
}

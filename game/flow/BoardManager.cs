namespace Game;

/// <summary>Shows one screen at a time and tells the game which one is left and which one is entered.</summary>
public sealed class BoardManager : Component
{
    private static BoardManager? _instance;

    public BoardAnim?[] boards = [];

    public static BoardManager? Instance => SceneSingleton.Find(ref _instance);

    public event Action<Board>? OnBoardShow;
    public event Action<Board>? OnBoardHide;

    public Board currentBoard { get; private set; }

    public Board CurrentBoard => currentBoard;

    public bool CurrentBoardIs(Board board) => currentBoard == board;

    public BoardAnim? GetBoard(Board board) => board == Board.none ? null : boards[(int)board].OrNone();

    public void ShowBoard(Board newBoard)
    {
        OnBoardHide?.Invoke(currentBoard);
        currentBoard = newBoard;
        OnBoardShow?.Invoke(newBoard);
    }

    public void ShowAsNextBoard(Board nextBoard)
    {
    }

    public void HideControlls()
    {
    }

    public void HideControlsImmediately()
    {
    }

    public void HideBoard()
    {
    }

    public void HideAllCommonBoardElements()
    {
    }

    public void InitAllCommonBoardElementsOnScene()
    {
    }
}

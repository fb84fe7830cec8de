namespace GameContent;

/// <summary>Changes whenever a board is shown; what wakes with the result page is told at once.</summary>
internal abstract class WithBoard : Component
{
    protected override void OnCreated()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow += Tell;
        if (boards.CurrentBoardIs(Board.resultPage))
            Tell(Board.resultPage);
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= Tell;
    }

    protected abstract void Tell(Board board);
}

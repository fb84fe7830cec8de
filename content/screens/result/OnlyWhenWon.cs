namespace GameContent;

/// <summary>Shows its object on the result page of a run or mission that was won, or of one that was not.</summary>
internal sealed class OnlyWhenWon : Component
{
    public bool won = true;

    protected override void OnCreated()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += Choose;
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= Choose;
    }

    private void Choose(Board board)
    {
        if (board == Board.liveOps_resultPage)
            Object.SetActive(LiveOpsManager.Instance is { win: true } == won);
        else if (board == Board.resultPage)
            Object.SetActive(GameManager.win == won);
    }
}

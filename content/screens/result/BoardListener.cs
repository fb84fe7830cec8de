namespace GameContent;

/// <summary>
/// Base class for components that react whenever a screen of the game (a board) is shown. If the component is created while the result
/// screen is already shown, it reacts at once.
/// </summary>
internal abstract class BoardListener : Component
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

    /// <summary>Called when a screen is shown, with that screen.</summary>
    protected abstract void Tell(Board board);
}

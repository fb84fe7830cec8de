namespace GameContent;

/// <summary>
/// Each level begins with a drawing: the tablet slides in with its menu. On a retry the player finds his own drawing again, or the
/// best one if the sheet is empty.
/// </summary>
internal sealed class OffersTablet : Component
{
    /// <summary>Runs after which the menu teaches to buy upgrades: the tablet would hide them.</summary>
    private const int Lesson = 1;

    public LineCreator lines = null!;

    protected override void FrameStep()
    {
        if (
            GameManager.Instance is not { IsInited: true } game
            || LevelSelectController.Instance is not { IsLevelLoaded: true }
            || !BoardManager.Instance!.CurrentBoardIs(Board.playMenu)
        )
            return;
        Enabled = false;
        if (game.AttemptsCounter == Lesson || BestDrawing.IsOfThisLevel)
        {
            if (!lines.CanMakeUndo)
                lines.RevertDefaultLines();
            return;
        }
        // A first player has no button for it yet.
        foreach (var button in lines.tabletButtonAnim)
            button?.Show();
        lines.ShowTabletButton();
    }
}

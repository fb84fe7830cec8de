namespace GameContent;

/// <summary>Who has no ramp is asked for one as soon as the menu shows. At first there is one to begin with, and who comes back to a level finds his best one.</summary>
internal sealed class OffersTablet : Component
{
    // The next one begins with a lesson about upgrades.
    private const int FirstAttempts = 2;

    public LineCreator lines = null!;

    protected override void FrameStep()
    {
        if (GameManager.Instance is not { IsInited: true } game || LevelSelectController.Instance is not { IsLevelLoaded: true } || !BoardManager.Instance!.CurrentBoardIs(Board.playMenu))
            return;
        Enabled = false;
        if (lines.CanMakeUndo)
            return;
        if (game.AttemptsCounter > FirstAttempts && !BestDrawing.IsOfThisLevel)
            lines.ShowTabletButton();
        else
            lines.RevertDefaultLines();
    }
}

namespace GameContent;

/// <summary>
/// Opens the drawing tablet together with the menu when a new level begins. If the player has already flown from a drawn ramp in this
/// level, the tablet stays closed. If nothing is drawn on the tablet, the player's best drawing is put on it.
/// </summary>
internal sealed class TabletIntro : Component
{
    /// <summary>
    /// After this many runs, the menu explains upgrades. The drawing tablet would hide the explanation, so it stays closed.
    /// </summary>
    private const int UpgradeLessonRun = 1;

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
        if (game.AttemptsCounter == UpgradeLessonRun || BestDrawing.IsOfThisLevel)
        {
            if (!lines.CanMakeUndo)
                lines.RevertDefaultLines();
            return;
        }
        // Open the drawing tablet. This only works after its button has been shown, which the menu doesn't do for new players.
        foreach (var button in lines.tabletButtonAnim)
            button?.Show();
        lines.ShowTabletButton();
    }
}

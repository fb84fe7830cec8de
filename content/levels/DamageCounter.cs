namespace GameContent;

/// <summary>Shows how much of a structure is down as soon as something is: a zero would only ask for what it wants.</summary>
internal sealed class DamageCounter : Component
{
    public ShutterPartsConfig structure = null!;
    public CommonBoardElement element = null!;

    protected override void FrameStep()
    {
        if (structure.GetCompletionFactor() == 1 || BoardManager.Instance is not { } boards)
            return;
        element.showOnBoards.Add(Board.gamePlay);
        element.HandleBoardShow(boards.CurrentBoard);
        Enabled = false;
    }
}

namespace GameContent;

/// <summary>
/// Tells how much of a structure is down as soon as that is something to be proud of: a whole house. Before that it would only
/// tell what is missing.
/// </summary>
internal sealed class DamageCounter : Component
{
    /// <summary>The share of all that the smallest house is.</summary>
    private const float House = 0.1f;

    public ShutterPartsConfig structure = null!;
    public CommonBoardElement element = null!;

    protected override void FrameStep()
    {
        if (structure.GetCompletionFactor() > 1 - House || BoardManager.Instance is not { } boards)
            return;
        element.showOnBoards.Add(Board.gamePlay);
        element.HandleBoardShow(boards.CurrentBoard);
        Enabled = false;
    }
}

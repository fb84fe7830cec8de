namespace GameContent;

/// <summary>
/// Shows how much of a structure is destroyed. The number only appears once at least a whole house is destroyed, because a smaller number
/// would look like failure.
/// </summary>
internal sealed class DamageCounter : Component
{
    /// <summary>Size of the smallest house, as a fraction of the whole structure.</summary>
    private const float SmallestHouse = 0.1f;

    public ShutterPartsConfig structure = null!;
    public CommonBoardElement element = null!;

    protected override void FrameStep()
    {
        if (structure.GetCompletionFactor() > 1 - SmallestHouse || BoardManager.Instance is not { } boards)
            return;
        element.showOnBoards.Add(Board.gamePlay);
        element.HandleBoardShow(boards.CurrentBoard);
        Enabled = false;
    }
}

namespace GameContent;

/// <summary>What is found during a run is shown at the edge, not over the distance.</summary>
internal sealed class FoundChoice : Component
{
    private static readonly Vector3 BelowSkip = new(0, 1120, 0);

    public GuiRectAnim[] panels = [];

    public void MakeRoom()
    {
        if (!GameManager.inGameplay)
            return;
        foreach (var panel in panels)
            panel.EditPositions(BelowSkip);
    }
}

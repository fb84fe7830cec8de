namespace GameContent;

/// <summary>What is found during a run is shown at the edge, not over the distance.</summary>
internal sealed class FoundChoice : Component
{
    private static readonly Vector3 BelowSkip = new(0, 700, 0);
    private static readonly Vector2 BeyondEdge = new(500, 0);

    public GuiRectAnim[] panels = [];

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStop += Leave;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStop -= Leave;
    }

    /// <summary>The result needs the whole page.</summary>
    private void Leave()
    {
        foreach (var panel in panels)
            panel.Object.SetActive(false);
    }

    public void MakeRoom()
    {
        if (!GameManager.inGameplay)
            return;
        foreach (var panel in panels)
        {
            panel.EditPositions(BelowSkip);
            // From below it would pass over the one who flies.
            panel.RefreshHidePos(BeyondEdge, setHidePos: true);
        }
    }
}

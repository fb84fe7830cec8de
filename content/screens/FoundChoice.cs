namespace GameContent;

/// <summary>What is found during a run is shown at the edge, not over the distance.</summary>
internal sealed class FoundChoice : Component
{
    // From its place in the menu, small enough to leave the sight of the flight free.
    private static readonly Vector3 BelowSkip = new(70, 1190, 0);
    private const float Size = 0.6f;

    /// <summary>The next panel moves up to the smaller one below it.</summary>
    private static readonly Vector3 Nearer = new(0, -80, 0);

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
        for (var i = 0; i < panels.Length; i++)
        {
            var panel = panels[i];
            panel.Transform.LocalScale = new Vector3(Size);
            panel.EditPositions(BelowSkip + i * Nearer);
            // From below it would pass over the one who flies.
            panel.RefreshHidePos(BeyondEdge, setHidePos: true);
        }
    }
}

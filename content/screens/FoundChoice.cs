namespace GameContent;

/// <summary>
/// During a run, moves the panel that announces a found item to the edge of the screen, where it doesn't cover the distance display.
/// </summary>
internal sealed class FoundChoice : Component
{
    /// <summary>Position of the panel during the flight, below the button that ends the run.</summary>
    private static readonly Vector3 BelowSkip = new(70, 1190, 0);

    /// <summary>Scale of the panel during the flight. It is small, to keep the flight in view.</summary>
    private const float PanelScale = 0.6f;

    /// <summary>How far the second panel moves up, in pixels, to stay close to the first one, which is smaller during the flight.</summary>
    private static readonly Vector3 NextPanelOffset = new(0, -80, 0);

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

    /// <summary>Hides the panel at the end of a run, because the result needs the whole screen.</summary>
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
            panel.Transform.LocalScale = new Vector3(PanelScale);
            panel.EditPositions(BelowSkip + i * NextPanelOffset);
            // Let the panel slide in from the right. From below it would cross the flying vehicle.
            panel.RefreshHidePos(BeyondEdge, setHidePos: true);
        }
    }
}

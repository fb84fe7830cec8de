namespace GameContent;

/// <summary>Tells what a press on the menu does: whoever has no ramp yet is to draw one first.</summary>
internal sealed class DrawOrDrive : Component
{
    public SceneObject[] drive = [];
    public SceneObject draw = null!;

    protected override void FrameStep()
    {
        var draws = LineCreator.Instance is { CanMakeUndo: false };
        if (draw.Active == draws)
            return;
        draw.SetActive(draws);
        foreach (var text in drive)
            text.SetActive(!draws);
    }
}

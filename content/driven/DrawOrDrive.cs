namespace GameContent;

/// <summary>
/// Tells what a press on the menu does: whoever has no ramp yet is to draw one first. While he draws, the sheet lies over it.
/// </summary>
internal sealed class DrawOrDrive : Component
{
    public SceneObject[] drive = [];
    public SceneObject draw = null!;

    protected override void FrameStep()
    {
        var lines = LineCreator.Instance;
        var isOpen = lines is { tabletAnim: [{ show: true }, ..] };
        var draws = lines is { CanMakeUndo: false };
        Show(draw, draws && !isOpen);
        foreach (var text in drive)
            Show(text, !draws && !isOpen);
    }

    private static void Show(SceneObject text, bool on)
    {
        if (text.Active != on)
            text.SetActive(on);
    }
}

namespace GameContent;

/// <summary>
/// The menu's prompt, which says what a press does: draw a ramp if there is none yet, otherwise drive. It is hidden while the drawing sheet
/// is open.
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

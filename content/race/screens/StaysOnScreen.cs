namespace GameContent;

/// <summary>
/// Keeps a panel between the left and right edges of the screen, even if the object that it is attached to leaves the screen.
/// </summary>
internal sealed class StaysOnScreen : Component
{
    private const float Margin = 20;

    public RectTransform? screen;

    protected override void LateStep()
    {
        if (screen == null)
            return;
        var panel = (RectTransform)Transform;
        var wanted = panel.Parent!.LocalPosition.X;
        var room = Math.Max(0, (screen.Width - panel.Width) / 2 - Margin);
        panel.AnchoredPosition = panel.AnchoredPosition with { X = Maths.Clamp(wanted, -room, room) - wanted };
    }
}

using Palvane.CrossPromo;

namespace GameContent;

/// <summary>
/// Icons of the publisher's other games. The icons stay hidden if there are no other games. Pressing an icon opens that game.
/// </summary>
internal sealed class IconStrip : Component
{
    private const int Count = 2;
    private const float Size = 112;
    private const float Spacing = 130;

    public CanvasGroup group = null!;

    public static void Build(SceneObject canvas, Place place)
    {
        var strip = Ui.Group(canvas, "Icons", place);
        for (var i = 0; i < Count; i++)
        {
            var frame = Ui.Texture(strip, "Icon", Place.Top(0, i * Spacing, Size, Size), null);
            var icon = frame.Object.Add<InteractiveIconsUiSingleDisplay>();
            icon.image = frame;
            icon.canvasGroup = frame.Object.Add<CanvasGroup>();
            icon.priority = i;
        }
        var hide = strip.Add<IconStrip>();
        hide.group = strip.Add<CanvasGroup>();
        strip.Add<IconContainer>().canvasGroup = hide.group;
        ScreenLook.Slide(strip, GuiRectAnim.AnimDirection.right).hideImmediatelyAtAwake = true;
        strip.Add<CommonBoardElement>().showOnBoards = [Board.playMenu];
    }

    /// <summary>While the icons are hidden, lets presses through to the menu behind them.</summary>
    protected override void FrameStep() => group.BlocksPointer = group.Alpha > 0;
}

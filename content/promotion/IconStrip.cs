using Palvane.CrossPromo;

namespace GameContent;

/// <summary>Some icons of other games, as soon as the publisher has any to show. A press on one opens it.</summary>
internal sealed class IconStrip : Component
{
    private const int Count = 2;
    private const float Size = 112;
    private const float Pitch = 130;

    public CanvasGroup group = null!;

    public static void Build(SceneObject canvas, Place place)
    {
        var strip = Ui.Group(canvas, "Icons", place);
        for (var i = 0; i < Count; i++)
        {
            var frame = Ui.Texture(strip, "Icon", Place.Top(0, i * Pitch, Size, Size), null);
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

    /// <summary>What is not seen takes no presses from the menu behind it.</summary>
    protected override void FrameStep() => group.BlocksPointer = group.Alpha > 0;
}

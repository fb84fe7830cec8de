namespace GameContent;

/// <summary>
/// One plain bar behind the buttons of the play menu. The visible buttons share its width without gaps.
/// </summary>
internal sealed class MenuButtonsBar : Component
{
    /// <summary>Width of the bar in pixels, the same as that of the upgrades below.</summary>
    public const float Width = 3 * UpgradeCards.Width + 2 * UpgradeCards.Gap;

    public const float Height = 146;

    /// <summary>
    /// Extra width of the first button, in pixels, because its word is the longest in most languages.
    /// </summary>
    private const float FirstExtraWidth = 40;

    /// <summary>Width of the last button, in pixels. It has no word and is always in the same place.</summary>
    private const float LastWidth = 120;

    public GuiRectAnim bar = null!;

    private GuiRectAnim[] _buttons = [];
    private int _shown;

    public static void Build(SceneObject layout)
    {
        var face = Ui.Box(layout, "Bar", Place.Fill(), new BoxStyle { Fill = ScreenLook.Ink.WithAlpha(0.9f), Radius = 44 });
        var bar = layout.Add<MenuButtonsBar>().bar = ScreenLook.Slide(face.Object, GuiRectAnim.AnimDirection.down);
        bar.hideImmediatelyAtAwake = true;
    }

    protected override void OnFirstFrame() =>
        _buttons = [
            .. Transform
                .Children.Select(static part => part.Get<GuiRectAnim>())
                .OfType<GuiRectAnim>()
                .Where(button => button != bar)
                .OrderBy(static button => button.Transform.LocalPosition.X),
        ];

    protected override void FrameStep()
    {
        var shown = 0;
        for (var i = 0; i < _buttons.Length; i++)
            if (IsShown(_buttons[i]))
                shown |= 1 << i;
        if (shown != 0)
            bar.Show();
        else if (bar.show)
            bar.Hide();
        // A button that slides out keeps its share of the bar's width. Otherwise, the other buttons would move into its place at once.
        if (shown != 0)
            shown |= _shown;
        if (shown == _shown)
            return;
        _shown = shown;
        ShareWidth();
    }

    /// <summary>
    /// Whether a button is visible and has content. Some buttons appear only after a few runs. The button for the wheel of fortune is empty
    /// until the time of the next free spin is known.
    /// </summary>
    private static bool IsShown(GuiRectAnim button)
    {
        if (!button.show)
            return false;
        for (var i = 0; i < button.Transform.ChildCount; i++)
            if (button.Transform.Child(i).Object.ActiveSelf)
                return true;
        return false;
    }

    private void ShareWidth()
    {
        var first = _shown & 1;
        var last = _shown >> _buttons.Length - 1;
        var width = (Width - first * FirstExtraWidth - last * LastWidth) / Math.Max(1, BitOperations.PopCount((uint)_shown) - last);
        var left = -Width / 2;
        for (var i = 0; i < _buttons.Length; i++)
        {
            if ((_shown & 1 << i) == 0)
                continue;
            var button = (RectTransform)_buttons[i].Transform;
            button.SizeDelta = new Vector2(i == 0 ? width + FirstExtraWidth : i < _buttons.Length - 1 ? width : LastWidth, Height);
            _buttons[i].EditPositions(new Vector3(left + button.SizeDelta.X / 2 - button.LocalPosition.X, 0, 0));
            left += button.SizeDelta.X;
        }
    }
}

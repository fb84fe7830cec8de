namespace GameContent;

/// <summary>Under the ways from the play menu: one calm thing in place of many. Those that are there share it, without a hole.</summary>
internal sealed class WaysBar : Component
{
    /// <summary>As wide as the upgrades below it.</summary>
    public const float Width = 3 * UpgradeCards.Width + 2 * UpgradeCards.Gap;

    public const float Height = 146;

    /// <summary>Pixels by which the first way is wider than others: its word is the longest in most languages.</summary>
    private const float First = 40;

    /// <summary>Pixels of the last one, which needs no word and is always found at the same place.</summary>
    private const float Last = 120;

    public GuiRectAnim bar = null!;

    private GuiRectAnim[] _ways = [];
    private int _there;

    public static void Build(SceneObject layout)
    {
        var face = Ui.Box(layout, "Bar", Place.Fill(), new BoxStyle { Fill = ScreenLook.Ink.WithAlpha(0.9f), Radius = 44 });
        var bar = layout.Add<WaysBar>().bar = ScreenLook.Slide(face.Object, GuiRectAnim.AnimDirection.down);
        bar.hideImmediatelyAtAwake = true;
    }

    protected override void OnFirstFrame() =>
        _ways = [
            .. Transform
                .Children.Select(static part => part.Get<GuiRectAnim>())
                .OfType<GuiRectAnim>()
                .Where(way => way != bar)
                .OrderBy(static way => way.Transform.LocalPosition.X),
        ];

    protected override void FrameStep()
    {
        var there = 0;
        for (var i = 0; i < _ways.Length; i++)
            if (IsThere(_ways[i]))
                there |= 1 << i;
        if (there != 0)
            bar.Show();
        else if (bar.show)
            bar.Hide();
        // While they leave nobody moves up.
        if (there != 0)
            there |= _there;
        if (there == _there)
            return;
        _there = there;
        Share();
    }

    /// <summary>Some come after a few runs, and one hides itself until it knows the time.</summary>
    private static bool IsThere(GuiRectAnim way)
    {
        if (!way.show)
            return false;
        for (var i = 0; i < way.Transform.ChildCount; i++)
            if (way.Transform.Child(i).Object.ActiveSelf)
                return true;
        return false;
    }

    private void Share()
    {
        var first = _there & 1;
        var last = _there >> _ways.Length - 1;
        var width = (Width - first * First - last * Last) / Math.Max(1, BitOperations.PopCount((uint)_there) - last);
        var left = -Width / 2;
        for (var i = 0; i < _ways.Length; i++)
        {
            if ((_there & 1 << i) == 0)
                continue;
            var way = (RectTransform)_ways[i].Transform;
            way.SizeDelta = new Vector2(i == 0 ? width + First : i < _ways.Length - 1 ? width : Last, Height);
            _ways[i].EditPositions(new Vector3(left + way.SizeDelta.X / 2 - way.LocalPosition.X, 0, 0));
            left += way.SizeDelta.X;
        }
    }
}

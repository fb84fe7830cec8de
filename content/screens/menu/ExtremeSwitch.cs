namespace GameContent;

/// <summary>The switch for the hard mode, which has coins and upgrades of its own, and the band that shows it.</summary>
internal static class ExtremeSwitch
{
    public const float BandHeight = 150;

    public static void Build(SceneObject menu, WaysLayout layout)
    {
        // On the board, which is active from the start.
        var mode = menu.Add<ExtremeModeController>();
        mode.useSimpleSwitch = true;
        var key = Ui.Group(menu, "Extreme", layout.Extra(1));
        // Right above what starts the run.
        key.Transform.SiblingIndex = 1;
        mode.easyIcon = Face(key, "Easy", "extreme_mode", mode);
        mode.hardIcon = Face(key, "Hard", "back", mode);

        var band = Ui.Box(menu, "ExtremeBand", Place.Top(0, MenuKey.Top, 334, BandHeight), MenuKey.Plate with { Fill = ScreenLook.Red });
        band.TakesPointer = false;
        ScreenLook.Text(band.Object, "Text", Place.Top(0, 10, 300, 56), "extreme_mode", 46, outline: 6);
        // Or whoever sees an empty purse takes the other one for lost.
        ScreenLook.Text(band.Object, "Purse", Place.Bottom(0, 8, 300, 76), "extreme_purse", 32, outline: 4);
        mode.extremeModeUI = [Slide(key, GuiRectAnim.AnimDirection.right)];
        mode.extremeModeAnims = [Slide(band.Object, GuiRectAnim.AnimDirection.up)];
    }

    /// <param name="leadsTo">What a press does.</param>
    private static SceneObject Face(SceneObject key, string name, string leadsTo, ExtremeModeController mode)
    {
        var face = MenuKey.Put(key, name, Place.Fill(), ToolIcons.Flame, leadsTo);
        face.OnClick.Bind(mode, static m => m.SwitchMode());
        return face.Object;
    }

    private static GuiRectAnim Slide(SceneObject panel, GuiRectAnim.AnimDirection from)
    {
        var slide = ScreenLook.Slide(panel, from);
        slide.hideImmediatelyAtAwake = slide.disableObjectOnHide = true;
        return slide;
    }
}

namespace GameContent;

/// <summary>
/// The button that switches to the hard mode, which has its own coins and upgrades, and the banner that shows that this mode is on.
/// </summary>
internal static class ExtremeSwitch
{
    public const float BandHeight = 150;

    public static void Build(SceneObject menu, MenuButtonsLayout layout)
    {
        // This component has to be active before the menu is shown, so it is added to the menu's root object, which is always active.
        var mode = menu.Add<ExtremeModeController>();
        mode.useSimpleSwitch = true;
        var key = Ui.Group(menu, "Extreme", layout.ExtraPlace(1));
        // Draw the button directly in front of the area that starts the run, so that the button gets presses first.
        key.Transform.SiblingIndex = 1;
        mode.easyIcon = AddFace(key, "Easy", "extreme_mode", mode);
        mode.hardIcon = AddFace(key, "Hard", "back", mode);

        var band = Ui.Box(
            menu,
            "ExtremeBand",
            Place.Top(0, MenuButton.Top, 334, BandHeight),
            MenuButton.Plate with { Fill = ScreenLook.Red }
        );
        band.TakesPointer = false;
        ScreenLook.Text(band.Object, "Text", Place.Top(0, 10, 300, 56), "extreme_mode", 46, outline: 6);
        // Tells players that the hard mode has its own coins. Otherwise they would think that their coins are lost.
        ScreenLook.Text(band.Object, "Purse", Place.Bottom(0, 8, 300, 76), "extreme_purse", 32, outline: 4);
        mode.extremeModeUI = [Slide(key, GuiRectAnim.AnimDirection.right)];
        mode.extremeModeAnims = [Slide(band.Object, GuiRectAnim.AnimDirection.up)];
    }

    /// <param name="actionKey">Text key for what pressing the button does.</param>
    private static SceneObject AddFace(SceneObject key, string name, string actionKey, ExtremeModeController mode)
    {
        var face = MenuButton.Put(key, name, Place.Fill(), ToolIcons.Flame, actionKey);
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

namespace GameContent;

/// <summary>The switch for the hard mode, which has coins and upgrades of its own, and the band that shows it.</summary>
internal static class ExtremeSwitch
{
    public static void Build(SceneObject menu)
    {
        // On the board, which is active from the start.
        var mode = menu.Add<ExtremeModeController>();
        mode.useSimpleSwitch = true;
        var key = Ui.Group(menu, "Extreme", Place.TopLeft(45, MenuWays.Top + 4 * (MenuWays.Size + 75), MenuWays.Size, MenuWays.Size));
        // Right above what starts the run.
        key.Transform.SiblingIndex = 1;
        mode.easyIcon = Face(key, "Easy", ScreenLook.Track, mode);
        mode.hardIcon = Face(key, "Hard", ScreenLook.Red, mode);

        var band = Ui.Box(menu, "ExtremeBand", Place.Top(0, MenuWays.Top, 470, 92), ScreenLook.Pill with { Fill = ScreenLook.Red });
        band.TakesPointer = false;
        ScreenLook.Text(band.Object, "Text", Place.Fill(new Padding(30, 30, 8, 8)), "extreme_mode", 56, outline: 6);
        mode.extremeModeUI = [Slide(key, GuiRectAnim.AnimDirection.left)];
        mode.extremeModeAnims = [Slide(band.Object, GuiRectAnim.AnimDirection.up)];
    }

    private static SceneObject Face(SceneObject key, string name, Color color, ExtremeModeController mode)
    {
        var face = Ui.Button(key, name, Place.Fill(), ScreenLook.Key(color) with { Shine = Color.Clear });
        Sheet.Picture(face.Object, "Picture", Place.Middle(0, 6, 124, 124), ToolIcons.Flame);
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

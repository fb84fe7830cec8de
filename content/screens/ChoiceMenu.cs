namespace GameContent;

/// <summary>Before a shot: a row of things to choose from, and the rest of the screen starts it.</summary>
internal static class ChoiceMenu
{
    private const float Size = 270;
    private const float Pitch = 310;

    public static PreGameplayBoard Build(BoardAnim board, (string Name, Func<Sprite> Picture)[] choices)
    {
        var screen = board.Object;
        var menu = screen.Add<PreGameplayBoard>();
        menu.invokeFirstButtonDownOnStartPreGameplay = true;
        menu.hardcodedCenterFirstItemOnFirstAttempt = true;
        menu.startLevelOnButtonDown = false;
        menu.buttonActionOnRV = true;
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnDown.Bind(menu, static m => m.StartGameplay());
        menu.fullScreenButton = start;

        var prompt = ScreenLook.Text(screen, "Tap", Place.Bottom(0, 420, 1000, 150), "tap_to_shoot", 100, outline: 12);
        menu.tapToPlay = prompt.Object;
        menu.tapToPlayAnim = ScreenLook.Slide(prompt.Object, GuiRectAnim.AnimDirection.down);
        menu.preGameplayButtonsGuiAnims = new GuiRectAnim[choices.Length];
        menu.preGameplayButtonsSceneObjects = new SceneObject[choices.Length];
        menu.buttonHighlight = new GuiImageAnim[choices.Length];
        for (var i = 0; i < choices.Length; i++)
            AddChoice(screen, menu, i, choices[i].Name, choices[i].Picture());
        board.guiRectAnims = [menu.tapToPlayAnim, MenuWays.AddSettings(screen)];
        // The upgrades bring the row only on a new level.
        board.OnShowEvent.Bind(menu, static m => m.StartPreGameplay());
        return menu;
    }

    /// <summary>Each level has to give this one first: for a video, or from a crate.</summary>
    public static void Lock(PreGameplayBoard menu, int index)
    {
        menu.adBadges = new SceneObject[menu.preGameplayButtonsSceneObjects.Length];
        menu.adBadges[index] = Sheet.Film(menu.preGameplayButtonsSceneObjects[index], Place.TopLeft(-22, -18, 84, 84));
        menu.newAvailableLabel = ScreenLook.Slide(
            Sheet.NewMark(menu.Object, Place.Bottom((index - 1) * Pitch, 380, 200, 80)), GuiRectAnim.AnimDirection.down);
    }

    private static void AddChoice(SceneObject screen, PreGameplayBoard menu, int index, string name, Sprite picture)
    {
        var place = Ui.Group(screen, name, Place.Bottom((index - 1) * Pitch, 80, Size, Size));
        menu.preGameplayButtonsSceneObjects[index] = place;
        var light = Ui.Box(place, "Light", Place.Fill(-14), new BoxStyle { Fill = ScreenLook.Sun, Radius = 58 });
        light.TakesPointer = false;
        menu.buttonHighlight[index] = light.Object.Add<GuiImageAnim>();
        var button = Ui.Button(place, "Choose", Place.Fill(), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        Sheet.Picture(button.Object, "Picture", Place.Middle(0, 8, Size * 0.76f, Size * 0.76f), picture);
        button.OnClick.Bind(menu, static (m, i) => m.PreButtonAction(i), index);
        menu.preGameplayButtonsGuiAnims[index] = ScreenLook.Slide(place, GuiRectAnim.AnimDirection.down);
    }
}

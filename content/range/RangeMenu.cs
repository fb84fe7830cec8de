namespace GameContent;

/// <summary>Before a shot: a row of weapons, and the rest of the screen starts it.</summary>
internal static class RangeMenu
{
    private const float Size = 270;
    private const float Pitch = 310;

    public static void Build(BoardAnim board)
    {
        var screen = board.Object;
        var menu = screen.Add<PreGameplayBoard>();
        menu.useWeaponAnimationControllers = menu.invokeFirstButtonDownOnStartPreGameplay = true;
        menu.hardcodedCenterFirstItemOnFirstAttempt = true;
        menu.startLevelOnButtonDown = false;
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnDown.Bind(menu, static m => m.StartGameplay());
        menu.fullScreenButton = start;

        var prompt = ScreenLook.Text(screen, "Tap", Place.Bottom(0, 420, 1000, 150), "tap_to_shoot", 100, outline: 12);
        menu.tapToPlay = prompt.Object;
        menu.tapToPlayAnim = ScreenLook.Slide(prompt.Object, GuiRectAnim.AnimDirection.down);
        var count = Weapons.All.Length;
        menu.preGameplayButtonsGuiAnims = new GuiRectAnim[count];
        menu.preGameplayButtonsSceneObjects = new SceneObject[count];
        menu.buttonHighlight = new GuiImageAnim[count];
        for (var i = 0; i < count; i++)
            AddWeapon(screen, menu, i);
        board.guiRectAnims = [menu.tapToPlayAnim, MenuWays.AddSettings(screen)];
        // The upgrades bring the row only on a new level.
        board.OnShowEvent.Bind(menu, static m => m.StartPreGameplay());
    }

    private static void AddWeapon(SceneObject screen, PreGameplayBoard menu, int index)
    {
        var place = Ui.Group(screen, Weapons.All[index].Name, Place.Bottom((index - 1) * Pitch, 80, Size, Size));
        menu.preGameplayButtonsSceneObjects[index] = place;
        var light = Ui.Box(place, "Light", Place.Fill(-14), new BoxStyle { Fill = ScreenLook.Sun, Radius = 58 });
        light.TakesPointer = false;
        menu.buttonHighlight[index] = light.Object.Add<GuiImageAnim>();
        var button = Ui.Button(place, "Choose", Place.Fill(), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        Sheet.Picture(button.Object, "Picture", Place.Middle(0, 8, Size * 0.76f, Size * 0.76f), Weapons.All[index].Picture());
        button.OnClick.Bind(menu, static (m, i) => m.PreButtonAction(i), index);
        menu.preGameplayButtonsGuiAnims[index] = ScreenLook.Slide(place, GuiRectAnim.AnimDirection.down);
    }
}

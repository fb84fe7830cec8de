namespace GameContent;

/// <summary>
/// A row of buttons for different ways to start a run. At the first try of a level it is shown in place of the upgrades. A press anywhere
/// else starts the run.
/// </summary>
internal static class ChoiceMenu
{
    private const float ButtonSize = 270;
    private const float ButtonSpacing = 310;

    /// <param name="start">The area that starts the run when the player presses it.</param>
    public static void Build(BoardAnim board, StartArea start, HitChoices hits)
    {
        var screen = board.Object;
        var menu = screen.Add<PreGameplayBoard>();
        menu.invokeFirstButtonDownOnStartPreGameplay = true;
        menu.hardcodedCenterFirstItemOnFirstAttempt = true;
        menu.startLevelOnButtonDown = false;
        menu.buttonActionOnRV = true;
        // The choices differ in their path through the air, not in strength.
        menu.powerValues = [1, 1, 1];
        start.OnPress.Bind(menu, static m => m.StartGameplay());
        menu.preGameplayButtonsGuiAnims = new GuiRectAnim[hits.All.Length];
        menu.preGameplayButtonsSceneObjects = new SceneObject[hits.All.Length];
        menu.buttonHighlight = new GuiImageAnim[hits.All.Length];
        for (var i = 0; i < hits.All.Length; i++)
            AddChoice(screen, menu, i, hits.All[i].Name, hits.KeyPrefix + hits.All[i].Name.ToLowerInvariant(), hits.All[i].Picture());
        if (hits.Locked is { } locked)
            Lock(menu, locked);
        if (hits.HasPowerBar)
            AddPowerBars(menu);
        var kept = screen.Add<KeptChoice>();
        kept.menu = menu;
        kept.isForOneTry = hits.IsForOneTry;
        board.OnShowEvent.Bind(kept, static k => k.Renew());
        hits.Equip?.Invoke(menu);
    }

    private static void Lock(PreGameplayBoard menu, int index)
    {
        menu.adBadges = new SceneObject[menu.preGameplayButtonsSceneObjects.Length];
        menu.adBadges[index] = Sheet.Film(menu.preGameplayButtonsSceneObjects[index], Place.Top(0, -72, 84, 84));
        menu.newAvailableLabel = ScreenLook.Slide(
            Sheet.NewMark(menu.Object, Place.Bottom((index - 1) * ButtonSpacing, 380, 200, 80)), GuiRectAnim.AnimDirection.right);
        var found = menu.Object.Add<FoundChoice>();
        found.panels = [menu.preGameplayButtonsGuiAnims[index], menu.newAvailableLabel];
        menu.OnButtonUnlockedEvent.Bind(found, static f => f.MakeRoom());
    }

    private static void AddChoice(SceneObject screen, PreGameplayBoard menu, int index, string name, string key, Sprite picture)
    {
        var place = Ui.Group(screen, name, Place.Bottom((index - 1) * ButtonSpacing, 80, ButtonSize, ButtonSize));
        menu.preGameplayButtonsSceneObjects[index] = place;
        var light = Ui.Box(place, "Light", Place.Fill(-14), new BoxStyle { Fill = ScreenLook.Sun, Radius = 58 });
        light.TakesPointer = false;
        menu.buttonHighlight[index] = light.Object.Add<GuiImageAnim>();
        var button = Ui.Button(place, "Choose", Place.Fill(), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        ScreenLook.Text(button.Object, "Name", Place.Top(0, 12, ButtonSize - 24, 52), key, 40, outline: 6);
        Sheet.Picture(button.Object, "Picture", Place.Middle(0, 16, ButtonSize * 0.52f, ButtonSize * 0.52f), picture);
        Sheet.Picture(button.Object, "Arc", Place.Middle(0, -88, ButtonSize * 0.7f, ButtonSize * 0.7f), ArcIcons.Of(index));
        button.OnClick.Bind(menu, static (m, i) => m.PreButtonAction(i), index);
        button.Object.Add<PointerEvents>().OnDown.Bind(menu, static (m, i) => m.PreButtonActionDown(i), index);
        var slide = menu.preGameplayButtonsGuiAnims[index] = ScreenLook.Slide(place, GuiRectAnim.AnimDirection.down);
        // Start with the button hidden. It appears at the first try of a level. At later tries, the upgrades are shown instead.
        slide.hideImmediatelyAtAwake = true;
    }

    /// <summary>A bar above each button. It is shown while the button is held down, and fades out afterwards.</summary>
    private static void AddPowerBars(PreGameplayBoard menu)
    {
        var count = menu.preGameplayButtonsSceneObjects.Length;
        menu.usePowerBar = true;
        menu.powerBarPerButtonParent = new SceneObject[count];
        menu.powerBarImageFills = new Image[count];
        menu.powerBarImageAnims = new GuiImageAnim[count];
        for (var i = 0; i < count; i++)
        {
            var place = menu.preGameplayButtonsSceneObjects[i];
            var bar = Ui.Box(place, "Power", Place.Top(0, -74, ButtonSize, 58), ScreenLook.Bar.Track).Object;
            var fill = Ui.Box(bar, "Fill", Place.Fill(ScreenLook.Bar.Track.BorderWidth), ScreenLook.Bar.Fill);
            fill.Mode = ImageMode.Filled;
            fill.TakesPointer = false;
            menu.powerBarPerButtonParent[i] = bar;
            menu.powerBarImageFills[i] = fill;
            menu.powerBarImageAnims[i] = bar.Add<GuiImageAnim>();
            menu.powerBarImageAnims[i].useCanvasGroup = true;
            bar.SetActive(false);
        }
    }
}

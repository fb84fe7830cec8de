/*
 * Creates the buttons for vehicles, levels and settings and connects them to the objects that
 * react to presses or update their marks. AddButton is the common path: MenuButton.Put makes the
 * button, and ScreenLook.Slide gives it the animation that callers later fetch with Get. Badges,
 * counters and the timer are only built here; their parts are handed to components such as the
 * roster, which hold them from then on. The layout's isRow must be set before Build, because
 * places and sizes are chosen during construction.
 */
namespace GameContent;

/// <summary>The buttons of the play menu for vehicles, levels and settings.</summary>
internal static class MenuButtons
{
    /// <returns>The panels that slide in and out.</returns>
    public static GuiRectAnim[] Build(
        SceneObject screen,
        MenuButtonsLayout layout,
        GameManager game,
        NewCarCounterManager roster,
        string vehiclesName,
        bool hasVehicleBoard
    )
    {
        var vehicles = AddButton(
            layout.Object,
            "Vehicles",
            layout.PlaceOf(0),
            Icons.Car(CarShapes.Rally),
            layout.SlidesFrom(0),
            vehiclesName
        );
        // Relies on MenuButton.Put adding the picture before the title and the margin. With
        // another order, this would pick the wrong child.
        var picture = vehicles.Transform.Child(0);
        vehicles.Object.Add<SelectedVehiclePicture>().picture = picture.Get<Image>();
        // Pictures of vehicles are low and wide. In a row of buttons they need a different place than other pictures.
        if (layout.isRow)
            Place.Top(0, -6, 108, 108).ApplyTo(picture.Object.Rect);
        roster.newCarBadge = Badge(vehicles.Object);
        AddTimer(vehicles.Object, roster, layout.isRow);
        // Both branches put a green counter in the same corner of the button, so only one of them
        // may run. Without a board, no press is bound here, and ButtonOpenStoreTabs gets the
        // counter instead.
        if (hasVehicleBoard)
        {
            MainScene.Goes(vehicles, Board.carSelect);
            AddGifts(vehicles.Object);
        }
        else
        {
            var store = vehicles.Object.Add<ButtonOpenStoreTabs>();
            (store.notificationContent, store.notificationCountText) = Dot(vehicles.Object, "Waiting");
        }

        var levels = AddLevels(screen, layout.Object, game, layout.PlaceOf(1), LevelPictures.Of(Courses.Yard, 0), layout.SlidesFrom(1));
        // The result can't be null, because AddButton has put a slide on each of these buttons.
        return [vehicles.Get<GuiRectAnim>()!, levels, AddSettings(layout.Object, layout.PlaceOf(5), layout.SlidesFrom(5))];
    }

    public static GuiRectAnim AddLevels(
        SceneObject screen,
        SceneObject parent,
        GameManager game,
        Place place,
        Sprite picture,
        GuiRectAnim.AnimDirection from = GuiRectAnim.AnimDirection.left
    )
    {
        var levels = AddButton(parent, "Levels", place, picture, from, "levels");
        levels.OnClick.Bind(game, static g => g.ButtonShowLevelSelect());
        // This component has to be active before the menu is shown, so it is added to the menu's root object, which is always active.
        screen.Add<LevelSelectPanelBadge>().badgeObjects = [Badge(levels.Object)];
        return levels.Get<GuiRectAnim>()!;
    }

    /// <summary>
    /// For screens without a MenuButtonsLayout: the button goes to the top of the right column.
    /// </summary>
    public static GuiRectAnim AddSettings(SceneObject screen) =>
        AddSettings(screen, MenuButton.OnRight(0), GuiRectAnim.AnimDirection.right);

    private static GuiRectAnim AddSettings(SceneObject parent, Place place, GuiRectAnim.AnimDirection from)
    {
        // Without a title, MenuButton.Put centres the picture and makes it larger, for example 120
        // instead of 92 pixels outside a bar.
        var settings = AddButton(parent, "Settings", place, MenuIcons.Gear, from);
        MainScene.Goes(settings, Board.settings);
        return settings.Get<GuiRectAnim>()!;
    }

    public static Button AddButton(
        SceneObject screen,
        string name,
        Place place,
        Sprite picture,
        GuiRectAnim.AnimDirection from,
        string title = ""
    )
    {
        var button = MenuButton.Put(screen, name, place, picture, title);
        ScreenLook.Slide(button.Object, from);
        return button;
    }

    /// <summary>
    /// The badge starts hidden, so whoever receives the returned object has to activate it. It
    /// ignores the pointer, so that a press on it still reaches the button.
    /// </summary>
    public static SceneObject Badge(SceneObject button)
    {
        var badge = Ui.Box(
            button,
            "Badge",
            MenuButton.RightCorner,
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 6,
                Radius = BoxStyle.Round,
            }
        );
        badge.TakesPointer = false;
        ScreenLook.Number(badge.Object, "Mark", Place.Fill(), 40).Text = "!";
        badge.Object.SetActive(false);
        return badge.Object;
    }

    /// <summary>Shows at the upper left corner of the button how many vehicles can be unlocked by visiting another game.</summary>
    private static void AddGifts(SceneObject vehicles)
    {
        var badge = vehicles.Add<NewCarNotifBadge>();
        (badge.notificationContent, badge.notificationCountText) = Dot(vehicles, "Gifts");
    }

    /// <summary>
    /// Unlike Badge, the dot is returned active and without a text; the component that receives
    /// both parts has to fill in the count.
    /// </summary>
    private static (SceneObject Dot, UiText Count) Dot(SceneObject button, string name)
    {
        var dot = Ui.Box(
            button,
            name,
            MenuButton.Corner,
            new BoxStyle
            {
                Fill = ScreenLook.Green,
                Border = Color.White,
                BorderWidth = 6,
                Radius = BoxStyle.Round,
            }
        );
        dot.TakesPointer = false;
        return (dot.Object, ScreenLook.Number(dot.Object, "Count", Place.Fill(), 38));
    }

    /// <summary>Shows which vehicle is unlocked next, and when.</summary>
    private static void AddTimer(SceneObject vehicles, NewCarCounterManager roster, bool isInBar)
    {
        // The icon is slightly taller than its line: 46 against 42 pixels in a bar, 28 against 26
        // otherwise.
        var icon = isInBar ? 46 : 28;
        var line = roster.timerSceneObject = isInBar ? Ui.Group(vehicles, "Timer", Place.Fill()) : MenuButton.AddLine(vehicles, "Timer");
        // In a bar the time takes the place of the title, so it has two nested switches: the outer
        // group belongs to the roster, and LastHour toggles the inner line, hidden at 3600 seconds
        // and shown at 3599. From here on, line is the inner one, so the icon and the time
        // disappear with it.
        if (isInBar)
            line = line.Add<LastHour>().shown = MenuButton.AddTimeLine(vehicles, line, "Soon");
        roster.unlockingCarIcon = Sheet.Picture(line, "Next", Place.Left(0, 0, icon, icon), null);
        // The icon's width is passed as the left padding, so the time starts right beside the
        // picture.
        roster.timerTxt = MenuButton.AddTime(line, icon);
    }
}

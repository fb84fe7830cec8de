/*
 * Puts the vehicle, level and settings buttons into the play menu and hands the marks and timers
 * on them to the components that update them. Build takes each button's place and slide direction
 * from the layout by index, and Way creates the button together with its slide animation.
 * AddLevels and AddSettings can also be called without a layout, with a place of their own.
 */
namespace GameContent;

/// <summary>The ways from the play menu to vehicles, levels and settings.</summary>
internal static class MenuWays
{
    /// <returns>The panels that slide in and out.</returns>
    public static GuiRectAnim[] Build(
        SceneObject screen,
        WaysLayout layout,
        GameManager game,
        NewCarCounterManager roster,
        string vehiclesName,
        bool hasVehicleBoard
    )
    {
        var vehicles = Way(layout.Object, "Vehicles", layout.Of(0), Icons.Car(CarShapes.Rally), layout.From(0), vehiclesName);
        // MenuKey.Put adds the picture before the title and the margin, so child 0 is the picture.
        // Adding anything before it there would break this lookup.
        var picture = vehicles.Transform.Child(0);
        vehicles.Object.Add<SelectedVehiclePicture>().picture = picture.Get<Image>();
        // Vehicles are low and wide.
        if (layout.isRow)
            Place.Top(0, -6, 108, 108).ApplyTo(picture.Object.Rect);
        roster.newCarBadge = Badge(vehicles.Object);
        AddTimer(vehicles.Object, roster, layout.isRow);
        // Only one branch runs, so the gift count and the store count can both use the upper left
        // corner.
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

        // Indices 2 to 4 stay free here: MoreWays puts the missions, the mystery box and the wheel
        // there.
        var levels = AddLevels(screen, layout.Object, game, layout.Of(1), LevelPictures.Of(Courses.Yard, 0), layout.From(1));
        return [vehicles.Get<GuiRectAnim>()!, levels, AddSettings(layout.Object, layout.Of(5), layout.From(5))];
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
        // The button hangs below the parent, but the badge's component goes on the screen.
        var levels = Way(parent, "Levels", place, picture, from, "levels");
        levels.OnClick.Bind(game, static g => g.ButtonShowLevelSelect());
        // On the board, which is active when the levels become known.
        screen.Add<LevelSelectPanelBadge>().badgeObjects = [Badge(levels.Object)];
        return levels.Get<GuiRectAnim>()!;
    }

    public static GuiRectAnim AddSettings(SceneObject screen) => AddSettings(screen, MenuKey.OnRight(0), GuiRectAnim.AnimDirection.right);

    private static GuiRectAnim AddSettings(SceneObject parent, Place place, GuiRectAnim.AnimDirection from)
    {
        // Without a title the picture is centered and larger: 106 instead of 90 in the row, 120
        // instead of 92 elsewhere.
        var settings = Way(parent, "Settings", place, MenuIcons.Gear, from);
        MainScene.Goes(settings, Board.settings);
        return settings.Get<GuiRectAnim>()!;
    }

    public static Button Way(
        SceneObject screen,
        string name,
        Place place,
        Sprite picture,
        GuiRectAnim.AnimDirection from,
        string title = ""
    )
    {
        var way = MenuKey.Put(screen, name, place, picture, title);
        // Callers fetch this animation with Get<GuiRectAnim>() and rely on it being there.
        ScreenLook.Slide(way.Object, from);
        return way;
    }

    public static SceneObject Badge(SceneObject way)
    {
        var badge = Ui.Box(
            way,
            "Badge",
            MenuKey.RightCorner,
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
        // Starts hidden; whoever receives the badge has to activate it.
        badge.Object.SetActive(false);
        return badge.Object;
    }

    /// <summary>How many vehicles are there for a visit, at the other corner.</summary>
    private static void AddGifts(SceneObject vehicles)
    {
        var badge = vehicles.Add<NewCarNotifBadge>();
        (badge.notificationContent, badge.notificationCountText) = Dot(vehicles, "Gifts");
    }

    private static (SceneObject Dot, UiText Count) Dot(SceneObject way, string name)
    {
        var dot = Ui.Box(
            way,
            name,
            MenuKey.Corner,
            new BoxStyle
            {
                Fill = ScreenLook.Green,
                Border = Color.White,
                BorderWidth = 6,
                Radius = BoxStyle.Round,
            }
        );
        // Presses on the dot go to the button behind it.
        dot.TakesPointer = false;
        return (dot.Object, ScreenLook.Number(dot.Object, "Count", Place.Fill(), 38));
    }

    /// <summary>What is unlocked next, and when.</summary>
    private static void AddTimer(SceneObject vehicles, NewCarCounterManager roster, bool isInBar)
    {
        var icon = isInBar ? 46 : 28;
        var line = roster.timerSceneObject = isInBar ? Ui.Group(vehicles, "Timer", Place.Fill()) : MenuKey.AddLine(vehicles, "Timer");
        // The roster keeps the outer group, while LastHour gets the inner line as its shown
        // object. From here on, line is the inner one, so the picture and the time go there.
        // AddTimeLine looks up the button's title, which must therefore exist already.
        if (isInBar)
            line = line.Add<LastHour>().shown = MenuKey.AddTimeLine(vehicles, line, "Soon");
        roster.unlockingCarIcon = Sheet.Picture(line, "Next", Place.Left(0, 0, icon, icon), null);
        // The picture's width is the left padding, so the time starts beside it, at 46 in the row
        // or 28 elsewhere.
        roster.timerTxt = MenuKey.AddTime(line, icon);
    }
}

namespace GameContent;

/// <summary>The ways from the play menu to vehicles, levels and settings.</summary>
internal static class MenuWays
{
    /// <summary>Small: between them lies the place that one is about to fly over.</summary>
    public const float Size = 136;

    /// <summary>On each of them.</summary>
    public const float Picture = 106;

    public const float Top = 185;

    /// <summary>So far the word on the lower edge of each hangs below it.</summary>
    public const float Word = 18;

    private const float ClockHeight = 56;

    /// <summary>From one to the next.</summary>
    public const float Pitch = 184;

    /// <returns>The panels that slide in and out.</returns>
    public static GuiRectAnim[] Build(SceneObject screen, GameManager game, NewCarCounterManager roster, string vehiclesName, bool hasVehicleBoard)
    {
        var vehicles = Way(screen, "Vehicles", Place.TopLeft(45, Top, Size, Size), Icons.Car(CarShapes.Rally), GuiRectAnim.AnimDirection.left);
        AddName(vehicles.Object, vehiclesName);
        vehicles.Object.Add<SelectedVehiclePicture>().picture = vehicles.Transform.Child(0).Get<Image>();
        roster.newCarBadge = Badge(vehicles.Object);
        AddTimer(vehicles.Object, roster);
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

        // A clock stands between them.
        var levels = AddLevels(screen, game, PlaceOf(1), LevelPictures.Of(Courses.Yard, 0));
        return [vehicles.Get<GuiRectAnim>()!, levels, AddSettings(screen)];
    }

    /// <summary>On the left, counted from the top.</summary>
    public static Place PlaceOf(int row) => Place.TopLeft(45, Top + row * Pitch + (row > 0 ? ClockHeight : 0), Size, Size);

    /// <summary>A picture alone tells nobody what he will find there.</summary>
    public static void AddName(SceneObject way, string key)
    {
        const float wider = 70;
        ScreenLook.Text(way, "Name", Place.Bottom(0, -Word, Size + wider, 50), key, 36, outline: 9);
    }

    public static GuiRectAnim AddLevels(SceneObject screen, GameManager game, Place place, Sprite picture)
    {
        var levels = Way(screen, "Levels", place, picture, GuiRectAnim.AnimDirection.left);
        AddName(levels.Object, "levels");
        levels.OnClick.Bind(game, static g => g.ButtonShowLevelSelect());
        // On the board, which is active when the levels become known.
        screen.Add<LevelSelectPanelBadge>().badgeObjects = [Badge(levels.Object)];
        return levels.Get<GuiRectAnim>()!;
    }

    public static GuiRectAnim AddSettings(SceneObject screen)
    {
        var settings = Way(screen, "Settings", Place.TopRight(45, Top, Size, Size), MenuIcons.Gear, GuiRectAnim.AnimDirection.right);
        MainScene.Goes(settings, Board.settings);
        return settings.Get<GuiRectAnim>()!;
    }

    public static Button Way(SceneObject screen, string name, Place place, Sprite picture, GuiRectAnim.AnimDirection from)
    {
        var way = Ui.Button(screen, name, place, ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        Sheet.Picture(way.Object, "Picture", Place.Middle(0, 6, Picture, Picture), picture);
        ScreenLook.Slide(way.Object, from);
        return way;
    }

    public static SceneObject Badge(SceneObject way)
    {
        var badge = Ui.Box(way, "Badge", Place.TopRight(-16, -16, 58, 58), new BoxStyle { Fill = ScreenLook.Red, Border = Color.White, BorderWidth = 6, Radius = BoxStyle.Round });
        badge.TakesPointer = false;
        ScreenLook.Number(badge.Object, "Mark", Place.Fill(), 40).Text = "!";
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
        var dot = Ui.Box(way, name, Place.TopLeft(-16, -16, 58, 58), new BoxStyle { Fill = ScreenLook.Green, Border = Color.White, BorderWidth = 6, Radius = BoxStyle.Round });
        dot.TakesPointer = false;
        return (dot.Object, ScreenLook.Number(dot.Object, "Count", Place.Fill(), 38));
    }

    /// <summary>What is unlocked next, and when.</summary>
    private static void AddTimer(SceneObject vehicles, NewCarCounterManager roster)
    {
        var pill = Ui.Box(vehicles, "Timer", Place.Bottom(30, -Word - ClockHeight, 220, ClockHeight), ScreenLook.Pill);
        pill.TakesPointer = false;
        roster.unlockingCarIcon = Sheet.Picture(pill.Object, "Next", Place.Left(4, 0, ClockHeight, ClockHeight), null);
        roster.timerTxt = ScreenLook.Number(pill.Object, "Time", Place.Fill(new Padding(ClockHeight + 2, 14, 0, 0)), 32);
        roster.timerSceneObject = pill.Object;
    }
}

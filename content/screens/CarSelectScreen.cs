namespace GameContent;

/// <summary>The list of vehicles, as tiles made from one template.</summary>
internal static class CarSelectScreen
{
    private const float TileHeight = 388;

    /// <summary>Text keys of the values that are shown for each vehicle, in the same order as in the vehicle roster.</summary>
    private static readonly string[] Values = ["speed", "handling"];

    public static void Build(SceneBuilder s, BoardAnim board, string title)
    {
        // Leave room for the coin counter at the top.
        var card = Sheet.Build(board, title, 1600);
        card.Rect.AnchoredPosition = new Vector2(0, -70);
        var list = Sheet.List(board, card, 1224);
        // This component has to be active before the list is shown, so it is added to the screen's root object, which is always active.
        var panel = board.Object.Add<CarSelectPanel>();
        panel.originButton = BuildTile(list);
        MainScene.Goes(Sheet.BackButton(card), Board.playMenu);
        VehiclePhoto.Build(s, card);
    }

    public static CarSelectButton BuildTile(ScrollView list, bool slides = true)
    {
        var (tile, button) = Sheet.Tile(list, "Vehicle", TileHeight, slides);
        var face = button.Object;
        var car = tile.Add<CarSelectButton>();
        car.button = button;
        car.buttonClip = ClipType.buttonDown;
        car.refreshContentAfterClick = true;
        car.lockedColor = new Color(0.45f, 0.48f, 0.58f);
        car.lockedObjects = [Sheet.Look(face, "Locked", ScreenLook.Track)];
        car.unlockedObjects = [Sheet.Look(face, "Open", ScreenLook.Blue)];
        car.selectedObjects = [Sheet.Selection(face)];

        var light = Ui.Box(face, "Light", Place.Left(40, 12, 310, 310), Color.White.WithAlpha(0.16f), BoxStyle.Round);
        light.TakesPointer = false;
        car.carImage = Sheet.Picture(face, "Picture", Place.Left(22, 12, 346, 346), null);
        var title = ScreenLook.Text(face, "Title", Place.TopLeft(388, 18, 480, 84), "car_id", 66, outline: 7);
        title.Alignment = Alignment.MiddleLeft;
        car.title = title;
        car.valueBars = [AddBar(face, 0), AddBar(face, 1)];
        AddStates(face, car);
        AddSpecial(face, car);
        AddTimer(face, car);
        return car;
    }

    private static CarValueBar AddBar(SceneObject face, int index)
    {
        var row = Ui.Group(face, Values[index], Place.TopLeft(390, 108 + index * 62, 480, 54));
        var name = ScreenLook.Text(row, "Name", Place.Left(0, 0, 216, 50), Values[index], 36, outline: 4);
        name.Alignment = Alignment.MiddleLeft;
        var track = Ui.Box(row, "Track", Place.Right(0, 0, 250, 36), ScreenLook.Ink.WithAlpha(0.75f), BoxStyle.Round);
        track.TakesPointer = false;
        var fill = Ui.Box(track.Object, "Fill", Place.Fill(6), ScreenLook.Bar.Fill);
        fill.Mode = ImageMode.Filled;
        fill.TakesPointer = false;
        var bar = row.Add<CarValueBar>();
        // Shortest bar for a value, as a fraction of a full bar. Even the weakest vehicle has a visible bar.
        bar.minProgressBarValue = 0.25f;
        bar.progressBar = [fill];
        bar.coloredImages = [new ColorState { images = [fill], normalColor = ScreenLook.Sun, lockedColor = Color.Hex("AEB6C8") }];
        return bar;
    }

    private static void AddStates(SceneObject face, CarSelectButton car)
    {
        var place = Place.BottomLeft(390, 26, 478, 104);
        car.unlockedContent = Ui.Group(face, "Use", place);
        car.selectedObjects = [.. car.selectedObjects, State(car.unlockedContent, "Chosen", "selected", MenuIcons.Check)];
        car.unselectedObjects = [State(car.unlockedContent, "Choose", "choose", MenuIcons.Play)];
        car.temporaryUnlockedContent = State(face, "Tried", "one_run", MenuIcons.Video);
        place.ApplyTo(car.temporaryUnlockedContent.Rect);

        car.temporaryLockedContent = Ui.Group(face, "Buy", place);
        Sheet.VideoButton(car.temporaryLockedContent, "TryButton", Place.Left(0, 0, 230, 104), "try")
            .OnClick.Bind(car, static c => c.TryCarByVideo());
        var buy = Sheet.VideoButton(car.temporaryLockedContent, "UnlockButton", Place.Right(0, 0, 236, 104), "unlock");
        buy.OnClick.Bind(car, static c => c.BuyCarByVideo());
        var count = Ui.Box(buy.Object, "Count", Place.TopRight(-12, -22, 84, 44), ScreenLook.Ink, BoxStyle.Round);
        count.TakesPointer = false;
        car.videoCountTxt = ScreenLook.Number(count.Object, "Text", Place.Fill(), 30);
        car.lockedContent = Sheet.Picture(face, "Lock", Place.Left(134, -70, 124, 124), MenuIcons.Lock).Object;
    }

    /// <summary>
    /// Adds icons for the benefits of a special vehicle, and buttons that open other games. Visiting these games unlocks the vehicle.
    /// </summary>
    private static void AddSpecial(SceneObject face, CarSelectButton car)
    {
        var special = face.Add<SpecialTile>();
        special.tile = car;
        var gifts = Ui.Row(face, "Gives", Place.TopRight(20, 18, 170, 80), spacing: 8, Alignment.MiddleRight).Object;
        special.moreCoins = Mark(gifts, "MoreCoins", Icons.Earnings);
        special.moreBoost = Mark(gifts, "MoreBoost", Icons.Boost);
        var visit = AddVisit(face, "Visit", out special.game);
        visit.OnClick.Bind(car, static c => c.BuyCarByCrossPromo());
        car.lockedCrossPromoContent = visit.Object;
        var page = AddVisit(face, "Page", out var heart);
        heart.Sprite = ToolIcons.Gift;
        page.OnClick.Bind(special, static s => s.VisitNetwork());
        car.lockedSocialContent = page.Object;
    }

    private static SceneObject Mark(SceneObject gifts, string name, Sprite picture)
    {
        var mark = Ui.Box(
            gifts,
            name,
            Place.Sized(76, 76),
            new BoxStyle
            {
                Fill = ScreenLook.Green,
                Border = Color.White,
                BorderWidth = 5,
                Radius = BoxStyle.Round,
            }
        );
        mark.TakesPointer = false;
        Sheet.Picture(mark.Object, "Picture", Place.Fill(10), picture);
        mark.Object.SetActive(false);
        return mark.Object;
    }

    private static Button AddVisit(SceneObject face, string name, out Image picture)
    {
        var visit = Ui.Button(
            face,
            name,
            Place.BottomLeft(390, 26, 478, 104),
            ScreenLook.Key(ScreenLook.Green) with
            {
                Radius = 34,
                Shine = Color.Clear,
            }
        );
        picture = Sheet.Picture(visit.Object, "Picture", Place.Left(24, 5, 78, 78), null);
        ScreenLook.Text(visit.Object, "Text", Place.Fill(new Padding(112, 24, 8, 18)), "unlock", 50, outline: 5);
        visit.Object.SetActive(false);
        return visit;
    }

    private static SceneObject State(SceneObject parent, string name, string key, Sprite picture)
    {
        var state = Ui.Group(parent, name, Place.Fill());
        Sheet.Picture(state, "Picture", Place.Left(0, 0, 78, 78), picture);
        var text = ScreenLook.Text(state, "Text", Place.Fill(new Padding(96, 0, 8, 8)), key, 50, outline: 6);
        text.Alignment = Alignment.MiddleLeft;
        return state;
    }

    private static void AddTimer(SceneObject face, CarSelectButton car)
    {
        // The clock disappears with this group as soon as the player gets the vehicle, even if there was time left.
        var waiting = Ui.Group(face, "Waiting", Place.Fill());
        car.lockedObjects = [.. car.lockedObjects, waiting];
        var pill = Ui.Box(waiting, "Timer", Place.TopLeft(18, 16, 262, 66), ScreenLook.Pill with { Fill = ScreenLook.Ink });
        pill.TakesPointer = false;
        Sheet.Picture(pill.Object, "Clock", Place.Left(4, 0, 58, 58), MenuIcons.Clock);
        car.timerTxt = ScreenLook.Number(pill.Object, "Time", Place.Fill(new Padding(62, 12, 0, 0)), 40);
        car.timerObject = pill.Object;
    }
}

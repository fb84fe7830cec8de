using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// The windows that stop the train while they are open: the shop for railcars, the window for rebuilding the train, and the tutorial.
/// </summary>
internal static class TrainBoards
{
    private const float TileWidth = 466;
    private const float TileHeight = 290;

    /// <summary>The shop for railcars. It is at the bottom of the screen, under the tutorial's message.</summary>
    public static void BuildShop(SceneObject canvas, AddRailcarManager shop)
    {
        var board = Ui.Group(canvas, "NewRailcar", Place.Fill());
        shop.addRailcarBoard = board;
        // This element keeps touches away from the screen behind the shop. It is transparent, so that the tutorial's message doesn't get
        // darker.
        Ui.Blocker(board, "Blocker", Color.White.WithAlpha(0)).Transform.SetAsFirstSibling();
        var card = Ui.Box(board, "Card", Place.Bottom(0, 40, 1010, 4 * (TileHeight + 14) + 46), ScreenLook.Card).Object;
        var marks = Ui.Group(card, "Marks", Place.Fill());
        var tiles = Ui.Group(card, "Tiles", Place.Fill());
        var veils = Ui.Group(card, "Veils", Place.Fill());
        shop.buttonsParent = tiles.Transform;
        for (var i = 0; i < (int)RailcarType._LENGTH; i++)
        {
            // Darkens the tiles of railcars that no order needs. Their text can still be read.
            var veil = Ui.Box(veils, "Veil", TilePlace(i), ScreenLook.Ink.WithAlpha(0.5f), 40);
            AddWantedMark(marks, (RailcarType)i, TilePlace(i)).veil = veil.Object;
            AddTile(tiles, (RailcarType)i, TilePlace(i));
        }
        var title = Ui.Box(board, "Title", Place.Bottom(0, 4 * (TileHeight + 14) + 110, 940, 120), ScreenLook.Card);
        title.TakesPointer = false;
        ScreenLook.Text(title.Object, "Text", Place.Fill(new Padding(30, 30, 10, 10)), "choose_bright_wagon", 60, outline: 8);
        board.Add<WantedTitle>().title = title.Object;
        board.SetActive(false);
    }

    /// <summary>The bright frame behind a railcar that an order needs.</summary>
    private static WantedMark AddWantedMark(SceneObject marks, RailcarType type, Place place)
    {
        var holder = Ui.Group(marks, "Wanted", place);
        var frame = Ui.Box(holder, "Frame", Place.Fill(), new BoxStyle { Fill = ScreenLook.Sun, Radius = 40 });
        Ui.Box(
            frame.Object,
            "Inside",
            Place.Fill(new Padding(9, 9, 9, 9)),
            new BoxStyle { Fill = ScreenLook.Ink, Radius = 32 }
        ).TakesPointer = false;
        frame.TakesPointer = false;
        var wanted = holder.Add<WantedMark>();
        wanted.type = type;
        wanted.mark = frame.Object;
        return wanted;
    }

    private static Place TilePlace(int i) =>
        Place.Top((i % 2 - 0.5f) * (TileWidth + 16), 30 + i / 2 * (TileHeight + 14), TileWidth, TileHeight);

    private static void AddTile(SceneObject tiles, RailcarType type, Place place)
    {
        var tile = Ui.Group(tiles, type.ToString(), place);
        var name = ScreenLook.Number(tile, "Name", Place.Top(0, 12, TileWidth - 30, 56), 42, outline: 5);
        var face = Ui.Button(tile, "Face", Place.Fill(), new BoxStyle { Fill = Color.White.WithAlpha(0.12f), Radius = 40 }).Object;
        Sheet.Picture(face, "Picture", Place.Left(14, 6, 190, 190), null);
        var cargo = Ui.Row(face, "Cargo", Place.TopRight(24, 84, 210, 84), spacing: 8).Object;
        foreach (var kind in Railcars.CargoOf(type))
            Sheet.Picture(cargo, kind.ToString(), Place.Sized(80, 80), TrainIcons.Cargo(kind));
        var owned = Ui.Box(face, "Owned", Place.BottomLeft(18, 16, 64, 56), ScreenLook.Ink, BoxStyle.Round);
        owned.TakesPointer = false;
        ScreenLook.Number(owned.Object, "Count", Place.Fill(), 38);
        ScreenLook.Button(tile, "Choose", Place.BottomRight(20, 16, 216, 96), "choose", ScreenLook.Green, 40);
        // `AddRailcarManager` expects the name as the tile's first child. The button "Face" is drawn over it, but is transparent.
        name.Transform.SetAsFirstSibling();
    }

    public static void BuildDepot(SceneObject canvas, TrainManager trains)
    {
        var board = Ui.Group(canvas, "Depot", Place.Fill());
        trains.addRailcarBoard = board;
        Ui.Blocker(board, "Dimmer", ScreenLook.Ink.WithAlpha(0.55f));
        var card = Ui.Box(board, "Card", Place.Middle(0, 0, Sheet.Width, 1640), ScreenLook.Card).Object;

        var preview = Ui.Row(card, "Train", Place.Top(0, 40, 900, 130), spacing: 4);
        trains.previewParent = preview.Transform;
        Sheet.Picture(preview.Object, "Locomotive", Place.Sized(112, 112), Railcars.Picture(RailcarType.locomotive));
        // The picture that is copied for each railcar of the train.
        trains.firstPreviewRailcarIcon = Sheet.Picture(card, "Railcar", Place.TopLeft(-300, -300, 92, 92), null).Object;

        var rows = Ui.Group(card, "Rows", Place.Top(0, 196, 900, 1230));
        trains.buttonsParent = rows.Transform;
        for (var i = 0; i < (int)RailcarType._LENGTH; i++)
            AddRow(rows, ((RailcarType)i).ToString(), Place.Top(0, i * 152, 900, 140));

        ScreenLook
            .Button(card, "Back", Place.Bottom(-230, 40, 420, 140), "back", ScreenLook.Track)
            .OnClick.Bind(trains, static t => t.CancelButton());
        ScreenLook
            .Button(card, "Apply", Place.Bottom(230, 40, 420, 140), "ok", ScreenLook.Green)
            .OnClick.Bind(trains, static t => t.ApplyButton());
        board.SetActive(false);
    }

    private static void AddRow(SceneObject rows, string name, Place place)
    {
        var box = Ui.Button(rows, name, place, new BoxStyle { Fill = Color.White.WithAlpha(0.09f), Radius = 40 });
        var row = box.Object.Add<TrainManagerButton>();
        row.buttonName = box;
        row.railcarIcon = Sheet.Picture(box.Object, "Picture", Place.Left(16, 0, 128, 128), null);
        var title = ScreenLook.Number(box.Object, "Name", Place.Left(160, 0, 340, 80), 34, outline: 5);
        title.Text = name.ToUpperInvariant();
        title.Alignment = Alignment.MiddleLeft;
        row.railcarOwnedCounter = ScreenLook.Number(box.Object, "Owned", Place.Right(300, 0, 90, 80), 50);
        row.buttonDec = SignButton(box.Object, "Remove", "-", ScreenLook.Red, 160);
        row.buttonAdd = SignButton(box.Object, "Add", "+", ScreenLook.Green, 24);
    }

    private static Button SignButton(SceneObject row, string name, string sign, Color color, float x)
    {
        var button = Ui.Button(row, name, Place.Right(x, 0, 116, 112), ScreenLook.Key(color));
        ScreenLook.Number(button.Object, "Text", Place.Fill(new Padding(0, 0, 4, 16)), 76, outline: 5).Text = sign;
        return button;
    }

    /// <summary>Adds the window in which the tutorial explains the game.</summary>
    /// <param name="upgrades">The buttons for power, railcars and income.</param>
    public static void BuildTutorial(SceneObject canvas, TrainGameTutorial tutorial, Button[] upgrades, AddRailcarManager shop)
    {
        var board = Ui.Group(canvas, "Tutorial", Place.Fill());
        tutorial.tutorialBoard = board;
        var veil = Ui.Blocker(board, "Veil", ScreenLook.Ink.WithAlpha(0.12f)).Object;
        // Blocks touches in the first steps of the tutorial, without making the train behind it darker.
        var still = Ui.Blocker(board, "Still", Color.Clear).Object;
        var party = AddConfetti(board);
        var wagon = PointAt(board, "ToWagon", TrainUpgradesManager.AddWagon);
        var power = PointAt(board, "ToPower", TrainUpgradesManager.Power);

        var card = Ui.Box(board, "Card", Place.Top(0, 168, 1000, 244), ScreenLook.Card).Object;
        Sheet.Picture(card, "Driver", Place.Left(26, 0, 176, 176), TrainIcons.Driver);
        tutorial.tutorialMessage = ScreenLook.Text(card, "Message", Place.Fill(new Padding(216, 24, 14, 18)), "", 42);
        tutorial.tutorialButton = Ui.Button(card, "Button", Place.Bottom(0, -112, 360, 148), ScreenLook.Key(ScreenLook.Green));
        tutorial.tutorialButtonText = ScreenLook.Text(
            tutorial.tutorialButton.Object,
            "Text",
            Place.Fill(new Padding(10, 10, 10, 24)),
            "",
            62,
            outline: 6
        );
        AddHand(tutorial.tutorialButton.Object, Place.Middle(176, -104, 180, 180));

        var hopper = PointInShop(shop, "ToHopper", RailcarType.hopper);
        var flatcar = PointInShop(shop, "ToFlatcar", RailcarType.flatcar);
        SceneObjectTab[] tabs = new SceneObjectTab[11];
        for (var i = 0; i < tabs.Length; i++)
            tabs[i] = new SceneObjectTab
            {
                sceneObjects = (TrainGameTutorial.TutorialStep)i switch
                {
                    TrainGameTutorial.TutorialStep.buy_a_hopper or TrainGameTutorial.TutorialStep.buy_second_hopper => [wagon],
                    TrainGameTutorial.TutorialStep.select_a_hopper => [hopper],
                    TrainGameTutorial.TutorialStep.buy_a_flatcar => [wagon, flatcar],
                    TrainGameTutorial.TutorialStep.low_speed or TrainGameTutorial.TutorialStep.low_speed2 => [power],
                    TrainGameTutorial.TutorialStep.welcome or TrainGameTutorial.TutorialStep.get100 => [still],
                    _ => [veil, party],
                },
            };
        tutorial.tutorialObjects = tabs;
        tutorial.tutorialCustomCloseButton[(int)TrainGameTutorial.TutorialStep.buy_a_hopper] = upgrades[TrainUpgradesManager.AddWagon];
        foreach (var shown in (ReadOnlySpan<SceneObject>)[veil, still, party, wagon, power, hopper, flatcar])
            shown.SetActive(false);
    }

    /// <summary>Confetti that keeps falling while time is stopped.</summary>
    private static SceneObject AddConfetti(SceneObject board)
    {
        // The confetti ends above the upgrade buttons.
        const float fallDistance = 1350;
        Color[] colors = [Palette.Pink, Palette.Yellow, Palette.Green, Palette.Cyan, Palette.RailRed];
        var source = new ChanceSource(671);
        var rain = Ui.Group(board, "Confetti", Place.Fill());
        for (var i = 0; i < 46; i++)
        {
            var piece = Ui.Box(rain, "Piece", Place.Top(source.Range(-520f, 520f), -100, 26, 40), colors[i % colors.Length], 5);
            piece.TakesPointer = false;
            var time = source.Range(2.4f, 4.4f);
            var drift = source.Range(-120f, 120f);
            var begin = source.Range(0f, fallDistance);
            var fall = piece.Object.Add<AnimatedObject>();
            fall.useIndependentTime = fall.loop = fall.showOnEnableDisable = fall.usePosition = fall.useRotation = fall.useScale = true;
            fall.animDuration = time;
            // Each piece of confetti starts somewhere on its way down. When it has reached the bottom, it falls again from the top.
            var rest = time * (1 - begin / fallDistance);
            fall.xPositionCurveAdd = Curve.Lines((0, 0), (time / 2, drift), (time, 0));
            fall.yPositionCurveAdd = Curve.Lines((0, -begin), (rest, -fallDistance), (rest + 0.001f, 0), (time, -begin));
            fall.rotationCurveAdd = Curve.Lines((0, 0), (time, 360 * source.Range(1, 3)));
            fall.scaleCurve = Curve.Lines((0, 1), (0.8f * rest, 1), (rest, 0), (rest + 0.001f, 1), (time, 1));
        }
        return rain;
    }

    /// <summary>Darkens all upgrade buttons except the given one, and shows a hand that points at it.</summary>
    private static SceneObject PointAt(SceneObject board, string name, int upgrade)
    {
        var dim = ScreenLook.Ink.WithAlpha(0.5f);
        var group = Ui.Group(board, name, Place.Fill());
        Ui.Box(group, "Above", Place.Fill(new Padding(0, 0, 0, TrainScreen.CardHeight + 50)), ScreenLook.Ink.WithAlpha(0.12f));
        for (var i = 0; i < 3; i++)
            if (i != upgrade)
                Ui.Box(
                    group,
                    "Other",
                    Place.Bottom((i - 1) * TrainScreen.CardStep, 40, TrainScreen.CardWidth, TrainScreen.CardHeight),
                    dim,
                    44
                );
        // The hand is to the right of the button that it points at. It covers only the next button, which is dimmed.
        AddHand(group, Place.Bottom((upgrade - 0.5f) * TrainScreen.CardStep + 62, 66, 170, 170));
        return group;
    }

    private static SceneObject PointInShop(AddRailcarManager shop, string name, RailcarType type)
    {
        var group = Ui.Group(shop.buttonsParent!.Parent!.Object, name, Place.Fill());
        for (var i = 0; i < (int)RailcarType._LENGTH; i++)
            if (i != (int)type)
                Ui.Box(group, "Other", TilePlace(i), ScreenLook.Ink.WithAlpha(0.72f), 40);
        var target = TilePlace((int)type);
        AddHand(group, target with { Position = target.Position + new Vector2(150, -170), Size = new Vector2(190, 190) });
        return group;
    }

    /// <summary>A bright frame that pulsates behind an upgrade button without covering it.</summary>
    public static SceneObject AddGlow(SceneObject canvas, int upgrade)
    {
        const float edge = 13;
        var glow = Ui.Box(
            canvas,
            "Glow",
            Place.Bottom(
                (upgrade - 1) * TrainScreen.CardStep,
                40 - edge,
                TrainScreen.CardWidth + 2 * edge,
                TrainScreen.CardHeight + 2 * edge
            ),
            new BoxStyle { Fill = ScreenLook.Sun, Radius = 44 + edge }
        );
        glow.TakesPointer = false;
        glow.Transform.SetAsFirstSibling();
        var swell = glow.Object.Add<AnimatedObject>();
        swell.useIndependentTime = swell.loop = swell.showOnEnableDisable = swell.useScale = true;
        swell.animDuration = 0.9f;
        swell.scaleCurve = Curve.Flat((0, 0.95f), (0.45f, 1.02f), (0.9f, 0.95f));
        return glow.Object;
    }

    public static SceneObject AddHand(SceneObject parent, Place place)
    {
        var hand = Sheet.Picture(parent, "Hand", place, MenuIcons.Hand).Object;
        var press = hand.Add<AnimatedObject>();
        press.useIndependentTime = press.loop = press.showOnEnableDisable = press.usePosition = true;
        press.animDuration = 1;
        press.xPositionCurveAdd = Curve.Lines((0, 22), (0.3f, 0), (0.6f, 0), (1, 22));
        press.yPositionCurveAdd = Curve.Lines((0, -26), (0.3f, 0), (0.6f, 0), (1, -26));
        return hand;
    }
}

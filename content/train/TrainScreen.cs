/*
 * Builds the parts of the running game's screen on one canvas and hands the created texts, images
 * and objects to the managers and components that update them later. TrainScene calls the methods
 * one after another. AddUpgrades must come before AddNextRailcar, which needs the button that
 * sells railcars. Heights above the cards are derived from CardHeight, so the dials, the coal
 * button and the round buttons move along if the cards grow. Panels that only show something don't
 * take the pointer.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>The screen while the train runs: coins, orders, dials and upgrades.</summary>
internal static class TrainScreen
{
    public const float CardWidth = 316;
    public const float CardHeight = 264;
    /// <summary>
    /// Distance between the middles of neighbouring cards, which leaves a gap of 20. Three cards
    /// take 3 * 316 + 2 * 20 = 988, the width of the board with the dials.
    /// </summary>
    public const float CardStep = CardWidth + 20;

    /// <summary>
    /// Three order panels with gaps of 20 need 988, which just fits the row's width of 990.
    /// </summary>
    private const float PanelWidth = 316;
    /// <summary>
    /// Name of the picture inside an upgrade card. AddNextRailcar searches for it, so both places
    /// must use this constant.
    /// </summary>
    private const string CardPicture = "Picture";

    public static void AddPurse(SceneObject canvas, TrainCoinsManager wallet)
    {
        var pill = Ui.Box(canvas, "Coins", Place.TopLeft(45, 55, 310, 92), ScreenLook.Pill);
        pill.TakesPointer = false;
        Ui.Picture(pill.Object, "Coin", Place.Left(4, 0, 84, 84), Icons.Coin).TakesPointer = false;
        wallet.coinsTextField = ScreenLook.Number(pill.Object, "Amount", Place.Fill(new Padding(92, 22, 0, 0)), 50);

        // The text for gained coins is a group of its own beside the purse, so that it can appear
        // and vanish while the total stays visible.
        var gain = Ui.Group(canvas, "Gained", Place.TopLeft(70, 425, 420, 120));
        wallet.addCoinsTextFieldEffect = ScreenLook.Number(gain, "Text", Place.Fill(), 92, outline: 12);
        wallet.addCoinsTextFieldEffect.Color = ScreenLook.Sun;
        wallet.addCoinsTextFieldEffect.Alignment = Alignment.MiddleLeft;
        var flash = gain.Add<GuiImageAnim>();
        flash.useCanvasGroup = flash.hideImmediatelyAtAwake = true;
        flash.speed = 0.7f;
        // Hides the text again when its showing has ended; the next gain can then show it anew.
        flash.OnShowEndEvent.Bind(flash, static f => f.Hide());
        wallet.addCoinsEffect = flash;
    }

    public static void AddLevel(SceneObject canvas)
    {
        var pill = Ui.Box(canvas, "Level", Place.TopRight(45, 55, 300, 92), ScreenLook.Pill);
        pill.TakesPointer = false;
        var title = ScreenLook.Text(pill.Object, "Title", Place.Fill(new Padding(20, 20, 8, 8)), "level_id", 50);
        // The label's text has a place for the level's number, which TrainLevelTitle fills in on
        // the first frame.
        pill.Object.Add<TrainLevelTitle>().title = title;
    }

    /// <summary>Adds the row that shows the orders. It has one panel, which is copied for each order.</summary>
    public static void AddOrders(SceneObject canvas, TrainLevelManager levels)
    {
        var row = Ui.Row(canvas, "Orders", Place.Top(0, 172, 990, 128), spacing: 20, alignment: Alignment.MiddleLeft);
        // The manager gets the row and not the panel, because the row is the parent of the panels
        // for all orders.
        levels.previewCargoParent = row.Transform;
        var panel = Ui.Box(row.Object, "Order", Place.Sized(PanelWidth, 128), ScreenLook.Pill with { Radius = 40 });
        panel.TakesPointer = false;
        var order = panel.Object.Add<CargoInfoPanel>();
        // A lock that is shown while the train has no railcar for the cargo.
        Sheet.Picture(panel.Object, "Missing", Place.Left(26, 0, 72, 72), MenuIcons.Lock);
        panel.Object.Add<WantedRailcar>().picture = Sheet.Picture(panel.Object, "Railcar", Place.Right(24, 0, 176, 112), null);

        // Holds the count and the bar in one object, so that the order panel can treat them as a
        // unit. The cargo's picture and the check mark are outside it and don't depend on its
        // state. It fills the whole panel and comes after the lock and the railcar, so it is drawn
        // over them.
        var info = Ui.Box(panel.Object, "Progress", Place.Fill(), ScreenLook.Ink, 40);
        info.TakesPointer = false;
        order.progressInfo = info.Object;
        Ui.Box(info.Object, "Plate", Place.Left(12, 0, 104, 104), Color.White.WithAlpha(0.9f), BoxStyle.Round).TakesPointer = false;
        order.progressTxt = ScreenLook.Number(info.Object, "Count", Place.TopRight(20, 12, 186, 62), 52);
        Ui.Box(info.Object, "Track", Place.BottomRight(24, 20, 170, 24), ScreenLook.Track, BoxStyle.Round).TakesPointer = false;
        var fill = Ui.Box(
            info.Object,
            "Fill",
            Place.BottomRight(24, 20, 170, 24),
            new BoxStyle { Fill = ScreenLook.Sun, Radius = BoxStyle.Round }
        );
        fill.TakesPointer = false;
        // The fill has the same place as its track, and in this mode only a part of it is drawn,
        // according to the progress.
        fill.Mode = ImageMode.Filled;
        order.progressFill = fill;
        order.cargoIcon = Sheet.Picture(panel.Object, "Cargo", Place.Left(19, 0, 90, 90), null);
        order.isCompletedObject = Sheet.Picture(panel.Object, "Done", Place.Left(66, 26, 72, 72), MenuIcons.Check).Object;
        order.isCompletedObject.SetActive(false);
    }

    public static void AddDials(SceneObject canvas, TrainGameManager game)
    {
        // The cards reach from 40 to 304 above the bottom edge. The board starts at 264 + 62 =
        // 326, which leaves 22 between them.
        var board = Ui.Box(canvas, "Dials", Place.Bottom(0, CardHeight + 62, 988, 96), ScreenLook.Pill);
        board.TakesPointer = false;
        // The last argument is the value at which a dial is full. The dials are 292 wide and 324
        // apart, so 32 remains between them.
        game.speedIndicator = AddDial(board.Object, "Speed", -324, TrainIcons.Speed, ScreenLook.Sun, 200);
        game.loadIndicator = AddDial(board.Object, "Load", 0, TrainIcons.Load, ScreenLook.Blue, 100);
        game.maxSpeedIndicator = AddDial(board.Object, "Drive", 324, TrainIcons.Power, ScreenLook.Green, 100);
        // Warns that the train is too heavy.
        var warning = Ui.Box(game.loadIndicator.Object, "Warning", Place.Right(0, 0, 204, 40), ScreenLook.Red, BoxStyle.Round);
        warning.TakesPointer = false;
        // Moves the warning between the track and the fill, so that the fill, the icon and the
        // number stay visible on top. It is 12 wider and higher than the bar and therefore shows
        // as a red rim around it.
        warning.Transform.SiblingIndex = 1;
        game.loadIndicator.useWarningObject = true;
        game.loadIndicator.warningObject = warning.Object;
        game.loadIndicator.warningObjectTreshold = 0.75f;
        warning.Object.SetActive(false);
    }

    /// <summary>
    /// Makes one dial: a bar with an icon on its left and a number over it. The caller stores the
    /// returned indicator in the game manager, which can then set its value.
    /// </summary>
    private static CustomIndicator AddDial(SceneObject board, string name, float x, Sprite icon, Color color, float max)
    {
        var group = Ui.Group(board, name, Place.Middle(x, 0, 292, 80));
        Ui.Box(group, "Track", Place.Right(6, 0, 192, 28), ScreenLook.Track, BoxStyle.Round).TakesPointer = false;
        var fill = Ui.Box(group, "Fill", Place.Right(6, 0, 192, 28), new BoxStyle { Fill = color, Radius = BoxStyle.Round });
        fill.TakesPointer = false;
        fill.Mode = ImageMode.Filled;
        // Starts empty, so that no full bar shows before the first value arrives.
        fill.FillAmount = 0;
        Sheet.Picture(group, "Icon", Place.Left(8, 0, 76, 76), icon);
        var dial = group.Add<CustomIndicator>();
        dial.fillImage = fill;
        dial.maxValue = max;
        dial.roundTxtToInt = true;
        dial.textValue = ScreenLook.Number(group, "Value", Place.Right(6, 0, 192, 60), 38, outline: 6);
        return dial;
    }

    /// <summary>Adds the buttons that sell more power, railcars and more income, in this order.</summary>
    public static Button[] AddUpgrades(SceneObject canvas, TrainUpgradesManager upgrades)
    {
        (string Name, string Key, Sprite Picture)[] cards =
        [
            ("POWER", "power", TrainIcons.Power),
            ("WAGON", "wagon", Railcars.Picture(RailcarType.hopper)),
            ("INCOME", "income", Icons.Coin),
        ];
        // Costs, growth rates, texts and buttons share one index: 0 is power, 1 the railcar, 2
        // income. The cards must keep the order that the manager uses, because TrainScene looks up
        // a button by AddWagon.
        upgrades.upgradesBaseCost = [120, 100, 60];
        upgrades.upgradesGrowthRate = [1.45f, 1.5f, 1.6f];
        upgrades.upgradesTextLevel = new UiText?[cards.Length];
        upgrades.upgradesTextPrice = new UiText?[cards.Length];
        var buttons = new Button[cards.Length];
        for (var i = 0; i < cards.Length; i++)
        {
            // The offsets for the three cards are -336, 0 and 336, so the middle card is centred.
            var button = Ui.Button(
                canvas,
                cards[i].Name,
                Place.Bottom((i - 1) * CardStep, 40, CardWidth, CardHeight),
                ScreenLook.Key(ScreenLook.Blue)
            );
            var card = button.Object;
            ScreenLook.Text(card, "Name", Place.Top(0, 6, CardWidth - 20, 58), cards[i].Key, 46, outline: 6);
            Sheet.Picture(card, CardPicture, Place.Top(0, 58, 118, 118), cards[i].Picture);
            var badge = Ui.Box(card, "Level", Place.TopRight(14, 112, 70, 54), ScreenLook.Ink, BoxStyle.Round);
            badge.TakesPointer = false;
            upgrades.upgradesTextLevel[i] = ScreenLook.Number(badge.Object, "Text", Place.Fill(), 38);
            var price = Ui.Box(card, "Price", Place.Bottom(0, 24, CardWidth - 44, 66), ScreenLook.Sun, BoxStyle.Round);
            price.TakesPointer = false;
            upgrades.upgradesTextPrice[i] = ScreenLook.Number(price.Object, "Text", Place.Fill(), 48, outline: 6);
            // The index is passed along as a value. A lambda that captured i would see 3 for every
            // button after the loop.
            button.OnClick.Bind(upgrades, static (u, index) => u.UpgradeButtonClicked(index), i);
            var tint = price.Object.Add<PriceTint>();
            tint.upgrade = i;
            tint.pill = price;
            buttons[i] = button;
        }
        return buttons;
    }

    /// <summary>Adds the coal button. It is on the left above the dials, within reach of the player's thumb.</summary>
    public static void AddStoker(SceneObject canvas)
    {
        var button = Ui.Button(canvas, "Stoke", Place.BottomLeft(46, CardHeight + 186, 250, 276), ScreenLook.Key(ScreenLook.Red));
        Sheet.Picture(button.Object, "Picture", Place.Top(0, 16, 150, 150), ToolIcons.Flame);
        Ui.Box(button.Object, "Track", Place.Bottom(0, 34, 200, 24), ScreenLook.Track, BoxStyle.Round).TakesPointer = false;
        button.Object.Add<FadesWhenOff>();
        // The component is on the canvas and gets the button as a field, so it doesn't depend on
        // the button's object being active.
        var stoker = canvas.Add<CoalButton>();
        stoker.button = button;
        stoker.text = ScreenLook.Text(button.Object, "Text", Place.Bottom(0, 64, 230, 56), "hold", 44, outline: 6);
        stoker.fire = Ui.Box(
            button.Object,
            "Fire",
            Place.Bottom(0, 34, 200, 24),
            new BoxStyle { Fill = ScreenLook.Sun, Radius = BoxStyle.Round }
        );
        stoker.fire.TakesPointer = false;
        stoker.fire.Mode = ImageMode.Filled;
        stoker.hand = TrainBoards.AddHand(button.Object, Place.Middle(170, 0, 180, 180));
        stoker.whistle = canvas.Add<AudioSource>();
        stoker.whistle.Clip = TrainSounds.Whistle(1);
        stoker.whistle.Volume = 0.4f;
        // The steam is an object of the world and not a child of the canvas.
        stoker.steam = SmokeLooks.SteamCloud(new SceneObject("Steam")).Object.Add<ParticlesEnabler>();
        var touch = button.Object.Add<PointerEvents>();
        // The button works while it is held, so it needs both the press and the release; a click
        // would only report one moment.
        touch.OnDown.Bind(stoker, static s => s.Press());
        touch.OnUp.Bind(stoker, static s => s.Release());
    }

    /// <summary>Adds the message that tells which railcar to buy next. It is below the orders.</summary>
    /// <param name="wagon">The button that sells railcars.</param>
    public static void AddNextRailcar(SceneObject canvas, Button wagon)
    {
        var line = Ui.Box(canvas, "Next", Place.Top(0, 316, 780, 92), new BoxStyle { Fill = ScreenLook.Sun, Radius = BoxStyle.Round });
        line.TakesPointer = false;
        var next = canvas.Add<NextRailcarHint>();
        next.line = line.Object;
        next.picture = Sheet.Picture(line.Object, "Railcar", Place.Left(28, 0, 150, 92), null);
        // Searches only the direct children of the card. The picture must stay there under its
        // name, or the lookup fails while the scene is built.
        next.card = Array.Find(wagon.Transform.Children, static part => part.Object.Name == CardPicture)!.Get<Image>()!;
        next.text = ScreenLook.Text(line.Object, "Text", Place.Fill(new Padding(180, 24, 0, 0)), "", 46, outline: 6);
        next.glow = TrainBoards.AddGlow(canvas, TrainUpgradesManager.AddWagon);
    }

    /// <summary>Adds the text that explains the first order, to the right of that order.</summary>
    public static void AddFirstOrder(SceneObject canvas)
    {
        var line = Ui.Box(canvas, "FirstOrder", Place.TopRight(45, 172, 650, 128), new BoxStyle { Fill = ScreenLook.Sun, Radius = 40 });
        line.TakesPointer = false;
        ScreenLook.Text(line.Object, "Text", Place.Fill(new Padding(30, 30, 0, 0)), "bring_coal", 50, outline: 6);
        line.Object.SetActive(false);
        // The line starts hidden, so the hint that controls it is on the canvas, where hiding the
        // line doesn't stop it.
        canvas.Add<FirstOrderHint>().line = line.Object;
    }

    /// <summary>Adds a small round button at the right edge, above the dials.</summary>
    public static Button AddRoundButton(SceneObject canvas, string name, int place, Sprite picture)
    {
        // Place 0 is the lowest. Each further place is 148 higher, the button's 128 plus a gap of
        // 20: the first two start at 450 and 598, above the dials, which end at 422.
        var button = Ui.Button(
            canvas,
            name,
            Place.BottomRight(46, CardHeight + 186 + place * 148, 128, 128),
            ScreenLook.Key(ScreenLook.Blue) with
            {
                Radius = 40,
            }
        );
        Sheet.Picture(button.Object, "Picture", Place.Middle(0, 6, 96, 96), picture);
        return button;
    }
}

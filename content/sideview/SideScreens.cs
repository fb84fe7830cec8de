namespace GameContent;

/// <summary>Menu and run display of the side-view editions.</summary>
internal static class SideScreens
{
    /// <summary>Largest number of stars that a car can earn at the flag pole of a level.</summary>
    public const int Stars = 3;

    /// <param name="jumps">
    /// The game manager in editions that have a boost and levels to choose from. Null in slingshot editions, which have neither.
    /// </param>
    public static void BuildMenu(BoardAnim board, Car2DParameters upgrades, GameManager? jumps = null)
    {
        var screen = board.Object;
        GuiRectAnim[] levels = jumps is null ? [] : [MenuButtons.AddLevels(
            screen,
            screen,
            jumps,
            MenuButton.OnLeft(0),
            HillLevels.Picture
        )];
        board.controllsAnims =
        [
            .. levels,
            MenuButtons.AddSettings(screen),
            .. UpgradeCards.Build(screen, upgrades, PlayMenuScreen.BottomMargin, hasBoost: jumps is not null),
        ];
    }

    /// <summary>
    /// Adds buttons for players who have had some runs. The buttons choose how touches turn the car in the air: in one direction or both,
    /// by taps or by holding.
    /// </summary>
    public static void AddAirTouch(SceneObject menu, CarTouchTypes touch)
    {
        touch.onceAngularVelValue = 45;
        var directions = Choice("Ways", 0);
        Sheet.Picture(directions.Object, "Left", Place.Middle(-16, 20, 62, 62), ToolIcons.Undo);
        var right = Sheet.Picture(directions.Object, "Right", Place.Middle(18, 17, 62, 62), ToolIcons.Undo);
        right.Transform.LocalScale = new Vector3(-1, 1, 1);
        ScreenLook.Text(directions.Object, "Title", Place.Middle(0, -32, 108, 36), "spin", 30, outline: 4);
        touch.bothDirectionsObjects = [right.Object];
        directions.OnClick.Bind(touch, static t => t.SwitchTouchBoth(true));

        var kind = Choice("Touch", 1);
        Sheet.Picture(kind.Object, "Hand", Place.Middle(0, 10, 84, 84), MenuIcons.Hand);
        touch.touchOnceObjects = [Ui.Box(kind.Object, "Tap", Place.Middle(0, -36, 22, 22), ScreenLook.Sun, BoxStyle.Round).Object];
        touch.touchLoopObjects = [Ui.Box(kind.Object, "Hold", Place.Middle(0, -36, 84, 22), ScreenLook.Sun, BoxStyle.Round).Object];
        kind.OnClick.Bind(touch, static t => t.SwitchTouchOnceLoop());

        Button Choice(string name, int row)
        {
            var button = Ui.Button(menu, name, MenuButton.OnRight(row + 1), MenuButton.Plate);
            ScreenLook.Slide(button.Object, GuiRectAnim.AnimDirection.right).hideImmediatelyAtAwake = true;
            var element = button.Object.Add<CommonBoardElement>();
            element.showOnBoards = [Board.playMenu];
            element.showFromGameAttempts = 3;
            return button;
        }
    }

    /// <summary>Shows the distance, the progress and the coins of the flight, and a button that ends the run.</summary>
    public static void BuildRun(BoardAnim board, GameManager game, CoinsManager wallets)
    {
        var (distancePanel, distance) = GameplayScreen.AddDistance(board);
        distance.barImage = Ui.Bar(distancePanel, "Progress", Place.Bottom(0, 0, 780, 56), ScreenLook.Bar with { KnobSize = 0 }).Fill;

        var panel = Ui.Group(board.Object, "AirCoins", Place.Top(0, 172, 490, 130));
        var coins = ScreenLook.Number(panel, "Value", Place.Fill(), 100, outline: 12);
        coins.Color = ScreenLook.Sun;
        wallets.airCoinsTxt = coins;
        panel.Add<AirCoinsDisplay>().value = coins;
        wallets.airCoinsInAnim = Grow(panel, Curve.Lines((0, 0), (0.18f, 1.15f), (0.25f, 1)), 0.25f);
        wallets.airCoinsAddAnim = Grow(coins.Object, Curve.Lines((0, 1), (0.06f, 1.2f), (0.15f, 1)), 0.15f);

        AddFinger(board, game);
        var hint = Ui.Group(board.Object, "DriveOn", Place.Top(0, 320, 1000, 240));
        ScreenLook.Text(hint, "Hold", Place.Top(0, 0, 1000, 130), "tap_and_hold", 100, outline: 14);
        ScreenLook.Text(hint, "Aim", Place.Top(0, 120, 1000, 90), MainParts.ToDrive, 60, outline: 10);
        board.Object.Add<DriveOnHint>().hint = hint;
        board.Object.Add<LetGoHint>().hint =
            ScreenLook.Text(board.Object, "LetGo", Place.Top(0, 320, 1000, 130), "let_go", 100, outline: 14).Object;
        AddBalance(board.Object);
        board.guiRectAnims = [ScreenLook.Slide(distancePanel, GuiRectAnim.AnimDirection.down)];
        board.controllsAnims = [GameplayScreen.AddSkip(board.Object, game)];
    }

    private static void AddBalance(SceneObject board)
    {
        var balance = board.Add<BalanceHint>();
        balance.panel = Ui.Group(board, "Balance", Place.Top(0, 320, 1000, 200));
        balance.holdText = ScreenLook.Text(balance.panel, "Hold", Place.Top(0, 0, 1000, 130), "hold", 100, outline: 14);
        balance.letGoText = ScreenLook.Text(balance.panel, "LetGo", Place.Top(0, 0, 1000, 130), "let_go", 100, outline: 14);
        balance.hold = balance.holdText.Object;
        balance.letGo = balance.letGoText.Object;
        ScreenLook.Text(balance.panel, "Aim", Place.Top(0, 112, 1000, 70), "land_on_wheels", 46, outline: 8);
    }

    /// <summary>Adds icons that show what the finger does: before take-off it drives the car, and in the air it turns the car.</summary>
    private static void AddFinger(BoardAnim board, GameManager game)
    {
        // Add this component to the screen's root object, which is active from the start: it has to notice the press that starts the run.
        var input = board.Object.Add<EnableOnInput>();
        var ofRun = Ui.Group(board.Object, "OfRun", Place.Fill());
        board.sceneObjects = [ofRun];
        var signs = Ui.Group(ofRun, "Signs", Place.Fill());
        signs.SetActive(BalanceHint.HasReminders(game));
        var finger = Ui.Group(signs, "Finger", Place.Middle(410, -690, 140, 140));
        var lifted = Sheet.Picture(finger, "Lifted", Place.Fill(), MenuIcons.Hand);
        lifted.Color = Color.White.WithAlpha(0.45f);
        input.inputUpObject = lifted.Object;
        input.inputDownObject = Sheet.Picture(finger, "Down", Place.Fill(12), MenuIcons.Hand).Object;
        var air = input.inAirContent = Ui.Group(signs, "Turn", Place.Middle(-410, -690, 130, 130));
        var waits = Sheet.Picture(air, "Waits", Place.Fill(), ToolIcons.Undo);
        waits.Color = Color.White.WithAlpha(0.45f);
        input.inputUpInAirObject = waits.Object;
        input.inputDownInAirObject = Sheet.Picture(air, "Turns", Place.Fill(-12), ToolIcons.Undo).Object;
        air.SetActive(false);
    }

    /// <summary>Shows the stars earned at the flag pole, between the coins and the level number.</summary>
    public static void AddStars(BoardAnim board)
    {
        var page = board.Get<ResultScreenManager>()!;
        var row = Ui.Group(board.Object, "Stars", Place.Top(0, 40, 360, 120));
        page.starsReachedObjects = new SceneObject[Stars];
        for (var i = 0; i < Stars; i++)
        {
            page.starsReachedObjects[i] = Sheet.Star(row, Place.Middle((i - 1) * 116, i == 1 ? 8 : -8, 112, 112));
            page.starsReachedObjects[i]!.SetActive(false);
        }
        page.starsAnims = [Grow(row, Curve.Lines((0, 0), (0.22f, 1.2f), (0.35f, 1)), 0.35f)];
    }

    private static AnimatedObject Grow(SceneObject target, Curve scale, float seconds)
    {
        var anim = target.Add<AnimatedObject>();
        anim.useIndependentTime = true;
        anim.animDuration = seconds;
        anim.useScale = true;
        anim.scaleCurve = scale;
        return anim;
    }
}

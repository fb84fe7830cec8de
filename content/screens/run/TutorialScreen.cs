namespace GameContent;

/// <summary>What a new player is shown: a hand that asks to hold, and the first two upgrades.</summary>
internal static class TutorialScreen
{
    /// <param name="blocker">Lies over the play menu, but not over its upgrades.</param>
    /// <param name="skills">What the two upgrades are called.</param>
    /// <param name="steersFor">The text that tells what there is to steer for, if anything.</param>
    public static void Build(SceneObject canvas, SceneObject blocker, CarParameterManager upgrades, (string Key, Func<Sprite> Picture)[] skills, string? steersFor)
    {
        var tutorial = Ui.Group(canvas, "Tutorial", Place.Fill()).Add<GameTutorial>();
        tutorial.thirdTutorialBlockInputs = [blocker];
        AddHand(tutorial, steersFor);

        // In place of the prompt to start, below the vehicle.
        var message = Ui.Box(blocker, "Message", Place.Bottom(0, 450, 960, 190), ScreenLook.Card).Object;
        if (skills is [("engine", _), ("boost", _)])
            ScreenLook.Text(message, "Text", Place.Fill(new Padding(40, 40, 20, 20)), "upgrade_both", 66, outline: 8);
        else
            NameBoth(message, skills[0].Key, skills[1].Key);
        tutorial.thirdTutorialAnims = [ScreenLook.Slide(message, GuiRectAnim.AnimDirection.left)];
        (tutorial.thirdTutorialEnableForEngineUpgrade, tutorial.thirdTutorialShowWhenEngineUpgrade) = Point(upgrades.engineUpgradeButton!);
        (tutorial.thirdTutorialEnableForBoostUpgrade, tutorial.thirdTutorialShowWhenBoostUpgrade) = Point(upgrades.tiresUpgradeButton!);
    }

    /// <summary>Where a tap is all there is to learn: a hand over the first upgrade until one was bought.</summary>
    public static void PointToFirst(CarParameterManager upgrades)
    {
        var hand = AddPointer(upgrades.engineUpgradeButton!.Object);
        upgrades.Object.Add<FirstUpgrade>().hand = hand;
    }

    /// <summary>The lesson to hold is over: from here on it would keep the player from letting go.</summary>
    public static void EndHand()
    {
        if (GameTutorial.IsHandTutorialEnabled)
            Search.First<GameTutorial>().OrNone()?.HandTutorialDisable();
    }

    /// <summary>The same words as on the cards.</summary>
    private static void NameBoth(SceneObject message, string first, string second)
    {
        ScreenLook.Text(message, "Buy", Place.Top(0, 16, 880, 76), "buy_both", 62, outline: 8);
        foreach (var (key, place) in ((string, Place)[])[(first, Place.BottomLeft(40, 14, 390, 90)), (second, Place.BottomRight(40, 14, 390, 90))])
            ScreenLook.Text(message, key, place, key, 70, outline: 8).Color = ScreenLook.Sun;
        ScreenLook.Number(message, "And", Place.Bottom(0, 14, 100, 90), 70, outline: 8).Text = "+";
    }

    private static void AddHand(GameTutorial tutorial, string? steersFor)
    {
        // The word over the vehicle, the hand under it.
        var panel = Ui.Group(tutorial.Object, "Hold", Place.Bottom(0, 350, 760, 890));
        ScreenLook.Text(panel, "Text", Place.Top(0, 0, 760, 150), "hold", 124, outline: 14);
        var touch = Ui.Box(panel, "Touch", Place.Bottom(-36, 176, 130, 130), Color.White.WithAlpha(0.5f), BoxStyle.Round);
        touch.TakesPointer = false;
        var hand = Sheet.Picture(panel, "Hand", Place.Bottom(60, 0, 270, 270), MenuIcons.Hand);
        Press(hand.Object, new Vector2(26, -30));
        tutorial.handTutorialAnims = [ScreenLook.Appear(panel)];
        // A wreck that rolls out has no use for a finger.
        tutorial.handTutorialDisableWhenBoostEnd = true;
        tutorial.Object.Add<HoldReminder>().hand = tutorial.handTutorialAnims[0];
        var steering = SteeringHint.Build(tutorial.Object);
        if (steersFor != null)
            steering.TellAim(steersFor);
        TrickHint.Build(tutorial.Object, steering);
    }

    /// <summary>A hand over the card until its upgrade was bought, then a tick on it.</summary>
    private static (List<SceneObject> Pointer, List<GuiImageAnim> Tick) Point(UpgradeButton card)
    {
        var hand = AddPointer(card.Object);
        var tick = Sheet.Picture(card.Object, "Bought", Place.Top(0, 80, 180, 180), MenuIcons.Check);
        return ([hand], [tick.Object.Add<GuiImageAnim>()]);
    }

    private static SceneObject AddPointer(SceneObject card)
    {
        // Above the price, which is to be read.
        var hand = Sheet.Picture(card, "Pointer", Place.Bottom(96, 88, 160, 160), MenuIcons.Hand).Object;
        Press(hand, new Vector2(18, -22));
        return hand;
    }

    /// <summary>Goes on while the game stands still.</summary>
    private static void Press(SceneObject hand, Vector2 away)
    {
        var press = hand.Add<AnimatedObject>();
        press.useIndependentTime = true;
        press.loop = true;
        press.showOnEnableDisable = true;
        press.animDuration = 1.1f;
        press.usePosition = true;
        press.xPositionCurveAdd = Curve.Lines((0, away.X), (0.35f, 0), (0.7f, 0), (1.1f, away.X));
        press.yPositionCurveAdd = Curve.Lines((0, away.Y), (0.35f, 0), (0.7f, 0), (1.1f, away.Y));
    }
}

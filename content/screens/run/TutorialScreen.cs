namespace GameContent;

/// <summary>
/// Lessons for new players: a hand that asks them to hold the finger down, and after the first run an explanation of what the coins are
/// for.
/// </summary>
internal static class TutorialScreen
{
    public static void Build(SceneObject canvas, CarParameterManager upgrades, MainParts parts)
    {
        var parent = Ui.Group(canvas, "Tutorial", Place.Fill());
        if (parts.WaitsForUpgrades)
        {
            AddHold(parent, parent.Add<GameTutorial>(), parts);
            AddUpgradeLesson(parent.Get<GameTutorial>()!, upgrades);
            return;
        }
        AddHold(parent, parent.Add<HoldTutorial>(), parts);
        var lesson = parent.Add<SimpleTutorial>();
        // Place the hand below the menu's prompt, so that the hand doesn't cover the vehicle.
        if (parts.ShowsStart)
            lesson.firstAttemptTutorial = [AddHand(parent, 40)];
        lesson.secondAttemptTutorialImages1 = [PointTo(upgrades.engineUpgradeButton!)];
        lesson.secondAttemptTutorialImages2 = [PointTo(upgrades.tiresUpgradeButton!)];
        lesson.secondAttemptTutorialImages3 = [PointTo(upgrades.offlineEarningsUpgradeButton!)];
        // The menu shows only the upgrades until the player knows them.
        upgrades.showPlayMenuWithOnlyUpgradeButtonsAtAttemptsEnd = 1;
    }

    /// <summary>
    /// Adds a hand that points to the first upgrade until the player has bought an upgrade. Used in editions in which players only have to
    /// learn to tap.
    /// </summary>
    public static void PointToFirst(CarParameterManager upgrades)
    {
        var hand = AddPointer(upgrades.engineUpgradeButton!.Object);
        upgrades.Object.Add<FirstUpgrade>().hand = hand;
    }

    /// <summary>
    /// Ends the lesson that asks the player to hold the finger down. Otherwise the lesson would keep the player from lifting the finger.
    /// </summary>
    public static void EndHand()
    {
        if (HandTutorial.IsHandTutorialEnabled)
            Search.First<HandTutorial>().OrNone()?.HandTutorialDisable();
    }

    /// <summary>Dims the menu around the upgrades and points to those that the player still has to buy.</summary>
    private static void AddUpgradeLesson(GameTutorial tutorial, CarParameterManager upgrades)
    {
        tutorial.handTutorialDisableWhenBoostEnd = true;
        upgrades.showPlayMenuWithOnlyUpgradeButtonsAtAttemptsEnd = 2;
        var row = upgrades.engineUpgradeButton!.Object.Parent!;
        var blocker = Ui.Blocker(row.Parent!, "Blocker", ScreenLook.Ink.WithAlpha(0.5f)).Object;
        blocker.Transform.SiblingIndex = row.Transform.SiblingIndex;
        blocker.SetActive(false);
        tutorial.thirdTutorialBlockInputs = [blocker];
        var message = Ui.Box(blocker, "Message", Place.Bottom(0, 450, 960, 190), ScreenLook.Card).Object;
        ScreenLook.Text(message, "Text", Place.Fill(new Padding(40, 40, 20, 20)), "upgrade_both", 66, outline: 8);
        tutorial.thirdTutorialAnims = [ScreenLook.Slide(message, GuiRectAnim.AnimDirection.left)];
        tutorial.thirdTutorialEnableForEngineUpgrade = [AddPointer(upgrades.engineUpgradeButton.Object)];
        tutorial.thirdTutorialEnableForBoostUpgrade = [AddPointer(upgrades.tiresUpgradeButton!.Object)];
    }

    private static void AddHold(SceneObject parent, HandTutorial tutorial, MainParts parts)
    {
        // The word "hold" is above the vehicle, and the hand is below it.
        var word = Ui.Group(parent, "Hold", Place.Bottom(0, 1090, 760, 150));
        ScreenLook.Text(word, "Text", Place.Fill(), "hold", 124, outline: 14);
        tutorial.handTutorialAnims = [ScreenLook.Appear(word), AddHand(parent, 420)];
        parent.Add<HoldReminder>().hand = tutorial.handTutorialAnims;
        var steering = SteeringHint.Build(parent);
        if (parts.SteersFor is { } steersFor)
            steering.TellAim(steersFor);
        else if (Levels.ProductEdition.HasCurrent)
        {
            var green = steering.Object.Add<GreenLesson>();
            green.hint = steering;
            green.farther = steering.Object.Add<FartherLesson>();
        }
        TrickHint.Build(parent, steering);
        if (parts.SteersInSky)
            steering.RaiseWords();
    }

    /// <param name="bottom">Distance between the hand and the bottom of the screen, in pixels.</param>
    private static GuiRectAnim AddHand(SceneObject parent, float bottom)
    {
        var panel = Ui.Group(parent, "Hand", Place.Bottom(0, bottom, 400, 320));
        var touch = Ui.Box(panel, "Touch", Place.Bottom(-36, 176, 130, 130), Color.White.WithAlpha(0.5f), BoxStyle.Round);
        touch.TakesPointer = false;
        AnimatePress(Sheet.Picture(panel, "Hand", Place.Bottom(60, 0, 270, 270), MenuIcons.Hand).Object, new Vector2(26, -30));
        var hand = ScreenLook.Appear(panel);
        hand.hideImmediatelyAtAwake = true;
        hand.disableObjectOnHide = true;
        return hand;
    }

    /// <summary>Adds a hand to an upgrade's card. The hand is shown while the player should press the card.</summary>
    private static GuiImageAnim PointTo(UpgradeButton card)
    {
        var hand = AddPointer(card.Object).Add<GuiImageAnim>();
        hand.hideImmediatelyAtAwake = true;
        return hand;
    }

    /// <summary>A hand that taps a card or a button of the menu.</summary>
    public static SceneObject AddPointer(SceneObject card)
    {
        // Place the hand beside the price, so that the price stays readable.
        var hand = Sheet.Picture(card, "Pointer", Place.Bottom(124, -66, 132, 132), MenuIcons.Hand).Object;
        AnimatePress(hand, new Vector2(18, -22));
        return hand;
    }

    /// <summary>Makes a hand tap, even while the game is paused.</summary>
    private static void AnimatePress(SceneObject hand, Vector2 away)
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

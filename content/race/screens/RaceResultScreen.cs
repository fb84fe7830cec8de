namespace GameContent;

internal static class RaceResultScreen
{
    private const int Badges = 6;

    public static void Build(BoardAnim board)
    {
        var screen = board.Object;
        // This component has to be active before the result screen is shown, so it is added to the screen's root object, which is always
        // active.
        var page = screen.Add<MatchRaceResultScreen>();
        // Speed up the animations of the result, because races are short, too.
        page.unlockImageButtonSpeed = 3;
        page.COLLECT_BUTTON_DELAY_DEFAULT = 0.05f;
        var title = Ui.Group(screen, "Title", Place.Top(0, 190, 1040, 170));
        page.victoryObjects = [Title(title, "victory", ScreenLook.Sun)];
        page.gameOverObject = [Title(title, "defeat", Color.White)];
        AddNextVehicle(screen, page);
        AddReward(screen, page);
        AddOffer(screen, page);
        page.panelAnims = [ScreenLook.Slide(title, GuiRectAnim.AnimDirection.up), page.multiplierIndicator!.Get<GuiRectAnim>()!];
    }

    private static SceneObject Title(SceneObject parent, string key, Color color)
    {
        var text = ScreenLook.Text(parent, key, Place.Fill(), key, 150, outline: 17);
        text.Color = color;
        return text.Object;
    }

    /// <summary>Adds a picture of the next vehicle. It fills up from below as the player gets closer to unlocking the vehicle.</summary>
    private static void AddNextVehicle(SceneObject screen, MatchRaceResultScreen page)
    {
        var panel = Ui.Box(screen, "NextVehicle", Place.Top(0, 365, 620, 270), ScreenLook.Card).Object;
        ScreenLook.Text(panel, "Title", Place.Top(0, 18, 560, 60), "next_vehicle", 42, outline: 5);
        var place = Place.Middle(-130, -26, 200, 200);
        page.unlockImageButtonBackground = Sheet.Picture(panel, "Empty", place, null);
        page.unlockImageButtonBackground.Color = new Color(0.5f, 0.55f, 0.72f);
        page.unlockImageButton = Sheet.Picture(panel, "Filled", place, null);
        page.unlockImageButton.Mode = ImageMode.Filled;
        page.unlockImageButton.FillStyle = FillStyle.Vertical;
        page.unlockImageButton.FillFrom = Side.Bottom;
        page.unlockImageText = ScreenLook.Number(panel, "Share", Place.Right(46, 26, 220, 110), 84, outline: 8);
        page.unlockImageText.Color = ScreenLook.Sun;
        page.unlockImageAnim = HiddenPanel(panel, GuiRectAnim.AnimDirection.left);
        var done = panel.Add<AnimatedObject>();
        done.animDuration = 0.5f;
        done.useScale = true;
        done.scaleCurve = Curve.Flat((0, 1), (0.2f, 1.16f), (0.5f, 1));
        page.unlockImageDoneAnims = [done];
        // The video button is at the top, inside the card, so that it doesn't hide the winner below.
        var video = Sheet.VideoButton(screen, "Sooner", Place.Top(154, 530, 250, 90), "unlock");
        video.OnClick.Bind(page, static p => p.ButtonVideoAd());
        page.videoButtonAnim = HiddenPanel(video.Object, GuiRectAnim.AnimDirection.right);
    }

    /// <summary>Adds the reward of the race. It grows with the number of perfectly timed vehicle switches.</summary>
    private static void AddReward(SceneObject screen, MatchRaceResultScreen page)
    {
        var row = Ui.Box(
            screen,
            "Reward",
            Place.Top(0, 896, 760, 116),
            ScreenLook.Pill with
            {
                Fill = ScreenLook.Ink.WithAlpha(0.9f),
            }
        ).Object;
        Sheet.Picture(row, "Coin", Place.Left(22, 0, 88, 88), Icons.Coin);
        var amount = ScreenLook.Number(row, "Amount", Place.Fill(new Padding(122, 260, 8, 8)), 68);
        amount.Alignment = Alignment.MiddleLeft;
        page.rewardTxts = [amount];
        page.rewardMultiplierTxt = ScreenLook.Number(row, "Multiplier", Place.Right(120, 0, 130, 100), 74, outline: 9);
        page.rewardMultiplierTxt.Color = ScreenLook.Sun;
        page.rewardMultiplierObjects = new SceneObject[Badges];
        for (var i = 0; i < Badges; i++)
        {
            var badge = Sheet.Picture(row, "Badge", Place.Right(14, 0, 96, 96), MenuIcons.Star);
            badge.Color = Color.Lerp(Color.Hex("C9D2E4"), Color.White, i / (Badges - 1f));
            badge.Object.SetActive(false);
            page.rewardMultiplierObjects[i] = badge.Object;
        }
        page.rewardAnim = HiddenPanel(row, GuiRectAnim.AnimDirection.left);
    }

    private static void AddOffer(SceneObject screen, MatchRaceResultScreen page)
    {
        var offer = screen.Add<VideoOffer>();
        page.multiplierIndicator = MultiplierDial.Build(screen, Place.Bottom(0, 545, 640, 330));
        var dial = ScreenLook.Slide(page.multiplierIndicator.Object, GuiRectAnim.AnimDirection.left);

        var video = Ui.Button(screen, "Multiply", Place.Bottom(0, 345, 700, 180), ScreenLook.Key(ScreenLook.Offer));
        offer.film = Sheet.Film(video.Object, Place.Left(34, 5, 92, 92));
        page.coinsVideoRewardTxt = ScreenLook.Number(video.Object, "Amount", Place.Fill(new Padding(136, 190, 10, 24)), 80, outline: 9);
        page.coinsVideoMultiplierTxt = ScreenLook.Number(video.Object, "Times", Place.Right(30, 5, 150, 110), 66, outline: 8);
        video.OnClick.Bind(page, static p => p.CoinsButtonVideoAd());
        page.coinsVideoButtonAnim = HiddenPanel(video.Object, GuiRectAnim.AnimDirection.right);
        offer.Watch(page.coinsVideoButtonAnim, dial);

        var earned = ScreenLook.Text(screen, "Earned", Place.Bottom(0, 380, 900, 110), "earned_counter", 66, outline: 9);
        earned.Color = ScreenLook.Sun;
        page.coinsEarnedVideoRewardTxt = earned;
        page.coinsVideoAdRewardAnim = HiddenPanel(earned.Object, GuiRectAnim.AnimDirection.right);

        var get = Ui.Button(screen, "Get", Place.Bottom(0, 110, 620, 210), ScreenLook.Key(ScreenLook.Green));
        ScreenLook.Text(get.Object, "Title", Place.Top(0, 14, 560, 100), "collect", 76, outline: 8);
        page.getButtonTxts = [ScreenLook.Number(get.Object, "Amount", Place.Bottom(0, 26, 560, 66), 52, outline: 6)];
        get.OnClick.Bind(page, static p => p.ButtonGet());
        page.getButtonAnim = HiddenPanel(get.Object, GuiRectAnim.AnimDirection.down);
        var go = ScreenLook.Button(screen, "Continue", Place.Bottom(0, 120, 620, 190), "next_run", ScreenLook.Green, 76);
        go.OnClick.Bind(page, static p => p.ButtonContinue());
        page.continueButtonAnim = HiddenPanel(go.Object, GuiRectAnim.AnimDirection.down);
    }

    /// <summary>A panel that is hidden until the screen slides it in.</summary>
    private static GuiRectAnim HiddenPanel(SceneObject panel, GuiRectAnim.AnimDirection from)
    {
        var slide = ScreenLook.Slide(panel, from);
        slide.hideImmediatelyAtAwake = slide.disableObjectOnHide = true;
        return slide;
    }
}

namespace GameContent;

/// <summary>Advertisements for the publisher's other games, on top of everything else.</summary>
internal static class PromotionScreen
{
    public static void Build(SceneObject canvas)
    {
        var panel = Ui.Group(canvas, "Promotion", Place.Fill()).Add<DisplayAppPanel>();
        var shown = Ui.Group(panel.Object, "Shown", Place.Fill());
        Ui.Blocker(shown, "Ground", ScreenLook.Ink);
        panel.interstitialImage = AddPoster(shown);
        panel.videoImage = Ui.Texture(shown, "Video", Place.Fill(), null);
        // Covers the whole advertisement: a press anywhere opens the page of the advertised game.
        var press = Ui.Button(shown, "Visit", Place.Fill(), new BoxStyle { Fill = Color.Clear });
        press.OnClick.Bind(panel, static p => p.ButtonInterstitial());

        var close = Ui.Button(shown, "Close", Place.TopRight(48, 48, 120, 120), ScreenLook.Pill);
        close.OnClick.Bind(panel, static p => p.ButtonClose());
        var progress = Ui.Box(close.Object, "Progress", Place.Fill(), ScreenLook.Sun, BoxStyle.Round);
        progress.Mode = ImageMode.Filled;
        progress.FillStyle = FillStyle.Round;
        progress.FillFrom = Side.Top;
        progress.TakesPointer = false;
        panel.closeButtonProgressObjects = [progress];
        Ui.Box(close.Object, "Inside", Place.Fill(10), ScreenLook.Ink, BoxStyle.Round).TakesPointer = false;
        panel.closeButtonTxt = ScreenLook.Number(close.Object, "Seconds", Place.Fill(), 56);
        panel.cameraObject = shown;
        panel.contents = [shown];
    }

    /// <summary>The advertised game's picture on a coloured card, with stars and the game's name.</summary>
    private static Image AddPoster(SceneObject shown)
    {
        var poster = Ui.Box(shown, "Poster", Place.Middle(0, 60, 900, 1240), ScreenLook.Card with { Fill = ScreenLook.Blue }).Object;
        var picture = Ui.Picture(poster, "Picture", Place.Top(0, 90, 560, 560), null);
        for (var i = -2; i <= 2; i++)
            Sheet.Picture(poster, "Star", Place.Top(i * 128, 850, 116, 116), MenuIcons.Star);
        var name = poster.Add<PromotedName>();
        name.picture = picture;
        name.name = ScreenLook.Number(poster, "Name", Place.Top(0, 690, 840, 130), 110, outline: 12);
        var get = Ui.Box(poster, "Get", Place.Bottom(0, 70, 560, 170), ScreenLook.Key(ScreenLook.Green));
        get.TakesPointer = false;
        ScreenLook.Text(get.Object, "Text", Place.Fill(new Padding(30, 30, 14, 28)), "unlock", 84, outline: 9);
        return picture;
    }

    /// <summary>
    /// Adds advertisements for the publisher's other games to the play menu, on the right below the menu's own buttons. The advertisements
    /// are hidden while there is nothing to advertise.
    /// </summary>
    public static void BuildOffers(SceneObject canvas)
    {
        var window = Ui.Group(canvas, "Videos", Place.Fill()).Add<CrosspromoController>();
        window.boardsWithCrosspromoVideo = [Board.playMenu];
        var frame = Ui.Button(window.Object, "Frame", Place.TopRight(45, 822, 176, 176), ScreenLook.Card);
        frame.OnClick.Bind(window, static w => w.ClickedOnXpig());
        window.rawImage = Ui.Texture(frame.Object, "Video", Place.Fill(new Padding(14)), null);
        window.rawImage.TakesPointer = false;
        window.contentAnim = HiddenPanel(frame.Object);

        var games = Ui.Group(canvas, "MoreGames", Place.Fill()).Add<MoreGamesCrossPromo>();
        games.boardsWithMoreGames = [Board.playMenu];
        var button = ScreenLook.Button(games.Object, "Open", Place.TopRight(45, 1012, 176, 84), "more_games", ScreenLook.Blue, 40);
        button.OnClick.Bind(games, static g => g.ClickedOnMoreGames());
        games.contentAnim = HiddenPanel(button.Object);

        IconStrip.Build(canvas, Place.TopRight(45, 1110, 112, 242));
    }

    private static GuiRectAnim HiddenPanel(SceneObject panel)
    {
        var slide = ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.right);
        slide.hideImmediatelyAtAwake = true;
        return slide;
    }
}

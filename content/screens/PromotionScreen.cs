namespace GameContent;

/// <summary>Advertisements for the publisher's other games, over everything else.</summary>
internal static class PromotionScreen
{
    public static void Build(SceneObject canvas)
    {
        var panel = Ui.Group(canvas, "Promotion", Place.Fill()).Add<DisplayAppPanel>();
        var shown = Ui.Group(panel.Object, "Shown", Place.Fill());
        Ui.Blocker(shown, "Ground", ScreenLook.Ink);
        var press = Ui.Button(shown, "Visit", Place.Fill(), new BoxStyle());
        press.OnClick.Bind(panel, static p => p.ButtonInterstitial());
        panel.interstitialImage = Ui.Picture(shown, "Picture", Place.Fill(), null);
        panel.videoImage = Ui.Texture(shown, "Video", Place.Fill(), null);
        panel.interstitialImage.TakesPointer = panel.videoImage.TakesPointer = false;

        var close = Ui.Button(shown, "Close", Place.TopRight(48, 48, 120, 120), ScreenLook.Pill);
        close.OnClick.Bind(panel, static p => p.ButtonClose());
        var progress = Ui.Box(close.Object, "Progress", Place.Fill(), new BoxStyle { Fill = Color.Clear, Border = ScreenLook.Sun, BorderWidth = 10, Radius = BoxStyle.Round });
        progress.Mode = ImageMode.Filled;
        progress.FillWay = FillWay.Round;
        progress.FillFrom = Side.Top;
        progress.TakesPointer = false;
        panel.closeButtonProgressObjects = [progress];
        panel.closeButtonTxt = ScreenLook.Number(close.Object, "Seconds", Place.Fill(), 56);
        panel.cameraObject = shown;
        panel.contents = [shown];
    }
    /// <summary>What the play menu offers while the publisher's other games have something to show.</summary>
    public static void BuildOffers(SceneObject canvas)
    {
        var window = Ui.Group(canvas, "Videos", Place.Fill()).Add<CrosspromoController>();
        window.boardsWithCrosspromoVideo = [Board.playMenu];
        var frame = Ui.Button(window.Object, "Frame", Place.Left(36, 60, 236, 236), ScreenLook.Card);
        frame.OnClick.Bind(window, static w => w.ClickedOnXpig());
        window.rawImage = Ui.Texture(frame.Object, "Video", Place.Fill(new Padding(18)), null);
        window.rawImage.TakesPointer = false;
        window.contentAnim = Hidden(frame.Object);

        var games = Ui.Group(canvas, "MoreGames", Place.Fill()).Add<MoreGamesCrossPromo>();
        games.boardsWithMoreGames = [Board.playMenu];
        var button = ScreenLook.Button(games.Object, "Open", Place.Left(36, -140, 236, 110), "", ScreenLook.Blue, 40);
        button.Below<Palvane.Localization.Label>()!.Text = "More games";
        button.OnClick.Bind(games, static g => g.ClickedOnMoreGames());
        games.contentAnim = Hidden(button.Object);
    }

    private static GuiRectAnim Hidden(SceneObject panel)
    {
        var slide = ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.left);
        slide.hideImmediatelyAtAwake = true;
        return slide;
    }
}

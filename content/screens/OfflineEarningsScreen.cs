namespace GameContent;

/// <summary>Gives coins to a player who returns to the game, and offers more coins for watching a video.</summary>
internal static class OfflineEarningsScreen
{
    public static void Build(BoardAnim board)
    {
        var card = Sheet.Build(board, "welcome_back", 1330);
        // Leave room for the coin counter at the top.
        card.Rect.AnchoredPosition = new Vector2(0, -50);
        // This component has to be active before the screen is shown, so it is added to the screen's root object, which is always active.
        var earnings = board.Object.Add<OfflineEarningsManager>();
        ScreenLook.Text(card, "Away", Place.Top(0, 160, 840, 70), "while_away", 50);
        earnings.rewardTxts = [Sheet.Sum(card, Place.Top(0, 236, 840, 130), 110)];
        earnings.rewardTxts[0].Color = ScreenLook.SunLight;

        var dial = MultiplierDial.Build(card, Place.Bottom(0, 500, 640, 330));
        dial.isInofflineEarnings = true;
        earnings.multiplierIndicator = dial;
        earnings.multiplierTxt = MultiplierDial.AddPlain(dial);

        var video = Ui.Button(card, "Multiply", Place.Bottom(0, 290, 620, 180), ScreenLook.Key(ScreenLook.Offer));
        Sheet.Film(video.Object, Place.Left(30, 6, 96, 96));
        earnings.videoRewardTxt = dial.rewardValueText = Sheet.Sum(video.Object, Place.Fill(new Padding(130, 30, 10, 24)), 80);
        video.OnClick.Bind(earnings, static e => e.ButtonWatchAd());
        var get = ScreenLook.Button(card, "Get", Place.Bottom(0, 70, 520, 170), "collect", ScreenLook.Green, 72);
        get.OnClick.Bind(earnings, static e => e.ButtonGet());
        get.Object.Add<BackButtonHandler>();
        board.controllsAnims =
            [ScreenLook.Slide(video.Object, GuiRectAnim.AnimDirection.right), ScreenLook.Slide(get.Object, GuiRectAnim.AnimDirection.down)];

        var earned = Ui.Box(card, "Earned", Place.Bottom(0, 250, 800, 150), ScreenLook.Pill with { Fill = ScreenLook.Green }).Object;
        earnings.earnedVideoRewardTxt = ScreenLook.Text(
            earned,
            "Text",
            Place.Fill(new Padding(40, 40, 16, 16)),
            "earned_counter",
            72,
            outline: 8
        );
        earnings.earnedVideoRewardAnim = ScreenLook.Slide(earned, GuiRectAnim.AnimDirection.left);
        earnings.earnedVideoRewardAnim.hideImmediatelyAtAwake = earnings.earnedVideoRewardAnim.disableObjectOnHide = true;
    }
}

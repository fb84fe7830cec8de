namespace GameContent;

/// <summary>
/// The lower part of the result screens of bonus runs: the player takes the earned amount, or watches a video for a
/// multiple of it.
/// </summary>
internal static class BonusPayment
{
    public static void Build<T>(SceneObject screen, T page, Action<T> multiply) where T : LiveOpsPage<T>
    {
        var video = Ui.Button(screen, "Multiply", Place.Bottom(0, 380, 480, 130), ScreenLook.Key(ScreenLook.Offer));
        Sheet.Film(video.Object, Place.Left(30, 6, 62, 62));
        page.videoMultiplierTxt = ScreenLook.Number(video.Object, "Times", Place.TopRight(-30, -30, 100, 70), 52, outline: 8);
        page.videoRewardTxt = Sheet.Sum(video.Object, Place.Fill(new Padding(100, 30, 10, 24)), 56);
        video.OnClick.Bind(page, multiply);
        page.videoButtonAnim = ScreenLook.Slide(video.Object, GuiRectAnim.AnimDirection.right);

        var get = Ui.Button(screen, "Get", Place.Bottom(0, 140, 620, 210), ScreenLook.Key(ScreenLook.Green));
        ScreenLook.Text(get.Object, "Title", Place.Top(0, 14, 560, 100), "collect", 76, outline: 8);
        page.getButtonTxt = [Sheet.Sum(get.Object, Place.Bottom(0, 26, 560, 66), 54)];
        get.OnClick.Bind(page, static p => p.ButtonGet());
        page.getButtonAnim = ScreenLook.Slide(get.Object, GuiRectAnim.AnimDirection.down);

        var earned = Ui.Box(screen, "Earned", Place.Bottom(0, 420, 800, 150), ScreenLook.Pill with { Fill = ScreenLook.Green }).Object;
        page.earnedVideoRewardTxt = ScreenLook.Text(
            earned,
            "Text",
            Place.Fill(new Padding(40, 40, 16, 16)),
            "earned_counter",
            72,
            outline: 8
        );
        page.videoAdRewardAnim = ScreenLook.Slide(earned, GuiRectAnim.AnimDirection.left);
        var go = ScreenLook.Button(screen, "Continue", Place.Bottom(0, 140, 620, 190), "next_run", ScreenLook.Green, 76);
        go.OnClick.Bind(page, static p => p.ButtonContinue());
        page.continueButtonAnim = ScreenLook.Slide(go.Object, GuiRectAnim.AnimDirection.down);

        // Hide the panels of this screen from the start. Otherwise they would be visible in the first frame of the scene.
        foreach (
            var panel in (GuiRectAnim?[])
                [page.boardAnim, page.videoButtonAnim, page.getButtonAnim, page.videoAdRewardAnim, page.continueButtonAnim]
        )
            panel!.hideImmediatelyAtAwake = true;
    }
}

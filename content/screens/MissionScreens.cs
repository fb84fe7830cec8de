namespace GameContent;

/// <summary>The boards of the draw mode: the way out beside the drawing, and what a hit target pays.</summary>
internal static class MissionScreens
{
    public static LiveOpsManager BuildManagers(SceneBuilder s)
    {
        var missions = s.Object("LiveOpsManager").Add<LiveOpsManager>();
        missions.missionsParameters = Missions.Parameters;
        s.Object("LiveOpsTimer").Add<LiveOpsTimer>();
        return missions;
    }

    public static void BuildMenu(BoardAnim board, LiveOpsManager missions)
    {
        var leave = Sheet.CloseButton(board.Object, Place.TopRight(45, 185, 120, 120));
        leave.OnClick.Bind(missions, static m => m.DisableLiveOps());
        leave.Object.Add<BackButtonHandler>();
        board.controllsAnims = [ScreenLook.Slide(leave.Object, GuiRectAnim.AnimDirection.right)];
    }

    public static void BuildResult(BoardAnim board)
    {
        var screen = board.Object;
        // On the board, which is active from the start.
        var page = screen.Add<LiveOpsResultScreenController>();
        var dimmer = ScreenLook.Dimmer(screen);
        dimmer.disableObjectOnHide = dimmer.hideImmediatelyAtAwake = true;

        var sums = Ui.Group(screen, "Sums", Place.Top(0, 250, 1080, 620));
        var title = ScreenLook.Text(sums, "Title", Place.Top(0, 0, 1000, 170), "mission_completed", 120, outline: 15);
        title.Color = ScreenLook.Sun;
        page.congratulationsText = title;
        page.failGameTitleKeys = Array.ConvertAll(page.failGameTitleKeys, static text => text.ToUpperInvariant() + "!");
        AddDisc(sums).Add<OnlyWhenWon>();
        page.nextRewardSceneObject = AddNext(sums, out page.nextRewardTxt);
        page.missionsCompletedSceneObject = ScreenLook.Text(sums, "AllDone", Place.Bottom(0, 0, 1000, 100), "all_targets_hit", 64, outline: 9).Object;
        page.boardAnim = ScreenLook.Slide(sums, GuiRectAnim.AnimDirection.up);
        // The burst is to be seen first.
        page.boardAnim.relatedImageAnims = [dimmer];

        var video = Ui.Button(screen, "Multiply", Place.Bottom(0, 400, 640, 190), ScreenLook.Key(ScreenLook.Sun));
        Sheet.Picture(video.Object, "Film", Place.Left(28, 6, 100, 100), MenuIcons.Video);
        page.videoMultiplierTxt = ScreenLook.Number(video.Object, "Times", Place.TopRight(-30, -34, 130, 90), 72, outline: 10);
        page.videoRewardTxt = Sheet.Sum(video.Object, Place.Fill(new Padding(130, 30, 10, 24)), 84);
        video.OnClick.Bind(page, static p => p.ButtonVideoAd());
        page.videoButtonAnim = ScreenLook.Slide(video.Object, GuiRectAnim.AnimDirection.right);

        var get = Ui.Button(screen, "Get", Place.Bottom(0, 140, 620, 210), ScreenLook.Key(ScreenLook.Green));
        ScreenLook.Text(get.Object, "Title", Place.Top(0, 14, 560, 100), "collect", 76, outline: 8);
        page.getButtonTxt = [Sheet.Sum(get.Object, Place.Bottom(0, 26, 560, 66), 54)];
        get.OnClick.Bind(page, static p => p.ButtonGet());
        page.getButtonAnim = ScreenLook.Slide(get.Object, GuiRectAnim.AnimDirection.down);

        var earned = Ui.Box(screen, "Earned", Place.Bottom(0, 420, 800, 150), ScreenLook.Pill with { Fill = ScreenLook.Green }).Object;
        page.earnedVideoRewardTxt = ScreenLook.Text(earned, "Text", Place.Fill(new Padding(40, 40, 16, 16)), "earned_counter", 72, outline: 8);
        page.videoAdRewardAnim = ScreenLook.Slide(earned, GuiRectAnim.AnimDirection.left);
        var go = ScreenLook.Button(screen, "Continue", Place.Bottom(0, 140, 620, 190), "next_run", ScreenLook.Green, 76);
        go.OnClick.Bind(page, static p => p.ButtonContinue());
        page.continueButtonAnim = ScreenLook.Slide(go.Object, GuiRectAnim.AnimDirection.down);
    }

    private static SceneObject AddDisc(SceneObject sums)
    {
        var disc = Ui.Group(sums, "Disc", Place.Top(0, 190, 260, 260));
        Ui.Box(disc, "Rim", Place.Fill(), new BoxStyle { Fill = ScreenLook.Red, Border = ScreenLook.Ink, BorderWidth = 12, Radius = BoxStyle.Round });
        Ui.Box(disc, "Ring", Place.Fill(46), Color.White, BoxStyle.Round);
        Ui.Box(disc, "Inner", Place.Fill(78), ScreenLook.Red, BoxStyle.Round);
        Sheet.Picture(disc, "Hit", Place.Fill(20), MenuIcons.Check);
        return disc;
    }

    private static SceneObject AddNext(SceneObject sums, out UiText reward)
    {
        var row = Ui.Box(sums, "Next", Place.Bottom(0, 0, 700, 96), ScreenLook.Pill with { Fill = ScreenLook.Ink.WithAlpha(0.88f) }).Object;
        var title = ScreenLook.Text(row, "Title", Place.Fill(new Padding(48, 320, 12, 12)), "next_target", 50);
        title.Alignment = Alignment.MiddleLeft;
        reward = Sheet.Sum(row, Place.Right(30, 0, 280, 80), 58);
        return row;
    }
}

namespace GameContent;

/// <summary>Screens of the missions: a button that leaves the mission before it starts, and the result.</summary>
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
        board.guiRectAnims = [ScreenLook.Slide(leave.Object, GuiRectAnim.AnimDirection.right)];
    }

    public static void BuildResult(BoardAnim board)
    {
        var screen = board.Object;
        // This component has to be active before the result is shown, so it is added to the screen's root object, which is always active.
        var page = screen.Add<LiveOpsResultScreenController>();
        var dimmer = ScreenLook.Dimmer(screen, 0.25f);
        dimmer.disableObjectOnHide = dimmer.hideImmediatelyAtAwake = true;

        var sums = Ui.Group(screen, "Sums", Place.Top(0, 250, 1080, 620));
        var title = ScreenLook.Text(sums, "Title", Place.Top(0, 0, 1000, 170), "mission_completed", 120, outline: 15);
        title.Color = ScreenLook.Sun;
        page.congratulationsText = title;
        page.failGameTitleKeys = ["nice_try", "almost", "not_bad", "try_again", "so_close"];
        AddDisc(sums, ScreenLook.Red, MenuIcons.Check).Add<OnlyWhenWon>();
        // After a loss, a picture of a car replaces the check mark.
        AddDisc(sums, ScreenLook.Track, Icons.Car(CarShapes.Pixie)).Add<OnlyWhenWon>().won = false;
        page.nextRewardSceneObject = AddNext(sums, out page.nextRewardTxt);
        page.missionsCompletedSceneObject = ScreenLook
            .Text(sums, "AllDone", Place.Bottom(0, 0, 1000, 100), "all_targets_hit", 64, outline: 9)
            .Object;
        page.boardAnim = ScreenLook.Slide(sums, GuiRectAnim.AnimDirection.up);
        // The screen darkens only when the result appears, so that the explosion is seen first.
        page.boardAnim.relatedImageAnims = [dimmer];

        BonusPayment.Build(screen, page, static p => p.ButtonVideoAd());
    }

    private static SceneObject AddDisc(SceneObject sums, Color color, Sprite picture)
    {
        var disc = Ui.Group(sums, "Disc", Place.Top(0, 190, 260, 260));
        Ui.Box(
            disc,
            "Rim",
            Place.Fill(),
            new BoxStyle
            {
                Fill = color,
                Border = ScreenLook.Ink,
                BorderWidth = 12,
                Radius = BoxStyle.Round,
            }
        );
        Ui.Box(disc, "Ring", Place.Fill(46), Color.White, BoxStyle.Round);
        Ui.Box(disc, "Inner", Place.Fill(78), color, BoxStyle.Round);
        Sheet.Picture(disc, "Hit", Place.Fill(20), picture);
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

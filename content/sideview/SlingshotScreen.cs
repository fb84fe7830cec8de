namespace GameContent;

/// <summary>
/// The screen of the slingshot level: the number of cars left, the number of cars hit, and a scrollbar to look ahead. It also
/// receives the touches that pull the pouch back.
/// </summary>
internal static class SlingshotScreen
{
    public static void Build(BoardAnim board, LiveOpsManager missions, GameManager game)
    {
        // This canvas is behind all other screens, so that their buttons get touches first.
        var touch = Ui.Blocker(Ui.Canvas("Canvas-Slingshot", order: -5), "Touch").Object;
        var events = touch.Add<PointerEvents>();
        var hand = touch.Add<SlingshotTouch>();
        events.OnDown.Bind(hand, static h => h.Down());
        events.OnUp.Bind(hand, static h => h.Up());

        var screen = Ui.Canvas("Canvas-Missions", order: 12);
        (missions.shotGui, missions.missionTxt) = AddPill(screen, "Cars", Place.Top(0, 170, 440, 92), CarShapes.Rally);
        (missions.pointsGui, missions.pointsTxt) = AddPill(screen, "Hits", Place.Top(0, 55, 330, 92), ParkedTargets.Car);
        hand.points = missions.pointsTxt;
        hand.missions = missions;

        // Holds the "skip" button and the button that leaves the level. At the end of the run, the whole group is hidden. Before that, each
        // button appears when it is needed.
        var ofRun = Ui.Group(board.Object, "OfRun", Place.Fill());
        board.sceneObjects = [ofRun];
        var skip = ScreenLook.Button(ofRun, "Skip", Place.TopRight(45, 175, 210, 104), "skip", ScreenLook.Track, 44);
        skip.OnClick.Bind(game, static g => g.ButtonSoftResetGameplay());
        missions.skipGui = [Hidden(skip.Object, GuiRectAnim.AnimDirection.right)];
        // The button that leaves the level is shown between two shots. It is on the side away from the "skip" button, so that a
        // late tap on "skip" doesn't hit it.
        var leave = Sheet.CloseButton(ofRun, Place.TopLeft(45, 250, 116, 116));
        leave.OnClick.Bind(missions, static m => m.DisableLiveOps());
        missions.normalModeGui = [Hidden(leave.Object, GuiRectAnim.AnimDirection.left)];

        // In the first mission all cars are in view, so there is no scrollbar to look ahead.
        var ahead = Ui.Group(screen, "Ahead", Place.Fill());
        ahead.SetActive(!missions.IsFirst());
        var bar = Ui.Box(ahead, "Look", Place.Top(-30, 285, 620, 56), ScreenLook.Bar.Track);
        var scrollbar = bar.Object.Add<Scrollbar>();
        scrollbar.Handle = Ui.Box(
            bar.Object,
            "Knob",
            Place.Sized(ScreenLook.Bar.KnobSize, ScreenLook.Bar.KnobSize),
            ScreenLook.Bar.Knob
        ).Object.Rect;
        bar.Object.Add<CameraScrollbar>();
        missions.cameraScrollbar = scrollbar;
        missions.shotGui = [.. missions.shotGui, Hidden(bar.Object, GuiRectAnim.AnimDirection.up)];
        missions.hideGuiOnBoards = [Board.offlineEarnings, Board.settings, Board.languages, Board.rateMe, Board.waitForPM];
    }

    private static (GuiRectAnim?[] Panels, UiText Text) AddPill(SceneObject screen, string name, Place place, CarShape car)
    {
        var pill = Ui.Box(screen, name, place, ScreenLook.Pill);
        pill.TakesPointer = false;
        Sheet.Picture(pill.Object, "Car", Place.Left(18, 0, 96, 96), Icons.Car(car));
        // The text may be words instead of a number, so it shrinks to fit.
        var text = ScreenLook.Text(pill.Object, "Value", Place.Fill(new Padding(112, 26, 0, 0)), "", 54);
        text.MaxWrapLines = 1;
        return ([Hidden(pill.Object, GuiRectAnim.AnimDirection.up)], text);
    }

    private static GuiRectAnim Hidden(SceneObject panel, GuiRectAnim.AnimDirection from)
    {
        var slide = ScreenLook.Slide(panel, from);
        slide.hideImmediatelyAtAwake = true;
        return slide;
    }
}

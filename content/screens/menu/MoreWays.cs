namespace GameContent;

/// <summary>What the play menu leads to besides levels and vehicles. Each comes after some runs, when there is time for it.</summary>
internal static class MoreWays
{
    public const int RunsUntilWheel = 4;

    private const int RunsUntilBox = 8;
    private const int RunsUntilMissions = 6;

    public static void Build(SceneObject screen)
    {
        AddWheel(screen);
        // The vehicle stands on the right.
        MysteryBoxScreen.BuildBox(Holder(screen, "MysteryBox", MenuWays.PlaceOf(3), GuiRectAnim.AnimDirection.left, RunsUntilBox));
    }

    /// <summary>Below the two that every menu has.</summary>
    private static Place Right(int row) =>
        Place.TopRight(45, MenuWays.Top + row * (MenuWays.Size + 80) + 170, MenuWays.Size, MenuWays.Size);

    /// <summary>Slides in by itself, once the player has finished that many runs.</summary>
    private static SceneObject Holder(SceneObject screen, string name, Place place, GuiRectAnim.AnimDirection from, int runs)
    {
        var holder = Ui.Group(screen, name, place);
        // Right above what starts the run, below all that covers the menu.
        holder.Transform.SiblingIndex = 1;
        ScreenLook.Slide(holder, from).hideImmediatelyAtAwake = true;
        var element = holder.Add<CommonBoardElement>();
        element.showOnBoards = [Board.playMenu];
        element.showFromGameAttempts = runs;
        return holder;
    }

    public static void AddMissions(SceneObject screen) =>
        AddMissions(screen, MenuWays.PlaceOf(2), ToolIcons.Sketch, RunsUntilMissions, "draw");

    /// <param name="runs">Finished before it comes.</param>
    /// <param name="name">The text that tells what is done there.</param>
    public static void AddMissions(SceneObject screen, Place place, Sprite picture, int runs, string name)
    {
        var holder = Holder(screen, "Missions", place, GuiRectAnim.AnimDirection.left, runs);
        var way = holder.Add<LiveOpsTimerText>();
        var open = Face(holder, "Open", ScreenLook.Blue, picture);
        MenuWays.AddName(open.Object, name);
        open.OnClick.Bind(way, static w => w.EnableLiveOps());
        var wait = Face(holder, "Wait", ScreenLook.Track, picture);
        wait.OnClick.Bind(way, static w => w.TryUnlockForVideo());
        Sheet.Film(wait.Object, Place.TopLeft(-22, -18, 72, 72));
        var pill = Ui.Box(wait.Object, "Timer", Place.Bottom(0, -56, 190, 58), ScreenLook.Pill);
        pill.TakesPointer = false;
        way.timerText = ScreenLook.Number(pill.Object, "Time", Place.Fill(), 36);
        (way.normalContent, way.timerContent) = ([open.Object], [wait.Object]);
    }

    private static Button Face(SceneObject holder, string name, Color color, Sprite picture)
    {
        var face = Ui.Button(holder, name, Place.Fill(), ScreenLook.Key(color) with { Shine = Color.Clear });
        Sheet.Picture(face.Object, "Picture", Place.Middle(0, 6, MenuWays.Picture, MenuWays.Picture), picture);
        return face;
    }

    private static void AddWheel(SceneObject screen)
    {
        var holder = Holder(screen, "Wheel", Right(1), GuiRectAnim.AnimDirection.right, RunsUntilWheel);
        // Hides itself until it knows the time.
        var way = Ui.Button(holder, "Way", Place.Fill(), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        var timer = way.Object.Add<FortuneUnlockTimer>();
        way.OnClick.Bind(timer, static t => t.Clicked());
        var picture = Sheet.Picture(way.Object, "Picture", Place.Middle(0, 6, MenuWays.Picture, MenuWays.Picture), ToolIcons.Wheel);
        MenuWays.AddName(way.Object, "lucky_wheel");
        var pill = Ui.Box(way.Object, "Timer", Place.Bottom(0, -MenuWays.Word - 52, 160, 52), ScreenLook.Pill);
        pill.TakesPointer = false;
        timer.timerTxts = [ScreenLook.Number(pill.Object, "Time", Place.Fill(), 36)];
        timer.timerContent = pill.Object;
        timer.timerDoneContent = MenuWays.Badge(way.Object);
        timer.doneAnimations = [Swing(picture.Object)];
        // There are gems enough for a spin.
        timer.notificationContent = Sheet.Picture(way.Object, "Payable", Place.TopLeft(-22, -18, 72, 72), ToolIcons.Gem).Object;
        timer.notificationCheckGems = true;
    }

    /// <summary>To and fro, with a rest: there is something to be had.</summary>
    private static AnimatedObject Swing(SceneObject picture)
    {
        var swing = picture.Add<AnimatedObject>();
        swing.useIndependentTime = swing.loop = true;
        swing.animDuration = 2.4f;
        swing.useRotation = true;
        swing.rotationCurveAdd = Curve.Flat((0, 0), (0.2f, 16), (0.45f, -14), (0.7f, 10), (0.95f, -6), (1.2f, 0), (2.4f, 0));
        return swing;
    }
}

namespace GameContent;

/// <summary>What the play menu leads to besides levels and vehicles. Each comes after some runs, when there is time for it.</summary>
internal static class MoreWays
{
    public const int RunsUntilWheel = 4;

    private const int RunsUntilBox = 8;
    private const int RunsUntilMissions = 6;

    /// <summary>Shares of its way in a second: it is out of the picture before the run begins to be seen.</summary>
    private const float Pace = 2.5f;

    public static void Build(WaysLayout layout)
    {
        AddWheel(layout);
        MysteryBoxScreen.BuildBox(Holder(layout.Object, "MysteryBox", layout.Of(3), layout.From(3), RunsUntilBox));
    }

    /// <summary>Slides in by itself, once the player has finished that many runs.</summary>
    public static SceneObject Holder(SceneObject screen, string name, Place place, GuiRectAnim.AnimDirection from, int runs)
    {
        var holder = Ui.Group(screen, name, place);
        var slide = ScreenLook.Slide(holder, from);
        slide.hideImmediatelyAtAwake = true;
        slide.speed = Pace;
        var element = holder.Add<CommonBoardElement>();
        element.showOnBoards = [Board.playMenu];
        element.showFromGameAttempts = runs;
        return holder;
    }

    public static void AddMissions(SceneObject screen)
    {
        var layout = screen.Below<WaysLayout>(inactive: true)!;
        AddMissions(layout.Object, layout.Of(2), ToolIcons.Sketch, RunsUntilMissions, "draw", layout.From(2));
    }

    /// <param name="runs">Finished before it comes.</param>
    /// <param name="name">The text that tells what is done there.</param>
    public static void AddMissions(
        SceneObject screen,
        Place place,
        Sprite picture,
        int runs,
        string name,
        GuiRectAnim.AnimDirection from = GuiRectAnim.AnimDirection.left
    )
    {
        var holder = Holder(screen, "Missions", place, from, runs);
        var way = holder.Add<LiveOpsTimerText>();
        var open = MenuKey.Put(holder, "Open", Place.Fill(), picture, name);
        open.OnClick.Bind(way, static w => w.EnableLiveOps());
        var wait = MenuKey.Put(holder, "Wait", Place.Fill(), picture, name);
        wait.OnClick.Bind(way, static w => w.TryUnlockForVideo());
        Sheet.Film(wait.Object, MenuKey.Corner);
        way.timerText = MenuKey.AddTime(MenuKey.AddTimeLine(wait.Object, "Timer"));
        way.normalContent = [open.Object];
        way.timerContent = [wait.Object];
    }

    private static void AddWheel(WaysLayout layout)
    {
        var holder = Holder(layout.Object, "Wheel", layout.Of(4), layout.From(4), RunsUntilWheel);
        // Hides itself until it knows the time.
        var way = MenuKey.Put(holder, "Way", Place.Fill(), ToolIcons.Wheel, "spin");
        var timer = way.Object.Add<FortuneUnlockTimer>();
        way.OnClick.Bind(timer, static t => t.Clicked());
        timer.timerContent = MenuKey.AddTimeLine(way.Object, "Timer");
        timer.timerTxts = [MenuKey.AddTime(timer.timerContent)];
        timer.timerDoneContent = MenuWays.Badge(way.Object);
        timer.doneAnimations = [Swing(way.Transform.Child(0).Object)];
        // There are gems enough for a spin.
        timer.notificationContent = Sheet.Picture(way.Object, "Payable", MenuKey.Corner, ToolIcons.Gem).Object;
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

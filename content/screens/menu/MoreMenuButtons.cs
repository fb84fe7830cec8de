namespace GameContent;

/// <summary>Buttons of the play menu that appear after some runs: the wheel of fortune, the mystery box, and the missions.</summary>
internal static class MoreMenuButtons
{
    public const int RunsUntilWheel = 10;
    private const int RunsUntilBox = 14;
    private const int RunsUntilMissions = 6;

    /// <summary>How fast the buttons slide in and out, as a fraction of the whole distance per second.</summary>
    private const float SlideSpeed = 2.5f;

    public static void Build(MenuButtonsLayout layout)
    {
        AddWheel(layout);
        MysteryBoxScreen.BuildBox(AddHolder(layout.Object, "MysteryBox", layout.PlaceOf(3), layout.SlidesFrom(3), RunsUntilBox));
    }

    /// <summary>Adds an empty panel for a button. After the given number of finished runs, the panel slides into the menu.</summary>
    public static SceneObject AddHolder(SceneObject screen, string name, Place place, GuiRectAnim.AnimDirection from, int runs)
    {
        var holder = Ui.Group(screen, name, place);
        var slide = ScreenLook.Slide(holder, from);
        slide.hideImmediatelyAtAwake = true;
        slide.speed = SlideSpeed;
        var element = holder.Add<CommonBoardElement>();
        element.showOnBoards = [Board.playMenu];
        element.showFromGameAttempts = runs;
        return holder;
    }

    public static void AddMissions(SceneObject screen)
    {
        var layout = screen.Below<MenuButtonsLayout>(inactive: true)!;
        AddMissions(layout.Object, layout.PlaceOf(2), ToolIcons.Sketch, RunsUntilMissions, "draw", layout.SlidesFrom(2));
    }

    /// <param name="runs">Number of finished runs after which the button appears.</param>
    /// <param name="name">Text key for what the player does in the missions.</param>
    public static void AddMissions(
        SceneObject screen,
        Place place,
        Sprite picture,
        int runs,
        string name,
        GuiRectAnim.AnimDirection from = GuiRectAnim.AnimDirection.left
    )
    {
        var holder = AddHolder(screen, "Missions", place, from, runs);
        var button = holder.Add<LiveOpsTimerText>();
        var open = MenuButton.Put(holder, "Open", Place.Fill(), picture, name);
        open.OnClick.Bind(button, static w => w.EnableLiveOps());
        var wait = MenuButton.Put(holder, "Wait", Place.Fill(), picture, name);
        wait.OnClick.Bind(button, static w => w.TryUnlockForVideo());
        Sheet.Film(wait.Object, MenuButton.Corner);
        button.timerText = MenuButton.AddTime(MenuButton.AddTimeLine(wait.Object, "Timer"));
        button.normalContent = [open.Object];
        button.timerContent = [wait.Object];
    }

    private static void AddWheel(MenuButtonsLayout layout)
    {
        var holder = AddHolder(layout.Object, "Wheel", layout.PlaceOf(4), layout.SlidesFrom(4), RunsUntilWheel);
        // The button stays hidden until the time of the next free spin is known.
        var button = MenuButton.Put(holder, "Way", Place.Fill(), ToolIcons.Wheel, "spin");
        var timer = button.Object.Add<FortuneUnlockTimer>();
        button.OnClick.Bind(timer, static t => t.Clicked());
        timer.timerContent = MenuButton.AddTimeLine(button.Object, "Timer");
        timer.timerTxts = [MenuButton.AddTime(timer.timerContent)];
        timer.timerDoneContent = MenuButtons.Badge(button.Object);
        timer.doneAnimations = [Swing(button.Transform.Child(0).Object)];
        // A mark that appears when the player has enough gems for a spin.
        timer.notificationContent = Sheet.Picture(button.Object, "Payable", MenuButton.Corner, ToolIcons.Gem).Object;
        timer.notificationCheckGems = true;
    }

    /// <summary>Makes the picture swing to and fro with pauses, to show that a free spin is available.</summary>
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

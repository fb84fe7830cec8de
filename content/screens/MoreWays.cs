namespace GameContent;

/// <summary>What the play menu leads to besides levels and vehicles. Each comes after some runs, when there is time for it.</summary>
internal static class MoreWays
{
    private const int RunsUntilMissions = 5;

    public static void Build(SceneObject screen)
    {
        AddMissions(screen);
    }

    /// <summary>Slides in by itself, once the player has finished that many runs.</summary>
    private static SceneObject Place(SceneObject screen, string name, Place place, GuiRectAnim.AnimDirection from, int runs)
    {
        var holder = Ui.Group(screen, name, place);
        ScreenLook.Slide(holder, from).hideImmediatelyAtAwake = true;
        var element = holder.Add<CommonBoardElement>();
        element.showOnBoards = [Board.playMenu];
        element.showFromGameAttempts = runs;
        element.hideWhenFortuneWheel = true;
        return holder;
    }

    private static void AddMissions(SceneObject screen)
    {
        var place = Stage.Place.TopLeft(45, MenuWays.Top + 2 * MenuWays.Size + 190, MenuWays.Size, MenuWays.Size);
        var holder = Place(screen, "Missions", place, GuiRectAnim.AnimDirection.left, RunsUntilMissions);
        var way = holder.Add<LiveOpsTimerText>();
        var open = Face(holder, "Open", ScreenLook.Blue);
        open.OnClick.Bind(way, static w => w.EnableLiveOps());
        var wait = Face(holder, "Wait", ScreenLook.Track);
        wait.OnClick.Bind(way, static w => w.TryUnlockForVideo());
        Sheet.Picture(wait.Object, "Film", Stage.Place.TopLeft(-22, -18, 72, 72), MenuIcons.Video);
        var pill = Ui.Box(wait.Object, "Timer", Stage.Place.Bottom(0, -56, 190, 58), ScreenLook.Pill);
        pill.TakesPointer = false;
        way.timerText = ScreenLook.Number(pill.Object, "Time", Stage.Place.Fill(), 36);
        (way.normalContent, way.timerContent) = ([open.Object], [wait.Object]);
    }

    private static Button Face(SceneObject holder, string name, Color color)
    {
        var face = Ui.Button(holder, name, Stage.Place.Fill(), ScreenLook.Key(color) with { Shine = Color.Clear });
        Sheet.Picture(face.Object, "Picture", Stage.Place.Middle(0, 6, 124, 124), ToolIcons.Sketch);
        return face;
    }
}

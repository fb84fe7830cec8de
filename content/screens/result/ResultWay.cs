namespace GameContent;

/// <summary>The upper part of the page after a run: how it ended, how far it went, and what was missing.</summary>
internal static class ResultWay
{
    /// <summary>From the upper end of the way: the bar or the marks that show it, and a line on what is left.</summary>
    public const float BarTop = 158;
    public const float LineTop = 228;

    /// <summary>Of a line below the distance.</summary>
    private static readonly Vector2 NoteSize = new(940, 56);

    /// <summary>The editions in which upgrades do less than one thing that the player has to do well.</summary>
    private static readonly EditionSet TellsSkill = new(MultiProjectTypeEnum.Gorvatch, MultiProjectTypeEnum.Quenvoss);

    /// <summary>Title, distance and the record.</summary>
    /// <returns>The distance, and a column of notes below it.</returns>
    public static (SceneObject Way, SceneObject Notes) Add(SceneObject sums, ResultScreenManager page)
    {
        page.titleTxt = ScreenLook.Text(sums, "Title", Place.Top(0, 0, 940, 110), "", 92, outline: 12);
        page.titleTxt.Color = ScreenLook.Sun;
        var way = Ui.Group(sums, "Way", Place.Top(0, 96, 1080, 290));
        page.distanceAnim = ResultScreen.Waiting(ScreenLook.Appear(way));
        var line = Ui.Row(way, "Distance", Place.Top(0, 0, 1000, 150), spacing: 20);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        page.distanceTxt = ScreenLook.Number(line.Object, "Value", Place.Sized(500, 150), 142, outline: 13);
        if (!ResultScreen.CountsPercent.HasCurrent)
            ScreenLook.Number(line.Object, "Unit", Place.Sized(150, 150), 96, outline: 13).Text = "m";
        var notes = Ui.Column(way, "Notes", Place.Top(0, LineTop + NoteSize.Y, NoteSize.X, 2 * NoteSize.Y)).Object;
        page.hiscoreTxt = ScreenLook.Text(
            Ui.Group(notes, "Record", Place.Sized(NoteSize.X, NoteSize.Y)),
            "Best",
            Place.Fill(),
            "",
            44,
            outline: 7
        );
        // Some editions colour the number.
        page.hiscoreTxt.RichText = true;
        page.hiscoreAnim = ResultScreen.Waiting(page.hiscoreTxt.Object, GuiRectAnim.AnimDirection.right);
        return (way, notes);
    }

    /// <summary>Of the way to the target, and what is left of it.</summary>
    public static void AddBar(SceneObject way, SceneObject notes, ResultScreenManager page)
    {
        var bar = Ui.Box(way, "Bar", Place.Top(0, BarTop, 780, 60), ScreenLook.Bar.Track).Object;
        var fill = Ui.Box(bar, "Fill", Place.Fill(ScreenLook.Bar.Track.BorderWidth), ScreenLook.Bar.Fill);
        fill.Mode = ImageMode.Filled;
        page.progressBarImageFill = fill;
        page.barPointer0 = Ui.Group(bar, "From", End(0, 0)).Transform;
        page.barPointer1 = Ui.Group(bar, "To", End(1, 0)).Transform;
        page.barTargetEnabled = AddTarget(bar);
        var pointer = Ui.Group(bar, "Pointer", End(0, ScreenLook.Bar.KnobSize));
        page.barPointer = pointer.Transform;
        page.barPointerNormal = Ui.Box(pointer, "Going", Place.Fill(), ScreenLook.Bar.Knob).Object;
        page.barPointerCrash = AddCross(pointer);
        if (!ResultScreen.CountsPercent.HasCurrent)
            AddWayLeft(way, page);
        // Nobody steers up: right below how much was missing he is told what does it.
        var help = ScreenLook.Text(notes, "Help", Place.Sized(NoteSize.X, NoteSize.Y), "speed_lifts", 44, outline: 7);
        help.Color = ScreenLook.Sun;
        help.Transform.SetAsFirstSibling();
        if (Levels.HasRoad.HasCurrent)
        {
            help.Object.Add<MissAdvice>().text = help;
            return;
        }
        if (TellsSkill.HasCurrent)
        {
            help.Object.Add<SkillAdvice>().text = help;
            return;
        }
        help.Object.Add<JetAdvice>().text = help;
        var shown = help.Object.Add<OnlyWhenWon>();
        shown.won = false;
        shown.ifTooLow = true;
    }

    private static void AddWayLeft(SceneObject way, ResultScreenManager page)
    {
        var place = Place.Top(0, LineTop, NoteSize.X, NoteSize.Y);
        page.distanceLeftText = ScreenLook.Text(way, "Left", place, "way_left", 44, outline: 7);
        // On the board, which is active from the start.
        var miss = page.Object.Add<MissReason>();
        miss.left = page.distanceLeftText;
        miss.reason = ScreenLook.Text(way, "Missed", place, "way_below", 44, outline: 7);
    }

    /// <summary>Around the middle of an end of the bar.</summary>
    private static Place End(float side, float size)
    {
        var anchor = new Vector2(side, 0.5f);
        return new Place(anchor, anchor, new Vector2(0.5f), Vector2.Zero, new Vector2(size));
    }

    /// <summary>Where a run ended that did not reach the target.</summary>
    private static SceneObject AddCross(SceneObject pointer)
    {
        var cross = Ui.Box(pointer, "Ended", Place.Fill(), ScreenLook.Bar.Knob with { Fill = ScreenLook.Ink }).Object;
        foreach (var turn in new[] { 45, -45 })
            Ui.Box(cross, "Stroke", Place.Middle(0, 0, 38, 10), Color.White, BoxStyle.Round).Transform.LocalEuler = new Vector3(0, 0, turn);
        return cross;
    }

    /// <summary>Rings at the end of the way; answers the light behind them.</summary>
    private static Image AddTarget(SceneObject bar)
    {
        var light = Ui.Box(bar, "Hit", End(1, 190), ScreenLook.Sun.WithAlpha(0.8f), BoxStyle.Round);
        light.Softness = 60;
        light.Enabled = false;
        Ui.Box(
            bar,
            "Rim",
            End(1, 104),
            new BoxStyle
            {
                Fill = Color.White,
                Border = ScreenLook.Ink,
                BorderWidth = 8,
                Radius = BoxStyle.Round,
            }
        );
        Ui.Box(bar, "Ring", End(1, 72), ScreenLook.Red, BoxStyle.Round);
        Ui.Box(bar, "Inner", End(1, 46), Color.White, BoxStyle.Round);
        Ui.Box(bar, "Bull", End(1, 24), ScreenLook.Red, BoxStyle.Round);
        return light;
    }
}

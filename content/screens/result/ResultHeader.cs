namespace GameContent;

/// <summary>
/// The upper part of the result screen: whether the player has won, how far the vehicle got, and how far it was from the target.
/// </summary>
internal static class ResultHeader
{
    /// <summary>Distance from the top of the distance label to the progress bar or the check marks below it, in pixels.</summary>
    public const float BarTop = 158;

    /// <summary>Distance from the top of the distance label to the text that explains what was missing, in pixels.</summary>
    public const float LineTop = 228;

    /// <summary>Size of each text below the distance, in pixels.</summary>
    private static readonly Vector2 NoteSize = new(940, 56);

    /// <summary>Editions in which a well-timed action helps more than upgrades.</summary>
    private static readonly EditionSet TellsSkill = new(MultiProjectTypeEnum.Gorvatch, MultiProjectTypeEnum.Quenvoss);

    /// <summary>Adds title, distance and record.</summary>
    /// <returns>The distance, and a column of notes below it.</returns>
    public static (SceneObject Distance, SceneObject Notes) Add(SceneObject sums, ResultScreenManager page)
    {
        page.titleTxt = ScreenLook.Text(sums, "Title", Place.Top(0, 0, 940, 110), "", 92, outline: 12);
        page.titleTxt.Color = ScreenLook.Sun;
        var distance = Ui.Group(sums, "Way", Place.Top(0, 96, 1080, 290));
        page.distanceAnim = ResultScreen.HiddenPanel(ScreenLook.Appear(distance));
        var line = Ui.Row(distance, "Distance", Place.Top(0, 0, 1000, 150), spacing: 20);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        page.distanceTxt = ScreenLook.Number(line.Object, "Value", Place.Sized(500, 150), 142, outline: 13);
        if (!ResultScreen.CountsPercent.HasCurrent)
            ScreenLook.Number(line.Object, "Unit", Place.Sized(150, 150), 96, outline: 13).Text = "m";
        var notes = Ui.Column(distance, "Notes", Place.Top(0, LineTop + NoteSize.Y, NoteSize.X, 2 * NoteSize.Y)).Object;
        page.hiscoreTxt = ScreenLook.Text(
            Ui.Group(notes, "Record", Place.Sized(NoteSize.X, NoteSize.Y)),
            "Best",
            Place.Fill(),
            "",
            44,
            outline: 7
        );
        // Some editions use markup to colour the number.
        page.hiscoreTxt.RichText = true;
        page.hiscoreAnim = ResultScreen.HiddenPanel(page.hiscoreTxt.Object, GuiRectAnim.AnimDirection.right);
        return (distance, notes);
    }

    /// <summary>Adds the bar that shows the progress toward the target, and the remaining distance.</summary>
    public static void AddBar(SceneObject distance, SceneObject notes, ResultScreenManager page)
    {
        var bar = Ui.Box(distance, "Bar", Place.Top(0, BarTop, 780, 60), ScreenLook.Bar.Track).Object;
        var fill = Ui.Box(bar, "Fill", Place.Fill(ScreenLook.Bar.Track.BorderWidth), ScreenLook.Bar.Fill);
        fill.Mode = ImageMode.Filled;
        page.progressBarImageFill = fill;
        page.barPointer0 = Ui.Group(bar, "From", EndOfBar(0, 0)).Transform;
        page.barPointer1 = Ui.Group(bar, "To", EndOfBar(1, 0)).Transform;
        page.barTargetEnabled = AddTarget(bar);
        var pointer = Ui.Group(bar, "Pointer", EndOfBar(0, ScreenLook.Bar.KnobSize));
        page.barPointer = pointer.Transform;
        page.barPointerNormal = Ui.Box(pointer, "Going", Place.Fill(), ScreenLook.Bar.Knob).Object;
        page.barPointerCrash = AddCross(pointer);
        if (!ResultScreen.CountsPercent.HasCurrent)
            AddDistanceLeft(distance, page);
        // Players can't steer upward. After a run that was too low, this note tells them that speed gains height.
        var help = ScreenLook.Text(notes, "Help", Place.Sized(NoteSize.X, NoteSize.Y), "speed_lifts", 44, outline: 7);
        help.Color = ScreenLook.Sun;
        help.Transform.SetAsFirstSibling();
        if (Levels.ProductEdition.HasCurrent)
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

    private static void AddDistanceLeft(SceneObject distance, ResultScreenManager page)
    {
        var place = Place.Top(0, LineTop, NoteSize.X, NoteSize.Y);
        page.distanceLeftText = ScreenLook.Text(distance, "Left", place, "way_left", 44, outline: 7);
        // This component has to be active before the result is shown, so it is added to the screen's root object, which is always active.
        var miss = page.Object.Add<MissReason>();
        miss.left = page.distanceLeftText;
        miss.reason = ScreenLook.Text(distance, "Missed", place, "way_below", 44, outline: 7);
    }

    /// <summary>A place centred on one end of the bar.</summary>
    private static Place EndOfBar(float side, float size)
    {
        var anchor = new Vector2(side, 0.5f);
        return new Place(anchor, anchor, new Vector2(0.5f), Vector2.Zero, new Vector2(size));
    }

    /// <summary>Adds a cross that marks where a run ended short of the target.</summary>
    private static SceneObject AddCross(SceneObject pointer)
    {
        var cross = Ui.Box(pointer, "Ended", Place.Fill(), ScreenLook.Bar.Knob with { Fill = ScreenLook.Ink }).Object;
        foreach (var turn in new[] { 45, -45 })
            Ui.Box(cross, "Stroke", Place.Middle(0, 0, 38, 10), Color.White, BoxStyle.Round).Transform.LocalEuler = new Vector3(0, 0, turn);
        return cross;
    }

    /// <summary>Adds the target at the end of the bar. Returns the light behind it.</summary>
    private static Image AddTarget(SceneObject bar)
    {
        var light = Ui.Box(bar, "Hit", EndOfBar(1, 190), ScreenLook.Sun.WithAlpha(0.8f), BoxStyle.Round);
        light.Softness = 60;
        light.Enabled = false;
        Ui.Box(
            bar,
            "Rim",
            EndOfBar(1, 104),
            new BoxStyle
            {
                Fill = Color.White,
                Border = ScreenLook.Ink,
                BorderWidth = 8,
                Radius = BoxStyle.Round,
            }
        );
        Ui.Box(bar, "Ring", EndOfBar(1, 72), ScreenLook.Red, BoxStyle.Round);
        Ui.Box(bar, "Inner", EndOfBar(1, 46), Color.White, BoxStyle.Round);
        Ui.Box(bar, "Bull", EndOfBar(1, 24), ScreenLook.Red, BoxStyle.Round);
        return light;
    }
}

namespace GameContent;

/// <summary>
/// For levels with several targets in a row: shows which target is next, and on the result screen also how many targets are left in this
/// level.
/// </summary>
internal static class TargetsRow
{
    private const float MarkSize = 74;
    private const float MarkSpacing = 104;

    /// <param name="distance">
    /// The label that shows the distance flown. The row of targets is below it, in place of the progress bar.
    /// </param>
    public static void AddTo(ResultScreenManager page, SceneObject distance, int count)
    {
        page.useNextLevelProgressAnim = true;
        var row = AddRow(won: true);
        var bar = page.levelVariantBar = row.Add<LevelVariantBar>();
        bar.targetAnims = new AnimatedObject[count];
        // The bar also marks the current target, so a lost run has a row of its own.
        var lost = AddRow(won: false);
        var marks = lost.Add<TargetMarks>();
        marks.hit = new SceneObject[count];
        for (var i = 0; i < count; i++)
        {
            bar.targetAnims[i] = AddTarget(row, Place.Left(i * MarkSpacing, 0, MarkSize, MarkSize));
            marks.hit[i] = AddMark(lost, Place.Left(i * MarkSpacing, 0, MarkSize, MarkSize));
        }
        bar.levelImages = [AddNextLevel(row), AddNextLevel(lost)];
        ScreenLook
            .Text(distance, "AllHit", Place.Top(0, ResultHeader.LineTop, 900, 60), "all_targets_hit", 50, outline: 8)
            .Object.Add<OnlyWhenWon>()
            .atLast = true;

        SceneObject AddRow(bool won)
        {
            var targets = Ui.Group(distance, "Targets", Place.Top(0, ResultHeader.BarTop - 8, (count + 1) * MarkSpacing, MarkSize));
            targets.Add<OnlyWhenWon>().won = won;
            return targets;
        }

        Image AddNextLevel(SceneObject targets) =>
            Sheet.Picture(targets, "Next", Place.Left(count * MarkSpacing, 0, MarkSize * 1.25f, MarkSize * 1.25f), null);
    }

    private static AnimatedObject AddTarget(SceneObject row, Place place)
    {
        var pop = AddMark(row, place).Add<AnimatedObject>();
        pop.animDuration = 0.5f;
        pop.useScale = true;
        pop.useIndependentTime = true;
        pop.scaleCurve = Curve.Lines((0, 0), (0.25f, 1.3f), (0.4f, 0.9f), (0.5f, 1));
        return pop;
    }

    /// <summary>
    /// Adds a counter to the menu, between coins and level number: it shows which target is next, and which ones have
    /// been hit.
    /// </summary>
    public static void AddCounter(int count)
    {
        var pill = Ui.Box(
            Ui.Canvas("Canvas-Targets", order: 11),
            "Targets",
            Place.Top(27, 40, 308, 170),
            ScreenLook.Pill with
            {
                Radius = 50,
            }
        );
        pill.TakesPointer = false;
        ScreenLook.Slide(pill.Object, GuiRectAnim.AnimDirection.up).hideImmediatelyAtAwake = true;
        pill.Object.Add<CommonBoardElement>().showOnBoards = [Board.playMenu];
        pill.Object.Add<LevelVariantText>().variantTxt = ScreenLook.Text(pill.Object, "Text", Place.Top(0, 4, 272, 72), "", 46);
        var marks = pill.Object.Add<TargetMarks>();
        marks.hit = new SceneObject[count];
        for (var i = 0; i < count; i++)
            marks.hit[i] = AddMark(pill.Object, Place.Bottom((i - (count - 1) / 2f) * 0.85f * MarkSpacing, 16, MarkSize, MarkSize));
    }

    private static SceneObject AddMark(SceneObject row, Place place)
    {
        var rim = Ui.Box(
            row,
            "Target",
            place,
            new BoxStyle
            {
                Fill = ScreenLook.Track,
                Border = ScreenLook.Ink,
                BorderWidth = 6,
                Radius = BoxStyle.Round,
            }
        );
        rim.TakesPointer = false;
        var hit = Ui.Box(rim.Object, "Hit", Place.Fill(6), ScreenLook.Sun, BoxStyle.Round).Object;
        Sheet.Picture(hit, "Check", Place.Fill(10), MenuIcons.Check);
        return hit;
    }
}

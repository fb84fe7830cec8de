/*
 * Creates the PointsManager for a run and hands it the texts and panels through which it shows
 * scores. Trick and distance scores share one panel inside a PaymentMover, drifting has a fixed
 * panel at the top, and single hits use a set of labels made in advance. The sum of the pay has a
 * mover of its own. Both movers read the size of their text each frame through a width delegate,
 * where 0 means that nothing is shown.
 */
using Palvane.Localization;

namespace GameContent;

/// <summary>The scores of a run: tricks, drifting, and the pay for hits.</summary>
internal static class PointsDisplay
{
    private const int HitLabels = 14;

    /// <param name="gauges">The gauges for speed and boost, which are hidden while the title of a hit is shown.</param>
    public static void Build(BoardAnim board, PaymentPlaces places, (float Metre, float Hit) pay, CanvasGroup gauges)
    {
        // The manager isn't part of a screen, because it must also work while the screens are hidden for a recording. A run ends only after
        // the manager has shown the last score.
        var points = new SceneObject("PointsManager").Add<PointsManager>();
        // As a .NET number format, this turns 1500 into +1,500 and 0 into +0.
        points.stringForamt = "+#,0";
        points.useAirTimeInsteadDrift = false;
        Score(points, PointsType.barrelRolls, 40);
        Score(points, PointsType.frontFlips, 40);
        Score(points, PointsType.backFlips, 40);
        Score(points, PointsType.drift, 2);
        Score(points, PointsType.totalDistance, pay.Metre);
        Score(points, PointsType.hit, pay.Hit);

        var scores = AddLayer(board.Object, "Scores");
        var crest = PaymentMover.Build(scores.Object, "Crest", places.Score, places.Won);
        // In other editions aloft stays null, so the mover keeps the text at its upper place
        // during the flight.
        if (Levels.ProductEdition.HasCurrent)
            crest.aloft = PaymentPlaces.InSky;
        (points.notificationAnim, points.notificationTxtLabel, points.notificationTxtValue) = AddPanel(
            crest.Object,
            RunText.Score,
            Place.Fill()
        );
        crest.words = points.notificationTxtLabel;
        crest.number = points.notificationTxtValue;
        var panel = points.notificationAnim.Get<CanvasGroup>()!;
        var label = points.notificationTxtLabel;
        var value = points.notificationTxtValue;
        // The mover takes 0 as the end of a text and restarts its display time. Otherwise it gets
        // the unscaled width of the wider text: 440 in InSky becomes 440 * 1.25 = 550, which
        // exceeds the maximum of 480, so the scale drops from 0.95 to about 0.87.
        crest.width = () => panel.Alpha > 0 ? Math.Max(label.PreferredWidth, value.PreferredWidth) : 0;
        (points.driftNotificationAnim, points.driftNotificationTxtLabel, points.driftNotificationTxtValue) = AddPanel(
            scores.Object,
            RunText.Phase,
            RunTexts.Top
        );
        var singles = AddLayer(board.Object, "Hits");
        points.hitNotificationAnimBuffer = new HitPointAnim[HitLabels];
        for (var i = 0; i < HitLabels; i++)
            points.hitNotificationAnimBuffer[i] = AddHitLabel(singles.Object, i);
        AddSum(board.Object, points, singles, places.Sum);
        TargetTitle.Build(board.Object, scores, gauges);
    }

    private static void AddSum(SceneObject board, PointsManager points, CanvasGroup singles, PaymentPlace place)
    {
        // The sum has the same place after a win as after a hit. Words and number stay unset, so
        // the mover scales only the holder, never the text itself.
        var crest = PaymentMover.Build(board, "Sum", place, place);
        var text = ScreenLook.Number(crest.Object, "Value", Place.Sized(490, 166), 150, outline: 18);
        text.Color = ScreenLook.Sun;
        // Includes the text's own scale, because the mover knows only the scale of the holder.
        crest.width = () => text.Enabled ? text.PreferredWidth * text.Transform.LocalScale.X : 0;
        var sum = text.Object.Add<RunningSum>();
        sum.points = points;
        sum.text = text;
        sum.singles = singles;
    }

    private static CanvasGroup AddLayer(SceneObject board, string name)
    {
        var layer = Ui.Group(board, name, Place.Fill()).Add<CanvasGroup>();
        // The layer fills the screen, so it must let touches through to what lies behind it.
        layer.BlocksPointer = false;
        return layer;
    }

    private static void Score(PointsManager points, PointsType type, float coins)
    {
        // Both arrays are indexed by the numeric value of the type. Types that are not passed here
        // keep the manager's own settings.
        points.enabledPointsType[(int)type] = true;
        points.pointsToCoinsFactor[(int)type] = coins;
    }

    private static (GuiRectAnim Panel, UiText Label, UiText Value) AddPanel(SceneObject board, RunText text, Place place)
    {
        var panel = Ui.Group(board, text.ToString(), place);
        var label = ScreenLook.Text(panel, "Label", Place.Top(0, 0, 440, 66), "", 60, outline: 9);
        label.Wrapping = WrapMode.NotAllowed;
        var value = ScreenLook.Number(panel, "Value", Place.Bottom(0, 0, 440, 96), 96, outline: 13);
        value.Color = ScreenLook.Sun;
        var still = ScreenLook.Appear(panel, wait: 0.15f, text);
        still.hideImmediatelyAtAwake = true;
        // Needs the FadeInPlace to be on the panel already, so this has to come after Appear.
        panel.Get<FadeInPlace>()!.stays = 0.2f;
        return (still, label, value);
    }

    /// <summary>Adds a label for a hit. The labels are spread around the place of the hit, because many hits come at once.</summary>
    public static HitPointAnim AddHitLabel(SceneObject board, int number)
    {
        // Each label is turned 2.4 radians, about 137.5 degrees, from the one before, so
        // neighbours in the buffer land on different sides.
        var (sin, cos) = MathF.SinCos(number * 2.4f);
        var holder = Ui.Group(board, "Hit", Place.Sized(0, 0));
        // The distance cycles through 60, 115 and 170, and the horizontal part is stretched by 1.3
        // because the labels are wider than high. Number 0 lands at (78, 0), number 1 at about
        // (-110, 78).
        var distance = 60 + number % 3 * 55;
        var text = ScreenLook.Number(holder, "Points", Place.Middle(cos * distance * 1.3f, sin * distance, 400, 110), 70, outline: 10);
        text.Color = ScreenLook.Sun;
        var label = holder.Add<HitPointAnim>();
        label.txt = text;
        label.speed = 1.6f;
        holder.Add<ShrinkingLabel>().text = text;
        holder.SetActive(false);
        return label;
    }
}

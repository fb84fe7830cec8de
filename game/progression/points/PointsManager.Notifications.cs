using System.Globalization;
using static Game.UiTexts;

namespace Game;

// The part of the points manager that shows the scores of a run one after another. Several scores of one kind in a row are shown as one.
public sealed partial class PointsManager
{
    private const float FastPanel = 4.5f;
    private const float TimePerWaiting = 0.66f;
    private const float QuickAfterWin = 0.15f;

    private readonly Queue<PointsNotification> pointsNotificationQueue = new();
    private float notificationAnimSpeed;
    private int currentPointsMultiplier = 1;
    private bool speedUp;
    private bool allowSkipNotifications;
    private bool itsFromSkip;
    private int _shownPhase = -1;

    /// <summary>Whether scores are still being shown. The end of the run waits for them.</summary>
    public bool pointsNotificationCorutineRunning { get; private set; }

    public PointsType currentShownNotificationType { get; private set; } = PointsType.none;

    private string Written(int value) => value.ToString(stringForamt, CultureInfo.CurrentCulture);

    private void ShowDriftNotification()
    {
        if (driftNotificationAnim.OrNone() is not { show: false } panel || !IsOn(TimedType))
            return;
        SetText(driftNotificationTxtLabel, PointLabelString(TimedType, true));
        SetText(driftNotificationTxtValue, "");
        _shownPhase = -1;
        panel.Show();
        SfxManager.Instance?.PlaySound(ClipType.pointsShow);
    }

    private void HideDriftNotification()
    {
        if (driftNotificationAnim.OrNone() is not { show: true } panel)
            return;
        panel.Hide();
        SfxManager.Instance?.PlaySound(ClipType.pointsHide);
    }

    private void ShowPointsNotification(PointsType type, int value)
    {
        if (!IsOn(type) || type is PointsType.airTime or PointsType.hit or PointsType.drift)
            return;
        pointsNotificationQueue.Enqueue(new PointsNotification(type, value));
        if (pointsNotificationCorutineRunning)
            return;
        pointsNotificationCorutineRunning = true;
        currentPointsMultiplier = 1;
        StartRoutine(ShowPointsNotificationCor());
    }

    private IEnumerator ShowPointsNotificationCor()
    {
        var slowness = 1f;
        if (ResultEditions.PaysByLevel.HasCurrent)
        {
            yield return Wait.EndOfFrame;
            if (GameManager.win)
                slowness = QuickAfterWin;
        }
        while (pointsNotificationQueue.TryDequeue(out var score))
        {
            currentShownNotificationType = score.pointsType;
            var coins = Amount.Of((long)score.txtVal * currentPointsMultiplier);
            if (itsFromSkip || allowSkipNotifications && !notSkippablePointsTypes.Contains(score.pointsType))
            {
                currentPointsMultiplier = 1;
                AddReward(coins);
                continue;
            }
            ShowScore(score.pointsType, coins);
            var end = Time.Now + slowness * (!speedUp ? 2 : itsFromSkip ? 0.5f : 1);
            do
                yield return null;
            while (!IsStreak(score.pointsType) && Time.Now < end - TimePerWaiting * pointsNotificationQueue.Count);
            if (IsStreak(score.pointsType))
            {
                // If the next score is of the same kind, don't pay yet. The last score of the series pays for all of them.
                currentPointsMultiplier++;
                continue;
            }
            AddReward(coins);
            notificationAnim.OrNone()?.Hide();
            SfxManager.Instance?.PlaySound(ClipType.pointsHide);
            currentPointsMultiplier = 1;
            yield return Wait.RealSeconds(0.25 * slowness);
        }
        pointsNotificationCorutineRunning = false;
        currentShownNotificationType = PointsType.none;
    }

    private bool IsStreak(PointsType type) => pointsNotificationQueue.TryPeek(out var next) && next.pointsType == type;

    private void ShowScore(PointsType type, int coins)
    {
        var label = PointLabelString(type, true);
        if (currentPointsMultiplier > 1)
            label = string.Create(CultureInfo.InvariantCulture, $"{label} x{currentPointsMultiplier}");
        SetText(notificationTxtLabel, label);
        SetText(notificationTxtValue, Written(coins));
        notificationAnim.OrNone()?.Show();
        SfxManager.Instance?.PlaySound(ClipType.pointsShow);
    }

    /// <summary>
    /// Speeds up the display of the remaining scores when a run is about to end. The run ends only after this display.
    /// </summary>
    public void SetSpeedUp(bool state, bool skipNotifications, bool fromSkip)
    {
        speedUp = state;
        if (state)
        {
            allowSkipNotifications = skipNotifications;
            itsFromSkip = fromSkip;
        }
        notificationAnim.OrNone()?.speed = state ? FastPanel * notificationAnimSpeed : notificationAnimSpeed;
    }
}

/*
 * Mirrors the state of FortuneWheelPopup, which runs the countdown and reports its start, updates
 * and end through static events. OnCreated subscribes only to what the popup and the scene's
 * settings call for, and OnDestroyed removes the handlers. Separately from the countdown, a
 * notification is re-evaluated whenever the popup hides or a watched wallet changes.
 */
namespace Game;

/// <summary>Shows the time until the next free spin on the play menu, and opens the wheel of fortune.</summary>
public sealed class FortuneUnlockTimer : BehaviourSingleton<FortuneUnlockTimer>
{
    public SceneObject? timerContent;
    public SceneObject? timerDoneContent;
    public AnimatedObject?[] doneAnimations = [];
    public UiText?[] timerTxts = [];
    public Image?[] timerImages = [];

    /// <summary>
    /// Whether <see cref="notificationContent"/> is visible while the player has enough coins for a spin. The next field does the same for
    /// gems.
    /// </summary>
    public bool notificationCheckCoins;
    public bool notificationCheckGems;
    public SceneObject? notificationContent;

    /// <summary>
    /// Full length of the countdown, in the same unit as the times in the events; the images need
    /// it to work out their fill.
    /// </summary>
    private int unlockTimeInterval;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (FortuneWheelPopup.Instance is not { CanInitPopup: true } popup)
        {
            Object.SetActive(false);
            return;
        }
        if (popup.CanUseTimer)
        {
            unlockTimeInterval = popup.TimeIntervalForShow;
            FortuneWheelPopup.UnlockTimerStartEvent += UnlockTimerStart;
            FortuneWheelPopup.UnlockTimerEndEvent += UnlockTimerEnd;
            // The handlers still run while the object is inactive, which lets UnlockTimerStart
            // show it again.
            FortuneWheelPopup.UnlockTimerUpdateTimeEvent += UnlockTimerUpdate;
            // Hide the timer until the countdown starts.
            Object.SetActive(false);
        }
        // With nothing to show or hide, the wallet and popup events are not needed.
        if (notificationContent == null)
            return;
        FortuneWheelPopup.HideEvent += UpdateNotificationContent;
        if (notificationCheckCoins)
            CoinsManager.CoinsChangedEvent += CoinsChanged;
        if (notificationCheckGems)
            CoinsManager.GemsChangedEvent += GemsChanged;
        UpdateNotificationContent();
    }

    protected override void OnDestroyed()
    {
        // Static events would otherwise keep calling this destroyed component. Removing a handler
        // that was never added does nothing, so the conditions of OnCreated need not be repeated.
        FortuneWheelPopup.UnlockTimerStartEvent -= UnlockTimerStart;
        FortuneWheelPopup.UnlockTimerEndEvent -= UnlockTimerEnd;
        FortuneWheelPopup.UnlockTimerUpdateTimeEvent -= UnlockTimerUpdate;
        FortuneWheelPopup.HideEvent -= UpdateNotificationContent;
        CoinsManager.CoinsChangedEvent -= CoinsChanged;
        CoinsManager.GemsChangedEvent -= GemsChanged;
    }

    public void CoinsChanged(uint oldValue, uint newValue) => UpdateNotificationContent();

    public void GemsChanged(uint oldValue, uint newValue) => UpdateNotificationContent();

    public void UpdateNotificationContent()
    {
        var popup = FortuneWheelPopup.Instance;
        // A currency counts only if its own check is set, and one affordable currency is enough.
        // Without a popup the notification is hidden.
        notificationContent.OrNone()?.SetActive(
            popup is not null && (notificationCheckCoins && popup.CanUseForCoins || notificationCheckGems && popup.CanUseForGems));
    }

    public void UnlockTimerStart(int time)
    {
        // Fills in the new time before the object appears, so that no old text is seen.
        UnlockTimerUpdate(time);
        foreach (var anim in doneAnimations)
            anim.OrNone()?.SetStartPosition();
        timerContent.OrNone()?.SetActive(true);
        timerDoneContent.OrNone()?.SetActive(false);
        Object.SetActive(true);
    }

    public void UnlockTimerUpdate(int time)
    {
        var text = TimeUtils.GetTimeString(time);
        foreach (var label in timerTxts)
            UiTexts.SetText(label, text);
        // The images fill up as time runs out: with an interval of 3600 and 900 left, the fill is
        // 0.75. The cast prevents integer division, which would drop the fraction.
        foreach (var image in timerImages)
            image.OrNone()?.FillAmount = 1 - (float)time / unlockTimeInterval;
    }

    public void UnlockTimerEnd(int time)
    {
        timerContent.OrNone()?.SetActive(false);
        timerDoneContent.OrNone()?.SetActive(true);
        foreach (var anim in doneAnimations)
            anim.OrNone()?.Enable();
    }

    public void Clicked()
    {
        SfxManager.PlayClick();
        FortuneWheelPopup.Instance?.Show();
    }
}

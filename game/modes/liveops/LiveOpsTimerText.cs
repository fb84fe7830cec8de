/*
 * Switches between two groups of objects, depending on whether LiveOpsTimer still makes the player
 * wait. While it does, the timer's static events update the text and finally bring back the normal
 * content.
 */
namespace Game;

/// <summary>Shows on the play menu either the button for the bonus mode or the time until that mode opens.</summary>
public sealed class LiveOpsTimerText : Component
{
    public UiText? timerText;
    public SceneObject?[] timerContent = [];
    public SceneObject?[] normalContent = [];

    protected override void OnCreated()
    {
        // A missing timer counts as unlocked. In both cases there is nothing to wait for, so no
        // events are subscribed.
        if (LiveOpsTimer.Instance is not { LiveOpsUnlocked: false } timer)
        {
            UnlockLiveOps();
            return;
        }
        LockLiveOps(timer.TimeToUnlockString);
        LiveOpsTimer.UnlockedLiveOpsTimeStringUpdateEvent += UpdateTime;
        LiveOpsTimer.UnlockedLiveOpsEvent += UnlockLiveOps;
    }

    protected override void OnDestroyed()
    {
        // The events are static and would keep calling this object after its destruction. Removing
        // a handler that was never added does nothing.
        LiveOpsTimer.UnlockedLiveOpsTimeStringUpdateEvent -= UpdateTime;
        LiveOpsTimer.UnlockedLiveOpsEvent -= UnlockLiveOps;
    }

    public void UnlockLiveOps() => SetLocked(false);

    public void LockLiveOps(string timeString)
    {
        SetLocked(true);
        UpdateTime(timeString);
    }

    private void SetLocked(bool locked)
    {
        timerContent.SetActive(locked);
        normalContent.SetActive(!locked);
    }

    public void UpdateTime(string timeString) => UiTexts.SetText(timerText, timeString);

    public void EnableLiveOps() => LiveOpsTimer.Instance?.EnableLiveOps();

    public void TryUnlockForVideo() => QvPluginsBinding.Instance?.ShowVideo(BonusType.live_ops_unlocked);
}

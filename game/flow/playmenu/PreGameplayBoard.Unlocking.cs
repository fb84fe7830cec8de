using System.Globalization;

namespace Game;

// Unlocks the buttons with which the player starts the run, separately for each level.
public sealed partial class PreGameplayBoard
{
    private const double NewButtonShows = 2.25;

    private int buttonIndexToUnlock;

    /// <summary>Raised when a button is unlocked, for listeners that are set in the scene.</summary>
    public SceneEvent OnButtonUnlockedEvent = new();

    public static event Action<int>? OnButtonUnlockEvent;

    public bool IsButtonUnlocked(int index) =>
        index == 0 || !HudEnabled || QvPluginsBinding.isInReview || Preferences.Get(UnlockKey(index), 0) == 1;

    /// <summary>Whether the button looks unlocked, because its badge is hidden or missing.</summary>
    public bool IsButtonUnlockedVisually(int index) =>
        index == 0 || !HudEnabled || index >= adBadges.Length || adBadges[index] == null || !adBadges[index]!.ActiveSelf;

    /// <param name="force">
    /// Whether the player has already earned the button by hitting a crate. Otherwise the player has to watch a video.
    /// </param>
    public void UnlockButton(int index, bool force)
    {
        buttonIndexToUnlock = index;
        if (!force)
        {
            QvPluginsBinding.Instance?.ShowVideo(BonusType.specialHit);
            return;
        }
        UnlockedButtonCompleted();
        StartRoutine(ShowNewButton(index));
    }

    private IEnumerator ShowNewButton(int index)
    {
        if (index >= preGameplayButtonsGuiAnims.Length)
            yield break;
        var slide = preGameplayButtonsGuiAnims[index];
        if (slide.Below<Button>() is { } button)
            button.Enabled = false;
        // Activates the new button, because in the first run all buttons but one are inactive.
        slide.Object.SetActive(true);
        slide.Show();
        newAvailableLabel.OrNone()?.Show();
        yield return Wait.RealSeconds(NewButtonShows);
        slide.Hide();
        newAvailableLabel.OrNone()?.Hide();
    }

    /// <summary>Called after the video was watched.</summary>
    public void UnlockedButtonCompleted()
    {
        var index = buttonIndexToUnlock;
        Preferences.Set(UnlockKey(index), 1);
        if (index < adBadges.Length)
            adBadges[index].OrNone()?.SetActive(false);
        KeepControlsHidden();
        OnButtonUnlockedEvent.Raise();
        if (buttonActionOnRV)
            PreButtonAction(index);
        OnButtonUnlockEvent?.Invoke(index);
    }

    public void UnlockedButtonFailedOrCanceled() => KeepControlsHidden();

    /// <summary>
    /// Hides the menu's controls now and twice more within a second, because the game may show them again after a video has closed.
    /// </summary>
    private void KeepControlsHidden()
    {
        HideControllsOnPlayMenuBoard();
        CallLater(HideControllsOnPlayMenuBoard, 0.25);
        CallLater(HideControllsOnPlayMenuBoard, 0.75);
    }

    private static string UnlockKey(int index) =>
        string.Create(CultureInfo.InvariantCulture, $"h{index}l{LevelSelectController.CurrentLevelIndex}");
}

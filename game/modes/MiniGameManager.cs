/*
 * Opens the mini-game if the current level's saved preference equals Unlocked, and otherwise
 * requests a video for the live_ops_unlocked bonus.
 */
using System.Globalization;

namespace Game;

/// <summary>The mini-games in the doctor's practice.</summary>
public class MiniGameManager : BehaviourSingleton<MiniGameManager>
{
    private const int Unlocked = 5;

    /// <summary>
    /// A level with no saved value reads as 0 and counts as locked.
    /// </summary>
    public bool IsMiniGameUnlocked =>
        Preferences.Get("Minigame_" + LevelSelectController.CurrentLevelIndex.ToString(CultureInfo.InvariantCulture), 0) == Unlocked;

    public void PlayMiniGameVideoButton()
    {
        if (IsMiniGameUnlocked)
            OpenMinigame();
        else
            QvPluginsBinding.Instance?.ShowVideo(BonusType.live_ops_unlocked);
    }

    public void OpenMinigame()
    {
    }

    public void StartMiniGame()
    {
    }
}

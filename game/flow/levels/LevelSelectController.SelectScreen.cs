namespace Game;

// The screen on which levels are selected, tried and unlocked.
public sealed partial class LevelSelectController
{
    private const int NoLevel = -1;
    private const int FirstLevelByVideo = 4;
    private const string VideoWatchedKey = "VideoWasWatchedForLevel_";

    private int _trylevelIndex = NoLevel;
    private int _unlockLevelIndexByVideo = NoLevel;
    private bool _unlockLevelByVideoFromResultPage;
    private Board _boardToBack = Board.playMenu;

    public static event LevelUnlocked? LevelUnlockedByVideoEvent;

    /// <summary>Index of the level that a video can unlock, or -1 outside the Chinese editions.</summary>
    public int VideoIndexToUnlockLevel
    {
        get
        {
            if (!MultiProjectTypeConfig.ItsChineseBuild)
                return NoLevel;
            var last = LastUnlockedLevelIndex;
            if (last < FirstLevelByVideo)
                return FirstLevelByVideo;
            return VideoWasWatchedForLevel(last) ? last + 1 : last;
        }
    }

    /// <summary>Whether the result screen offers the next level for a video.</summary>
    public bool CanShowVideoContentForUnlockNextLevel =>
        MultiProjectTypeConfig.ItsChineseBuild &&
        CurrentSelectedLevelIndex + 1 is var next && next < levelParameters.Length && next == VideoIndexToUnlockLevel;

    private void SubscribeBoards()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
    }

    private void UnsubscribeBoards()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    private void HandleBoardShow(Board board)
    {
        // A locked level can be tried only once, so forget the permission when its run starts. Missions don't count.
        if (board == Board.gamePlay && !GameManager.liveOps)
            SetTry(CurrentSelectedLevelIndex, false);
        else if (board == Board.levelSelect)
            OpenList();
        else if (board == Board.resultPage)
            PrepareNextLevel();
    }

    private void OpenList()
    {
        ShowBoard();
        PrepareLevelsAround();
    }

    /// <summary>Opens the screen on which levels are selected, and remembers the previous screen.</summary>
    public void ShowBoard()
    {
        _boardToBack = BoardManager.Instance?.CurrentBoard ?? Board.playMenu;
        if (_boardToBack == Board.levelSelect)
            _boardToBack = GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;
    }

    public void HideBoard() => BoardManager.Instance?.ShowBoard(_boardToBack);

    public void ButtonBack()
    {
        SfxManager.PlayClick();
        HideBoard();
    }

    public void ButtonLevel(int levelIndex)
    {
        if (IsLevelUnlockedTemporary(levelIndex))
        {
            SfxManager.PlayClick();
            HoldForOneRun(levelIndex);
            HideBoard();
            LoadCurrentLevel();
        }
        else if (IsLevelUnlocked(levelIndex))
        {
            SfxManager.PlayClick();
            SetCurrentLevel(levelIndex);
            HideBoard();
            if (useHardResetOnButton)
                GameManager.Instance?.RestartLevel();
            else
                LoadCurrentLevel();
        }
    }

    public bool IsLevelUnlockedTemporary(int levelIndex) =>
        (uint)levelIndex < Math.Min(levelParameters.Length, videoTryAvailable.Length) && videoTryAvailable[levelIndex];

    public bool CanTryLevelByVideo(int levelIndex) => !IsLevelUnlocked(levelIndex) && !IsLevelUnlockedTemporary(levelIndex);

    public void TryLevelByVideo(int levelIndex)
    {
        _trylevelIndex = CanTryLevelByVideo(levelIndex) ? levelIndex : NoLevel;
        if (_trylevelIndex != NoLevel)
            QvPluginsBinding.Instance?.ShowVideo(BonusType.try_level);
    }

    public void TryLevelByVideoSuccess()
    {
        if (_trylevelIndex == NoLevel)
            return;
        SetTry(_trylevelIndex, true);
        EventManager.LogTryLevelForVideoEvent(_trylevelIndex);
        HoldForOneRun(_trylevelIndex);
        HideBoard();
        LoadCurrentLevel();
        _trylevelIndex = NoLevel;
    }

    public void CancelTryLevelByVideo() => _trylevelIndex = NoLevel;

    public void UnlockLevelByVideo(int levelIndex, bool itsFromResultPage)
    {
        _unlockLevelIndexByVideo = levelIndex;
        _unlockLevelByVideoFromResultPage = itsFromResultPage;
        QvPluginsBinding.Instance?.ShowVideo(BonusType.unlock_level);
    }

    public void TryUnlockNextLevelByVideo() => UnlockLevelByVideo(CurrentSelectedLevelIndex + 1, itsFromResultPage: true);

    /// <summary>
    /// Lets the player play a locked level, because he has watched a video for it. The level only stays unlocked if he wins it.
    /// </summary>
    public void UnlockLevelByVideoSuccess()
    {
        var index = _unlockLevelIndexByVideo;
        if (index == NoLevel)
            return;
        VideoWasWatchedForLevelSuccess(index);
        EventManager.LogUnlockLevelForVideoEvent(index);
        LevelUnlockedByVideoEvent?.Invoke(index, levelParameters[index].sceneName);
        if (_unlockLevelByVideoFromResultPage)
        {
            ResultScreenManager.Instance?.ButtonNextLevelForVideoSuccess();
        }
        else
        {
            SetCurrentLevel(index);
            HideBoard();
            LoadCurrentLevel();
        }
        _unlockLevelIndexByVideo = NoLevel;
    }

    public void CancelUnlockLevelByVideo() => _unlockLevelIndexByVideo = NoLevel;

    public bool VideoWasWatchedForLevel(int levelIndex) => Preferences.Get(VideoWatchedKey + Id(levelIndex), 0) == 1;

    public void VideoWasWatchedForLevelSuccess(int levelIndex) => Preferences.Set(VideoWatchedKey + Id(levelIndex), 1);

    /// <summary>Selects a level without saving it. The next load of the main scene returns to the previous level.</summary>
    private void HoldForOneRun(int levelIndex) => _prefsID = levelParameters[levelIndex].prefsID;

    private static void SetTry(int levelIndex, bool available)
    {
        if (levelIndex < videoTryAvailable.Length)
            videoTryAvailable[levelIndex] = available;
    }
}

using Game;

namespace UI.LevelSelect;

/// <summary>Creates the buttons for all levels from one template, and shows on them which levels are unlocked.</summary>
public sealed class LevelSelectPanel : Component
{
    /// <summary>Index of the level to which the list scrolls when the select screen opens next, or -1 for none.</summary>
    public static int ShowSliderOnID = -1;

    /// <summary>How fast each button slides in, depending on its index in the list.</summary>
    public Curve guiSpeedCurve = Curve.EaseInOut(0, 0.7f, 10, 0.2f);

    /// <summary>The first button, and the template of the others.</summary>
    public LevelSelectButton? originButton;

    private LevelSelectController? levelManager;
    private LevelSelectButton[] levelButtons = [];
    private ScrollView? scrollRect;

    protected override void OnCreated()
    {
        scrollRect = Below<ScrollView>(inactive: true);
        originButton.OrNone()?.Object.SetActive(false);
        LevelSelectController.InitializedEvent += LevelControllerInitialized;
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.InitializedEvent -= LevelControllerInitialized;
        LevelSelectController.LevelUnlockedEvent -= LevelUnlocked;
        LevelSelectController.LevelUnlockedByVideoEvent -= LevelUnlockedByVideo;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
    }

    public void ClickBackButton() => levelManager.OrNone()?.ButtonBack();

    public void RefreshButtons()
    {
        foreach (var button in levelButtons)
            Refresh(button, force: false);
    }

    public void ForceRefreshButtons()
    {
        foreach (var button in levelButtons)
            Refresh(button, force: true);
    }

    private void LevelControllerInitialized()
    {
        LevelSelectController.InitializedEvent -= LevelControllerInitialized;
        if (LevelSelectController.Instance is not { } levels || originButton == null)
            return;
        levelManager = levels;
        ShowSliderOnID = levels.CurrentSelectedLevelIndex;
        BuildButtons(levels);
        Above<BoardAnim>()?.RefreshAdditionalContent(false);
        RefreshButtons();
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
        LevelSelectController.LevelUnlockedEvent += LevelUnlocked;
        LevelSelectController.LevelUnlockedByVideoEvent += LevelUnlockedByVideo;
    }

    private void BuildButtons(LevelSelectController levels)
    {
        var parameters = levels.LevelParameters;
        levelButtons = new LevelSelectButton[parameters.Length + 1];
        // Makes all copies first, because the template changes when it becomes the first button.
        for (var i = 0; i < levelButtons.Length; i++)
            levelButtons[i] = i == 0 ? originButton! : EngineObject.Copy(originButton!, originButton!.Transform.Parent);
        for (var i = 0; i < levelButtons.Length; i++)
        {
            if (i < parameters.Length)
                levelButtons[i].Init(i, parameters[i].sprite, false, levels.GetReachedStars(i));
            else
                levelButtons[i].Init(i, levels.ComingSoonSprite, true, 0);
            TilePlacing.Place(levelButtons[i], guiSpeedCurve.At(i));
        }
    }

    private void BoardShow(Board board)
    {
        if (board != Board.levelSelect)
            return;
        if (ShowSliderOnID != -1 && scrollRect != null)
        {
            scrollRect.VerticalPosition = 1 - ShowSliderOnID / (float)(levelButtons.Length - 1);
            ShowSliderOnID = -1;
        }
        RefreshButtons();
    }

    private void LevelUnlocked(int levelIndex, string levelName) => RefreshButtons();

    private void LevelUnlockedByVideo(int levelIndex, string levelName)
    {
        if ((uint)levelIndex < levelButtons.Length)
            Refresh(levelButtons[levelIndex], force: true);
    }

    /// <summary>Updates the state of a level's button. A level is completed when the next one is unlocked.</summary>
    private void Refresh(LevelSelectButton button, bool force)
    {
        if (levelManager == null)
            return;
        var index = button.Index;
        var unlocked = levelManager.IsLevelUnlocked(index);
        var tried = levelManager.IsLevelUnlockedTemporary(index);
        var completed = levelManager.IsLevelUnlocked(index + 1);
        if (force)
            button.SetForceButtonState(unlocked, tried, completed);
        else
            button.SetButtonState(unlocked, tried, completed);
    }
}

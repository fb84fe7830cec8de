namespace UI.LevelSelect;

/// <summary>Marks a level on the select screen as new.</summary>
public sealed class LevelSelectButtonBadge : Component
{
    public List<SceneObject> badgeObjects = [];

    private int levelIndex = -1;

    protected override void OnCreated()
    {
        if (badgeObjects.Count == 0)
            return;
        LevelSelectPanelBadge.InitializeLevelButtonBadgeEvent += Refresh;
        LevelSelectPanelBadge.LevelButtonBadgeEvent += LevelButtonBadge;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        LevelSelectPanelBadge.InitializeLevelButtonBadgeEvent -= Refresh;
        LevelSelectPanelBadge.LevelButtonBadgeEvent -= LevelButtonBadge;
    }

    private void Refresh()
    {
        if (levelIndex == -1)
            levelIndex = Transform.Above<LevelSelectButton>()?.Index ?? -1;
        Show(levelIndex != -1 && LevelSelectPanelBadge.Instance?.CanShowLevelBadge(levelIndex) == true);
    }

    private void LevelButtonBadge(int index, bool enable)
    {
        if (index == levelIndex)
            Show(enable);
    }

    private void Show(bool shown)
    {
        foreach (var badge in badgeObjects)
            badge.SetActive(shown);
    }
}

namespace GameContent;

/// <summary>Marks the current level in the list of levels.</summary>
internal sealed class CurrentLevelMark : Component
{
    public LevelSelectButton level = null!;
    public SceneObject mark = null!;

    protected override void FrameStep() => mark.SetActive(level.Index == LevelSelectController.CurrentLevelIndex);
}

namespace GameContent;

internal sealed class CurrentLevelMark : Component
{
    public LevelSelectButton level = null!;
    public SceneObject mark = null!;

    protected override void FrameStep() => mark.SetActive(level.Index == LevelSelectController.CurrentLevelIndex);
}

namespace GameContent;

/// <summary>Shows in the list which level is played now.</summary>
internal sealed class MarksLevel : Component
{
    public LevelSelectButton level = null!;
    public SceneObject mark = null!;

    protected override void FrameStep() => mark.SetActive(level.Index == LevelSelectController.CurrentLevelIndex);
}

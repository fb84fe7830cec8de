using Palvane.Localization;

namespace GameContent;

/// <summary>Shows in the list which level is played now, and the number that it has above the menu.</summary>
internal sealed class MarksLevel : Component
{
    public LevelSelectButton level = null!;
    public SceneObject mark = null!;
    public Label title = null!;

    private int _numbered = -1;

    protected override void FrameStep()
    {
        mark.SetActive(level.Index == LevelSelectController.CurrentLevelIndex);
        if (_numbered == level.Index)
            return;
        _numbered = level.Index;
        title.SetParameter(0, LevelTitle.NumberOf(_numbered));
    }
}

using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Shows the number of the current level, or the current mission while one is played.</summary>
internal sealed class LevelTitle : Component
{
    public Label? title;
    public SceneObject? mission;

    protected override void OnCreated()
    {
        LevelSelectController.LevelLoadedEvent += Show;
        Show();
    }

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= Show;

    private void Show(string levelName, bool success, SceneObject[]? rootObjects) => Show();

    private void Show()
    {
        title!.Object.SetActive(!GameManager.liveOps);
        mission!.SetActive(GameManager.liveOps);
        // When the levels repeat, the numbering continues.
        var before = LevelSelectController.Instance is { } levels ? levels.TotalLoopCount * levels.levelParameters.Length : 0;
        title.SetParameter(0, (before + LevelSelectController.CurrentLevelIndex + 1).ToString(CultureInfo.InvariantCulture));
    }
}

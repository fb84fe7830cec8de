using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Names the current level, or leaves the place to the mission that is played instead.</summary>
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
        // After the last level the numbers go on.
        var before = LevelSelectController.Instance is { } levels ? levels.TotalLoopCount * levels.levelParameters.Length : 0;
        title.SetParameter(0, (before + LevelSelectController.CurrentLevelIndex + 1).ToString(CultureInfo.InvariantCulture));
    }
}

using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Names the current level.</summary>
internal sealed class LevelTitle : Component
{
    public Label? title;

    protected override void OnCreated()
    {
        LevelSelectController.LevelLoadedEvent += Show;
        Show();
    }

    protected override void OnDestroyed() => LevelSelectController.LevelLoadedEvent -= Show;

    private void Show(string levelName, bool success, SceneObject[]? rootObjects) => Show();

    private void Show() =>
        title!.SetParameter(0, (LevelSelectController.CurrentLevelIndex + 1).ToString(CultureInfo.InvariantCulture));
}

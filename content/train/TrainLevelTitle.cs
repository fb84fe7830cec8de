using Palvane.Localization;

namespace GameContent;

/// <summary>Shows the number of the level. The number keeps rising when the places of the train game repeat.</summary>
internal sealed class TrainLevelTitle : Component
{
    public Label? title;

    protected override void OnFirstFrame()
    {
        if (title != null && TrainGameManager.Instance is { } game)
            title.SetParameter(
                0,
                (TrainCourses.Round * TrainCourses.Count + game.currentLevelIndex + 1).ToString(
                    System.Globalization.CultureInfo.InvariantCulture
                )
            );
    }
}

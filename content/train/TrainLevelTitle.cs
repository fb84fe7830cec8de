/*
 * Puts the level's index plus one into the label's text on the first frame, so the first level
 * shows 1.
 */
using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Shows the number of the level.</summary>
internal sealed class TrainLevelTitle : Component
{
    public Label? title;

    protected override void OnFirstFrame()
    {
        if (title != null && TrainGameManager.Instance is { } game)
            title.SetParameter(0, (game.currentLevelIndex + 1).ToString(CultureInfo.InvariantCulture));
    }
}

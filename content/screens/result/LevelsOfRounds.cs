using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Players can go through all levels again and again. This label shows how many levels a player has finished after a certain number of such
/// rounds. It tells him that the game goes on.
/// </summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

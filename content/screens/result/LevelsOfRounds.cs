using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Shows the total number of levels if the player goes through all levels several times. This tells players that the game goes on.
/// </summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Shows how many levels there are in several rounds through the game, where each round counts all levels again. This tells players that
/// the game goes on.
/// </summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

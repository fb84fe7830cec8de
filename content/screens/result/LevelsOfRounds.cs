using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Shows how many levels the given number of rounds has, to tell players that there is more to come.
/// </summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

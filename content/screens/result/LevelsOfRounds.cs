using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Shows how many levels there are in the given number of rounds, to tell players that there is more to come.</summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

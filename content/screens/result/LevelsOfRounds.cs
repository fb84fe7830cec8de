using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// Tells players that there is more to come: shows how many levels they play if they go through all levels the given number of times.
/// </summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

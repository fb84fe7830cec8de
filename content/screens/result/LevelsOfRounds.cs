using System.Globalization;
using Palvane.Localization;

namespace GameContent;

/// <summary>Tells how many levels so many rounds have: there is something to come.</summary>
internal sealed class LevelsOfRounds : Component
{
    public int rounds;

    protected override void OnFirstFrame() =>
        Get<Label>()!.Text = ((LevelSelectController.Instance?.levelParameters.Length ?? 0) * rounds).ToString(
            CultureInfo.InvariantCulture
        );
}

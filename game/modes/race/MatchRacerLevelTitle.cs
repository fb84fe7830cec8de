/*
 * Writes the zero-based level plus one once, at creation, and shows 1 without a race controller.
 */
using System.Globalization;
using Palvane.Localization;

namespace Game;

/// <summary>Shows the number of the race's level, starting at 1.</summary>
public sealed class MatchRacerLevelTitle : Component
{
    protected override void OnCreated()
    {
        if (Get<UiText>() is not { } text)
            return;
        var level = AmountText.Of((CarTypeController.Instance?.CurrentLevel ?? 0) + 1);
        // Localized labels take only the number, as parameter 0; other texts get the whole line.
        if (text is Label { UseNonLocalizedTextInput: false } label)
            label.SetParameter(0, level);
        else
            text.Text = string.Format(CultureInfo.InvariantCulture, "LEVEL: {0}", level);
    }
}

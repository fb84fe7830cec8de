/*
 * Writes the target counter when LevelVariants raises its static event, which would keep a
 * destroyed component subscribed without the removal in OnDestroyed.
 */
using System.Globalization;
using Utils.Localizations;

namespace Game;

/// <summary>Shows which of a level's targets is next.</summary>
public sealed class LevelVariantText : Component
{
    public UiText? variantTxt;

    protected override void OnCreated() => LevelVariants.OnLevelVariantStart += Show;

    protected override void OnDestroyed() => LevelVariants.OnLevelVariantStart -= Show;

    private void Show(int current, int count)
    {
        // The index starts at 0, so index 0 of 3 reads as 1/3.
        variantTxt.OrNone()?.Text = LocalizeString.GetStringFormat("target_counter", "TARGET {0}/{1}", Text(current + 1), Text(count));
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

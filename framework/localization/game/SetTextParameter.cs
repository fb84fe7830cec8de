/*
 * Writes a value into a text component that may or may not be a localized label. A Label gets the
 * value as parameter 0 of its translation, while a plain text is replaced as a whole; a null
 * component is ignored.
 */
using System.Globalization;
using Palvane.Localization;

namespace Utils.Localizations;

/// <summary>Sets the value of a label's first placeholder, or the whole text if the component is not a label.</summary>
public static class SetTextParameter
{
    public static void ClearValueTxt(UiText? text)
    {
        if (text.OrNone() is Label label)
        {
            label.UseNonLocalizedTextInput = true;
            label.SetTextDirectly("");
        }
        else if (text != null)
        {
            text.Text = "";
        }
    }

    /// <summary>
    /// Prefix and suffix apply only to plain text. For 1234567 a label shows "1,234,567" under US
    /// English settings, while plain text gets the digits without separators.
    /// </summary>
    public static void SetValueTxt(UiText? text, int value, string prefix = "", string suffix = "")
    {
        if (text.OrNone() is Label label)
            SetValue(label, value.ToString("N0", CultureInfo.CurrentCulture));
        else if (text != null)
            text.Text = prefix + value.ToString(CultureInfo.InvariantCulture) + suffix;
    }

    public static void SetValueTxt(UiText? text, string value, string prefix = "", string suffix = "")
    {
        if (text.OrNone() is Label label)
            SetValue(label, value);
        else if (text != null)
            text.Text = prefix + value + suffix;
    }

    private static void SetValue(Label label, string value)
    {
        // Undoes the direct text mode that ClearValueTxt switches on, so the translation is used
        // again.
        label.UseNonLocalizedTextInput = false;
        label.SetParameter(0, value);
    }
}

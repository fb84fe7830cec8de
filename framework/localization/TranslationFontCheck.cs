/*
 * Walks through a translation once, tracking whether it is inside a placeholder, and stops at the
 * first visible character that the font lacks. Incorrect brackets are only logged and do not
 * change the result.
 */
using System.Globalization;

namespace Palvane.Localization;

/// <summary>Checks a translation for characters that a font lacks. Ignores the contents of placeholders.</summary>
internal static class TranslationFontCheck
{
    public static bool CanShow(Font font, string text)
    {
        var inside = false;
        for (var i = 0; i < text.Length; i++)
        {
            var unit = text[i];
            var doubled = i + 1 < text.Length && text[i + 1] == unit;
            // A doubled bracket stands for one literal bracket, so the pair is skipped together
            // and tested once against the font. Inside a placeholder, "}}" is not read this way.
            if (unit == '{' && doubled || unit == '}' && doubled && !inside)
            {
                i++;
            }
            else if (unit == '{')
            {
                if (inside)
                    ReportBrackets(text);
                inside = true;
                continue;
            }
            else if (unit == '}')
            {
                if (!inside || doubled)
                    ReportBrackets(text);
                // In "{0}}" the first closing bracket is reported and the second one ends the
                // placeholder.
                inside = inside && doubled;
                continue;
            }
            else if (inside)
            {
                continue;
            }
            if (FontUtility.FontHasCharacter(font, unit))
                continue;
            Log.WarningFormat(
                "Unsupported character '{0}' ({1}) in text \"{2}\"", unit, ((int)unit).ToString(CultureInfo.InvariantCulture), text);
            return false;
        }
        return true;
    }

    private static void ReportBrackets(string text) => Log.WarningFormat("Incorrect curly brackets sequence in phrase '{0}'", text);
}

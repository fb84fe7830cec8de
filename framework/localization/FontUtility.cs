using System.Globalization;

namespace Palvane.Localization;

public static class FontUtility
{
    private static Font? _defaultFont;

    /// <summary>Replaces the font of a label if that font lacks a character of the text.</summary>
    public static Font? DefaultFont
    {
        get => _defaultFont = _defaultFont.OrNone() ?? Font.BuiltIn("Arial.ttf");
        set => _defaultFont = value;
    }

    public static bool FontHasCharacter(Font font, char character) =>
        character is '\t' or '\n' or '\r' or '\u007F' or '\u00A0' or '\u2019' || font.HasCharacter(character);

    /// <summary>Returns the font, or the default one if the font lacks a character of the text.</summary>
    public static Font? ValidateText(Font source, string text)
    {
        foreach (var character in text)
        {
            if (char.IsSurrogate(character) || FontHasCharacter(source, character))
                continue;
            Log.WarningFormat(
                "Unsupported character {0} ({1}) in text \"{2}\"",
                character, ((int)character).ToString(CultureInfo.InvariantCulture), text);
            return DefaultFont;
        }
        return source;
    }
}

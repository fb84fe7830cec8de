using Palvane.Utility;

namespace Palvane.Localization;

internal static class BidiText
{
    private const char RightToLeftMark = '\u200F';

    /// <summary>
    /// Puts the characters of a text into the order in which they are displayed. A text that starts with a right-to-left character is
    /// displayed right-to-left as a whole.
    /// </summary>
    public static string ApplyBidiToText(string text) =>
        NBidi.LogicalToVisual(TextUtility.IsCharacterRAndAlCat(text, 0) ? RightToLeftMark + text : text);
}

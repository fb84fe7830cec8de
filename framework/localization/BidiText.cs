using Palvane.Utility;

namespace Palvane.Localization;

internal static class BidiText
{
    private const char RightToLeftMark = '\u200F';

    /// <summary>A text that starts right-to-left runs that way as a whole, whatever follows.</summary>
    public static string ApplyBidiToText(string text) =>
        NBidi.LogicalToVisual(TextUtility.IsCharacterRAndAlCat(text, 0) ? RightToLeftMark + text : text);
}

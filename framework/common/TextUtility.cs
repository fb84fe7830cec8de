/*
 * Changes the case of texts and tests them for right-to-left characters. ToCase picks the
 * conversion by format; sentence case is assembled here piece by piece. The right-to-left test
 * walks the text by code point and looks each one up in a sorted table of ranges. Malformed text
 * goes to Exceptions.Throw, so the configuration decides whether the caller gets an exception or
 * false.
 */
using System.Globalization;
using System.Text;

namespace Palvane.Utility;

/// <summary>Converts texts to upper or lower case, and recognises right-to-left texts.</summary>
public static class TextUtility
{
    /// <summary>Ranges of code points that are strongly right-to-left.</summary>
    private static readonly (int First, int Last)[] RightToLeftRanges =
    [
        (0x05BE, 0x05BE), (0x05C0, 0x05C0), (0x05C3, 0x05C3), (0x05C6, 0x05C6), (0x05D0, 0x05EA), (0x05F0, 0x05F4),
        (0x0608, 0x0608), (0x060B, 0x060B), (0x060D, 0x060D), (0x061B, 0x061B), (0x061E, 0x064A), (0x066D, 0x066F),
        (0x0671, 0x06D5), (0x06E5, 0x06E6), (0x06EE, 0x06EF), (0x06FA, 0x070D), (0x0710, 0x0710), (0x0712, 0x072F),
        (0x074D, 0x07A5), (0x07B1, 0x07B1), (0x07C0, 0x07EA), (0x07F4, 0x07F5), (0x07FA, 0x07FA), (0x0800, 0x0815),
        (0x081A, 0x081A), (0x0824, 0x0824), (0x0828, 0x0828), (0x0830, 0x083E), (0x0840, 0x0858), (0x085E, 0x085E),
        (0x200F, 0x200F), (0xFB1D, 0xFB1D), (0xFB1F, 0xFB28), (0xFB2A, 0xFB36), (0xFB38, 0xFB3C), (0xFB3E, 0xFB3E),
        (0xFB40, 0xFB41), (0xFB43, 0xFB44), (0xFB46, 0xFBC1), (0xFBD3, 0xFD3D), (0xFD50, 0xFD8F), (0xFD92, 0xFDC7),
        (0xFDF0, 0xFDFC), (0xFE70, 0xFE74), (0xFE76, 0xFEFC), (0x10800, 0x10805), (0x10808, 0x10808), (0x1080A, 0x10835),
        (0x10837, 0x10838), (0x1083C, 0x1083C), (0x1083F, 0x10855), (0x10857, 0x1085F), (0x10900, 0x1091B), (0x10920, 0x10939),
        (0x1093F, 0x1093F), (0x10A00, 0x10A00), (0x10A10, 0x10A13), (0x10A15, 0x10A17), (0x10A19, 0x10A33), (0x10A40, 0x10A47),
        (0x10A50, 0x10A58), (0x10A60, 0x10A7F), (0x10B00, 0x10B35), (0x10B40, 0x10B55), (0x10B58, 0x10B72), (0x10B78, 0x10B7F),
    ];

    /// <summary>
    /// Converts a text to a case format by the rules of the given culture, or of the program's current one if none is given.
    /// </summary>
    public static string ToCase(string item, TextCaseFormat format, CultureInfo? culture = null) => format switch
    {
        TextCaseFormat.Raw => item,
        TextCaseFormat.UpperCase => item.ToUpper(culture ?? CultureInfo.CurrentCulture),
        TextCaseFormat.LowerCase => item.ToLower(culture ?? CultureInfo.CurrentCulture),
        TextCaseFormat.SentenceCase => ToSentenceCase(item, ".", culture),
        TextCaseFormat.TitleCase => ToTitleCase(item, culture),
        _ => throw new ArgumentOutOfRangeException(nameof(format), "Unsupported TextCaseFormat"),
    };

    /// <summary>
    /// Only the full stop separates sentences here, so "hi! you" becomes "Hi! you".
    /// </summary>
    public static string ToSentenceCase(string item, CultureInfo? culture = null) => ToSentenceCase(item, ".", culture);

    /// <summary>Writes a capital at the start of each sentence and everything else in lower case.</summary>
    public static string ToSentenceCase(string item, string delimiter, CultureInfo? culture = null)
    {
        if (string.IsNullOrEmpty(item))
            return item;
        // Trimming comes before the delimiter test, so that "a. " still counts as ending with a
        // full stop. The outer white space is not restored.
        item = item.Trim();
        if (item.Length == 0)
            return item;
        culture ??= CultureInfo.CurrentCulture;
        var endsWithDelimiter = item.EndsWith(delimiter, StringComparison.Ordinal);
        var pieces = item.Split(delimiter);
        // A closing delimiter makes Split add an empty last piece, which is left out. For example,
        // "hello WORLD. next." gives "hello WORLD", " next" and "", so count is 2 and the result
        // is "Hello world. Next."
        var count = endsWithDelimiter ? pieces.Length - 1 : pieces.Length;
        var result = new StringBuilder(item.Length);
        for (var i = 0; i < count; i++)
        {
            var piece = pieces[i];
            var start = 0;
            while (start < piece.Length && char.IsWhiteSpace(piece[start]))
                start++;
            // An empty piece adds no text, but its delimiter is still written below. This keeps
            // repeated delimiters: "wait... ok" becomes "Wait... Ok".
            if (start < piece.Length)
                result.Append(piece, 0, start).Append(char.ToUpper(piece[start], culture)).Append(piece[(start + 1)..].ToLower(culture));
            if (i < count - 1 || endsWithDelimiter)
                result.Append(delimiter);
        }
        return result.ToString();
    }

    /// <summary>
    /// The text is put in lower case first because .NET's title casing leaves words written
    /// entirely in capitals as they are. This way "NEW game" becomes "New Game".
    /// </summary>
    public static string ToTitleCase(string item, CultureInfo? culture = null) =>
        CultureInfo.CurrentCulture.TextInfo.ToTitleCase(item.ToLower(culture ?? CultureInfo.CurrentCulture));

    public static bool IsAnyCharacterRightToLeft(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            // A surrogate pair takes up two positions, and stepping over both keeps the lookup
            // from starting on its second half. An unpaired surrogate makes the lookup throw,
            // which leads to the catch block.
            for (var i = 0; i < text.Length; i += char.IsSurrogatePair(text, i) ? 2 : 1)
                if (IsCharacterRAndAlCat(text, i))
                    return true;
        }
        catch (ArgumentException error)
        {
            // The hex codes show characters that cannot be displayed, such as unpaired surrogates.
            var dump = string.Join(' ', text.Select(static character => ((int)character).ToString("X", CultureInfo.InvariantCulture)));
            Exceptions.Throw(
                new ArgumentException(
                    $"Exception in Right-To-Left text validation.\nOriginal string:\n{text}\nHex string dump:\n{dump}\nInner exception:\n{error.Message}",
                    error
                )
            );
        }
        // Also reached after malformed text, if the error was only logged.
        return false;
    }

    /// <summary>
    /// Whether the character at the position is strongly right-to-left. Throws if the position is in the middle of a surrogate pair.
    /// </summary>
    public static bool IsCharacterRAndAlCat(string? text, int positionInText)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        var character = char.ConvertToUtf32(text, positionInText);
        // Skips the search for code points outside the table, such as Latin letters. This relies
        // on the table being in ascending order, as does the loop below.
        if (character < RightToLeftRanges[0].First || character > RightToLeftRanges[^1].Last)
            return false;
        // The first range that ends at or after the character decides. For example, 0x05BF lies
        // past 0x05BE, and the next range starts at 0x05C0, so the answer is false without
        // searching further.
        foreach (var (first, last) in RightToLeftRanges)
            if (character <= last)
                return character >= first;
        return false;
    }

    public static string RemoveWhitespaces(string input) => string.Concat(input.Where(static character => !char.IsWhiteSpace(character)));

    /// <summary>
    /// Text within the limit is returned unchanged; a negative limit throws.
    /// </summary>
    public static string Truncate(string input, int maxChars) => input.Length > maxChars ? input[..maxChars] : input;

    /// <summary>Converts the text to the given case format. The parameter for the writing direction has no effect.</summary>
    public static string GetNonWrappedVisualStringFromBdiString(
        string text,
        bool rightToLeft,
        TextCaseFormat caseFormat,
        CultureInfo? culture = null) => ToCase(text, caseFormat, culture);
}

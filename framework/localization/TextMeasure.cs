/*
 * Turns a text into a Paragraph of measured words and line breaks for the line fitting. Use stores
 * the font settings and caches the space width and line height, so it must run first and again
 * whenever one of those settings changes. GetLogicalTextStructure cuts the text at its line
 * breaks, SplitLine cuts each line into words, and Measure adds up the glyph advances. Words hold
 * positions in the source text, not copies of it.
 */
using System.Text.RegularExpressions;
using Palvane.Utility;

namespace Palvane.Localization;

/// <summary>Splits a text into words and measures them with a font.</summary>
internal sealed partial class TextMeasure
{
    /// <summary>Characters that end a word and belong to it: full-width comma, ideographic full stop and comma.</summary>
    private const string InclusiveWordSplitChars = "\uFF0C\u3002\u3001";

    /// <summary>Characters that end a word and are removed.</summary>
    private const string ExclusiveWordSplitChars = " \n\r\f";

    private Font _font = null!;
    private int _fontSize;
    private FontStyle _fontStyle;
    private bool _richText;

    public int SpaceAdvance { get; private set; }

    public float RealLineHeight { get; private set; }

    /// <summary>Tags that colour or style a part of the text. They have no width.</summary>
    [GeneratedRegex("""(<\/?\w+>)|(<\w+=(\"?#\w+\"?|\d+)>)""")]
    public static partial Regex RichTextRegex { get; }

    public void Use(Font font, int fontSize, FontStyle fontStyle, bool richText)
    {
        _font = font;
        _fontSize = fontSize;
        _fontStyle = fontStyle;
        _richText = richText;
        SpaceAdvance = font.Advance(' ', fontSize, fontStyle);
        RealLineHeight = GetRealLineHeight(font);
    }

    public void GetLogicalTextStructure(string text, Paragraph result)
    {
        result.Clear();
        // The comparison includes text.Length, so an empty text counts as one line and a text that
        // ends in a break gets a last, empty line.
        for (var start = 0; start <= text.Length;)
        {
            var length = text.AsSpan(start).IndexOfAny('\r', '\n');
            var end = length < 0 ? text.Length : start + length;
            if (result.Lines++ > 0)
                result.Words.Add(Word.NewLine);
            SplitLine(text, start, end, result);
            // Treats a carriage return followed by a line feed as one break: in "a\r\nb" the
            // second line starts at index 3.
            start = end + (end + 1 < text.Length && text[end] == '\r' && text[end + 1] == '\n' ? 2 : 1);
        }
    }

    private void SplitLine(string text, int start, int end, Paragraph result)
    {
        var length = 0;
        var count = 0;
        for (var i = start; i < end; i++)
        {
            var inclusive = InclusiveWordSplitChars.Contains(text[i]);
            var exclusive = !inclusive && ExclusiveWordSplitChars.Contains(text[i]);
            // The last character of the line closes a word even if it is not a separator.
            if (!inclusive && !exclusive && i < end - 1)
                continue;
            // A removed separator stays outside the word, while any other closing character
            // belongs to it. In "a  b" the second space finds no characters since the last cut and
            // adds no word.
            var wordEnd = exclusive ? i : i + 1;
            if (wordEnd > start)
            {
                // After a full-width comma or similar mark, the next word follows without a space
                // when lines are wrapped.
                var word = Measure(text, start, wordEnd - start, appendSpace: !inclusive);
                result.Words.Add(word);
                result.LongestWordLength = Math.Max(result.LongestWordLength, word.Advance);
                length += word.Advance;
                count++;
            }
            start = i + 1;
        }
        // Words of 20 and 30 with a space of 5 make 55. An empty line gives a negative length
        // here, which Math.Max discards.
        result.LongestLineLength = Math.Max(result.LongestLineLength, length + SpaceAdvance * (count - 1));
    }

    private Word Measure(string text, int start, int length, bool appendSpace)
    {
        var piece = text.AsSpan(start, length);
        // Other white space, such as a lone tab, becomes a word without width, and the fitter
        // skips it.
        if (piece.IsWhiteSpace())
            return new Word(start, length, 0, 0, IsNonWhitespace: false, appendSpace);
        var shown = piece;
        // Tags are removed for measuring only; the word's start and length still cover them in the
        // source text.
        if (_richText && piece.Contains('<'))
            shown = RichTextRegex.Replace(piece.ToString(), "");
        // The cheap range test comes first, so that text with no character above U+0590 needs no
        // string and no right-to-left check. Right-to-left words are converted before measuring,
        // since the converted characters can have other widths.
        if (
            shown.IndexOfAnyExceptInRange('\0', '\u0590') >= 0
            && shown.ToString() is var word
            && TextUtility.IsAnyCharacterRightToLeft(word)
        )
            shown = BidiText.ApplyBidiToText(word);
        var advance = 0;
        var height = 0;
        foreach (var unit in shown)
        {
            advance += _font.Advance(unit, _fontSize, _fontStyle);
            height = Math.Max(height, _font.Height(unit, _fontSize, _fontStyle));
        }
        return new Word(start, length, advance, height, IsNonWhitespace: true, appendSpace);
    }

    /// <summary>
    /// Uses the first configured offset for the font's name, or 1 if there is none. A line height
    /// of 20 becomes 18 with an offset of -2, and 21 without an entry.
    /// </summary>
    private static float GetRealLineHeight(Font font)
    {
        var node = Core.Config?.GetConfigNode<LocalizationConfigNode>(LocalizationConfigNode.ConfigKey);
        foreach (var configuration in node.OrNone()?.fontsConfiguration ?? [])
            if (configuration.fontName == font.Name)
                return font.LineHeight + configuration.lineHeightOffset;
        return font.LineHeight + 1;
    }
}

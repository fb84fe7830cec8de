/*
 * Checks how text that mixes reading directions is put into display order, on two layers. The
 * first test gives code points to BidiLevels and compares the level of each character and the
 * resulting order with the expected ones. The second gives whole strings to NBidi.LogicalToVisual,
 * which also has to cope with colour tags, line breaks, Arabic letter forms and surrogates. Dump
 * turns both sides of that comparison into hexadecimal numbers.
 */
using System.Globalization;

namespace Platform.Tests.Text;

public sealed class BidiTests
{
    /// <summary>
    /// Cases from the conformance test of Unicode 15: characters, paragraph level (-1: to be determined), expected levels and display
    /// order.
    /// </summary>
    [Theory]
    [InlineData("0028 0028 0029 2680 0028 05D0 2681 0029 0061", 1, "1 1 1 1 1 1 1 1 2", "8 7 6 5 4 3 2 1 0")]
    [InlineData("0061 2680 0028 0028 05D0 005B 005D 0029 0062", 1, "2 1 1 1 1 1 1 1 2", "8 7 6 5 4 3 2 1 0")]
    [InlineData("0028 0028 0029 0061 0028 2680 0062 05D0 0029", 0, "0 0 0 0 0 0 0 1 0", "0 1 2 3 4 5 6 7 8")]
    [InlineData("0028 2680 0028 05D0 0029 0028 0029 2681 0061", 1, "1 1 1 1 1 1 1 1 2", "8 7 6 5 4 3 2 1 0")]
    [InlineData("0028 0028 05D0 0029 05D1 0028 0061 0029 0062", 0, "0 0 1 0 1 0 0 0 0", "0 1 2 3 4 5 6 7 8")]
    [InlineData("0028 0028 05D0 005B 2680 005D 05D1 0029 05D2", 0, "0 0 1 1 1 1 1 0 1", "0 1 6 5 4 3 2 7 8")]
    [InlineData("0028 2680 005B 0029 0061 2681 005D", 1, "1 1 1 1 2 1 1", "6 5 4 3 2 1 0")]
    [InlineData("05D0 0028 05D1 2680 0061 005B 005D 0029", 0, "1 0 1 0 0 0 0 0", "0 1 2 3 4 5 6 7")]
    [InlineData("05D0 0028 05D1 2066 0061 05D5 2069 0065 0029 0066", 1, "1 1 1 1 2 3 1 2 1 2", "9 8 7 6 4 5 3 2 1 0")]
    [InlineData("05D0 0028 05D1 2066 0061 05D5 2069 0065 0029 0066", 0, "1 0 1 0 2 3 0 0 0 0", "0 1 2 3 4 5 6 7 8 9")]
    [InlineData(
        "0061 0028 0062 005B 0063 2068 05D0 2069 0064 005D 0065 0029 0066",
        1,
        "2 2 2 2 2 2 3 2 2 2 2 2 2",
        "0 1 2 3 4 5 6 7 8 9 10 11 12"
    )]
    [InlineData(
        "0061 0028 0062 005B 0063 2068 05D0 2069 0064 005D 0065 0029 0066",
        0,
        "0 0 0 0 0 0 1 0 0 0 0 0 0",
        "0 1 2 3 4 5 6 7 8 9 10 11 12"
    )]
    [InlineData(
        "05D0 0028 05D1 005B 05D2 2068 0061 2069 05D3 005D 05D4 0029 05D5",
        1,
        "1 1 1 1 1 1 2 1 1 1 1 1 1",
        "12 11 10 9 8 7 6 5 4 3 2 1 0"
    )]
    [InlineData("202D 05D0 202B 05D1 202C 2068 05D2 2069 202B 05D3 202C 05D4 202C", -1, "x 2 x 3 x 2 3 2 x 3 x 2 x", "1 3 5 6 7 9 11")]
    [InlineData("202E 0061 202A 0062 202C 2066 0063 2069 202A 0064 202C 0065 202C", 1, "x 3 x 4 x 3 4 3 x 4 x 3 x", "11 9 7 6 5 3 1")]
    [InlineData("05D0 2066 202D 2069 05D1", 0, "1 1 x 1 1", "4 3 1 0")]
    [InlineData("05D0 2066 202A 2069 05D1", 0, "1 1 x 1 1", "4 3 1 0")]
    [InlineData("05D0 2066 202D 2069 0031", 0, "1 1 x 1 2", "4 3 1 0")]
    [InlineData("05D0 0029 2066 202B 2069 0627", 0, "1 1 1 x 1 1", "5 4 2 1 0")]
    [InlineData("0061 202A 05D1 202C 0020 0031 0020 0032", 0, "0 x 3 x 0 0 0 0", "0 2 4 5 6 7")]
    [InlineData("05D0 202C 0028 0031 0029", 0, "1 x 1 2 1", "4 3 2 0")]
    [InlineData("0061 0028 0062 202B 05D0 202C 0029 0020 0031", 1, "2 2 2 x 3 x 1 1 2", "8 7 6 0 1 2 4")]
    [InlineData("0061 202B 05D1 202C 0020 0031 0020 0032", 1, "2 x 3 x 1 2 1 2", "7 6 5 4 0 2")]
    [InlineData("05D0 202B 05D1 202C 0020 0031 0020 0032", 1, "1 x 3 x 1 2 1 2", "7 6 5 4 2 0")]
    [InlineData("0061 0020 0031 0020 0032 002D 0033", 1, "2 2 2 2 2 2 2", "0 1 2 3 4 5 6")]
    [InlineData("061C 0020 0031 002D 0032", 0, "1 1 2 1 2", "4 3 2 1 0")]
    [InlineData("05D0 0020 0031 002D 0032", 0, "1 1 2 2 2", "2 3 4 1 0")]
    [InlineData("061C 0020 06F1 0020 06F2 002D 06F3", 0, "1 1 2 1 2 1 2", "6 5 4 3 2 1 0")]
    public void Levels_and_order_conform_to_Unicode(string text, int paragraphLevel, string levels, string order)
    {
        // Each code is a whole code point, not a UTF-16 unit, so position i in the text, in the
        // levels and in the display order means the same character.
        int[] codes = [.. text.Split(' ').Select(code => int.Parse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture))];
        // The levels stay strings, because x has no number to parse to.
        var expected = levels.Split(' ');
        var bidi = new BidiLevels();

        // Levels and VisualOrder are read only after this call, since they describe the text that
        // was resolved last.
        bidi.Resolve(codes, paragraphLevel);

        // An x stands for a character that has no level and isn't displayed.
        var found = bidi.Levels.ToArray().Select((level, i) => expected[i] == "x" ? "x" : level.ToString(CultureInfo.InvariantCulture));
        Assert.Equal(expected, found);
        // The order lists positions in the text from left to right. Those of characters marked x
        // are dropped first: for "05D0 2066 202D 2069 05D1" position 2 is left out, and 4 3 1 0
        // remains.
        Assert.Equal(order, string.Join(' ', bidi.VisualOrder().ToArray().Where(i => expected[i] != "x")));
    }

    /// <summary>
    /// Several rules meet in these cases. Numbers keep their digits in order, and brackets are
    /// mirrored, so (12) still looks like (12) between Hebrew words. Each line is reordered by
    /// itself, and colour tags stay readable around their text. Arabic letters become the form that
    /// fits their neighbours: seen, yeh and feh turn into FEB3, FEF4 and FED2, while lam and alef
    /// merge into the single FEFB. A surrogate pair must not be torn apart, and a lone surrogate
    /// must come through unchanged.
    /// </summary>
    [Theory]
    [InlineData("Level 7, Größe: {0}!", "Level 7, Größe: {0}!")]
    [InlineData("新しい車 (1)", "新しい車 (1)")]
    [InlineData("אבג", "גבא")]
    [InlineData("אב (12) גד", "דג (12) בא")]
    [InlineData("אב\nab גד", "בא\nab דג")]
    [InlineData("שָׁלוֹם", "םוֹלשָׁ")]
    [InlineData("<color=#FF0000>25</color> אב", "<color=#FF0000>25</color> בא")]
    [InlineData("אב <color=#FF0000>25</color> גד", "דג <color=#FF0000>25</color> בא")]
    [InlineData("\u202Bאב\u202C", "בא")]
    [InlineData("سيف", "\uFED2\uFEF4\uFEB3")]
    [InlineData("دار", "\uFEAD\uFE8D\uFEA9")]
    [InlineData("سلام", "\uFEE1\uFEFC\uFEB3")]
    [InlineData("لا", "\uFEFB")]
    [InlineData("بِب", "\uFE90\uFE91\u0650")]
    [InlineData("ب\u200Cب", "\uFE8F\u200C\uFE8F")]
    [InlineData("ب\u200D", "\u200D\uFE91")]
    [InlineData("\uD83D\uDE97 אב", "בא \uD83D\uDE97")]
    [InlineData("א\uD800", "\uD800א")]
    public void Text_is_reordered_for_display(string logical, string visual) =>
        Assert.Equal(Dump(visual), Dump(NBidi.LogicalToVisual(logical)));

    /// <summary>
    /// Writes each UTF-16 unit as four digits, for example 05D0 D800 for an alef and a lone
    /// surrogate. A failed comparison then shows the stored order, which a display that reorders
    /// the text itself would hide.
    /// </summary>
    private static string Dump(string text) =>
        string.Join(' ', text.Select(unit => ((int)unit).ToString("X4", CultureInfo.InvariantCulture)));
}

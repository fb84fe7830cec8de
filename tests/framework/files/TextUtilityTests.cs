/*
 * Compares case conversion, right-to-left detection and an MD5 digest with literal results by
 * calling static methods directly, except that the surrogate test first starts a framework run to
 * read a logged error.
 */
using System.Globalization;
using Palvane.Utility;

namespace Framework.Tests.Files;

public sealed class TextUtilityTests
{
    /// <summary>
    /// "NASA" becomes "Nasa", so title case has to lower the text first: .NET's own ToTitleCase
    /// leaves words in capitals alone.
    /// </summary>
    [Theory]
    [InlineData("hello. WORLD.", TextCaseFormat.SentenceCase, "Hello. World.")]
    [InlineData("a..b", TextCaseFormat.SentenceCase, "A..B")]
    [InlineData(". x", TextCaseFormat.SentenceCase, ". X")]
    [InlineData("a..", TextCaseFormat.SentenceCase, "A..")]
    [InlineData("  ", TextCaseFormat.SentenceCase, "")]
    [InlineData("NASA rocket", TextCaseFormat.TitleCase, "Nasa Rocket")]
    [InlineData("aB", TextCaseFormat.UpperCase, "AB")]
    [InlineData("aB", TextCaseFormat.LowerCase, "ab")]
    [InlineData("aB ", TextCaseFormat.Raw, "aB ")]
    public void Case_is_converted(string text, TextCaseFormat format, string converted) =>
        Assert.Equal(converted, TextUtility.ToCase(text, format, CultureInfo.InvariantCulture));

    [Theory]
    [InlineData("", false)]
    [InlineData("latin 123", false)]
    [InlineData("a\u05d0", true)]
    [InlineData("a\u0627b", true)]
    [InlineData("\u200f", true)]
    [InlineData("x\ud802\udc00", true)]
    [InlineData("\u08a0", false)]
    [InlineData("\ud803\udc00", false)]
    public void Right_to_left_texts_are_recognised(string text, bool rightToLeft) =>
        Assert.Equal(rightToLeft, TextUtility.IsAnyCharacterRightToLeft(text));

    [Fact]
    public void Unpaired_surrogates_are_reported()
    {
        using var run = new FrameworkRun("""{"diagnostics":{"throwExceptions":false}}""");
        run.Lines.Clear();

        // The dump lists UTF-16 units in unpadded hex: 'a' is 61, the line feed A.
        Assert.False(TextUtility.IsAnyCharacterRightToLeft("a\n\ud800"));
        Assert.Contains("\nHex string dump:\n61 A D800\nInner exception:\n", run.Errors.Single());
    }

    [Fact]
    public void Digests_are_correct() => Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", CryptographyUtility.MD5(""));
}

namespace Palvane.Localization;

/// <summary>The words of a text, with its line breaks.</summary>
internal sealed class Paragraph
{
    public readonly List<Word> Words = [];
    public int Lines;
    public int LongestLineLength;
    public int LongestWordLength;

    public void Clear()
    {
        Words.Clear();
        Lines = LongestLineLength = LongestWordLength = 0;
    }
}

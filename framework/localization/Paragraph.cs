namespace Palvane.Localization;

/// <summary>The words of a text with the breaks between its lines.</summary>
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

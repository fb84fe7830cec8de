namespace Stage;

// Finds tags in a text, such as <b>, </b>, <size=20> and <color=#FF8000>.
internal static class RichTextTag
{
    /// <summary>The length of the tag at the start of the text, or 0 if there is none.</summary>
    public static int LengthAt(ReadOnlySpan<char> text)
    {
        if (text.Length < 3 || text[0] != '<')
            return 0;
        var at = 1;
        var closing = text[at] == '/';
        if (closing)
            at++;
        if (Word(text, ref at) == 0 || at == text.Length)
            return 0;
        if (text[at] == '>')
            return at + 1;
        if (closing || text[at++] != '=' || at == text.Length)
            return 0;
        var end = at;
        while (end < text.Length && char.IsDigit(text[end]))
            end++;
        if (end > at && end < text.Length && text[end] == '>')
            return end + 1;
        if (text[at] == '"')
            at++;
        if (at == text.Length || text[at++] != '#' || Word(text, ref at) == 0)
            return 0;
        if (at < text.Length && text[at] == '"')
            at++;
        return at < text.Length && text[at] == '>' ? at + 1 : 0;
    }

    private static int Word(ReadOnlySpan<char> text, ref int at)
    {
        var start = at;
        while (at < text.Length && (char.IsLetterOrDigit(text[at]) || text[at] == '_'))
            at++;
        return at - start;
    }
}

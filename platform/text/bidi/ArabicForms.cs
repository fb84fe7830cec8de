/*
 * Chooses joined forms in one pass over the code points and writes the result to the front of the
 * same span. Shape keeps in `joined` whether the text so far offers a connection, and asks
 * JoinsNext whether the following text accepts one. BidiTables supplies the forms and the classes,
 * so its table decides which characters are treated as letters.
 */
namespace Stage;

/// <summary>Replaces Arabic letters, in reading order, by the forms that their neighbours require.</summary>
internal static class ArabicForms
{
    private const int Tatweel = 0x640;
    private const int NonJoiner = 0x200C;
    private const int Joiner = 0x200D;
    private const int Lam = 0x644;

    /// <summary>Changes the text in place and returns its new length. The Arabic letters lam and alef become one character.</summary>
    public static int Shape(Span<int> text)
    {
        // The write position never passes i, so the text after i is still unchanged when JoinsNext
        // looks ahead.
        var length = 0;
        var joined = false;
        for (var i = 0; i < text.Length; i++)
        {
            var code = text[i];
            if (!BidiTables.TryGetForms(code, out var forms))
            {
                // A transparent mark leaves `joined` as it is, so a vowel mark between two letters
                // does not separate them.
                if (code is Tatweel or Joiner)
                    joined = true;
                else if (!IsTransparent(code))
                    joined = false;
                text[length++] = code;
                continue;
            }
            if (code == Lam && i + 1 < text.Length && LamAlef(text[i + 1]) is not 0 and var ligature)
            {
                // The final form is one code above the isolated one, such as 0xFEFC after 0xFEFB.
                // Alef does not connect to what follows, so `joined` is cleared.
                text[length++] = joined ? ligature + 1 : ligature;
                joined = false;
                i++;
                continue;
            }
            var before = joined && forms.JoinsBefore;
            var after = forms.JoinsAfter && JoinsNext(text[(i + 1)..]);
            text[length++] = (before, after) switch
            {
                (true, true) => forms.Medial,
                (true, false) => forms.Final,
                (false, true) => forms.Initial,
                _ => forms.Isolated == '\0' ? code : forms.Isolated,
            };
            joined = forms.JoinsAfter;
        }
        return length;
    }

    private static bool JoinsNext(ReadOnlySpan<int> rest)
    {
        foreach (var code in rest)
        {
            if (code is Tatweel or Joiner)
                return true;
            if (!IsTransparent(code))
                return BidiTables.TryGetForms(code, out var forms) && forms.JoinsBefore;
        }
        return false;
    }

    private static bool IsTransparent(int code) =>
        code != NonJoiner && BidiTables.ClassOf(code) is BidiClass.NSM or BidiClass.BN;

    private static int LamAlef(int alef) => alef switch
    {
        0x622 => 0xFEF5,
        0x623 => 0xFEF7,
        0x625 => 0xFEF9,
        0x627 => 0xFEFB,
        _ => 0,
    };
}

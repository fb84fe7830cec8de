using System.Buffers;
using System.Text;

namespace Stage;

/// <summary>
/// Converts text from reading order to visual order, with Arabic letters in their
/// joined forms. The result is drawn from left to right.
/// </summary>
public static class NBidi
{
    private const int LastLatinUnit = 0x58F;

    [ThreadStatic]
    private static BidiLevels? _levels;

    private static LetterComposer? _composer;

    public static void SetData(BidiData data) => _composer = new LetterComposer(data);

    /// <summary>Builds the character tables, so that the first right-to-left text does not wait for them.</summary>
    public static void PreallocateNbidi() => BidiTables.Prepare();

    public static string LogicalToVisual(string text)
    {
        if (!NeedsWork(text))
            return text;
        var codes = ArrayPool<int>.Shared.Rent(text.Length);
        var result = new StringBuilder(text.Length);
        var start = 0;
        while (start < text.Length)
        {
            var length = 0;
            var end = start;
            var separated = false;
            while (end < text.Length && !separated)
            {
                Rune.DecodeFromUtf16(text.AsSpan(end), out var rune, out var units);
                // Keeps half of a surrogate pair unchanged if the other half is missing.
                codes[length] = char.IsSurrogate(text[end]) && units == 1 ? text[end] : rune.Value;
                separated = BidiTables.ClassOf(codes[length++]) == BidiClass.B;
                end += units;
            }
            if (separated)
                length--;
            Append(result, codes.AsSpan(0, length));
            if (separated)
                result.Append(text[end - 1]);
            start = end;
        }
        ArrayPool<int>.Shared.Return(codes);
        return result.ToString();
    }

    private static bool NeedsWork(string text)
    {
        if (text.AsSpan().IndexOfAnyExceptInRange('\0', (char)LastLatinUnit) < 0)
            return false;
        foreach (var rune in text.EnumerateRunes())
            if (BidiTables.ClassOf(rune.Value) is BidiClass.R or BidiClass.AL or BidiClass.AN
                or (>= BidiClass.LRE and <= BidiClass.PDI))
                return true;
        return false;
    }

    private static void Append(StringBuilder result, Span<int> paragraph)
    {
        if (_composer is { } composer)
            paragraph = paragraph[..composer.Compose(paragraph)];
        // Replaces Arabic letters by their joined forms. The joined forms have the same bidirectional class as the letters, so levels can
        // be calculated afterwards.
        paragraph = paragraph[..ArabicForms.Shape(paragraph)];
        var levels = _levels ??= new BidiLevels();
        levels.Resolve(paragraph);
        var order = levels.VisualOrder();
        for (var i = 0; i < order.Length; i++)
        {
            var at = order[i];
            if ((levels.Levels[at] & 1) == 0)
            {
                AppendUnlessControl(result, paragraph[at], levels.Classes[at]);
                continue;
            }
            // In reversed text, marks come before their letter. This puts the letter first, then its marks in reading order.
            var letter = i;
            while (levels.Classes[order[letter]] == BidiClass.NSM && letter + 1 < order.Length && order[letter + 1] == order[letter] - 1)
                letter++;
            for (var j = letter; j >= i; j--)
                AppendUnlessControl(result, BidiTables.MirrorOf(paragraph[order[j]]), levels.Classes[order[j]]);
            i = letter;
        }
    }

    private static void AppendUnlessControl(StringBuilder result, int code, BidiClass type)
    {
        if (type >= BidiClass.LRE)
            return;
        if (code is >= 0xD800 and < 0xE000)
        {
            result.Append((char)code);
            return;
        }
        Span<char> units = stackalloc char[2];
        result.Append(units[..new Rune(code).EncodeToUtf16(units)]);
    }
}

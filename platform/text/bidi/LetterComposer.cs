using System.Globalization;

namespace Stage;

/// <summary>Replaces a letter and the mark after it by a single character if one exists for both.</summary>
internal sealed class LetterComposer
{
    private readonly Dictionary<(char, char), char> _composed = [];

    public LetterComposer(BidiData data)
    {
        foreach (var (code, parts) in data.decomMapping)
        {
            if (!ushort.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out var unit))
                EngineLog.Warning($"Could not parse {code} to char");
            else if (parts.Length == 2)
                _composed[(parts[0], parts[1])] = (char)unit;
        }
        foreach (var (parts, whole) in data.composeMapping)
            if (parts.Length == 2 && whole.Length == 1)
                _composed[(parts[0], parts[1])] = whole[0];
    }

    /// <summary>Combines letters with the marks after them, within the given array, and returns the new length of the text.</summary>
    public int Compose(Span<int> text)
    {
        var length = 0;
        foreach (var code in text)
        {
            if (length > 0 && _composed.TryGetValue(((char)text[length - 1], (char)code), out var whole))
                text[length - 1] = whole;
            else
                text[length++] = code;
        }
        return length;
    }
}

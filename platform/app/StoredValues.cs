using System.Globalization;
using System.Text;

namespace Stage;

/// <summary>
/// The text format of the saved values: one line per value with type, escaped key and value. The last line marks the end.
/// </summary>
internal sealed class StoredValues
{
    private const string End = "end";

    public Dictionary<string, object> Values { get; } = [];

    /// <summary>Whether the text is complete, which means that it has its end mark.</summary>
    public bool IsWhole { get; private set; }

    /// <summary>Number of lines that can't be read. All other lines are used.</summary>
    public int BadLines { get; private set; }

    public static StoredValues Parse(string text)
    {
        var result = new StoredValues();
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            // Removes the end of a Windows line break, because an editor may have changed the line endings.
            var read = line.TrimEnd('\r');
            if (read == End)
            {
                result.IsWhole = true;
                break;
            }
            if (read.Length > 0 && !result.TryTake(read))
                result.BadLines++;
        }
        return result;
    }

    /// <summary>
    /// Adds values from an older file if they are missing in this one, for example because the line with the player's coins can't be read.
    /// </summary>
    public StoredValues FilledFrom(StoredValues previous)
    {
        foreach (var (key, value) in previous.Values)
            Values.TryAdd(key, value);
        return this;
    }

    private bool TryTake(string line)
    {
        var parts = line.Split('\t');
        if (parts.Length != 3 || line.Contains('\uFFFD'))
            return false;
        object? value = parts[0] switch
        {
            "i" when int.TryParse(parts[2], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) => number,
            "f" when float.TryParse(parts[2], NumberStyles.Float, CultureInfo.InvariantCulture, out var number) => number,
            "s" => Unescape(parts[2]),
            _ => null,
        };
        if (value is null)
            return false;
        Values[Unescape(parts[1])] = value;
        return true;
    }

    public static byte[] Format(KeyValuePair<string, object>[] entries)
    {
        var text = new StringBuilder();
        Array.Sort(entries, static (a, b) => string.CompareOrdinal(a.Key, b.Key));
        foreach (var (key, value) in entries)
        {
            _ = value switch
            {
                int number => text.Append(CultureInfo.InvariantCulture, $"i\t{Escape(key)}\t{number}\n"),
                float number => text.Append(CultureInfo.InvariantCulture, $"f\t{Escape(key)}\t{number:R}\n"),
                _ => text.Append(CultureInfo.InvariantCulture, $"s\t{Escape(key)}\t{Escape((string)value)}\n"),
            };
        }
        text.Append(End).Append('\n');
        return new UTF8Encoding(false).GetBytes(text.ToString());
    }

    private static string Escape(string text) =>
        text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    private static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        var result = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\' || ++i >= text.Length)
            {
                result.Append(text[Math.Min(i, text.Length - 1)]);
                continue;
            }
            result.Append(text[i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var other => other });
        }
        return result.ToString();
    }
}

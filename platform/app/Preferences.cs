using System.Globalization;
using System.Text;

namespace Stage;

/// <summary>The player's stored values. Any thread may call; reading with a default stores nothing.</summary>
public static class Preferences
{
    private static readonly Lock Gate = new();
    private static readonly Lock Storing = new();
    private static readonly Dictionary<string, object> Values = [];
    private static string _path = "";
    private static bool _changed;
    private static double _written;
    private static bool _storesAside;
    private static Task _storing = Task.CompletedTask;

    public static int Get(string key, int standard) => Read(key, standard);

    public static float Get(string key, float standard) => Read(key, standard);

    public static string Get(string key, string standard) => Read(key, standard);

    private static T Read<T>(string key, T standard)
    {
        lock (Gate)
            return Values.TryGetValue(key, out var value) && value is T typed ? typed : standard;
    }

    public static void Set(string key, int value) => Write(key, value);

    public static void Set(string key, float value) => Write(key, value);

    public static void Set(string key, string? value) => Write(key, value ?? "");

    private static void Write(string key, object value)
    {
        lock (Gate)
        {
            if (Values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            Values[key] = value;
            _changed = true;
        }
    }

    public static bool Has(string key)
    {
        lock (Gate)
            return Values.ContainsKey(key);
    }

    public static void Delete(string key)
    {
        lock (Gate)
            _changed |= Values.Remove(key);
    }

    /// <summary>Writes the file now if anything changed.</summary>
    public static void Flush()
    {
        // Readers and writers of other threads need not wait for the disk.
        lock (Storing)
        {
            KeyValuePair<string, object>[] entries;
            lock (Gate)
            {
                if (!_changed || _path.Length == 0)
                    return;
                entries = [.. Values];
                _changed = false;
                _written = Time.RealNow;
            }
            try
            {
                SafeFile.Write(_path, Format(entries));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                lock (Gate)
                    _changed = true;
                EngineLog.Error($"The preferences could not be stored: {error.Message}");
            }
        }
    }

    /// <summary>At the end of a frame, at most twice a second.</summary>
    internal static void StoreWhenDue()
    {
        if (!_changed || Time.RealNow - _written < 0.5 || !_storing.IsCompleted)
            return;
        if (_storesAside)
            _storing = Task.Run(Flush);
        else
            Flush();
    }

    /// <param name="aside">No frame waits for the disk.</param>
    internal static void Open(string folder, bool aside = false)
    {
        lock (Gate)
        {
            _storesAside = aside;
            Values.Clear();
            _changed = false;
            _written = 0;
            _path = Path.Combine(folder, "preferences.txt");
            if (!File.Exists(_path))
                return;
            try
            {
                Parse(File.ReadAllText(_path, new UTF8Encoding(false, throwOnInvalidBytes: true)));
                return;
            }
            catch (Exception error) when (error is FormatException or OverflowException or IOException or ArgumentException or UnauthorizedAccessException)
            {
                Values.Clear();
                EngineLog.Error($"The preferences cannot be read and were moved aside: {error.Message}");
            }
            MoveAside();
        }
    }

    private static void MoveAside()
    {
        for (var i = 1; ; i++)
        {
            var aside = $"{_path}.damaged{i.ToString(CultureInfo.InvariantCulture)}";
            if (File.Exists(aside))
                continue;
            File.Move(_path, aside);
            return;
        }
    }

    internal static void Close()
    {
        Flush();
        lock (Gate)
        {
            Values.Clear();
            _changed = false;
            _path = "";
        }
    }

    // One line each: kind, escaped key, value. The last line tells that the file is whole.
    private static byte[] Format(KeyValuePair<string, object>[] entries)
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
        text.Append("end\n");
        return new UTF8Encoding(false).GetBytes(text.ToString());
    }

    private static void Parse(string text)
    {
        var whole = false;
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line == "end")
            {
                whole = true;
                break;
            }
            var parts = line.Split('\t');
            if (parts.Length != 3)
                throw new FormatException("a line has no three parts");
            Values[Unescape(parts[1])] = parts[0] switch
            {
                "i" => int.Parse(parts[2], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture),
                "f" => float.Parse(parts[2], NumberStyles.Float, CultureInfo.InvariantCulture),
                "s" => Unescape(parts[2]),
                _ => throw new FormatException("a line has an unknown kind"),
            };
        }
        if (!whole)
            throw new FormatException("the end is missing");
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

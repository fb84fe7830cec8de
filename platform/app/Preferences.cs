using System.Globalization;

namespace Stage;

/// <summary>
/// The player's saved values. They can be used from any thread. If a value is missing, reading returns the given default but does not save
/// it.
/// </summary>
public static class Preferences
{
    private static readonly Lock Gate = new();
    private static readonly Lock Storing = new();
    private static readonly Dictionary<string, object> Values = [];
    private static string _path = "";
    private static string _previousPath = "";
    private static string _oldFileName = "";
    private static bool _changed;
    private static double _written;
    private static bool _storesSeparately;
    private static bool _failed;
    private static Task _storing = Task.CompletedTask;

    /// <summary>Whether the last attempt to write the file failed. Later changes are then lost when the game ends.</summary>
    public static bool CannotStore => Volatile.Read(ref _failed);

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

    /// <summary>Writes the file now if anything has changed.</summary>
    public static void Flush()
    {
        // Other threads can keep reading and writing while the file is saved.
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
                SafeFile.Write(_path, StoredValues.Format(entries), _oldFileName);
                _oldFileName = _previousPath;
                _failed = false;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                lock (Gate)
                    _changed = true;
                // Logged only once, because saving is tried again twice a second.
                if (!_failed)
                    EngineLog.Error($"The preferences could not be stored: {error.Message}");
                _failed = true;
            }
        }
    }

    /// <summary>Called at the end of each frame. Saves at most twice a second.</summary>
    internal static void StoreWhenDue()
    {
        if (_changed && Time.RealNow - _written >= 0.5 && _storing.IsCompleted)
            Store();
    }

    /// <summary>Saves the preferences. With a window this happens in the background, so that no frame waits for the disk.</summary>
    internal static void Store()
    {
        if (_storesSeparately)
            _storing = Task.Run(Flush);
        else
            Flush();
    }

    /// <param name="separately">Whether to store in the background, so that no frame waits for the disk.</param>
    internal static void Open(string folder, bool separately = false)
    {
        lock (Gate)
        {
            _storesSeparately = separately;
            Values.Clear();
            _changed = _failed = false;
            _written = 0;
            _path = Path.Combine(folder, "preferences.txt");
            _oldFileName = _previousPath = _path + ".previous";
            if (!File.Exists(_path) && !File.Exists(_previousPath))
                return;
            var stored = Read(_path);
            if (stored is not { IsWhole: true, BadLines: 0 })
            {
                _oldFileName = FindNameForDamaged();
                if (Read(_previousPath) is { IsWhole: true } previous)
                    stored = stored is { IsWhole: true } ? stored.FilledFrom(previous) : previous;
                EngineLog.Error($"The preferences were missing or damaged. {stored?.Values.Count ?? 0} values could be read.");
                _changed = true;
            }
            foreach (var (key, value) in stored?.Values ?? [])
                Values[key] = value;
        }
    }

    private static StoredValues? Read(string path)
    {
        try
        {
            return StoredValues.Parse(File.ReadAllText(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    // Returns a new name for a damaged file, which is kept so that it can be repaired by hand.
    private static string FindNameForDamaged()
    {
        var number = 1;
        string name;
        do
            name = $"{_path}.damaged{(number++).ToString(CultureInfo.InvariantCulture)}";
        while (File.Exists(name));
        return name;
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
}

using System.Reflection;
using System.Text;

namespace Stage;

/// <summary>The log of the platform layer: written to the console and to log.txt in the data folder. Any thread can write.</summary>
public static class EngineLog
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Told = [];
    private static StreamWriter? _file;

    /// <summary>Raised for every log line. Used by tests and the crash report.</summary>
    public static event Action<LogLevel, string>? Written;

    internal static int Errors { get; private set; }

    internal static int Exceptions { get; private set; }

    internal static string[] Failures
    {
        get
        {
            lock (Gate)
                return [.. Told];
        }
    }

    internal static bool Quiet { get; set; }

    public static void Info(string text, EngineObject? about = null) => Write(LogLevel.Info, text, about);

    public static void Warning(string text, EngineObject? about = null) => Write(LogLevel.Warning, text, about);

    public static void Error(string text, EngineObject? about = null) => Write(LogLevel.Error, text, about);

    /// <summary>
    /// Logs an exception that was caught, so that the game can go on. Errors that repeat in every frame are logged only once.
    /// </summary>
    public static void Failure(EngineObject? about, Exception error)
    {
        var where = PathOf(about) is { } path ? $"{path} ({about!.GetType().Name}{Lacks(about)}): " : "";
        var text = where + error;
        lock (Gate)
        {
            Exceptions++;
            if (!Told.Add(text))
                return;
        }
        Write(LogLevel.Error, text, null);
    }

    /// <summary>
    /// Lists the object's fields that are null but should have been set by the scene. They are the most frequent cause of errors.
    /// </summary>
    private static string Lacks(EngineObject about)
    {
        var nullability = new NullabilityInfoContext();
        var fields = new List<FieldInfo>();
        for (var type = about.GetType(); type.Assembly != typeof(EngineObject).Assembly; type = type.BaseType!)
            fields.AddRange(
                type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            );
        var unset = fields
            .Where(field =>
                !field.FieldType.IsValueType
                && field.GetValue(about) is null
                && nullability.Create(field).WriteState == NullabilityState.NotNull
            )
            .Select(static field => $"{field.FieldType.Name} {field.Name.Split('<', '>')[^(field.Name[0] == '<' ? 2 : 1)]}")
            .ToArray();
        return unset.Length > 0 ? $" lacks {string.Join(", ", unset)}" : "";
    }

    private static void Write(LogLevel level, string text, EngineObject? about)
    {
        var line = PathOf(about) is { } path ? $"{text} [{path}]" : text;
        lock (Gate)
        {
            if (level == LogLevel.Error)
                Errors++;
            WriteFile($"{Time.Frame} {level}: {line}");
            if (!Quiet)
                Tell($"{level}: {line}");
        }
        if (level != LogLevel.Info)
            EventLines.Write(level == LogLevel.Error ? "log.error" : "log.warning", ("text", FirstLine(line)));
        Written?.Invoke(level, line);
    }

    private static void WriteFile(string line)
    {
        try
        {
            _file?.WriteLine(line);
        }
        catch (IOException error)
        {
            // If the log can't be written, for example because the disk is full, logging stops but the game goes on.
            _file = null;
            Tell($"Warning: the log file ends here: {error.Message}");
        }
    }

    private static void Tell(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The terminal may be closed, or its output may go to a full disk. The game goes on without the line.
        }
    }

    private static string? PathOf(EngineObject? about) => about switch
    {
        SceneObject target => target.Path,
        Component part => part.Owner?.Path,
        _ => null,
    };

    private static string FirstLine(string text)
    {
        var end = text.IndexOfAny(['\r', '\n']);
        return end < 0 ? text : text[..end];
    }

    internal static void Open(string folder)
    {
        lock (Gate)
        {
            Errors = 0;
            Exceptions = 0;
            Told.Clear();
            _file?.Dispose();
            _file = null;
            try
            {
                Directory.CreateDirectory(folder);
                var path = Path.Combine(folder, "log.txt");
                // Keeps the previous log, so that the log of a crash survives the next start.
                if (File.Exists(path))
                    File.Move(path, Path.Combine(folder, "log.previous.txt"), overwrite: true);
                var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite);
                // Replace invalid characters. The default encoding throws on half a surrogate pair, but a log must accept any text.
                _file = new StreamWriter(file, new UTF8Encoding(false)) { AutoFlush = true };
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Tell($"Warning: no log file: {error.Message}");
            }
        }
    }

    internal static void Close()
    {
        lock (Gate)
        {
            _file?.Dispose();
            _file = null;
        }
        Written = null;
    }
}

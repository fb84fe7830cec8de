using System.Globalization;
using System.Text;

namespace GameContent;

/// <summary>
/// Writes a file when the program crashes. The file contains the level, the screen that was shown, and the last lines of the log.
/// </summary>
public sealed class CrashReport
{
    private const int MaxLines = 60;

    private readonly Lock _gate = new();
    private readonly Queue<string> _lines = new(MaxLines + 1);

    /// <summary>Starts to record the last lines of the log, and waits for a crash.</summary>
    public CrashReport()
    {
        EngineLog.Written += Keep;
        AppDomain.CurrentDomain.UnhandledException += Report;
    }

    private void Keep(LogLevel level, string line)
    {
        lock (_gate)
        {
            _lines.Enqueue(line);
            if (_lines.Count > MaxLines)
                _lines.Dequeue();
        }
    }

    private void Report(object sender, UnhandledExceptionEventArgs crash)
    {
        try
        {
            Console.Error.WriteLine($"The game has crashed. What is known about it: {Write(crash.ExceptionObject)}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The game has crashed, and no report could be written: {error.Message}");
        }
    }

    /// <returns>The path of the file.</returns>
    public string Write(object error)
    {
        var path = Path.Combine(Folders.Data, string.Create(CultureInfo.InvariantCulture, $"crash-{Clock.UtcNow:yyyyMMdd-HHmmss}.txt"));
        var text = new StringBuilder();
        text.Append(CultureInfo.InvariantCulture, $"{Product.Name} {DeviceFacts.Version} ({Product.VersionCode})\n");
        text.Append(
            CultureInfo.InvariantCulture,
            $"level {Ask(static () => LevelSelectController.CurrentLevelIndex + 1)}, board {Ask(static () => BoardManager.Instance?.CurrentBoard)}, frame {Time.Frame}\n"
        );
        text.Append(CultureInfo.InvariantCulture, $"\n{error}\n\nLast lines:\n");
        lock (_gate)
            text.AppendJoin('\n', _lines).Append('\n');
        File.WriteAllText(path, text.ToString());
        return path;
    }

    /// <summary>
    /// Returns the result of the given function, "none" if it is null, or the name of the error that it throws. After a crash anything may
    /// be broken, and the crash may have happened on any thread.
    /// </summary>
    private static object Ask(Func<object?> question)
    {
        try
        {
            return question() ?? "none";
        }
        catch (Exception error)
        {
            return error.GetType().Name;
        }
    }
}

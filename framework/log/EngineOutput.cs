/*
 * Turns each message into text and passes it to the engine's log function for its severity,
 * without its priority.
 */
namespace Palvane.FilteredLogger.Output;

/// <summary>Writes log messages to the engine's log.</summary>
public class EngineOutput : ILoggerOutput
{
    public void Log(object? message, uint priority, Severity severity, EngineObject? context) => Write(message, severity, context);

    public void Log(object? message, uint priority, Severity severity) => Write(message, severity, null);

    /// <summary>
    /// Static, so that Log can also write while no Logger exists yet.
    /// </summary>
    internal static void Write(object? message, Severity severity, EngineObject? context)
    {
        var text = message?.ToString() ?? "null";
        // None and combined severities match no case and write nothing.
        switch (severity)
        {
            case Severity.Info:
                EngineLog.Info(text, context);
                break;
            case Severity.Warning:
                EngineLog.Warning(text, context);
                break;
            case Severity.Error:
                EngineLog.Error(text, context);
                break;
        }
    }
}

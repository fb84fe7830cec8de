/*
 * Receives the messages that passed the filters; Logger picks the overload by context.
 */
namespace Palvane.FilteredLogger;

/// <summary>A destination for log messages.</summary>
public interface ILoggerOutput
{
    void Log(object? message, uint priority, Severity severity, EngineObject? context);

    void Log(object? message, uint priority, Severity severity);
}

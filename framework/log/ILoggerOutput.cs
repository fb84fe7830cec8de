namespace Palvane.FilteredLogger;

/// <summary>Writes messages somewhere.</summary>
public interface ILoggerOutput
{
    void Log(object? message, uint priority, Severity severity, EngineObject? context);

    void Log(object? message, uint priority, Severity severity);
}

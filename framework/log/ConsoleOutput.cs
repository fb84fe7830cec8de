/*
 * Prints messages as lines on the standard output, without their priority or context.
 */
namespace Palvane.FilteredLogger.Output;

/// <summary>Writes log messages to the standard output.</summary>
public class ConsoleOutput : ILoggerOutput
{
    public void Log(object? message, uint priority, Severity severity, EngineObject? context) => Log(message, priority, severity);

    public void Log(object? message, uint priority, Severity severity)
    {
        // A combination such as Info | Warning (3) prints nothing.
        if (severity is Severity.Info or Severity.Warning or Severity.Error)
            Console.Out.WriteLine(message);
    }
}

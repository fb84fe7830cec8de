/*
 * Gives the program one static entry point to the log, which creates a shared Logger on first use.
 * The Info, Warning and Error overloads fill in priority, severity and context and call one of
 * three Write methods, for ready messages, message builders and format strings. Write asks Current
 * for the logger. While this thread is still creating it, Current is null and the message goes
 * straight to EngineOutput. Reset drops the logger, and the next use creates another.
 */
using Palvane.FilteredLogger;
using Palvane.FilteredLogger.Output;

namespace Palvane;

/// <summary>The log. The category of a message is the calling method, and filters decide which messages are written.</summary>
public static class Log
{
    /// <summary>
    /// Held while the logger is created, so that threads logging at the same time wait for one
    /// instance.
    /// </summary>
    private static readonly Lock Gate = new();
    /// <summary>
    /// Volatile, because Current first reads it without the lock.
    /// </summary>
    private static volatile Logger? _logger;

    /// <summary>
    /// Kept per thread, because only the creating thread may bypass the lock; the others wait at
    /// Gate.
    /// </summary>
    [ThreadStatic]
    private static bool _isConstructing;

    /// <summary>False while the current thread is creating the logger. Until it exists, messages are written without filters.</summary>
    public static bool IsCreated => !_isConstructing;

    /// <summary>
    /// Whether the logger looks up the calling method for its category filters. A later
    /// configuration change overwrites a value set here.
    /// </summary>
    public static bool AutogenerateCategories
    {
        get => Current?.AutogenerateCategories ?? false;
        set
        {
            if (Current is { } logger)
                logger.AutogenerateCategories = value;
        }
    }

    private static Logger? Current
    {
        get
        {
            if (_logger is { } logger)
                return logger;
            // If loading the configuration writes to the log, the call comes back here. The lock
            // is reentrant, so without this check the same thread would start another Logger
            // inside the first, without end.
            if (_isConstructing)
                return null;
            lock (Gate)
            {
                // Another thread may have created the logger while this one waited for the lock.
                if (_logger is not null)
                    return _logger;
                _isConstructing = true;
                try
                {
                    return _logger = new Logger();
                }
                finally
                {
                    // Also runs if the constructor throws, so that the next call tries again.
                    _isConstructing = false;
                }
            }
        }
    }

    /// <summary>
    /// A message without a priority gets 0, which passes a matching category filter only if its
    /// minimumPriority is 0.
    /// </summary>
    public static void Info(object? message) => Write(message, 0, Severity.Info, null);
    public static void Info(object? message, uint priority) => Write(message, priority, Severity.Info, null);
    public static void Info(object? message, EngineObject? context) => Write(message, 0, Severity.Info, context);
    public static void Info(object? message, uint priority, EngineObject? context) => Write(message, priority, Severity.Info, context);
    /// <summary>
    /// The builder runs once for each output that accepts the message, and not at all if none does,
    /// so it should have no side effects.
    /// </summary>
    public static void Info(Func<string> messageBuilder) => Write(messageBuilder, 0, Severity.Info, null);
    public static void Info(Func<string> messageBuilder, uint priority) => Write(messageBuilder, priority, Severity.Info, null);
    public static void Info(Func<string> messageBuilder, EngineObject? context) => Write(messageBuilder, 0, Severity.Info, context);
    public static void Info(Func<string> messageBuilder, uint priority, EngineObject? context) =>
        Write(messageBuilder, priority, Severity.Info, context);
    /// <summary>
    /// Without arguments the format is written as it stands, so braces in it need no escaping.
    /// </summary>
    public static void InfoFormat(string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), 0, Severity.Info, null);
    public static void InfoFormat(uint priority, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), priority, Severity.Info, null);
    /// <summary>
    /// The context stands before the format, because an object after the format would be taken as
    /// an argument.
    /// </summary>
    public static void InfoFormat(EngineObject? context, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), 0, Severity.Info, context);
    public static void InfoFormat(uint priority, EngineObject? context, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), priority, Severity.Info, context);

    public static void Warning(object? message) => Write(message, 0, Severity.Warning, null);
    public static void Warning(object? message, uint priority) => Write(message, priority, Severity.Warning, null);
    public static void Warning(object? message, EngineObject? context) => Write(message, 0, Severity.Warning, context);
    public static void Warning(object? message, uint priority, EngineObject? context) =>
        Write(message, priority, Severity.Warning, context);
    public static void Warning(Func<string> messageBuilder) => Write(messageBuilder, 0, Severity.Warning, null);
    public static void Warning(Func<string> messageBuilder, uint priority) => Write(messageBuilder, priority, Severity.Warning, null);
    public static void Warning(Func<string> messageBuilder, EngineObject? context) => Write(messageBuilder, 0, Severity.Warning, context);
    public static void Warning(Func<string> messageBuilder, uint priority, EngineObject? context) =>
        Write(messageBuilder, priority, Severity.Warning, context);
    public static void WarningFormat(string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), 0, Severity.Warning, null);
    public static void WarningFormat(uint priority, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), priority, Severity.Warning, null);
    public static void WarningFormat(EngineObject? context, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), 0, Severity.Warning, context);
    public static void WarningFormat(uint priority, EngineObject? context, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), priority, Severity.Warning, context);

    public static void Error(object? message) => Write(message, 0, Severity.Error, null);
    public static void Error(object? message, uint priority) => Write(message, priority, Severity.Error, null);
    public static void Error(object? message, EngineObject? context) => Write(message, 0, Severity.Error, context);
    public static void Error(object? message, uint priority, EngineObject? context) => Write(message, priority, Severity.Error, context);
    public static void Error(Func<string> messageBuilder) => Write(messageBuilder, 0, Severity.Error, null);
    public static void Error(Func<string> messageBuilder, uint priority) => Write(messageBuilder, priority, Severity.Error, null);
    public static void Error(Func<string> messageBuilder, EngineObject? context) => Write(messageBuilder, 0, Severity.Error, context);
    public static void Error(Func<string> messageBuilder, uint priority, EngineObject? context) =>
        Write(messageBuilder, priority, Severity.Error, context);
    public static void ErrorFormat(string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), 0, Severity.Error, null);
    public static void ErrorFormat(uint priority, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), priority, Severity.Error, null);
    public static void ErrorFormat(EngineObject? context, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), 0, Severity.Error, context);
    public static void ErrorFormat(uint priority, EngineObject? context, string format, params ReadOnlySpan<object?> args) =>
        Write(new MessageArgs(format, args), priority, Severity.Error, context);

    /// <summary>Whether a message from the calling method would be written to the log.</summary>
    public static bool CanDisplayLog(Severity severity) => CanDisplayLog(0, severity);

    /// <summary>
    /// Tests only the default output: the first that replaces the built-in one, or else the
    /// built-in one itself. Each call walks the stack to find the caller, so it is costly in a
    /// tight loop.
    /// </summary>
    public static bool CanDisplayLog(uint priority, Severity severity) =>
        Current is not { } logger || logger.CanDisplayLog(priority, severity, logger.GetCallerCategories());

    public static bool CanDisplayLog(ILoggerOutputConfig outputConfig, Severity severity) => CanDisplayLog(outputConfig, 0, severity);

    /// <summary>
    /// A configuration that has not been added counts as having no filters, so the answer is true.
    /// </summary>
    public static bool CanDisplayLog(ILoggerOutputConfig outputConfig, uint priority, Severity severity) =>
        Current is not { } logger || logger.CanDisplayLog(outputConfig, priority, severity, logger.GetCallerCategories());

    /// <summary>
    /// Refuses a configuration that is already loaded, with a warning. Does nothing while this
    /// thread creates the logger.
    /// </summary>
    public static void AddConfig(ILoggerOutputConfig config) => Current?.AddConfig(config);

    /// <summary>
    /// Compares by reference, so it needs the same object that was added.
    /// </summary>
    public static void RemoveConfig(ILoggerOutputConfig config) => Current?.RemoveConfig(config);

    /// <summary>Creates the logger if necessary, so that it has read its filters before the caller reads the configuration.</summary>
    internal static void Prepare() => _ = Current;

    /// <summary>
    /// Configurations added through AddConfig are lost, because the next Logger starts from its own
    /// loaders.
    /// </summary>
    internal static void Reset() => _logger = null;

    private static void Write(object? message, uint priority, Severity severity, EngineObject? context)
    {
        if (Current is { } logger)
            logger.Log(message, priority, severity, context);
        else
            EngineOutput.Write(message, severity, context);
    }

    /// <summary>
    /// The fallback has no filters, so it can call the builder at once.
    /// </summary>
    private static void Write(Func<string> messageBuilder, uint priority, Severity severity, EngineObject? context)
    {
        if (Current is { } logger)
            logger.Log(messageBuilder, priority, severity, context);
        else
            EngineOutput.Write(messageBuilder(), severity, context);
    }

    /// <summary>
    /// MessageArgs is a ref struct and can't be converted to object, so it needs its own path to
    /// the logger.
    /// </summary>
    private static void Write(in MessageArgs messageArgs, uint priority, Severity severity, EngineObject? context)
    {
        if (Current is { } logger)
            logger.LogFormat(messageArgs, priority, severity, context);
        else
            EngineOutput.Write(messageArgs.ToString(), severity, context);
    }
}

/*
 * Supplies the logger with a single fixed configuration, the unfiltered built-in one.
 */
namespace Palvane.FilteredLogger;

public class BuiltInOutputConfigLoader : ILoggerOutputConfigLoader
{
    private readonly BuiltInOutputConfig _config = new();

    public event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom
    {
        // The configuration never changes, so handlers are not kept.
        add { }
        remove { }
    }

    public bool AutogenerateCategories => _config.Categories is not null;

    public ILoggerOutputConfig Load() => _config;
}

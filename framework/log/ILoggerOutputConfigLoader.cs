namespace Palvane.FilteredLogger;

public interface ILoggerOutputConfigLoader
{
    /// <summary>Raised with the new configuration and the old one.</summary>
    event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    /// <summary>Whether the filters need to know which method has written a message.</summary>
    bool AutogenerateCategories { get; }

    ILoggerOutputConfig? Load();
}

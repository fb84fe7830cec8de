namespace Palvane.FilteredLogger;

public interface ILoggerOutputConfigLoader
{
    /// <summary>Raised with the new configuration and the old one.</summary>
    event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    /// <summary>Whether the filters need categories made from the calling method.</summary>
    bool AutogenerateCategories { get; }

    ILoggerOutputConfig? Load();
}

namespace Palvane.FilteredLogger;

public interface ILoggerOutputConfigLoader
{
    /// <summary>The new configuration, then the old one.</summary>
    event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    /// <summary>The filters want categories made from the calling method.</summary>
    bool AutogenerateCategories { get; }

    ILoggerOutputConfig? Load();
}

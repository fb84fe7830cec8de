/*
 * Fetches the filter node, keeps it in a static property that LoggerConfiguratorService also
 * reads, and tells the logger when the node is patched.
 */
using Palvane.Config;
using Palvane.FilteredLogger;

namespace Palvane.FilteredLoggerConfigurator;

/// <summary>Reads the filters from the configuration document and updates them when it is patched.</summary>
public class LoggerConfiguratorOutputLoader : ILoggerOutputConfigLoader
{
    public event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    public static LoggerConfiguratorConfigNode? LoggerOutputConfig { get; private set; }

    public bool AutogenerateCategories => LoggerOutputConfig?.releaseBuildFilterSettings.autogenerateCategories ?? false;

    public ILoggerOutputConfig? Load()
    {
        // Without this, loading the same node twice would report each change twice.
        LoggerOutputConfig?.UpdatedExternally -= ReportChange;
        LoggerOutputConfig = ConfigTools.LoadConfig().GetConfigNode<LoggerConfiguratorConfigNode>();
        LoggerOutputConfig?.UpdatedExternally += ReportChange;
        return LoggerOutputConfig;
    }

    internal static void Reset() => LoggerOutputConfig = null;

    /// <summary>
    /// The node is updated in place, so it is both the new and the old configuration.
    /// </summary>
    private void ReportChange() => LoggerOutputConfigChangedFrom?.Invoke(LoggerOutputConfig, LoggerOutputConfig);
}

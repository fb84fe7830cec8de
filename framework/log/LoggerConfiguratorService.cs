/*
 * Exposes the log filters as a core service. The logger's loader fetches them, so starting and
 * stopping need no work and call back at once.
 */
namespace Palvane.FilteredLoggerConfigurator;

/// <summary>Provides access to the filters that the logger has loaded.</summary>
[FormerlyKnownAs("FilteredLoggerConfigurator.LoggerConfigurator")]
[FormerlyKnownAs("FilteredLoggerConfigurator.LoggerConfiguratorService")]
[RequiredServices]
public class LoggerConfiguratorService : AsyncCoreService, ILoggerConfiguratorService
{
    /// <summary>
    /// Null until the loader has found a node.
    /// </summary>
    public LoggerConfiguratorConfigNode? LoggerOutputConfig => LoggerConfiguratorOutputLoader.LoggerOutputConfig;

    protected override void Initialize(Action<bool> callback) => callback(true);

    protected override void Deinitialize(Action callback) => callback();
}

/*
 * Gives other code access to the loaded log filters through a core service.
 */
using Palvane.FilteredLoggerConfigurator;

namespace Palvane;

[ServiceTypeKey(
    "servicesFacade/servicesConfig/loggerConfiguratorServiceType",
    "Palvane.FilteredLoggerConfigurator.LoggerConfiguratorService"
)]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILoggerConfiguratorService : ICoreService
{
    /// <summary>
    /// Null while no filters have been loaded.
    /// </summary>
    LoggerConfiguratorConfigNode? LoggerOutputConfig { get; }
}

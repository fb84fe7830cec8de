/*
 * Adds no members, so an implementing class is also an ILoggerConfiguratorService.
 */
namespace Palvane;

[Obsolete("Use ILoggerConfiguratorService.")]
public interface ILoggerConfiguratorModule : ILoggerConfiguratorService;

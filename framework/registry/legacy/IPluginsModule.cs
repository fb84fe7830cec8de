/*
 * Adds no members, so an implementing class is also an IPluginsService.
 */
namespace Palvane;

[Obsolete("Use IPluginsService.")]
public interface IPluginsModule : IPluginsService;

/*
 * Adds no members, so an implementing class is also an ICoreService.
 */
namespace Palvane;

[Obsolete("Use ICoreService.")]
public interface ICoreModule : ICoreService;

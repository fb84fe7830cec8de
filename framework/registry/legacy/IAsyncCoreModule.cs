/*
 * Adds no members, so an implementing class is also an IAsyncCoreService.
 */
namespace Palvane;

[Obsolete("Use IAsyncCoreService.")]
public interface IAsyncCoreModule : IAsyncCoreService;

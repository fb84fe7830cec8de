/*
 * Abstract class that adds nothing to AsyncCoreService except the warning on use.
 */
namespace Palvane;

[Obsolete("Use AsyncCoreService.")]
public abstract class AsyncCoreModule : AsyncCoreService;

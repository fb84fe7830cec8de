/*
 * Abstract class that adds nothing to CoreService except the warning on use.
 */
namespace Palvane;

[Obsolete("Use CoreService.")]
public abstract class CoreModule : CoreService;

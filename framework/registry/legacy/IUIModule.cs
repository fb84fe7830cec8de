/*
 * Adds no members, so an implementing class is also an IUIService.
 */
namespace Palvane;

[Obsolete("Use IUIService.")]
public interface IUIModule : IUIService;

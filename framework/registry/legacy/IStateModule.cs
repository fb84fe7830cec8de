/*
 * Adds no members, so an implementing class is also an IStateService.
 */
namespace Palvane;

[Obsolete("Use IStateService.")]
public interface IStateModule : IStateService;

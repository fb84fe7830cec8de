/*
 * Adds no members, so an implementing class is also an IAdvertsService.
 */
namespace Palvane;

[Obsolete("Use IAdvertsService.")]
public interface IAdvertsModule : IAdvertsService;

/*
 * Adds no members, so an implementing class is also an IActivityService.
 */
namespace Palvane;

[Obsolete("Use IActivityService.")]
public interface IActivityModule : IActivityService;

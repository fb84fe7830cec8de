/*
 * Adds no members, so an implementing class is also an ILocalizationService.
 */
namespace Palvane;

[Obsolete("Use ILocalizationService.")]
public interface ILocaleService : ILocalizationService;

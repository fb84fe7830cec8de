/*
 * Despite its name an interface, which adds no members to ILocalizationService.
 */
namespace Palvane.Localization;

[Obsolete("Use ILocalizationService.")]
public interface LocaleService : ILocalizationService;

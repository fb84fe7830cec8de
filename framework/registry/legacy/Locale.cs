/*
 * Adds no members to ILocalizationService; using this name only causes a compiler warning.
 */
namespace Palvane.Localization;

[Obsolete("Use ILocalizationService.")]
public interface Locale : ILocalizationService;

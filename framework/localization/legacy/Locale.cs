namespace Palvane.Localization;

/// <summary>An older name of <see cref="ILocalizationService"/>.</summary>
public interface Locale : ILocalizationService;

namespace Palvane.Localization;

/// <summary>The older name of <see cref="LanguageTranslations"/>.</summary>
public class LocaleLanguageData : LanguageTranslations;

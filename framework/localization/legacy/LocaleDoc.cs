namespace Palvane.Localization;

/// <summary>The older name of <see cref="TranslationsGoogleSheetCache"/>.</summary>
public class LocaleDoc : TranslationsGoogleSheetCache;

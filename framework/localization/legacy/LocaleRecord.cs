namespace Palvane.Localization;

/// <summary>The older name of <see cref="TranslationKeyValue"/>.</summary>
public class LocaleRecord : TranslationKeyValue;

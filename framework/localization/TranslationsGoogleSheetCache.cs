namespace Palvane.Localization;

/// <summary>What the translators' tool fetched last; carried along unchanged.</summary>
public class TranslationsGoogleSheetCache
{
    public string translationsSheetUrl = "";
    public string translationsSheetName = "";
    public List<LanguageTranslations> languages = [];
}
